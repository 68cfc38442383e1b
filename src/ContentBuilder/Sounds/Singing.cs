/*
 * Makes a sustained tone from a row of harmonics plus filtered noise, shaped by an envelope. Play
 * sets pitch and the wanted strength of each harmonic every 16 samples, and moves the actual
 * strengths there smoothly in between. When the instrument names vowels, Resonance weighs the
 * harmonics by the mouth's shape; otherwise they come from its "harm" table.
 */
namespace ContentBuilder.Sounds;

/// <summary>What sounds as long as it gets air: ocarina, whistle, animal voices; also drops and soft low thumps.</summary>
public static class Singing
{
    /// <summary>Three resonances (hertz, decibel) of a small mouth for each vowel.</summary>
    private static readonly Dictionary<char, double[]> Mouth = new()
    {
        ['a'] = [950, 0, 1500, -5, 3000, -18],
        ['e'] = [600, 0, 2300, -9, 3200, -16],
        ['i'] = [380, 0, 2700, -14, 3500, -17],
        ['o'] = [560, 0, 980, -6, 2900, -28],
        ['u'] = [400, 0, 850, -12, 2700, -34],
        ['m'] = [300, -4, 1100, -26, 2500, -36],
    };

    public static double[] Play(Note note, Dice dice)
    {
        Instrument i = note.Instrument;
        // Filled with the envelope, then overwritten sample by sample: whatever needs the envelope
        // must read sound[n] before the last step of its turn.
        double[] sound = Envelope.Of(note), bend = i.Curve("bend");
        double[][] vowels = [.. i.Text("vowel").Split('>', StringSplitOptions.RemoveEmptyEntries).Select(v => Mouth[v[0]])];
        double[] harmonics = vowels.Length > 0 ? new double[24] : [.. i.Table("harm").Select(h => Sample.Gain(h[0]))];
        double[] now = new double[harmonics.Length], aim = new double[harmonics.Length];
        double breath = Sample.Gain(i["breath"]), vibrato = i["vibrato"] / 100, loud = Math.Pow(note.Strength, 1.3);
        // The mouth shrinks as the pitch rises: an octave above 72, size is 1.26, and the
        // resonance of "a" at 950 hertz moves to about 1197.
        double length = note.Length * Sample.Rate, size = Math.Pow(2, (note.Pitch - 72) / 36), wave = 5 + dice.Next();
        // The note slides up from as much as .35 semitones below; an attack of .02 gives .14. The
        // lower bound keeps the division by rise from meeting zero.
        double rise = Math.Max(.004, i["attack"]), scoop = Math.Min(.35, rise * 7);
        double phase = 0, drift = 0, hertz = 0;
        var air = new BandFilter(1.2);
        for (int n = 0; n < sound.Length; n++)
        {
            double seconds = (double)n / Sample.Rate;
            if (n % 16 == 0)
            {
                drift += (dice.Stray(vibrato * 5) - drift) * .015;
                // Vibrato sets in after .12 seconds and is full at .37.
                double shake = vibrato * Math.Clamp((seconds - .12) / .25, 0, 1) * Math.Sin(2 * Math.PI * wave * seconds);
                hertz = Pitch.Hertz(note.Pitch + Instrument.At(bend, n / length) + shake + drift
                    - scoop * Math.Exp(-seconds / rise));
                air.Tune(hertz * 2.5);
                for (int k = 0; k < aim.Length; k++) // sound[n] is still the envelope: what is softer is also duller
                    aim[k] = (k + 1) * hertz > 14000 ? 0
                        : Math.Pow(note.Strength * sound[n] + .01, .8 * Math.Log2(k + 1))
                            * (vowels.Length == 0 ? harmonics[k]
                                : Resonance(vowels, n / length, (k + 1) * hertz / size) * Math.Pow(k + 1, -.7));
            }
            // Summed up rather than worked out from the time, so the wave doesn't jump when hertz
            // changes.
            phase += 2 * Math.PI * hertz / Sample.Rate;
            // Each further harmonic follows from the two before it, sin((k+1)p) = 2 cos(p) sin(kp)
            // - sin((k-1)p), which spares a sine for each.
            double twice = 2 * Math.Cos(phase), sine = Math.Sin(phase), before = 0, sum = 0;
            for (int k = 0; k < now.Length; k++)
            {
                // Closes 1.5% of the gap per sample; taking aim at once would click at every
                // sixteenth.
                sum += sine * (now[k] += (aim[k] - now[k]) * .015);
                (before, sine) = (sine, twice * sine - before);
            }
            double hiss = air.Next(dice.Noise()) * breath * (1 + 2 * Math.Exp(-seconds / .03));
            sound[n] *= (sum + hiss) * loud * (1 + drift);
        }
        return sound;
    }

    private static double Resonance(double[][] vowels, double x, double hertz)
    {
        double sum = .01;
        for (int f = 0; f < 6; f += 2)
        {
            double middle = Instrument.At([.. vowels.Select(v => v[f])], x);
            double level = Instrument.At([.. vowels.Select(v => v[f + 1])], x);
            // At 950 hertz the half width is 185, so a harmonic at 1135 gets half of that
            // resonance's gain.
            double off = (hertz - middle) / (90 + .1 * middle);
            sum += Sample.Gain(level) / (1 + off * off);
        }
        return sum;
    }
}
