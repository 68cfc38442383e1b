using System.Net;
using System.Net.Sockets;
using Neighbours;

namespace Bot;

/// <summary>The whole game as it is shipped, without a window, and the neighbours beside it. It runs as fast as it can.</summary>
public sealed class Grove : IDisposable
{
    /// <summary>When everybody begins who plays here.</summary>
    public static readonly DateTime FirstEvening = new(2026, 3, 1, 18, 0, 0, DateTimeKind.Utc);

    private const int Patience = 60 * 60;

    private readonly string _folder;
    private readonly int _seed;
    private readonly Action<string, string> _fault;
    private Village? _village;

    /// <param name="seed">Another one is another player on another computer.</param>
    /// <param name="fault">Hears what the game logs as an error, and where that came from.</param>
    public Grove(string folder, int seed, Action<string, string> fault)
    {
        (_folder, _seed, _fault) = (folder, seed, fault);
        Files.UseProfile(folder);
        File.WriteAllText(Path.Combine(folder, "device"), $"{seed:D32}");
        LayoutReader.Learn(typeof(ClientApp).Assembly);
        Console.SetError(TextWriter.Null);
        Log.Written += Listen;
    }

    /// <summary>After each frame.</summary>
    public static event Action? Stepped;

    /// <summary>Nobody answers.</summary>
    public bool IsSilent { get; set; }

    /// <summary>Starts the program at a moment.</summary>
    public void Open(DateTime now)
    {
        World.Reset();
        Singletons.Reset();
        RBundleManager.ReadAnew();
        Store.Player.Reload();
        Clock.Date = now;
        Clock.Zone = TimeZoneInfo.Utc;
        _village = new(Path.Combine(_folder, "neighbours.db"));
        NetworkInterface.Neighbours =
            static () => System.Threading.Tasks.Task.FromResult<IPEndPoint?>(new(IPAddress.Loopback, 1));
        Link.Answer = _ => IsSilent ? throw new SocketException((int)SocketError.ConnectionRefused) : new Doorway(new(_village));
        World.Begin("Scenes/Always");
        Log.Enabled = true;
        World.LoadScene(Global.LOGIN_SCENE_NAME);
        // How long that takes is up to the disk. From here on a seed repeats everything.
        Until(() => UIManager.Singleton.GetWindow<BeginGame>(UIWindowType.UI_BEGIN_GAME) is { } begin
            && (begin.guestButton.Active || begin.beginButton.Active));
        Clock.Date = now;
        Global.Seed(_seed + now.DayOfYear);
    }

    /// <summary>The player closes the window.</summary>
    public void Close()
    {
        Application.Pause(true);
        Until(() => !NetworkInterface.Singleton.GetConnection().IsBusy);
        Kill();
    }

    /// <summary>The program ends without another word.</summary>
    public void Kill()
    {
        _village?.Dispose();
        _village = null;
        World.Reset();
    }

    public static void Step()
    {
        World.Step();
        Stepped?.Invoke();
    }

    public static void Wait(double seconds)
    {
        for (int i = 0; i < seconds * Clock.Rate; i++) Step();
    }

    /// <summary>Lets the game go on until something is so.</summary>
    public static void Until(Func<bool> done)
    {
        for (int i = 0; !done(); i++)
        {
            if (i == Patience) throw new StuckException("it does not go on");
            Step();
        }
    }

    /// <summary>Time passes, and nobody looks at the screen.</summary>
    public static void Think(double seconds) => Clock.Date += TimeSpan.FromSeconds(seconds);

    public void Dispose()
    {
        Log.Written -= Listen;
        Kill();
        Store.Player.Finish();
        Link.Answer = null;
    }

    private void Listen(string message, string trace, LogLevel level)
    {
        if (level is not (LogLevel.Log or LogLevel.Warning)) _fault(message, trace);
    }

    /// <summary>The way to the neighbours without a socket.</summary>
    private sealed class Doorway(Visitor visitor) : InnerLink
    {
        public override int Send(ReadOnlySpan<byte> bytes)
        {
            Words = [.. Words, .. visitor.Hear(bytes) ?? []];
            return bytes.Length;
        }
    }
}

/// <summary>The player does not know what to do next.</summary>
public sealed class StuckException(string what) : Exception(what);
