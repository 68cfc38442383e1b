using ClientCore;

namespace AudioEditor;

/// <summary>The six tables of sounds while they are edited. All panels work on its rows.</summary>
public sealed partial class ConfigManager : TSingleton<ConfigManager>
{
    public readonly AudioTable<TableAudioEvent> AudioEvent = new("Event", EventTitles);
    public readonly AudioTable<TableAudioAction> AudioAction = new("Action", ActionTitles);
    public readonly AudioTable<TableAudioDefine> AudioDefine = new("Define", DefineTitles);
    public readonly AudioTable<TableAudioFile> AudioFile = new("File", FileTitles);
    public readonly AudioTable<TableAudioBus> AudioBus = new("Bus", BusTitles);
    public readonly AudioTable<TableAudioGlobal> AudioGlobal = new("Global", GlobalTitles);

    private readonly IAudioTable[] _all;

    private ConfigManager() => _all = [AudioEvent, AudioAction, AudioDefine, AudioFile, AudioBus, AudioGlobal];

    /// <summary>The folder of the project; empty until one is chosen.</summary>
    public string tablePath { get; set; } = "";

    public AudioProject Project => new(tablePath);

    /// <summary>What could not be read. Saving would lose it, so it has to be mended first.</summary>
    public string? Unreadable =>
        Array.Find(_all, static table => !table.IsWhole) is { } table ? $"{table.File} has rows that can't be read" : null;

    public bool IsChanged => Order != _savedOrder || _all.Any(table => table.IsChanged);

    /// <summary>Reads the tables of the project, each in the order in which its rows were last listed.</summary>
    public void LoadTables()
    {
        foreach (var table in _all) table.Load(Project.Tables);
        LoadTableList();
    }

    /// <summary>Lets the game's player play what the tables say now, saved or not.</summary>
    public void Try()
    {
        TableDB game = TableDB.Singleton;
        game.AudioEventTable.Take(AudioEvent.Dict.Values);
        game.AudioActionTable.Take(AudioAction.Dict.Values);
        game.AudioDefineTable.Take(AudioDefine.Dict.Values);
        game.AudioFileTable.Take(AudioFile.Dict.Values);
        game.AudioBusTable.Take(AudioBus.Dict.Values);
        game.AudioGlobalTable.Take(AudioGlobal.Dict.Values);
        AudioMain.Singleton.ReadAgain();
    }
}
