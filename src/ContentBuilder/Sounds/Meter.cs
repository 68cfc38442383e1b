namespace ContentBuilder.Sounds;

/// <summary>Measures a sound as an ear would judge it.</summary>
public static class Meter
{
    /// <summary>Loudness in LUFS after ITU-R BS.1770: of a whole loop, or the loudest 400 ms of an effect.</summary>
    public static double Loudness(double[][] sides, bool whole)
    {
        const int Tenth = Sample.Rate / 10;
        double[] tenths = new double[Math.Max(4, sides[0].Length / Tenth + 1)];
        foreach (double[] side in sides)
        {
            double a = 0, b = 0, c = 0, d = 0;
            for (int n = 0; n < side.Length; n++)
            {
                double bright = 1.53084123 * side[n] + a; // the head makes highs louder
                a = -2.650979995 * side[n] + 1.663655113 * bright + b;
                b = 1.16907908 * side[n] - .712595428 * bright;
                double heard = bright + c; // and the ear hardly hears the lowest lows
                c = -2 * bright + 1.9891696736 * heard + d;
                d = bright - .9891990358 * heard;
                tenths[n / Tenth] += heard * heard;
            }
        }
        double[] blocks = [.. Enumerable.Range(0, tenths.Length - 3).Select(k => Level(tenths[k..(k + 4)].Sum() / (4 * Tenth)))];
        return whole ? Mean(blocks, Mean(blocks, -70) - 10) : blocks.Max();
    }

    /// <summary>The share of the energy between 2 and 5 kHz, where the ear tires first, in decibel.</summary>
    public static double Glare(double[] side)
    {
        var filter = new BandFilter(1.3);
        filter.Tune(3160);
        return 10 * Math.Log10(side.Sum(s => Math.Pow(filter.Next(s), 2)) / side.Sum(s => s * s));
    }

    private static double Level(double power) => -.691 + 10 * Math.Log10(power + 1e-12);

    private static double Mean(double[] blocks, double above) =>
        Level(blocks.Where(b => b > above).Select(b => Math.Pow(10, (b + .691) / 10)).DefaultIfEmpty().Average());
}
