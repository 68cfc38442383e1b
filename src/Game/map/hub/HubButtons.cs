namespace ClientCore;

/// <summary>
/// All buttons over the map: what each opens, and when it is shown. A new one also takes its place in the layout UIMainTop.xml, and
/// in GameMainTop.Buttons.cs a field, a method and a line in showButtons.
/// </summary>
public static class HubButtons
{
    // Below the road
    public static readonly HubButton Shop = new(UIWindowType.UI_GAME_SHOP, "Prefabs/UI/Shop", "shop")
    {
        Open = map => ClientCore.Shop.Open(map, SHOP_UI_SELECT_TYPE.GIFT, TEXTINFO_TYPE.NOT_ENOUGH_ITEM),
    };

    public static readonly HubButton Rewards = new(UIWindowType.UI_GAME_REWARD, GameReward.RewardPath, "rewards")
    { Open = GameReward.Open };
    public static readonly HubButton Homeland = new(UIWindowType.UI_HOMELAND, Dot: "homeland")
    {
        When = () => GameRecord.Pets.petDict.Count > 0,
        Open = GameHomeland.Open,
    };

    public static readonly HubButton Friends = new(UIWindowType.UI_FRIEND_MAIN, FriendMain.FriendPath, "friends")
    {
        Open = map => FriendMain.Open(map, E_FRIEND_UI_SELECT_TYPE.FRIEND_ADD),
    };

    // At the sides
    public static readonly HubButton Events = new(UIWindowType.UI_EVENT, EventMain.EventPath, "events")
    {
        Level = 10,
        When = () => GameConfig.Singleton.IsEventOpen,
        Open = EventMain.OpenFromMap,
    };

    public static readonly HubButton GuideTasks = new(UIWindowType.UI_GUIDE_TASK, Dot: "guideTasks")
    { When = () => GuideWeek.IsRunning, Open = GameGuideTask.Open };
    public static readonly HubButton Battle = new(UIWindowType.UI_BATTLE_MAP, Dot: "battle")
    { Level = 21, Lesson = LessonSteps.OpenDuels, Open = _ => BattleMap.Enter() };
    public static readonly HubButton Race = new(UIWindowType.UI_WEEK_MATCH, Dot: "week") { Level = 21, Open = UIWeekMatch.Open };

    // At the side while their dot is lit, else in the drawer
    public static readonly HubButton Sign = new(UIWindowType.UI_SIGN, SignMain.SignPath, "sign")
    { Level = 6, Lesson = LessonSteps.OpenSign, Open = SignMain.Open };
    public static readonly HubButton News = new(UIWindowType.UI_AFFICHE_PANEL, Dot: "news")
    { Open = _ => UIAffichePanel.Open(null) };

    // In the drawer
    public static readonly HubButton Bag = new(UIWindowType.UI_BAG, Dot: "bag");
    public static readonly HubButton Player = new(UIWindowType.UI_SETTING_USER, "Prefabs/UI/Setting") { Open = SettingUser.Open };
    public static readonly HubButton Settings = new(UIWindowType.UI_SETTING_MAIN, "Prefabs/UI/Setting")
    { Open = SettingMain.Open };

    // Gifts for a while; each counts down to the end of its GiftPack
    public static readonly HubButton RebackGift = ForPack(GIFT_TYPE.REBACK);
    public static readonly HubButton FeedbackGift = ForPack(GIFT_TYPE.FEEDBACK);
    public static readonly HubButton LimitTimeGift = ForPack(GIFT_TYPE.LIMIT_TIME);
    public static readonly HubButton DiamondLimitTimeGift = ForPack(GIFT_TYPE.DIAMOND_LIMIT_TIME);
    public static readonly HubButton StaminaGift = ForPack(GIFT_TYPE.STAMINA);
    public static readonly HubButton ItemsGift = ForPack(GIFT_TYPE.ITEMS);

    private static HubButton ForPack(GIFT_TYPE type) =>
        new(GiftPack.Of(type).Window, Gift.GiftPath) { Pack = GiftPack.Of(type), When = () => GiftPack.Of(type).IsOnMap };
}
