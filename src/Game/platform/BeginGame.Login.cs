namespace ClientCore;

// Who plays: a guest of this device, or the account of the platform. The server is asked for what it keeps of him.
public sealed partial class BeginGame
{
    // Milliseconds until the game goes on alone, whatever the server does. A slow computer needs as long again for the map.
    private const int Patience = 2500;

    private bool isWaiting;
    private long waitsUntil;

    private static AccountSetting Account => GameRecord.Account;

    private static long Now => SystemTime.Singleton.GetMilliSeconds();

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
        Stamina.Singleton.StartOver();
        TimerManager.Singleton.Init();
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
        if (os.Length > 0) Faults.Unheard(this, os);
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

    private void LosePatience()
    {
        // Once the player is asked, the server has answered.
        if (isWaiting && Now >= waitsUntil && !UIManager.Singleton.GetWindowActive(UIWindowType.UI_SETTING_ASYNC))
            OnDateChange([]);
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
}
