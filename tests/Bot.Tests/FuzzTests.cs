/*
 * Plays levels made from seeds and the stored ones in the mended folder, and lists a fault for
 * each that goes wrong. Two further tests check that a lost level can be won after more steps, and
 * that long runs neither gather memory nor slow down. The games run one after another on the stage
 * that the collection shares.
 */
using System.Diagnostics;

namespace BotTests;

[Collection("Stage")]
public sealed class FuzzTests
{
    private const int Levels = 300;

    /// <summary>Levels that have failed once, each with its seed as name.</summary>
    private static readonly string Mended = Path.Combine(Files.Shipped, "..", "..", "tests", "Bot.Tests", "mended");

    [Fact, Trait("Speed", "Slow")]
    public void Random_levels_come_to_their_end_in_good_order()
    {
        // The query is lazy: no level is played until Assert.Empty walks it.
        var failed = Enumerable.Range(1, Levels).Select(seed => (seed, fault: Fuzz.Play(seed)))
            .Concat(Directory.GetFiles(Mended).Select(PlayAgain))
            .Where(played => played.fault != null);
        Assert.Empty(failed.Select(played => $"{played.seed}: {played.fault}"));
    }

    private static (int seed, string? fault) PlayAgain(string file)
    {
        // A file whose name is not a number throws here and fails the test.
        int seed = int.Parse(Path.GetFileNameWithoutExtension(file));
        return (seed, Fuzz.Play(EditorFileManager.getLevelByStr(File.ReadAllText(file))!, seed));
    }

    [Fact]
    public void A_lost_level_that_goes_on_with_more_steps_can_be_won()
    {
        var level = new Level("1");
        level.config.step = 3;
        var game = new Try(level, 1);
        Player player = new(Temper.Careful, 1);
        Assert.True(player.Play(game));
        Assert.False(game.IsWon);
        // The same game and player carry on, now with 40 more steps.
        Goals.Current.GoOn(40);
        Assert.True(player.Play(game));
        Assert.True(game.IsWon);
    }

    [Fact, Trait("Speed", "Slow")]
    public void Hundreds_of_levels_take_no_more_memory_than_the_first_ones_and_run_200_times_as_fast_as_play()
    {
        var level = new Level("28");
        // These games come before the first measurement, so what is loaded or compiled once does
        // not count.
        Play(100);
        long before = GC.GetTotalMemory(true);
        var used = Process.GetCurrentProcess().TotalProcessorTime;
        int ticks = Play(300);
        double seconds = (Process.GetCurrentProcess().TotalProcessorTime - used).TotalSeconds;

        Assert.InRange(GC.GetTotalMemory(true) - before, long.MinValue, 60_000);
        // Ticks divided by the rate are seconds of play: 600 of them may cost 3 seconds of
        // processor time at most.
        Assert.InRange(ticks / (double)Clock.Rate / seconds, 200, double.MaxValue);

        int Play(int count) => Enumerable.Range(1, count).Sum(seed =>
        {
            var game = new Try(level, seed);
            Assert.True(new Player(Temper.Careful, seed).Play(game));
            return game.Ticks;
        });
    }
}
