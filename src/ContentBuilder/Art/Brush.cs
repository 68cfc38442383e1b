/*
 * Renders a drawing's SVG into a bitmap of exactly its Width by Height and returns the raw bytes,
 * four for each pixel without gaps, as Sheet and Strips index them.
 */
using SkiaSharp;
using Svg.Skia;

namespace ContentBuilder.Art;

/// <summary>Turns drawings into pixels.</summary>
public static class Brush
{
    /// <summary>
    /// Each row makes one channel. The colours share their weights, so only the constants tint the
    /// grey: white becomes 0.94, 0.92, 0.9. Alpha stays.
    /// </summary>
    private static readonly SKColorFilter Faded = SKColorFilter.CreateColorMatrix(
    [
        0.15f, 0.5f, 0.05f, 0, 0.24f,
        0.15f, 0.5f, 0.05f, 0, 0.22f,
        0.15f, 0.5f, 0.05f, 0, 0.2f,
        0, 0, 0, 1, 0,
    ]);

    /// <summary>The pixels of a drawing: rows from the top, red, green, blue, alpha, colours multiplied with alpha.</summary>
    public static byte[] Paint(Drawing drawing)
    {
        using var svg = new SKSvg();
        var picture = svg.FromSvg(drawing.Svg) ?? throw new InvalidDataException("this SVG draws nothing");
        using var bitmap = new SKBitmap(drawing.Width, drawing.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        // The layer gathers the whole picture, and Restore sends it through the filter once.
        if (drawing.Grey) canvas.SaveLayer(new SKPaint { ColorFilter = Faded });
        var canvasRect = picture.CullRect;
        canvas.Scale(drawing.Width / canvasRect.Width, drawing.Height / canvasRect.Height);
        canvas.DrawPicture(picture, -canvasRect.Left, -canvasRect.Top);
        if (drawing.Grey) canvas.Restore();
        canvas.Flush();
        return bitmap.GetPixelSpan().ToArray();
    }
}
