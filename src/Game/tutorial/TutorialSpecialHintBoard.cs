namespace ClientCore;

/// <summary>All sparkling fruits at a glance: for a lesson, or for whoever asks in a pause.</summary>
public sealed class TutorialSpecialHintBoard : WWindow
{
    [Layout] public Node specialHintBoard = null!;

    private TableTutorial _tutorialTable = null!;
    private bool _isLesson;

    internal static bool Open(TableTutorial row) =>
        UIManager.Singleton.Open<TutorialSpecialHintBoard>(UIWindowType.UI_TUTORIAL_SPECIAL_HINT_BOARD,
            prepare: window => (window._tutorialTable, window._isLesson) = (row, true)) is not null;

    /// <summary>Whatever lesson is under way stays as it is.</summary>
    public static void Open(WPanelInterface? from)
    {
        TableTutorial row = TableDB.Singleton.TutorialTable[(int)TUTORIAL_ORDER_TYPE.SPECIAL_HINT_BOARD];
        UIManager.Singleton.Open<TutorialSpecialHintBoard>(UIWindowType.UI_TUTORIAL_SPECIAL_HINT_BOARD, from,
            window => (window._tutorialTable, window._isLesson) = (row, false));
    }

    [InLevel(5)]
    public static void Sample() => Open(from: null);

    public override void ToBack()
    {
        if (Hiding) return;
        base.ToBack();
        if (_isLesson) TutorialMain.GoOn(_tutorialTable);
    }

    protected override void Fill() => specialHintBoard.Active = _tutorialTable.m_SpecialHintBoard == 1;
}
