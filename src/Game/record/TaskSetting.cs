using Wire = vorlat.messages;

namespace ClientCore;

/// <summary>Counts the player's progress towards tasks and achievements, by kind and parameter.</summary>
public sealed class TaskSetting : ISettingInterface
{
    // Entries are never removed one by one, so both the map and the stored text keep the order of their arrival.
    private readonly Dictionary<int, Dictionary<int, TaskData>> _taskDict = [];

    /// <summary>Sets the progress of a condition, or adds to it.</summary>
    public void importTaskInfo(int type, int param, int value, bool isAdd, bool bSave)
    {
        if (!_taskDict.TryGetValue(type, out Dictionary<int, TaskData>? entries)) _taskDict[type] = entries = [];
        if (!entries.TryGetValue(param, out TaskData? entry)) entries[param] = entry = new TaskData(type, param);
        entry.m_Value = isAdd ? entry.m_Value + value : value;
        if (bSave) GameRecord.Singleton.SaveTask();
    }

    /// <summary>The progress of a condition, 0 when nothing has happened yet.</summary>
    public int getTaskProcess(int type, int param) =>
        _taskDict.TryGetValue(type, out Dictionary<int, TaskData>? entries) &&
        entries.TryGetValue(param, out TaskData? entry) ? entry.m_Value : 0;

    public void Parse(string s)
    {
        Clear();
        if (s == "") return;
        RecordText.ReadList<TaskData>(s, task => importTaskInfo(task.m_Type, task.m_Param, task.m_Value, false, false));
    }

    public string Format() => RecordText.WriteList(Entries);

    public void Clear() => _taskDict.Clear();

    /// <summary>Takes over the server's copy.</summary>
    public void SetTaskData(IEnumerable<Wire.TaskData> taskList)
    {
        Clear();
        foreach (Wire.TaskData task in taskList) importTaskInfo(task.type, task.key, task.value, false, false);
        GameRecord.Singleton.SaveTask();
    }

    /// <summary>The copy for the server.</summary>
    public List<Wire.TaskData> convertToDBData() =>
        [.. Entries.Select(t => new Wire.TaskData { type = t.m_Type, key = t.m_Param, value = t.m_Value })];

    private IEnumerable<TaskData> Entries => _taskDict.Values.SelectMany(entries => entries.Values);

    /// <summary>The progress of one condition.</summary>
    public sealed class TaskData
    {
        public int m_Type;
        public int m_Param;
        public int m_Value;

        public TaskData()
        {
        }

        public TaskData(int type, int param)
        {
            m_Type = type;
            m_Param = param;
        }
    }
}
