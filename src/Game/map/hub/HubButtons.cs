namespace ClientCore;

/// <summary>
/// All buttons over the map. The map's window asks the rows which of its buttons show and where something waits; a new
/// window needs nothing here but its row.
/// </summary>
public static class HubButtons
{
    private const int SignLesson = 22, BattleLesson = 110;

    // Below the road
    public static readonly HubButton Shop = new(UIWindowType.UI_GAME_SHOP, "Prefabs/UI/Shop") { Dot = HubDots.Shop };
    public static readonly HubButton Rewards = new(UIWindowType.UI_GAME_REWARD, "Prefabs/UI/Reward") { Dot = HubDots.Rewards };
    public static readonly HubButton Homeland = new(UIWindowType.UI_HOMELAND)
    {
        When = () => GameRecord.Pets.petDict.Count > 0,
        Dot = HubDots.Homeland,
    };
    public static readonly HubButton Friends = new(UIWindowType.UI_FRIEND_MAIN, "Prefabs/UI/Friend") { Dot = HubDots.Friends };

    // At the sides
    public static readonly HubButton Events = new(UIWindowType.UI_EVENT, "Prefabs/UI/Event")
    {
        When = () => GameConfig.Singleton.IsEventOpen,
        Dot = HubDots.Events,
    };
    public static readonly HubButton GuideTasks = new(UIWindowType.UI_GUIDE_TASK) { When = HubDots.HasGuideTasks, Dot = HubDots.GuideTasks };
    public static readonly HubButton Battle = new("BattleMap", Level: 21) { Lesson = BattleLesson, Dot = HubDots.Battle };

    // At the side while something waits there, else in the drawer
    public static readonly HubButton Sign = new(UIWindowType.UI_SIGN, "Prefabs/UI/Sign", 6) { Lesson = SignLesson, Dot = HubDots.Sign };
    public static readonly HubButton News = new(UIWindowType.UI_AFFICHE_PANEL)
    {
        When = () => Scene.Singleton.strAffiche != "",
        Dot = HubDots.News,
    };

    // In the drawer
    public static readonly HubButton Bag = new(UIWindowType.UI_BAG) { Dot = HubDots.Bag };
    public static readonly HubButton Player = new(UIWindowType.UI_SETTING_USER, "Prefabs/UI/Setting");
    public static readonly HubButton Settings = new(UIWindowType.UI_SETTING_MAIN, "Prefabs/UI/Setting");
}
