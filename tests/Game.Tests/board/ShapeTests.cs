/*
 * Checks how ConnectedGraphs names a group of equal pieces and how MoveHelper lists the moves that
 * would make one. StartWith turns a list of cells into a board where only the blue pieces can
 * match, and the tests then search from the first cell of that list. In the test of moves the
 * first cell is the target and the last one the source, which is also their order in the graph of
 * a move.
 */
namespace GameTests;

public sealed class ShapeTests : BoardTest
{
    /// <summary>A board of greens and others that match nowhere, with blue pieces in some cells.</summary>
    private void StartWith(string cells)
    {
        // A step to the right shifts the index by 1 and a step down by 2, modulo 4, so no two
        // neighbours share a letter.
        string[] rows =
            [.. Enumerable.Range(0, 9).Select(i => string.Concat(Enumerable.Range(0, 9).Select(x => "gory"[(x + 2 * i) % 4])))];
        foreach (string cell in cells.Split(' '))
        {
            // Rows are drawn from the top but cells count from the bottom: "20" is column 2 in the
            // last string, index 8.
            int x = cell[0] - '0', i = 8 - (cell[1] - '0');
            rows[i] = rows[i][..x] + 'b' + rows[i][(x + 1)..];
        }
        Start(Draw(rows));
    }

    // Cells are column and row; the search begins in the first one.
    [Theory]
    [InlineData("20 30 40", "3", 3, "")]
    [InlineData("20 30 40 50", "4V", 4, "20")]
    [InlineData("00 01 02 03", "4H", 4, "03")]
    [InlineData("00 10 20 30 40", "5", 5, "20")]
    [InlineData("00 10 20 30 40 50", "4V", 6, "00")]
    [InlineData("02 12 22 11 10", "5T", 5, "12")]
    [InlineData("00 01 02 10 20", "5L", 5, "00")]
    [InlineData("00 01 02 10 20 30", "5T", 6, "02")]
    [InlineData("00 10 01 11", "4Q", 4, "")]
    [InlineData("00 10 20 01 11 21", "4Q", 6, "")]
    [InlineData("00 01 02 11 12", "3", 3, "")]
    [InlineData("01 02 11 12 10 13", "", 0, "")]
    public void A_scan_names_the_shape(string cells, string shape, int count, string cross)
    {
        StartWith(cells);
        var search = new ConnectedGraphs(cells[0] - '0', cells[1] - '0', false);
        Assert.Equal((shape, count), (search.shape, search.getGraph().Count));
        // An empty cross means that the case does not check it, not that there is none.
        if (cross != "") Assert.Equal(new Cell(cross[0] - '0', cross[1] - '0'), search.getCrossPosition());
        // Blanks part the cells, so a pair of digits can be found only as a whole cell.
        Assert.All(search.getGraph(), cell => Assert.Contains($"{cell.x}{cell.y}", cells));
    }

    /// <summary>
    /// Here the start may lie inside the group. In the second case 44 is blue too, but a column of
    /// two adds nothing to the row 33 to 53, so three cells remain.
    /// </summary>
    [Theory]
    [InlineData("43 33 53 44 45", "5L", 5)]
    [InlineData("43 33 53 44", "3", 3)]
    [InlineData("43 33 23 44 42 41", "5T", 6)]
    [InlineData("34 44 33 43", "4Q", 4)]
    public void A_single_search_looks_to_all_sides(string cells, string shape, int count)
    {
        StartWith(cells);
        var search = new ConnectedGraphs(cells[0] - '0', cells[1] - '0', true);
        Assert.Equal((shape, count), (search.shape, search.getGraph().Count));
        Assert.Equal(new Cell(cells[0] - '0', cells[1] - '0'), search.getGraph()[0]);
    }

    [Fact]
    public void Bombs_match_nothing_under_locks_either()
    {
        StartWith("33 43 53");
        for (int x = 3; x <= 5; x++)
        {
            // The three blues would match as a row; as bombs they must not, even with a lock as
            // top piece.
            Board.m_grids[x, 3].middlePiece!.ToSpecial("bomb");
            Board.m_grids[x, 3].topPiece = PieceCreater.createPieceByConfigName("lock", x, 3);
        }
        Assert.Equal("", new ConnectedGraphs(3, 3, true).shape);
    }

    // The move goes from the last cell to the first one.
    [Theory]
    [InlineData("33 34 43 44 32", "4Q")]
    [InlineData("34 33 43 44 35", "4Q")]
    [InlineData("43 33 34 44 42", "4Q")]
    [InlineData("44 33 34 43 45", "4Q")]
    [InlineData("33 31 32 34 35 23 24 43", "5")]
    public void A_move_is_known_wherever_in_its_group_it_ends(string cells, string shape)
    {
        // Leaves out the first cell and its blank, so the target is not blue until the move is
        // made. With "33 34 43 44 32" the blue at 32 goes up to 33 and completes the square.
        StartWith(cells[3..]);
        Assert.False(MoveHelper.checkNoMoves());
        Cell to = new(cells[0] - '0', cells[1] - '0'), from = new(cells[^2] - '0', cells[^1] - '0');
        // Other moves may exist as well, so it is enough that one has this shape and these two
        // ends.
        Assert.Contains(MoveHelper.getGrpahs(),
            move => (move.shape, move.getGraph()[0], move.getGraph()[^1]) == (shape, to, from));
    }
}
