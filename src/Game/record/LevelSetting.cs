using Wire = vorlat.messages;

namespace ClientCore;

/// <summary>The best result of every level, and the gate that friends are helping to open.</summary>
public sealed class LevelSetting : ISettingInterface
{
    private const char StartOfUnlock = '~';
    private const int AllStars = 3;

    private readonly Dictionary<int, LevelData> _levelDict = [];
    private UnLockLevelData _unlockLevel = new();

    /// <summary>The stars of all levels together.</summary>
    public int m_TotalStarCount;

    /// <summary>Records a result: nothing that the player has reached on the level gets worse by it.</summary>
    public void updateLevelData(int level, int star, int score, int isUnlocked, int failedCount)
    {
        if (!_levelDict.TryGetValue(level, out LevelData? best)) _levelDict[level] = best = new() { level = level };
        best.star = Math.Max(best.star, star);
        best.score = Math.Max(best.score, score);
        if (isUnlocked == 1) best.isUnlocked = 1;
        best.failedCount = Math.Max(best.failedCount, failedCount);

        calculateTotalStarCount();
        Task.Singleton.onTaskFinised(
            E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.STAR_GET, 0, m_TotalStarCount, false);
        GameRecord.Singleton.SaveLevel();
    }

    public int getStar(int level) => find(level)?.star ?? 0;

    /// <summary>This level, or the nearest before it that has a star left.</summary>
    public int getLevelWithStarLeft(int level)
    {
        int nearest = level;
        while (nearest > 1 && getStar(nearest) >= AllStars) nearest--;
        return nearest;
    }

    public int getScore(int level) => find(level)?.score ?? 0;

    /// <summary>1 once the gate at the level has been opened, else 0.</summary>
    public int getIsUnlocked(int level) => find(level)?.isUnlocked ?? 0;

    /// <summary>How often the level has been lost.</summary>
    public int getFailedCount(int level) => find(level)?.failedCount ?? 0;

    /// <summary>Sets the level whose gate friends are asked to open.</summary>
    public void setLevel(int level) => _unlockLevel.level = level;

    /// <summary>Sets how many friends have helped with that gate.</summary>
    public void setHelpCount(int helpCount) => _unlockLevel.helpCount = helpCount;

    /// <summary>How many friends have helped to open the gate at a level.</summary>
    public int getHelpCount(int level) => _unlockLevel.level == level ? _unlockLevel.helpCount : 0;

    /// <summary>Whether no level has been played yet.</summary>
    public bool isEmpty() => _levelDict.Count == 0;

    public void Parse(string s)
    {
        Clear();
        int unlock = s.IndexOf(StartOfUnlock);
        if (unlock >= 0) _unlockLevel = RecordText.Read<UnLockLevelData>(s.AsSpan(unlock + 1)) ?? _unlockLevel;
        try
        {
            RecordText.ReadList<LevelData>(unlock < 0 ? s : s[..unlock], data => _levelDict[data.level] = data);
        }
        finally
        {
            calculateTotalStarCount();
        }
    }

    public string Format() =>
        RecordText.WriteList(_levelDict.Values) + StartOfUnlock + RecordText.Write(_unlockLevel);

    public void Clear()
    {
        _levelDict.Clear();
        _unlockLevel = new();
        m_TotalStarCount = 0;
    }

    /// <summary>Takes over the server's copy; true when it holds any level.</summary>
    public bool SetLevelData(IEnumerable<Wire.Level> levelList, Wire.UnLockLevel? unLockLevel)
    {
        _levelDict.Clear();
        foreach (Wire.Level level in levelList)
        {
            _levelDict[level.level] = new LevelData
            {
                level = level.level,
                star = level.stars,
                score = level.score,
                isUnlocked = level.isUnlocked,
                failedCount = level.failedCount,
            };
        }
        calculateTotalStarCount();
        if (unLockLevel is not null)
        {
            _unlockLevel = new() { level = unLockLevel.level, helpCount = unLockLevel.helpCount };
        }
        return _levelDict.Count > 0;
    }

    /// <summary>The copy for the server.</summary>
    public List<Wire.Level> convertToDBData() =>
    [
        .. _levelDict.Values.Select(data => new Wire.Level
        {
            level = data.level,
            score = data.score,
            stars = data.star,
            isUnlocked = data.isUnlocked,
            failedCount = data.failedCount,
        }),
    ];

    private LevelData? find(int level) => _levelDict.GetValueOrDefault(level);

    private void calculateTotalStarCount() => m_TotalStarCount = _levelDict.Values.Sum(data => data.star);

    /// <summary>The best result of one level.</summary>
    public sealed class LevelData
    {
        public int level;
        public int star;
        public int score;
        public int isUnlocked;
        public int failedCount;
    }

    /// <summary>The gate that friends are asked to open, and how many have helped.</summary>
    public sealed class UnLockLevelData
    {
        public int level;
        public int helpCount;
    }
}
