namespace ClientCore;

/// <summary>One kind of offer: what it sells, and where the player sees it.</summary>
/// <param name="Window">The window or the tab that shows it.</param>
public sealed partial record GiftPack(GIFT_TYPE Type, Goods_Type Kind, GIFT_ID Row = GIFT_ID.NONE, string Window = "")
{
    // In the order of GIFT_TYPE.
    private static readonly GiftPack[] s_all =
    [
        new(GIFT_TYPE.STAMINA, Goods_Type.GIFT_ITEM_STAMINA, GIFT_ID.STAMINA, UIWindowType.UI_GIFT_STAMINA)
        {
            Origin = GIVE_AWARD_ORIGIN_TYPE.GIFT_STAMINA,
            IsAlways = () => GameConfig.Singleton.IsGiftStaminaOpen,
        },
        new(GIFT_TYPE.LIMIT_TIME, Goods_Type.GIFT_ITEM_TIME_LIMIT, GIFT_ID.LIMIT_TIME, UIWindowType.UI_GIFT_LIMIT_TIME)
        {
            Origin = GIVE_AWARD_ORIGIN_TYPE.GIFT_TIME_LIMIT,
            IsAlways = () => GameConfig.Singleton.IsGiftLimitTimeOpen,
        },
        new(GIFT_TYPE.NEW_PLAYER, Goods_Type.GIFT_ITEM_NEW_PLAYER, GIFT_ID.NEW_PLAYER, UIWindowType.UI_NEW_PLAYER)
        {
            Origin = GIVE_AWARD_ORIGIN_TYPE.EVENT_NEW_PLAYER,
            Tab = E_EVENT_UI_SELECT_TYPE.NEWPLAYER,
        },
        new(GIFT_TYPE.EVERY_WEEK, Goods_Type.GIFT_ITEM_EVERY_WEEK, GIFT_ID.EVERY_WEEK, UIWindowType.UI_EVERY_WEEK)
        {
            Origin = GIVE_AWARD_ORIGIN_TYPE.EVENT_EVERY_WEEK,
            Tab = E_EVENT_UI_SELECT_TYPE.EVERYWEEK,
        },
        new(GIFT_TYPE.STAMINA_LIMIT_TIME, Goods_Type.GIFT_ITEM_STAMINA_TIME_LIMIT) { Tab = E_EVENT_UI_SELECT_TYPE.STAMINA },
        new(GIFT_TYPE.ROULETTE, Goods_Type.GIFT_ITEM_ROULETTE) { Tab = E_EVENT_UI_SELECT_TYPE.ROULETTE },
        new(GIFT_TYPE.ITEMS, Goods_Type.GIFT_ITEM_ITEMS, GIFT_ID.ITEMS, UIWindowType.UI_GIFT_ITEMS)
        {
            Origin = GIVE_AWARD_ORIGIN_TYPE.GIFT_ITEMS,
            IsAlways = () => GameConfig.Singleton.IsGiftItemsOpen,
        },
        new(GIFT_TYPE.FEEDBACK, Goods_Type.GIFT_ITEM_FEEDBACK, GIFT_ID.FEEDBACK, UIWindowType.UI_GIFT_FEEDBACK)
        {
            Origin = GIVE_AWARD_ORIGIN_TYPE.GIFT_FEEDBACK,
            IsAlways = () => GameConfig.Singleton.IsGiftFeedbackOpen,
        },
        new(GIFT_TYPE.DIAMOND_LIMIT_TIME, Goods_Type.GIFT_ITEM_DIAMOND_TIME_LIMIT, GIFT_ID.DIAMOND_LIMIT_TIME, UIWindowType.UI_GIFT_DIAMOND_LIMIT_TIME)
        {
            Origin = GIVE_AWARD_ORIGIN_TYPE.GIFT_DIAMOND_TIME_LIMIT,
            IsAlways = () => GameConfig.Singleton.IsGiftLimitTimeOpen,
        },
        new(GIFT_TYPE.FIVE_STEP, Goods_Type.GIFT_ITEM_FIVE_STEP, GIFT_ID.FIVE_STEP),
        new(GIFT_TYPE.CHRISTMAS, Goods_Type.GIFT_ITEM_CHRISTMAS, GIFT_ID.CHRISTMAS, UIWindowType.UI_EVENT_CHRISTMAS)
        {
            Origin = GIVE_AWARD_ORIGIN_TYPE.CHRISTMAS,
            Tab = E_EVENT_UI_SELECT_TYPE.CHRISTMAS,
        },
        new(GIFT_TYPE.TEMP, Goods_Type.GIFT_ITEM_TEMP, GIFT_ID.TEMP, UIWindowType.UI_EVENT_TEMP)
        {
            Origin = GIVE_AWARD_ORIGIN_TYPE.GIFT_TEMP,
            Tab = E_EVENT_UI_SELECT_TYPE.TEMP,
        },
        new(GIFT_TYPE.X9, Goods_Type.GIFT_ITEM_X9, GIFT_ID.X9, UIWindowType.UI_EVENT_X9_GIFT)
        {
            Origin = GIVE_AWARD_ORIGIN_TYPE.X9,
            Tab = E_EVENT_UI_SELECT_TYPE.X9,
        },
        new(GIFT_TYPE.LUXURY_GIFT, Goods_Type.GIFT_ITEM_LUXURY, GIFT_ID.LUXURY_GIFT, UIWindowType.UI_LUXURY_GIFT)
        {
            Origin = GIVE_AWARD_ORIGIN_TYPE.EVENT_LUXURY,
            Tab = E_EVENT_UI_SELECT_TYPE.LUXURYGIFT,
        },
        new(GIFT_TYPE.REBACK, Goods_Type.GIFT_ITEM_REBACK, GIFT_ID.REBACK, UIWindowType.UI_GIFT_REBACK)
        {
            Origin = GIVE_AWARD_ORIGIN_TYPE.GIFT_REBACK,
            IsAlways = () => GameConfig.Singleton.IsGiftRebackOpen,
        },
    ];

    /// <summary>Why its award is given.</summary>
    public GIVE_AWARD_ORIGIN_TYPE Origin { get; private init; }

    /// <summary>Its tab in the events window; none for a window of its own.</summary>
    public E_EVENT_UI_SELECT_TYPE Tab { get; private init; } = E_EVENT_UI_SELECT_TYPE.INVALIE;

    /// <summary>A setting that offers it to everybody, without its condition and without end.</summary>
    public Func<bool> IsAlways { get; private init; } = () => false;

    public TableGoods? Goods => TableDB.Singleton.GoodsTable is { } table && table.ContainsRow((int)Row) ? table[(int)Row] : null;

    public static GiftPack Of(GIFT_TYPE type) => s_all[(int)type];

    /// <summary>The pack that a kind of goods belongs to.</summary>
    public static GiftPack? Of(Goods_Type kind) => Array.Find(s_all, pack => pack.Kind == kind);
}
