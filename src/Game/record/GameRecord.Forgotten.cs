namespace ClientCore;

// Whoever changes a record queues it. What was forgotten is found within a second, so that no player ever loses it.
public sealed partial class GameRecord
{
    private const double Pause = 1;

    private readonly string?[] m_written = new string?[s_keys.Length];
    private double nextLook;

    /// <summary>Changes that nobody had queued: each is a fault of the game.</summary>
    public List<string> Forgotten { get; } = [];

    private static bool IsPlaying =>
        World.SceneName is Global.GAME_SCENE_NAME or Global.MAIN_SCENE_NAME or Global.GAME_SCENE_BATTLESCENE;

    private void FindForgotten()
    {
        if (Clock.RealTime < nextLook) return;
        nextLook = Clock.RealTime + Pause;
        for (var type = GAME_RECORD_TYPE.SYSTEMSETTING; type < GAME_RECORD_TYPE.SAVETIMESETTING; type++)
        {
            if (m_records[(int)type] is not { } record || m_Queue.Contains(type)) continue;
            if (!IsPlaying)
            {
                // What the start writes into the records is stored with the first look on the map.
                m_written[(int)type] = null;
                continue;
            }
            string text = record.Format();
            if (text == m_written[(int)type]) continue;
            if (m_written[(int)type] is { } old) Report(s_keys[(int)type], old, text);
            AddWithTime(type);
        }
    }

    private void Report(string key, string old, string text)
    {
        int from = 0;
        while (from < Math.Min(old.Length, text.Length) && old[from] == text[from]) from++;
        int start = text.LastIndexOf(',', Math.Min(from, text.Length - 1)) + 1;
        string change = $"{key}: {text[start..Math.Min(text.Length, from + 20)]}";
        Forgotten.Add(change);
        ToolsFunctions.LogError("Changed but not queued: " + change);
    }
}
