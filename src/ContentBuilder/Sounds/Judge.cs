namespace ContentBuilder.Sounds;

/// <summary>
/// Refuses a sound that would hurt: too sharp, too shrill, too loud or soft, with a click or with notes that rub.
/// </summary>
public static class Judge
{
    public static void Check(Mix mix, Score score, Recipe recipe)
    {
        double[][] sides = [mix.Left, mix.Right];
        bool loops = recipe.Loops && score.Length > 0;
        double loudness = Meter.Loudness(sides, loops), glare = Meter.Glare(mix.Left), click = Click(mix, loops);

        if (mix.Peak > 0)
            Refuse($"the touch is {mix.Peak:0.0} dB too sharp: make knock or mallet softer, or loud 2 lower");
        if (Math.Abs(loudness - recipe["loud"]) > .7)
            Refuse($"it has {loudness:0.0} LUFS in place of {recipe["loud"]}");
        if (glare > -7)
            Refuse($"it is shrill ({glare:0} dB between 2 and 5 kHz): choose lower notes or a lower band");
        if (click > -40)
            Refuse($"it {(loops ? "closes" : "starts or ends")} with a click of {click:0} dB");
        if (Clashes(score).FirstOrDefault() is string clash)
            Refuse($"notes rub: {clash}");

        void Refuse(string why) => throw new RecipeFault(recipe.LineOf("loud"), $"{score.Name}: {why}");
    }

    /// <summary>The jump at the start, at the end or, in a loop, from the end to the start, in decibel.</summary>
    private static double Click(Mix mix, bool loops)
    {
        double worst = 1e-9;
        foreach (double[] side in (double[][])[mix.Left, mix.Right])
            worst = Math.Max(worst,
                loops ? Math.Abs(2 * side[^1] - side[^2] - side[0]) : Math.Max(Math.Abs(side[0]), Math.Abs(side[^1])));
        return Sample.Decibel(worst);
    }

    /// <summary>A semitone or a minor ninth held together for a while. Effects have no such notes.</summary>
    private static IEnumerable<string> Clashes(Score score)
    {
        if (score.Length == 0) yield break;
        Note[] notes = [.. score.Notes.Where(n => n.Instrument.Source != "noise" && n.Instrument["cloud"] == 1)];
        foreach (Note a in notes)
            foreach (Note b in notes)
                if (b.Length > .15 && b.Start >= a.Start && b.Start < a.Start + a.Length - .15
                    && Math.Abs(Math.Round(a.Pitch) - Math.Round(b.Pitch)) is 1 or 13)
                    yield return $"{a.Instrument.Name} and {b.Instrument.Name} at {b.Start:0.0} s";
    }
}
