/*
 * Holds what the player taps as one ordered table, in which each entry joins a button's call to a
 * limit per visit and, where needed, a condition or a way to find the node. Order and conditions
 * work together: a careful entry stands before a general one for the same window, so moving a line
 * can change what he does. Entries with Where carry a free label such as "next level" in place of
 * a call, since their function finds the node. The table is built once, but its conditions are
 * delegates and read the game's state whenever they run.
 */
namespace Bot;

/// <summary>Something that the player taps when he sees it.</summary>
/// <param name="Call">The window, and what its button calls.</param>
/// <param name="Most">How often he does so in one visit.</param>
public sealed record Habit(string Call, int Most = int.MaxValue)
{
    /// <summary>What he knows or sees beforehand.</summary>
    public Func<bool> When { get; init; } = () => true;

    /// <summary>Where several buttons call the same: the one that he means.</summary>
    public Func<Node?>? Where { get; init; }
}

/// <summary>All habits, the strongest first.</summary>
public static partial class Habits
{
    /// <summary>
    /// Looks is also a unit: 2 * Looks allows 6 taps and 4 * Looks allows 12. Duels limits both
    /// choosing a duel and starting it, so the two stay in step. SavedTickets is asked at the
    /// shop's door, at the decor and at the mirror; one number for all three keeps him from
    /// entering with too few tickets for what he wants inside. It is compared with ticket, while
    /// duels use battleTicket.
    /// </summary>
    private const int Looks = 3, Boosters = 5, Duels = 2, FirstDuel = 20001, SavedTickets = 80;

    private static UserSetting User => GameRecord.User;

    /// <summary>
    /// Decides what a game costs and which rules hold: in a duel CanPlay counts tickets instead of
    /// stamina, the boosters are left alone, and he neither looks around nor retries.
    /// </summary>
    private static bool IsDuel => LevelManager.Singleton.m_IsBattleMap;

