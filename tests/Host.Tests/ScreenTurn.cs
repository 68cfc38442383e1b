namespace HostTests;

/// <summary>
/// Test projects run side by side, and their screen has one mouse: whoever opens a real window waits until nobody else has one.
/// </summary>
public sealed class ScreenTurn : IDisposable
{
    private readonly FileStream _held = Wait();

    public void Dispose() => _held.Dispose();

    private static FileStream Wait()
    {
        string screen = $"pipgrove-{Environment.UserName}-screen{Environment.GetEnvironmentVariable("DISPLAY")}";
        string file = Path.Combine(Path.GetTempPath(), screen);
        while (true)
            try { return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
            catch (IOException) { Thread.Sleep(50); }
    }
}
