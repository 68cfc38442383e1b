using ClientCore;

namespace AudioEditor;

/// <summary>A table while it is edited: its rows by their numbers, the order in which they are listed, and the text that they came from.</summary>
public sealed class AudioTable<T>(string kind, string[] titles, string[] types) : IAudioTable where T : TableInterface, new()
{
    private readonly Dictionary<int, string[]> known = [];
    private string text = "";

    public Dictionary<int, T> Dict { get; } = [];
    public List<int> List { get; } = [];
    public string Name => kind;
    public string File => $"Audio{kind}.tab";
    public int NextId => Dict.Count == 0 ? 1 : Dict.Keys.Max() + 1;
    public bool IsChanged => Write() != text;

    public string? Load(string folder)
    {
        Clear();
        string file = PathUtils.CombinePath(folder, File);
        if (!System.IO.File.Exists(file)) return null;
        text = FileUtils.ReadAllText(file, true);
        new Table<T>(File).LoadAsDictionary(file, Dict, List);
        Remember();
        int lost = text.Split('\n').Skip(2).Count(line => IsRow(line.TrimEnd('\r'))) - Dict.Count;
        return lost == 0 ? null : $"{File}: {lost} rows can't be read";
    }

    public void Clear()
    {
        Dict.Clear();
        List.Clear();
        known.Clear();
        text = $"{string.Join('\t', titles)}\r\n{string.Join('\t', types)}\r\n";
    }

    /// <summary>Takes a row in, at the end of the list.</summary>
    public void Add(int id, T row)
    {
        row.m_Index = id;
        CellWriter.CellsOf(row);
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

    /// <summary>Lists the rows in another order. Those that it does not know stand behind the next smaller number.</summary>
    public void Arrange(IEnumerable<int> order)
    {
        int[] all = [.. Dict.Keys.Order()];
        List.Clear();
        List.AddRange(order.Where(Dict.ContainsKey).Distinct());
        foreach (int id in all.Except([.. List])) List.Insert(List.FindLastIndex(other => other < id) + 1, id);
    }

    /// <summary>The table as people keep it: a change touches its cells alone; titles, remarks and line ends stay.</summary>
    public string Write()
    {
        string end = text.Contains("\r\n") ? "\r\n" : "\n";
        string[] lines = text.Split(end);
        List<string> written = [.. lines.Take(2)], remarks = [];
        var left = new Queue<int>(Dict.Keys.Order());
        foreach (string line in lines.Skip(2))
        {
            if (!IsRow(line))
            {
                remarks.Add(line);
                continue;
            }
            string[] cells = line.Split('\t');
            int id = int.Parse(cells[0]);
            while (left.TryPeek(out int next) && next < id) written.Add(Line(left.Dequeue()));
            written.AddRange(remarks);
            remarks.Clear();
            if (left.TryPeek(out int same) && same == id) written.Add(Line(left.Dequeue(), cells));
        }
        return string.Join(end, [.. written, .. left.Select(id => Line(id)), .. remarks]);
    }

    public void Saved(string written)
    {
        text = written;
        Remember();
    }

    private static bool IsRow(string line) => line != "" && line[0] != '#';

    private void Remember()
    {
        known.Clear();
        foreach (var (id, row) in Dict) known[id] = CellWriter.CellsOf(row);
    }

    private string Line(int id, string[]? before = null)
    {
        string[] cells = CellWriter.CellsOf(Dict[id]);
        if (before != null && known.TryGetValue(id, out string[]? then))
            for (int i = 0; i < cells.Length; i++)
                if (cells[i] == then[i]) cells[i] = before[i];
        return string.Join('\t', cells);
    }
}

/// <summary>A table whose row class does not matter.</summary>
public interface IAudioTable
{
    string File { get; }
    List<int> List { get; }
    bool IsChanged { get; }

    /// <summary>Reads the table from a folder; tells what can't be read, or nothing. A missing file is an empty table.</summary>
    string? Load(string folder);

    void Clear();
    void Arrange(IEnumerable<int> order);
    string Write();

    /// <summary>Told that the file holds this text now.</summary>
    void Saved(string written);
}
