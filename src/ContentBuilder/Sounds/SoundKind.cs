using System.Collections.Concurrent;
using System.Security.Cryptography;
using Host;

namespace ContentBuilder.Sounds;

/// <summary>Recipes become sounds: effects from content/sounds, loops from content/music.</summary>
public sealed class SoundKind : IKind
{
    private const string Folder = "Audio";

    /// <summary>Seconds: effects up to this length are kept as they are played, so that the first tap is heard at once.</summary>
    private const double LongestPlain = .5;

    public string Name => "sounds";

    public void Build(Workshop workshop)
    {
        var band = Read(workshop, Path.Combine(workshop.Source, "sounds", "instruments.txt"),
            new Dictionary<string, Instrument>());
        if (band == null) return;
        string[] music = workshop.Files("music", "*.txt"), effects = workshop.Files("sounds", "*.txt");
        var recipes = music.Concat(effects.Where(file => file != band.File))
            .Select(file => Read(workshop, file, band.Instruments)).OfType<Recipe>();
        var names = new ConcurrentBag<string>();
        // Without a limit all music would be begun at once. Each takes half a gigabyte, and others need some, too.
        int room = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 30);
        var limit = new ParallelOptions { MaxDegreeOfParallelism = Math.Clamp(room, 1, Environment.ProcessorCount) };
        Parallel.ForEach(recipes.SelectMany(recipe => Enumerable.Range(1, recipe.Roots.Length),
            (recipe, file) => (recipe, file)), limit, job =>
        {
            if (Guarded(workshop, job.recipe.File,
                () => Make(workshop, job.recipe, job.file, asMusic: music.Contains(job.recipe.File))) is { } name) names.Add(name);
        });
        if (workshop.Faults.Count == 0) CheckTable(workshop, [.. names]);
    }

    /// <summary>The table by which the game finds its sounds names only such as there are.</summary>
    private static void CheckTable(Workshop workshop, HashSet<string> names)
    {
        foreach (string file in workshop.Files("tables", "AudioFile.tab"))
            foreach (var (number, line) in File.ReadLines(file).Index().Skip(2))
                if (line.Split('\t') is [_, var name, ..] && !names.Contains(name))
                    workshop.Fault(file, number + 1, $"there is no sound '{name}'");
    }

    internal static Recipe? Read(Workshop workshop, string file, IReadOnlyDictionary<string, Instrument> band) =>
        Guarded(workshop, file, () => new Recipe(file, band));

    /// <summary>A fault in one recipe must not hide those in the others.</summary>
    internal static T? Guarded<T>(Workshop workshop, string file, Func<T> work) where T : class
    {
        try { return work(); }
        catch (RecipeFault fault) { workshop.Fault(file, fault.Line, fault.Message); }
        // Each value reads well, but together they make no sound.
        catch (Exception fault) when (fault is not (IOException or UnauthorizedAccessException))
        {
            workshop.Fault(file, 1, $"this can't be played: {fault.GetBaseException().Message}");
        }
        return null;
    }

    private static string Make(Workshop workshop, Recipe recipe, int file, bool asMusic)
    {
        var score = new Score(recipe, file);
        if (score.Notes.Count == 0) throw new RecipeFault(1, $"{score.Name} has no notes");
        string ingredients = $"{Renderer} {recipe["loud"]} {recipe["tail"]} {recipe.Loops} {asMusic} {score}";
        byte[] sound = workshop.Cached("sounds", ingredients, () =>
        {
            var mix = Mix.Of(score, recipe);
            Judge.Check(mix, score, recipe);
            return asMusic || mix.Seconds > LongestPlain ? OggFile.Of(mix) : WaveFile.Of(mix);
        });
        string ending = asMusic ? SoundClip.Music
            : sound.AsSpan().StartsWith("OggS"u8) ? SoundClip.PackedEffect
            : SoundClip.PlainEffect;
        workshop.Write($"{Folder}/{score.Name}{ending}", sound);
        return score.Name;
    }

    /// <summary>Sounds are made again when the code that makes them has changed.</summary>
    private static readonly string Renderer = HashOfCode();

    private static string HashOfCode()
    {
        var assembly = typeof(SoundKind).Assembly;
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (string name in assembly.GetManifestResourceNames().Where(n => n.StartsWith("code/Sounds/")).Order())
            using (var code = new BinaryReader(assembly.GetManifestResourceStream(name)!))
                hash.AppendData(code.ReadBytes((int)code.BaseStream.Length));
        return Convert.ToHexString(hash.GetHashAndReset());
    }
}
