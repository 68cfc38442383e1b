/*
 * Keeps one row for each tab of the fair and works out from the rows their order, which are shown
 * now and where the window opens. The module initializer registers two dots for each row, and
 * EventTabButton finds them again by the names in Dot and PaleDot. EventMain makes its buttons
 * from All and asks First for a tab when it fills.
 */
using System.Runtime.CompilerServices;

namespace ClientCore;

/// <summary>All tabs of the fair. A new one takes a row here and a panel.</summary>
public static class EventTabs
{
    /// <summary>
    /// The index of a row is its place when the settings give a negative one: EVERY_WEEK, in the
    /// fourth row, then gets 3. If another tab is set to 3 too, the upper row stands first, as
    /// OrderBy keeps the order of equals.
    /// </summary>
    private static readonly EventTab[] Tabs =
    [
        new(E_EVENT_UI_SELECT_TYPE.ROULETTE, TEXTINFO_TYPE.EVENT_ROULETTE, UIWindowType.UI_ROULETTE, "icon_wheel")
        {
            // Kept as functions, these are asked anew at each use, so a changed setting counts
            // without building the rows again.
            IsOpen = () => Config.IsEventGiftRouletteOpen,
            Place = () => Config.EventGiftRoulette,
            When = () => Roulette.IsWhole,
            HasPresent = () => Roulette.IsFree,
        },
        new(E_EVENT_UI_SELECT_TYPE.EVERY_DAY_TASK, TEXTINFO_TYPE.EVENT_EVERY_DAY_TASK, UIWindowType.UI_EVENT_EVERY_DAY_TASK,
            "icon_clipboard")
        {
            IsOpen = () => Config.IsEventGiftEveryDayTaskOpen,
            Place = () => Config.EventGiftEveryDayTask,
            HasPresent = () => GiftManager.Singleton.EveryDayTaskCheck(),
        },
        new(E_EVENT_UI_SELECT_TYPE.STAMINA, TEXTINFO_TYPE.EVENT_STAMINA, "EventStaminaLimitTimePanel", "item_heart")
        {
            IsOpen = () => true,
            Place = () => Config.EventGiftStamina,
            HasPresent = () => Meal.IsServed,
        },
        ForPack(GIFT_TYPE.EVERY_WEEK, TEXTINFO_TYPE.EVENT_EVERY_WEEK, "icon_calendar", () => Config.IsEventGiftEveryWeekOpen,
            () => Config.EventGiftEveryWeek),
        ForPack(GIFT_TYPE.NEW_PLAYER, TEXTINFO_TYPE.EVENT_NEW_PLAYER, "icon_giftheart", () => Config.IsEventGiftNewPlayerOpen,
            () => Config.EventGiftNewPlayer),
        ForPack(GIFT_TYPE.LUXURY_GIFT, TEXTINFO_TYPE.EVENT_LUXURY_GIFT, "icon_treasure", () => Config.IsEventGiftLuxuryOpen,
            () => Config.EventGiftLuxury),
        ForPack(GIFT_TYPE.CHRISTMAS, TEXTINFO_TYPE.EVENT_CHRISTMAS, "icon_sledge", () => Config.IsEventGiftChristmasOpen,
            () => Config.EventGiftChristmas),
        ForPack(GIFT_TYPE.TEMP, TEXTINFO_TYPE.EVENT_TEMP, "food_cake", () => Config.IsEventGiftTempOpen,
            () => Config.EventGiftTemp),
        new(E_EVENT_UI_SELECT_TYPE.X9, TEXTINFO_TYPE.EVENT_X9, UIWindowType.UI_EVENT_X9_GIFT, "icon_gift")
        {
            IsOpen = () => Config.IsEventGiftX9Open,
            Place = () => Config.EventGiftX9,
            When = () => EventX9GiftPanel.Left.Any(),
        },
    ];

    private static GameConfig Config => GameConfig.Singleton;

    /// <summary>In the order in which they stand. One with a negative place keeps that of its row above.</summary>
    public static IEnumerable<EventTab> All =>
        Tabs.OrderBy(tab => tab.Place() is >= 0 and var place ? place : Array.IndexOf(Tabs, tab));

    public static IEnumerable<EventTab> Shown => All.Where(tab => tab.IsShown);

    /// <summary>
    /// Runs when the module loads, before the fair is ever opened, so the dots are known by then.
    /// Only the conditions are handed over here.
    /// </summary>
    [ModuleInitializer]
    internal static void Add()
    {
        foreach (EventTab tab in Tabs)
        {
            RedDots.Add(tab.Dot, tab.HasPresent);
            // A present silences the pale dot, so a tab never calls for both at once.
            RedDots.Add(tab.PaleDot, () => tab.IsNew && !tab.HasPresent());
        }
    }

    /// <summary>
    /// Where the fair opens: where a present waits, else at the wanted tab if the player has not seen it today, else at the task
    /// of the day. None when all are closed.
    /// </summary>
    public static EventTab? First(E_EVENT_UI_SELECT_TYPE wanted)
    {
        // One snapshot serves all the searches below.
        EventTab[] shown = [.. Shown];
        // IsUnseen can hold only for a tab with a Pack or for the task of the day. So a wanted
        // wheel without a present gives way to the task.
        return Array.Find(shown, tab => tab.HasPresent()) ?? Array.Find(shown, tab => tab.Type == wanted && tab.IsUnseen)
            ?? Array.Find(shown, tab => tab.Type == E_EVENT_UI_SELECT_TYPE.EVERY_DAY_TASK) ?? shown.FirstOrDefault();
    }

    /// <summary>
    /// Type and panel come from the pack. HasPresent keeps its default, so such a tab never gets a
    /// red dot.
    /// </summary>
    private static EventTab ForPack(GIFT_TYPE type, TEXTINFO_TYPE caption, string icon, Func<bool> isOpen, Func<int> place) =>
        new(GiftPack.Of(type).Tab, caption, GiftPack.Of(type).Window, icon)
        { Pack = GiftPack.Of(type), IsOpen = isOpen, Place = place };
}
