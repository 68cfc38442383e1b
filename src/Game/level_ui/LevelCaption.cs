namespace ClientCore;

/// <summary>How the signs of a level call it.</summary>
public static class LevelCaption
{
    /// <summary>"Level 12"; duels count from 1 again, and the one that teaches has a name.</summary>
    public static string Of(Level level) => level.getIntLevelName() == LevelStart.BattleTutorial
        ? TDictionary.SGetString(TEXTINFO_TYPE.TUTORIAL_LEVEL)
        : TDictionary.SGetString(TEXTINFO_TYPE.LEVEL_GAME, [Number(level)]);

    private static string Number(Level level)
    {
        var duels = TableDB.Singleton.BattleBtnTable;
        return duels.ContainsRow(level.getIntLevelName()) ? duels[level.getIntLevelName()].m_Level.ToString() : level.levelname;
    }
}
