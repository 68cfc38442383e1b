using System.Diagnostics;
using System.Globalization;

namespace ClientCore;

/// <summary>
/// Counts in the lower left corner how often a second the game could show a picture, what it last said to the server and
/// heard from it, both since the start, and its memory.
/// </summary>
public sealed class WFPS : Component, IDebugPanel
{
    private const double UpdateInterval = 1, MB = 1 << 20;
    private static readonly CultureInfo Plain = CultureInfo.InvariantCulture;
    private const double Smooth = 28, Bearable = 20;
    internal static readonly Vector2 Size = new(450, 104);
    private static readonly Color Red = new(1, 0.4f, 0.35f), Yellow = new(1, 0.9f, 0.3f), Blue = new(0.5f, 0.7f, 1),
        Green = new(0.5f, 0.95f, 0.45f);

    private readonly Stopwatch _watch = new();
    private double _fps;
    private int _frames;

    public void OnGui(Gui gui)
    {
        _frames++;
        if (_watch.Elapsed.TotalSeconds is >= UpdateInterval and var seconds)
        {
            (_fps, _frames) = (_frames / seconds, 0);
            _watch.Restart();
        }
        gui.Begin(new(0, Camera.Area.Y - Size.Y), Size);
        gui.Label(string.Create(Plain, $"FPS:{_fps:0.00}"), _fps > Smooth ? Red : _fps > Bearable ? Yellow : Blue);
        gui.Label(Traffic("TICK  : ", Decoder.tickRecvSize, Encoder.tickSendSize), Green);
        gui.Label(Traffic("TOTAL: ", Decoder.totalRecvSize, Encoder.totalSendSize), Yellow);
        gui.Label(GetMemoryInfo(), Yellow);
        gui.End();
    }

    // The time before was not counted.
    protected override void OnEnable()
    {
        (_fps, _frames) = (0, 0);
        _watch.Restart();
    }

    /// <summary>What the game has taken from the system, how much of it is in use, and how much only waits to be.</summary>
    public static string GetMemoryInfo()
    {
        double reserved = Environment.WorkingSet / MB;
        double unused = Math.Max(0, GC.GetGCMemoryInfo().TotalCommittedBytes - GC.GetTotalMemory(false)) / MB;
        return string.Create(Plain,
            $"Reserved:{reserved:0.0}MB, Allocated:{reserved - unused:0.0}MB, Unused:{unused:0.0}MB");
    }

    private static string Traffic(string name, int received, int sent) =>
        string.Create(Plain, $"{name}Receive({received / 1000f:0.000}Kb)      Send({sent / 1000f:0.000}Kb)");
}
