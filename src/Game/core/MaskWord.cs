namespace ClientCore;

/// <summary>Refuses player names that contain a word of the list "Shield.conf".</summary>
public sealed class MaskWord : TSingleton<MaskWord>
{
    private readonly List<string> maskWordList = [];

    private MaskWord() { }

    private static string MaskWordPath => PathUtils.CombinePath(PathUtils.GameConfigWWWPath, "Shield.conf");

    /// <summary>Loads the list anew: one word a line.</summary>
    public void Init()
    {
        maskWordList.Clear();
        using var lines = new StringReader(FileUtils.ReadAllText(MaskWordPath, true));
        while (lines.ReadLine() is { } word)
        {
            StringUtils.EraseSpaceOfString(ref word);
            if (word != "") maskWordList.Add(word);
        }
    }

    /// <summary>True when the name must be refused: no text, a blank in it, or a word of the list.</summary>
    public bool HasMaskWord(string? word) =>
        string.IsNullOrEmpty(word) || word.Contains(' ') || maskWordList.Exists(word.Contains);
}
