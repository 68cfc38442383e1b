/*
 * Runs the bot's fuzz command in a child process for each case and passes when it exits with 0.
 * What the child printed becomes the message of a failure.
 */
using System.Diagnostics;

namespace BotTests;

public sealed class MonthTests
{
    /// <summary>In processes of their own: the other tests play without windows.</summary>
    [Theory]
    [InlineData("month", "7", "1")]
    [InlineData("kills", "7", "1", "after FriendMailPanel")]
    [InlineData("taps", "7", "200", "1")]
    public void The_first_day_goes_well_in_the_whole_game(params string[] order) => Run(order);

    [Fact]
    public void Several_players_of_one_computer_find_what_they_have_left_and_nothing_of_each_other() =>
        Run("players", "7", "12");

    private static void Run(params string[] order)
    {
        string[] arguments = [typeof(Month).Assembly.Location, "fuzz", .. order];
        using var process =
            Process.Start(new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardOutput = true })!;
        // Read before waiting: a child that fills the pipe would block, and both would wait
        // forever.
        string days = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        Assert.True(process.ExitCode == 0, days);
    }
}
