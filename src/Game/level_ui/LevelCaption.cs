namespace ClientCore;

/// <summary>How the signs of a level call it.</summary>
public static class LevelCaption
{
    /// <summary>"Level 12", "Duel 3"; the duel that teaches has a name.</summary>
    public static string Of(Level level) => level.getIntLevelName() == LevelStart.BattleTutorial
        ? TDictionary.SGetString(TEXTINFO_TYPE.TUTORIAL_LEVEL)
        : TableDB.Singleton.BattleBtnTable.ContainsRow(level.getIntLevelName())
            ? TDictionary.SGetString(TEXTINFO_TYPE.DUEL_GAME, [TableDB.Singleton.BattleBtnTable[level.getIntLevelName()].m_Level])
            : TDictionary.SGetString(TEXTINFO_TYPE.LEVEL_GAME, [level.levelname]);
}
