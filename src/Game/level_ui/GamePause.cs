namespace ClientCore;

/// <summary>
/// The level stands still: three switches, what sparkling fruits do, and the ways on, back to the start, and out.
/// </summary>
public sealed class GamePause : WWindow
{
    [Layout] public Label levelName = null!;
    [Layout] public Node replayBtn = null!;
    [Layout] public Node quitBtn = null!;

    private static Level Level => GridManager.Instance().getLevelConfig();

    public static void Open() => UIManager.Singleton.Open<GamePause>(UIWindowType.UI_PAUSE);

    [InLevel(5)]
    public static void Sample() => GameWindow.Current!.onPauseClick();

    protected override void Fill()
    {
        bool isWeekly = Level.m_TargetType == TARGET_TYPE.WEEKLY;
        levelName.Text = isWeekly ? TDictionary.SGetString(TEXTINFO_TYPE.WEEKLY_MATCH) : LevelCaption.Of(Level);
        replayBtn.Active = !isWeekly;
        // Alone it stands in the middle.
        if (isWeekly) quitBtn.LocalPosition = quitBtn.LocalPosition with { X = 0 };
    }

    /// <summary>The level goes on when the window has gone.</summary>
    public override void ToBack()
    {
        if (Hiding) return;
        Clock.Scale = 1;
        onHideFinished.Add(() => GameWindow.Current?.setPaused(false));
        base.ToBack();
    }

    public void OnHelpClick() => TutorialSpecialHintBoard.Open(this);

    public void OnReplayClick()
    {
        Clock.Scale = 1;
        GamePrepare.Open(this, Level.getIntLevelName());
        Report("restart");
    }

    public void OnQuitClick() => Quit();

    /// <summary>Leaves the level for its map.</summary>
    public static void Quit()
    {
        Clock.Scale = 1;
        OperationLogger.Singleton.SaveOperation();
        Report("quit");
        Scene.Singleton.EnterMapOf(Level);
    }

    private static void Report(string reason) => GameStats.levelfinish(Level.levelname, false, 0, [reason]);
}
