namespace Neighbours;

/// <summary>What somebody has promised the player.</summary>
internal enum Promise
{
    /// <summary>To become a friend.</summary>
    Friendship,
    Heart,

    /// <summary>To help with a gate.</summary>
    Help,
    Thanks,

    /// <summary>To come along: the player has sent an invitation.</summary>
    Visit,
}

/// <summary>What happens while time passes. Nothing runs by itself: whoever asks the neighbours makes them catch up.</summary>
internal sealed class Life(Village village)
{
    private const int ManyFriends = 12;
    private const int HelloAfterDays = 2;
    private const int MostDays = 60;

    private const int PassedAfterDays = 4;
    private const double Grateful = 0.5;

    // Minutes after the first letter of a day at which the others may come; on the first day three come at once.
    private static readonly int[] s_posts = [0, 0, 40, 120, 240], s_firstPosts = [0, 0, 0, 120, 240];

    /// <summary>Catches up with everything that is due for a player.</summary>
    public void Go(Player player)
    {
        int day = village.Time.Day, lived = (int)village.Book.Number("select lived from player where id = $0", player.Id);
        long[] friends = village.Friends.Of(player);
        if (day > lived)
        {
            village.Book.Write("update player set lived = $1, likes = likes + $2 where id = $0", player.Id, day, Guests(player) * Math.Min(day - lived, 7));
            village.Road.Walk(player, Math.Max(lived, day - MostDays), day);
        }
        village.Road.KeepCompany(player);
        if (day > lived) village.Scores.Replay(player, friends);
        Keep(player);
        int[] posts = IsNew(player) ? s_firstPosts : s_posts;
        for (int letters = village.Post.Today(player); letters < posts.Length; letters++)
        {
            if (village.Time.Second < village.Post.FirstToday(player) + posts[letters] * 60 || !Write(player, friends, letters)) break;
        }
    }

    /// <summary>Remembers something that is due after some minutes.</summary>
    public void Promise(Player player, long neighbour, Promise kind, int minutes, int level = 0)
    {
        if (village.Book.Number("select count(*) from promise where player = $0 and neighbour = $1 and kind = $2 and level = $3 and kept = 0",
            player.Id, neighbour, (int)kind, level) > 0) return;
        village.Book.Write("insert into promise (player, neighbour, kind, level, due) values ($0, $1, $2, $3, $4)",
            player.Id, neighbour, (int)kind, level, village.Time.Second + minutes * 60);
    }

    /// <summary>Somebody was helped; some say thank you on the next day.</summary>
    public void Thank(Player player, long neighbour)
    {
        if (Chance.Of(neighbour, village.Time.Day) < Grateful) Promise(player, neighbour, Neighbours.Promise.Thanks, 20 * 60);
    }

    /// <summary>The hearts in a neighbour's garden, the player's own among them.</summary>
    public int Likes(Player player, TableRobot neighbour)
    {
        double taste = neighbour.m_ID == Everybody.Pip ? 2 : Chance.Of(neighbour.m_ID);
        int days = Math.Max(0, village.Time.Day - VillageTime.DayOf(player.Born));
        return (int)(12 + 60 * taste + days * (0.5 + 2 * taste)) +
            (int)village.Book.Number("select count(*) from heart where player = $0 and home = $1", player.Id, neighbour.UserID);
    }

    // A home that is looked after is liked: by one guest a day for every two pets in the yard and every two rooms.
    private static int Guests(Player player) => (player.Record.petList.Count(pet => pet.isPlay == 1) + player.User.homelandLevel) / 2;

    private void Keep(Player player)
    {
        int now = village.Time.Second;
        foreach (var (id, neighbour, kind) in village.Book.Read(row => (row.GetInt64(0), row.GetInt64(1), (Promise)row.GetInt32(2)),
            "select id, neighbour, kind from promise where player = $0 and kept = 0 and due <= $1 order by due", player.Id, now))
        {
            if (Keep(player, neighbour, kind)) village.Book.Write("update promise set kept = $1 where id = $0", id, now);
        }
    }

    // A letter that finds the box full waits for tomorrow.
    private bool Keep(Player player, long id, Promise kind)
    {
        switch (kind)
        {
            case Neighbours.Promise.Friendship:
                village.Friends.Add(player, id);
                return true;
            case Neighbours.Promise.Visit:
                if (Newcomer(player) is { } guest)
                {
                    village.Book.Write("insert or ignore into guest (player, neighbour) values ($0, $1)", player.Id, guest.UserID);
                    village.Friends.Add(player, guest.UserID);
                }
                return true;
            case Neighbours.Promise.Heart or Neighbours.Promise.Thanks when TableRobot.Find(id) is { } neighbour:
                return village.Post.Write(player, neighbour, kind == Neighbours.Promise.Heart ? Letter.Heart : Letter.Thanks);
            default:
                return true;
        }
    }

