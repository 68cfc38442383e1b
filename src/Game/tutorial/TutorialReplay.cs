namespace ClientCore;

/// <summary>Offers to show the tricks of a level once more.</summary>
public sealed class TutorialReplay : WWindow
{
    [Layout] public Label TextTitle = null!;
    [Layout] public Label TextOk = null!;
    [Layout] public Label TextCancel = null!;

    private int _level;

    public static void Open(int level) =>
        UIManager.Singleton.Open<TutorialReplay>(UIWindowType.UI_TUTORIAL_REPLAY, prepare: window => window._level = level);

    [InLevel(5)]
    public static void Sample() => Open(5);

    /// <summary>The level goes on when the window has gone.</summary>
    public override void ToBack()
    {
        if (Hiding) return;
        onHideFinished.Add(static () => GameWindow.Current?.setPaused(false));
        base.ToBack();
    }

    /// <summary>The level begins anew, with its lesson.</summary>
    public void OnOk()
    {
        TutorialMain.TutorialReplayFlag = true;
        Scene.Singleton.EnterLevel(_level);
        if (TutorialMain.TutorialTable is { } row) GameStats.onCustomEvent($"ReplayTutorial{row.m_TutorialID}", null, true);
    }

    protected override void Fill()
    {
        TextTitle.Text = TDictionary.SGetString(TEXTINFO_TYPE.IS_REPLAY_TUTORIAL);
        TextOk.Text = TDictionary.SGetString(TEXTINFO_TYPE.CONFIRM);
        TextCancel.Text = TDictionary.SGetString(TEXTINFO_TYPE.THINK_AGAIN);
    }
}
