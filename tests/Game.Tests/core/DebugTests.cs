/*
 * Drives the in-game debug tools with simulated fingers, keys and log lines, in a scene that Start
 * builds for each test, and compares what the tools keep or show.
 */
namespace GameTests;

public class DebugTests : GameTest
{
    private static ClientDebug Start()
    {
        World.LoadScene("MainScene");
        World.Step();
        ClientDebug tools = new Node("tools").Add<ClientDebug>();
        World.Step();
        return tools;
    }

    [Fact]
    public void The_log_on_the_screen_keeps_the_last_hundred_lines()
    {
        Start();
        for (int i = 0; i <= ShowLog.maxLogCount; i++) ToolsFunctions.Log($"line {i}");
        Assert.Equal(ShowLog.maxLogCount, ShowLog.logs.Length);
        Assert.EndsWith("line 1", $"{ShowLog.logs[0].log}");
    }

    [Theory]
    [InlineData(2, 0.3, true)]
    [InlineData(2, 0.5, false)]     // the tenth comes too late
    [InlineData(1, 0.3, false)]
    public void Eleven_taps_with_two_fingers_show_the_tools(int fingers, double pause, bool shown)
    {
        GameConfig.Singleton.IsEnableDebug = true;
        ClientDebug tools = Start();
        for (int tap = 0; tap < 11; tap++)
        {
            for (int finger = 0; finger < fingers; finger++) Pointer.Down(new(100 + 50 * finger, 100), finger);
            World.Step();
            Pointer.Up(new(100, 100));
            World.Step();
            if (fingers > 1) Pointer.Up(new(150, 100), 1);
            for (double waited = 0; waited < pause; waited += Clock.RealDelta) World.Step();
        }
        Assert.Equal(shown, tools.m_DebugDisplayState);
        // F7 flips whatever state the taps have left, so the last check holds in all three cases.
        Keys.Down(Key.F7);
        World.Step();
        Assert.Equal(!shown, tools.m_DebugDisplayState);
    }
}
