namespace Bot;

/// <summary>Plays a level again and again in three tempers and says how it went.</summary>
public sealed class Balance(Level level)
{
    public const int Tries = 100;

    private readonly List<int> _stepsLeft = [], _missing = [];
    private readonly List<int>[] _scores = [.. Enum.GetValues<Temper>().Select(_ => new List<int>())];
    private int _shuffled;

    /// <summary>Wins in 100 tries, for each <see cref="Temper"/>.</summary>
    public int[] Wins { get; } = new int[Enum.GetValues<Temper>().Length];

    /// <summary>Steps that a careful player has left in the middle of the won tries.</summary>
    public int StepsLeft => Share(_stepsLeft, 0.5);

    /// <summary>What is still missing in the middle of a careful player's lost tries, in percent of the goals.</summary>
    public int Missing => Share(_missing, 0.5);

    /// <summary>How many tries of all tempers met a board without a move, in percent.</summary>
    public int Shuffled => (100 * _shuffled + All - 1) / All;

    /// <summary>How many of them ended there, since no shuffle helped.</summary>
    public int Dead { get; private set; }

    private int All => Tries * Wins.Length;

    /// <summary>The score that a share of the tries that such players win stays below.</summary>
    public int Score(Temper[] players, double share) => Share([.. players.SelectMany(player => _scores[(int)player])], share);

    public Balance Play()
    {
        foreach (var temper in Enum.GetValues<Temper>())
            for (int seed = 1; seed <= Tries; seed++) Play(temper, seed);
        return this;
    }

    /// <summary>Takes the scores of such players from many more tries, played in turn and for these stars.</summary>
    public void Replay(Temper[] players, int tries, int[] stars)
    {
        level.config.star = [.. stars, 0];
        foreach (Temper player in players) _scores[(int)player].Clear();
        for (int seed = 1; seed <= tries; seed++)
        {
            Temper temper = players[seed % players.Length];
            var game = new Try(level, seed);
            if (new Player(temper, seed).Play(game) && game.IsWon) _scores[(int)temper].Add(Targets.getScore());
        }
    }

    private void Play(Temper temper, int seed)
    {
        var game = new Try(level, seed);
        if (!new Player(temper, seed).Play(game))
            throw new TimeoutException($"level {level.levelname} with seed {seed} never comes to rest");
        if (game.WasShuffled) _shuffled++;
        if (Try.IsDead) Dead++;
        if (game.IsWon)
        {
            Wins[(int)temper]++;
            _scores[(int)temper].Add(Targets.getScore());
        }
        if (temper != Temper.Careful) return;
        if (game.IsWon) _stepsLeft.Add(game.StepsLeft);
        else _missing.Add(100 * Targets.goals.Left / Math.Max(1, Targets.goals.All));
    }

    private static TargetManager Targets => GridManager.Instance().targetManager;

    private static int Share(List<int> values, double share) =>
        values.Count == 0 ? 0 : values.Order().ElementAt(Math.Min(values.Count - 1, (int)(values.Count * share)));
}
