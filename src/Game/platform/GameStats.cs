namespace ClientCore;

/// <summary>The one place where the game reports what happens to its statistics.</summary>
public static partial class GameStats
{
    private const string PlatformApp = "23";

    private static bool _hasAccount;

    static GameStats() => Singletons.OnReset(() =>
    {
        _hasAccount = false;
        initInGameStatDic();
    });

    /// <summary>Reports that the game has started.</summary>
    public static void onGameStart()
    {
        Count("Start", SDK.Singleton.getChannel());
        GameCountPlatform.Init(PlatformApp, SDK.Singleton.getStatsID().ToString(), Version.GetAppVersion());
        ToolsFunctions.Log($"get last onend Time:{GameRecord.System.GetLastOnEndTime()}");
        GameCountPlatform.OnStart();
    }

    /// <summary>Reports that the game ends.</summary>
    public static void onGameEnd()
    {
        GameCountPlatform.OnEnd();
        Count("End");
    }

    /// <summary>Says whose game it is; the first time on this computer an account is made.</summary>
    public static void setAccount(string accountid)
    {
        UserSetting user = GameRecord.User;
        _hasAccount = true;
        Count("SetAccount", accountid, GameRecord.Account.strAccount == "" ? "anonymous" : "registered");
        if (PlayerPrefsSystem.Singleton.GetString(GameRecord.kUserSettingKey, "") == "")
        {
            GameCountPlatform.CreateAccount(accountid, user.userName);
            SDK.Singleton.sendInformationToPlatform("0", SystemTime.Singleton.ServerTimeSecond.ToString());
            ToolsFunctions.Log("CreateAccount");
        }
        GameCountPlatform.OnAccountSet(accountid, user.level, user.level.ToString(), [user.silver, user.diamond],
            [(int)STATS_CURRENCY_TYPE.GOLD, (int)STATS_CURRENCY_TYPE.DIAMOND]);
    }

    /// <summary>Reports that the player has reached a level.</summary>
    public static void levelup(int level)
    {
        if (_hasAccount) Count("SetLevel", level);
        GameCountPlatform.OnLevelSet(level);
    }

    /// <param name="sex">1 is male.</param>
    public static void setUserInformation(int sex)
    {
        if (_hasAccount) Count("SetGender", sex == 1 ? "male" : "female");
    }

    /// <summary>Reports the start of a purchase for real money.</summary>
    public static void onPayRequest(
        string orderId, string productId, double currencyPrice, int currencyType, int paymentType)
    {
        GameCountPlatform.OnChargeRequest(orderId, productId, currencyPrice, currencyType, paymentType);
        Dictionary<string, object> values = new() { ["id"] = productId, ["pos"] = currencyPrice };
        Count("Event", "Click" + productId, values);
    }

    /// <summary>Reports the end of a purchase for real money.</summary>
    public static void onPayFinish(string orderId, int status) => GameCountPlatform.OnChargeFinished(orderId, status);

    private static void Count(string operation, params object?[] values) => StatsFile.Write("usage", operation, values);
}
