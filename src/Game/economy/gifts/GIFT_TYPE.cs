namespace ClientCore;

/// <summary>The kinds of gift packs; the player's record keeps one entry for each.</summary>
public enum GIFT_TYPE
{
    STAMINA,
    LIMIT_TIME,
    NEW_PLAYER,
    EVERY_WEEK,
    STAMINA_LIMIT_TIME,
    ROULETTE,
    ITEMS,
    FEEDBACK,
    DIAMOND_LIMIT_TIME,
    FIVE_STEP,
    CHRISTMAS,
    TEMP,
    X9,
    LUXURY_GIFT,
    REBACK,
    COUNT,
}
