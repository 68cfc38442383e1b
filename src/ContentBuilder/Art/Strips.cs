using Host;

namespace ContentBuilder.Art;

/// <summary>Finds the rectangles of a large picture that hold all that can be seen of it: the game draws only these.</summary>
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

    /// <summary>The rectangles from top to bottom, none when the whole picture is as good. The brush gives the pixels.</summary>
    public static Bounds[] Find(ReadOnlySpan<byte> pixels, int width, int height)
    {
        var strips = new List<Bounds>();
        for (int top = 0; top < height; top += Height)
        {
            int bottom = Math.Min(top + Height, height);
            var (left, right) = Sides(pixels, width, Math.Max(0, top - Edge), Math.Min(height, bottom + Edge));
            if (left < right) Add(strips, new(new(Math.Max(0, left - Edge), top), new(Math.Min(width, right + Edge), bottom)));
        }
        float cost = strips.Sum(strip => strip.Area + Price);
        return cost < width * height ? [.. strips] : [];
    }

    /// <summary>How far to the left and right something can be seen in these rows.</summary>
    private static (int Left, int Right) Sides(ReadOnlySpan<byte> pixels, int width, int top, int bottom)
    {
        int left = width, right = 0;
        for (int y = top; y < bottom; y++)
            for (int x = 0; x < width; x++)
            {
                byte alpha = pixels[(y * width + x) * 4 + 3];
                if (alpha != 0) (left, right) = (Math.Min(left, x), Math.Max(right, x + 1));
            }
        return (left, right);
    }

    /// <summary>Adds a strip, or lets the one above it grow where that is cheaper.</summary>
    private static void Add(List<Bounds> strips, Bounds next)
    {
        bool joins = strips.Count > 0 && strips[^1].Max.Y == next.Min.Y && strips[^1].WasteWith(next) < Price;
        if (joins) strips[^1] = strips[^1].With(next);
        else strips.Add(next);
    }
}
