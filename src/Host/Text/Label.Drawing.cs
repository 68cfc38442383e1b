/*
 * Turns the arranged text into calls to the painter. Draw runs Arrange first, because that fills
 * _layout and gives the letter size from which Pass, Left and Middle work out every place. The
 * passes go from back to front, and y grows upwards.
 */
using System.Numerics;

namespace Host;

public sealed partial class Label
{
    /// <summary>The baseline lies so far below the middle of a line, in font sizes.</summary>
    internal const float Baseline = 0.35f;

    public override void Draw(Painter painter, float alpha)
    {
        if (_text == "") return;
        float size = Arrange();
        // White leaves the colours of shadow and outline as they are in the product, so they only
        // fade along with the face.
        Color shade = new(1, 1, 1, Color.A * alpha);
        Matrix3x2 matrix = Painter.Flat(Node.Matrix);
        float grow = Outline.A > 0 ? OutlineWidth / 2 : 0;
        if (Shadow.A > 0) Pass(painter, matrix, size, grow, new Vector2(0, -ShadowDrop * size), [(OffLine ?? Shadow) * shade]);
        if (Outline.A > 0) Pass(painter, matrix, size, grow, default, [(OffLine ?? Outline) * shade]);
        Color face = Color with { A = Color.A * alpha };
        if (Gradient is not { Length: > 1 } colors) Pass(painter, matrix, size, 0, default, [face], isFace: true);
        else
        {
            Span<Color> mixed = stackalloc Color[colors.Length];
            for (int i = 0; i < colors.Length; i++) mixed[i] = colors[i] * face;
            Pass(painter, matrix, size, 0, default, mixed, isFace: true);
        }
    }

    private void Pass(Painter painter, in Matrix3x2 matrix, float size, float grow, Vector2 offset, ReadOnlySpan<Color> colors,
        bool isFace = false)
    {
        float left = 0, middle = 0;
        int line = -1;
        foreach (TextLayout.Letter letter in _layout.Letters)
        {
            if (letter.Glyph is { Page: null, Emoji: null }) continue;
            if (letter.Line != line) (line, left, middle) = (letter.Line, Left(letter.Line, size), Middle(letter.Line, size));
            Vector2 place = new Vector2(left + letter.X * size, middle - Baseline * size) + offset;
            // Emoji bring their own colours, so they are drawn in the face pass alone and take
            // just its alpha.
            if (letter.Glyph.Emoji is null) painter.Letter(letter.Glyph, matrix, place, size, grow, colors);
            else if (isFace) painter.Emoji(letter.Glyph, matrix, place, size, colors[0].A);
        }
    }

    private float Left(int line, float size)
    {
        float min = Rect.Min.X;
        return min + (Rect.Max.X - min - _layout.Lines[line] * size) * (int)Align / 2;
    }

    /// <summary>
    /// Two lines of 1.15 at size 20 are 46 high; centred between 0 and 100 their top is 73, and
    /// their middles lie at 61.5 and 38.5.
    /// </summary>
    private float Middle(int line, float size)
    {
        float min = Rect.Min.Y, max = Rect.Max.Y, height = _layout.Lines.Count * LineHeight * size;
        float top = Stand switch { TextStand.Top => max, TextStand.Bottom => min + height, _ => (min + max + height) / 2 };
        return top - (line + 0.5f) * LineHeight * size;
    }
}
