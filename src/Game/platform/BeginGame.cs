namespace ClientCore;

/// <summary>The first window: a bar while the game starts, then the button that leads into the grove.</summary>
public sealed partial class BeginGame : WWindow, DateDirtyInterface, IUpdate
{
    private const int StartMusic = 95, StartSound = 284, ArrivalSound = 338;

    /// <summary>The platform's login, and its two captions.</summary>
    [Layout] public Node beginButton = null!;
    [Layout] public Node loginLabel = null!;
    [Layout] public Node startLabel = null!;

    [Layout] public Node guestButton = null!;

    /// <summary>The bar, with the strip on which it lies.</summary>
    [Layout] public Node slider = null!;
    [Layout] public ProgressBar bar = null!;
    [Layout] public Label updateInfo = null!;

    /// <summary>The animals round the harvest; they come a moment after the window.</summary>
    [Layout] public Node m_AnimContent = null!;

    /// <summary>The sprout on the name of the game.</summary>
    [Layout] public Node wenzi = null!;

    /// <summary>Where the buttons lead; none: a new player to the first level, everybody else to the map.</summary>
    public Action? enter;

    /// <summary>Shows the bar; the buttons come when the game is ready.</summary>
    public static void Open() => Open(isReady: false);

    /// <summary>Makes the window once more, from content that has just come.</summary>
    public static void OpenAnew()
    {
        UIManager.Singleton.DestroyWindow(UIWindowType.UI_BEGIN_GAME);
        Open();
    }

    private static void Open(bool isReady) =>
        UIManager.Singleton.Open<BeginGame>(UIWindowType.UI_BEGIN_GAME)
            ?.SetBeginActivity(isReady, isReady && SDK.Singleton.hasLogin);

    /// <summary>Offers the buttons, or shows the bar. A single button stands in the middle.</summary>
    public void SetBeginActivity(bool bActivity, bool showLogin)
    {
        bool knowsAccount = Account.strAccount != "";
        // Only who has left an account on this computer needs a way back into it.
        showLogin &= knowsAccount || SDK.Singleton.hasLeftAccount;
        beginButton.Active = bActivity && showLogin;
        guestButton.Active = bActivity && !(showLogin && knowsAccount);
        slider.Active = !bActivity;
        // Nobody knows how long it takes: the bar comes ever closer to its end.
        Tween.Cancel(slider);
        if (!bActivity) Tween.Value(slider, 0, 1, Patience / 1000f, share => bar.Value = share, Ease.OutCubic);
        loginLabel.Active = !knowsAccount;
        startLabel.Active = knowsAccount;
        if (!bActivity || beginButton.Active == guestButton.Active) return;
        beginButton.Position = guestButton.Position = (beginButton.Position + guestButton.Position) / 2;
    }

    public void Update()
    {
        LosePatience();
        ShowProgress();
    }

    protected override void Init()
    {
        base.Init();
        ToolsFunctions.Log("BeginGame init OK!");
    }

    protected override void OnShow()
    {
        base.OnShow();
        AudioMain.Singleton.eventInit(StartMusic);
        AudioMain.Singleton.eventInit(StartSound);
        Node.SetFirst();
        Tween.Turn(wenzi, -wenzi.Angle, 1.8f, Ease.InOutSine).Loop(thereAndBack: true);
        m_AnimContent.Active = false;
        Tween.Delay(Node, 0.5f, () =>
        {
            AudioMain.Singleton.eventInit(ArrivalSound);
            m_AnimContent.Active = true;
            PopIn.Show(m_AnimContent.Children);
        });
        GameRecord.System.IsEnterBattleMap = false;
        if (GameRecord.Singleton.SaveToServerTimer is var timer and not ulong.MaxValue)
        {
            TimerManager.Singleton.timerDetach(timer);
            GameStats.onFirstStep(STATS_TUTORIAL.UI_Start);
        }
    }

    // How new content comes in. Without any, the bar goes its own way.
    private void ShowProgress()
    {
        var content = RBundleManager.Singleton;
        if (!slider.Active || content.Progress is not { } progress) return;
        Tween.Cancel(slider);
        bar.Value = progress;
        updateInfo.Text = RBundleManager.MessageOf(content.m_DetailMessageID);
    }

    // The window stays in sight until the scene that follows is there.
    private void EnterGame()
    {
        ToolsFunctions.Guard(WinAward.GiveNoted);
        GameStats.setAccount($"{(uint)NetworkInterface.Singleton.GetConnection().GetSyncKey()}");
        if (enter != null) enter();
        else if (!TutorialMain.IsFirstLevelDue || LevelManager.Singleton.GetLevel(1).IsStandIn) Scene.Singleton.EnterMap();
        else
        {
            GameRecord.User.stamina -= TableGameConfig.Row.m_UseStamina;
            Scene.Singleton.EnterLevel(1);
        }
        GameStats.onFirstStep(STATS_TUTORIAL.UI_touch_Start);
        SDK.Singleton.sendInformationToPlatform("1", "");
    }
}
