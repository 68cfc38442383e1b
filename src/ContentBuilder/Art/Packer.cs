namespace ContentBuilder.Art;

/// <summary>Finds places for rectangles on pages: each goes where the skyline of those before it is lowest.</summary>
public sealed class Packer(int width, int height)
{
    private readonly List<int[]> _skylines = [];

    /// <summary>The page and the upper left corner of a rectangle; larger ones should come first.</summary>
    public Spot Place(int w, int h)
    {
        for (int page = 0; page < _skylines.Count; page++)
            if (Lowest(_skylines[page], w, h) is { } place)
                return new(page, place.X, place.Y);
        _skylines.Add(new int[Math.Max(width, w) / Step]);
        Raise(_skylines[^1], 0, w, h);
        return new(_skylines.Count - 1, 0, 0);
    }

    /// <summary>The size that a page needs for what lies on it.</summary>
    public (int Width, int Height) Size(int page) =>
        ((Array.FindLastIndex(_skylines[page], top => top > 0) + 1) * Step, _skylines[page].Max());

    // Rectangles are multiples of this, so that they stay apart in the smaller copies of the page.
    public const int Step = 1 << (Host.AtlasPage.Levels - 1);

    private (int X, int Y)? Lowest(int[] skyline, int w, int h)
    {
        (int X, int Y)? best = null;
        for (int x = 0; x + w / Step <= skyline.Length; x++)
        {
            int y = 0;
            for (int i = 0; i < w / Step; i++) y = Math.Max(y, skyline[x + i]);
            if (y + h <= height && (best is null || y < best.Value.Y)) best = (x * Step, y);
        }
        if (best is { } place) Raise(skyline, place.X, w, place.Y + h);
        return best;
    }

    private static void Raise(int[] skyline, int x, int w, int top) => Array.Fill(skyline, top, x / Step, w / Step);
}

/// <summary>The upper left corner of a place on a page.</summary>
public readonly record struct Spot(int Page, int X, int Y);
