/*
 * Checks how honey and jam spread over the floor. Honey is read with haveStream, which gives -1
 * for a cell without any and otherwise the number of its kind. A match that touches honey carries
 * it to its other cells unless something covers them, and the goal of a honey level follows from
 * the cells still without it.
 */
namespace GameTests;

public sealed class HoneyTests : ObstacleTest
{
    [Fact]
    public void A_match_on_honey_spreads_it_and_nothing_breaks_it()
    {
        var level = Ready();
        Put(level, "stream", 2, 7);
        Put(level, "ice_2", 1, 7);
        PlayMatch(level);
        Settle();
        // Cell 1 is left out because its double ice has one layer left, and cell 3 because it
        // isn't in the match.
        Assert.Equal([0, -1, 0, -1], Enumerable.Range(0, 4).Select(x => Board.m_grids[x, 7].haveStream()));
        // Honey of the other kind replaces what is there, so the cell goes from 0 to 1 and still
        // holds a single layer.
        Board.m_grids[0, 7].createStream(1);
        Assert.Equal("stream 1", Obstacles(0, 7));
        Assert.Equal(1, Board.m_grids[0, 7].haveStream());
        Board.m_grids[3, 7].middlePiece!.ToSpecial("zs4grid");
        Board.m_grids[3, 7].createStream(0);
        Assert.Equal(-1, Board.m_grids[3, 7].haveStream());
    }

    [Fact]
    public void A_wrapped_and_an_x_shaped_fruit_that_meet_on_honey_spread_it_all_around()
    {
        var level = Ready("rgry");
        Put(level, "stream", 1, 7);
        Start(level);
        Settle();
        Board.m_grids[1, 7].middlePiece!.ToSpecial("blue_xshape");
        Board.m_grids[2, 7].middlePiece!.ToSpecial("red_wrapped");
        Swap(2, 7, -1, 0);
        Settle();
        // The blast is centred on (1, 7), so the nine cells with x from 0 to 2 in rows 6 to 8 must
        // have honey.
        Assert.All(Board.Columns().Where(grid => grid.enabled && grid.x < 3), grid => Assert.Equal(0, grid.haveStream()));
    }

    [Fact]
    public void A_honey_level_asks_for_the_cells_that_have_none_at_the_start()
    {
        var level = Ready();
        level.target_common = [new(0, 161, 2)];
        Put(level, "stream", 2, 7);
        Put(level, "stream", 3, 7);
        PlayMatch(level);
        Settle();
        // The amount 2 in the target isn't used: eight cells less two with honey make 6. The match
        // then brings honey to cells 0 and 1, which leaves 4.
        Assert.Equal((6, 4), (Board.targetManager.goals.All, Board.targetManager.goals.Left));
    }

    [Fact]
    public void A_jam_pot_boils_over_onto_free_floors()
    {
        var level = Ready("rgry");
        Put(level, "strawberry_1", 3, 7);
        foreach (int x in new[] { 0, 1, 2 }) Put(level, "ice_1", x, 6);
        PlayMatch(level);
        Settle();
        for (int i = 0; i < 60; i++) Tick();
        var jam = Board.Columns().Where(grid => grid.jamPiece != null).ToList();
        Assert.InRange(jam.Count, 1, 3);
        Assert.All(jam, grid => Assert.Null(grid.bottomPiece));
        // A cell is marked while jam is on its way to it. A mark left behind would show a throw
        // that never ended.
        Assert.DoesNotContain(Board.Columns(), grid => grid.isTargetByStrawberry);
    }
}
