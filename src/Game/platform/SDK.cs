namespace ClientCore;

/// <summary>
/// The game's one access to the platform on which it runs. Where the channel does not use the platform, everything is
/// answered as if it were there and willing, and nothing is asked of it.
/// </summary>
public sealed partial class SDK : TSingleton<SDK>
{
    private const string Unknown = "test";

    private string _customChannel = Unknown;
    private int _statsID;
    private string _loginedUid = Unknown;
    private bool _initSucess;
    private bool _loginSucess;
    private bool _logoutSucess;
    private Action? _loginCallback;
    private Action? _logoutCallback;

    // What was bought for here and now belongs into the bag when its scene is left.
    private SDK() => Scene.Singleton.Leaving += () => _buying = null;

    private static GameConfig Config => GameConfig.Singleton;
    private static UserSetting User => GameRecord.User;
    private static SystemTime Time => SystemTime.Singleton;

    /// <summary>Whether the channel uses the platform.</summary>
    public bool getEnabled { get; private set; }

    /// <summary>Whether the player can log in with an account of the platform.</summary>
    public bool hasLogin { get; private set; }

    /// <summary>Somebody has left an account here, and may want to come back.</summary>
    public bool hasLeftAccount => getEnabled && Platform.hasLeft();

    /// <summary>Runs once when something has been shared.</summary>
    public Action? shareCallback { get; set; }

    /// <summary>Reads what the channel says and starts the platform.</summary>
    public void initBeforeDownload()
    {
        if (TableDB.Singleton.ChannelTable.Find(Config.ChannelID) is { } row)
        {
            _customChannel = row.m_ChannelName?.Trim() ?? "";
            getEnabled = row.m_SDKEnable == 1;
            _statsID = row.m_StatsID;
            _talvoShareType = (TALVO_SHARE_TYPE)row.m_ShareType;
            _webName = row.m_WebName?.Trim() ?? "";
            _payType = (SDK_SUPPORTED_PAY_TYPE)row.m_SDKPayType;
        }
        init();
    }

    public void init()
    {
        if (getEnabled) Platform.initSDK("", onCallBack);
        else _initSucess = true;
    }

    /// <summary>Acts on what the platform has answered; called once a frame.</summary>
    public void tickLoop(ClientApp? clientApp)
    {
        if (getEnabled) Platform.tickLoop();
        if (Take(ref _loginSucess)) Take(ref _loginCallback)?.Invoke();
        if (Take(ref _initSucess)) FinishStart(clientApp);
        if (Take(ref _logoutSucess) && Take(ref _logoutCallback) is { } callback)
        {
            GameRecord.Account.strAccount = _loginedUid = "";
            GameRecord.Singleton.SaveAccount();
            callback();
            ToolsFunctions.Log("logoutSdkCallBack !!!");
        }
    }

    /// <summary>Logs in with an account of the platform, where there is one.</summary>
    public void login(Action callback)
    {
        if (!getEnabled) return;
        _loginCallback = callback;
        Platform.login();
    }

    public void logout(Action callback)
    {
        _logoutCallback = callback;
        if (getEnabled) Platform.logout();
        else _logoutSucess = true;
    }

    public bool isLoggin() => !getEnabled || Platform.isLogined();

    /// <summary>The platform's id of the player who logged in last.</summary>
    public string getLoginUID() => _loginedUid;

    public string getChannel() => _customChannel == "" ? Unknown : _customChannel;

    public int getStatsID() => _statsID;

    /// <summary>Hands the platform the key that leaves the game.</summary>
    public void quitGame()
    {
        if (getEnabled) Platform.onPressBack();
    }

    public void hideToolBar()
    {
        if (getEnabled) Platform.hideToolBar();
    }

    /// <summary>Whether there is a network; where there is none, the player hears of it.</summary>
    internal static bool IsOnline()
    {
        if (!ToolsFunctions.IsConnectNet()) PMessagePop.ShowWith(TEXTINFO_TYPE.NOT_CONNECT_NET);
        return ToolsFunctions.IsConnectNet();
    }

    private static void FinishStart(ClientApp? clientApp)
    {
        if (clientApp is null) return;
        clientApp.bSDKInit = true;
        if (Config.ChannelID != Global.ZOBRA_CHANNEL_ID) return;
        clientApp.m_bShowSpecial = true;
        clientApp.ShowBeginPanel();
    }

    // What an answer starts may ask again, so each is forgotten before it is acted on.
    private static T? Take<T>(ref T? pending)
    {
        T? taken = pending;
        pending = default;
        return taken;
    }
}
