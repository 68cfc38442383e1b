using System.Runtime.InteropServices;
using Host;
using SkiaSharp;

namespace HostTests;

public sealed class FileTextureTests : IDisposable
{
    private readonly string _file = Path.GetTempFileName();

    public void Dispose() => File.Delete(_file);

    [Fact]
    public void A_picture_file_is_read_in_its_own_size_with_colours_multiplied_by_alpha()
    {
        using (var bitmap = new SKBitmap(3, 2, SKColorType.Rgba8888, SKAlphaType.Unpremul))
        {
            bitmap.Erase(new SKColor(200, 100, 0, 128));
            using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
            File.WriteAllBytes(_file, png.ToArray());
        }
        var frame = FileTexture.Open(_file)!;
        Assert.Equal(new(3, 2), frame.Size);
        byte[] pixels = new byte[24];
        frame.Page.Read((_, _, _, data) => Marshal.Copy(data, pixels, 0, pixels.Length));
        Assert.Equal([100, 50, 0, 128], pixels[20..]);
    }

    [Fact]
    public void What_is_no_picture_gives_none()
    {
        File.WriteAllText(_file, "<html>not found</html>");
        Assert.Null(FileTexture.Open(_file));
        Assert.Null(FileTexture.Open(_file + ".missing"));
        Assert.Null(FileTexture.Open(""));
    }
}
