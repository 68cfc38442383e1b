using System.Diagnostics;

namespace ClientCore;

/// <summary>
/// Counts in the lower left corner how often a second the game could show a picture, what it says
/// to the server, and its memory.
/// </summary>
public sealed class WFPS : Component, IDebugPanel
{
    private const double updateInterval = 1;
    private static readonly Vector2 Size = new(270, 78);

    private readonly Stopwatch watch = Stopwatch.StartNew();
    private double fps;
    private int frames;

    public void OnGui(Gui gui)
    {
        frames++;
        if (watch.Elapsed.TotalSeconds is >= updateInterval and var seconds)
        {
            (fps, frames) = (frames / seconds, 0);
            watch.Restart();
        }
        NetGSConnection server = NetworkInterface.Singleton.GetConnection();
        gui.Begin(new(0, Camera.Area.Y - Size.Y), Size);
        gui.Label($"{fps:0} pictures a second");
        gui.Label($"Sent {server.Sent / 1000f:0.0} kB, got {server.Received / 1000f:0.0} kB");
        gui.Label($"Memory {GC.GetTotalMemory(false) >> 20} of {Device.UsedMemory} MB");
        gui.End();
    }
}
