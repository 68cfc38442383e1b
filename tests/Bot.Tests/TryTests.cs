namespace BotTests;

[Collection("Stage")]
public sealed class TryTests
{
    /// <summary>One tick less, and fruit falls in another order: the seed of a board no longer shows it in a window.</summary>
    [Fact]
    public void What_the_board_delays_begins_with_its_next_tick_as_in_a_window()
    {
        var game = new Try(new("1"), 1);
        game.Settle();
        int made = 0, ended = 0;
        FrameScheduler.Instance().add(1, () =>
        {
            made = game.Ticks;
            Tween.Delay(GridManager.Instance().getMain(), 0.1f, () => ended = game.Ticks);
        });
        for (int i = 0; i < 20; i++) game.Tick();
        Assert.Equal(made + 6, ended);
    }
}
