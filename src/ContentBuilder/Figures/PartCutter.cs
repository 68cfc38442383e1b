using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using ContentBuilder.Art;
using SkiaSharp;
using Svg.Skia;

namespace ContentBuilder.Figures;

/// <summary>Cuts the pictures of slots out of the plane of their figure, just as large as they are.</summary>
public sealed class PartCutter(Workshop workshop)
{
    // The part of the plane that is searched, a pixel a unit, and what is left free around the picture: every
    // unit more is drawn for nothing.
    private static readonly SKRect Plane = SKRect.Create(-260, -460, 960, 980);
    private const float Edge = 1;

    // Many figures look alike and share all their parts.
    private readonly ConcurrentDictionary<(string Folder, string Content, float Scale), Drawing?> _cut = [];

    /// <summary>
    /// A picture for the atlas whose pivot is the origin of the plane, drawn at <paramref name="scale"/> design units a
    /// unit of the plane; none when it is empty.
    /// </summary>
    public Drawing? Cut(string file, string folder, string content, float scale) =>
        _cut.GetOrAdd((folder, content, scale), _ => CutNew(file, folder, content, scale));

    private Drawing? CutNew(string file, string folder, string content, float scale)
    {
        SKRect box = Bounds(content);
        if (box.IsEmpty) return null;
        float pixel = 1 / (scale * Drawing.Scale);
        float width = MathF.Ceiling(box.Width / pixel) * pixel, height = MathF.Ceiling(box.Height / pixel) * pixel;
        string hash = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{scale} {content}")))[..12];
        return new Drawing($"figures/{folder}/{hash}", file, Plump.Svg(content, SKRect.Create(box.Left, box.Top, width, height)))
        {
            Size = new(width * scale, height * scale),
            Pivot = new(-box.Left / width, (box.Top + height) / height),
            Slice = default,
        };
    }

    private SKRect Bounds(string content)
    {
        byte[] box = workshop.Cached("figure-bounds", $"{Plane} {Edge} {content}", () =>
        {
            SKRect found = Search(content);
            return [.. new[] { found.Left, found.Top, found.Right, found.Bottom }.SelectMany(BitConverter.GetBytes)];
        });
        return new SKRect(At(0), At(1), At(2), At(3));
        float At(int i) => BitConverter.ToSingle(box, i * 4);
    }

    private static SKRect Search(string content)
    {
        using var svg = new SKSvg();
        SKPicture picture = svg.FromSvg(Plump.Svg(content, Plane)) ?? throw new InvalidDataException("this SVG draws nothing");
        int width = (int)Plane.Width, height = (int)Plane.Height;
        using var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.DrawPicture(picture);
        canvas.Flush();
        ReadOnlySpan<byte> pixels = bitmap.GetPixelSpan();
        int left = width, top = height, right = -1, bottom = -1;
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                if (pixels[(y * width + x) * 4 + 3] < 2) continue;
                (left, right) = (Math.Min(left, x), Math.Max(right, x));
                (top, bottom) = (Math.Min(top, y), y);
            }
        if (right < 0) return SKRect.Empty;
        var box = new SKRect(left, top, right + 1, bottom + 1);
        box.Offset(Plane.Left, Plane.Top);
        box.Inflate(Edge, Edge);
        return box;
    }
}
