namespace ContentBuilder.Sounds;

/// <summary>All notes of a score in two channels, with the room around them, the loop closed and the loudness set.</summary>
/// <param name="Peak">Highest level in decibel before it was softened: above 0 the touch is too sharp for this loudness.</param>
public sealed record Mix(double[] Left, double[] Right, double Peak)
{
    /// <summary>Seconds that any note may sound on after its end.</summary>
    private const double LongestRing = 10;

    public double Seconds => (double)Left.Length / Sample.Rate;

    public static Mix Of(Score score, Recipe recipe)
    {
        double[][] sides = Play(score, score.Notes, recipe);
        bool loops = Closes(score, recipe);
        double level = Sample.Gain(recipe["loud"] - Meter.Loudness(sides, loops)), peak = sides.Max(side => side.Max(Math.Abs));
        int end = loops ? sides[0].Length : sides.Max(side => Array.FindLastIndex(side, s => Math.Abs(s) > .0015 * peak));
        foreach (double[] side in sides)
            for (int n = 0; n < end; n++)
                side[n] = Soften(side[n] * level * (loops ? 1 : Math.Min(1, (end - n) / 400.0)));
        return new Mix(sides[0][..end], sides[1][..end], Sample.Decibel(peak * level));
    }

    /// <summary>How loud every instrument is against the whole, for balancing without ears.</summary>
    public static IEnumerable<(string Instrument, double Loudness)> Balance(Score score, Recipe recipe)
    {
        bool loops = Closes(score, recipe);
        double whole = Meter.Loudness(Play(score, score.Notes, recipe), loops);
        foreach (var notes in score.Notes.GroupBy(n => n.Instrument.Name))
            yield return (notes.Key, Meter.Loudness(Play(score, [.. notes], recipe), loops) - whole);
    }

    private static bool Closes(Score score, Recipe recipe) => recipe.Loops && score.Length > 0;

    private static double[][] Play(Score score, List<Note> notes, Recipe recipe)
    {
        int room = (int)((notes.Max(n => n.Start + n.Length) + LongestRing) * Sample.Rate), end = 0;
        double[] left = new double[room], right = new double[room], sent = new double[room];
        foreach (var some in notes.Index().Chunk(64)) // as many as fit into memory at once
        {
            double[][] sounds = new double[some.Length][];
            Parallel.For(0, some.Length, k => sounds[k] = some[k].Item.Play(new Dice($"{score.Name} {some[k].Index}")));
            for (int k = 0; k < some.Length; k++)
            {
                Note note = some[k].Item;
                Instrument i = note.Instrument;
                double side = Math.Clamp(i["pan"] + i["wide"] * (note.Pitch - 72) / 18, -.9, .9);
                double gain = Sample.Gain(i["gain"]), echo = gain * i["room"];
                double l = gain * Math.Cos((1 + side) * Math.PI / 4), r = gain * Math.Sin((1 + side) * Math.PI / 4);
                int at = (int)(note.Start * Sample.Rate);
                end = Math.Max(end, at + sounds[k].Length);
                foreach (double s in sounds[k])
                {
                    left[at] += s * l;
                    right[at] += s * r;
                    sent[at++] += s * echo;
                }
            }
        }
        end = Math.Min(room, end + (int)(recipe["tail"] * Sample.Rate));
        for (int n = 0; n < end; n += 2)
            sent[n] += 1e-12; // filters that fade into true silence become a hundred times slower
        Room.Add(sent.AsSpan(0, end), left, right, recipe["tail"]);
        int length = Closes(score, recipe) ? (int)(score.Length * Sample.Rate) : end;
        return [Finish(left.AsSpan(0, end), length), Finish(right.AsSpan(0, end), length)];
    }

    /// <summary>
    /// Takes out what lies below hearing. What rings on after a loop's end sounds over its beginning, so there is no seam.
    /// </summary>
    private static double[] Finish(ReadOnlySpan<double> side, int length)
    {
        double low = 0, lower = 0;
        double[] closed = new double[length];
        for (int n = 0; n < side.Length; n++)
        {
            low += (side[n] - low) * .004;
            lower += (side[n] - low - lower) * .004;
            closed[n % length] += side[n] - low - lower;
        }
        return closed;
    }

    /// <summary>Leaves everything below -6 dB as it is and rounds off what would pass -1.5 dB.</summary>
    private static double Soften(double s)
    {
        double over = (Math.Abs(s) - .5) / .34;
        return over <= 0 ? s : Math.Sign(s) * (.5 + .34 * Math.Tanh(over));
    }
}
