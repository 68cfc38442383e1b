namespace ContentBuilder.Sounds;

/// <summary>The clearing between the trees in which everything sounds: a few early echoes, then a short soft tail.</summary>
public static class Room
{
    private static readonly int[] Lengths = [1153, 1327, 1559, 1801, 2017, 2269, 2503, 2843];
    private static readonly int[] Echoes = [331, 467, 701, 877, 1103, 1409];
    private static readonly double[] EchoLeft = [.50, .16, .36, .12, .26, .10], EchoRight = [.18, .46, .20, .38, .10, .28];

    /// <summary>
    /// Adds to both sides what the trees send back of <paramref name="sent"/>; it dies away in <paramref name="seconds"/>.
    /// </summary>
    public static void Add(ReadOnlySpan<double> sent, double[] left, double[] right, double seconds)
    {
        double[][] lines = [.. Lengths.Select(l => new double[l])];
        double[] keep = [.. Lengths.Select(l => Math.Pow(.001, l / (seconds * Sample.Rate)))];
        double[] dull = new double[8], ends = new double[8];
        int[] at = new int[8];
        double air = 0;
        for (int n = 0; n < sent.Length; n++)
        {
            for (int e = 0; e < Echoes.Length && n >= Echoes[e]; e++)
            {
                left[n] += sent[n - Echoes[e]] * EchoLeft[e];
                right[n] += sent[n - Echoes[e]] * EchoRight[e];
            }
            air += (sent[n] - air) * .5;
            double sum = 0;
            for (int i = 0; i < 8; i++)
            {
                dull[i] += (lines[i][at[i]] - dull[i]) * .62;
                sum += ends[i] = dull[i] * keep[i];
            }
            for (int i = 0; i < 8; i++)
            {
                lines[i][at[i]] = ends[i] - sum / 4 + (i % 2 == 0 ? air : -air) * .35;
                at[i] = at[i] + 1 == Lengths[i] ? 0 : at[i] + 1;
            }
            left[n] += ends[0] - ends[2] + ends[4] - ends[6];
            right[n] += ends[1] - ends[3] + ends[5] - ends[7];
        }
    }
}
