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
public static class Habits
{
    private const int Looks = 3, Boosters = 5, Duels = 2, FirstDuel = 20001, SavedTickets = 80;

    private static UserSetting User => GameRecord.User;

    private static bool IsDuel => LevelManager.Singleton.m_IsBattleMap;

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

    private static DateTime _lookedAround;

    // Now and then he closes the window of the next level and sees what else there is.
    private static bool WantsLookAround
    {
        get
        {
            if (IsDuel || Clock.UtcNow - _lookedAround < TimeSpan.FromMinutes(8)) return false;
            _lookedAround = Clock.UtcNow;
            return true;
        }
    }

    private static bool IsRich(int booster) => User.silver > 3000 && !IsDuel
        && UIManager.Singleton.GetWindow<GamePrepare>(UIWindowType.UI_GAME_PREPARE)
            ?.boosters.m_ItemAnim[booster].plus.Active == true;

    private static bool CanPlay() => IsDuel ? User.battleTicket > 0
        : User.isStaminaUnlimited || User.stamina >= TableGameConfig.Row.m_UseStamina;

    private static bool HasWishedFood() => User.lastLikeFoodItem > 0 && GameRecord.Items.getItemCount(User.lastLikeFoodItem) > 0;

    private static Node? HungryPet() => Garden is { isInSelfHome: true } garden && garden.m_CurIndex != User.lastLikeFoodPet
        ? garden.m_AnimDict.GetValueOrDefault(User.lastLikeFoodPet)?.Node : null;

    private static GameHomeland? Garden => UIManager.Singleton.GetWindow<GameHomeland>(UIWindowType.UI_HOMELAND);

    private static bool HasVisited() =>
        SystemTime.Singleton.IsTheSameDay(User.lastEnterFriendHomeTime, SystemTime.Singleton.ServerTime);

    private static bool CanBuild()
    {
        if (!TableDB.Singleton.HomelandTable.ContainsRow(User.homelandLevel + 1)) return false;
        TableHomeland house = TableDB.Singleton.HomelandTable[User.homelandLevel];
        return house.m_UpdateType switch { 2 => User.diamond >= house.m_Param, 3 => false, _ => User.silver >= house.m_Param };
    }

    // Saved for, before he turns the wheel.
    private static int HousePrice => TableDB.Singleton.HomelandTable.ContainsRow(User.homelandLevel + 1)
        && TableDB.Singleton.HomelandTable[User.homelandLevel] is { m_UpdateType: 2, m_Param: var diamonds } ? diamonds : 0;

    private static Node? NewPet() => Garden is { isInSelfHome: true, IsFull: false } garden
        ? garden.Node.GetAll<GameHomelandItem>()
            .Find(card => card.Node.ActiveInHierarchy && int.TryParse(card.Node.Name, out int place)
            && place < garden.m_AnimList.Length && !GameRecord.Pets.curPlayList.Contains(garden.m_AnimList[place]))?.Node : null;

    private static Node? ShelfOfWishedFood()
    {
        if (User.lastLikeFoodItem == 0 || HasWishedFood()
            || UIManager.Singleton.GetWindow<GameShop>(UIWindowType.UI_GAME_SHOP) is not { } shop) return null;
        string picture = TableDB.Singleton.ItemTable[User.lastLikeFoodItem].m_ItemImage;
        return shop.Node.GetAll<GameShopItemCell>()
            .Find(cell => cell.Node.ActiveInHierarchy && cell.m_ItemImage.Frame?.Name == picture)?.Node;
    }

    private static Node? AffordableDress() =>
        UIManager.Singleton.GetWindow<UIPointShop>(UIWindowType.UI_POINT_SHOP)?.Node.GetAll<UIPointShopItem>()
            .Find(card => card.Node.ActiveInHierarchy && card.m_CurPrice.Node.Get<Price>()?.IsAffordable == true
                && !Owns(card.m_ItemName.Text))?.m_CurPrice.Node.GetAbove<Button>()?.Node;

    private static bool Owns(string name) =>
        TableDB.Singleton.ItemTable.Rows.Any(item => item.m_ItemName == name && GameRecord.Items.getItemCount(item.m_ID) > 0);

    // After the last one, those that still lack a star.
    public static int Level => GameRecord.Levels.getStar(User.level) == 0 ? User.level
        : Enumerable.Range(1, User.level).FirstOrDefault(level => GameRecord.Levels.getStar(level) < 3, User.level);

    private static Node? NextLevel() =>
        UIManager.Singleton.GetWindow<BigMap>(UIWindowType.UI_BIG_MAP)?.getLevelBtn(Level)?.m_Button.Node;

    private static Node? NextDuel() =>
        UIManager.Singleton.GetWindow<BattleMap>(UIWindowType.UI_BATTLE_MAP)?.getLevelBtn(User.battleLevel)?.m_Button.Node;

    private static Func<bool> Lit(string dot) => () => RedDots.Count(dot) != 0;

    private static TableLevelBtn? Gate => LevelUnlockManager.Singleton.GetLevelBtnTable(User.level);

    private static Node? ReadyBox()
    {
        if (UIManager.Singleton.GetWindow<GameGuideTask>(UIWindowType.UI_GUIDE_TASK) is not { } window) return null;
        int day = Enumerable.Range(0, GuideWeek.Length)
            .FirstOrDefault(day => GuideWeek.StatusOf(day) == TASK_STATUS_TYPE.HAVE_GETAWARD, -1);
        return day < 0 ? null : window.guideBoxCont.m_boxes[day].Node;
    }

    private static Node? TabWithPresent() =>
        UIManager.Singleton.GetWindow<EventMain>(UIWindowType.UI_EVENT)?.Node.GetAll<EventTabButton>()
            .Find(button => button.Tab.HasPresent() && !button.toggle.On)?.Node;
}
