using vorlat.messages;

namespace ClientCore;

/// <summary>
/// Hearts that the player gives to friends or asks them for: one a day for each, and only so many gifts a day. They count at
/// once, so that no second tap finds them left, and no longer when they don't get through.
/// </summary>
public static class Hearts
{
    private const float AboveTabs = 533;

    private static UserSetting User => GameRecord.User;
    private static SystemTime Time => SystemTime.Singleton;

    /// <summary>How many hearts the player may still give today.</summary>
    public static int LeftToGive =>
        Math.Max(0, TableGameConfig.Row.m_MaxGiftStamina - User.sendTimes);

    /// <summary>The friend has not had a heart from the player today.</summary>
    public static bool MayGet(SCOtherPlayerData friend) =>
        (!friend.todaySend || !Time.IsTheSameDay(friend.sendTime, Time.ServerTimeSecond))
            && !(IsRobot(friend) && Receipts.IsSigned(TodayFor(friend)));

    /// <summary>The player has not asked the friend today.</summary>
    public static bool MayBeAsked(SCOtherPlayerData friend) =>
        !friend.todayReward || !Time.IsTheSameDay(friend.rewardTime, Time.ServerTimeSecond);

    public static void Give(params IEnumerable<SCOtherPlayerData> friends)
    {
        SCOtherPlayerData[] served = [.. friends.Where(MayGet).Take(LeftToGive)];
        if (served.Length == 0) return;
        Count(served.Length);
        foreach (SCOtherPlayerData friend in served) (friend.todaySend, friend.sendTime) = (true, Time.ServerTimeSecond);
        Send(E_FRIEND_OP_TYPE.SEND, served.Where(static friend => !IsRobot(friend)), () =>
        {
            foreach (SCOtherPlayerData friend in served.Where(IsRobot)) Receipts.Sign(TodayFor(friend));
            Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.SEND_STAMINA, 0, served.Length, true);
            Say(TEXTINFO_TYPE.TODAY_SEND_ALREADY, LeftToGive);
        }, () =>
        {
            Count(-served.Length);
            foreach (SCOtherPlayerData friend in served) friend.todaySend = false;
        });
    }

    /// <summary>Notes how many more hearts the player has given today, or how many did not get through.</summary>
    internal static void Count(int given)
    {
        User.sendTimes = Math.Max(0, User.sendTimes + given);
        GameRecord.Singleton.SaveUser(true);
    }

    public static void Ask(params IEnumerable<SCOtherPlayerData> friends)
    {
        SCOtherPlayerData[] asked = [.. friends.Where(MayBeAsked)];
        if (asked.Length == 0) return;
        foreach (SCOtherPlayerData friend in asked) (friend.todayReward, friend.rewardTime) = (true, Time.ServerTimeSecond);
        Send(E_FRIEND_OP_TYPE.REWARD, asked, static () => Say(TEXTINFO_TYPE.GIVE_ME_STAMINA_SUCESSED), () =>
        {
            foreach (SCOtherPlayerData friend in asked) friend.todayReward = false;
        });
    }

    private static bool IsRobot(SCOtherPlayerData friend) => Scene.Singleton.FriendsData.checkIsRobot(friend.userId);

    // The server never hears of his hearts: its next list would let him have another one.
    private static string TodayFor(SCOtherPlayerData friend) => $"heart {friend.userId} {Time.CurrentDataInt}";

    // At the upper edge of the screen: the next friend and his buttons stay in sight.
    private static void Say(TEXTINFO_TYPE text, params object[] values)
    {
        if (WindowRoot.current is { } root)
            TMessagePop.Singleton?.Show(TDictionary.SGetString(text, values), root.Node.ToWorld(new(0, AboveTabs, 0)));
    }

    private static void Send(E_FRIEND_OP_TYPE type, IEnumerable<SCOtherPlayerData> friends, Action done, Action undo)
    {
        var request = new CSFriendOperator { type = type };
        request.userId.AddRange(friends.Select(friend => friend.userId));
        if (request.userId.Count == 0) done();
        else Errand.Send(request, done, () =>
        {
            undo();
            Friend.ShowAgain();
        });
    }
}
