namespace Neighbours;

/// <summary>Why somebody writes to the player today.</summary>
internal sealed class Occasions(Village village)
{
    /// <summary>The presents of the four seasons: rows of the awards, that of winter first.</summary>
    public const int FirstPresent = 17001;

    private const int ADay = (int)SystemTime.SECONDS_PER_DAY;
    private const int ManyFriends = 12;
    private const double InNeed = 0.35;

    // Minutes after the first letter of a day at which the others may come; on the first day three come at once.
    private static readonly int[] Posts = [0, 0, 40, 120, 240], FirstPosts = [0, 0, 0, 120, 240];

    private int Now => village.Time.Second;

    /// <summary>Everybody writes who has a reason by now.</summary>
    public void Write(Player player)
    {
        int[] posts = IsNew(player) ? FirstPosts : Posts;
        for (int letters = village.Post.Today(player); letters < posts.Length; letters++)
        {
            if (Now < village.Post.FirstToday(player) + posts[letters] * 60 || !WriteOne(player, letters)) break;
        }
    }

    private bool WriteOne(Player player, int letters)
    {
        TableRobot[] senders = Senders(player);
        if (WriteHello(player) || WritePassed(player, senders) || WriteSeason(player, senders)
            || WriteGate(player, senders)) return true;
        if (senders.Length == 0) return false;
        bool isInNeed = (IsNew(player) ? letters == 1 : Chance.Of(player.Id, village.Time.Day, letters) < InNeed)
            && !village.Post.Waits(player, senders[0], E_MAIL_TYPE.ENERGY_APPLY);
        return village.Post.Write(player, senders[0], isInNeed ? Letter.Ask : Letter.Heart);
    }

    private bool IsNew(Player player) => village.Time.Day == VillageTime.DayOf(player.Born * 1000L);

    // Not every friend finds the time to write every day, and nobody writes twice.
    private TableRobot[] Senders(Player player)
    {
        long[] friends = village.Friends.Of(player);
        return
        [
            .. friends.Select(TableRobot.Find).OfType<TableRobot>()
                .OrderBy(friend => Chance.Of(friend.m_ID, village.Time.Day, player.Id)).Take((3 * friends.Length + 4) / 5)
                .Where(friend => !village.Post.HasToday(player, friend)),
        ];
    }

    // Somebody who lives near the player's level would like to be his friend.
    private bool WriteHello(Player player)
    {
        if (village.Friends.Of(player).Length >= ManyFriends
            || village.Post.Last(player, Letter.Hello) > Now - 2 * ADay) return false;
        TableRobot? stranger = village.Friends.Strangers(player)
            .FirstOrDefault(stranger => village.Post.Last(player, Letter.Hello, stranger.UserID) < Now - 30 * ADay
                && !village.Post.Waits(player, stranger, E_MAIL_TYPE.FRIEND_APPLY));
        return stranger != null && village.Post.Write(player, stranger, Letter.Hello);
    }

    private bool WriteGate(Player player, TableRobot[] senders)
    {
        foreach (TableRobot friend in senders)
        {
            int level = village.Road.LevelOf(player, friend);
            bool stands = TableDB.Singleton.LevelBtnTable.Find(level)?.m_IsLock == 1;
            if (stands && village.Post.Last(player, Letter.Gate, friend.UserID) == 0)
                return village.Post.Write(player, friend, Letter.Gate, level);
        }
        return false;
    }

    // Who was ahead when the player last looked, and no longer is.
    private bool WritePassed(Player player, TableRobot[] senders)
    {
        bool written = false;
        foreach (TableRobot friend in senders)
        {
            bool isAhead = village.Road.LevelOf(player, friend) >= player.Level;
            bool isNews = village.Friends.Notice(player, friend, isAhead) && !isAhead
                && village.Post.Last(player, Letter.Passed, friend.UserID) < Now - 4 * ADay;
            if (isNews && !written) written = village.Post.Write(player, friend, Letter.Passed);
        }
        return written;
    }

    // Each season one friend sends a present.
    private bool WriteSeason(Player player, TableRobot[] senders)
    {
        int season = DateTime.UnixEpoch.AddDays(village.Time.Day).Month / 3 % 4;
        Letter letter = season switch { 1 => Letter.Spring, 2 => Letter.Summer, 3 => Letter.Autumn, _ => Letter.Winter };
        if (IsNew(player) || senders.Length == 0 || village.Post.Last(player, letter) > Now - 100 * ADay) return false;
        return village.Post.Write(player, senders[^1], letter, award: FirstPresent + season);
    }
}