    // One letter, for which there is a reason; false when nobody has one.
    private bool Write(Player player, long[] friends, int letters)
    {
        // Not everybody finds the time to write every day.
        TableRobot[] senders = [.. friends.Select(TableRobot.Find).OfType<TableRobot>()
            .OrderBy(friend => Chance.Of(friend.m_ID, village.Time.Day, player.Id)).Take((3 * friends.Length + 4) / 5)
            .Where(friend => !HasWritten(player, friend))];
        if (WriteHello(player) || WritePassed(player, senders) || WriteSeason(player, senders) || WriteGate(player, senders)) return true;
        bool isInNeed = IsNew(player) ? letters == 1 : Chance.Of(player.Id, village.Time.Day, letters) < 0.35;
        return senders.Length > 0 && village.Post.Write(player, senders[0], isInNeed ? Letter.Ask : Letter.Heart);
    }

    private bool IsNew(Player player) => village.Time.Day == VillageTime.DayOf(player.Born);

    private bool HasWritten(Player player, TableRobot friend) => village.Book.Number(
        "select count(*) from mail where player = $0 and sender = $1 and time >= $2", player.Id, friend.UserID, village.Time.Second - village.Time.SecondsOfDay) > 0;

    // Somebody who lives near the player's level would like to be his friend.
    private bool WriteHello(Player player)
    {
        if (village.Friends.Of(player).Length >= ManyFriends) return false;
        if (village.Post.Last(player, Letter.Hello) > village.Time.Second - HelloAfterDays * 86400) return false;
        return Strangers(player).FirstOrDefault() is { } stranger && village.Post.Write(player, stranger, Letter.Hello);
    }

    private bool WriteGate(Player player, TableRobot[] senders)
    {
        foreach (TableRobot friend in senders)
        {
            int level = village.Road.LevelOf(player, friend);
            bool stands = TableDB.Singleton.LevelBtnTable is var road && road.ContainsRow(level) && road[level].m_IsLock == 1;
            if (stands && village.Post.Last(player, Letter.Gate, friend.UserID) == 0) return village.Post.Write(player, friend, Letter.Gate, level);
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
            int changed = village.Book.Write("update friend set ahead = $2 where player = $0 and neighbour = $1 and ahead <> $2", player.Id, friend.UserID, isAhead);
            bool isNews = changed > 0 && !isAhead && village.Post.Last(player, Letter.Passed, friend.UserID) < village.Time.Second - PassedAfterDays * 86400;
            if (isNews && !written) written = village.Post.Write(player, friend, Letter.Passed);
        }
        return written;
    }

    // Each season one friend sends a present.
    private bool WriteSeason(Player player, TableRobot[] senders)
    {
        const int firstAward = 17001, quarter = 80 * 86400;
        DateTime today = DateTime.UnixEpoch.AddDays(village.Time.Day);
        int season = today.Month / 3 % 4;
        Letter letter = season switch { 1 => Letter.Spring, 2 => Letter.Summer, 3 => Letter.Autumn, _ => Letter.Winter };
        if (IsNew(player) || senders.Length == 0 || village.Post.Last(player, letter) > village.Time.Second - quarter) return false;
        return village.Post.Write(player, senders[^1], letter, award: firstAward + season);
    }

    /// <summary>Neighbours who are no friends yet, the nearest on the road first.</summary>
    public IEnumerable<TableRobot> Strangers(Player player)
    {
        long[] friends = village.Friends.Of(player);
        Dictionary<long, int> levels = village.Road.Levels(player);
        return Everybody.All.Where(neighbour => !neighbour.IsSpecial && !friends.Contains(neighbour.UserID))
            .OrderBy(neighbour => Math.Abs(levels[neighbour.UserID] - player.Level) + 4 * Chance.Of(neighbour.m_ID, village.Time.Day));
    }

    // Whoever follows an invitation has only just begun.
    private TableRobot? Newcomer(Player player)
    {
        Dictionary<long, int> levels = village.Road.Levels(player);
        return Strangers(player).MinBy(neighbour => levels[neighbour.UserID]);
    }
}
