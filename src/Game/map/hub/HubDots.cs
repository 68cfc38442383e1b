namespace ClientCore;

/// <summary>What waits behind the buttons over the map, as their red dots say it: a number, nothing, or no dot at all.</summary>
public static class HubDots
{
    private const long Taken = 1;

    private static UserSetting User => GameRecord.User;
    private static SystemTime Time => SystemTime.Singleton;
    private static int DaysPlayed => Time.GetDaysBetweenCurrent(User.firstLoginTime);

    /// <summary>Something in the shop comes with a present, and the player has not looked today.</summary>
    public static string? Shop() =>
        If(!Time.IsTheSameDay(GameRecord.System.LastShopTime, Time.ServerTimeSecond) && TableDB.Singleton.GoodsTable.Rows.Any(row => row.m_Send > 0));

    /// <summary>Deeds, and lands full of stars, whose award has not been taken.</summary>
    public static string? Rewards() => Number(User.canShowAchieveNum + TableDB.Singleton.EasyLevelTable.Rows.Count(IsFullOfStars));

    /// <summary>Presents that can still be collected today, or a pet that nobody has looked at.</summary>
    public static string? Homeland()
    {
        Table<TableHomeland> houses = TableDB.Singleton.HomelandTable;
        int collected = User.lastCollectTime == Time.CurrentDataInt ? User.collectTimes : 0;
        int left = houses.ContainsRow(User.homelandLevel) ? houses[User.homelandLevel].m_CollectTime - collected : 0;
        return Number(left) ?? If(GameRecord.Pets.petDict.Values.Any(pet => !pet.isCheckInManual));
    }

    /// <summary>Letters.</summary>
    public static string? Friends() => null;

    public static string? Events() => null;

    /// <summary>The first week's tasks run until its days are over or all its boxes are open.</summary>
    public static bool HasGuideTasks() =>
        DaysPlayed < TableDB.Singleton.GuideTaskTable.RowCount() && (User.guideTaskReceive.Count == 0 || User.guideTaskReceive.Any(box => box != Taken));

    /// <summary>A box of the first week can be opened: each from its own day on.</summary>
    public static string? GuideTasks() => If(TableDB.Singleton.GuideTaskTable.Rows.Where(IsReady).Any());

    /// <summary>The player can sign in today.</summary>
    public static string? Sign() => If(User.signTime < Time.CurrentDataInt);

    public static string? News() => If(!Time.IsTheSameDay(User.afficheLastTime, Time.ServerTime));

    public static string? Bag() => If(User.newItemNotShowInBag.Count > 0);

    /// <summary>Tickets for duels, until the player has been there.</summary>
    public static string? Battle() => GameRecord.System.IsEnterBattleMap ? null : Number(User.battleTicket);

    private static bool IsReady(TableGuideTask task, int day) =>
        day <= DaysPlayed && User.guideTaskReceive.ElementAtOrDefault(day) != Taken &&
        GameRecord.Tasks.getTaskProcess(task.m_Type, task.m_Param) >= task.m_Target;

    private static bool IsFullOfStars(TableEasyLevel land) =>
        !User.mapFullStarAward.Contains(land.m_ID) && User.level >= land.m_InitLevel &&
        Enumerable.Range(land.m_InitLevel, land.m_LevelCount).All(level => GameRecord.Levels.getStar(level) > 2);

    private static string? If(bool waits) => waits ? "" : null;

    private static string? Number(int count) => count switch { < 1 => null, > 99 => "99+", _ => $"{count}" };
}
