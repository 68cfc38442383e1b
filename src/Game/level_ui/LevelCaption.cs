namespace ClientCore;

/// <summary>How the signs of a level call it.</summary>
public static class LevelCaption
{
    /// <summary>"Level 12"; levels of the duel map count from 1 again.</summary>
    public static string Of(Level level) => TDictionary.SGetString(TEXTINFO_TYPE.LEVEL_GAME, [Number(level)]);

    /// <summary>The number alone, as the player knows it.</summary>
    public static string Number(Level level)
    {
        bool isBattle = level.m_TargetType == TARGET_TYPE.BATTLE || LevelManager.Singleton.m_IsBattleMap;
        return isBattle ? BattleNumber(level.getIntLevelName()) : level.levelname;
    }

    /// <summary>The number of a level on the duel map; the one that teaches has a text instead.</summary>
    public static string BattleNumber(int level)
    {
        if (level == LevelStart.BattleTutorial) return TDictionary.SGetString(TEXTINFO_TYPE.TUTORIAL_LEVEL);
        var levels = TableDB.Singleton.BattleBtnTable;
        return (levels.ContainsRow(level) ? levels[level].m_Level : level).ToString();
    }
}
