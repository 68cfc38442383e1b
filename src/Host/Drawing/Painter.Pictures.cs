using System.Numerics;

namespace Host;

public sealed partial class Painter
{
    /// <summary>Draws a picture as a rectangle between two corners in the node's space.</summary>
    public void Picture(PictureFrame frame, in Matrix4x4 matrix, Vector2 min, Vector2 max, Color color, bool additive = false)
    {
        Vector2 scale = (max - min) / frame.Size;
        Borders bleed = frame.Bleed;
        min -= new Vector2(bleed.Left, bleed.Bottom) * scale;
        max += new Vector2(bleed.Right, bleed.Top) * scale;
        Matrix3x2 place = Flat(matrix);
        uint tint = Vertex.Pack(color, additive);
        // A turned picture would show the seams between its strips.
        bool turned = place.M12 != 0 || place.M21 != 0;
        if (turned || frame.Strips.Length == 0) Quad(frame.Page, place, min, max, frame.TopLeft, frame.BottomRight, tint);
        else foreach (ref readonly Bounds strip in frame.Strips.AsSpan()) Strip(frame, strip, place, min, max, tint);
    }

    /// <summary>Draws one strip of a picture that lies between two corners.</summary>
    private void Strip(PictureFrame frame, in Bounds strip, in Matrix3x2 place, Vector2 min, Vector2 max, uint tint)
    {
        Vector2 pixels = new(frame.Width, frame.Height), from = strip.Min / pixels, to = strip.Max / pixels;
        Vector2 size = max - min, texels = frame.BottomRight - frame.TopLeft;
        // Pixels are counted from the top, places from below.
        Vector2 low = new(min.X + from.X * size.X, max.Y - to.Y * size.Y);
        Vector2 high = new(min.X + to.X * size.X, max.Y - from.Y * size.Y);
        Quad(frame.Page, place, low, high, frame.TopLeft + from * texels, frame.TopLeft + to * texels, tint);
    }

    /// <summary>Fills a rectangle with a picture that repeats, beginning somewhere within it.</summary>
    public void Tiles(
        PictureFrame frame, in Matrix4x4 matrix, Vector2 min, Vector2 max, Vector2 begin, Vector2 count, Color color)
    {
        Matrix3x2 place = Flat(matrix);
        uint tint = Vertex.Pack(color);
        Vector2 tile = (max - min) / count, end = begin + count;
        // Half a pixel stays out, so that neighbours on the page don't shine through the seams.
        Vector2 half = new(0.5f / frame.Page.Width, 0.5f / frame.Page.Height);
        Vector2 corner = frame.TopLeft + half, texels = frame.BottomRight - half - corner;
        for (float x = MathF.Floor(begin.X); x < end.X; x++)
            for (float y = MathF.Floor(begin.Y); y < end.Y; y++)
            {
                Vector2 from = Vector2.Max(begin, new(x, y)), to = Vector2.Min(end, new(x + 1, y + 1));
                Vector2 topLeft = new(from.X - x, y + 1 - to.Y), bottomRight = new(to.X - x, y + 1 - from.Y);
                Quad(frame.Page, place, min + (from - begin) * tile, min + (to - begin) * tile,
                    corner + topLeft * texels, corner + bottomRight * texels, tint);
            }
    }
}
