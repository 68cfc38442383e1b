namespace ClientCore;

/// <summary>Hands out levels by number, and knows where the player stands on the maps.</summary>
public sealed partial class LevelManager : TSingleton<LevelManager>
{
    private const int TestLevel = -1, CacheSize = 12;

    private readonly Dictionary<int, Level> _levelConfig = [];

    private LevelManager() { }

    /// <summary>The level of that number; -1 is the editor's test level.</summary>
    public Level GetLevel(int level) => AddLevel(level);

    /// <summary>Reads a level and keeps it, as long as it is among the highest ones.</summary>
    public Level AddLevel(int level)
    {
        if (_levelConfig.TryGetValue(level, out var known) && !known.IsStandIn) return known;
        var added = _levelConfig[level] = new(level.ToString());
        if (_levelConfig.Count < CacheSize) return added;
        foreach (int old in _levelConfig.Keys.OrderDescending().Skip(CacheSize).Where(number => number != TestLevel).ToArray())
            _levelConfig.Remove(old);
        return added;
    }

    /// <summary>Takes a level that comes from no file.</summary>
    public void PutLevel(Level level) => _levelConfig[level.getIntLevelName()] = level;

    /// <summary>Reads a level that is known anew: its file has changed.</summary>
    public void UpdateLevel(int level)
    {
        if (_levelConfig.ContainsKey(level)) _levelConfig[level] = new(level.ToString());
    }

    /// <summary>Reads every level that is known anew when it is next asked for.</summary>
    public void Forget() => _levelConfig.Clear();
}
