using System.Numerics;

namespace Host;

public sealed partial class Painter
{
    /// <summary>Draws a picture as a rectangle; <paramref name="min"/> and <paramref name="max"/> are its corners in the node's space.</summary>
    public void Picture(PictureFrame frame, in Matrix4x4 matrix, Vector2 min, Vector2 max, Color color, bool additive = false)
    {
        Vector2 scale = (max - min) / frame.Size;
        Borders bleed = frame.Bleed;
        Matrix3x2 place = Flat(matrix);
        uint tint = Vertex.Pack(color, additive);
        min -= new Vector2(bleed.Left, bleed.Bottom) * scale;
        max += new Vector2(bleed.Right, bleed.Top) * scale;
        // A turned picture would show the seams.
        if (frame.Strips.Count == 0 || place.M12 != 0 || place.M21 != 0) Quad(frame.Page, place, min, max, frame.TopLeft, frame.BottomRight, tint);
        else foreach (Bounds strip in frame.Strips) Strip(frame, place, min, max, strip, tint);
    }

    private void Strip(PictureFrame frame, in Matrix3x2 place, Vector2 min, Vector2 max, in Bounds strip, uint tint)
    {
        Vector2 all = new(frame.Width, frame.Height), from = strip.Min / all, to = strip.Max / all;
        Vector2 size = max - min, texels = frame.BottomRight - frame.TopLeft;
        Quad(frame.Page, place, new(min.X + from.X * size.X, max.Y - to.Y * size.Y), new(min.X + to.X * size.X, max.Y - from.Y * size.Y),
            frame.TopLeft + from * texels, frame.TopLeft + to * texels, tint);
    }

    /// <summary>Fills a rectangle with a picture that repeats, beginning somewhere within it.</summary>
    public void Tiles(PictureFrame frame, in Matrix4x4 matrix, Vector2 min, Vector2 max, Vector2 begin, Vector2 count, Color color)
    {
        Matrix3x2 place = Flat(matrix);
        uint tint = Vertex.Pack(color);
        Vector2 tile = (max - min) / count, end = begin + count;
        // Half a pixel stays out, so that neighbours on the page don't shine through the seams.
        Vector2 half = new Vector2(0.5f / frame.Page.Width, 0.5f / frame.Page.Height), corner = frame.TopLeft + half, texels = frame.BottomRight - half - corner;
        for (float x = MathF.Floor(begin.X); x < end.X; x++)
            for (float y = MathF.Floor(begin.Y); y < end.Y; y++)
            {
                Vector2 from = Vector2.Max(begin, new(x, y)), to = Vector2.Min(end, new(x + 1, y + 1));
                Vector2 left = new(from.X - x, y + 1 - to.Y), right = new(to.X - x, y + 1 - from.Y);
                Quad(frame.Page, place, min + (from - begin) * tile, min + (to - begin) * tile, corner + left * texels, corner + right * texels, tint);
            }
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
        Span<Vector4> columns = stackalloc Vector4[MostSteps], rows = stackalloc Vector4[MostSteps];
        columns = columns[..Cut(columns, frame.Repeats ? frame.Size.X - fixedPart.X : float.PositiveInfinity,
            new(min.X - bleed.Left * fit, min.X + slice.Left * fit, max.X - slice.Right * fit, max.X + bleed.Right * fit),
            new(from.X, from.X + (bleed.Left + slice.Left) * texel.X, to.X - (bleed.Right + slice.Right) * texel.X, to.X))];
        rows = rows[..Cut(rows, frame.Repeats ? frame.Size.Y - fixedPart.Y : float.PositiveInfinity,
            new(max.Y + bleed.Top * fit, max.Y - slice.Top * fit, min.Y + slice.Bottom * fit, min.Y - bleed.Bottom * fit),
            new(from.Y, from.Y + (bleed.Top + slice.Top) * texel.Y, to.Y - (bleed.Bottom + slice.Bottom) * texel.Y, to.Y))];
        Matrix3x2 place = Flat(matrix);
        uint tint = Vertex.Pack(color, false);
        Bounds middle = new(min + new Vector2(slice.Left, slice.Bottom) * fit, max - new Vector2(slice.Right, slice.Top) * fit);
        for (int row = 0; row < rows.Length; row++)
            for (int column = 0; column < columns.Length; column++)
            {
                if (frame.Repeats && row > 0 && row < rows.Length - 1 && column > 0 && column < columns.Length - 1) continue;
                var (x, y) = (columns[column], rows[row]);
                Soft = middle.Holds(new Bounds(new(x.X, y.Y), new(x.Y, y.X)));
                Quad(frame.Page, place, new(x.X, y.Y), new(x.Y, y.X), new(x.Z, y.Z), new(x.W, y.W), tint);
            }
        Soft = false;
    }

    // The longest edge of a screen needs no more repetitions.
    private const int MostSteps = 24;

    /// <summary>Cuts one direction into its first border, its middle once or as often as it fits, and its last border.</summary>
    private static int Cut(Span<Vector4> steps, float natural, Vector4 places, Vector4 texels)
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
