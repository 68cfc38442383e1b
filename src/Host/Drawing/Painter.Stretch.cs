using System.Numerics;

namespace Host;

public sealed partial class Painter
{
    // The longest edge of a screen needs no more repetitions.
    private const int MostSteps = 24;

    /// <summary>A column or row of a stretched picture: where it lies, and what it shows of the texture.</summary>
    private readonly record struct Step(float Begin, float End, float FirstTexel, float LastTexel);

    /// <summary>Stretches a picture over a rectangle in design units; its borders keep their size as long as they fit.</summary>
    public void Stretch(PictureFrame frame, in Matrix4x4 matrix, Vector2 min, Vector2 max, Color color)
    {
        Borders slice = frame.Slice, bleed = frame.Bleed;
        Vector2 borders = new(slice.Left + slice.Right, slice.Top + slice.Bottom);
        if (borders == Vector2.Zero || max - min == frame.Size)
        {
            Picture(frame, matrix, min, max, color);
            return;
        }

        Vector2 room = (max - min) / Vector2.Max(borders, Vector2.One);
        float fit = MathF.Min(1, MathF.Min(room.X, room.Y));
        Vector2 all = frame.Size + new Vector2(bleed.Left + bleed.Right, bleed.Top + bleed.Bottom);
        Vector2 from = frame.TopLeft, to = frame.BottomRight, texel = (to - from) / all;
        Vector2 natural = frame.Repeats ? frame.Size - borders : new(float.PositiveInfinity);
        Span<Step> columns = stackalloc Step[MostSteps], rows = stackalloc Step[MostSteps];
        columns = columns[..Cut(columns, natural.X,
            new(min.X - bleed.Left * fit, min.X + slice.Left * fit, max.X - slice.Right * fit, max.X + bleed.Right * fit),
            new(from.X, from.X + (bleed.Left + slice.Left) * texel.X, to.X - (bleed.Right + slice.Right) * texel.X, to.X))];
        rows = rows[..Cut(rows, natural.Y,
            new(max.Y + bleed.Top * fit, max.Y - slice.Top * fit, min.Y + slice.Bottom * fit, min.Y - bleed.Bottom * fit),
            new(from.Y, from.Y + (bleed.Top + slice.Top) * texel.Y, to.Y - (bleed.Bottom + slice.Bottom) * texel.Y, to.Y))];

        Matrix3x2 place = Flat(matrix);
        uint tint = Vertex.Pack(color);
        Bounds middle = new(min + new Vector2(slice.Left, slice.Bottom) * fit, max - new Vector2(slice.Right, slice.Top) * fit);
        for (int row = 0; row < rows.Length; row++)
            for (int column = 0; column < columns.Length; column++)
            {
                bool atEdge = row == 0 || row == rows.Length - 1 || column == 0 || column == columns.Length - 1;
                if (frame.Repeats && !atEdge) continue;
                Step x = columns[column], y = rows[row];
                Bounds part = new(new(x.Begin, y.End), new(x.End, y.Begin));
                Soft = middle.Holds(part);
                Quad(frame.Page, place, part.Min, part.Max, new(x.FirstTexel, y.FirstTexel), new(x.LastTexel, y.LastTexel), tint);
            }
        Soft = false;
    }

    /// <summary>
    /// Cuts one direction into its first border, its middle once or as often as it fits, and its last border. Of both the
    /// places and the texels, the four lines around these are given.
    /// </summary>
    private static int Cut(Span<Step> steps, float natural, Vector4 places, Vector4 texels)
    {
        int count = 0;
        if (places.X != places.Y) steps[count++] = new(places.X, places.Y, texels.X, texels.Y);
        float length = places.Z - places.Y;
        if (MathF.Abs(length) > 0.01f)
        {
            int times = (int)Math.Clamp(MathF.Round(MathF.Abs(length) / natural), 1, MostSteps - 2);
            for (int i = 0; i < times; i++)
                steps[count++] = new(places.Y + length * i / times, places.Y + length * (i + 1) / times, texels.Y, texels.Z);
        }
        if (places.Z != places.W) steps[count++] = new(places.Z, places.W, texels.Z, texels.W);
        return count;
    }
}
