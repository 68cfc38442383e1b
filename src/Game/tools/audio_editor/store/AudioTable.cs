using ClientCore;

namespace AudioEditor;

/// <summary>A table while it is edited: its rows by their numbers, and the order in which they are listed.</summary>
public sealed class AudioTable<T>(string kind, string[] titles) : IAudioTable where T : TableInterface, new()
{
    private readonly AudioTableText _text = new();
    private string _unchanged = "";

    public Dictionary<int, T> Dict { get; } = [];
    public List<int> List { get; } = [];
    public string Name => kind;
    public string File => $"Audio{kind}.tab";
    public int NextId => Dict.Count == 0 ? 1 : Dict.Keys.Max() + 1;
    public bool IsChanged => Write() != _unchanged;
    public bool IsWhole { get; private set; } = true;
    public string Known { get; private set; } = "";

    public void Load(string folder)
    {
        Dict.Clear();
        List.Clear();
        string file = PathUtils.CombinePath(folder, File), types = string.Join('\t', new CellWriter(new T()).Types);
        string text = System.IO.File.Exists(file) ? FileUtils.ReadAllText(file, true) : "";
        // An empty file has no titles either.
        if (text == "") text = $"{string.Join('\t', titles)}\r\n{types}\r\n";
        // Rows with other columns could not be written back as they stand.
        else if (text.Split('\n').ElementAtOrDefault(1)?.TrimEnd('\r') == types)
            new Table<T>(File).LoadAsDictionary(file, Dict, List);
        _text.Take(text, Rows);
        (Known, _unchanged) = (EditorFileUtils.ReadFile(file), Write());
        IsWhole = _text.RowCount == Dict.Count;
    }

    /// <summary>Takes a row in, at the end of the list.</summary>
    public void Add(int id, T row)
    {
        row.m_Index = id;
        // Whoever goes through the columns of a row gives this number to "m_ID", too.
        _ = new CellWriter(row);
        Dict.Add(id, row);
        List.Add(id);
    }

    public void Remove(int id)
    {
        Dict.Remove(id);
        List.Remove(id);
    }

    /// <summary>The rows that meet a condition, as they are listed.</summary>
    public IEnumerable<T> Where(Func<T, bool> condition) => List.Select(id => Dict[id]).Where(condition);

    public IEnumerable<string> NamesWhere(Func<T, bool> condition) => Where(condition).Select(row => $"{kind}_{row.m_Index}");

    public void Arrange(IEnumerable<int> order)
    {
        int[] all = [.. Dict.Keys.Order()];
        List.Clear();
        List.AddRange(order.Where(Dict.ContainsKey).Distinct());
        foreach (int id in all.Except([.. List])) List.Insert(List.FindLastIndex(other => other < id) + 1, id);
    }

    public string Write() => _text.With(Rows);

    public void Saved(string written)
    {
        _text.Take(written, Rows);
        Known = _unchanged = written;
    }

    private SortedDictionary<int, List<string>> Rows =>
        new(Dict.ToDictionary(row => row.Key, row => new CellWriter(row.Value).Cells));
}

/// <summary>A table whose row class does not matter.</summary>
public interface IAudioTable
{
    string File { get; }
    List<int> List { get; }
    bool IsChanged { get; }

    /// <summary>False when the file has rows that can't be read: saving would lose them.</summary>
    bool IsWhole { get; }

    /// <summary>What the file said when it was last read or written.</summary>
    string Known { get; }

    /// <summary>Reads the table from a folder; a missing file is an empty table.</summary>
    void Load(string folder);

    /// <summary>Lists the rows in another order. Those that it does not know stand behind the next smaller number.</summary>
    void Arrange(IEnumerable<int> order);

    string Write();

    /// <summary>Told that the file holds this text now.</summary>
    void Saved(string written);
}
