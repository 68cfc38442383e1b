/*
 * Paints squares, lets DrawCalls gather them into fewer calls, and checks that the new order
 * changes nothing visible. Drawn turns the gathered corners back into numbers of painted
 * triangles, from which PageOf and BoundsOf find the square.
 */
using System.Numerics;
using Host;

namespace HostTests;

public class DrawCallTests
{
    /// <summary>
    /// Counted in corners: 60 are 20 triangles or 10 squares, and 3 more end the ground in the
    /// middle of a square.
    /// </summary>
    private const int Ground = 60;

    private static readonly Texture[] Pages = [.. "abc".Select(name => new AtlasPage($"{name}", 4, 4))];

    private readonly Painter _painter = new();
    private readonly DrawCalls _calls = new();

    [Fact]
    public void Cards_side_by_side_are_drawn_together_texture_by_texture()
    {
        for (int card = 0; card < 5; card++)
            for (int layer = 0; layer < 3; layer++) Paint(Pages[layer], new(card * 10, 0), 10);
        _calls.Gather(_painter);
        // Five squares of six corners for each texture; neighbouring cards touch but don't
        // overlap.
        Assert.Equal([30, 30, 30], _calls.Calls.ToArray().Select(call => call.Count));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(Ground)]
    [InlineData(Ground + 3)]
    public void What_lies_over_something_else_stays_over_it_and_the_ground_stays_below(int ground)
    {
        var random = new Random(5);
        for (int i = 0; i < 300; i++) Paint(Pages[random.Next(3)], new(random.Next(60), random.Next(60)), 1 + random.Next(12));
        _calls.Gather(_painter, ground);

        Assert.True(_calls.Calls.Length < _painter.Batches.Length / 2);
        (int Triangle, Texture Page)[] drawn = [.. Drawn()];
        Assert.Equal(Enumerable.Range(0, 600), drawn.Select(triangle => triangle.Triangle).Order());
        // The triangles of the ground come first, though they may change places among themselves.
        Assert.True(drawn.Take(ground / 3).All(triangle => triangle.Triangle < ground / 3));
        Assert.All(drawn, triangle => Assert.Same(PageOf(triangle.Triangle), triangle.Page));
        // Two triangles may swap their order only if their squares don't meet.
        for (int i = 0; i < drawn.Length; i++)
            for (int k = 0; k < i; k++)
                Assert.True(drawn[k].Triangle < drawn[i].Triangle
                    || !BoundsOf(drawn[k].Triangle).Meets(BoundsOf(drawn[i].Triangle)));
    }

    private void Paint(Texture page, Vector2 place, float size)
    {
        _painter.Begin(null);
        _painter.Quad(page, Matrix3x2.Identity, place, place + new Vector2(size), Vector2.Zero, Vector2.One, uint.MaxValue);
    }

    private IEnumerable<(int Triangle, Texture Page)> Drawn()
    {
        // Each square has four vertices of its own; its second triangle leaves out the second of them.
        uint[] corners = _calls.Corners.ToArray();
        // Corners 8, 10, 11 belong to square 2; the second one, 10 % 4 - 1 = 1, marks its second
        // triangle, so the number is 5.
        return _calls.Calls.ToArray().SelectMany(call => Enumerable.Range(call.First / 3, call.Count / 3)
            .Select(i => ((int)(corners[i * 3] / 4 * 2 + (corners[i * 3 + 1] % 4 - 1)), call.Texture)));
    }

    /// <summary>
    /// Relies on one batch for each painted square, so triangles 4 and 5 both lead to batch 2.
    /// </summary>
    private Texture PageOf(int triangle) => _painter.Batches[triangle / 2].Texture;

    private Bounds BoundsOf(int triangle) => _painter.Batches[triangle / 2].Area;
}
