/*
 * Checks conveyor belts on a small board: what a step carries along, how pieces slide, how an
 * acorn leaves, and which way the belt pictures point. WithBelt lays one belt through the given
 * cells in order, and the tests start that level and let it settle. A swap that makes a match then
 * ends the turn and sets the belt moving, after which pieces are compared with their cells.
 */
namespace GameTests;

public sealed class BeltTests : ObstacleTest
{
    private static EditorModelLevel WithBelt(params (int x, int y)[] cells)
    {
        var level = Ready("rgry", "gryg");
        level.conveyor = [new() { list = [.. cells.Select(cell => new EditorModelPoint(cell.x, cell.y))] }];
        return level;
    }

    /// <summary>
    /// Each pair of digits is x and then y, so "35" is column 3, row 5; one digit each is enough
    /// for a board of nine by nine.
    /// </summary>
    private static (int x, int y)[] Cells(string cells) => [.. cells.Split(' ').Select(cell => (cell[0] - '0', cell[1] - '0'))];

    // An open belt goes back to its start, a closed one runs on; both move once for a step.
    [Theory]
    [InlineData("05 15 25 35")]
    [InlineData("26 36 35 25")]
    public void A_step_moves_all_that_stands_on_a_belt(string cells)
    {
        (int x, int y)[] belt = Cells(cells);
        var level = WithBelt(belt);
        // The obstacles go on the last belt cell, so that the step has to bring them round to the
        // first.
        Put(level, "lock", belt[3].x, belt[3].y);
        Put(level, "ice_2", belt[3].x, belt[3].y);
        Start(level);
        Settle();
        // Jam is laid on the same cell as lock and ice but stays there while those two travel with
        // the fruit, as the checks below show.
        PieceCreater.createPieceByConfigName("jam", belt[3].x, belt[3].y);
        BasePiece[] before = [.. belt.Select(cell => Board.m_grids[cell.x, cell.y].middlePiece!)];
        // Exchanges 1,8 with the cell below it: the g between the reds of "rgry" becomes the r of
        // "gryg", which lines up three reds.
        Swap(1, 8, 0, -1);
        Settle();

        Assert.Equal([before[3], .. before[..3]], belt.Select(cell => Board.m_grids[cell.x, cell.y].middlePiece!));
        Assert.Equal("lock 1 ice 2", Obstacles(belt[0].x, belt[0].y));
        Assert.Equal("jam 1", Obstacles(belt[3].x, belt[3].y));
        Assert.All(before,
            piece => Assert.True((Common.getPiecePosition(piece.x, piece.y) - piece.m_piece!.Position).Length() < 0.001f));
    }

    // The second one jumps three times.
    [Theory]
    [InlineData("05 15 35 36")]
    [InlineData("05 35 06 07")]
    public void No_fruit_slides_further_than_a_cell(string cells)
    {
        (int x, int y)[] belt = Cells(cells);
        Start(WithBelt(belt));
        Settle();
        // The flag may still be set from the turn before, so the first loop waits for it to clear
        // and the second for the belt's new move. The check then falls on the tick in which the
        // step begins.
        Swap(1, 8, 0, -1);
        while (Board.conveyorManager.haveMovedThisTurn) Tick();
        while (!Board.conveyorManager.haveMovedThisTurn) Tick();
        // Each piece already belongs to its new cell and may be drawn at most one gap away from
        // it. From 05 to 35 is three cells, so a fruit that slid the whole way would fail; the
        // extra hundredth is for rounding.
        Assert.All(belt.Select(cell => Board.m_grids[cell.x, cell.y].middlePiece!),
            piece => Assert.InRange((Common.getPiecePosition(piece.x, piece.y) - piece.m_piece!.Position).Length(),
                0, 1.01f * Constants.gap));
    }

    [Fact]
    public void An_acorn_leaves_where_a_belt_carries_it_to_the_edge()
    {
        // One step takes the acorn from 0,6 to 0,5, where it leaves. The expected score is the 60
        // of the match plus the reward for the acorn.
        var level = WithBelt((0, 6), (0, 5));
        Put(level, "collect", 0, 6);
        PlayMatch(level);
        Settle();
        Assert.Equal(60 + Constants.score_collect_drop_out, Board.targetManager.getScore());
    }

    // The second one jumps over a cell, and goes on upwards.
    [Theory]
    [InlineData("05 06 16 15", "90 0 270 180")]
    [InlineData("05 15 35 36", "270 270 0 0")]
    public void Belts_show_the_way(string cells, string angles)
    {
        (int x, int y)[] belt = Cells(cells);
        Start(WithBelt(belt));
        Settle();
        // On the open belt, right is 270 and up is 0, and the last cell keeps the direction of the
        // one before. The closed belt consists of four corners, whose angles count differently: 05
        // leads up, yet stands at 90, and each following corner is a quarter turn less.
        Assert.Equal(angles,
            string.Join(' ', belt.Select(cell => Board.m_grids[cell.x, cell.y].conveyorPiece!.m_piece!.Angle)));
    }
}
