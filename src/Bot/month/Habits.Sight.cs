/*
 * Answers, from the player's records and the open windows, whether a habit applies now and which
 * button it means. The yes-or-no members serve as conditions in the table of habits and the nodes
 * as its targets, where null means that nothing fits or that the window is missing. All but the
 * time of the last look around is worked out anew at each call, so the answers follow the game.
 */
namespace Bot;

// What he knows, and where he sees what he means.
public static partial class Habits
{
    private static DateTime _lookedAround;

    // Now and then he closes the window of the next level and sees what else there is.
    private static bool WantsLookAround
    {
        // Asking has an effect: a yes sets the time, so the next yes comes 8 minutes later at the
        // earliest. The first question outside a duel gets a yes, since the unset time lies far
        // back.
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

    /// <summary>
    /// The row of the present level holds the price of the next step, while the row after it only
    /// proves that there is one: at level 4, row 5 must exist and row 4 is paid.
    /// </summary>
    private static bool CanBuild()
    {
        if (!TableDB.Singleton.HomelandTable.ContainsRow(User.homelandLevel + 1)) return false;
        TableHomeland house = TableDB.Singleton.HomelandTable[User.homelandLevel];
        return house.m_UpdateType switch { 2 => User.diamond >= house.m_Param, 3 => false, _ => User.silver >= house.m_Param };
    }

    // Saved for, before he turns the wheel.
    private static int HousePrice => TableDB.Singleton.HomelandTable.ContainsRow(User.homelandLevel + 1)
        && TableDB.Singleton.HomelandTable[User.homelandLevel] is { m_UpdateType: 2, m_Param: var diamonds } ? diamonds : 0;

    /// <summary>
    /// The name of a card is read as its index in m_AnimList: card 3 stands for m_AnimList[3].
    /// Names that are no number are passed over.
    /// </summary>
    private static Node? NewPet() => Garden is { isInSelfHome: true, IsFull: false } garden
        ? garden.Node.GetAll<GameHomelandItem>()
            .Find(card => card.Node.ActiveInHierarchy && int.TryParse(card.Node.Name, out int place)
            && place < garden.m_AnimList.Length && !GameRecord.Pets.curPlayList.Contains(garden.m_AnimList[place]))?.Node : null;

    private static Node? ShelfOfWishedFood()
    {
        if (User.lastLikeFoodItem == 0 || HasWishedFood()
            || UIManager.Singleton.GetWindow<GameShop>(UIWindowType.UI_GAME_SHOP) is not { } shop) return null;
        // A cell is recognised by the name of its picture, not by an id.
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

    /// <summary>
    /// Returns a question rather than an answer, so the dots are counted when it is asked, not when
    /// the table is built.
    /// </summary>
    private static Func<bool> Lit(string dot) => () => RedDots.Count(dot) != 0;

    private static TableLevelBtn? Gate => LevelUnlockManager.Singleton.GetLevelBtnTable(User.level);

    private static Node? ReadyBox()
    {
        if (UIManager.Singleton.GetWindow<GameGuideTask>(UIWindowType.UI_GUIDE_TASK) is not { } window) return null;
        // Days count from 0, so -1 has to stand for none; a plain default of 0 would pass for the
        // first day.
        int day = Enumerable.Range(0, GuideWeek.Length)
            .FirstOrDefault(day => GuideWeek.StatusOf(day) == TASK_STATUS_TYPE.HAVE_GETAWARD, -1);
        return day < 0 ? null : window.guideBoxCont.m_boxes[day].Node;
    }

    /// <summary>
    /// The tab that is already on is left out, or he would be sent to it again while its present
    /// waits.
    /// </summary>
    private static Node? TabWithPresent() =>
        UIManager.Singleton.GetWindow<EventMain>(UIWindowType.UI_EVENT)?.Node.GetAll<EventTabButton>()
            .Find(button => button.Tab.HasPresent() && !button.toggle.On)?.Node;
}
