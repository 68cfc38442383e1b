/*
 * Tests what happens when two specials are swapped, and how bombs and paint buckets change the
 * board around them. Meet sets up most cases on a full board whose pattern has no match and no
 * red, so red pieces can be placed where a test needs a rare colour. It returns the pieces that
 * stood there before the swap, and the tests follow those objects rather than the cells, because
 * cells fill up again.
 */
namespace GameTests;

/// <summary>
/// Two specials meet in the middle of a full board without any match; the right one is moved onto the left one.
/// </summary>
public sealed class PairTests : BoardTest
{
    private const int X = 4, Y = 4;

    private static readonly string[] Full = [.. Enumerable.Range(0, 9).Select(row => row % 2 == 0 ? "bgpybgpyb" : "pybgpybgp")];

    /// <summary>
    /// The pieces are collected after both specials are in place, so the pair itself is among them.
    /// On return the swap has been made but the board has not settled.
    /// </summary>
    private BasePiece[] Meet(string moved, string pushed)
    {
        Start(Draw(Full));
        Settle();
        Board.m_grids[X + 1, Y].middlePiece!.ToSpecial(moved);
        Board.m_grids[X, Y].middlePiece!.ToSpecial(pushed);
        BasePiece[] before = [.. Board.Columns().Select(grid => grid.middlePiece!)];
        Swap(X + 1, Y, -1, 0);
        return before;
    }

    /// <summary>
    /// Counts rings around the centre: a piece at (6, 3) is 2 away, so a limit of 1 means a square
    /// of 3 by 3 and a limit of 2 one of 5 by 5.
    /// </summary>
    private static int Distance(BasePiece piece) => Math.Max(Math.Abs(piece.x - X), Math.Abs(piece.y - Y));
    /// <summary>
    /// Width 0 is the row and the column through the centre; width 1 takes in three of each.
    /// </summary>
    private static bool OnCross(BasePiece piece, int width) => Math.Abs(piece.x - X) <= width || Math.Abs(piece.y - Y) <= width;
    private static bool OnDiagonal(BasePiece piece) => Math.Abs(piece.x - X) == Math.Abs(piece.y - Y);

    /// <summary>
    /// Each entry gives the moved piece, the one it is pushed onto, the points for the pair and a
    /// test for the pieces that must go. Where fish are involved, only the specials themselves are
    /// checked and not the cells they hit.
    /// </summary>
    public static TheoryData<string, string, int, Func<BasePiece, bool>> Pairs => new()
    {
        { "blue_striped_v", "green_striped_h", Constants.score_combian_striped_striped, piece => OnCross(piece, 0) },
        { "blue_striped_v", "green_xshape", Constants.score_combian_striped_xshape,
            piece => OnCross(piece, 0) || OnDiagonal(piece) },
        { "blue_wrapped", "green_striped_h", Constants.score_combian_striped_wrapped, piece => OnCross(piece, 1) },
        { "blue_wrapped", "green_xshape", Constants.score_combian_xshape_wrapped,
            piece => Distance(piece) <= 1 || OnDiagonal(piece) },
        { "blue_wrapped", "green_wrapped", Constants.score_combian_wrapped_wrapped, piece => Distance(piece) <= 2 },
        { "blue_xshape", "green_xshape", Constants.score_combian_xshape_xshape, OnDiagonal },
        { "bomb", "yellow", 0, piece => piece.pieceColor == "yellow" },
        { "bomb", "yellow_striped_v", Constants.score_combian_striped_bomb, piece => piece.pieceColor == "yellow" },
        { "yellow_wrapped", "bomb", Constants.score_combian_wrapped_bomb,
            piece => piece is { pieceColor: "yellow", name: "normal" } },
        { "bomb", "yellow_xshape", Constants.score_combian_xshape_bomb,
            piece => piece is { pieceColor: "yellow", name: "normal" } },
        { "yellow_fish", "bomb", Constants.score_combian_fish_bomb, piece => piece.pieceColor == "yellow" },
        { "bomb", "bomb", Constants.score_combian_bomb_bomb, _ => true },
        { "bomb", "green_coloring", Constants.score_combian_bomb_coloring, _ => true },
        { "blue_coloring", "green_coloring", Constants.score_combian_coloring_coloring, _ => true },
        { "green_coloring", "yellow_striped_v", Constants.score_combian_striped_coloring,
            piece => piece.pieceColor is "yellow" or "green" },
        { "green_fish", "yellow_fish", Constants.score_combian_fish_fish, piece => piece.name == "fish" },
        { "green_fish", "yellow_wrapped", Constants.score_combian_fish_wrapped, piece => piece.name is "fish" or "wrapped" },
        { "green_striped_v", "yellow_fish", Constants.score_combian_fish_striped, piece => piece.name is "fish" or "striped" },
    };

