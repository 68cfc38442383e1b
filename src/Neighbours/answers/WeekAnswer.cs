namespace Neighbours;

/// <summary>The race of the week: what it has brought so far, the ranking, and a letter for whoever did well.</summary>
internal sealed class WeekAnswer : Answer<CSWeekGameOperator>
{
    private const int Racers = 20;
    private const int Winners = 3;
    private const double Beginner = 0.6;
    private const int FirstPrize = 17011;
    private const int Kinds = 3;

    /// <summary>More than anybody can bring in a week.</summary>
    private const int Most = 1_000_000;

    protected override IEnumerable<Message> To(CSWeekGameOperator request, Player player)
    {
        int week = Village.Time.Week, tomorrow = VillageTime.WeekOf(Village.Time.Day + 1);
        // The game tells the sum of a week, as often as it likes. Its last race may have ended, or be heard of, only afterwards;
        // and whoever flies west on a Monday is back on Sunday.
        if (request is { type: E_WEEKGAME_OPERATOR_TYPE.UPDATE_WEEKGAME, lastCollectTime: > 0 and var played }
            && played <= tomorrow)
            Village.Book.Write("insert into week (player, week, count, type) values ($0, $1, $2, $3)"
                + " on conflict do update set count = max(count, $2)",
                player.Id, played, Math.Clamp(request.addCount, 0, Most), played % Kinds);
        bool hasWon = Reward(player);
        SCRankData ranking = new() { level = SCRankData.WeeklyMatch };
        ranking.rankData.AddRange(Rank(player, week));
        ranking.selfIndex = ranking.rankData.FindIndex(entry => entry.id == player.Id);
        // Both must come in one piece: the game closes after the first.
        return [new SCWeekOperatorResult { addedMailCount = hasWon ? 1 : 0, weekData = Tell(player, week) }, ranking];
    }

    /// <summary>Each match runs every third week, whatever the player asks for.</summary>
    private WeekData Tell(Player player, int week) => new()
    {
        weekType = (E_WEEKGAME_TYPE)(week % Kinds),
        weekCount = Count(player, week),
        lastWeekAwardTime = week,
    };

    private int Count(Player player, int week) =>
        (int)Village.Book.Number("select count from week where player = $0 and week = $1", player.Id, week);

    private List<RankData> Rank(Player player, int week)
    {
        int own = Count(player, week);
        // Whoever does better than ever before in this match comes in among the first.
        int kind = week % Kinds;
        int usual = (int)Village.Book.Number("select max(count) from week where player = $0 and week < $1 and type = $2",
            player.Id, week, kind);
        if (usual == 0)
            usual = (int)(Beginner * TableDB.Singleton.WeekMatchTable.Rows.First(match => match.m_Type == kind).m_Target);
        // On Sunday they have come to rest: whoever is among the first then stays there.
        double share = week < Village.Time.Week ? 1 : (Village.Time.Day + 3) % 7 / 6.0;
        return Ranking.Of(player, own, Everybody.All.OrderBy(neighbour => Chance.Of(neighbour.m_ID, week)).Take(Racers)
            .Select((neighbour, place) => (neighbour, (int)(usual * share * (0.2 + 0.94 * place / Racers)))));
    }

    // Whoever was away for longer than a week finds his prize all the same.
    private bool Reward(Player player)
    {
        int week = (int)Village.Book.Number("select max(week) from week where player = $0 and week < $1 and paid = 0", player.Id,
            Village.Time.Week);
        if (week == 0) return false;
        int place = Rank(player, week).FindIndex(entry => entry.id == player.Id);
        bool hasWon = place is >= 0 and < Winners;
        TableRobot pip = TableRobot.Find(TableRobot.FIRST_USER_ID + Everybody.Pip)!;
        // A prize that finds the box full waits for tomorrow.
        if (hasWon && !Village.Post.Write(player, pip, Letter.Week, place + 1, FirstPrize + place)) return false;
        Village.Book.Write("update week set paid = 1 where player = $0 and week = $1", player.Id, week);
        return hasWon;
    }
}
