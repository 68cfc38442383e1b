namespace GameTests;

public sealed class BonusTests : BoardTest
{
    [Theory]
    [InlineData(20, 0)]
    [InlineData(1, 0)]
    [InlineData(90, 8)] // more steps than fruits: only one for each fruit pays
    public void The_steps_that_are_left_pay_once_and_everything_goes_off(int steps, int leastLeft)
    {
        var level = Draw([.. Enumerable.Range(0, 9).Select(row => row % 2 == 0 ? "bgpybgpyb" : "pybgpybgp")]);
        level.step = steps;
        level.target_common = [new(0, 1, 1)];
        Start(level);
        Settle();
        Board.m_grids[4, 4].middlePiece!.ToSpecial("blue_wrapped");
        Board.m_grids[5, 4].middlePiece!.ToSpecial("green_wrapped");
        Swap(5, 4, -1, 0);
        for (int ticks = 0; !Board.targetManager.isBonusEnd; ticks++)
        {
            Assert.True(ticks < 5000, "the feast does not end:\n" + Picture());
            Tick();
        }
        Settle();
        CheckOrder();
        int left = Board.targetManager.getStep(), paid = steps - 1 - left;
        Assert.InRange(left, leastLeft, leastLeft * 2);
        Assert.True(Board.targetManager.getScore() >= paid * Constants.score_bonus_step);
        Assert.DoesNotContain(Board.Columns(),
            grid => grid.getHighestPiece() is { } piece && Common.isStringASpecial(piece.name));
    }
}
