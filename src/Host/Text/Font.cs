using System.Numerics;
using SkiaSharp;

namespace Host;

/// <summary>One of the fonts that letters come from, with those already drawn.</summary>
internal sealed class Font(SKTypeface typeface, float scale, float fat)
{
    /// <summary>Size in pixels at which letters are drawn into their page.</summary>
    private const int Pixels = 64;

    /// <summary>How far from a letter its distances reach, in pixels of the page: the widest outline.</summary>
    private const int Reach = 10;

    /// <summary>The change of a page's values (0 to 1) over one font size.</summary>
    public const float Slope = Pixels / (2f * Reach);

    /// <summary>The change of a page's values over its whole width.</summary>
    public const float PageSlope = GlyphPage.Side / (2f * Reach);

    private static readonly List<GlyphPage> Pages = [];

    private readonly SKFont _font = new(typeface, Pixels) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
    private readonly Dictionary<int, Glyph> _glyphs = [];

    public Glyph Get(int character)
    {
        if (_glyphs.TryGetValue(character, out Glyph? glyph)) return glyph;
        // Fonts have no sign for a tab: it is a gap as wide as three blanks.
        glyph = character == '\t' ? Get(' ') with { Advance = 3 * Get(' ').Advance } : Draw(_font.GetGlyph(character));
        _glyphs.Add(character, glyph);
        return glyph;
    }

    public bool Has(int character) => _font.GetGlyph(character) != 0;

    /// <summary>The sign that has this number in the font.</summary>
    public Glyph Draw(ushort number) => Draw([(number, 0, 0)], _font.GetGlyphWidths([number])[0] / Pixels);

    /// <summary>Several signs of the font that are one letter, each at its place.</summary>
    public Glyph Draw((ushort Number, float X, float Y)[] parts, float width)
    {
        float advance = width * scale;
        using var lines = new SKPathBuilder();
        foreach (var (number, x, y) in parts)
            if (_font.GetGlyphPath(number) is { } part)
                using (part) lines.AddPath(part, x * Pixels, -y * Pixels);
        using SKPath path = lines.Detach();
        if (path.IsEmpty) return Paint(parts[0].Number) with { Advance = advance };

        SKRectI box = SKRectI.Ceiling(path.Bounds, true);
        box.Inflate(Reach, Reach);
        using var image = new SKBitmap(new SKImageInfo(box.Width, box.Height, SKColorType.Alpha8));
        using (var canvas = new SKCanvas(image))
        using (var paint = new SKPaint { IsAntialias = true })
        {
            canvas.Translate(-box.Left, -box.Top);
            canvas.DrawPath(path, paint);
        }
        byte[] pixels = new byte[box.Width * box.Height];
        for (int y = 0; y < box.Height; y++)
            image.GetPixelSpan().Slice(y * image.RowBytes, box.Width).CopyTo(pixels.AsSpan(y * box.Width));
        DistanceField.Make(pixels, box.Width, box.Height, Reach);

        Vector2? place = Pages.Count == 0 ? null : Pages[^1].Place(pixels, box.Width, box.Height);
        if (place is null)
        {
            Pages.Add(new GlyphPage());
            place = Pages[^1].Place(pixels, box.Width, box.Height) ?? default;
        }
        return new Glyph(
            Pages[^1], place.Value / GlyphPage.Side, (place.Value + new Vector2(box.Width, box.Height)) / GlyphPage.Side,
            new Vector2(box.Left, -box.Bottom) / Pixels * scale, new Vector2(box.Right, -box.Top) / Pixels * scale, advance, fat);
    }

    private Glyph Paint(ushort number) => Emoji.Open(_font, number) is not { } emoji ? Glyph.Nothing : Glyph.Nothing with
    {
        Emoji = emoji,
        Min = new Vector2(emoji.Box.Left, -emoji.Box.Bottom) / Pixels * scale,
        Max = new Vector2(emoji.Box.Right, -emoji.Box.Top) / Pixels * scale,
    };
}
