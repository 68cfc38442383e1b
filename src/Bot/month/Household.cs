using System.Net;
using System.Text.Json;

namespace Bot;

/// <summary>
/// Several players on one computer: a guest and the owner of an account win, buy, bind, leave, come back and begin anew at
/// random, with kills and silent neighbours in between. Each has to find what he left, and nothing of the other's.
/// </summary>
public sealed partial class Household : IDisposable
{
    private const string Guest = "guest", Owner = "account", Killed = "killed", Anew = "begin anew", Old = "take the old grove";
    private const int Deeds = 5, Diamonds = 53, Price = 10, Told = 30, Longest = 20;

    // What the start itself changes, or the day.
    private static readonly HashSet<string> Passing =
    [
        "lastLoginTime", "staminaLastTime", "stamina", "friends", "userID", "lastGetFreeTicketTime", "battleticket",
    ];

    private readonly string _folder = Directory.CreateTempSubdirectory("pipgrove-household-").FullName;
    private readonly Random _chance;
    private readonly Grove _grove;
    private readonly List<string> _faults = [], _deeds = [];

    // What each of them owned when he left.
    private readonly Dictionary<string, SortedDictionary<string, string>> _left = [];
    private readonly Dictionary<string, int> _owed = [];
    private string _who = "";
    private int _paid;
    private bool _isSilent, _isUnheard;

    private Household(int seed)
    {
        _chance = new(seed);
        _grove = new(_folder, seed, (message, trace) => _faults.Add($"{message}\n{trace}"));
    }

    /// <summary>Lives through so many visits and prints what went wrong; false when something did.</summary>
    public static bool Run(int seed, int visits)
    {
        using var household = new Household(seed);
        int visit = 0;
        while (visit < visits && household._faults.Count == 0) household.Visit(Grove.FirstEvening.AddHours(visit++));
        household._faults.ForEach(Console.WriteLine);
        if (household._faults.Count > 0) Console.WriteLine($"after {string.Join(", ", household._deeds.TakeLast(Told))}");
        int killed = household._deeds.Count(deed => deed == Killed);
        Console.WriteLine($"{visit} visits with seed {seed}, {killed} of them killed, {household._faults.Count} faults");
        return household._faults.Count == 0;
    }

    public void Dispose()
    {
        _grove.Dispose();
        Directory.Delete(_folder, true);
    }

    private static SortedDictionary<string, string> Owned()
    {
        using JsonDocument user = JsonDocument.Parse(GameRecord.User.Format());
        SortedDictionary<string, string> owned = new()
        {
            ["items"] = GameRecord.Items.Format(),
            ["levels"] = GameRecord.Levels.Format(),
            ["tasks"] = GameRecord.Tasks.Format(),
            ["pets"] = GameRecord.Pets.Format(),
            ["week"] = GameRecord.Weeks.Format(),
        };
        foreach (JsonProperty field in user.RootElement.EnumerateObject())
            if (!Passing.Contains(field.Name)) owned[field.Name] = field.Value.GetRawText();
        return owned;
    }

    private bool Flip(int of = 2) => _chance.Next(of) == 0;

    // From the start of the program to its end.
    private void Visit(DateTime now)
    {
        _grove.Open(now);
        TutorialMain.TutorialFlag = false;
        Platform.Cashier = Sell;
        Func<IPEndPoint, Link> neighbours = Link.Answer!;
        Link.Answer = place => _isSilent ? new Silent() : neighbours(place);
        try
        {
            do
            {
                Enter();
                for (int i = _chance.Next(Deeds); i >= 0; i--) Act();
                Grove.Wait(1);
                Remember();
            }
            while (Flip() && Leave());
            if (Flip()) Application.Pause(true);
        }
        catch (KilledException)
        {
            _deeds.Add(Killed);
        }
        catch (StuckException stuck)
        {
            _faults.Add(stuck.Message);
        }
        _grove.Kill();
        _deeds.Add("the end");
        if (!Flip(9)) return;
        _deeds.Add("the neighbours forget everything");
        foreach (string book in Directory.GetFiles(_folder, "neighbours.db*")) File.Delete(book);
    }

    // While one player makes way for another, the game may end at any frame.
    private void UntilOrKill(Func<bool> done)
    {
        int frames = Flip(6) ? _chance.Next(Longest) : -1;
        Grove.Until(() => done() || (frames-- == 0 ? throw new KilledException() : false));
    }

    private void Remember() => _left[_who] = Owned();

    /// <summary>Neighbours who hear everything and say nothing.</summary>
    private sealed class Silent : InnerLink
    {
        public override int Send(ReadOnlySpan<byte> bytes) => bytes.Length;
    }
}
