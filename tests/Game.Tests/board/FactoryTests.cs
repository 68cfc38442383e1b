/*
 * Checks how the piece factory turns a configuration name into a piece with its id, colour and
 * picture. A board is started first in every test, since pieces are made for a cell of it. Names
 * come from the tables or from the test data, and the tests on random fruits look at the colours
 * that come out.
 */
namespace GameTests;

public sealed class FactoryTests : BoardTest
{
    [Fact]
    public void Every_row_of_the_tables_makes_its_piece()
    {
        Start(Draw("ooooooooo", "ooooooooo", "ooooooooo"));
        // An item buried under cells has no name in the factory.
        string[] others = ["bear"];
        // Every name from both tables is tried, so a new row that the factory doesn't know fails
        // here, with its name as the message.
        foreach (string name in Names().Except(others))
            Assert.True(PieceCreater.createPieceByConfigName(name, 4, 7) is { name: not "", m_piece: not null }, name);
        Assert.Null(PieceCreater.createPieceByConfigName("apple", 4, 7));
        Assert.Null(PieceCreater.createPieceByConfigName("", 4, 7));
    }

    private static IEnumerable<string> Names() =>
        [.. TableDB.Singleton.PieceTable.Rows.Select(row => row.m_PiecePrefab),
            .. TableDB.Singleton.ObstacleTable.Rows.Select(row => row.m_ObstaclePath)];

    /// <summary>
    /// The three red names share the last digit 5, and the tens change with the direction and the
    /// kind.
    /// </summary>
    [Theory]
    [InlineData("red_striped_v", 15)]
    [InlineData("red_striped_h", 25)]
    [InlineData("red_wrapped", 35)]
    [InlineData("blue_striped_fish_v", 51)]
    [InlineData("stream_purple", 162)]
    [InlineData("coom_2", 251)]
    public void Names_carry_colour_direction_and_kind(string name, int id)
    {
        Start(Draw("ooo"));
        Assert.Equal(id, PieceCreater.createPieceByConfigName(name, 1, 8)!.id);
    }

    /// <summary>
    /// The direction at the end of the name is dropped for the picture, as both directions look
    /// alike on a fish.
    /// </summary>
    [Theory]
    [InlineData("blue_striped_fish_v", "blue_striped_fish")]
    [InlineData("red_wrapped_fish_h", "red_wrapped_fish")]
    [InlineData("red_fish", "red_fish")]
    public void A_fish_shows_what_it_carries(string name, string picture)
    {
        Start(Draw("ooo"));
        Assert.Equal(picture, PieceCreater.createPieceByConfigName(name, 1, 8)!.m_piece!.Name);
    }

    [Fact]
    public void A_random_fruit_never_completes_a_line_or_a_square()
    {
        for (int seed = 1; seed <= 20; seed++)
        {
            Start(Draw(Enumerable.Repeat("ooooooooo", 9).ToArray()), seed);
            // The match search runs before the board has ticked. After settling, any line would
            // already be gone and the test could not fail.
            Board.m_match.getNewResult(null, null);
            Assert.Empty(Board.m_match.getElemList());
        }
    }

    [Fact]
    public void Any_fruit_has_a_colour_also_where_it_is_named_among_what_falls()
    {
        var level = Draw([.. Enumerable.Repeat("ooooooooo", 9)]);
        // Puts a kind that is no colour among what falls. A draw that lands on it must still end
        // in a colour from 1 to 6.
        level.piece_setting.Add(new(0, -10, 90));
        Start(level);
        Assert.InRange(PieceCreater.createPieceByConfigName("random", 4, 4)!.m_type, 1, 6);
    }
}
