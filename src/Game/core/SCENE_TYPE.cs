namespace ClientCore;

/// <summary>What a scene is for. The start scene has none of these.</summary>
public enum SCENE_TYPE
{
    INVALID = -1,
    LOGIN = 1,
    /// <summary>The map.</summary>
    HALL,
    /// <summary>A level.</summary>
    GAME,
    LEVEL_EDITOR,
    BATTLE_MAP,
    NUMBER,
}
