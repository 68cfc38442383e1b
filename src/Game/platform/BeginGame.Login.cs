namespace ClientCore;

// Who plays: a guest of this device, or the account of the platform. The server is asked for what it keeps of him.
public sealed partial class BeginGame
{
    // Milliseconds until the game goes on alone, whatever the server does. A slow computer needs as long again for the map.
    private const int Patience = 2500;

    private bool _isWaiting;

    // Who is logging in: an account, or the guest.
    private string _comer = "";
    private long _waitsUntil;

    private static AccountSetting Account => GameRecord.Account;

    private static long Now => SystemTime.Singleton.GetMilliSeconds();

    /// <summary>Forgets the player's record, after keeping a copy, and offers the start again.</summary>
    /// <param name="comesBack">The player only leaves: his record waits for him.</param>
    public static void StartOver(bool comesBack = false)
    {
        UIManager.Singleton.DestroyWindows();
        GameRecord.Singleton.Forget(comesBack);
        TimerManager.Singleton.Init();
        Open(isReady: true);
    }

    /// <summary>Goes on as a guest of this device.</summary>
    public void OnBeginClicked() => Login("");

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
        ToolsFunctions.Log($"Channel={SDK.Singleton.getChannel()} PlatForm={Device.Platform} Account={user}");
        if (user == "") PMessagePop.ShowWith(TEXTINFO_TYPE.LOGIN_FAILED);
        else Login(PlayerAccount.Name);
    }

    /// <summary>Whether somebody else has played here until now.</summary>
    public bool IsChange => _isWaiting && _comer != Account.strAccount;

    /// <summary>The server knows who is logging in: his record takes the place of that of another player.</summary>
    public void LetIn()
    {
        if (IsChange) GameRecord.Singleton.ChangePlayer(_comer);
    }

    /// <summary>Told without values when the server has answered, or will not.</summary>
    public void OnDateChange(object[] os)
    {
        if (os.Length > 0) Faults.Unheard(this, os);
        if (os.Length > 0 || !_isWaiting) return;
        _isWaiting = false;
        if (!GameRecord.AccountLock.bLocked)
        {
            // Without an answer, too, everybody goes on with what is his.
            GameRecord.Singleton.ChangePlayer(_comer);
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
        if (_isWaiting && Now >= _waitsUntil && !UIManager.Singleton.GetWindowActive(UIWindowType.UI_SETTING_ASYNC))
            OnDateChange([]);
    }

    private void Login(string account)
    {
        // Of two buttons that are pressed at once the first counts.
        if (_isWaiting) return;
        SetBeginActivity(false, false);
        GameRecord.Singleton.Welcome();
        _comer = account;
        string name = PlayerAccount.LoginName(account);
        var connection = NetworkInterface.Singleton.GetConnection();
        connection.SetSyncKey(name);
        ToolsFunctions.Log($"{(account == "" ? "OnBeginClicked" : "AccountLogin")} AccountID{connection.GetSyncKey()}");
        (_isWaiting, _waitsUntil) = (true, Now + Patience);
        connection.SendMessage(AccountRequests.Login(name));
        if (account == Account.strAccount) return;
        // Whoever makes way may have been killed before his last copy went out.
        connection.SetSyncKey(PlayerAccount.LoginName(Account.strAccount));
        GameRecord.Singleton.SaveToServer(null);
        connection.SetSyncKey(name);
    }
}
