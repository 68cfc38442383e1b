namespace ContentBuilder.Sounds;

/// <summary>
/// Loudness of a held sound: it swells for <c>attack</c> seconds, fades for <c>release</c> after the note's end and,
/// with a <c>decay</c>, falls by 60 dB in that time. With a decay and no release it rings out however short the note is.
/// </summary>
public static class Envelope
{
    public static double[] Of(Note note)
    {
        Instrument i = note.Instrument;
        double attack = Math.Max(.001, i["attack"]), release = Math.Max(.02, i["release"]), decay = i["decay"];
        double end = decay > 0 && i["release"] == 0 ? decay : note.Length;
        double[] loudness = new double[(int)((end + release) * Sample.Rate)];
        for (int n = 0; n < loudness.Length; n++)
        {
            double t = (double)n / Sample.Rate;
            loudness[n] = Ease(t / attack) * Ease(1 - (t - end) / release) * (decay > 0 ? Math.Pow(.001, t / decay) : 1);
        }
        return loudness;
    }

    private static double Ease(double x) => x <= 0 ? 0 : x >= 1 ? 1 : .5 - .5 * Math.Cos(Math.PI * x);
}
