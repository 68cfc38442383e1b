using System.Text.Json;
using ClientCore;

namespace AudioEditor;

// Writes the tables that have changed, all or none, and keeps what stood there before.
public sealed partial class ConfigManager
{
    public const string TABLE_DATA_KEY = "audio_editor_table_list_key";

    private static readonly JsonSerializerOptions Fields = new() { IncludeFields = true };

    private string _savedOrder = "";

    /// <summary>Writes what has changed; tells what is wrong, and then no file is another.</summary>
    public string? GenerateTable()
    {
        if (tablePath == "") return "Choose a folder first";
        if ((Unreadable ?? MissingRow()) is { } fault) return fault;
        (IAudioTable Table, string Text)[] changed =
            [.. _all.Where(table => table.IsChanged || !File.Exists(FileOf(table))).Select(table => (table, table.Write()))];
        try { Replace(changed); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return EditorFileUtils.Reason(error); }
        foreach (var (table, text) in changed) table.Saved(text);
        SaveTableList();
        return null;
    }

    /// <summary>Brings back the tables before the last save. One that somebody else has written since stays.</summary>
    public void replaceConfig()
    {
        foreach (var table in _all)
            if (File.Exists(CopyOf(table)) && File.GetLastWriteTimeUtc(CopyOf(table)) == File.GetLastWriteTimeUtc(FileOf(table)))
                File.Copy(CopyOf(table), FileOf(table), true);
    }

    private string FileOf(IAudioTable table) => PathUtils.CombinePath(Project.Tables, table.File);

    private string CopyOf(IAudioTable table) => PathUtils.CombinePath(Project.Copies, table.File);

    private void Replace((IAudioTable Table, string Text)[] changed)
    {
        // The copies are what the last save has replaced.
        if (changed.Length == 0) return;
        Directory.CreateDirectory(Project.Copies);
        foreach (var table in _all)
            // Not File.Copy: the copy of a write-protected table would be protected, too, and hold up the next save.
            if (File.Exists(FileOf(table))) Files.Replace(CopyOf(table), File.ReadAllBytes(FileOf(table)));
            else File.Delete(CopyOf(table));
        int done = 0;
        try
        {
            for (; done < changed.Length; done++)
                EditorFileUtils.Replace(FileOf(changed[done].Table), changed[done].Text);
        }
        catch
        {
            foreach (var (table, _) in changed.Take(done))
                if (File.Exists(CopyOf(table))) File.Copy(CopyOf(table), FileOf(table), true);
                else File.Delete(FileOf(table));
            throw;
        }
        // One time for both tells later that the copy is what stood before this very file.
        foreach (var table in _all)
            if (File.Exists(CopyOf(table))) File.SetLastWriteTimeUtc(CopyOf(table), File.GetLastWriteTimeUtc(FileOf(table)));
    }

    /// <summary>The first reference to a row that is not there.</summary>
    private string? MissingRow()
    {
        return Missing(AudioEvent, row => row.m_action, AudioAction)
            ?? Missing(AudioEvent, row => [row.m_busGroup, row.m_busReturn], AudioBus)
            ?? Missing(AudioAction, row => [row.m_defineID], AudioDefine)
            ?? Missing(AudioDefine, row => row.m_file, AudioFile)
            ?? Missing(AudioDefine, row => [row.m_global], AudioGlobal);

        // Below 1 stands for nothing.
        static string? Missing<T, U>(AudioTable<T> table, Func<T, int[]> ids, AudioTable<U> wanted)
            where T : TableInterface, new() where U : TableInterface, new()
        {
            foreach (var (id, row) in table.Dict)
                foreach (int other in ids(row))
                    if (other > 0 && !wanted.Dict.ContainsKey(other))
                        return $"{table.Name}_{id}: there is no {wanted.Name}_{other}";
            return null;
        }
    }

    private string Order => JsonSerializer.Serialize(new TableListData
    {
        eventlist = AudioEvent.List,
        actionlist = AudioAction.List,
        definelist = AudioDefine.List,
        filelist = AudioFile.List,
        buslist = AudioBus.List,
        globallist = AudioGlobal.List,
    }, Fields);

    private void SaveTableList()
    {
        Store.Player.Set(TABLE_DATA_KEY, _savedOrder = Order);
        Store.Player.Save();
    }

    private void LoadTableList()
    {
        ArrangeAll();
        _savedOrder = Order;
    }

    private void ArrangeAll()
    {
        TableListData? order = null;
        try { order = JsonSerializer.Deserialize<TableListData>(Store.Player.GetString(TABLE_DATA_KEY, "{}"), Fields); }
        catch (JsonException) { }
        if (order == null) return;
        AudioEvent.Arrange(order.eventlist);
        AudioAction.Arrange(order.actionlist);
        AudioDefine.Arrange(order.definelist);
        AudioFile.Arrange(order.filelist);
        AudioBus.Arrange(order.buslist);
        AudioGlobal.Arrange(order.globallist);
    }
}

/// <summary>The order in which the rows of each table are listed.</summary>
public sealed class TableListData
{
    public List<int> eventlist = [], actionlist = [], definelist = [], filelist = [], buslist = [], globallist = [];
}
