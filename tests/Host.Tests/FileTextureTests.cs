/*
 * Checks how FileTexture turns a picture file into a PictureFrame. Each test writes its own
 * content into a temporary file, opens it, and looks at the pixels that Page.Read hands to a
 * callback, level by level. The file belongs to one test object and is deleted in Dispose.
 */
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
            // The file keeps colour and alpha apart, so the multiplying has to happen on reading:
            // 200 * 128 / 255 is 100, and 100 * 128 / 255 is 50.
            bitmap.Erase(new SKColor(200, 100, 0, 128));
            using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
            File.WriteAllBytes(_file, png.ToArray());
        }
        var frame = FileTexture.Open(_file)!;
        Assert.Equal(new(3, 2), frame.Size);
        byte[] pixels = new byte[24];
        frame.Page.Read((_, _, _, data) => Marshal.Copy(data, pixels, 0, pixels.Length));
        // The last of six pixels, four bytes each.
        Assert.Equal([100, 50, 0, 128], pixels[20..]);
    }

    [Fact]
    public void A_round_picture_is_the_middle_of_the_file_in_sizes_that_halve()
    {
        using (var bitmap = new SKBitmap(60, 40, SKColorType.Rgba8888, SKAlphaType.Premul))
        {
            bitmap.Erase(SKColors.Red);
            // The green square begins at (60 - 40) / 2 = 10. A cut in any other place would bring
            // red to the left or right edge.
            bitmap.Erase(SKColors.Lime, SKRectI.Create(10, 0, 40, 40));
            using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
            File.WriteAllBytes(_file, png.ToArray());
        }
        PictureFrame frame = FileTexture.Open(_file, isRound: true)!;
        Assert.Equal(new(40, 40), frame.Size);
        List<int> sizes = [];
        frame.Page.Read((level, width, height, data) =>
        {
            Assert.Equal((sizes.Count, width), (level, height));
            sizes.Add(width);
            if (level > 0) return;
            // A whole pixel is read as one number. Green with full alpha is the same whether red
            // or blue comes first.
            int At(int x, int y) => Marshal.ReadInt32(data, (y * width + x) * 4);
            // The corners lie outside the circle and must be empty; the points below lie just
            // within its edge.
            Assert.Equal([0, 0, 0, 0], [At(1, 1), At(38, 1), At(1, 38), At(38, 38)]);
            Assert.All([At(20, 20), At(2, 20), At(37, 20), At(20, 2)], pixel => Assert.Equal(unchecked((int)0xFF00FF00), pixel));
        });
        // Halves are rounded down, so 5 is followed by 2, and the last level is a single pixel.
        Assert.Equal([40, 20, 10, 5, 2, 1], sizes);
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
