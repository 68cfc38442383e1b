/*
 * Pulls stored times that lie more than a day ahead of the server clock back to the present.
 * ReturnToNow goes through the record by unit: Return takes milliseconds, ReturnSeconds seconds
 * and ReturnDate date numbers, each changing the field in place. A new time field has to join the
 * group of its unit, since seconds compared with milliseconds would never seem to be ahead.
 */
using System.Runtime.InteropServices;

namespace ClientCore;

public sealed partial class UserSetting
{
    private const int Day = (int)SystemTime.SECONDS_PER_DAY, Hour = (int)SystemTime.SECONDS_PER_HOUR;

    /// <summary>
    /// Follows the clock back from a date that was wrong. A time more than a day ahead counts as now: what was taken then was
    /// taken today, and comes again tomorrow.
    /// </summary>
    public void ReturnToNow()
    {
        // UserData is a class, so this is the record itself and the references below write into
        // it.
        UserData data = _userData;
        Return(ref data.sevenDaySignTime);
        Return(ref data.rouletteLastSaveTime);
        Return(ref data.springFestivalGiftLastSaveTime);
        Return(ref data.everyDayTaskResetTime);
        Return(ref data.everyDayTaskCoolDownTime);
        Return(ref data.firstLoginTime);
        Return(ref data.lastPetLikeAwardTime);
        Return(ref data.lastfeedOtherPetTime);
        Return(ref data.lastLimitDecorRefreshTime);
        Return(ref data.lastEnterFriendHomeTime);
        Return(ref data.lastFindHomeBoxAwardTime);
        Return(ref data.lastLevelPlayTime);
        Return(ref data.lastGetFreeTicketTime);
        Return(ref data.lastLikeFoodTime);
        // The spans give references into the lists' own storage, so the lists must not grow or
        // shrink during the loop.
        foreach (List<long> times in (List<long>[])[data.eventIsLookTime, data.giftLastSaveTime, data.giftWinOpenLastCheckTime])
            foreach (ref long time in CollectionsMarshal.AsSpan(times)) Return(ref time);

        ReturnSeconds(ref data.rechargeTime);
        ReturnSeconds(ref data.lastLoginTime);
        ReturnSeconds(ref data.lastSendTime);
        ReturnSeconds(ref data.lastRewardTime);
        ReturnSeconds(ref data.lastShowBindAccountTime);
        ReturnSeconds(ref data.lastShowChangeNameTime);
        foreach (ref int time in CollectionsMarshal.AsSpan(data.lastshareTime)) ReturnSeconds(ref time);

        ReturnDate(ref data.signTime);
        ReturnDate(ref data.lastCollectTime);

        // An hour is what one pack brings.
        int now = SystemTime.Singleton.ServerTimeSecond;
        // This is an end, not a past event, so it may lie ahead: five hours stay, three days
        // become one hour. Its setter also queues the record.
        if (unlimitedStamina > now + Day) unlimitedStamina = now + Hour;
    }

    private static void Return(ref long time)
    {
        long now = SystemTime.Singleton.ServerTime;
        if (time > now + Day * SystemTime.MILLISECONDS_PER_SECOND) time = now;
    }

    /// <summary>
    /// The limit itself is still accepted: a time exactly 86,400 seconds ahead stays, one second
    /// more becomes now.
    /// </summary>
    private static void ReturnSeconds(ref int time)
    {
        int now = SystemTime.Singleton.ServerTimeSecond;
        if (time > now + Day) time = now;
    }

    /// <summary>
    /// Tomorrow's date is still accepted; a later one becomes today's.
    /// </summary>
    private static void ReturnDate(ref int date)
    {
        SystemTime time = SystemTime.Singleton;
        if (date > time.GetDateInt(time.ServerTime + Day * SystemTime.MILLISECONDS_PER_SECOND)) date = time.CurrentDataInt;
    }
}
