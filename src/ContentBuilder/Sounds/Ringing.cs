using System.Runtime.Intrinsics;

namespace ContentBuilder.Sounds;

/// <summary>
/// What rings after one push: bars, tines, bells, wood, strings. Every partial is a resonator. The mallet or finger is
/// one soft push with a little noise; a harder one is shorter, and therefore brighter, as on the real thing.
/// </summary>
public static class Ringing
{
    private readonly record struct Mode(double Hertz, double Gain, double Seconds);

    public static double[] Play(Note note, Dice dice)
    {
        Instrument i = note.Instrument;
        double hertz = Pitch.Hertz(note.Pitch), shorter = Math.Pow(2, -i["fall"] * Math.Log2(hertz / 523.25));
        List<Mode> modes = [];
        foreach (double[] m in i.Source == "plucked" ? StringModes(i, hertz) : i.Table("modes"))
            modes.Add(new Mode(
                m[0] * hertz * (1 + dice.Stray(.0006)),
                Sample.Gain(m[1] + dice.Stray(m[0] > 1.5 ? 2 : .3)),
                m[2] * shorter));
        foreach (double[] b in i.Table("body"))
            modes.Add(new Mode(b[0] * (1 + dice.Stray(.02)), Sample.Gain(b[1]), b[2]));

        var (push, click) = Push(note, hertz, dice);
        double[] sound = new double[push.Length + (int)(modes.Max(m => m.Seconds) * 1.2 * Sample.Rate)];
        click.CopyTo(sound, 0);
        foreach (Mode[] four in modes.Where(m => m.Hertz < 16000).OrderBy(m => m.Seconds).Chunk(4))
            Ring(sound, push, four);
        double release = i["release"] * Sample.Rate;
        for (int n = (int)(note.Length * Sample.Rate), k = 0; release > 0 && n < sound.Length; n++, k++)
            sound[n] *= Math.Pow(.001, k / release);
        return sound;
    }

    /// <summary>
    /// A string pulled aside at <c>pick</c>: a partial is as strong as the string was bent there, and the higher it is
    /// the sooner it dies.
    /// </summary>
    private static IEnumerable<double[]> StringModes(Instrument i, double hertz)
    {
        for (int n = 1; n <= 28 && n * hertz < 12000; n++)
        {
            double decibel = Sample.Decibel(Math.Abs(Math.Sin(n * Math.PI * i["pick"])) / Math.Pow(n, .7) + 1e-4);
            double seconds = i.Table("modes")[0][2] / (1 + i["loss"] * (n * n - 1));
            yield return [n * (1 + .00004 * n * n), decibel, seconds];
            if (n <= 4) yield return [n * 1.0007, decibel - 10, seconds * 1.8];
        }
    }

    /// <summary>The force of the hit, which carries little above <c>mallet</c> hertz, and the knock heard directly.</summary>
    private static (double[] Push, double[] Click) Push(Note note, double hertz, Dice dice)
    {
        Instrument i = note.Instrument;
        double edge = i["mallet"] * Math.Pow(8, note.Strength - .8), span = Sample.Rate / (2 * Math.PI * edge);
        double knock = Sample.Gain(i["knock"]), smooth = 1 - Math.Exp(-1 / span);
        double loud = Math.Pow(note.Strength, 1.3) * (1 + hertz * hertz / (edge * edge));
        double[] push = new double[(int)(span * 14) + 2], click = new double[push.Length];
        double once = 0, twice = 0;
        for (int n = 0; n < push.Length; n++)
        {
            double fall = n / span * Math.Exp(-n / span), noise = dice.Noise() * fall * knock;
            push[n] = loud * (fall + noise * 2) / span;
            once += (noise - once) * smooth;
            twice += (once - twice) * smooth;
            click[n] = twice * note.Strength * 3;
        }
        return (push, click);
    }

    /// <summary>Four resonators swing side by side, which takes hardly longer than one.</summary>
    private static void Ring(double[] sound, double[] push, Mode[] four)
    {
        double[] a1 = new double[4], a2 = new double[4], input = new double[4];
        for (int k = 0; k < four.Length; k++)
        {
            double angle = 2 * Math.PI * four[k].Hertz / Sample.Rate;
            double radius = Math.Pow(.001, 1 / (four[k].Seconds * Sample.Rate));
            (a1[k], a2[k], input[k]) = (2 * radius * Math.Cos(angle), radius * radius, four[k].Gain * Math.Sin(angle));
        }
        Vector256<double> grow = Vector256.Create(a1), shrink = Vector256.Create(a2), touch = Vector256.Create(input);
        Vector256<double> y1 = default, y2 = default;
        int end = Math.Min(sound.Length, push.Length + (int)(four[^1].Seconds * 1.2 * Sample.Rate));
        for (int n = 0; n < end; n++)
        {
            var y = grow * y1 - shrink * y2;
            if (n < push.Length) y += touch * push[n];
            (y2, y1) = (y1, y);
            sound[n] += Vector256.Sum(y);
        }
    }
}
