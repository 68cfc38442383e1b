using ClientCore;

namespace AudioEditor;

/// <summary>
/// Where a project keeps its sounds: a checkout of the game below "content", every other project below "Assets".
/// </summary>
public sealed record AudioProject(string Root)
{
    private static readonly string[] Endings = ["ogg", "mp3", "wav"];

    /// <summary>The checkout that the editor was started from.</summary>
    public static string Own => Path.GetFullPath(Path.Combine(Files.Shipped, "..", ".."));

    public string Tables => IsGame ? In("content/tables") : In("Assets/StreamingAssets/Table/Client");

    /// <summary>
    /// Where a save leaves the tables that it replaces; the game's content is built from all that lies beside its tables.
    /// </summary>
    public string Copies => IsGame ? In("build/copy") : In("Assets/StreamingAssets/Table/Client/copy");

    /// <summary>The groups of events.</summary>
    public string Groups => IsGame ? In("content/tables/event.txt") : In("Assets/Tools/audioEditor/event.txt");

    private bool IsGame => Directory.Exists(In("content/tables"));

    /// <summary>The names of all sounds that can be played: what the recipes make, or the files themselves.</summary>
    public List<string> SoundNames()
    {
        if (IsGame) return [.. Recipes("content/sounds").Concat(Recipes("content/music")).SelectMany(NamesOf)];
        string folder = In("Assets/Resources/Audio");
        return !Directory.Exists(folder) ? [] : [.. Directory.GetFiles(folder).Order(StringComparer.Ordinal)
            .Where(file => Endings.Any(ending => file.EndsWith(ending, StringComparison.Ordinal)))
            .Select(file => Path.GetFileNameWithoutExtension(file))];
    }

    private string In(string path) => PathUtils.CombinePath(Root, path);

    private IEnumerable<string> Recipes(string folder) => !Directory.Exists(In(folder)) ? []
        : Directory.GetFiles(In(folder), "*.txt", SearchOption.AllDirectories)
            .Where(file => Path.GetFileName(file) != "instruments.txt").Order(StringComparer.Ordinal);

    // "files 3" makes three sounds, "files C5 D5" one for each note.
    private static IEnumerable<string> NamesOf(string recipe)
    {
        string name = Path.GetFileNameWithoutExtension(recipe);
        string[] files = File.ReadLines(recipe).Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .LastOrDefault(words => words is ["files", _, ..]) ?? ["files", "1"];
        int count = int.TryParse(files[1], out int number) ? number : files.Length - 1;
        return count == 1 ? [name] : Enumerable.Range(1, count).Select(i => $"{name}_{i}");
    }
}
