using System.Diagnostics;

namespace BotTests;

public sealed class MonthTests
{
    /// <summary>In a process of its own: the other tests play without windows.</summary>
    [Fact]
    public void The_first_day_goes_well_in_the_whole_game()
    {
        string[] arguments = [typeof(Month).Assembly.Location, "fuzz", "month", "7", "1"];
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardOutput = true })!;
        string days = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        Assert.True(process.ExitCode == 0, days);
    }
}
