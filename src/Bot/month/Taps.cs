namespace Bot;

/// <summary>
/// Somebody without a plan, after some days of play: he taps, drags and turns the wheel wherever he is, two fingers at once and twice
/// in a frame, while neighbours fall silent and the program ends. Nothing may be lost, and no touch may be the last.
/// </summary>
public sealed partial class Taps : IDisposable
{
    private const int Lately = 12, StepsBetweenPlans = 250;

    /// <summary>Seconds. A rival's turn in which much falls takes fifteen.</summary>
    private const double LongestWait = 20;

    private readonly string _folder = Directory.CreateTempSubdirectory("pipgrove-taps-").FullName;
    private readonly Grove _grove;
    private readonly Random _chance;
    private readonly Regular _regular;
    private readonly Player _player;
    private readonly Dictionary<string, int> _used = [];
    private readonly Queue<string> _lately = [];
    private readonly HashSet<string> _known = [];
    private long _user;
    private int _level, _off, _faults;

    private Taps(int seed)
    {
        _grove = new(_folder, seed, (message, trace) => Report($"{message}\n{trace}"));
        (_chance, _regular, _player) = (new(seed), new(seed), new(Temper.Careful, seed));
        Grove.Stepped += Look;
    }

    private static UserSetting User => GameRecord.User;

    /// <summary>Does so many things without a plan, and prints what goes wrong; false when something did.</summary>
    /// <param name="days">Of half an hour, on which he plays as he should before.</param>
    public static bool Run(int seed, int steps, int days)
    {
        using var taps = new Taps(seed);
        DateTime day = Grove.FirstEvening;
        for (int i = 0; i < days; i++, day = day.AddDays(1))
        {
            taps._grove.Open(day);
            taps.PlayOn(1800);
            taps._grove.Close();
        }
        taps._grove.Open(day);
        taps.PlayOn(20);
        for (int i = 1; i <= steps; i++)
        {
            taps.Act();
            // Whoever has a plan gets out of wherever this has led.
            if (i % StepsBetweenPlans == 0) taps.PlayOn(60);
        }
        Console.WriteLine($"{steps} taps and drags with seed {seed}, {taps._faults} faults, {taps._used.Count} buttons");
        return taps._faults == 0;
    }

    public void Dispose()
    {
        Grove.Stepped -= Look;
        _grove.Dispose();
        Directory.Delete(_folder, true);
    }

    private void PlayOn(double seconds)
    {
        _grove.IsSilent = false;
        _regular.Begin(Clock.UtcNow.AddSeconds(seconds));
        try { _regular.Play(); }
        catch (StuckException stuck) { Report(stuck.Message); }
    }

    // Once a frame.
    private void Look()
    {
        if (World.SceneName == Global.LOGIN_SCENE_NAME)
        {
            (_off, _level) = (0, 0);
            return;
        }
        if (User.diamond < 0 || User.silver < 0 || User.stamina < 0 || GameRecord.Items.itemMap.Values.Any(count => count < 0))
            Report("he owns less than nothing");
        if (User.userID == _user && User.level < _level) Report($"he fell from level {_level} to {User.level}");
        (_user, _level) = (User.userID, User.level);
        // After the last move a touch only hurries what still falls, and the feast.
        bool isOver = Scene.Singleton.logicMain != null && GridManager.Instance()?.targetManager is { } target
            && (target.isEnd || target.goals.IsMet || target.getStep() == 0);
        _off = Pointer.On || isOver ? 0 : _off + 1;
        if (_off == (int)(LongestWait * Clock.Rate)) Report("no touch counts for too long");
    }

    // Each fault once, whatever its numbers are.
    private void Report(string fault)
    {
        if (!_known.Add(string.Concat(fault.Split('\n')[0].Where(letter => !char.IsDigit(letter))))) return;
        _faults++;
        Console.WriteLine($"{Clock.UtcNow:d MMMM HH:mm:ss} {World.SceneName}: {fault}\n  after he {string.Join(", ", _lately)}");
    }
}
