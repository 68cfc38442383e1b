using System.Diagnostics;

namespace Bot;

/// <summary>Kills the running game from outside, again and again, while somebody plays it day after day.</summary>
public sealed class Kills : IDisposable
{
    /// <summary>Milliseconds: how long a deed is on its way to the disk, and how long a start takes.</summary>
    private const int Deed = 40, Start = 1500;

    private readonly string _folder = Directory.CreateTempSubdirectory("pipgrove-kills-").FullName;
    private readonly int _seed;
    private readonly string _word;
    private readonly Random _chance;
    private readonly Dictionary<string, int> _killed = [];
    private readonly HashSet<string> _faults = [];

    private Kills(int seed, string word) => (_seed, _word, _chance) = (seed, word, new(seed));

    /// <summary>Kills the game so many times; false when something was lost, doubled or logged as an error.</summary>
    /// <param name="word">Kills only around deeds whose name holds it.</param>
    public static bool Run(int seed, int count, string word)
    {
        using var kills = new Kills(seed, word);
        int day = 0, killed = 0;
        // Where a fault comes every day, it need not go on for ever.
        for (; killed < count && kills._faults.Count < count; day++)
        {
            DateTime start = Grove.FirstEvening.AddDays(day);
            if (!kills.Live(start, mayKill: true)) continue;
            killed++;
            // He comes back at once, and has his peace for the rest of the day.
            kills.Live(start, mayKill: false);
        }
        Console.WriteLine($"{killed} kills on {day} days with seed {seed}, {kills._faults.Count} faults");
        return kills._faults.Count == 0;
    }

    public void Dispose() => Directory.Delete(_folder, true);

    // True when the game was killed.
    private bool Live(DateTime start, bool mayKill)
    {
        string[] order = [typeof(Kills).Assembly.Location, "visit", _folder, $"{_seed}", $"{start:O}"];
        using var game = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, order) { RedirectStandardOutput = true })!;
        int patience = _word != "" || _chance.Next(6) == 0 ? 0 : _chance.Next(300);
        bool isKilled = false;
        while (game.StandardOutput.ReadLine() is { } line)
        {
            if (line.StartsWith("fault") && !_faults.Add(line)) continue;
            if (!line.StartsWith("before") && !line.StartsWith("after")) Console.WriteLine($"  {line}");
            else if (mayKill && !isKilled && patience-- <= 0 && IsWorthIt(line))
            {
                // Rather soon: the disk is quick.
                double wait = Math.Pow(_chance.NextDouble(), 3) * (line == "before the start" ? Start : Deed);
                Thread.Sleep(TimeSpan.FromMilliseconds(wait));
                isKilled = !game.HasExited;
                game.Kill();
                Console.WriteLine($"killed {wait:0.0} ms {line}");
            }
        }
        game.WaitForExit();
        if (!isKilled && game.ExitCode != 0) throw new InvalidOperationException("the bot itself has failed");
        return isKilled;
    }

    // Rather at a new moment than at one more of the same kind: most deeds are moves.
    private bool IsWorthIt(string deed)
    {
        int killed = _killed.GetValueOrDefault(deed);
        if (!deed.Contains(_word) || _chance.Next(1 << Math.Min(2 * killed, 20)) > 0) return false;
        _killed[deed] = killed + 1;
        return true;
    }
}
