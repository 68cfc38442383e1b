namespace Host;

/// <summary>
/// Turns the picture of a letter into distances from its outline, so that one small picture serves every size and every
/// width of outline. Each row, then each column, takes the lowest of the parabolas that its points throw.
/// </summary>
internal static class DistanceField
{
    private const float Far = 1e10f;

    /// <summary>
    /// Replaces coverage (0 to 255) by distance: 128 on the outline, more inside, 255 or 0 at
    /// <paramref name="reach"/> pixels.
    /// </summary>
    public static void Make(Span<byte> pixels, int width, int height, float reach)
    {
        var outside = new float[pixels.Length];
        var inside = new float[pixels.Length];
        for (int i = 0; i < pixels.Length; i++)
        {
            // A pixel that the outline crosses tells by its coverage how far away the outline runs.
            float off = 0.5f - pixels[i] / 255f;
            outside[i] = pixels[i] == 0 ? Far : off > 0 ? off * off : 0;
            inside[i] = pixels[i] == 255 ? Far : off < 0 ? off * off : 0;
        }
        Spread(outside, width, height);
        Spread(inside, width, height);
        for (int i = 0; i < pixels.Length; i++)
        {
            float distance = MathF.Sqrt(inside[i]) - MathF.Sqrt(outside[i]);
            pixels[i] = (byte)Math.Clamp(127.5f + distance / reach * 127.5f, 0, 255);
        }
    }

    private static void Spread(float[] squares, int width, int height)
    {
        int longest = Math.Max(width, height);
        var line = new float[longest];
        var vertices = new int[longest];
        var limits = new float[longest + 1];
        for (int y = 0; y < height; y++) Lower(squares, y * width, 1, width, line, vertices, limits);
        for (int x = 0; x < width; x++) Lower(squares, x, width, height, line, vertices, limits);
    }

    private static void Lower(float[] squares, int start, int step, int count, float[] line, int[] vertices, float[] limits)
    {
        for (int i = 0; i < count; i++) line[i] = squares[start + i * step];
        int last = 0;
        vertices[0] = 0;
        limits[0] = float.NegativeInfinity;
        limits[1] = float.PositiveInfinity;
        for (int i = 1; i < count; i++)
        {
            float meet = Meet(line, vertices[last], i);
            while (meet <= limits[last]) meet = Meet(line, vertices[--last], i);
            vertices[++last] = i;
            limits[last] = meet;
            limits[last + 1] = float.PositiveInfinity;
        }
        for (int i = 0, k = 0; i < count; i++)
        {
            while (limits[k + 1] < i) k++;
            int away = i - vertices[k];
            squares[start + i * step] = away * away + line[vertices[k]];
        }
    }

    private static float Meet(float[] line, int a, int b) => (line[b] - line[a] + b * b - a * a) / (2 * (b - a));
}
