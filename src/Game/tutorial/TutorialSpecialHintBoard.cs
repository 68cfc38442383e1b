namespace ClientCore;

/// <summary>All sparkling fruits at a glance.</summary>
public sealed class TutorialSpecialHintBoard : WWindow
{
    [Layout] public Node specialHintBoard = null!;

    private TableTutorial tutorialTable = null!;

    internal static bool Open(TableTutorial row) =>
        UIManager.Singleton.Open<TutorialSpecialHintBoard>(UIWindowType.UI_TUTORIAL_SPECIAL_HINT_BOARD, prepare: window => window.tutorialTable = row) is not null;

    [InLevel(5)]
    public static void Sample() => Open(TableDB.Singleton.TutorialTable[(int)TUTORIAL_ORDER_TYPE.SPECIAL_HINT_BOARD]);

    public override void ToBack()
    {
        if (Hiding) return;
        base.ToBack();
        TutorialMain.GoOn(tutorialTable);
    }

    protected override void Fill() => specialHintBoard.Active = tutorialTable.m_SpecialHintBoard == 1;
}
