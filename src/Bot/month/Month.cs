/*
 * Plays a row of simulated days against the real game and counts what goes wrong. Run calls Live
 * once for each day: it opens the grove, lets the player play, starts the game again if a kill
 * broke him off, then checks the record and the memory and closes. Faults from the grove's
 * callback and from these checks gather in _faults, which Live prints, adds to _faulty and empties
 * before the next day.
 */
namespace Bot;

/// <summary>A month of somebody who comes for half an hour a day, with a kill on each of them.</summary>
public sealed class Month : IDisposable
{
    private const int LargestRecord = 100 << 10;

    private static readonly TimeSpan Visit = TimeSpan.FromMinutes(30);

    private readonly string _folder = Directory.CreateTempSubdirectory("pipgrove-month-").FullName;
    private readonly List<string> _faults = [];
    private readonly Random _chance;
    private readonly Grove _grove;
    private readonly Regular _player;
    private readonly Diary _diary = new();
    private readonly Past _past = new();
    private int _faulty;

    private Month(int seed, bool tells)
    {
        _chance = new(seed);
        _grove = new(_folder, seed, (message, trace) => _faults.Add($"{Clock.UtcNow:d MMMM HH:mm:ss} {message}\n{trace}"));
        _player = new(seed) { Before = tells ? Tell : null };
    }

    /// <summary>Plays so many days and prints each; false when something went wrong.</summary>
    /// <param name="tells">Prints every deed as well.</param>
    public static bool Run(int seed, int days, bool tells)
    {
        using var month = new Month(seed, tells);
        // The seed also shifts the hour at which all days begin: seed 2000 starts them 200 seconds
        // later than FirstEvening.
        DateTime start = Grove.FirstEvening.AddSeconds(seed % 1800);
        for (int day = 0; day < days; day++) month.Live(start.AddDays(day));
        Console.WriteLine($"{days} days with seed {seed}, {month._faulty} faults; {month._diary}");
        return month._faulty == 0;
    }

    public void Dispose()
    {
        // The grove works in the folder, so it has to end before the folder is deleted.
        _grove.Dispose();
        Directory.Delete(_folder, true);
    }

    private void Live(DateTime start)
    {
        _grove.Open(start);
        _player.Begin(start + Visit);
        _diary.Begin();
        var kill = new Kill(_chance.Next((int)Visit.TotalSeconds) * Clock.Rate / 2, _chance.Next(2 * Clock.Rate));
        try
        {
            if (!Play(kill))
            {
                // The time is read before the kill and handed to the new start. The player's end
                // was set once by Begin, so the second Play lasts only for what is left of the
                // half hour.
                DateTime now = Clock.UtcNow;
                _grove.Kill();
                _grove.Open(now);
                if (kill.Compare() is { } fault) _faults.Add(fault);
                Play(null);
            }
        }
        catch (StuckException stuck)
        {
            _faults.Add(stuck.Message);
        }
        if (_diary.End() > LargestRecord) _faults.Add("the record is too large");
        if (_past.Held() is { Count: > 0 } held) _faults.Add($"still in memory: {string.Join(", ", held)}");
        // Closing comes before the printing, so that whatever the grove reports while it closes
        // still counts for this day.
        _grove.Close();
        foreach (string fault in _faults) Console.WriteLine(fault);
        _faulty += _faults.Count;
        _faults.Clear();
    }

    // False when the game was killed.
    private bool Play(Kill? kill)
    {
        Action look = _diary.Look;
        look += _past.Look;
        // The kill looks last: an exception from one handler keeps those behind it from being
        // called, and so the diary and the past have already seen this step.
        if (kill != null) look += kill.Look;
        Grove.Stepped += look;
        try
        {
            _player.Play();
            return true;
        }
        catch (KilledException)
        {
            return false;
        }
        finally
        {
            // Stepped is static and outlives this call. A handler left on it would run again
            // beside those of the next Play.
            Grove.Stepped -= look;
        }
    }

    private static void Tell(string deed)
    {
        UserSetting user = GameRecord.User;
        Console.WriteLine($"{Clock.UtcNow:dd HH:mm:ss} {deed,-40} level {user.level} hearts {user.stamina} "
            + $"silver {user.silver} diamonds {user.diamond} duels {user.battleTicket}");
    }
}
