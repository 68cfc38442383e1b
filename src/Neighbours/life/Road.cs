namespace Neighbours;

/// <summary>
/// How far everybody has come. The road is each player's own: some friends walk a little ahead of him, some behind.
/// </summary>
internal sealed class Road(Village village)
{
    /// <summary>How far ahead a friend is still good company.</summary>
    private const int Near = 4;

    private const int HoursBetweenSteps = 4;

    /// <summary>Whoever has won this level has fought the first duel, and one more with each level after it.</summary>
    private const int FirstDuel = 20;

    public static int Last =>
        TableDB.Singleton.BigMapTable.GetRowByIndex(TableDB.Singleton.BigMapTable.RowCount() - 1)?.LastLevel ?? 1;

    public static IEnumerable<int> Duels => TableDB.Singleton.BattleBtnTable.Rows.Select(duel => duel.m_ID);

    public static bool IsDuel(int level) => TableDB.Singleton.BattleBtnTable.ContainsRow(level);

    /// <summary>
    /// The level of the road that somebody has left behind who has a result on this one. Nobody goes on from the last: who
    /// stands there has won it, too.
    /// </summary>
    public static int PlaceOf(int level) =>
        IsDuel(level) ? FirstDuel + TableDB.Singleton.BattleBtnTable[level].m_Level - 1 : level == Last ? level - 1 : level;

    public int LevelOf(Player player, TableRobot neighbour) =>
        (int)village.Book.Number("select level from road where player = $0 and neighbour = $1", player.Id,
            neighbour.UserID) is > 0 and var level
            ? Math.Min(level, Last) : neighbour.m_FirstLevel;

    public Dictionary<long, int> Levels(Player player)
    {
        var levels = Everybody.All.ToDictionary(neighbour => neighbour.UserID, neighbour => neighbour.m_FirstLevel);
        foreach (var (neighbour, level) in village.Book.Read(row => (row.GetInt64(0), row.GetInt32(1)),
            "select neighbour, min(level, $1) from road where player = $0 and level > 0", player.Id, Last))
            levels[neighbour] = level;
        return levels;
    }

    /// <summary>Everybody wins as many levels as he does between two days.</summary>
    public void Walk(Player player, int from, int to)
    {
        Dictionary<long, int> levels = Levels(player);
        foreach (TableRobot neighbour in Everybody.All)
        {
            int won = Won(neighbour, to) - Won(neighbour, from);
            if (won > 0) Put(player, neighbour.UserID, levels[neighbour.UserID] + won);
        }
    }

    /// <summary>Sees to it that, now and then, one friend stands just ahead of the player and another just behind.</summary>
    public void KeepCompany(Player player)
    {
        int now = village.Time.Second;
        if (now - village.Book.Number("select company from player where id = $0", player.Id) < HoursBetweenSteps * 3600) return;
        village.Book.Write("update player set company = $1 where id = $0", player.Id, now);

        Dictionary<long, int> levels = Levels(player);
        Queue<long> behind = new(village.Friends.Of(player).Where(friend => levels[friend] < player.Level)
            .OrderByDescending(friend => levels[friend]));
        int place = 1 + (int)(Near * Chance.Of(player.Id, now));
        if (!village.Friends.Of(player).Any(friend => levels[friend] >= player.Level && levels[friend] <= player.Level + Near))
            Follow(player.Level + place);
        if (behind.Count > 0 && levels[behind.Peek()] < player.Level - Near) Follow(player.Level - place);

        void Follow(int level)
        {
            if (behind.TryDequeue(out long friend)) Put(player, friend, level);
        }
    }

    private void Put(Player player, long neighbour, int level) =>
        village.Book.Write("insert into road values ($0, $1, $2) on conflict do update set level = max(level, $2)", player.Id,
            neighbour, Math.Min(level, Last));

    // Seven days always bring as many levels as he wins in a week.
    private static int Won(TableRobot neighbour, int day) => (int)(((long)day * neighbour.m_Pace + neighbour.m_ID) / 7);
}
