namespace ClientCore;

/// <summary>The way of what jumps over the board: up first, across high above it, and down; straight within a column.</summary>
public static class Arc
{
    private const int High = 3;

    public static Bezier Between(Vector3 start, Vector3 end)
    {
        float top = IsHigh(start, end)
            ? end.Y
            : Math.Max(start.Y, end.Y) + Constants.gap * Math.Max(High, Math.Abs(end.X - start.X));
        if (IsUpright(start, end)) top = (start.Y + end.Y) / 2;
        return new(start, new(start.X, top, 0), new(end.X, top, 0), end);
    }

    /// <summary>The degrees that whoever sets out upwards turns until it comes down.</summary>
    public static float Turn(Vector3 start, Vector3 end)
    {
        if (IsUpright(start, end)) return end.Y > start.Y ? 0 : 180;
        float degrees = IsHigh(start, end) ? 90 : 180;
        return end.X > start.X ? -degrees : degrees;
    }

    // The end lies so far above that the way comes in from the side.
    private static bool IsHigh(Vector3 start, Vector3 end) => end.Y - start.Y > High * Constants.gap;

    private static bool IsUpright(Vector3 start, Vector3 end) => Math.Abs(start.X - end.X) < 0.01f;
}
