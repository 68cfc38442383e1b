namespace ClientCore;

/// <summary>After what time a pack may be offered anew.</summary>
public enum COOLDOWN_TYPE
{
    DAY = 1,
    WEEK,
    COOLDOWN,
}

/// <summary>What the times of a goods row mean.</summary>
public enum TIME_TYPE
{
    INVALIE = -1,
    HOUR = 1,
    DAY,

    /// <summary>
    /// They stand in m_GiftLimitTime of GameConfig.tab, in groups of six, and each day draws one: from and until which hour and
    /// minute of the day the offer begins, and for how many hours and minutes it stays.
    /// </summary>
    TIME_INTERVAL,
}

/// <summary>The times of a goods row in milliseconds.</summary>
public static class GiftTime
{
    public const int GroupSize = 6;

    private static readonly int[] AllDay = [0, 0, 24, 0, 2, 0];

    private const long Minute = 60_000, Hour = 60 * Minute, Day = 24 * Hour;

    /// <summary>How long an offer stays once the player has seen it; 0 is without end.</summary>
    public static long Length(TableGoods goods, int group) => ((TIME_TYPE)goods.m_TimeType, goods.m_Time) switch
    {
        (TIME_TYPE.HOUR, [int hours]) => hours * Hour,
        (TIME_TYPE.DAY, [int days]) => days * Day,
        (TIME_TYPE.TIME_INTERVAL, _) when Group(goods, group) is [_, _, _, _, int hours, int minutes] =>
            hours * Hour + minutes * Minute,
        _ => 0,
    };

    /// <summary>Whether an offer may begin at a time of the day; both ends count.</summary>
    public static bool CanBegin(TableGoods goods, int group, long timeOfDay) =>
        Group(goods, group) is not [int hour, int minute, int endHour, int endMinute, ..] ||
        timeOfDay >= hour * Hour + minute * Minute && timeOfDay <= endHour * Hour + endMinute * Minute;

    /// <summary>How many groups of hours there are for the packs for a while.</summary>
    public static int Groups => Hours.Length / GroupSize;

    private static int[] Hours => TableGameConfig.Row.m_GiftLimitTime ?? [];

    private static int[] Group(TableGoods goods, int group) => (TIME_TYPE)goods.m_TimeType != TIME_TYPE.TIME_INTERVAL ? []
        : IsAllDay(goods) ? AllDay
        : [.. Hours.Skip(group * GroupSize).Take(GroupSize)];

    // With a button of its own the pack of diamonds has no hours, unless a setting gives it those of the other.
    private static bool IsAllDay(TableGoods goods) => goods.m_Type == (int)Goods_Type.GIFT_ITEM_DIAMOND_TIME_LIMIT
        && !GameConfig.Singleton.IsGiftNewOrOldLimitTime && !GameConfig.Singleton.IsGiftDiamondLimitTimeOpen;
}
