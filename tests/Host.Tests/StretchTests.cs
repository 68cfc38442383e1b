/*
 * Checks how Painter.Stretch cuts a picture frame into patches of 4 vertices, so that borders keep
 * their size while the middle grows. The tests read vertices and batches straight from a Painter
 * and need no world.
 */
using System.Numerics;
using Host;

namespace HostTests;

public class StretchTests
{
    // 100 x 50 units at two pixels a unit; the shadow reaches 10 units below it.
    private static readonly PictureFrame Button = new("button", new AtlasPage("page", 400, 400), 20, 40, 200, 120)
    {
        Size = new(100, 50),
        Slice = new(10, 20, 10, 10),
        Bleed = new(0, 0, 0, 10),
    };

    /// <summary>
    /// At its own size one patch is enough. At 300 x 50 it takes three by three, 36 vertices. At a
    /// height of 15 the upper and lower borders, 20 + 10, do not fit: the borders shrink by half,
    /// the left one from 10 to 5, and the middle row goes, which leaves 6 patches and 24 vertices.
    /// </summary>
    [Theory]
    [InlineData(100, 50, 4, 0, 100)]
    [InlineData(300, 50, 36, 10, 290)]
    [InlineData(300, 15, 24, 5, 295)]
    public void Borders_keep_their_size_as_long_as_they_fit(float width, float height, int vertices, float left, float right)
    {
        var painter = new Painter();

        painter.Stretch(Button, Matrix4x4.Identity, Vector2.Zero, new(width, height), new Color(1, 1, 1));

        var places = painter.Vertices.ToArray();
        Assert.Equal(vertices, places.Length);
        Assert.Contains(places, vertex => vertex.Place.X == left);
        Assert.Contains(places, vertex => vertex.Place.X == right);
        // The shadow shrinks with the borders: it reaches 10 below at a height of 50, and 5 at 15.
        Assert.Equal(-10 * Math.Min(1, height / 30), places.Min(vertex => vertex.Place.Y));
        Assert.Equal(height, places.Max(vertex => vertex.Place.Y));
        // The whole 200 x 120 pixels, shadow included, have to be used at each size.
        Assert.Equal((new Vector2(20, 40) / 400, new Vector2(220, 160) / 400),
            (places.Select(vertex => vertex.Texel).Aggregate(Vector2.Min),
                places.Select(vertex => vertex.Texel).Aggregate(Vector2.Max)));
    }

    [Fact]
    public void A_stretched_middle_asks_for_no_finer_texture()
    {
        var painter = new Painter();

        // The middle grows from 80 to 160 units, which must not change the measure of 0.5 units a
        // pixel.
        painter.Stretch(Button, Matrix4x4.Identity, Vector2.Zero, new(180, 70), new Color(1, 1, 1));

        // Two pixels a unit, as everywhere: only its borders have lines.
        Assert.Equal(0.5f, painter.Batches[0].Texel, 3);
    }

    [Fact]
    public void A_seam_repeats_along_the_edges_and_leaves_the_middle_free()
    {
        var painter = new Painter();
        var seam = Button with { Size = new(40, 40), Slice = new(10, 10, 10, 10), Bleed = default, Repeats = true };

        // The height of 40 leaves 20 between the corners, so each side takes a single piece.
        painter.Stretch(seam, Matrix4x4.Identity, Vector2.Zero, new(81, 40), new Color(1, 1, 1));

        // Three times 20 of the middle fit into 61: five columns above and below, two at the sides.
        Assert.Equal((5 + 5 + 2) * 4, painter.Vertices.Length);
    }
}
