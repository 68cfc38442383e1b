namespace Neighbours;

/// <summary>
/// What everybody has scored. It follows from the level's stars and from how well the player does, so that each ranking
/// has somebody to beat and somebody to keep away from.
/// </summary>
internal sealed class Scores(Village village)
{
    private const double Worst = 0.3;
    private const double Range = 1.1;

    private Dictionary<int, int>? _thirdStars;

    /// <summary>The results of a neighbour on all levels that he has left behind, and in the duels that he has fought.</summary>
    public IEnumerable<Level> Results(Player player, long neighbour, int reached, int upTo)
    {
        Dictionary<int, int> replayed =
            ByLevel("select level, score from result where player = $0 and neighbour = $1", player.Id, neighbour);
        foreach (int number in Enumerable.Range(1, Math.Max(upTo, 0)).Concat(Road.Duels)
            .Where(number => reached > Road.PlaceOf(number)))
            yield return new()
            {
                level = number,
                score = replayed.GetValueOrDefault(number, Usual(player, neighbour, number)),
                stars = Stars(neighbour, number)
            };
    }

    public int Of(Player player, long neighbour, int level) =>
        (int)village.Book.Number("select score from result where player = $0 and neighbour = $1 and level = $2", player.Id,
            neighbour, level) is > 0 and var score
            ? score : Usual(player, neighbour, level);

    public int StarsOf(long neighbour, int reached) =>
        Enumerable.Range(1, reached).Where(number => reached > Road.PlaceOf(number)).Sum(number => Stars(neighbour, number));

    /// <summary>Measures the player by his last results on the road; what he has shown once counts.</summary>
    public void Measure(Player player)
    {
        double[] results = [.. player.Record.levelList
            .Where(level => level.score > 0 && level.level <= Road.Last && ThirdStar(level.level) > 0)
            .OrderByDescending(level => level.level).Take(10).Select(level => level.score / (double)ThirdStar(level.level))];
        if (results.Length > 0)
            village.Book.Write("update player set skill = max(skill, $1) where id = $0", player.Id,
                Math.Min(results.Average(), 3));
    }

    /// <summary>
    /// Overnight the player's last levels and duels were played again: by a friend who is now just ahead, and by somebody just
    /// behind.
    /// </summary>
    public void Replay(Player player)
    {
        long[] friends = village.Friends.Of(player);
        Dictionary<long, int> levels = village.Road.Levels(player);
        foreach (Level level in player.Record.levelList.Where(level => level.score > 0)
            .GroupBy(level => Road.IsDuel(level.level))
            .SelectMany(kind => kind.OrderByDescending(level => level.level).Take(3)))
        {
            long[] there = [.. levels.Keys.Where(neighbour => levels[neighbour] > Road.PlaceOf(level.level))
                .OrderBy(neighbour => Chance.Of(neighbour, level.level, village.Time.Day))];
            Place(there.Where(friends.Contains), 1.02, 1.1);
            Place(there.Where(neighbour => Of(player, neighbour, level.level) < level.score), 0.9, 0.98);

            void Place(IEnumerable<long> runners, double least, double most)
            {
                if (runners.Any(runner => Of(player, runner, level.level) / (double)level.score is var ratio && ratio > least
                    && ratio < most))
                    return;
                foreach (long runner in runners.Take(1).ToArray())
                    Put(player, runner, level, least + (most - least) * Chance.Of(runner, level.level));
            }
        }
    }

    /// <summary>
    /// The score of the third star. Reading all levels would take long, so the book remembers those that were asked for.
    /// </summary>
    private int ThirdStar(int level)
    {
        _thirdStars ??= Remember();
        if (_thirdStars.TryGetValue(level, out int score)) return score;
        score = EditorFileManager.getLevelByName(level.ToString())?.star.Max() ?? 0;
        village.Book.Write("insert or replace into star values ($0, $1)", level, score);
        return _thirdStars[level] = score;
    }

    // New levels may have new stars.
    private Dictionary<int, int> Remember()
    {
        long levels = Directory.GetLastWriteTimeUtc(PathUtils.LevelsWWWPath).Ticks;
        if (village.Book.Write("insert into fact values ('levels', $0) on conflict do update set value = $0 where value <> $0",
            levels) > 0)
            village.Book.Write("delete from star");
        return ByLevel("select level, score from star where score > 0");
    }

    // A damaged book may name a level twice.
    private Dictionary<int, int> ByLevel(string question, params ReadOnlySpan<object> values)
    {
        Dictionary<int, int> scores = [];
        foreach (var (level, score) in village.Book.Read(row => (row.GetInt32(0), row.GetInt32(1)), question, values))
            scores[level] = score;
        return scores;
    }

    private int Usual(Player player, long neighbour, int level) =>
        (int)(ThirdStar(level) * player.Skill * (Worst + Range * Chance.Of(neighbour, level))) / 10 * 10;

    private static int Stars(long neighbour, int level) =>
        Chance.Of(neighbour, level) switch { < 0.15 => 1, < 0.45 => 2, _ => 3 };

    // Nobody's result ever gets worse.
    private void Put(Player player, long neighbour, Level level, double ratio) =>
        village.Book.Write("insert into result values ($0, $1, $2, $3) on conflict do update set score = max(score, $3)",
            player.Id, neighbour, level.level, (int)(level.score * ratio) / 10 * 10);
}
