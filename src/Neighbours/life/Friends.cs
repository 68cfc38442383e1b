namespace Neighbours;

/// <summary>The player's friends, and what was sent between them and him.</summary>
internal sealed class Friends(Village village)
{
    /// <summary>The rankings before a level look no further ahead.</summary>
    private const int Ahead = 5;

    /// <summary>Those who live here: a damaged book, or that of a newer game, may name others.</summary>
    public long[] Of(Player player) =>
        [.. village.Book.Read(row => row.GetInt64(0),
            "select neighbour from friend where player = $0 order by since, neighbour", player.Id)
            .Where(friend => TableRobot.Find(friend) != null)];

    public bool Has(Player player, long neighbour) =>
        village.Book.Number("select count(*) from friend where player = $0 and neighbour = $1", player.Id, neighbour) > 0;

    public void Add(Player player, long neighbour)
    {
        // Whoever is behind already was not passed.
        bool isAhead = TableRobot.Find(neighbour) is { } friend && village.Road.LevelOf(player, friend) >= player.Level;
        village.Book.Write("insert or ignore into friend (player, neighbour, since, ahead) values ($0, $1, $2, $3)", player.Id,
            neighbour, village.Time.Second, isAhead);
        // Whoever is a friend no longer asks to become one.
        village.Book.Write("update mail set gone = 1 where player = $0 and sender = $1 and type = $2", player.Id, neighbour,
            (int)E_MAIL_TYPE.FRIEND_APPLY);
        // Nor does he still owe a yes, which would bring him back after a goodbye.
        village.Book.Write("update promise set kept = $3 where player = $0 and neighbour = $1 and kind = $2 and kept = 0",
            player.Id, neighbour, (int)Promise.Friendship, village.Time.Second);
    }

    /// <summary>Somebody else follows the player's invitation; he has only just begun.</summary>
    public void Invite(Player player)
    {
        Dictionary<long, int> levels = village.Road.Levels(player);
        List<long> came = village.Book.Read(row => row.GetInt64(0), "select neighbour from guest where player = $0", player.Id);
        if (came.Count >= GameConfig.Singleton.FriendInvitationMaxCount
            || Strangers(player).Where(neighbour => !came.Contains(neighbour.UserID))
                .MinBy(neighbour => levels[neighbour.UserID]) is not { } guest) return;
        village.Book.Write("insert or ignore into guest (player, neighbour) values ($0, $1)", player.Id, guest.UserID);
        Add(player, guest.UserID);
    }

    /// <summary>His friends, and those whom he has asked to become one.</summary>
    public long[] Known(Player player) => [.. Of(player), .. village.Promises.Open(player, Promise.Friendship)];

    /// <summary>Neighbours who are no friends yet and have not been asked, the nearest on the road first.</summary>
    public IEnumerable<TableRobot> Strangers(Player player)
    {
        long[] known = Known(player);
        Dictionary<long, int> levels = village.Road.Levels(player);
        return Everybody.All.Where(neighbour => !neighbour.IsSpecial && !known.Contains(neighbour.UserID))
            .OrderBy(neighbour =>
                Math.Abs(levels[neighbour.UserID] - player.Level) + 4 * Chance.Of(neighbour.m_ID, village.Time.Day));
    }

    /// <summary>Remembers whether a friend is ahead of the player; true when that has changed.</summary>
    public bool Notice(Player player, TableRobot friend, bool isAhead) => village.Book.Write(
        "update friend set ahead = $2 where player = $0 and neighbour = $1 and ahead <> $2", player.Id,
        friend.UserID, isAhead) > 0;

    /// <summary>Pip stays.</summary>
    public void Remove(Player player, long neighbour)
    {
        if (TableRobot.Find(neighbour)?.m_ID == Everybody.Pip) return;
        village.Book.Write("delete from friend where player = $0 and neighbour = $1", player.Id, neighbour);
    }

    /// <summary>The list as the game shows it.</summary>
    public SCFriendsData List(Player player)
    {
        SCFriendsData list = new();
        Dictionary<long, int> levels = village.Road.Levels(player);
        list.friendDatas.AddRange(village.Book
            .Read(row => Show(player, levels, row.GetInt64(0), row.GetInt32(1), row.GetInt32(2)),
            "select neighbour, sent, asked from friend where player = $0 order by since, neighbour",
            player.Id).OfType<SCOtherPlayerData>());
        return list;
    }

    private SCOtherPlayerData? Show(Player player, Dictionary<long, int> levels, long id, int sent, int asked)
    {
        if (TableRobot.Find(id) is not { } neighbour) return null;
        var home = new Home(neighbour, levels[id]);
        SCOtherPlayerData friend = new()
        {
            userId = id,
            userName = neighbour.FullName,
            headId = neighbour.m_AvatarID,
            currentLevel = levels[id],
            levelStars = village.Scores.StarsOf(id, levels[id]),
            homeLevel = home.Size,
            petCount = home.Pets.Count,
            todaySend = sent > 0,
            sendTime = sent,
            todayReward = asked > 0,
            rewardTime = asked,
            // A friend whom the game takes for a robot never hears of the hearts that he gets.
            robottableID = neighbour.m_ID == Everybody.Pip ? Everybody.Pip : 0,
            likeCount = village.Life.Likes(player, neighbour),
        };
        friend.levelList.AddRange(village.Scores.Results(player, id, levels[id], player.Level + Ahead));
        return friend;
    }
}
