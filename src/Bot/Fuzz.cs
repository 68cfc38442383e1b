using System.Text.Json;

namespace Bot;

/// <summary>Plays random levels with restless hands and tells what breaks.</summary>
public static class Fuzz
{
    private const int Number = 900;

    /// <summary>The races of the week, by their first maps.</summary>
    public static readonly string[] Races =
        ["10000", "11001", "11101", "11201", "11301", "11401", "11501", "11601", "13001", "13002", "13003"];

    /// <summary>Plays the level of a seed to its end: what went wrong, or none. Every tenth one is a race of the week.</summary>
    public static string? Play(int seed) =>
        Play(seed % 10 == 0 ? new Level(Races[seed / 10 % Races.Length]).config : RandomLevel.Make(seed), seed);

    /// <summary>The same for a level that was kept.</summary>
    public static string? Play(EditorModelLevel level, int seed)
    {
        try { return PlayToTheEnd(level, seed); }
        catch (Exception error) { return error.ToString(); }
    }

    private static string? PlayToTheEnd(EditorModelLevel level, int seed)
    {
        Stage.Forget();
        var game = Begin(level, seed);
        var hands = new Hands(seed);
        hands.Open();
        game.Ticked += hands.Fidget;
        while (game.Settle())
        {
            if ((Stage.Faults.FirstOrDefault() ?? Inspector.Look()) is { } fault) return fault;
            if (!game.IsOver) hands.Act();
            else if (hands.WantsMore()) GoOn(game);
            else return null;
        }
        return Stage.Faults.FirstOrDefault() ?? $"never comes to rest in {game.State}: {Inspector.Busy()}";
    }

    // Nobody answers the offer of more steps within a second.
    private static void GoOn(Try game)
    {
        for (int ticks = 0; ticks < Clock.Rate; ticks++) game.Tick();
        Goals.Current.GoOn(5);
    }

    private static Try Begin(EditorModelLevel level, int seed)
    {
        if (LevelRules.Check(level) is { } fault) throw new InvalidDataException(fault.ToString());
        return new(new(Number.ToString(), Write(level)), seed);
    }

    /// <summary>The level as text, to be kept.</summary>
    public static string Write(EditorModelLevel level) => JsonSerializer.Serialize(level, LevelJson.Default.EditorModelLevel);

    /// <summary>Plays a row of seeds in this process and prints a line for each that fails.</summary>
    public static void Run(int first, int count)
    {
        for (int seed = first; seed < first + count; seed++)
            if (Play(seed) is { } fault) Console.WriteLine($"{seed}: {fault}");
    }

    /// <summary>Shares the seeds among several processes; the number of those that fail.</summary>
    public static int RunAll(int first, int count)
    {
        int failed = 0;
        int Start(int part) => first + (int)((long)count * part / Crew.Size);
        var parts = Enumerable.Range(0, Crew.Size).Where(part => Start(part) < Start(part + 1));
        Crew.Work(parts.Select(part => new[] { "seeds", $"{Start(part)}", $"{Start(part + 1) - Start(part)}" }), line =>
        {
            if (line is [>= '0' and <= '9', ..]) Interlocked.Increment(ref failed);
            Console.WriteLine(line);
        });
        Console.WriteLine($"{count} levels from seed {first} on, {failed} failed");
        return failed;
    }
}
