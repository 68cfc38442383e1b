/*
 * Tests where pieces come to stand, and that their nodes do not slip away while they move, shake
 * or go off. The tests draw a board, let it settle, disturb one cell by a direct call or a swap,
 * and then tick the game by hand, comparing node positions or checking the filling with
 * CheckOrder. Positions in the level data are written row first, so [8, 4] there is the cell
 * m_grids[4, 8].
 */
using System.Numerics;

namespace GameTests;

public sealed class LandingTests : BoardTest
{
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(8)]
    [InlineData(8, true)]
    public void A_fruit_that_has_just_landed_slides_into_a_special_without_a_way_back(int ticksAfter, bool isShaken = false)
    {
        Start(Draw("......", "......", "......", "rgbrgb", "gbrgbr", "brgbrg"));
        Settle();
        var piece = (NormalPiece)Board.m_grids[0, 3].middlePiece!;
        piece.onLanded();
        for (int i = 0; i < ticksAfter; i++) Tick();

        var aim = Common.getPiecePosition(2, 3);
        // The piece stands in column 0 and is sent to column 2, as a match that forms a special
        // would pull it; crushing it afterwards starts the way that is measured.
        piece.movePosition = new(aim.X, aim.Y);
        piece.onCrush("Normal");
        if (isShaken) Board.m_grids[1, 3].middlePiece!.onSpecialAffect("Wrapped", "left");
        // The full way is two cells; the 0.01 is room for rounding in the first comparison. After
        // that each distance becomes the limit for the next, so a single step backwards fails.
        float way = 2 * Constants.gap + 0.01f;
        for (int ticks = 0; piece.m_piece is { } node; ticks++, Tick())
        {
            float left = Vector2.Distance(new(node.Position.X, node.Position.Y), piece.movePosition);
            Assert.True(left <= way, $"back from {way} to {left} after {ticks} ticks");
            way = left;
        }
        Assert.InRange(way, 0, 0.02f);
    }

    [Theory]
    [InlineData("blackchoc")]
    [InlineData("strawberry_3")]
    [InlineData("tree_red_3")]
    public void What_never_moves_lands_all_the_same_when_it_comes_in(string obstacle)
    {
        int id = TableDB.Singleton.ObstacleTable.Rows.First(row => row.m_ObstaclePath == obstacle).m_ID;
        var level = Draw("ooooooooo", "ooooooooo", "ooooooooo");
        // The port's own list brings the obstacle in once the cell beneath it is emptied, so it
        // arrives by falling although it does not move later.
        level.portType[4] = new() { postion = [8, 4], type = 2, pieces = [new(0, id, 1)] };
        Start(level);
        Settle();
        Board.m_grids[4, 8].middlePiece!.onCrush("Special");
        for (int i = 0; i < 60; i++) Tick();
        Assert.True(Board.m_grids[4, 8].middlePiece is { isLanded: true, isObstacle: true });
        CheckOrder();
    }

    [Theory]
    [InlineData("red_wrapped")]
    [InlineData("red_coloring")]
    public void What_goes_off_later_than_its_match_does_so_where_it_stands(string special)
    {
        Start(Draw([.. Enumerable.Range(0, 9).Select(row => row % 2 == 0 ? "bgpybgpyb" : "pybgpybgp")]));
        Settle();
        // The pattern has no red. The swap brings the red of (4, 1) down to row 0, which makes a
        // line of four from column 2 to column 5 with the special at its left end.
        foreach (var (x, y) in new[] { (3, 0), (5, 0), (4, 1) }) Board.m_grids[x, y].middlePiece!.ToSpecial("red");
        Board.m_grids[2, 0].middlePiece!.ToSpecial(special);
        var piece = Board.m_grids[2, 0].middlePiece!;
        Swap(4, 1, 0, -1);
        // Runs until the special has lost its node; the tolerance of 0.1 allows small shifts but
        // no slide towards the others.
        for (float place = piece.m_piece!.Position.X; piece.m_piece is { } node; Tick())
            Assert.Equal(place, node.Position.X, 0.1f);
    }

    [Fact]
    public void A_fish_tank_that_a_blast_shakes_stays_where_it_is()
    {
        Start(Draw("rgbrgb", "gbrgbr", "brgbrg"));
        Settle();
        // One tank covers these four cells, and the shaken piece at (2, 7) is its direct
        // neighbour.
        foreach (var (x, y) in new[] { (0, 6), (1, 6), (0, 7), (1, 7) }) Board.m_grids[x, y].middlePiece!.ToSpecial("zs4grid");
        var tank = Board.m_grids[1, 7].middlePiece!.m_piece!;
        var place = tank.Position;
        Board.m_grids[2, 7].middlePiece!.onEventHappen(["Wrapped", "red", "left"]);
        for (int i = 0; i < 30; i++) Tick();
        Assert.Equal(place, tank.Position);
    }

    [Fact]
    public void A_fruit_that_a_fish_has_chosen_does_not_hang_in_the_air()
    {
        var level = Draw("r..", "g..", "b.y");
        level.portType.Clear();
        Start(level);
        Settle();
        // With the ports cleared and the fruit at (0, 6) crushed, these two are the only pieces
        // left besides the fish. The fish is set off only once the lower one is falling.
        var column = Enumerable.Range(7, 2).Select(y => Board.m_grids[0, y].middlePiece!).ToArray();
        Board.m_grids[2, 6].middlePiece!.ToSpecial("red_fish");
        Board.m_grids[0, 6].middlePiece!.onCrush("Normal");
        while (column[0].isLanded) Tick();
        Board.m_grids[2, 6].middlePiece!.onCrush("Normal");
        for (int i = 0; i < 40; i++) Tick();
        Assert.All(column, fruit => Assert.Equal(Common.getPiecePosition(fruit.x, fruit.y), fruit.m_piece!.Position));
    }

    [Fact]
    public void Fruit_from_beside_fills_what_lies_below_the_entrance_of_a_portal()
    {
        var level = Draw("ooooooooo", "ooooooooo", "ooooooooo");
        // The entrance lies above (4, 6) and leads to (8, 6), so the cell that the hammer empties
        // has to be filled from columns 3 or 5.
        level.portal = [new() { in_x = 4, in_y = 7, out_x = 8, out_y = 6 }];
        Start(level);
        Settle();
        var hammer = new Eraser(() => { });
        hammer.onClickItem();
        hammer.onClickPiece(4, 6);
        for (int i = 0; i < 60; i++) Tick();
        Settle();
        CheckOrder();
    }

    [Fact]
    public void A_cell_that_leads_from_one_portal_to_the_next_is_filled_by_the_first_and_not_from_beside()
    {
        var level = Draw("o........", "o........", "...o.....", "...oo....", ".........", "....o....");
        level.portType = [new() { postion = [8, 0], type = 1 }, new() { postion = [6, 3], type = 1 }];
        // (4, 5) is the exit of the first portal and the entrance of the second. Emptying (4, 3)
        // draws from it, and its gap must be filled from (0, 7), not from (3, 6), which lies
        // diagonally above it.
        level.portal = [new() { in_x = 0, in_y = 7, out_x = 4, out_y = 5 }, new() { in_x = 4, in_y = 5, out_x = 4, out_y = 3 }];
        Start(level);
        Settle();
        var beside = Board.m_grids[3, 6].middlePiece;
        Board.m_grids[4, 3].middlePiece!.onCrush("Special");
        for (int i = 0; i < 60; i++) Tick();
        CheckOrder();
        Assert.Same(beside, Board.m_grids[3, 6].middlePiece);
    }
}
