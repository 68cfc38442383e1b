namespace ClientCore;

/// <summary>How the signs of a level call it.</summary>
public static class LevelCaption
{
    /// <summary>"Level 12", "Duel 3"; the duel that teaches has a name.</summary>
    public static string Of(Level level)
    {
        int number = level.getIntLevelName();
        if (number == LevelStart.BattleTutorial) return TDictionary.SGetString(TEXTINFO_TYPE.TUTORIAL_LEVEL);
        if (TableDB.Singleton.BattleBtnTable.Find(number) is { } duel)
            return TDictionary.SGetString(TEXTINFO_TYPE.DUEL_GAME, [duel.m_Level]);
        // What the level editor tries may have a name: its number is none that says anything.
        if (number < 0 && EditorPieceConfig.lastLevel != "") return EditorPieceConfig.lastLevel;
        return TDictionary.SGetString(TEXTINFO_TYPE.LEVEL_GAME, [level.levelname]);
    }
}
