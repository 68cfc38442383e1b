namespace ClientCore;

/// <summary>What a weekly match tells its panel.</summary>
public enum WEEK_MATCH_UPDATE_TYPE
{
    /// <summary>How full the lantern is, from 0 to 1.</summary>
    MOVE_WATER,
    /// <summary>
    /// The lantern of the rocket match was tapped: the panel shows it, then calls <see cref="WeeklyMatchBase.fireBomb"/>.
    /// </summary>
    PLAY_ROCKET_ANIM,
    /// <summary>Can the lantern be tapped?</summary>
    UPDATE_NOTICE,
    MOVE_TO_NEXT_MAP,
    /// <summary>The same as for the rocket, in the snow and at new year.</summary>
    PLAY_XMAS_ANIM,
    PLAY_NEW_YEAR_ANIM,
    /// <summary>There are more points, or a beast has fled.</summary>
    UPDATE_CREDIT,
    /// <summary>The beast was hit.</summary>
    UPDATE_BOSS_HP,
}
