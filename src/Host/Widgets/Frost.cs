using System.Numerics;

namespace Host;

/// <summary>A pane that shows what lay behind it when it was taken, soft and tinted; its upper edge fades in.</summary>
public sealed class Frost : Graphic
{
    private Snapshot? _behind;

    /// <summary>How soft it shows, in design units; 0 is sharp.</summary>
    [Layout] public float Blur { get; set; } = 5;

    /// <summary>How high the strip is in which the pane begins.</summary>
    [Layout] public float Edge { get; set; } = 24;

    /// <summary>Shows what was taken before anything stood on the pane.</summary>
    public void Show(Snapshot? picture) => _behind = picture;

    public override void Draw(Painter painter, float alpha)
    {
        if (_behind is null) return;
        _behind.Blur = Blur;
        Matrix3x2 place = Painter.Flat(Node.Matrix), seen = place * painter.View;
        Vector2 min = Rect.Min, max = Rect.Max;
        uint full = Vertex.Pack(Color with { A = Color.A * alpha });
        ReadOnlySpan<Vertex> corners =
        [
            Corner(min.X, min.Y, full), Corner(max.X, min.Y, full),
            Corner(min.X, max.Y - Edge, full), Corner(max.X, max.Y - Edge, full),
            Corner(min.X, max.Y, 0), Corner(max.X, max.Y, 0),
        ];
        painter.Triangles(_behind, place, corners, [0, 1, 3, 0, 3, 2, 2, 3, 5, 2, 5, 4]);

        Vertex Corner(float x, float y, uint tint) =>
            new(new Vector2(x, y), Vector2.Transform(new Vector2(x, y), seen) / Camera.Area, tint);
    }

    protected override void OnDisable() => _behind = null;
}
