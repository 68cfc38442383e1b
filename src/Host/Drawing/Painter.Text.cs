using System.Numerics;

namespace Host;

public sealed partial class Painter
{
    // Letters fill about this part of the font size above and below the baseline: colours run from one to the other.
    private const float Top = 0.78f, Bottom = -0.08f;

    /// <summary>Draws a letter with its strokes grown by a part of the font size, coloured from top to bottom.</summary>
    internal void Letter(Glyph glyph, in Matrix3x2 matrix, Vector2 place, float size, float grow, ReadOnlySpan<Color> colors)
    {
        float edge = 0.5f - (grow + glyph.Fat) * Font.Slope;
        float min = glyph.Min.Y, max = glyph.Max.Y;
        // Each band lies between two colours; the first and the last reach to the ends of the letter.
        int bands = Math.Max(1, colors.Length - 1);
        for (int band = 0; band < bands; band++)
        {
            float high = band == 0 ? max : Math.Min(max, Top + (Bottom - Top) * band / bands);
            float low = band == bands - 1 ? min : Math.Max(min, Top + (Bottom - Top) * (band + 1) / bands);
            if (high <= low) continue;
            Band(glyph, matrix * View, place, size, edge, low, high, At(colors, low), At(colors, high));
        }
    }

    /// <summary>Draws a sign that keeps its own colours.</summary>
    internal void Emoji(Glyph glyph, in Matrix3x2 matrix, Vector2 place, float size, float alpha) =>
        Quad(glyph.Emoji!, matrix, place + glyph.Min * size, place + glyph.Max * size, Vector2.Zero, Vector2.One,
            Vertex.Pack(Color.White with { A = alpha }));

    private void Band(
        Glyph glyph, in Matrix3x2 matrix, Vector2 place, float size, float edge, float low, float high, Color lower, Color upper)
    {
        Vector2 min = place + glyph.Min with { Y = low } * size, max = place + glyph.Max with { Y = high } * size;
        float height = glyph.Max.Y - glyph.Min.Y;
        float top = float.Lerp(glyph.TopLeft.Y, glyph.BottomRight.Y, (glyph.Max.Y - high) / height);
        float bottom = float.Lerp(glyph.TopLeft.Y, glyph.BottomRight.Y, (glyph.Max.Y - low) / height);
        uint below = Vertex.Pack(Seen(lower)), above = Vertex.Pack(Seen(upper));
        ReadOnlySpan<Vertex> corners =
        [
            new(Vector2.Transform(min, matrix), new Vector2(glyph.TopLeft.X, bottom), below, edge),
            new(Vector2.Transform(new Vector2(max.X, min.Y), matrix), new Vector2(glyph.BottomRight.X, bottom), below, edge),
            new(Vector2.Transform(max, matrix), new Vector2(glyph.BottomRight.X, top), above, edge),
            new(Vector2.Transform(new Vector2(min.X, max.Y), matrix), new Vector2(glyph.TopLeft.X, top), above, edge),
        ];
        Polygon(glyph.Page!, corners);
    }

    private static Color At(ReadOnlySpan<Color> colors, float height)
    {
        if (colors.Length == 1) return colors[0];
        float place = Math.Clamp((Top - height) / (Top - Bottom), 0, 1) * (colors.Length - 1);
        int index = Math.Min((int)place, colors.Length - 2);
        return Color.Lerp(colors[index], colors[index + 1], place - index);
    }

    /// <summary>Letters have no colour of their own, so greying the tint is enough.</summary>
    private Color Seen(Color color)
    {
        if (Grey <= 0) return color;
        float light = color.R * 0.299f + color.G * 0.587f + color.B * 0.114f;
        return Color.Lerp(color, new Color(light, light, light, color.A), Grey);
    }
}
