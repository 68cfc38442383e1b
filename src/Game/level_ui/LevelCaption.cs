namespace ClientCore;

/// <summary>How the signs of a level call it.</summary>
public static class LevelCaption
{
    /// <summary>"Level 12", "Duel 3"; the duel that teaches has a name.</summary>
    public static string Of(Level level) => level.getIntLevelName() == LevelStart.BattleTutorial
        ? TDictionary.SGetString(TEXTINFO_TYPE.TUTORIAL_LEVEL)
        : TableDB.Singleton.BattleBtnTable.ContainsRow(level.getIntLevelName())
            ? TDictionary.SGetString(TEXTINFO_TYPE.DUEL_GAME, [TableDB.Singleton.BattleBtnTable[level.getIntLevelName()].m_Level])
            : Tried(level) ?? TDictionary.SGetString(TEXTINFO_TYPE.LEVEL_GAME, [level.levelname]);

    // What the level editor tries may have a name: its number is none that says anything.
    private static string? Tried(Level level) =>
        level.getIntLevelName() < 0 && EditorPieceConfig.lastLevel != "" ? EditorPieceConfig.lastLevel : null;
}