    /// <summary>
    /// ToBack must precede onPlayClick, or he would try to start without stamina or a ticket; the
    /// boosters come between, since play would otherwise be tapped first. The two onPlayClick
    /// entries exclude each other, so only duels are limited. ToBack asks WantsLookAround only when
    /// he can play, so its 8 minutes are not used up otherwise. The wheel leaves the house its
    /// diamonds: with a HousePrice of 50 and a Price of 10 he pays only from 71 on. OnFriendsClick
    /// stands twice: up to 2 taps while its dot is lit, and 1 whatever the dot says.
    /// </summary>
    public static readonly Habit[] All =
    [
        // What opens by itself
        new("BeginGame.OnLoginClicked"),
        new("BeginGame.OnBeginClicked"),
        new("ObtainAnim.onMainClick"),
        new("UIWelComeNewVersion.OnRewardBtnClicked", 1),
        new("SevenDaySignItem.onBtnClick", 1),
        new("EventRouletteHintMain.OnClick"),
        new("WMessageBox.OnCancel"),
        new("WMessageBox.OnClose"),
        new("WMessageBox.OnConfirm"),

        // Before and after a level
        new("GameOverWin.onNextClick"),
        new("GameOverLose.onRetryClick") { When = () => CanPlay() && !IsDuel },
        new("GameOverLose.onCloseClick"),
        new("GamePrepare.ToBack") { When = () => !CanPlay() || WantsLookAround },
        new("BoosterRow.onItemClick(0)", Boosters) { When = () => IsRich(0) },
        new("BoosterRow.onItemClick(2)", Boosters) { When = () => IsRich(2) },
        new("GamePrepare.onPlayClick", Duels) { When = () => IsDuel },
        new("GamePrepare.onPlayClick") { When = () => !IsDuel },
        new("LevelUnlockMain.StarOnClick", Looks)
            { When = () => Gate is { } gate && GameRecord.Levels.m_TotalStarCount >= gate.m_UnLockStars },
        new("LevelUnlockMain.DiamondOnClick", Looks) { When = () => Gate is { } gate && User.diamond >= gate.m_UnLockMoneyCount },

        // The windows of the map
        new("SignMain.OnClick", 1) { When = () => SignCalendar.IsDue },
        new("first week", 2) { Where = ReadyBox },
        new("MapOverviewItem.onAwardBoxClick"),
        new("GameReward.selectShowAchieveReward", 4 * Looks) { When = Lit("deeds") },
        new("GameAchievementItem.onGetAwardClick"),
        new("EventRoulettePanel.OnClick") { When = () => Roulette.IsFree || User.diamond > HousePrice + 2 * Roulette.Price },
        new("EventEveryDayTaskPanel.OnClick") { When = () => EveryDayTasks.IsDone },
        new("EventStaminaLimitTimePanel.OnClick", 1) { When = () => Meal.IsServed },
        new("tab of the fair", 2 * Looks) { Where = TabWithPresent },
        new("UIWeekMatch.onChestClick", 1) { When = () => WeekMatch.IsChestReady },
        new("UIWeekMatch.onPlayClick", 1),

        // The garden
        new("GameHomeland.onFeedHintClick", Looks) { When = HasWishedFood },
        new("pet with a wish", Looks) { Where = HungryPet, When = HasWishedFood },
        new("pet in the drawer", Looks) { Where = NewPet },
        new("food on its shelf", 1) { Where = ShelfOfWishedFood },
        new("GameShopItemBuyPanel.onBuyClick", 2 * Looks),
        new("GameHomelandFoodItem.onBuyClick", 1)
            { When = () => User.lastLikeFoodItem > 0 && !HasWishedFood() && User.silver > 500 },
        new("GameHomeland.onFoodToogleClick", 1) { When = () => User.lastLikeFoodItem > 0 && !HasWishedFood() },
        new("GameHomelandUpgrade.onUpgradeClick", 1),
        new("GameHomelandUpgrade.onBlankClick"),
        new("GameHomeland.onUpdateClick", 1) { When = CanBuild },
        new("GameHomeland.onHomeBoxAwardClick"),
        new("GameHomeland.onLikeBtnClick"),
        new("FriendHomePanel.onRandomGoToOtherHome", Looks),
        new("GameHomeland.onSwitchClick", 2 * Looks) { When = () => !HasVisited() },

        // The shops
        new("something to wear", 1) { Where = AffordableDress },
        new("GameShopItemPanel.onMirrorClick", 1) { When = () => User.ticket >= SavedTickets },
        new("GameShop.SelectDecor", 1) { When = () => User.ticket >= SavedTickets },

        // Friends
        new("FriendMailPanel.ReceviceAll", 1),
        new("FriendMailPanel.OkAll", 1),
        new("FriendMailPanel.HelpAll", 1),
        new("FriendInformationPanel.Select(1)", 1),
        new("FriendSystemMailPanel.ReceviceAll", 1),
        new("FriendSystemMailPanel.OkAll", 1),
        new("FriendMain.Select(FRIEND_INFORMATION)", 1),
        new("FriendAllGiftPanel.SendRequest", 1),
        new("FriendListPanel.OnAllGiftClick", 1),
        new("FriendMain.Select(FRIEND_LIST)", 1),
        new("FriendQuickAddFriendPanel.SendRequest", 1),
        new("FriendAddPanel.OnQuickAddFriendClick", 1) { When = () => Scene.Singleton.FriendsData.FriendsData.Count < 12 },
        new("FriendMain.Select(FRIEND_ADD)", 1),

        // The map of the duels
        new("BattleMap.OnTutorialClick", 1) { When = () => User.battleLevel <= FirstDuel },
        new("next duel", Duels) { Where = NextDuel, When = CanPlay },

        // The map
        new("GameMainTop.onSignClick(False)", Looks) { When = Lit("sign") },
        new("GameMainTop.onGuideTaskClick", Looks) { When = Lit("guideTasks") },
        new("GameMainTop.onEasyLevelClick", 4 * Looks) { When = Lit("rewards") },
        new("GameMainTop.onEventClick", 2 * Looks) { When = () => EventTabs.Shown.Any(tab => tab.HasPresent()) },
        new("GameMainTop.onHomelandClick", 2) { When = Lit("homeland") },
        new("GameMainTop.OnFriendsClick", 2) { When = Lit("friends") },
        new("GameMainTop.OnFriendsClick", 1),
        new("GameMainTop.onShopClick", 1) { When = () => User.ticket >= SavedTickets },
        new("GameMainTop.onRaceClick", 2) { When = Lit("week") },
        new("GameMainTop.onWeekMatchClick", 1) { When = () => User.battleTicket > 0 },
        new("next level") { Where = NextLevel },
    ];
}
