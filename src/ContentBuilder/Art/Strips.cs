using System.Numerics;
using Host;

namespace ContentBuilder.Art;

/// <summary>Finds out which rectangles of a large picture hold everything that can be seen of it: the game draws no more than these.</summary>
public static class Strips
{
    // Goes up when the same pixels shall give other rectangles.
    public const int Version = 1;

    // All in pixels of the picture. What is smoothed on the screen takes in some pixels around it.
    private const int Height = 32, Edge = 8;

    /// <summary>Pixels that are sooner drawn for nothing than one more rectangle.</summary>
    private const int Price = 4096;

    /// <summary>Is a picture of this size worth a search?</summary>
    public static bool Pays(int width, int height) => width * height > 8 * Price;

    /// <summary>The rectangles from top to bottom, none when the whole picture is as good; pixels are those of the brush.</summary>
    public static Bounds[] Find(ReadOnlySpan<byte> pixels, int width, int height)
    {
        var strips = new List<Bounds>();
        for (int top = 0; top < height; top += Height)
        {
            int bottom = Math.Min(top + Height, height), left = width, right = 0;
            for (int y = Math.Max(0, top - Edge); y < Math.Min(height, bottom + Edge); y++)
                for (int x = 0; x < width; x++)
                    if (pixels[(y * width + x) * 4 + 3] != 0) (left, right) = (Math.Min(left, x), Math.Max(right, x + 1));
            if (left < right) Add(strips, new(new(Math.Max(0, left - Edge), top), new(Math.Min(width, right + Edge), bottom)));
        }
        return strips.Sum(Area) + Price * strips.Count < width * height ? [.. strips] : [];
    }

    private static void Add(List<Bounds> strips, Bounds next)
    {
        if (strips.Count > 0 && strips[^1].Max.Y == next.Min.Y && strips[^1].With(next) is var both && Area(both) - Area(strips[^1]) - Area(next) < Price)
            strips[^1] = both;
        else
            strips.Add(next);
    }

    private static float Area(Bounds strip) => strip.Size.X * strip.Size.Y;
}
