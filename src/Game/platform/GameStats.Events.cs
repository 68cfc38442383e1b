/*
 * Names the game's events and sends them to the statistics. Most methods go through Report or
 * ReportId to onCustomEvent, which writes an event twice: to the game's own counts and to
 * GameCountPlatform. pageShow and buttonClick tell only the platform. onFirstStep also keeps a
 * list in the system record, so that a step is not reported again.
 */
namespace ClientCore;

public static partial class GameStats
{
    public static void useAnimFood(int animID, int foodID) =>
        Report("feed_anim", ("item", $"{foodID}"), ("anim", $"{animID}"), ("count", "1"));

    public static void enterTutorial(int id)
    {
        // exitTutorial must build the same text, since it alone ties the end to this beginning: id
        // 3 gives "2-Tutotial3" in both. Report adds no prefix, so the "2-" of the event is
        // written out by hand.
        Count("MissionBegin", $"2-Tutotial{id}");
        Report($"2-enterTutotial{id}", ("id", id));
    }

    public static void exitTutorial(int id)
    {
        Count("MissionCompleted", $"2-Tutotial{id}");
        Report($"2-exitTutotial{id}", ("id", id));
    }

    public static void onTaskFinished(int taskId) => Report("achievement_finish", ("id", taskId));

    public static void playerFirstEnterLevel(string levelname) => ReportId("first_enter_level", levelname);

    public static void finishLevelWithBuyLife(string levelname) => ReportId("finish_level_buy_life", levelname);

    public static void finishLevelWithHalfStep(string levelname) => ReportId("finish_level_with_half_step", levelname);

    public static void playerFirstPayLevel(string levelname) => ReportId("first_pay_level", levelname);

    public static void playerFirstPayProduct(string productId, string levelname) =>
        Report("first_pay_product" + productId, ("productID", productId), ("level", levelname));

    public static void giftShow(string productId) => ReportId("gift_show", productId);

    public static void giftBuyClick(string productId) => ReportId("gift_buy_click", productId);

    public static void giftBuyFinish(string productId) => ReportId("gift_buy_finish", productId);

    public static void weeklyMatchAddStep(int type) => Report("weekly_match_add_step", ("type", type));

    /// <summary>Reports the opening of a screen.</summary>
    public static void pageShow(GameStatsPage page) =>
        GameCountPlatform.OnEvent($"PageShow_{page}", new() { ["event"] = $"{page}" });

    /// <summary>Reports the use of a button.</summary>
    public static void buttonClick(GameStatsButton button, string addition) =>
        GameCountPlatform.OnEvent($"ButtonClick_{button}{addition}", new() { ["event"] = $"{button}{addition}" });

    /// <summary>Reports a first step of a new player, once on this device.</summary>
    public static void onFirstStep(STATS_TUTORIAL step)
    {
        List<int> reported = GameRecord.System.TutorialStats;
        // The list holds the numbers of the steps while the event carries their names, so
        // renumbering STATS_TUTORIAL would make old records stand for other steps.
        if (reported.Contains((int)step)) return;
        onCustomEvent(step.ToString(), null, true);
        reported.Add((int)step);
        GameRecord.Singleton.SaveSystem();
    }

    /// <summary>Reports any other event.</summary>
    public static void onCustomEvent(string eventName, Dictionary<string, object>? dic, bool needPrefix)
    {
        // GameCountPlatform.OnEvent drops an event without values, so one that has none gets a
        // filler entry.
        dic ??= new() { ["hold"] = 0 };
        if (needPrefix) eventName = "2-" + eventName;
        Count("Event", eventName, dic);
        GameCountPlatform.OnEvent(eventName, dic.ToDictionary(pair => pair.Key, pair => $"{pair.Value}"));
    }

    /// <summary>
    /// The id becomes part of the event's name, with nothing between: "gift_show" and "7" give
    /// "gift_show7", with 7 again as its value.
    /// </summary>
    private static void ReportId(string name, string id) => Report(name + id, ("id", id));

    /// <summary>
    /// The keys of one call must differ, or ToDictionary throws.
    /// </summary>
    private static void Report(string name, params (string Key, object Value)[] values) =>
        onCustomEvent(name, values.ToDictionary(pair => pair.Key, pair => pair.Value), false);
}
