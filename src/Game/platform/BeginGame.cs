namespace ClientCore;

/// <summary>The first window: a bar while the game starts, then the button that leads into the grove.</summary>
public sealed class BeginGame : WWindow, DateDirtyInterface, IUpdate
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

    // Milliseconds until the game goes on alone, whatever the server does. A slow computer needs as long again for the map.
    private const int Patience = 2500;

    private bool isWaiting;
    private long waitsUntil;

    private static AccountSetting Account => GameRecord.Account;

    private static long Now => SystemTime.Singleton.GetMilliSeconds();

    /// <summary>Shows the bar; the buttons come when the game is ready.</summary>
    public static void Open() => Open(isReady: false);

    /// <summary>Forgets the player's record, after keeping a copy, and offers the start again.</summary>
    public static void StartOver()
    {
        Forget();
        UIManager.Singleton.DestroyWindows();
        Open(isReady: true);
    }

    private static void Forget()
    {
        // Who likes it quiet still does.
        string device = GameRecord.System.Format();
        GameRecord.Singleton.Clear(clearAccount: true);
        GameRecord.System.Parse(device);
        GameRecord.Singleton.ForceSave();
        GameRecord.Singleton.Init();
        GameRecord.Singleton.SaveAccount();
        LevelManager.Singleton.Init();
        TimerManager.Singleton.Init();
    }

    private static void Open(bool isReady) =>
        UIManager.Singleton.Open<BeginGame>(UIWindowType.UI_BEGIN_GAME)?.SetBeginActivity(isReady, isReady && SDK.Singleton.hasLogin);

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
        // Once the player is asked, the server has answered.
        if (isWaiting && Now >= waitsUntil && !UIManager.Singleton.GetWindowActive(UIWindowType.UI_SETTING_ASYNC)) OnDateChange([]);
        showProgress();
    }

    /// <summary>Goes on as a guest of this device.</summary>
    public void OnBeginClicked()
    {
        Account.strAccount = "";
        GameRecord.Singleton.SaveAccount();
        Login(GameDevice.Singleton.m_Udid);
    }

    /// <summary>Asks the platform who plays; without a network the account that is known will do.</summary>
    public void OnLoginClicked()
    {
        if (ToolsFunctions.IsConnectNet()) SDK.Singleton.login(AccountLogin);
        else if (Account.strAccount != "") Login(Account.strAccount);
        else PMessagePop.ShowWith(TEXTINFO_TYPE.NOT_CONNECT_NET);
    }

    /// <summary>Goes on with the account of the platform, whose user has just logged in.</summary>
    public void AccountLogin()
    {
        string user = SDK.Singleton.getLoginUID();
        if (user == "")
        {
            PMessagePop.ShowWith(TEXTINFO_TYPE.LOGIN_FAILED);
            return;
        }
        string account = PlayerAccount.Name;
        // What another user has played here stays his.
        if (Account.strAccount != "" && Account.strAccount != account) Forget();
        Account.strAccount = account;
        GameRecord.Singleton.SaveAccount();
        Login(account);
    }

    /// <summary>Told without values when the server has answered, or will not.</summary>
    public void OnDateChange(object[] os)
    {
        if (os.Length > 0 || !isWaiting) return;
        isWaiting = false;
        if (!GameRecord.AccountLock.bLocked)
        {
            EnterGame();
            return;
        }
        // Only the server can lift a lock.
        SetBeginActivity(true, SDK.Singleton.hasLogin);
        WMessageBox.ShowWith(MESSAGEBOX_TYPE.E_ACCOUNT_USERDENIAL_MESSAGE);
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
        });
        GameRecord.System.IsEnterBattleMap = false;
        if (GameRecord.Singleton.SaveToServerTimer is var timer and not ulong.MaxValue)
        {
            TimerManager.Singleton.timerDetach(timer);
            GameStats.onFirstStep(STATS_TUTORIAL.UI_Start);
        }
    }

    // How new content comes in. Without any, the bar goes its own way.
    private void showProgress()
    {
        var content = RBundleManager.Singleton;
        if (!slider.Active || content.Progress is not { } progress) return;
        Tween.Cancel(slider);
        bar.Value = progress;
        updateInfo.Text = RBundleManager.MessageOf(content.m_DetailMessageID);
    }

    private void Login(string account)
    {
        SetBeginActivity(false, false);
        var connection = NetworkInterface.Singleton.GetConnection();
        connection.SetSyncKey(account);
        GameStats.setAccount(((uint)connection.GetSyncKey()).ToString());
        (isWaiting, waitsUntil) = (true, Now + Patience);
        connection.SendMessage(AccountRequests.Login(account));
    }

    // The window stays in sight until the scene that follows is there.
    private void EnterGame()
    {
        if (enter != null) enter();
        else if (!TutorialMain.IsFirstLevelDue || LevelManager.Singleton.GetLevel(1).IsStandIn) Scene.Singleton.EnterScene(2, -1);
        else
        {
            GameRecord.User.stamina -= TableDB.Singleton.GameCofnigTable[1].m_UseStamina;
            Scene.Singleton.EnterScene(3, 1);
        }
        GameStats.onFirstStep(STATS_TUTORIAL.UI_touch_Start);
        SDK.Singleton.sendInformationToPlatform("1", "");
    }
}
