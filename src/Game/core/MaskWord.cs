namespace ClientCore;

/// <summary>
/// Refuses player names that contain a word of the list "Shield.conf", in small or capital letters. A line that begins
/// with a plus names a harmless word in which one of the others hides.
/// </summary>
public sealed class MaskWord : TSingleton<MaskWord>
{
    private const char Harmless = '+';

    private readonly List<string> _maskWordList = [];
    private readonly List<string> _harmlessList = [];

    private MaskWord() { }

    private static string MaskWordPath => PathUtils.CombinePath(PathUtils.GameConfigWWWPath, "Shield.conf");

    /// <summary>Loads the list anew: one word a line.</summary>
    public void Init()
    {
        _maskWordList.Clear();
        _harmlessList.Clear();
        using var lines = new StringReader(FileUtils.ReadAllText(MaskWordPath, true));
        while (lines.ReadLine() is { } word)
        {
            StringUtils.EraseSpaceOfString(ref word);
            List<string> list = word.StartsWith(Harmless) ? _harmlessList : _maskWordList;
            word = word.TrimStart(Harmless);
            if (word != "") list.Add(word);
        }
    }

    /// <summary>True when the name must be refused: no text, a blank in it, or a word of the list.</summary>
    public bool HasMaskWord(string? word)
    {
        if (string.IsNullOrEmpty(word) || word.Contains(' ')) return true;
        // What stood on both sides of a harmless word does not come together.
        foreach (string harmless in _harmlessList) word = word.Replace(harmless, " ", StringComparison.OrdinalIgnoreCase);
        return _maskWordList.Exists(bad => word.Contains(bad, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>
    /// The same for a name of several words. A bad one may be spread over some of them, as in "ad min", but is not made up of
    /// parts of two, as in "Brad Minter" or "Wan Kim".
    /// </summary>
    public bool HasMaskWords(string name)
    {
        string[] words = name.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        for (int first = 0; first < words.Length; first++)
        {
            if (HasMaskWord(words[first])) return true;
            string joined = "";
            foreach (string word in words[first..])
            {
                joined += word;
                if (_maskWordList.Contains(joined, StringComparer.OrdinalIgnoreCase)) return true;
            }
        }
        return false;
    }
}
