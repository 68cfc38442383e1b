/*
 * Prints one line of measurements for each sound of the chosen recipes. Print reads the band
 * first, because the recipes need its instruments, and gives up without it; then Line scores and
 * mixes each sound afresh. Both steps run through SoundKind.Guarded, so a faulty sound is recorded
 * in the workshop and the rest still print.
 */
namespace ContentBuilder.Sounds;

/// <summary>Tells in numbers how sounds sound, for those who write recipes.</summary>
public static class Report
{
    /// <summary>Measures the sounds whose names begin with one of <paramref name="names"/>.</summary>
    public static void Print(Workshop workshop, string[] names)
    {
        string band = Path.Combine(workshop.Source, "sounds", "instruments.txt");
        if (SoundKind.Read(workshop, band, new Dictionary<string, Instrument>()) is not { } all) return;
        foreach (string file in workshop.Files("sounds", "*.txt").Concat(workshop.Files("music", "*.txt")))
        {
            if (file == band || !names.Any(Path.GetFileNameWithoutExtension(file).StartsWith)) continue;
            if (SoundKind.Read(workshop, file, all.Instruments) is not { } recipe) continue;
            // Counted from 1, as Score expects: it takes Roots[file - 1].
            for (int number = 1; number <= recipe.Roots.Length; number++)
                if (SoundKind.Guarded(workshop, file, () => Line(new Score(recipe, number), recipe)) is { } line)
                    Console.WriteLine(line);
        }
    }

    private static string Line(Score score, Recipe recipe)
    {
        // The LUFS figure is the recipe's own setting, while length, peak and glare are taken from
        // the mix.
        var mix = Mix.Of(score, recipe);
        return $"{score.Name,-16}{mix.Seconds,6:0.00} s  {recipe["loud"],3} LUFS  peak {mix.Peak,5:0.0}  "
            + $"glare {Meter.Glare(mix.Left),3:0}  "
            + string.Join(", ", Mix.Balance(score, recipe).Select(b => $"{b.Instrument} {b.Loudness:0}"));
    }
}
