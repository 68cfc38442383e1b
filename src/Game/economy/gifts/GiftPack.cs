using static ClientCore.GIFT_TYPE;
using static ClientCore.Goods_Type;
using static ClientCore.UIWindowType;

namespace ClientCore;

/// <summary>One kind of offer: what it sells, and where the player sees it.</summary>
/// <param name="Window">The window or the tab that shows it.</param>
public sealed partial record GiftPack(GIFT_TYPE Type, Goods_Type Kind, GIFT_ID Row = GIFT_ID.NONE, string Window = "")
{
    // In the order of GIFT_TYPE.
    private static readonly GiftPack[] All =
    [
        OnMap(STAMINA, GIFT_ITEM_STAMINA, GIFT_ID.STAMINA, UI_GIFT_STAMINA, GIVE_AWARD_ORIGIN_TYPE.GIFT_STAMINA,
            () => Config.IsGiftStaminaOpen),
        OnMap(LIMIT_TIME, GIFT_ITEM_TIME_LIMIT, GIFT_ID.LIMIT_TIME, UI_GIFT_LIMIT_TIME, GIVE_AWARD_ORIGIN_TYPE.GIFT_TIME_LIMIT,
            () => Config.IsGiftLimitTimeOpen),
        AtFair(NEW_PLAYER, GIFT_ITEM_NEW_PLAYER, GIFT_ID.NEW_PLAYER, UI_NEW_PLAYER, GIVE_AWARD_ORIGIN_TYPE.EVENT_NEW_PLAYER,
            E_EVENT_UI_SELECT_TYPE.NEWPLAYER),
        AtFair(EVERY_WEEK, GIFT_ITEM_EVERY_WEEK, GIFT_ID.EVERY_WEEK, UI_EVERY_WEEK, GIVE_AWARD_ORIGIN_TYPE.EVENT_EVERY_WEEK,
            E_EVENT_UI_SELECT_TYPE.EVERYWEEK),
        new(STAMINA_LIMIT_TIME, GIFT_ITEM_STAMINA_TIME_LIMIT) { Tab = E_EVENT_UI_SELECT_TYPE.STAMINA },
        new(ROULETTE, GIFT_ITEM_ROULETTE) { Tab = E_EVENT_UI_SELECT_TYPE.ROULETTE },
        OnMap(ITEMS, GIFT_ITEM_ITEMS, GIFT_ID.ITEMS, UI_GIFT_ITEMS, GIVE_AWARD_ORIGIN_TYPE.GIFT_ITEMS,
            () => Config.IsGiftItemsOpen),
        OnMap(FEEDBACK, GIFT_ITEM_FEEDBACK, GIFT_ID.FEEDBACK, UI_GIFT_FEEDBACK, GIVE_AWARD_ORIGIN_TYPE.GIFT_FEEDBACK,
            () => Config.IsGiftFeedbackOpen),
        OnMap(DIAMOND_LIMIT_TIME, GIFT_ITEM_DIAMOND_TIME_LIMIT, GIFT_ID.DIAMOND_LIMIT_TIME, UI_GIFT_DIAMOND_LIMIT_TIME,
            GIVE_AWARD_ORIGIN_TYPE.GIFT_DIAMOND_TIME_LIMIT, () => Config.IsGiftLimitTimeOpen),
        new(FIVE_STEP, GIFT_ITEM_FIVE_STEP, GIFT_ID.FIVE_STEP),
        AtFair(CHRISTMAS, GIFT_ITEM_CHRISTMAS, GIFT_ID.CHRISTMAS, UI_EVENT_CHRISTMAS, GIVE_AWARD_ORIGIN_TYPE.CHRISTMAS,
            E_EVENT_UI_SELECT_TYPE.CHRISTMAS),
        AtFair(TEMP, GIFT_ITEM_TEMP, GIFT_ID.TEMP, UI_EVENT_TEMP, GIVE_AWARD_ORIGIN_TYPE.GIFT_TEMP, E_EVENT_UI_SELECT_TYPE.TEMP),
        AtFair(X9, GIFT_ITEM_X9, GIFT_ID.X9, UI_EVENT_X9_GIFT, GIVE_AWARD_ORIGIN_TYPE.X9, E_EVENT_UI_SELECT_TYPE.X9),
        AtFair(LUXURY_GIFT, GIFT_ITEM_LUXURY, GIFT_ID.LUXURY_GIFT, UI_LUXURY_GIFT, GIVE_AWARD_ORIGIN_TYPE.EVENT_LUXURY,
            E_EVENT_UI_SELECT_TYPE.LUXURYGIFT),
        OnMap(REBACK, GIFT_ITEM_REBACK, GIFT_ID.REBACK, UI_GIFT_REBACK, GIVE_AWARD_ORIGIN_TYPE.GIFT_REBACK,
            () => Config.IsGiftRebackOpen),
    ];

    private static GameConfig Config => GameConfig.Singleton;

    /// <summary>Why its award is given.</summary>
    public GIVE_AWARD_ORIGIN_TYPE Origin { get; private init; }

    /// <summary>Its tab in the events window; none for a window of its own.</summary>
    public E_EVENT_UI_SELECT_TYPE Tab { get; private init; } = E_EVENT_UI_SELECT_TYPE.INVALIE;

    /// <summary>A setting that offers it to everybody, without its condition and without end.</summary>
    public Func<bool> IsAlways { get; private init; } = () => false;

    public TableGoods? Goods => TableDB.Singleton.GoodsTable.Find((int)Row);

    public static GiftPack Of(GIFT_TYPE type) => All[(int)type];

    /// <summary>The pack that a kind of goods belongs to.</summary>
    public static GiftPack? Of(Goods_Type kind) => Array.Find(All, pack => pack.Kind == kind);

    // In a window of its own; the setting offers it to everybody.
    private static GiftPack OnMap(GIFT_TYPE type, Goods_Type kind, GIFT_ID row, string window, GIVE_AWARD_ORIGIN_TYPE origin,
        Func<bool> isAlways) =>
        new(type, kind, row, window) { Origin = origin, IsAlways = isAlways };

    private static GiftPack AtFair(GIFT_TYPE type, Goods_Type kind, GIFT_ID row, string window, GIVE_AWARD_ORIGIN_TYPE origin,
        E_EVENT_UI_SELECT_TYPE tab) =>
        new(type, kind, row, window) { Origin = origin, Tab = tab };
}
