using System.Runtime.CompilerServices;

namespace ClientCore;

/// <summary>Seven presents, one a day, between two dates. A day without the player is neither lost nor made up.</summary>
public static class SevenDays
{
    private const int Place = 20, FirstLevel = 6;

    private static UserSetting User => GameRecord.User;

    /// <summary>Whether the next present can be taken today. A clock that was set back makes no day come twice.</summary>
    public static bool CanTake =>
        User.sevenDaySignDay < TableDB.Singleton.SevenDaySignTable.RowCount()
            && SystemTime.Singleton.GetDaysBetweenCurrent(User.sevenDaySignTime) >= 1;

    [ModuleInitializer]
    internal static void Add() => VisitNotices.Add(Place, IsDue, EventSevenDaySignPanel.Open);

    /// <summary>
    /// Whether the map shows the window by itself; beginners play first. A new version of the event begins here.
    /// </summary>
    public static bool IsDue()
    {
        GameConfig config = GameConfig.Singleton;
        if (User.sevenDayVersion != config.SevenDaySignVersion)
        {
            (User.sevenDaySignDay, User.sevenDayVersion) = (0, config.SevenDaySignVersion);
            GameRecord.Singleton.SaveUser(true);
        }
        return User.level >= FirstLevel && CanTake
            && SystemTime.Singleton.getIsCurTimeInTimes(config.SevenDayOpenTime, config.SevenDayOverTime);
    }

    /// <summary>Gives the present of today; false when there is none.</summary>
    /// <param name="then">Follows when the player has seen it.</param>
    public static bool Take(WPanel window, Action then) =>
        CanTake && Claim.Take(GIVE_AWARD_ORIGIN_TYPE.EVENT_SEVEN_DAY_SIGN,
            TableDB.Singleton.SevenDaySignTable[User.sevenDaySignDay + 1].m_AwardID, () =>
        {
            User.sevenDaySignDay++;
            User.sevenDaySignTime = SystemTime.Singleton.ServerTime;
        }, window, null, then);
}
