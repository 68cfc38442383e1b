/*
 * Composes small scenes and reads the painter's vertices to see what was drawn, where and in which
 * order. Add puts a square of one world unit on a node of its own, and Compose clears the shared
 * painter and fills it from the current world. Changed keeps that painter as the last picture, so
 * a test must call Compose once before it asks for changes. A world unit is 100 picture units and
 * the world's origin falls on x = 320, so a square at x = 0 reaches from 270 to 370.
 */
using System.Numerics;
using Host;

namespace HostTests;

public class PainterTests : StageTest
{
    private sealed class Square : Visual
    {
        public Texture Page = Texture.White;
        public override void Draw(Painter painter, float alpha) =>
            painter.Quad(Page, Painter.Flat(Node.Matrix), new(-0.5f), new(0.5f), Vector2.Zero, Vector2.One,
                Vertex.Pack(Color with { A = Color.A * alpha }));
    }

    private sealed class Window(Bounds world) : IClip
    {
        public Bounds World => world;
    }

    private static readonly Texture Other = new AtlasPage("other", 4, 4);
    private readonly Painter _painter = new();

    private static Square Add(string name, Vector3 place, Node? parent = null, Texture? page = null)
    {
        var node = new Node(name, parent) { LocalPosition = place };
        var square = node.Add<Square>();
        square.Page = page ?? Texture.White;
        return square;
    }

    /// <summary>
    /// A quad has four vertices, and the first one lies on its left edge; one number per quad
    /// therefore tells the squares apart in drawing order.
    /// </summary>
    private IEnumerable<float> Lefts() =>
        Enumerable.Range(0, _painter.Vertices.Length / 4).Select(i => _painter.Vertices[i * 4].Place.X);

    private void Compose()
    {
        _painter.Clear();
        new Composer().Compose(_painter);
    }

    [Fact]
    public void Order_then_world_before_canvas_then_depth_then_the_tree()
    {
        var canvas = new Node("canvas") { Layer = 5 };
        canvas.Add<Canvas>();
        Add("on the canvas", new(-2, 0, -9), canvas);
        Add("on the canvas, later", new(-1, 0, 9), canvas);
        Add("near", new(0, 0, -0.5f));
        Add("far", new(1, 0, 1));
        Add("ordered", new(2, 0, 5)).Node.Order = DrawOrder.Default(1);
        Add("below", new(2.5f, 0, -5)).Node.Order = DrawOrder.Default(-7);
        Add("interface", new(-2.5f, 0, 0)).Node.Order = DrawOrder.UI(-1);
        Compose();
        // Each x names a square: 520 is "below" with order -7, then the world from far (370) to
        // near (270), then the canvas (70, 170) in tree order despite depths of -9 and 9, then
        // "ordered" (470) and "interface" (20).
        Assert.Equal([520, 370, 270, 70, 170, 470, 20], Lefts());
    }

    [Fact]
    public void A_cut_at_one_side_leaves_the_rest()
    {
        Node beam = new("beam");
        beam.Add<Clipping>().MaxX = 0.1f;
        Add("piece", default, beam);
        Compose();
        // The right edge is cut at 0.1 units, 320 + 10 = 330, while the left one stays at 270.
        Assert.Equal([270, 330], _painter.Vertices.ToArray().Select(corner => corner.Place.X).Distinct().Order());
    }

    [Fact]
    public void An_unchanged_picture_matches()
    {
        Add("b", default, null, Other);
        Square last = Add("c", default);
        Compose();

        var next = new Painter();
        new Composer().Compose(next);
        Assert.True(next.Matches(_painter));
        last.Color = Color.Black;
        next.Clear();
        new Composer().Compose(next);
        Assert.False(next.Matches(_painter));
    }

    [Fact]
    public void What_is_clipped_keeps_its_part_of_the_texture()
    {
        Node holder = new("holder") { Clip = new Window(new(new(0, -1), new(1, 1))) };
        Add("cut", default, holder);
        Add("outside", new(-2, 0, 0), holder);
        Compose();
        Vertex[] corners = _painter.Vertices.ToArray();
        // Four corners mean that "outside" left no quad at all.
        Assert.Equal(4, corners.Length);
        Assert.Equal((320, 370), (corners.Min(corner => corner.Place.X), corners.Max(corner => corner.Place.X)));
        // The left half is cut away, so the texture starts at 0.5; starting at 0 would squeeze the
        // whole picture into the remaining half.
        Assert.Equal((0.5f, 1), (corners.Min(corner => corner.Texel.X), corners.Max(corner => corner.Texel.X)));
    }

    [Fact]
    public void A_camera_that_draws_its_layer_alone_takes_it_from_the_others_while_it_runs()
    {
        Add("sharp", default).Node.Layer = 15;
        var highlight = new Node("highlight").Add<Camera>();
        (highlight.Layers, highlight.Alone, highlight.Depth) = (1 << 15, true, 1);
        Compose();
        // One quad, not two: the main camera leaves layer 15 to the highlight camera, and draws it
        // again once that one is disabled.
        Assert.Equal(4, _painter.Vertices.Length);
        highlight.Enabled = false;
        Compose();
        Assert.Equal(4, _painter.Vertices.Length);
    }

    [Fact]
    public void Only_where_something_moved_came_or_went_the_picture_changes()
    {
        Square high = Add("high", new(0, 5, 0)), low = Add("low", new(0, -5, 0));
        Add("still", new(2, 0, 0));
        Compose();
        high.Node.LocalPosition += new Vector3(-1, 0, 0);
        low.Color = Color.Black;
        // The first part is the recoloured low square; y grows upwards here, so y = -5 gives 18 to
        // 118. The second spans the old and the new place of the high one, 170 to 370.
        Assert.Equal([new(new(270, 18), new(370, 118)), new(new(170, 1018), new(370, 1118))],
            Changed().OrderBy(part => part.Min.Y));
        low.Node.Destroy();
        // A square that has gone still marks the place where it was last drawn.
        Assert.Equal(new Bounds(new(270, 18), new(370, 118)), Changed()[0]);
        Assert.Empty(Changed());
    }

    private List<Bounds> Changed()
    {
        var next = new Painter();
        new Composer().Compose(next);
        var changes = new Changes();
        changes.Find(next, _painter);
        // Brings _painter up to date, so that the next call reports just what happened after this
        // one.
        Compose();
        return [.. changes.Parts];
    }
}