    [Theory]
    [MemberData(nameof(Pairs))]
    public void A_pair_clears_its_shape_once_and_the_board_comes_to_rest(string moved, string pushed, int score,
        Func<BasePiece, bool> shape)
    {
        var before = Meet(moved, pushed);
        // Chosen before the board settles, because the shape reads the positions and colours the
        // pieces have now.
        BasePiece[] hit = [.. before.Where(shape)];
        Assert.NotEmpty(hit);
        Settle();
        CheckOrder();
        Assert.DoesNotContain(Board.Columns(), grid => hit.Contains(grid.middlePiece));
        // A lower bound, since fruits that fall in may match and score as well.
        Assert.True(Board.targetManager.getScore() >= score + hit.Length * Constants.score_normal_piece,
            $"only {Board.targetManager.getScore()}, {hit.Length} hit\n{Picture()}");
        // The pair costs one of the 20 steps, whatever it sets off.
        Assert.Equal(19, Board.targetManager.getStep());
        Assert.False(Board.dropLock);
        Assert.Equal(0, Board.runningSpecialCount);
    }

    [Fact]
    public void A_bomb_in_the_corner_reaches_the_last_fruit_of_a_colour_before_anything_falls()
    {
        Start(Draw(Full));
        Settle();
        Board.m_grids[0, 0].middlePiece!.ToSpecial("bomb");
        Board.m_grids[1, 0].middlePiece!.ToSpecial("red");
        // The lower one makes room for the upper one.
        BasePiece[] red = [.. new[] { 0, 8 }.Select(y =>
        {
            Board.m_grids[8, y].middlePiece!.ToSpecial("red");
            return Board.m_grids[8, y].middlePiece!;
        })];
        // Both reds stand in column 8. When the one in row 0 goes, the one in row 8 could start to
        // fall, and the bomb must still reach it.
        Swap(1, 0, -1, 0);
        Settle();
        Assert.DoesNotContain(Board.Columns(), grid => red.Contains(grid.middlePiece));
    }

    [Theory]
    [InlineData("xshape")]
    [InlineData("striped_v")]
    public void The_only_fruit_of_a_colour_goes_off_as_what_the_bomb_has_made_of_it(string special)
    {
        Start(Draw(Full));
        Settle();
        Board.m_grids[0, 0].middlePiece!.ToSpecial("bomb");
        Board.m_grids[1, 0].middlePiece!.ToSpecial("red_" + special);
        var far = Board.m_grids[8, 8];
        far.middlePiece!.ToSpecial("red");
        var fruit = far.middlePiece!;
        Swap(1, 0, -1, 0);
        // Ends when the cell holds another piece than the fruit; until then the fruit must not
        // start to go off.
        for (; far.middlePiece == fruit; Tick()) Assert.False(fruit.isCrushing);
        var made = far.middlePiece!;
        // The name leaves out the direction, so striped_v is compared as striped.
        Assert.Equal(special.Split('_')[0], made.name);
        Settle();
        Assert.DoesNotContain(Board.Columns(), grid => grid.middlePiece == made);
    }

    /// <summary>Red fruits are rare and turn at once, the green ones take their time.</summary>
    [Theory]
    [InlineData("red_coloring", "green_striped_v", "green")]
    [InlineData("green_coloring", "red_xshape", "red")]
    public void Every_fruit_of_both_colours_turns_before_the_first_goes_off(string bucket, string special, string beside)
    {
        // The list is fixed before the next line changes a cell, so the added fruit is not in it.
        BasePiece[] green = [.. Meet(bucket, special).Where(piece => piece is { name: "normal", pieceColor: "green" })];
        // Gives the pair's own row a plain fruit in the colour of the special. In the second case
        // it is the only plain red one on the board.
        Board.m_grids[0, Y].middlePiece!.ToSpecial(beside);
        while (green.Any(fruit => fruit.getGrid().middlePiece == fruit))
        {
            // Checked while at least one green fruit still stands in its cell, that is, has not
            // been turned.
            Assert.DoesNotContain(green, fruit => fruit.isCrushing);
            Tick();
        }
    }

