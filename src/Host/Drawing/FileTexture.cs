using SkiaSharp;

namespace Host;

/// <summary>A picture file that lies outside the atlases, such as one that was downloaded.</summary>
public sealed class FileTexture : Texture
{
    private const int Largest = 4096;

    private readonly string _file;
    private readonly bool _isRound;

    private FileTexture(string file, int width, int height, bool isRound) : base(width, height) =>
        (_file, _isRound) = (file, isRound);

    /// <summary>The whole picture, a pixel a design unit; none when the file is missing, no picture or too large.</summary>
    /// <param name="isRound">Only the largest circle in its middle.</param>
    public static PictureFrame? Open(string file, bool isRound = false)
    {
        using var codec = File.Exists(file) ? SKCodec.Create(file) : null;
        if (codec is null || codec.Info.Width > Largest || codec.Info.Height > Largest) return null;
        var (width, height) = (codec.Info.Width, codec.Info.Height);
        if (isRound) width = height = Math.Min(width, height);
        return new PictureFrame(file, new FileTexture(file, width, height, isRound), 0, 0, width, height) { Size = new(width, height) };
    }

    public override void Read(Action<int, int, int, nint> level)
    {
        if (_isRound)
        {
            ReadRound(level);
            return;
        }
        using var bitmap = SKBitmap.Decode(_file, new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul))
            ?? throw new InvalidDataException($"{_file} is no picture any more");
        level(0, Width, Height, bitmap.GetPixels());
    }

    // In all sizes, each half as large as the one before: a portrait is often shown much smaller than it came.
    private void ReadRound(Action<int, int, int, nint> level)
    {
        using SKImage whole = SKImage.FromEncodedData(_file) ?? throw new InvalidDataException($"{_file} is no picture any more");
        float side = Math.Min(whole.Width, whole.Height);
        var middle = SKRect.Create((whole.Width - side) / 2, (whole.Height - side) / 2, side, side);
        for (int number = 0, size = Width; size > 0; number++, size /= 2)
        {
            using var bitmap = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
            using (var canvas = new SKCanvas(bitmap))
            {
                canvas.Clear(SKColors.Transparent);
                var frame = SKRect.Create(size, size);
                canvas.ClipRoundRect(new SKRoundRect(frame, size / 2f), antialias: true);
                canvas.DrawImage(whole, middle, frame, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            }
            level(number, size, size, bitmap.GetPixels());
        }
    }
}
