/*
 * Checks that a piece can bring its own rule for the end of a turn without the board knowing its
 * class. Moss gives the rule through afterTurn, and the rule then visits every moss in the grids.
 */
namespace GameTests;

public sealed class TurnRuleTests : ObstacleTest
{
    /// <summary>Grows one layer after each turn. Nothing but this class knows of it.</summary>
    private sealed class Moss : BaseObstacle
    {
        private static readonly TurnRule Grow = new(TurnMoment.Grow, () =>
        {
            // One run serves all moss. With two on the board, a run for each piece would add 2
            // instead of 1.
            foreach (var moss in Board.Columns().Select(grid => grid.middlePiece).OfType<Moss>()) moss.hp++;
            return 2;
        });

        public Moss(int x, int y) : base(x, y, 1)
        {
            name = "moss";
            layer = "middle";
            // Puts itself into the grid, which is where the rule looks for it.
            Board.m_grids[x, y].middlePiece = this;
        }

        public override TurnRule? afterTurn => Grow;
    }

    [Fact]
    public void What_a_kind_of_piece_does_after_a_turn_happens_once_in_each_that_took_a_step()
    {
        Start(Ready("rgry", "gryg"));
        Settle();
        Moss[] moss = [new(3, 5), new(3, 6)];
        // Gives rgrg above gryy, which matches nothing. No step is taken, and hp stays at the 1 it
        // began with.
        Swap(3, 7, 0, 1);
        Settle();
        Assert.Equal([1, 1], moss.Select(piece => piece.hp));
        // Brings the r up between two others, rrr, so this turn counts and each moss grows by one.
        Swap(1, 8, 0, -1);
        Settle();
        Assert.Equal([2, 2], moss.Select(piece => piece.hp));
    }
}
