namespace ClientCore;

/// <summary>
/// Introduces something new on the board with a small demonstration, which plays as long as the window is open.
/// </summary>
public sealed partial class TutorialHintBoard : WWindow
{
    [Layout] public Label hintBoardTitleText = null!;
    [Layout] public Label hintBoardText = null!;
    [Layout] public Label hintBoardButtonText = null!;
    [Layout] public Node hintBoard = null!;

    /// <summary>Holds the board that is shown.</summary>
    [Layout] public Node hintBoardAnimationPosition = null!;

    /// <summary>Fruits round the two that an effect needs; <see cref="piece0"/> lies over them.</summary>
    [Layout] public Node temp = null!;
    [Layout] public Picture piece0 = null!, piece1 = null!, piece2 = null!;

    /// <summary>Jam that comes from a pot; the first lies below it.</summary>
    [Layout] public Node Animation2 = null!;
    [Layout] public Node[] guojiang = [];

    private TableTutorial _tutorialTable = null!;

    private TUTORIAL_ORDER_TYPE Step => (TUTORIAL_ORDER_TYPE)_tutorialTable.m_TutorialID;

    internal static bool Open(TableTutorial row) =>
        UIManager.Singleton.Open<TutorialHintBoard>(UIWindowType.UI_TUTORIAL_HINT_BOARD,
            prepare: window => window._tutorialTable = row) is not null;

    [InLevel(6)]
    public static void Sample() => Open(TableDB.Singleton.TutorialTable[(int)TUTORIAL_ORDER_TYPE.LEVEL_6]);

    public override void ToBack()
    {
        if (Hiding) return;
        base.ToBack();
        // He has read, not waited: first he looks at the board himself.
        MoveHelper.endHint();
        TutorialMain.GoOn(_tutorialTable);
    }

    protected override void Fill()
    {
        hintBoardTitleText.Text = _tutorialTable.m_HintBoardTitle;
        hintBoardText.Text = _tutorialTable.m_HintBoardText;
        hintBoardText.Fit = _tutorialTable.m_HintBoardIsOverFlow != 1;
        hintBoardButtonText.Text = TDictionary.SGetString(TEXTINFO_TYPE.TUTORIAL_HINT_BOARD_BUTTON);
        foreach (Node old in hintBoardAnimationPosition.Children.ToArray()) old.Destroy();
        StopRoutines();
        bool hasEffect = _tutorialTable.m_HintBoardNormalAnimation != "";
        temp.Active = piece0.Node.Active = piece1.Node.Active = piece2.Node.Active = hasEffect;
        Animation2.Active = Step == TUTORIAL_ORDER_TYPE.LEVEL_131;
        if (!hasEffect) act();
        else StartRoutine(Step == TUTORIAL_ORDER_TYPE.LEVEL_76 ? creep() : hop());
    }
}
