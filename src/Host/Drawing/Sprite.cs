using System.Numerics;

namespace Host;

/// <summary>A picture in the world, sized in world units; on a canvas use <see cref="Picture"/>.</summary>
public sealed class Sprite : Visual
{
    [Layout("sprite")]
    public PictureFrame? Frame { get; set; }

    public override void Draw(Painter painter, float alpha)
    {
        if (Frame is null) return;
        Vector2 size = Frame.Size / Camera.UnitsPerWorld;
        Vector2 min = -Frame.Pivot * size;
        painter.Picture(Frame, Node.Matrix, min, min + size, Color with { A = Color.A * alpha });
    }
}
