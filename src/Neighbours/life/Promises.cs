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

/// <summary>What the neighbours will do after a while, each at his own pace.</summary>
internal sealed class Promises(Village village)
{
    private const double Grateful = 0.5;

    /// <summary>Remembers something that is due after some minutes.</summary>
    public void Make(Player player, long neighbour, Promise kind, int minutes, int level = 0)
    {
        if (village.Book.Number(
            "select count(*) from promise where player = $0 and neighbour = $1 and kind = $2 and level = $3 and kept = 0",
            player.Id, neighbour, (int)kind, level) > 0) return;
        village.Book.Write("insert into promise (player, neighbour, kind, level, due) values ($0, $1, $2, $3, $4)",
            player.Id, neighbour, (int)kind, level, village.Time.Second + minutes * 60);
    }

    /// <summary>Who has still to keep such a promise.</summary>
    public List<long> Open(Player player, Promise kind) => village.Book.Read(row => row.GetInt64(0),
        "select neighbour from promise where player = $0 and kind = $1 and kept = 0", player.Id, (int)kind);

    /// <summary>Somebody was helped; some say thank you on the next day.</summary>
    public void Thank(Player player, long neighbour)
    {
        if (Chance.Of(neighbour, village.Time.Day) < Grateful) Make(player, neighbour, Promise.Thanks, 20 * 60);
    }

    /// <summary>Does everything that is due.</summary>
    public void Keep(Player player)
    {
        int now = village.Time.Second;
        foreach (var (id, neighbour, kind) in village.Book.Read(row =>
            (row.GetInt64(0), row.GetInt64(1), (Promise)row.GetInt32(2)),
            "select id, neighbour, kind from promise where player = $0 and kept = 0 and due <= $1 order by due", player.Id, now))
        {
            if (Keep(player, neighbour, kind)) village.Book.Write("update promise set kept = $1 where id = $0", id, now);
        }
    }

    // A letter that finds the box full waits for tomorrow. Who pushes a gate is counted when the player looks at it.
    private bool Keep(Player player, long neighbour, Promise kind)
    {
        switch (kind)
        {
            case Promise.Friendship:
                village.Friends.Add(player, neighbour);
                return true;
            case Promise.Visit:
                village.Friends.Invite(player);
                return true;
            case Promise.Heart or Promise.Thanks when TableRobot.Find(neighbour) is { } sender:
                return village.Post.Write(player, sender, kind == Promise.Heart ? Letter.Heart : Letter.Thanks);
            default:
                return true;
        }
    }
}
