namespace ClientCore;

/// <summary>Finds every text of the game by its name or number and fills its placeholders.</summary>
public sealed class TDictionary : TSingleton<TDictionary>
{
    private readonly Dictionary<string, int> _dictionary = [];
    private readonly Dictionary<string, int> _messageBoxes = [];

    private TDictionary() => ReInit();

    public static string SGetString(string key) => Singleton.GetString(key);
    public static string SGetString(string key, object[] param) => Singleton.GetString(key, param);
    public static string SGetString(TEXTINFO_TYPE textInfo) => Singleton.GetString(textInfo);
    public static string SGetString(TEXTINFO_TYPE textInfo, object[] param) => Singleton.GetString(textInfo, param);

    /// <summary>Reads the texts and message boxes again.</summary>
    public void ReInit()
    {
        TableDB tables = TableDB.Singleton;
        tables.LoadClientTextInfoTable();
        Collect(_dictionary, tables.ClientTextInfoTable, row => row.m_StringID);
        tables.LoadMessageTable();
        Collect(_messageBoxes, tables.MessageTable, row => row.m_StringID);
    }

    public bool UnInitOrNull() => _dictionary.Count == 0;

    /// <summary>The text with this name, with %1, %2 ... replaced by the values; empty when there is none.</summary>
    public string GetString(string key, object[]? param = null) =>
        _dictionary.TryGetValue(key, out int id) ? GetString(id, param) : "";

    public string GetString(TEXTINFO_TYPE textInfo, object[]? param = null) => GetString(textInfo.ToString(), param);

    /// <summary>The text with this row id, with %1, %2 ... replaced by the values; empty when there is none.</summary>
    public string GetString(int id, object[]? param = null)
    {
        string text = TableDB.Singleton.ClientTextInfoTable.Find(id)?.m_CN ?? "";
        return param is { Length: > 0 } ? StringUtils.FormatString(text, param) : text;
    }

    /// <summary>The row id of a message box, or -1.</summary>
    public int GetMessageBoxId(string key) => _messageBoxes.GetValueOrDefault(key, -1);

    public int GetMessageBoxId(MESSAGEBOX_TYPE messageBox) => GetMessageBoxId(messageBox.ToString());

    // A row without a name, or with one that is taken, is left out.
    private static void Collect<T>(Dictionary<string, int> names, Table<T> table, Func<T, string?> name)
        where T : TableInterface, new()
    {
        names.Clear();
        for (int i = 0; i < table.RowCount(); i++)
        {
            T row = table.GetRowByIndex(i)!;
            if (name(row) is not { Length: > 0 } text || !names.TryAdd(text, row.m_Index))
                ToolsFunctions.LogError($"{typeof(T).Name}: row {row.m_Index} has no name of its own");
        }
    }
}