    [Fact]
    public void A_striped_piece_swapped_with_a_fruit_is_no_pair()
    {
        Meet("blue_striped_v", "green");
        Settle();
        // All 20 steps are left and nothing was scored, so the swap was taken back.
        Assert.Equal(20, Board.targetManager.getStep());
        Assert.Equal(0, Board.targetManager.getScore());
    }

    [Fact]
    public void What_the_paint_bucket_gives_another_colour_looks_like_it()
    {
        Meet("green_coloring", "yellow_xshape");
        // The bucket and the special have changed places, so the special is looked for in the
        // right cell first and otherwise taken from the left one.
        var painted = Board.m_grids[X + 1, Y].middlePiece is XShape moved ? moved : Board.m_grids[X, Y].middlePiece!;
        Assert.Equal("xshape", painted.name);
        for (int i = 0; i < 20; i++) Tick();
        // The colour, the type and the node must agree; only the part of the node's name before
        // the first bracket counts.
        Assert.Equal(("green", 2, "green_xshape"), (painted.pieceColor, painted.m_type, painted.m_piece!.Name.Split('(')[0]));
    }

    [Theory]
    [InlineData("yellow_striped_v", "striped_glow_v_green")]
    [InlineData("yellow_wrapped", "wrapped_glow_green")]
    public void A_special_that_is_painted_glows_in_its_new_colour(string special, string glow)
    {
        Start(Draw(Full));
        Settle();
        var piece = PieceCreater.createPieceByConfigName(special, X, Y)!;
        piece.onColoring("green");
        // Compares the whole list of children, so a glow left over in the old colour would fail
        // too.
        Assert.Equal([glow], piece.m_piece!.Children.Select(effect => effect.Name));
    }

    [Fact]
    public void A_bomb_that_was_made_under_flying_paint_matches_nothing()
    {
        Start(Draw(Full));
        Settle();
        // Blue lies on both sides of it.
        Board.m_grids[X, Y].middlePiece!.ToSpecial("bomb");
        // If the bomb took on the blue paint, columns 3 to 5 would form a line of three.
        foreach (int side in (int[])[-1, 1]) Board.m_grids[X + side, Y].middlePiece!.ToSpecial("blue");
        Board.m_grids[X, Y].middlePiece!.onColoring("blue");
        Assert.Equal("", new ConnectedGraphs(X, Y, true).shape);
    }

    [Fact]
    public void A_paint_bucket_that_was_painted_finds_another_colour_to_paint()
    {
        Start(Draw(Full));
        Settle();
        Board.m_grids[X, Y].middlePiece!.ToSpecial("yellow_coloring");
        // Yellow is taken out of the colour list and every yellow piece is painted green, so the
        // bucket has no fruit left in its first colour and must turn another one green.
        Board.pieceControl.m_colors.RemoveAll(color => color == "yellow");
        foreach (var grid in Board.Columns())
            if (grid.getMiddlePieceColor() == "yellow") grid.middlePiece!.onColoring("green");
        static int green() => Board.Columns().Count(grid => grid.getMiddlePieceColor() == "green");
        int before = green();
        Board.m_grids[X, Y].middlePiece!.onCrush("Special");
        while (Board.runningSpecialCount > 0 && green() <= before) Tick();
        // The loop also ends when no special is running any more; this tells the two endings
        // apart.
        Assert.True(green() > before, Picture());
    }

    [Fact]
    public void The_paint_bucket_lets_go_when_the_last_fruit_has_its_colour()
    {
        Meet("green_coloring", "yellow");
        static int yellow() => Board.Columns().Count(grid => grid.middlePiece?.pieceColor == "yellow");
        int before = yellow(), still = 0;
        // Runs for at least 20 ticks, in case the bucket is not yet counted as running, and counts
        // the ticks since the number of yellow fruits last changed. If the last one turns in tick
        // 30 and the bucket ends in tick 35, still is 5.
        for (int ticks = 0; ticks < 20 || Board.runningSpecialCount > 0; ticks++)
        {
            Tick();
            still = yellow() == before ? still + 1 : 0;
            before = yellow();
        }
        Assert.Equal(0, before);
        Assert.InRange(still, 1, 20);
    }
}
