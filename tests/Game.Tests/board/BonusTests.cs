/*
 * Plays a level up to the final feast, in which leftover steps are paid out as score. One test
 * calls the feast directly and counts ticks until the step counter first moves; the other wins by
 * a swap and ticks until the target manager reports the end. Both start from a fixed pattern
 * without three alike in a line.
 */
namespace GameTests;

public sealed class BonusTests : BoardTest
{
    /// <summary>The word of the feast stands alone for a moment; in a duel the player's honey runs over the board first.</summary>
    [Theory]
    [InlineData("common", 120)]
    [InlineData("battle", 200)]
    public void The_first_step_flies_when_the_feast_has_been_announced(string type, int ticks)
    {
        var level = Draw([.. Enumerable.Range(0, 9).Select(row => row % 2 == 0 ? "bgpybgpyb" : "pybgpybgp")]);
        if (type == "battle") (level.leveltype, level.target_common) = (type, [new(20, 161, 15), new(20, 162, 15)]);
        Start(level);
        Settle();
        Bonus.showBonusAnimation();
        int waited = 0;
        // The step count stays at 20 until the first step flies, so the passes of this loop
        // measure the announcement, and a duel takes 80 ticks more.
        for (; Board.targetManager.getStep() == 20; waited++) Tick();
        Assert.Equal(ticks, waited);
    }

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
        // The winning swap costs one step. Of 90 steps 89 remain, and 81 cells can take at most 81
        // of them, so at least 8 are left over.
        int left = Board.targetManager.getStep(), paid = steps - 1 - left;
        Assert.InRange(left, leastLeft, leastLeft * 2);
        Assert.True(Board.targetManager.getScore() >= paid * Constants.score_bonus_step);
        Assert.DoesNotContain(Board.Columns(),
            grid => grid.getHighestPiece() is { } piece && Common.isStringASpecial(piece.name));
    }
}
