namespace ClientCore;

/// <summary>Gives an award for sharing, once a day for each kind of share.</summary>
public static class ShareAwardUtils
{
    private const float ReadingTime = 1.5f;

    /// <summary>Whether a kind of share still earns its award today.</summary>
    public static bool CanShare(int type)
    {
        List<int> times = GameRecord.User.lastShareTime;
        if (type is < 0 or >= (int)DAY_SHARE_TYPE.COUNT || type >= times.Count) return false;
        SystemTime time = SystemTime.Singleton;
        return time.GetDateInt(times[type] * 1000L) < time.GetDateInt(time.ServerTime);
    }

    /// <summary>
    /// Gives the award, and shows it when the player has read that something was shared. False when none is due.
    /// </summary>
    /// <param name="then">Follows when the player has seen it.</param>
    public static bool GiveShareAward(int type, WPanelInterface? window = null, Action? then = null) =>
        CanShare(type) && Claim.Take(GIVE_AWARD_ORIGIN_TYPE.SHARE_AWARD, GameConfig.Singleton.ShareAwardID,
            () => GameRecord.User.lastShareTime[type] = SystemTime.Singleton.ServerTimeSecond, window, then: then, wait: ReadingTime);
}

/// <summary>The kinds of share that earn an award each day.</summary>
public enum DAY_SHARE_TYPE
{
    BOSS,
    LEVEL,
    WEEK,
    COUNT,
}
