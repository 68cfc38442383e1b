using Host;

namespace ContentBuilder.Art;

/// <summary>The pixels of one atlas page with its smaller copies, while it is put together.</summary>
public sealed class Sheet(int width, int height)
{
    /// <summary>Room round each picture, filled with its edge: what a blurred look-up may reach in the smallest copy.</summary>
    public const int Margin = Packer.Step;

    private readonly byte[] _pixels = new byte[new AtlasPage("", width, height).Length];

    public byte[] Pixels => _pixels;

    public void Put(byte[] picture, int w, int h, int left, int top)
    {
        for (int y = -Margin; y < h + Margin; y++)
        {
            int source = Math.Clamp(y, 0, h - 1) * w * 4, target = ((top + y) * width + left) * 4;
            picture.AsSpan(source, w * 4).CopyTo(_pixels.AsSpan(target));
            for (int x = 1; x <= Margin; x++)
            {
                picture.AsSpan(source, 4).CopyTo(_pixels.AsSpan(target - x * 4));
                picture.AsSpan(source + (w - 1) * 4, 4).CopyTo(_pixels.AsSpan(target + (w + x - 1) * 4));
            }
        }
    }

    /// <summary>Fills the smaller copies, each pixel the mean of four.</summary>
    public void Shrink()
    {
        int from = 0;
        for (int level = 1; level < AtlasPage.Levels; level++)
        {
            int wide = (width >> (level - 1)) * 4, w = width >> level, h = height >> level;
            int source = from, target = from += wide * (height >> (level - 1));
            Parallel.For(0, h, y =>
            {
                for (int x = 0; x < w; x++)
                    for (int c = 0; c < 4; c++)
                    {
                        int i = source + 2 * y * wide + x * 8 + c;
                        int sum = _pixels[i] + _pixels[i + 4] + _pixels[i + wide] + _pixels[i + wide + 4];
                        _pixels[target + (y * w + x) * 4 + c] = (byte)((sum + 2) / 4);
                    }
            });
        }
    }
}
