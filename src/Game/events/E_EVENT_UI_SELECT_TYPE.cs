namespace ClientCore;

/// <summary>The tabs of the window "Event"; the player's record keeps one entry for each.</summary>
public enum E_EVENT_UI_SELECT_TYPE
{
    INVALIE = -1,
    EVENT_START = 0,
    ROULETTE = 0,
    STAMINA,
    LUXURYGIFT,
    NEWPLAYER,
    EVERYWEEK,
    CHRISTMAS,
    VALENTINE,
    TEMP,
    EVERY_DAY_TASK,
    X9,
    EVENT_END = X9,
    COUNT,
}
