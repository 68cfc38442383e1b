namespace ClientCore;

/// <summary>What the level window is told, and with which values.</summary>
public enum GAME_UI_UPDATE_TYPE
{
    /// <summary>Steps left.</summary>
    STEP,
    /// <summary>Score, stars.</summary>
    SCORE,
    ORDER,
    /// <summary>Won, stars, score.</summary>
    ACCOUNT,
    IMAGE_TOP,
    IMAGE_BOTTOM,
    /// <summary>May tools be used?</summary>
    ITEM_ENABLE,
    /// <summary>A step was played.</summary>
    ROUND,
    /// <summary>The last goal is met.</summary>
    TARGET_FINISH,
    /// <summary>Tool, column, row.</summary>
    ITEM_USE,
    WEEK_MATCH,
    BATTLE_MATCH,
}
