namespace ClientCore;

public sealed partial class ItemManager
{
    private const string NoLevel = "0";

    /// <summary>
    /// Sells a goods row the given number of times, at the price that the row names. False, and nothing changed, when
    /// the player cannot pay or the row's item does not exist.
    /// </summary>
    public bool buyItem(ITEM_BUY_ORIGIN_TYPE type, int quantity, TableGoods goods)
    {
        int count = quantity * goods.m_Count, price = quantity * goods.m_Price, item = goods.m_ItemID;
        return type switch
        {
            ITEM_BUY_ORIGIN_TYPE.SHOP_ITEM =>
                Sell(STATS_CURRENCY_TYPE.DIAMOND, price, item, count, $"item_{item}", "shop_item"),
            ITEM_BUY_ORIGIN_TYPE.SHOP_PET_FOOD =>
                Sell(STATS_CURRENCY_TYPE.GOLD, price, item, count, $"pet_food_{item}", "shop_pet"),
            ITEM_BUY_ORIGIN_TYPE.GAME_FRONT_ITEM =>
                Sell(STATS_CURRENCY_TYPE.GOLD, price, item, count, $"item_{item}", "game_front"),
            ITEM_BUY_ORIGIN_TYPE.POINT_SHOP_DECOR =>
                Sell(STATS_CURRENCY_TYPE.TICKET, price, item, count, $"item_{item}", "point_shop_item"),
            ITEM_BUY_ORIGIN_TYPE.STAMINA_ITEM_BUY_MIDDLE =>
                Sell(STATS_CURRENCY_TYPE.DIAMOND, price, item, quantity, $"middleStamina_{item}", "stamina_item_buy",
                    goods.m_Price),
            ITEM_BUY_ORIGIN_TYPE.STAMINA_ITEM_BUY_BIG =>
                Sell(STATS_CURRENCY_TYPE.DIAMOND, price, item, quantity, $"bigStamina_{item}", "stamina_item_buy", goods.m_Price),
            ITEM_BUY_ORIGIN_TYPE.SHOP_SILVER =>
                Sell(STATS_CURRENCY_TYPE.DIAMOND, price, count, $"gold_{goods.m_ID}", "shop_gold", GrantSilver),
            ITEM_BUY_ORIGIN_TYPE.SHOP_BATTLE_TICKET =>
                Sell(STATS_CURRENCY_TYPE.DIAMOND, price, count, "battle_Ticket", "shop_item", GrantBattleTickets),
            _ => throw new ArgumentException($"{type} sells no goods row", nameof(type)),
        };
    }

    /// <summary>Sells stamina for diamonds; none is sold while stamina is unlimited, since it would be lost.</summary>
    public bool buyStamina(int stamina, int price) =>
        stamina > 0 && !GameRecord.User.isStaminaUnlimited &&
        Sell(
            STATS_CURRENCY_TYPE.DIAMOND, price, 1, "staminaRecharge_fullStamina", "stamina_recharge",
            _ => GrantStamina(stamina));

    /// <summary>Sells the award that a goods row names, at its price.</summary>
    public AwardData? buyAward(GIVE_AWARD_ORIGIN_TYPE origin, TableGoods goods) =>
        buyAward(origin, goods.m_ItemID, (CURRENCY_TYPE)goods.m_CurrencyType, goods.m_Price);

    /// <summary>
    /// Sells an award, and gives it; the window that shows it is the caller's. The award is rolled first, so that nobody pays
    /// for nothing. None, and nothing changed, when it holds nothing or the player cannot pay, which he is told.
    /// </summary>
    public AwardData? buyAward(GIVE_AWARD_ORIGIN_TYPE origin, int awardID, CURRENCY_TYPE currency, int price)
    {
        if (RollAward(awardID) is not { } award) return null;
        if (currency != CURRENCY_TYPE.RIAL_MONEY && Pay(currency.Statistics(), price))
            return GivePack(origin, awardID, award, price);
        PMessagePop.ShowWith(currency.Missing());
        return null;
    }

    /// <summary>Gives the award of a goods row that was paid for outside the game.</summary>
    public AwardData? giveAward(GIVE_AWARD_ORIGIN_TYPE origin, TableGoods goods) =>
        RollAward(goods.m_ItemID) is { } award ? GivePack(origin, goods.m_ItemID, award, 0) : null;

    /// <summary>Sells something that is built and not owned, such as a larger house.</summary>
    public bool buyWork(CURRENCY_TYPE currency, int price, string name, Action build) =>
        Sell(currency.Statistics(), price, 1, name, name, _ => build());

    /// <summary>Hands over diamonds that were paid for outside the game.</summary>
    public void deliverDiamonds(int diamonds)
    {
        GameRecord.User.diamond += diamonds;
        GameStats.addGem(diamonds, "buy", (int)STATS_CURRENCY_TYPE.DIAMOND);
        GameRecord.Singleton.SaveUser(true);
    }

    private static AwardData? RollAward(int awardID) =>
        AwardUtils.GiveAward(awardID) is { } award && award.IsValid() ? award : null;

    private static bool Sell(
        STATS_CURRENCY_TYPE currency, int price, int item, int count, string name, string origin, int? reported = null) =>
        FindItem(item) is not null &&
        Sell(currency, price, count, name, origin, count => GrantItem(item, count), reported);

    // Everything is checked before anything changes, and the price goes first. The statistics may hear that of one alone.
    private static bool Sell(
        STATS_CURRENCY_TYPE currency, int price, int count, string name, string origin, Action<int> grant, int? reported = null)
    {
        if (price < 0 || count < 1 || !Pay(currency, price)) return false;
        grant(count);
        GameStats.onPurchase(name, reported ?? price, count, origin, NoLevel, (int)currency);
        GameRecord.Singleton.SaveUser(true);
        return true;
    }

    private static bool Pay(STATS_CURRENCY_TYPE currency, int price)
    {
        UserSetting user = GameRecord.User;
        switch (currency)
        {
            case STATS_CURRENCY_TYPE.DIAMOND when user.diamond >= price:
                user.diamond -= price;
                return true;
            case STATS_CURRENCY_TYPE.GOLD when user.silver >= price:
                user.silver -= price;
                return true;
            case STATS_CURRENCY_TYPE.TICKET when user.ticket >= price:
                user.ticket -= price;
                return true;
            default:
                return false;
        }
    }

    private static void GrantItem(int item, int count)
    {
        GameRecord.Items.addItem(item, count);
        GameRecord.Singleton.SaveItem();
        ReportTask(E_TASK_CONDITIONS_TYPE.BUY_ITEM, item, count);
    }

    private static void GrantSilver(int silver)
    {
        GameRecord.User.silver += silver;
        GameStats.addGem(silver, "buy", (int)STATS_CURRENCY_TYPE.GOLD);
        ReportTask(E_TASK_CONDITIONS_TYPE.BUY_COIN, 0, 1);
    }

    private static void GrantStamina(int stamina)
    {
        GameRecord.User.stamina += stamina;
        ReportTask(E_TASK_CONDITIONS_TYPE.BUY_LIFE, 0, 1);
    }

    private static void GrantBattleTickets(int tickets) => GameRecord.User.battleTicket += tickets;

    private static void ReportTask(E_TASK_CONDITIONS_TYPE condition, int id, int value) =>
        Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, condition, id, value, true);
}
