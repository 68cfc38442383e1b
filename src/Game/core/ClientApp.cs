namespace ClientCore;

/// <summary>The start component: starts the game step by step, one a frame where a step has to wait, then drives it.</summary>
public sealed partial class ClientApp : Component, IUpdate
{
    private bool _isReadyBeforeDownload;
    private bool _hasChecked;
    private bool _hasAskedForInfo;
    private bool _hasAskedForPatch;
    private bool _isReadyAfterDownload;
    private bool _isBeginShown;
    private bool _isEditor;
    private ClientManager? _clientManager;

    /// <summary>False while the start of a special channel holds everything else back.</summary>
    public bool m_bShowSpecial = true;

    /// <summary>The platform is ready.</summary>
    public bool bSDKInit { get; set; }

    protected override void Awake()
    {
        EncryptUtil.InitKey();
        bool strong = Device.GraphicsMemory > 1024 || Device.SystemMemory > 2048;
        Clock.Rate = strong ? 60 : 45;
        (Constants.pieceDropSpeed, Constants.pieceDropAccelerate) = strong ? (0.0071f, 0.0063f) : (0.013715f, 0.01449f);
        Log.Enabled = Device.IsDebug;
        Label.Texts = TDictionary.SGetString;
        Application.Paused += OnApplicationPause;
        Application.Quitting += OnApplicationQuit;
        Application.Busy += IsSending;
        if (Device.IsDebug) Node.Add<ClientDebug>();
    }

    protected override void OnDestroy()
    {
        Application.Paused -= OnApplicationPause;
        Application.Quitting -= OnApplicationQuit;
        Application.Busy -= IsSending;
    }

    public void Update()
    {
        try
        {
            if (_isHeld || !ContinueStart()) return;
            if (!_isBeginShown) ShowBegin();
            _clientManager?.MainLoop((long)(Clock.Delta * 1000));
            WatchSaving();
        }
        catch (Exception error)
        {
            ToolsFunctions.LogException(error);
            if (!_isBeginShown) Hold(MESSAGEBOX_TYPE.E_START_FAILED, error.Message);
        }
        if (Keys.Back && !_isEditor && World.SceneName != Global.GAME_SCENE_NAME) SDK.Singleton.quitGame();
    }

    /// <summary>Shows the start window; the hot configuration is on its way meanwhile.</summary>
    public void ShowBeginPanel()
    {
        if (World.SceneName == Global.LOGIN_SCENE_NAME)
        {
            BeginGame.Open();
            RBundleManager.Singleton.DownLoadHotFile();
        }
        GameStats.onFirstStep(STATS_TUTORIAL.Open);
    }

    // Goes on with the start as far as it can; true once the game runs.
    private bool ContinueStart()
    {
        _isEditor |= World.SceneName is Global.EDIROT_LEVEL_NAME or Global.EDITOR_AUDIO_NAME or Global.EDITOR_MAP_NAME;
        if (_isEditor) return StartEditor();
        if (!_isReadyBeforeDownload && !BeginStart()) return false;
        SDK.Singleton.tickLoop(this);
        if (!m_bShowSpecial || (World.SceneName == Global.LOGIN_SCENE_NAME && !FetchContent())) return false;
        if (!_isReadyAfterDownload)
        {
            RBundleManager.Singleton.DownloadSeparatelyConfigure();
            InitAfterDownload();
            Pointer.Unlock(this);
            _isReadyAfterDownload = true;
            return false;
        }
        return bSDKInit || !SDK.Singleton.getEnabled;
    }

    // An editor, and the levels that it tries, need no platform, no downloads and no record of the player.
    private bool StartEditor()
    {
        if (_isReadyAfterDownload) return true;
        _isReadyBeforeDownload = _isReadyAfterDownload = true;
        InitBeforeDownload();
        InitAfterDownload();
        return false;
    }

    // The first frame; false when a special channel has to be waited for.
    private bool BeginStart()
    {
        Pointer.Lock(this);
        ToolsFunctions.Log("ClientApp::Update::InitBeforeDownload start");
        InitBeforeDownload();
        if (!ClaimRecord()) return false;
        SDK.Singleton.initBeforeDownload();

        int channel = GameConfig.Singleton.ChannelID;
        m_bShowSpecial = channel is not (Global.PELRO_CHANNEL_ID or Global.ZOBRA_CHANNEL_ID or Global.OSTRIK_CHANNEL_ID);
        if (channel == Global.PELRO_CHANNEL_ID) SplashImagePelro.Open(this);
        else if (channel != Global.ZOBRA_CHANNEL_ID) ShowBeginPanel();
        if (channel == Global.OSTRIK_CHANNEL_ID) Tween.Delay(World.Run, 3, () => m_bShowSpecial = true);
        _isReadyBeforeDownload = true;
        if (m_bShowSpecial) ToolsFunctions.Log("ClientApp::Update::InitBeforeDownload end");
        return m_bShowSpecial;
    }

    private void InitBeforeDownload()
    {
        GameConfig.Singleton.ReInit();
        var tables = TableDB.Singleton;
        tables.LoadDownloadMessage();
        tables.LoadChannelTable();
        tables.LoadLoadingTable();
        tables.LoadAudioTable();
        AudioMain.Singleton.Init(Node);
        if (WindowRoot.current != null) WindowRoot.current.InitRoot();
        else ToolsFunctions.LogError("Init Window Root Error!");
    }

    // Asks the content server one thing after the other; true when there is nothing more to wait for.
    private bool FetchContent()
    {
        var content = RBundleManager.Singleton;
        if (!content.m_CompleteDownLoadHotConfig) return false;
        if (!_hasChecked)
        {
            _hasChecked = true;
            content.CheckPatch();
            return false;
        }
        if (content.m_IsNeedUpdatePak && !_hasAskedForInfo)
        {
            _hasAskedForInfo = true;
            content.DownLoadUpdateInfo();
        }
        if (content.m_IsNeedUpdatePak || !content.m_CompletedCheckUpdate) return false;
        if (!_hasAskedForPatch)
        {
            _hasAskedForPatch = true;
            content.DownloadPatch();
        }
        return content.m_CompletedDownloadUpdate;
    }

    // New content may have replaced what the first frame read.
    private void InitAfterDownload()
    {
        GameConfig.Singleton.ReInit();
        TDictionary.Singleton.ReInit();
        MaskWord.Singleton.Init();
        _clientManager = new ClientManager(Node);
    }

    private void ShowBegin()
    {
        if (World.SceneName == Global.LOGIN_SCENE_NAME)
        {
            if (RBundleManager.Singleton.HasNewContent) BeginGame.OpenAnew();
            UIManager.Singleton.GetWindow<BeginGame>(UIWindowType.UI_BEGIN_GAME)?.SetBeginActivity(true, SDK.Singleton.hasLogin);
        }
        GameStats.onGameStart();
        TellOfDamage();
        if (RBundleManager.Singleton.Trouble is { } trouble) PMessagePop.Show(trouble);
        _isBeginShown = true;
    }
}
