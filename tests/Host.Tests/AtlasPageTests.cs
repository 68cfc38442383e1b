/*
 * Packs the pixels of a page into a temporary file and reads them back level by level, whole and
 * damaged.
 */
using System.Runtime.InteropServices;
using Host;

namespace HostTests;

public sealed class AtlasPageTests : IDisposable
{
    private readonly AtlasPage _page = new(Path.GetTempFileName(), 600, 500);

    public void Dispose() => File.Delete(_page.File);

    private byte[] Packed()
    {
        byte[] pixels = new byte[_page.Length];
        // Half noise and half zeros gives the packing both hard and easy data; the fixed seed
        // repeats the same bytes.
        new Random(1).NextBytes(pixels.AsSpan(0, pixels.Length / 2));
        File.WriteAllBytes(_page.File, _page.Pack(pixels));
        return pixels;
    }

    [Fact]
    public void A_page_comes_back_to_the_pixel()
    {
        byte[] pixels = Packed(), read = new byte[pixels.Length];
        int place = 0;
        _page.Read((level, width, height, first) =>
        {
            // Each level halves both sides, so level 1 is 300 by 250, at four bytes a pixel.
            Assert.Equal((600 >> level, 500 >> level), (width, height));
            Marshal.Copy(first, read, place, width * height * 4);
            place += width * height * 4;
        });
        Assert.Equal(pixels, read);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(60)]
    [InlineData(-1)]
    public void A_damaged_page_says_so(int place)
    {
        Packed();
        byte[] file = File.ReadAllBytes(_page.File);
        // -1 stands for a file cut short by 1000 bytes.
        if (place < 0) file = file[..^1000];
        else file.AsSpan(place, 200).Fill(0xFF);
        File.WriteAllBytes(_page.File, file);
        Assert.Throws<InvalidDataException>(() => _page.Read((_, _, _, _) => { }));
    }
}
