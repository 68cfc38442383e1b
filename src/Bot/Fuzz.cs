using System.Diagnostics;
using System.Text.Json;

namespace Bot;

/// <summary>Plays random levels with restless hands and tells what breaks.</summary>
public static class Fuzz
{
    private const int Number = 900, Processes = 8;

    /// <summary>Plays the level of a seed to its end: what went wrong, or none.</summary>
    public static string? Play(int seed) => Play(RandomLevel.Make(seed), seed);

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
        if (LevelRules.Check(level) is { } fault) throw new InvalidDataException(fault);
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
        Parallel.For(0, Processes, new() { MaxDegreeOfParallelism = Processes }, part =>
        {
            int from = (int)((long)count * part / Processes), to = (int)((long)count * (part + 1) / Processes);
            if (from == to) return;
            string[] arguments = [typeof(Fuzz).Assembly.Location, "seeds", $"{first + from}", $"{to - from}"];
            using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardOutput = true })!;
            while (process.StandardOutput.ReadLine() is { } line)
            {
                if (line is [>= '0' and <= '9', ..]) Interlocked.Increment(ref failed);
                Console.WriteLine(line);
            }
            process.WaitForExit();
            if (process.ExitCode != 0) throw new InvalidOperationException("the bot itself has failed");
        });
        Console.WriteLine($"{count} levels from seed {first} on, {failed} failed");
        return failed;
    }
}
