using System.Numerics;

namespace Host;

/// <summary>A picture in the world, sized in world units; on a canvas use <see cref="Picture"/>.</summary>
public sealed class Sprite : Visual
{
    [Layout("sprite")]
    public PictureFrame? Frame { get; set; }

    /// <summary>How many times the picture has run through its frame: what leaves on one side comes in on the other.</summary>
    public Vector2 Shift { get; set; }

    /// <summary>How often the picture stands in its frame, side by side and one over the other.</summary>
    public Vector2 Tiling { get; set; } = Vector2.One;

    public override void Draw(Painter painter, float alpha)
    {
        if (Frame is null) return;
        Vector2 size = Frame.Size / Camera.UnitsPerWorld;
        Vector2 min = -Frame.Pivot * size;
        Color color = Color with { A = Color.A * alpha };
        if (Shift == Vector2.Zero && Tiling == Vector2.One) painter.Picture(Frame, Node.Matrix, min, min + size, color);
        else painter.Tiles(Frame, Node.Matrix, min, min + size, Shift, Tiling, color);
    }
}
