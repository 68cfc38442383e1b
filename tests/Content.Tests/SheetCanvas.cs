using System.Numerics;
using Host;
using SkiaSharp;

namespace ContentTests;

/// <summary>Draws on a sheet what the game's painter has collected, without a window, texts and blurred backgrounds.</summary>
public sealed class SheetCanvas(SKCanvas canvas) : IDisposable
{
    private readonly Dictionary<Texture, SKImage> _images = [];

    /// <summary>For captions: the game's own font, since there need not be any other.</summary>
    public static SKTypeface Typeface { get; } = SKTypeface.FromFile(
        Directory.EnumerateFiles("/usr/share/fonts", "BMJUA_ttf.ttf", SearchOption.AllDirectories).FirstOrDefault(""))
            ?? SKTypeface.Default;

    public void Dispose()
    {
        foreach (SKImage image in _images.Values) image.Dispose();
    }

    /// <summary>Draws everything with the design area's point <paramref name="middle"/> at a place on the sheet.</summary>
    public void Draw(Painter painter, Vector2 middle, SKPoint place, float scale)
    {
        canvas.Save();
        canvas.Translate(place);
        canvas.Scale(scale, -scale);
        canvas.Translate(-middle.X, -middle.Y);
        foreach (Batch batch in painter.Batches)
            for (int from = batch.First,
                end = batch.First + (batch.Texture is GlyphPage or Snapshot ? 0 : batch.Count); from < end;)
            {
                // Light covers less than its colour asks for: it darkens first and is added then, one rectangle at a time.
                bool light = IsLight(painter, from);
                int to = from;
                while (to < end && IsLight(painter, to) == light && (!light || to < from + 6)) to += 3;
                if (!light)
                    Draw(painter, Image(batch.Texture), from, to, SKBlendMode.SrcOver, static tint => Colour(tint, tint >> 24));
                else
                {
                    Draw(painter, Image(batch.Texture), from, to, SKBlendMode.SrcOver,
                        static tint => new SKColor(0, 0, 0, (byte)(tint >> 24)));
                    Draw(painter, Image(batch.Texture), from, to, SKBlendMode.Plus, static tint => Colour(tint, 255));
                }
                from = to;
            }
        canvas.Restore();
    }

    private static bool IsLight(Painter painter, int corner)
    {
        uint tint = painter.Vertices[(int)painter.Corners[corner]].Tint;
        return Math.Max(tint & 255, Math.Max(tint >> 8 & 255, tint >> 16 & 255)) > (tint >> 24) + 1;
    }

    // Tints are multiplied with their opacity.
    private static SKColor Colour(uint tint, uint alpha)
    {
        return new SKColor(Full(0), Full(8), Full(16), (byte)alpha);
        byte Full(int shift) => (byte)Math.Min(255, (tint >> shift & 255) * 255 / Math.Max(1, alpha));
    }

    private void Draw(Painter painter, SKImage image, int from, int to, SKBlendMode mode, Func<uint, SKColor> colour)
    {
        var places = new SKPoint[to - from];
        var texels = new SKPoint[to - from];
        var colours = new SKColor[to - from];
        for (int i = from; i < to; i++)
        {
            Vertex vertex = painter.Vertices[(int)painter.Corners[i]];
            places[i - from] = new SKPoint(vertex.Place.X, vertex.Place.Y);
            texels[i - from] = new SKPoint(vertex.Texel.X * image.Width, vertex.Texel.Y * image.Height);
            colours[i - from] = colour(vertex.Tint);
        }
        using var vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, places, texels, colours);
        using SKShader shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp,
            new SKSamplingOptions(SKFilterMode.Linear));
        using var paint = new SKPaint { Shader = shader, BlendMode = mode };
        canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
    }

    private SKImage Image(Texture texture)
    {
        if (_images.TryGetValue(texture, out SKImage? image)) return image;
        // The half-sized copy, where there is one: sheets are small.
        SKBitmap? bitmap = null;
        texture.Read((level, width, height, pixels) =>
        {
            if (level > 1) return;
            bitmap?.Dispose();
            bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
            unsafe { new ReadOnlySpan<byte>((void*)pixels, bitmap.ByteCount).CopyTo(bitmap.GetPixelSpan()); }
        });
        using SKBitmap smaller = bitmap!;
        return _images[texture] = SKImage.FromBitmap(smaller);
    }
}
