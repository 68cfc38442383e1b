using SkiaSharp;

namespace Host;

/// <summary>A picture file that lies outside the atlases, such as one that was downloaded.</summary>
public sealed record FileTexture : Texture
{
    private const int Largest = 4096;

    private readonly string _file;

    private FileTexture(string file, int width, int height) : base(width, height) => _file = file;

    /// <summary>The whole picture, a pixel a design unit; none when the file is missing, no picture or too large.</summary>
    public static PictureFrame? Open(string file)
    {
        using var codec = File.Exists(file) ? SKCodec.Create(file) : null;
        if (codec is null || codec.Info.Width > Largest || codec.Info.Height > Largest) return null;
        var (width, height) = (codec.Info.Width, codec.Info.Height);
        return new PictureFrame(file, new FileTexture(file, width, height), 0, 0, width, height) { Size = new(width, height) };
    }

    public override void Read(Action<int, int, int, nint> level)
    {
        using var bitmap = SKBitmap.Decode(_file, new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul))
            ?? throw new InvalidDataException($"{_file} is no picture any more");
        level(0, Width, Height, bitmap.GetPixels());
    }
}
