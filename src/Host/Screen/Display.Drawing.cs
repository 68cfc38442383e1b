using System.Numerics;
using Silk.NET.OpenGL;
using SkiaSharp;
using static SDL.SDL3;

namespace Host;

public sealed unsafe partial class Display
{
    private readonly Composer _composer = new();
    private readonly Changes _changes = new();
    private readonly Rest _rest = new();
    private Painter _shown = new(), _next = new();
    private Renderer? _renderer;
    private bool? _keepsPicture;
    private double _tidy;

    private const double SecondsTidy = 60;

    /// <summary>Pixels that a thing must have moved to be drawn anew in a game at rest without a graphics card.</summary>
    private const float LeastMotion = 1;

    /// <summary>Draws what the cameras show, unless the window shows that already or nobody would miss the picture.</summary>
    public void Draw()
    {
        Compose();
        if (_touched == 0) return;
        Answer = (SDL_GetTicksNS() - _touched) / 1e9;
        _touched = 0;
    }

    private void Compose()
    {
        Exposed |= Unlimited || _renderer is { SurroundingsChange: true };
        _next.Clear();
        _composer.Compose(_next);
        Gui.Draw(_next);
        if (!Exposed && (_next.Matches(_shown) || _rest.Skips(_next, _shown)))
        {
            if (_rest.Lasts) Tidy();
            _renderer?.Forget(_shown);
            return;
        }
        if (!Exposed && _rest.Lasts && KeepsPicture) _next.HoldStill(_shown, LeastMotion / Scale);
        (_shown, _next) = (_next, _shown);
        _changes.Find(_shown, _next);
        Paint(Exposed ? null : _changes);
        Exposed = false;
        SDL_GL_SwapWindow(_window);
    }

    /// <summary>In a game at rest nobody sees that a picture comes late.</summary>
    private void Tidy()
    {
        if (Clock.RealTime < _tidy) return;
        _tidy = Clock.RealTime + SecondsTidy;
        Memory.Tidy();
    }

    private Renderer Renderer => _renderer ??= new Renderer(_gl, KeepsPicture);

    /// <summary>
    /// The picture that stands beside the design area in a wide or a tall window. Its left and its right end have to fit together.
    /// Another one comes softly.
    /// </summary>
    public string Surroundings { set => Renderer.Surroundings = value; }

    /// <summary>For measurements: seconds from the last touch until the window showed what followed.</summary>
    public double? Answer { get; set; }

    /// <summary>For measurements: composes and draws what has changed, and waits until it is done.</summary>
    public void DrawChanges()
    {
        Draw();
        _gl.Finish();
    }

    /// <summary>For measurements: composes and draws whether anything has changed or not, and waits until it is done.</summary>
    public void DrawNow()
    {
        Exposed = true;
        Draw();
        _gl.Finish();
    }

    /// <summary>For measurements: draws the last picture again from its buffers, with nothing else.</summary>
    public void Repeat()
    {
        _renderer?.Repeat();
        SDL_GL_SwapWindow(_window);
        _gl.Finish();
    }

    /// <summary>How many draw calls the last picture took.</summary>
    public int DrawCalls => _renderer?.Calls ?? 0;

    private void Paint(Changes? changes = null) => Renderer.Draw(_shown, changes, Size, Area);

    /// <summary>Without a graphics card, X shows a copy of what was drawn; a card may change between several pictures.</summary>
    private bool KeepsPicture => _keepsPicture ??=
        SDL_GetCurrentVideoDriver() == "x11" && _gl.GetStringS(StringName.Renderer).StartsWith("llvmpipe");

    /// <summary>The picture that the window shows, or a part of the design area of it, in real pixels.</summary>
    public SKBitmap Capture(Bounds? part = null)
    {
        Bounds area = new(Vector2.Zero, Size);
        if (part is { } cut) area = area.Within(new(Area.Min + cut.Min * Scale, Area.Min + cut.Max * Scale));
        Paint();
        int width = Math.Max(1, (int)area.Size.X), height = Math.Max(1, (int)area.Size.Y);
        var image = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        _gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        int left = (int)area.Min.X, top = (int)area.Min.Y + height - 1;
        byte* pixels = (byte*)image.GetPixels();
        for (int y = 0; y < height; y++, pixels += image.RowBytes)
            _gl.ReadPixels(left, top - y, (uint)width, 1, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        return image;
    }
}

public static class BitmapExtensions
{
    /// <summary>Writes the image as JPEG or, for every other ending, as PNG.</summary>
    public static void Save(this SKBitmap image, string file, int quality = 90)
    {
        bool jpeg = Path.GetExtension(file).ToLowerInvariant() is ".jpg" or ".jpeg";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using SKData data = image.Encode(jpeg ? SKEncodedImageFormat.Jpeg : SKEncodedImageFormat.Png, quality);
        using FileStream stream = File.Create(file);
        data.SaveTo(stream);
    }
}
