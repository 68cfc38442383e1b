using System.Runtime.CompilerServices;

namespace ClientCore;

// What the events window offers.
public sealed partial class GiftManager
{
    private const long Hour = SystemTime.SECONDS_PER_HOUR * SystemTime.MILLISECONDS_PER_SECOND;
    private const int Saturday = 6;

    [ModuleInitializer]
    internal static void Add() => RedDots.Add("events", () => Singleton.HintCheck());

    /// <summary>Whether something new waits behind the button of the events.</summary>
    public bool HintCheck()
    {
        GiftResetAll();
        return EventTabs.Shown.Any(tab => tab.HasPresent() || tab.IsNew);
    }

    /// <summary>Whether the task of the day is done and its award not yet taken.</summary>
    public bool EveryDayTaskCheck() => EveryDayTasks.IsDone;

    /// <summary>The progress towards an achievement.</summary>
    public int getCurProcess(int id)
    {
        if (TableDB.Singleton.AchievementTable.Find(id) is { } deed)
            return GameRecord.Tasks.getTaskProcess(deed.m_Type, deed.m_Param);
        ToolsFunctions.LogError($"GameAchievementItem AchievementTable dose not contain id : {id}");
        return 0;
    }

    // Nobody has seen the tasks of a new day.
    private static void ResetTask()
    {
        const int tab = (int)E_EVENT_UI_SELECT_TYPE.EVERY_DAY_TASK;
        if (User.eventIsLook[tab] == 0 || !Time.IsDayOver(User.everyDayTaskResetTime)) return;
        User.eventIsLook[tab] = 0;
        Save();
    }

    // A setting with a higher number begins the campaign for everybody.
    private static bool BeginCampaign(GiftPack pack)
    {
        if (pack.Goods is not { } goods || User.giftTempID >= GameConfig.Singleton.EventTempID) return false;
        User.giftTempID = GameConfig.Singleton.EventTempID;
        User.giftBuyCount[(int)GIFT_TYPE.TEMP] = goods.m_BuyCount;
        (User.eventIsLook[(int)E_EVENT_UI_SELECT_TYPE.TEMP], User.eventIsLookTime[(int)E_EVENT_UI_SELECT_TYPE.TEMP]) = (0, 0);
        return Save();
    }

    // Hearts for nothing, from noon to two and from six to eight, once each.
    private static bool ServeMeal(GiftPack pack)
    {
        long now = TimeOfDay;
        long? meal = now is > 12 * Hour and <= 14 * Hour ? 12 * Hour : now is > 18 * Hour and <= 20 * Hour ? 18 * Hour : null;
        if (meal is not { } start) return pack.Withdraw();
        return pack.Since < Time.ServerTime - now + start && pack.Open();
    }

    private static bool GiveFreeTurns(GiftPack pack)
    {
        GameConfig config = GameConfig.Singleton;
        bool isFeast = Time.GetDayOfWeek(Time.ServerTime) >= Saturday
            || IsSeason(config.RouletteFeastOpenTime, config.RouletteFeastOverTime);
        (User.rouletteCount, User.rouletteFreeCount) = (0, isFeast ? Roulette.FeastTurns : 1);
        return pack.Start();
    }
}
