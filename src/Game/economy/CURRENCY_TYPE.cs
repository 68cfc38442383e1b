namespace ClientCore;

/// <summary>What a row of the goods table is paid with.</summary>
public enum CURRENCY_TYPE
{
    DIAMOND = 1,
    SILVER,
    RIAL_MONEY,
    TICKET,
}

public static class Currencies
{
    /// <summary>The item that stands for a currency, with its picture.</summary>
    public static Item_Type Item(this CURRENCY_TYPE currency) => currency switch
    {
        CURRENCY_TYPE.DIAMOND => Item_Type.DIAMOND_COIN,
        CURRENCY_TYPE.SILVER => Item_Type.SILVER_COIN,
        CURRENCY_TYPE.TICKET => Item_Type.TICKETS,
        _ => Item_Type.CNY,
    };

    /// <summary>What the player is told when there is too little of it.</summary>
    public static TEXTINFO_TYPE Missing(this CURRENCY_TYPE currency) => currency switch
    {
        CURRENCY_TYPE.SILVER => TEXTINFO_TYPE.NOT_ENOUGH_GOLD,
        CURRENCY_TYPE.TICKET => TEXTINFO_TYPE.NOT_ENOUGH_TICKET,
        _ => TEXTINFO_TYPE.NOT_ENOUGH_DIAMOND,
    };

    internal static STATS_CURRENCY_TYPE Statistics(this CURRENCY_TYPE currency) => currency switch
    {
        CURRENCY_TYPE.DIAMOND => STATS_CURRENCY_TYPE.DIAMOND,
        CURRENCY_TYPE.TICKET => STATS_CURRENCY_TYPE.TICKET,
        _ => STATS_CURRENCY_TYPE.GOLD,
    };
}
