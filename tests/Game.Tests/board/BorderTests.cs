/*
 * Checks how the frame round the cells is put together and how portal effects are drawn against it
 * and against each other. The border and the portals are made while the level starts, so the tests
 * read names and depths straight after Start, without any tick. Border prefabs are registered as
 * empty templates beforehand and forgotten afterwards, so they don't reach other tests.
 */
namespace GameTests;

/// <summary>
/// Each cell side on the outline gives two half edges, and each corner takes up two of them. A full
/// board has 36 sides, so 72 halves less 8 for four corners make 64; the L of three cells has 16
/// less 12, which is 4.
/// </summary>
public sealed class BorderTests : BoardTest
{
    // Corners that turn out, corners that turn in, and half edges.
    [Theory]
    [InlineData("ooooooooo ooooooooo ooooooooo ooooooooo ooooooooo ooooooooo ooooooooo ooooooooo ooooooooo", 4, 0, 64)]
    [InlineData("ooooooooo ooooooooo ooooooooo ooooooooo oooo.oooo ooooooooo ooooooooo ooooooooo ooooooooo", 4, 4, 64)]
    [InlineData("o. .o", 6, 2, 0)]
    [InlineData("oo o.", 5, 1, 4)]
    public void The_frame_follows_the_cells(string rows, int outer, int inner, int halves)
    {
        for (int i = 1; i <= 8; i++)
            foreach (string name in new[] { $"border_t0{i}_o", $"border_t0{i}_i", $"border_l0{i}_o" })
                Template.Make("Prefabs/Objects/" + name, _ => { });
        Start(Draw(rows.Split(' ')));
        Template.Forget();

        var border = Board.gridBorder;
        string[] names = [.. border.m_borders.Select(piece => piece.Name)];
        Assert.Equal((outer, inner, halves), (Count("_t", "_o"), Count("_t", "_i"), Count("_l", "_o")));

        int Count(string kind, string end) => names.Count(name => name.Contains(kind) && name.EndsWith(end));
    }

    [Fact]
    public void The_frame_hides_neither_end_of_a_portal()
    {
        Template.Make("Prefabs/Objects/border_l03_o", _ => { });
        var level = Draw("oo", "oo", "..", "oo");
        level.portal = [new() { in_x = 0, in_y = 7, out_x = 0, out_y = 5 }];
        Start(level);
        Template.Forget();

        // The smallest depth in the frame is the strictest bound: an end that lies below it lies
        // below every border piece.
        float frame = Board.gridBorder.m_borders.Min(piece => piece.Position.Z);
        Assert.All([Board.m_grids[0, 7], Board.m_grids[0, 5]], end => Assert.True(end.portalEffect!.Position.Z < frame));
    }

    /// <summary>Made in this order: three from the right to the left, one that nobody sees, one behind it.</summary>
    [Fact]
    public void Portals_side_by_side_look_the_same_and_the_next_ones_different()
    {
        var level = Draw("ooooo", "ooooo", "ooooo");
        level.portal = [.. new[] { 2, 1, 0, 3, 4 }.Select(x =>
            new EditorModelPortal { in_x = x, in_y = 8, out_x = x, out_y = 6, isHidden = x == 3 })];
        Start(level);

        bool[] second = [.. new[] { 0, 1, 2, 4 }.Select(x => Board.m_grids[x, 6].portalEffect!.Name.EndsWith("_2"))];
        Assert.Equal([false, false, false, true], second);
    }
}
