namespace ClientCore;

/// <summary>The items that the game knows by id; those of currencies and stamina only carry their pictures.</summary>
public enum Item_Type
{
    DIAMOND_COIN = 1,
    SILVER_COIN = 2,
    STEP = 3,
    HAMMER = 6,
    EXCHANGE = 7,
    CROSS = 8,
    REFRESH = 9,
    ADD_FIVE_STEP = 11,
    SMALL_STAMINA_ITEM = 30,
    MIDDLE_STAMINA_ITEM = 31,
    BIG_STAMINA_ITEM = 32,
    TICKETS = 46,
    CNY = 47,
    BATTLE_TICKET = 48,
    STAMINA = 100,
}
