using System.Numerics;

namespace Host;

public sealed partial class Painter
{
    /// <summary>Draws a picture as a rectangle; <paramref name="min"/> and <paramref name="max"/> are its corners in the node's space.</summary>
    public void Picture(PictureFrame frame, in Matrix4x4 matrix, Vector2 min, Vector2 max, Color color, bool additive = false)
    {
        Vector2 scale = (max - min) / frame.Size;
        Borders bleed = frame.Bleed;
        Quad(frame.Page, Flat(matrix), min - new Vector2(bleed.Left, bleed.Bottom) * scale,
            max + new Vector2(bleed.Right, bleed.Top) * scale, frame.TopLeft, frame.BottomRight, Vertex.Pack(color, additive));
    }

    /// <summary>Stretches a picture over a rectangle in design units; its borders keep their size as long as they fit.</summary>
    public void Stretch(PictureFrame frame, in Matrix4x4 matrix, Vector2 min, Vector2 max, Color color)
    {
        Borders slice = frame.Slice, bleed = frame.Bleed;
        Vector2 fixedPart = new(slice.Left + slice.Right, slice.Top + slice.Bottom);
        if (fixedPart == Vector2.Zero || max - min == frame.Size)
        {
            Picture(frame, matrix, min, max, color);
            return;
        }

        Vector2 room = (max - min) / Vector2.Max(fixedPart, Vector2.One);
        float fit = MathF.Min(1, MathF.Min(room.X, room.Y));
        Vector2 all = frame.Size + new Vector2(bleed.Left + bleed.Right, bleed.Top + bleed.Bottom);
        Vector2 texel = (frame.BottomRight - frame.TopLeft) / all, from = frame.TopLeft, to = frame.BottomRight;
        ReadOnlySpan<float> x = [min.X - bleed.Left * fit, min.X + slice.Left * fit, max.X - slice.Right * fit, max.X + bleed.Right * fit];
        ReadOnlySpan<float> y = [max.Y + bleed.Top * fit, max.Y - slice.Top * fit, min.Y + slice.Bottom * fit, min.Y - bleed.Bottom * fit];
        ReadOnlySpan<float> u = [from.X, from.X + (bleed.Left + slice.Left) * texel.X, to.X - (bleed.Right + slice.Right) * texel.X, to.X];
        ReadOnlySpan<float> v = [from.Y, from.Y + (bleed.Top + slice.Top) * texel.Y, to.Y - (bleed.Bottom + slice.Bottom) * texel.Y, to.Y];
        Matrix3x2 place = Flat(matrix);
        uint tint = Vertex.Pack(color, false);
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
                if (x[column + 1] > x[column] && y[row] > y[row + 1])
                    Quad(frame.Page, place, new(x[column], y[row + 1]), new(x[column + 1], y[row]),
                        new(u[column], v[row]), new(u[column + 1], v[row + 1]), tint);
    }
}
