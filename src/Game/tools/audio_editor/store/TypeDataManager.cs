using System.Globalization;
using ClientCore;

namespace AudioEditor;

/// <summary>The groups into which people sort the events. The game knows nothing of them.</summary>
public sealed class TypeDataManager : TSingleton<TypeDataManager>
{
    /// <summary>What the list offers beside the groups: events without one, and all events.</summary>
    public const string NONETYPE = "noneType", ALLTYPE = "allType";

    // What the groups were and what their file said when it was last read or written.
    private string _text = "", _known = "";

    private TypeDataManager() { }

    /// <summary>The folder of the project.</summary>
    public string path { get; set; } = "";

    /// <summary>The events of each group, by its name.</summary>
    public Dictionary<string, List<int>> event_types { get; private set; } = [];

    public List<string> types { get; } = [];
    public List<int> noneTypeEvents { get; } = [];
    public bool IsChanged => Text() != _text;

    /// <summary>Another program has written the file meanwhile.</summary>
    public bool HasNews => OutsideChange.In(File, _known);

    public string FileName => Path.GetFileName(File);

    private string File => new AudioProject(path).Groups;

    public void loadTypesData()
    {
        types.Clear();
        _known = EditorFileUtils.ReadFile(File);
        event_types = loadTypeData(_known.Split('\n', StringSplitOptions.TrimEntries));
        _text = Text();
        findNoneTypeEvents();
    }

    /// <summary>Told when there are other events than before.</summary>
    public void findNoneTypeEvents()
    {
        noneTypeEvents.Clear();
        noneTypeEvents.AddRange(ConfigManager.Singleton.AudioEvent.List.Where(id => !hasEvent(id)));
    }

    /// <summary>Reads lines such as "board=1,2,3"; of two with one name the later holds.</summary>
    public Dictionary<string, List<int>> loadTypeData(string[] lines)
    {
        Dictionary<string, List<int>> read = [];
        foreach (string line in lines)
        {
            string[] parts = line.Split('=', 2);
            if (parts[0] == "") continue;
            if (!read.ContainsKey(parts[0])) types.Add(parts[0]);
            read[parts[0]] = changeStringArrtoList(parts.Length < 2 ? [] : parts[1].Split(','));
        }
        return read;
    }

    /// <summary>The numbers among the texts.</summary>
    public static List<int> changeStringArrtoList(string[] arrs) =>
        [.. arrs.Where(text => int.TryParse(text, CultureInfo.InvariantCulture, out _))
            .Select(text => int.Parse(text, CultureInfo.InvariantCulture))];

    public bool hasEvent(int eventID) => event_types.Values.Any(events => events.Contains(eventID));

    public void addEventType(string type)
    {
        if (event_types.TryAdd(type, [])) types.Add(type);
    }

    /// <summary>Takes a group away; its events stand among those without one.</summary>
    public void removeEventType(string type)
    {
        if (!event_types.Remove(type, out var events)) return;
        types.Remove(type);
        noneTypeEvents.AddRange(events.Except(noneTypeEvents));
    }

    /// <summary>Puts an event into one more group; false when it is there already.</summary>
    public bool moveEventToType(int eventID, string type)
    {
        if (event_types[type].Contains(eventID)) return false;
        event_types[type].Add(eventID);
        noneTypeEvents.Remove(eventID);
        return true;
    }

    /// <summary>Files a new event where the list shows it.</summary>
    public void addNewEventToType(int eventID, string type)
    {
        // Its number may still stand where an event was that "Revert" has taken back.
        removeEvent(eventID);
        (type is "" or NONETYPE or ALLTYPE ? noneTypeEvents : event_types[type]).Add(eventID);
    }

    public void removeEvent(int eventID)
    {
        noneTypeEvents.Remove(eventID);
        foreach (var events in event_types.Values) events.Remove(eventID);
    }

    /// <summary>Writes the groups; tells why it could not, or nothing.</summary>
    public string? save()
    {
        if (path == "") return "Choose a folder first";
        string now = Text();
        if (now == _text) return null;
        if (EditorFileUtils.WriteFile(File, now) is { } fault) return fault;
        _text = _known = now;
        return null;
    }

    // A dictionary gives the place of a group that was taken away to the next one.
    private string Text() => string.Concat(types.Select(type => $"{type}={string.Join(',', event_types[type])}\n"));
}
