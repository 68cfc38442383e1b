namespace ClientCore;

/// <summary>What lies behind a board, above it and below. A level looks like the place where it is played.</summary>
public static class Scenery
{
    /// <summary>The road begins on the meadow of the grove; from here on each land has a look of its own.</summary>
    private const int OwnLook = 2;

    /// <summary>The meadow of the grove in summer, beside the game.</summary>
    public const string Meadow = "sides";

    public static string Above(Level level) => level.m_TargetType switch
    {
        TARGET_TYPE.BATTLE => "game_bgtop_dz",
        TARGET_TYPE.WEEKLY => Feast(level) ?? "game_bgtop",
        _ when Land(level) is { } land => $"game_bgtop_{land}",
        TARGET_TYPE.HIDDEN or TARGET_TYPE.COOKY or TARGET_TYPE.BOSS or TARGET_TYPE.CHEST => "game_bgtop2",
        _ => "game_bgtop",
    };

    public static string Ground(Level level) => level.m_TargetType switch
    {
        TARGET_TYPE.WEEKLY when Feast(level) is { } feast => $"{feast}_ground",
        _ when Land(level) is { } land => $"game_bgbottom_{land}",
        _ => "game_bgbottom",
    };

    /// <summary>The same place, as the window before the level shows it.</summary>
    public static string View(Level level) => Land(level) is { } land ? $"ready_view_{land}" : "ready_view";

    /// <summary>
    /// What stands beside the game in a wide or a tall window. A window that covers everything says it; else it is the "sides" of
    /// the picture above the board or, where that has none, the meadow in summer. The map has those of the level at which it opens.
    /// </summary>
    public static string Beside()
    {
        string sides = RestingMap.Current?.sides ?? Scene.Singleton.SceneType switch
        {
            SCENE_TYPE.GAME => Beside(Scene.Singleton.level),
            SCENE_TYPE.HALL => Beside(LevelManager.Singleton.m_CurLevel),
            _ => Meadow,
        };
        return Pictures.Named(sides) is null ? Meadow : sides;
    }

    private static string Beside(int level) => $"{Above(LevelManager.Singleton.GetLevel(level))}_sides";

    // A weekly match in the snow or at new year.
    private static string? Feast(Level level) => level.getWeeklyType() switch
    {
        1 => "week_winter",
        2 => "week_newyear",
        _ => null,
    };

    private static int? Land(Level level)
    {
        int number = level.getIntLevelName();
        if (level.m_TargetType == TARGET_TYPE.WEEKLY || GamePrepare.IsBattle(level) || !BigMap.HasButton(number)) return null;
        int land = BigMap.LandOf(TableDB.Singleton.LevelBtnTable[number]);
        return land < OwnLook ? null : land;
    }
}
