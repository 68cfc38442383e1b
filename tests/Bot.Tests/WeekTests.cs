namespace BotTests;

/// <summary>The races of the week, played to their end.</summary>
[Collection("Stage")]
public sealed class WeekTests
{
    private static GridManager Board => GridManager.Instance();

    [Theory]
    [InlineData(10000)]
    [InlineData(11001)]
    [InlineData(11301)]
    [InlineData(13001)]
    [InlineData(13003)]
    public void A_match_comes_to_its_end_and_all_is_in_order_whenever_the_board_rests(int first)
    {
        int finished = 0;
        for (int seed = 1; seed <= 5; seed++)
        {
            Stage.Forget();
            var game = new Try(new(first.ToString()), seed);
            game.Ticked += () =>
            {
                if (Board.getMain().GetFSM().CurrentState() is MainState_Idle && !Board.touchLock) Assert.Null(Inspector.Look());
            };
            Assert.True(new Player(Temper.Careful, seed).Play(game), $"seed {seed} hangs in {game.State}: {Inspector.Busy()}, {Board.touchLock} {Board.targetManager.isEnd} {Board.targetManager.getStep()} {Board.weeklyMatch.isLevelFinish()} {(Board.weeklyMatch as WeeklyMatchXMAS)?.b_deerMoving} {string.Join(" ", Stage.Faults)}");
            Assert.Empty(Stage.Faults);
            Assert.True(Board.weeklyMatch.getScore() > 0);
            if (game.IsWon) finished++;
        }
        Assert.True(finished > 0);
    }
}
