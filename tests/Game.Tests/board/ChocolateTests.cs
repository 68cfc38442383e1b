/*
 * Checks when and where chocolate grows on small boards. Most tests place pieces with Put before
 * the start, let the board settle, make the swap from (1, 8) downwards and read what stands in the
 * cells. Where growth has a choice of cells, the same board is run with eight seeds, so that a
 * lucky draw doesn't pass for a rule. The last test needs no swap and fires a beam by crushing a
 * striped fruit.
 */
namespace GameTests;

/// <summary>
/// The layers are sorted, so the order of the cells doesn't matter. Two numbers mean that the
/// chocolate has grown; with a second piece beside the match that one breaks, growth is off for the
/// turn, and the far one remains.
/// </summary>
public sealed class ChocolateTests : ObstacleTest
{
    // One piece stands beside the match, the other far from it, with a thin and a thick look.
    [Theory]
    [InlineData("blackchoc", false, "1 1")]
    [InlineData("blackchoc", true, "1")]
    [InlineData("whitechoc_1", false, "1 2")]
    [InlineData("whitechoc_1", true, "1")]
    public void Chocolate_grows_after_a_turn_that_left_it_alone(string name, bool hit, string layers)
    {
        var level = Ready("rgry", "gryg");
        Put(level, name, 3, 5);
        if (hit) Put(level, name, 3, 7);
        PlayMatch(level);
        Settle();
        var found = Board.Columns().Select(grid => grid.middlePiece).Where(piece => piece is Blackchoc or Whitechoc);
        Assert.Equal(layers, string.Join(' ', found.Select(piece => piece!.hp).Order()));
    }

    [Fact]
    public void Chocolate_does_not_grow_after_a_tool_nor_twice_in_a_turn()
    {
        var level = Ready("rgry", "gryg", "gyry");
        Put(level, "blackchoc", 3, 5);
        Start(level);
        Settle();
        // The exchange and the hammer act without a turn, so the count must still be 1 after both.
        // The swap then makes it 2, and the last hammer must not set off another growth.
        var tool = new Switch(() => { });
        tool.onClickItem();
        tool.onClickPiece(0, 5);
        tool.onClickPiece(1, 5);
        rest();
        hammer(3, 8);
        Assert.Equal(1, chocolate());
        Swap(1, 8, 0, -1);
        rest();
        Assert.Equal(2, chocolate());
        hammer(0, 8);
        Assert.Equal(2, chocolate());

        void hammer(int x, int y)
        {
            var hammer = new Eraser(() => { });
            hammer.onClickItem();
            hammer.onClickPiece(x, y);
            rest();
        }

        void rest()
        {
            // The ticks come first, so that what a tool does within them is already on the board
            // when Settle waits for rest.
            for (int i = 0; i < 40; i++) Tick();
            Settle();
        }

        static int chocolate() => Board.Columns().Count(grid => grid.middlePiece is Blackchoc);
    }

    [Fact]
    public void Chocolate_takes_a_special_only_where_there_is_no_fruit()
    {
        for (int seed = 1; seed <= 8; seed++)
        {
            var level = Ready("rgry", "gryg");
            Put(level, "blackchoc", 3, 5);
            Start(level, seed);
            Settle();
            // In the corner (3, 5) the chocolate has two neighbours, (3, 6) and (2, 5). With a
            // special on the first, the plain fruit on the second must be taken under every seed.
            Board.m_grids[3, 6].middlePiece!.ToSpecial("yellow_striped_h");
            Swap(1, 8, 0, -1);
            Settle();
            Assert.IsType<Blackchoc>(Board.m_grids[2, 5].middlePiece);
        }
    }

    [Fact]
    public void Dark_and_white_chocolate_do_not_grow_into_the_same_place()
    {
        for (int seed = 1; seed <= 8; seed++)
        {
            var level = Ready("rgry", "gryg");
            // The fruit between them is the only one beside the dark one; the white one has another above it.
            Put(level, "blackchoc", 3, 5);
            Put(level, "whitechoc_1", 1, 5);
            // The locks close (3, 6) and (0, 5), so the white one can choose between (2, 5) and
            // (1, 6). If it took the first, the dark one would have nowhere to go.
            Put(level, "lock", 3, 6);
            Put(level, "lock", 0, 5);
            Start(level, seed);
            Settle();
            Swap(1, 8, 0, -1);
            Settle();
            Assert.IsType<Blackchoc>(Board.m_grids[2, 5].middlePiece);
            Assert.IsType<Whitechoc>(Board.m_grids[1, 6].middlePiece);
        }
    }

    [Theory]
    [InlineData("blackchoc")]
    [InlineData("whitechoc_1")]
    public void A_beam_takes_the_chocolate_beside_it(string name)
    {
        var level = Draw("orgyrgyrg", "gyrgyrgyr");
        level.portType.Clear();
        Put(level, name, 4, 7);
        Start(level);
        Settle();
        var striped = PieceCreater.createPieceByConfigName("blue_striped_h", 0, 8)!;
        // The beam runs along row 8 while the chocolate lies in row 7, so it is reached from the
        // side and not by a direct hit.
        Board.m_grids[0, 8].middlePiece = striped;
        striped.onCrush("Special");
        for (int i = 0; i < 120; i++) Tick();
        Assert.Equal("", Obstacles(4, 7));
    }
}
