namespace ClientCore;

/// <summary>What a duel tells its panel; positions are places in the world.</summary>
public enum BATTLE_MATCH_UPDATE_TYPE
{
    /// <summary>The player has made a special there: it hits the rival.</summary>
    BOSS_DIZZY = 1,
    BOSS_DIZZY_STOP,
    PET_SKILL_ANIMATION,
    /// <summary>The player's pet does something there.</summary>
    PET_SKILL_FLY_EFFECT,
    /// <summary>The rival has made a special there: it hits the player's pet.</summary>
    PLAYER_DIZZY,
    PLAYER_DIZZY_STOP,
    PLAYER_HAPPY,
    BOSS_HAPPY,
    /// <summary>A cell was painted there; with the painted cells of the player and of the rival.</summary>
    STREAM_COLLECT_AI,
    STREAM_COLLECT_PLAYER,
    /// <summary>The player has won a step, which is counted there.</summary>
    PLAYER_ADD_ONE_STEP,
}
