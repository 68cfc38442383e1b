namespace ClientCore;

/// <summary>The rows of the goods table that the game asks for by name.</summary>
public enum GIFT_ID
{
    NONE,
    STAMINA = 100,
    LIMIT_TIME = 101,
    ITEMS = 104,
    DIAMOND_LIMIT_TIME = 106,
    EVERY_WEEK = 107,
    CHRISTMAS = 108,
    TEMP = 109,
    FIVE_STEP = 200,
    X9 = 1001,
    NEW_PLAYER = 1101,
    FEEDBACK = 1102,
    LUXURY_GIFT = 1103,
    REBACK = 1201,
}
