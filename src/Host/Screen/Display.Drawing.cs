using System.Numerics;
using Silk.NET.OpenGL;
using SkiaSharp;
using static SDL.SDL3;

namespace Host;

public sealed unsafe partial class Display
{
    private readonly Composer _composer = new();
    private Painter _now = new(), _before = new();
    private Renderer? _renderer;

    /// <summary>Draws what the cameras show, unless the window shows just that already.</summary>
    public void Draw()
    {
        (_now, _before) = (_before, _now);
        _now.Clear();
        _composer.Compose(_now);
        if (!Exposed && _now.Matches(_before)) return;
        Exposed = false;
        Paint();
        SDL_GL_SwapWindow(_window);
    }

    private void Paint() => (_renderer ??= new Renderer(_gl)).Draw(_now, Size, Area);

    /// <summary>The picture that the window shows, or a part of the design area of it, in real pixels.</summary>
    public SKBitmap Capture(Bounds? part = null)
    {
        Bounds area = new(Vector2.Zero, Size);
        if (part is { } cut) area = area.Within(new(Area.Min + cut.Min * Scale, Area.Min + cut.Max * Scale));
        Paint();
        var image = new SKBitmap(Math.Max(1, (int)area.Size.X), Math.Max(1, (int)area.Size.Y), SKColorType.Rgba8888, SKAlphaType.Opaque);
        _gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        byte* pixels = (byte*)image.GetPixels();
        for (int y = 0; y < image.Height; y++)
            _gl.ReadPixels((int)area.Min.X, (int)area.Min.Y + image.Height - 1 - y, (uint)image.Width, 1, PixelFormat.Rgba, PixelType.UnsignedByte, pixels + y * image.RowBytes);
        return image;
    }
}

public static class BitmapExtensions
{
    /// <summary>Writes the image as JPEG or, for every other ending, as PNG.</summary>
    public static void Save(this SKBitmap image, string file, int quality = 90)
    {
        bool jpeg = Path.GetExtension(file).ToLowerInvariant() is ".jpg" or ".jpeg";
        using SKData data = image.Encode(jpeg ? SKEncodedImageFormat.Jpeg : SKEncodedImageFormat.Png, quality);
        using FileStream stream = File.Create(file);
        data.SaveTo(stream);
    }
}
