/*
 * Turns each count that GameStats hands over into one record of the local statistics file. Every
 * method passes its own name and its values to Tell, which writes them under "platform"; GameStats
 * writes its own counts beside them under "usage". No state is kept here, so nothing checks the
 * order of calls: GameStats.onGameStart calls Init before OnStart.
 */
namespace ClientCore;

/// <summary>Tells the platform what the statistics count. On a desktop the local file stands in for it.</summary>
public static class GameCountPlatform
{
    public static void Init(string appID, string channelId, string appVersion) =>
        Tell("Init", appID, channelId, appVersion);

    public static void OnStart() => Tell("OnStart");

    public static void OnEnd() => Tell("OnEnd");

    public static void CreateAccount(string accountId, string accountName) =>
        Tell("CreateAccount", accountId, accountName);

    /// <summary>
    /// The two arrays belong together by position, and each is joined into one text: amounts 120
    /// and 5 are written as "120 5", with their types in the same order beside them.
    /// </summary>
    public static void OnAccountSet(
        string accountId, int level, string missionID, double[] virtualCurrencyAmount, int[] virtualCurrencyType) =>
        Tell("OnAccountSet", accountId, level, missionID,
            string.Join(' ', virtualCurrencyAmount), string.Join(' ', virtualCurrencyType));

    public static void OnChargeRequest(
        string orderId, string iapId, double currencyAmount, int currencyType, int paymentType) =>
        Tell("OnChargeRequest", orderId, iapId, currencyAmount, currencyType, paymentType);

    public static void OnChargeFinished(string orderId, int status) => Tell("OnChargeFinished", orderId, status);

    public static void OnReward(int type, double number, string reason) => Tell("OnReward", type, number, reason);

    public static void OnPurchase(
        string item, int itemNumber, double priceInVirtualCurrency, int virtualCurrencyType, int level,
        string missionid) =>
        Tell("OnPurchase", item, itemNumber, priceInVirtualCurrency, virtualCurrencyType, level, missionid);

    /// <summary>
    /// GameStats.useItem passes "prepare" or "ingame" as usetime, so it tells the phase of the
    /// level and not a clock time.
    /// </summary>
    public static void OnUseItem(string item, int itemNumber, string usetime, string missionid, int level) =>
        Tell("OnUseItem", item, itemNumber, usetime, missionid, level);

    public static void OnLevelSet(int level) => Tell("OnLevelSet", level);

    public static void OnMissionBegin(string missionID, string type, int level) =>
        Tell("OnMissionBegin", missionID, type, level);

    /// <param name="status">1 for a level that was won, 2 for a lost one.</param>
    public static void OnMissionCompleted(string missionID, int status, string reason) =>
        Tell("OnMissionCompleted", missionID, status, reason);

    public static void OnEvent(string eventID, Dictionary<string, string>? parameters)
    {
        // An event without a dictionary is dropped, while one with an empty dictionary is still
        // written.
        if (parameters is not null) Tell("OnEvent", eventID, parameters);
    }

    private static void Tell(string operation, params object?[] values) =>
        StatsFile.Write("platform", operation, values);
}
