namespace ClientCore;

/// <summary>
/// Helps players who lose a level again and again: it changes what falls in, by how far they are with the goals.
/// </summary>
public sealed partial class DifficultyControl : TSingleton<DifficultyControl>
{
    /// <summary>The bands of the three stages: low bound included, high one not.</summary>
    public int[] s1 = [], s2 = [], s3 = [];
    /// <summary>Difficulty for each earlier loss of this level, and for each level in a row lost at the first try.</summary>
    public int additional, firstFail;
    public int failCount, continuousFailCount;
    public int targetAll;
    public int nowStage;
    public bool enable = true;

    private DifficultyControl() { }

    public void init()
    {
        var level = GridManager.Instance().getLevelConfig();
        int id = level.getIntLevelName();
        // What fell in depended on the losses of whoever played it first.
        enable = level.m_TargetType != TARGET_TYPE.WEEKLY && !OperationLogger.Singleton.IsReplaying
            && (GameRecord.User.continuousFirstFailCount != 0 || GameRecord.Levels.getIsUnlocked(id) == 1);
        if (!enable) return;

        nowStage = 0;
        _oldList = [.. GridManager.Instance().pieceControl.m_colorsFull];
        resetOldDict();
        initTargets();
        loadConfigFromTable();
        failCount = GameRecord.Levels.getFailedCount(id);
        if (failCount == 0) continuousFailCount = GameRecord.User.continuousFirstFailCount;
    }

    public void initTargets()
    {
        var level = GridManager.Instance().getLevelConfig();
        targetAll = level.m_TargetType switch
        {
            TARGET_TYPE.COMMON or TARGET_TYPE.COLLECT or TARGET_TYPE.COOKY or TARGET_TYPE.STREAM =>
                level.targets.Sum(target => target.count),
            TARGET_TYPE.HIDDEN => level.getHidden().Sum(group => group.count),
            TARGET_TYPE.BOSS => level._BossHp,
            _ => 0,
        };
    }

    /// <summary>Levels without a row of their own use the built-in bands.</summary>
    public void loadConfigFromTable()
    {
        (s1, s2, s3, additional, firstFail) = ([-100, -10], [-10, 20], [20, 100], 0, 0);
        int id = GridManager.Instance().getLevelConfig().getIntLevelName();
        if (TableDB.Singleton.LevelDifficult.Find(id) is not { } row) return;
        (s1, s2, s3, additional, firstFail) = (row.s1, row.s2, row.s3, row.additional, row.firstFail);
    }

    /// <summary>How much of the goals is done, in the unit of <see cref="targetAll"/>.</summary>
    public int getTargetFinishedCount()
    {
        return GridManager.Instance().getLevelConfig().m_TargetType switch
        {
            TARGET_TYPE.WEEKLY or TARGET_TYPE.BATTLE or TARGET_TYPE.CHEST => targetAll,
            _ => targetAll - GridManager.Instance().targetManager.goals.Left,
        };
    }

    /// <summary>Steps used against goals met, in percent, and what earlier losses add.</summary>
    public int calculateLevelDifficulty()
    {
        if (targetAll == 0) return 0;
        var target = GridManager.Instance().targetManager;
        double steps = GridManager.Instance().getLevelConfig().getStep() + target.addedStep;
        return (int)(continuousFailCount * firstFail + additional * failCount
            + 100 * (steps - target.getStep()) / steps - 100.0 * getTargetFinishedCount() / targetAll);
    }

    /// <summary>After a step: chooses the stage.</summary>
    public void onIdleState()
    {
        if (!enable) return;
        int difficulty = calculateLevelDifficulty();
        ToolsFunctions.Log("now difficulty:" + difficulty);
        if (isIn(s1, difficulty)) { S1Rule(); nowStage = 1; }
        else if (isIn(s2, difficulty)) { S2Rule(); nowStage = 2; }
        else if (isIn(s3, difficulty)) { S3Rule(); nowStage = 3; }
        lastPieceLock = false;
    }

    private static bool isIn(int[] band, int value) => value >= band[0] && value < band[1];
}
