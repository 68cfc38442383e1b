namespace ClientCore;

/// <summary>Takes an answer of the platform: its <see cref="CallBackType"/> and the text of its record.</summary>
public delegate void Vessa3DCallBackDelegate(int backType, string jsonStr);

/// <summary>
/// Stands in for the library of the platform: whoever asks is answered in the next update. It logs in anyone, takes no
/// money, and knows what the settings say.
/// </summary>
public static partial class Platform
{
    private const string Success = "0", Refused = "1", LeftKey = "platformLeft", UserKey = "platformAccount";

    private static readonly string[] Systems = ["Linux", "Windows", "OSX"];
    private static readonly Queue<(CallBackType Type, string Json)> Answers = [];
    private static Vessa3DCallBackDelegate? _callback;
    private static bool _isLogined;

    static Platform() => Singletons.OnReset(() =>
    {
        Answers.Clear();
        _callback = null;
        _isLogined = false;
        Link = null;
        Cashier = PaymentWindow.Open;
        cancelAllLocalNotification();
        Remind = ShowNotice;
    });

    /// <summary>The link of a friend through which the game was opened.</summary>
    public static HandleUrlCallback? Link { get; set; }

    private static GameConfig Config => GameConfig.Singleton;

    public static void initSDK(string jsonString, Vessa3DCallBackDelegate callback)
    {
        _callback = callback;
        // Whoever has lost his whole record here may have had an account, and the neighbours its grove.
        if (PlayerPrefsSystem.Singleton.Found == Store.Condition.Lost) NoteLeft();
        Answer(CallBackType.kInit, new SDKInitCallbackModel { hasLogin = "1", errornu = Success });
    }

    public static void login()
    {
        _isLogined = true;
        Answer(CallBackType.kLogin, new SDKLoginCallbackModel { errornu = Success, uid = User });
    }

    // It goes with the record, also to another computer and system. Older versions kept it only in the name of the account, or
    // the device of whoever had left.
    private static string User
    {
        get
        {
            PlayerPrefsSystem prefs = PlayerPrefsSystem.Singleton;
            if (prefs.GetString(UserKey, "") is { Length: > 0 } known) return known;
            string channel = SDK.Singleton.getChannel(), account = GameRecord.Account.strAccount;
            string device = prefs.GetString(LeftKey, GameDevice.Singleton.m_Udid);
            string user = account.StartsWith(channel, StringComparison.Ordinal)
                ? account[channel.Length..]
                : Systems.Select(system => system + device)
                    .FirstOrDefault(left => GameRecord.Singleton.IsAway(channel + left), Device.Platform + device);
            prefs.SetString(UserKey, user, true);
            return user;
        }
    }

    public static void logout()
    {
        NoteLeft();
        _isLogined = false;
        Answer(CallBackType.kLogout, new SDKLogoutCallbackModel { errornu = Success });
    }

    public static bool isLogined() => _isLogined;

    public static bool hasLeft() => PlayerPrefsSystem.Singleton.GetString(LeftKey, "") != "";

    private static void NoteLeft() => PlayerPrefsSystem.Singleton.SetString(LeftKey, GameDevice.Singleton.m_Udid, true);

    /// <summary>Hands over the answers that are ready.</summary>
    public static void tickLoop()
    {
        for (int ready = Answers.Count; ready > 0 && Answers.TryDequeue(out var answer); ready--)
        {
            _callback?.Invoke((int)answer.Type, answer.Json);
        }
    }

    /// <summary>Hands what is shared to the player, who may paste it wherever others are.</summary>
    public static void shareTalvo(string jsonString)
    {
        if (SDKText.Read<SDKShareTalvoModel>(jsonString) is { } share)
        {
            Keys.Clipboard = string.Join("\n",
                ((string[])[share.pTitle, share.pDes, share.pLink, share.pImagePath]).Where(line => line != ""));
            PMessagePop.ShowWith(TEXTINFO_TYPE.IS_COPY);
        }
        Answer(CallBackType.kShareBack, new SDKIOSShareCallbackModel { errornu = Success });
    }

    public static void getBrowseActive(string jsonString) => Answer(CallBackType.kGetBrowseActive, new InnerBrowseActiveCallback
    {
        errornu = Success,
        data = Config.PlatformPage == "" ? [] : [new() { status = 1, content = Config.PlatformPage }],
    });

    /// <summary>Opens a page in the player's browser.</summary>
    public static void openCustomWebView(string jsonString)
    {
        if (SDKText.Read<SDKOpenInnerBroswerJson>(jsonString) is { } page) Web.Show(page.url);
    }

    public static void searchHandleUrl()
    {
        if (Link is { } link) Answer(CallBackType.kHandleUrl, link);
    }

    public static void getUserInformation() => Answer(CallBackType.kGetUserInformation, new UserInformationCallback
    {
        errornu = Success,
        usertqinfo = new() { nickname = Config.PlatformName, headimgurl = Config.PlatformPortrait },
    });

    public static void enterUserCenter()
    {
    }

    public static void hideToolBar()
    {
    }

    public static void sendInformationToPlatform(string jsonString)
    {
    }

    /// <summary>Nothing from outside reaches a desktop's game.</summary>
    public static void addRemoteNotification(string jsonString)
    {
    }

    /// <summary>
    /// What only some platforms can do. The stand-in has no other games, one way to pay, and no use for gift codes.
    /// </summary>
    public static void callUniversalFunction(string functionName, string jsonString) =>
        ToolsFunctions.Log($"The platform is asked for {functionName}");

    /// <summary>On a desktop the key closes the window in sight; the game itself ends with its own.</summary>
    public static void onPressBack() => UIManager.Back();

    private static void Answer<T>(CallBackType type, T record) => Answers.Enqueue((type, SDKText.Write(record)));
}
