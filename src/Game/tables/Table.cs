namespace ClientCore;

/// <summary>One table file in memory: its rows by rising id, found by id, by position or by a condition.</summary>
public sealed class Table<T>(string name = "") : ITable where T : TableInterface, new()
{
    public delegate bool FindDelegate(T row);

    private readonly Dictionary<string, int> _columnNameMap = [];
    private T[] _rows = [];
    private int _count;
    private int _lastIndex = -1;
    private string _fileName = "";

    public string Name => name;
    public Type RowType => typeof(T);

    /// <summary>The row with this id. Where a miss is possible, ask <see cref="Find(int)"/>.</summary>
    public T this[int ID] => Row(ID)!;

    public int RowCount() => _count;

    /// <summary>Every row, in the order of ids.</summary>
    public IEnumerable<T> Rows => _rows.Take(_count);

    /// <summary>Replaces all rows by those of a file; false when it is missing, empty, or its ids do not rise.</summary>
    public bool Load(string fileName)
    {
        CleanBeforeReload();
        _fileName = fileName;
        if (string.IsNullOrEmpty(fileName)) return false;

        TableSerializer reader = new();
        reader.SetCheckColumn(true);
        if (!reader.OpenRead(fileName))
        {
            ToolsFunctions.LogError(fileName + "Open Read Table Failed.");
            return false;
        }
        reader.PreprocessTable();
        _rows = new T[reader.GetLineCount()];
        for (int i = 0; i < _rows.Length; i++, _count++)
        {
            _rows[i] = new T();
            reader.SetCurrentLine(i);
            _rows[i].MapData(reader);
            if (i == 0 || _rows[i].m_Index > _rows[i - 1].m_Index) continue;
            ToolsFunctions.LogError($"{fileName}: the id of rows is out of order(), lien[{i}]");
            return false;
        }
        if (_count == 0) return false;
        SetColumnNames(reader.GetColumnNames(), reader.GetColumnCount());
        return true;
    }

    /// <summary>Replaces all rows by others, whatever their order.</summary>
    public void Take(IEnumerable<T> rows)
    {
        CleanBeforeReload();
        _rows = [.. rows.OrderBy(row => row.m_Index)];
        _count = _rows.Length;
    }

    public void CleanBeforeReload()
    {
        _rows = [];
        _count = 0;
        _lastIndex = -1;
        _columnNameMap.Clear();
    }

    public bool ContainsRow(int ID) => Find(ID) != null;

    /// <summary>The row with this id, or null where a miss is nothing to report.</summary>
    public T? Find(int ID) => GetIndexByID(ID) is >= 0 and var index ? _rows[_lastIndex = index] : null;

    /// <summary>The row with this id, or null after a log line.</summary>
    public T? Row(int ID)
    {
        T? row = Find(ID);
        if (row == null)
            ToolsFunctions.LogException(new KeyNotFoundException($"{_fileName} can't find row! rowID = {ID}"));
        return row;
    }

    /// <summary>The row at a position in the order of ids, or null after a log line.</summary>
    public T? GetRowByIndex(int index)
    {
        if ((uint)index < (uint)_count) return _rows[index];
        ToolsFunctions.LogException(new KeyNotFoundException($"{_fileName} can't find row! row index = {index}"));
        return null;
    }

    /// <summary>The first row that meets a condition.</summary>
    public T? Find(FindDelegate fd)
    {
        for (int i = 0; i < _count; i++)
            if (fd(_rows[i])) return _rows[i];
        return null;
    }

    /// <summary>The position of a row, or -1.</summary>
    public int GetIndexByID(int ID)
    {
        // The neighbours read the tables, too, in a thread of their own.
        int last = _lastIndex;
        return (uint)last < (uint)_count && _rows[last].m_Index == ID ? last : BinarySearch(0, _count - 1, ID);
    }

    public int GetColumnIndexByName(string name) => _columnNameMap.GetValueOrDefault(name, -1);

    /// <summary>Keeps the names of the columns up to the first that comes a second time.</summary>
    public void SetColumnNames(string[] columnNames, int columnCount)
    {
        for (int i = 0; i < columnCount; i++)
        {
            if (_columnNameMap.TryAdd(columnNames[i], i)) continue;
            ToolsFunctions.LogError($"{_fileName}duplicate columnName = {columnNames[i]} " +
                $"new columnCount = {i + 1} old columnCount = {_columnNameMap[columnNames[i]] + 1}");
            return;
        }
    }

    /// <summary>The position of an id between two positions, or -1.</summary>
    public int BinarySearch(int startIndex, int endIndex, int key)
    {
        while (startIndex <= endIndex)
        {
            int middle = (startIndex + endIndex) / 2, id = _rows[middle].m_Index;
            if (id == key) return middle;
            if (id < key) startIndex = middle + 1;
            else endIndex = middle - 1;
        }
        return -1;
    }

    /// <summary>Adds every row to a map and its id to a list.</summary>
    public void TableToDictionary(Dictionary<int, T> mDict, List<int> mList)
    {
        for (int i = 0; i < _count; i++)
        {
            mDict.Add(_rows[i].m_Index, _rows[i]);
            mList.Add(_rows[i].m_Index);
        }
    }

    /// <summary>Loads a file and copies its rows into the caller's own map and list; false when it did not load.</summary>
    public bool LoadAsDictionary(string filename, Dictionary<int, T> mDic, List<int> mList)
    {
        if (!File.Exists(filename) || !Load(filename)) return false;
        TableToDictionary(mDic, mList);
        return true;
    }
}
