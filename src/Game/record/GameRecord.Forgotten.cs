namespace ClientCore;

// Whoever changes a record queues it. What was forgotten is found within a second, so that no player ever loses it.
public sealed partial class GameRecord
{
    private const double Pause = 1;

    private readonly string?[] _written = new string?[Keys.Length];
    private double _nextLook;

    private static bool IsPlaying =>
        World.SceneName is Global.GAME_SCENE_NAME or Global.MAIN_SCENE_NAME or Global.GAME_SCENE_BATTLESCENE;

    /// <summary>Queues each record that has changed and doesn't wait to be written: a fault.</summary>
    public void FindForgotten()
    {
        _nextLook = Clock.RealTime + Pause;
        for (var type = GAME_RECORD_TYPE.SYSTEMSETTING; type < GAME_RECORD_TYPE.SAVETIMESETTING; type++)
        {
            if (_records[(int)type] is not { } record || _queue.Contains(type)) continue;
            if (!IsPlaying)
            {
                // What the start writes into the records is stored with the first look on the map.
                _written[(int)type] = null;
                continue;
            }
            string text = record.Format();
            if (text == _written[(int)type]) continue;
            if (_written[(int)type] is { } old) Report(Keys[(int)type], old, text);
            AddWithTime(type);
        }
    }

    private void Report(string key, string old, string text)
    {
        int from = 0;
        while (from < Math.Min(old.Length, text.Length) && old[from] == text[from]) from++;
        int start = text.LastIndexOf(',', Math.Min(from, text.Length - 1)) + 1;
        Faults.Report($"Changed but not queued: {key}: {text[start..Math.Min(text.Length, from + 20)]}");
    }
}
