namespace ClientCore;

/// <summary>All sparkling fruits at a glance: for a lesson, or for whoever asks in a pause.</summary>
public sealed class TutorialSpecialHintBoard : WWindow
{
    [Layout] public Node specialHintBoard = null!;

    private TableTutorial tutorialTable = null!;
    private bool isLesson;

    internal static bool Open(TableTutorial row) =>
        UIManager.Singleton.Open<TutorialSpecialHintBoard>(UIWindowType.UI_TUTORIAL_SPECIAL_HINT_BOARD,
            prepare: window => (window.tutorialTable, window.isLesson) = (row, true)) is not null;

    /// <summary>Whatever lesson is under way stays as it is.</summary>
    public static void Open(WPanelInterface? from)
    {
        TableTutorial row = TableDB.Singleton.TutorialTable[(int)TUTORIAL_ORDER_TYPE.SPECIAL_HINT_BOARD];
        UIManager.Singleton.Open<TutorialSpecialHintBoard>(UIWindowType.UI_TUTORIAL_SPECIAL_HINT_BOARD, from,
            window => (window.tutorialTable, window.isLesson) = (row, false));
    }

    [InLevel(5)]
    public static void Sample() => Open(from: null);

    public override void ToBack()
    {
        if (Hiding) return;
        base.ToBack();
        if (isLesson) TutorialMain.GoOn(tutorialTable);
    }

    protected override void Fill() => specialHintBoard.Active = tutorialTable.m_SpecialHintBoard == 1;
}
