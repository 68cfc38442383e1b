using SkiaSharp;

namespace Host;

/// <summary>A sign that has colours of its own. Few are ever seen, so each has a small texture for itself.</summary>
internal sealed class Emoji : Texture
{
    private readonly SKFont _font;
    private readonly ushort _number;

    private Emoji(SKFont font, ushort number, SKRectI box) : base(box.Width, box.Height) =>
        (_font, _number, Box) = (font, number, box);

    /// <summary>Where it lies round the point on the baseline where it begins, in pixels of its font, y down.</summary>
    public SKRectI Box { get; }

    /// <summary>The sign as a font draws it; none where it draws nothing.</summary>
    public static Emoji? Open(SKFont font, ushort number)
    {
        font.GetGlyphWidths([number], out SKRect[] bounds);
        SKRectI box = SKRectI.Ceiling(bounds[0], true);
        return box.Width > 0 && box.Height > 0 ? new Emoji(font, number, box) : null;
    }

    public override void Read(Action<int, int, int, nint> level)
    {
        using var large = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(large))
        using (var paint = new SKPaint { IsAntialias = true })
        using (var text = SKTextBlob.Create(BitConverter.GetBytes(_number), SKTextEncoding.GlyphId, _font))
        {
            canvas.Clear();
            canvas.DrawText(text, -Box.Left, -Box.Top, paint);
        }
        level(0, Width, Height, large.GetPixels());
        var half = new SKSizeI(Math.Max(1, Width / 2), Math.Max(1, Height / 2));
        using SKBitmap small = large.Resize(half, new SKSamplingOptions(SKFilterMode.Linear));
        level(1, small.Width, small.Height, small.GetPixels());
    }
}
