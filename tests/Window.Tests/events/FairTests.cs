/*
 * Plays through the fair and its tabs with a simulated clock, pointer and purse. The constructor
 * switches the net on and sets Monday 2 March 2026, 13:00 UTC, level 12, 100 diamonds and 10
 * hearts; tests that need another time move Clock.Date, some of them while the fair is open, to
 * see it react. Fair and Wheel look the window up anew at each use, so they need a prior Open.
 * Steps lets animations, prizes and hints run on, and the asserts then compare labels with User,
 * which may differ while a prize is on its way.
 */
using System.Numerics;

namespace GameTests;

/// <summary>The fair with its tabs, the wheel and the chests, used as a player does.</summary>
public class FairTests : MapStage
{
    public FairTests()
    {
        GameConfig.Singleton.IsNetEnable = true;
        Clock.Date = new DateTime(2026, 3, 2, 13, 0, 0, DateTimeKind.Utc);
        (User.level, User.diamond, User.stamina) = (12, 100, 10);
    }

    private static EventRoulettePanel Wheel => Fair.Node.GetBelow<EventRoulettePanel>()!;
    private static EventMain Fair => Windows.GetWindow<EventMain>("Event")!;

    private static string[] Tabs =>
        [.. Fair.Node.GetAll<EventTabButton>().Where(tab => tab.Node.Active).Select(tab => tab.text.Text)];

    /// <summary>
    /// A tab counts as lit when the chosen dot has any alpha at all. The names are sorted, so the
    /// asserts do not depend on the order of the tabs.
    /// </summary>
    private static IEnumerable<string> Lit(Func<EventTabButton, Node> dot) =>
        Fair.Node.GetAll<EventTabButton>().Where(tab => tab.Node.Active && dot(tab).Alpha > 0)
            .Select(tab => tab.text.Text).Order();

    /// <summary>
    /// Labels under a Spending count while they are active and at full alpha; one that is fading is
    /// left out.
    /// </summary>
    private static string[] Spent =>
        [.. Fair.Node.GetAll<Spending>().SelectMany(spent => spent.Node.GetAll<Label>())
            .Where(label => label.Node.Active && label.Node.Alpha == 1).Select(label => label.Text)];

    private static void Open()
    {
        EventMain.OpenFromMap(null);
        Steps(60);
    }

    [Fact]
    public void Only_what_is_offered_has_a_tab_and_the_fair_opens_where_a_present_waits()
    {
        Open();
        Assert.Equal(["Club", "Hearts", "Hello", "Parcel", "Today", "Weekly", "Wheel"], Tabs.Order());
        // The first opening lands on the wheel. As the test takes what waits, later openings land
        // on the meal, then the new player's parcel, then the day's task: tabs with a hint come
        // before those with a pale one.
        Assert.Equal(E_EVENT_UI_SELECT_TYPE.ROULETTE, Fair.Current!.Type);
        // A free turn and a free lunch are to be taken; parcels and the task are only new.
        Assert.Equal(["Hearts", "Wheel"], Lit(tab => tab.hint));
        Assert.Equal(["Hello", "Parcel", "Today", "Weekly"], Lit(tab => tab.paleHint));
        Wheel.OnClick();
        Steps(600);
        Fair.ToBack();
        Steps(10);

        Open();
        Assert.Equal(E_EVENT_UI_SELECT_TYPE.STAMINA, Fair.Current!.Type);
        Fair.Node.GetBelow<EventStaminaLimitTimePanel>()!.OnClick();
        Assert.Equal(50, User.stamina);
        Steps(200);
        Fair.ToBack();
        Steps(10);

        Open();
        Assert.Equal(E_EVENT_UI_SELECT_TYPE.NEWPLAYER, Fair.Current!.Type);
        GiftManager.Singleton.BuyCallback((int)GIFT_ID.NEW_PLAYER);
        Steps(400);
        GameRecord.Singleton.ForceSave();
        Label taken = Fair.Node.GetBelow<EventNewPlayerPanel>()!.frame.textButton;
        Assert.Equal((TDictionary.SGetString(TEXTINFO_TYPE.IS_BUY), true), (taken.Text, taken.Node.GetAbove<Button>()!.Pale));
        // The bought parcel keeps its tab, with a pale button, while the player is on it; choosing
        // another tab makes it go.
        Fair.Select(E_EVENT_UI_SELECT_TYPE.X9);
        Assert.DoesNotContain("Hello", Tabs);
        Fair.ToBack();
        Steps(10);

        Open();
        Assert.Equal(E_EVENT_UI_SELECT_TYPE.EVERY_DAY_TASK, Fair.Current!.Type);

        GameConfig.Singleton.IsEventGiftChristmasOpen = true;
        Clock.Date = new DateTime(2026, 12, 24, 15, 0, 0, DateTimeKind.Utc);
        // The fair is still open here and must take in the new tab within two steps, in first
        // place.
        Steps(2);
        Assert.Equal("Winter", Tabs[0]);
    }

    [Fact]
    public void A_tab_with_a_negative_place_stays_where_it_is()
    {
        GameConfig.Singleton.EventGiftX9 = -1;
        Assert.Equal(E_EVENT_UI_SELECT_TYPE.X9, EventTabs.All.Last().Type);
    }

    [Fact]
    public void The_chosen_tab_is_in_view()
    {
        GameConfig.Singleton.IsEventGiftChristmasOpen = true;
        Clock.Date = new DateTime(2026, 12, 24, 15, 0, 0, DateTimeKind.Utc);
        Open();
        ScrollView row = Fair.tabs.Node.GetAbove<ScrollView>()!;
        // The row's position runs from 0 at its beginning to 1 at its end. X9 is the last tab and
        // the winter one the first, so the two choices scroll it from one end to the other.
        foreach (var (tab, place) in new[] { (E_EVENT_UI_SELECT_TYPE.X9, 1f), (E_EVENT_UI_SELECT_TYPE.CHRISTMAS, 0) })
        {
            Fair.Select(tab);
            Steps(30);
            Assert.Equal(place, row.Position.X, 0.01f);
        }
    }

    [Fact]
    public void The_wheel_stops_where_its_award_hangs_and_the_counters_keep_the_secret()
    {
        Open();
        // Turn 0 is free and the other two cost 25, so the diamond counter shows 100, 75 and 50.
        // The middle turn is made with the finger, the others with the button.
        for (int turn = 0; turn < 3; turn++)
        {
            (int silver, string shown) = (User.silver, Fair.m_GoldCount.Text);
            if (turn == 1) Flick(Pointer.Up);
            else Wheel.OnClick();
            Assert.False(Pointer.On || Wheel.button.Enabled);
            // A click while the wheel turns must not pay again; the diamond counter checked below
            // would show 25 less.
            Wheel.OnClick();
            Steps(30);
            // The gold counter must still have its old text: a new amount would give away the
            // prize before the wheel stops.
            Assert.Equal((100 - 25 * turn, shown), (int.Parse(Fair.m_DiamondCount.Text), Fair.m_GoldCount.Text));
            Assert.Equal(turn == 0 ? [] : ["-25"], Spent);
            // Waits for the award window, but at most 500 steps, so a wheel that goes on turning
            // can not hang the test.
            for (int i = 0; i < 500 && Windows.GetWindow<GameGetAward>("UIGetAward") is null; i++) Steps(1);
            // The angle may be negative or beyond a full circle, so it is brought into 0 to 360
            // first. With eight fields of 45 degrees, -100 becomes 260 and gives field 5, and 450
            // becomes 90 and gives field 2.
            RouletteField won = Wheel.fields[(int)((Wheel.roulette.Node.Angle % 360 + 360) % 360 / 45)];
            if (User.silver != silver) Assert.Equal($"x{User.silver - silver}", won.itemName.Text);
            Assert.Equal(0, won.item.Node.Position.X - Wheel.roulette.Node.Position.X, 60f);
            Steps(300);
            Assert.True(Pointer.On && Wheel.button.Enabled);
            // Takes away any diamonds won, so that the next turn begins from a known amount: 100
            // after turn 0, 75 after turn 1.
            User.diamond = 100 - 25 * turn;
            Steps(30);
        }
    }

    [Fact]
    public void A_present_that_nothing_stands_for_leaves_the_rest_of_the_wheel_and_of_a_parcel_as_it_is()
    {
        // The award rows are changed before Open, so that the fair is filled from the changed
        // ones.
        foreach (int award in TableDB.Singleton.RouletteTable.GetRowByIndex(0)!.m_AwardId)
            TableDB.Singleton.AwardTable[award].m_ItemGroupRate = [0.5f];
        TableDB.Singleton.AwardTable[GiftPack.Of(GIFT_TYPE.EVERY_WEEK).Goods!.m_ItemID].m_ItemGroupRate[0] = 0.5f;
        Open();
        Assert.All(Wheel.fields.Skip(1), field => Assert.StartsWith("x", field.itemName.Text));
        Fair.Select(E_EVENT_UI_SELECT_TYPE.EVERYWEEK);
        Steps(30);
        // Asks the log, because an exception that is caught and logged would not fail the test by
        // itself.
        Assert.Equal("", ReadLog(LogLevel.Exception));
    }

    [Fact]
    public void A_prize_does_not_fly_across_the_next_tab()
    {
        Open();
        Wheel.OnClick();
        for (int i = 0; i < 500 && !Windows.GetWindowActive("UIGetAward"); i++) Steps(1);
        // While its prize is on the way, the winning field is the one whose item is invisible.
        // Single also fails if a second one were hidden.
        RouletteField won = Wheel.fields.Single(field => field.item.Node.Alpha == 0);
        Steps(10);
        Fair.Select(E_EVENT_UI_SELECT_TYPE.X9);
        Steps(30);
        Assert.False(Windows.GetWindowActive("UIGetAward"));
        Assert.Equal((1, $"{User.diamond}"), (won.item.Node.Alpha, Fair.m_DiamondCount.Text));
    }

    [Fact]
    public void The_counters_wait_for_the_last_prize_also_after_a_new_friend()
    {
        Open();
        // Three shows are begun and three are ended. After the second EndShow one is still open,
        // so the counter stays at 25, the amount given last; the third lets it rise to the 100
        // that User holds.
        Fair.BeginShow(75);
        // He covers the fair, which shows itself anew before all has arrived.
        Fair.ToFore();
        Fair.EndShow();
        Fair.BeginShow(50);
        Fair.BeginShow(25);
        Fair.EndShow();
        Steps(60);
        Assert.Equal("25", Fair.m_DiamondCount.Text);
        Fair.EndShow();
        Steps(120);
        Assert.Equal("100", Fair.m_DiamondCount.Text);
    }

    [Fact]
    public void Midnight_brings_a_free_turn_and_other_tasks_into_the_open_fair()
    {
        Clock.Date = new DateTime(2026, 3, 2, 23, 59, 50, DateTimeKind.Utc);
        Open();
        // Looking at the day's task puts its pale dot out, so that its return after midnight can
        // be seen.
        Fair.Select(E_EVENT_UI_SELECT_TYPE.EVERY_DAY_TASK);
        Fair.Select(E_EVENT_UI_SELECT_TYPE.ROULETTE);
        Steps(60);
        Assert.DoesNotContain("Today", Lit(tab => tab.paleHint));
        Wheel.OnClick();
        Steps(30);
        // Midnight passes while the wheel is turning: 23:59:50 and ten seconds.
        Clock.Date += TimeSpan.FromSeconds(10);
        Steps(700);
        Assert.True(Wheel.textClick.Node.Active && Pointer.On);
        Assert.False(Windows.GetWindowActive("UIGetAward"));
        Assert.Contains("Today", Lit(tab => tab.paleHint));
        // GetDateInt ends in the day of the month, so % 100 leaves 3 here: the wheel's saved time
        // belongs to the new day, not to the one on which the turn began.
        Assert.Equal(Clock.Date.Value.Day, SystemTime.Singleton.GetDateInt(User.giftLastSaveTime[(int)GIFT_TYPE.ROULETTE]) % 100);
    }

    [Fact]
    public void The_weekend_says_that_the_wheel_turns_for_nothing_and_turns_it()
    {
        // A Saturday. With the wheel's event switched off, the hint must stay away even so.
        Clock.Date = new DateTime(2026, 3, 7, 12, 0, 0, DateTimeKind.Utc);
        GameConfig.Singleton.IsEventGiftRouletteOpen = false;
        Open();
        Assert.False(Windows.GetWindowActive("EventRouletteHint"));
        Fair.ToBack();
        Steps(30);
        GameConfig.Singleton.IsEventGiftRouletteOpen = true;
        Open();
        Fair.Select(E_EVENT_UI_SELECT_TYPE.X9);
        Steps(30);
        // The click leads from another tab to the wheel and starts it as well, which the free
        // turns confirm further down: 2 are left after it.
        Windows.GetWindow<EventRouletteHintMain>("EventRouletteHint")!.OnClick();
        Steps(40);
        Assert.Equal((E_EVENT_UI_SELECT_TYPE.ROULETTE, false),
            (Fair.Current!.Type, Windows.GetWindowActive("EventRouletteHint")));
        Steps(700);
        Assert.Equal(2, User.rouletteFreeCount);
        Fair.ToBack();
        Steps(30);
        Open();
        Assert.False(Windows.GetWindowActive("EventRouletteHint"));
        // Somebody else who plays on this computer has not heard of it.
        int turns = User.rouletteFreeCount;
        (User.userID, User.rouletteFreeCount) = (User.userID + 1, Roulette.FeastTurns);
        Fair.ToBack();
        Steps(30);
        Open();
        Assert.True(Windows.GetWindowActive("EventRouletteHint"));
        Windows.GetWindow<EventRouletteHintMain>("EventRouletteHint")!.ToBack();
        Steps(30);
        // Gives back the 2 turns that were left before the change of player, so that two more
        // clicks use them up.
        User.rouletteFreeCount = turns;
        for (int turn = 0; turn < 2; turn++)
        {
            Wheel.OnClick();
            Steps(700);
        }
        Assert.Equal((0, false), (User.rouletteFreeCount, Roulette.IsFree));
    }

    [Fact]
    public void A_chest_shows_what_was_given_and_then_the_next_task_waits()
    {
        Open();
        Fair.Select(E_EVENT_UI_SELECT_TYPE.EVERY_DAY_TASK);
        EventEveryDayTaskPanel panel = Fair.Node.GetBelow<EventEveryDayTaskPanel>()!;
        for (int chest = 0; chest < 4; chest++)
        {
            TableEveryDayTask task = EveryDayTasks.Current!;
            TableAchievement goal = TableDB.Singleton.AchievementTable[task.m_AchivementID];
            // Brings the goal to the amount the task asks for, so that the counter reads full and
            // the click opens the chest.
            GameRecord.Tasks.importTaskInfo(goal.m_Type, goal.m_Param, task.m_Status, true, true);
            GameRecord.Singleton.ForceSave();
            Assert.Equal($"{task.m_Status}/{task.m_Status}", panel.txtTaskQuantity.Text);
            panel.OnClick();
            Assert.Equal(chest + 1, User.everyDayTaskChest.Count);
            // He watches, or he taps on, also when the button already leads to the next task's place.
            for (int tap = 0; tap < 28; tap++)
            {
                // Chests 1 and 3 get a tap every 25 steps, 700 steps long; 0 and 2 get none. A tap
                // that led on to the next task's place would leave the fair, which the check after
                // this loop would catch.
                if (chest % 2 > 0) Tap(panel.goBtn);
                Steps(25);
            }
            Assert.True(Pointer.On && Windows.GetWindowActive("Event"));
            Assert.NotEqual(task.m_Content, panel.txtTaskContent.Text);
        }
        // After the fourth chest there is nothing more to do, to renew or to wait for.
        Assert.False(panel.goBtn.Active || panel.goRefresh.Active || panel.goCoolDownTime.Active);
    }

    /// <summary>
    /// Draws an arc of radius 200 around the wheel's middle on the screen: eight places from angle
    /// 0 to -1.4, a fifth of a radian apart and one step each, so that the wheel can follow. The
    /// last place, at -1.5, goes to the caller's action, which lets go with Pointer.Up or does
    /// something else with the finger still down.
    /// </summary>
    private static void Flick(Action<Vector2, int> end)
    {
        Vector2 middle = Camera.Active[^1].ToScreen(Wheel.roulette.Node.Position);
        for (int i = 0; i < 8; i++)
        {
            (float y, float x) = MathF.SinCos(i * -0.2f);
            Vector2 place = middle + 200 * new Vector2(x, y);
            if (i == 0) Pointer.Down(place);
            else Pointer.Move(place);
            Steps(1);
        }
        end(middle + 200 * new Vector2(MathF.Cos(1.5f), -MathF.Sin(1.5f)), 0);
        Steps(1);
    }

    [Fact]
    public void A_tab_is_new_until_it_was_looked_at()
    {
        EventTab tab = EventTabs.All.First(tab => tab.Type == E_EVENT_UI_SELECT_TYPE.EVERY_DAY_TASK);
        Assert.True(tab.IsNew);
        // The player looks on as the day begins.
        Clock.Date = new DateTime(2026, 3, 3, 0, 0, 0, 10, DateTimeKind.Utc);
        EveryDayTasks.Renew();
        tab.Look();
        // The look fell 10 milliseconds after midnight. A check half a second later must still
        // count it for this day, while one a day later makes the tab new again.
        Clock.Date += TimeSpan.FromMilliseconds(500);
        GiftManager.Singleton.HintCheck();
        Assert.False(tab.IsNew);
        Clock.Date += TimeSpan.FromDays(1);
        GiftManager.Singleton.HintCheck();
        Assert.True(tab.IsNew);
    }

    [Fact]
    public void A_missing_parcel_of_the_club_takes_no_other_along()
    {
        User.diamond = 1000;
        Table<TableGoods> goods = TableDB.Singleton.GoodsTable;
        int[] parcels = [.. EventX9GiftPanel.Left.Select(parcel => parcel.Goods.m_ID)];
        // Takes one parcel's row out of the goods. The one after it must still be sold, and sold
        // once; then the missing and the bought one are gone from Left, and the others keep their
        // order.
        goods.Take([.. goods.Rows.Where(row => row.m_ID != parcels[1])]);
        Assert.True(GiftManager.Singleton.BuyGift(parcels[2]));
        Assert.False(GiftManager.Singleton.BuyGift(parcels[2]));
        Assert.Equal(parcels.Except(parcels[1..3]), EventX9GiftPanel.Left.Select(parcel => parcel.Goods.m_ID));
    }

    [Fact]
    public void Whoever_buys_the_last_parcel_of_the_club_finds_another_tab()
    {
        User.diamond = 1000;
        Open();
        Fair.Select(E_EVENT_UI_SELECT_TYPE.X9);
        // Copied into an array first, because Left grows shorter with the purchases made in the
        // loop.
        int[] parcels = [.. EventX9GiftPanel.Left.Select(parcel => parcel.Goods.m_ID)];
        foreach (int parcel in parcels)
        {
            Assert.Equal(E_EVENT_UI_SELECT_TYPE.X9, Fair.Current!.Type);
            Assert.True(GiftManager.Singleton.BuyGift(parcel));
            Steps(600);
        }
        Assert.Equal((false, true), (Tabs.Contains("Club"), Fair.Current!.IsShown));
    }

    /// <summary>The button looks as if it did nothing; a tap is told why.</summary>
    [Theory]
    [InlineData(10, "Not yet")]
    [InlineData(13, "Taken")]
    public void A_meal_that_can_not_be_had_says_why(int hour, string answer)
    {
        Clock.Date = new DateTime(2026, 3, 2, hour, 0, 0, DateTimeKind.Utc);
        Open();
        Fair.Select(E_EVENT_UI_SELECT_TYPE.STAMINA);
        Steps(30);
        Button button = Fair.Node.GetBelow<EventStaminaLimitTimePanel>()!.button;
        // At 13:00 Take succeeds and the meal is gone; at 10:00 it returns false and nothing
        // changes. In both cases the button must then show its Off picture.
        if (Meal.Take()) Steps(30);
        Assert.Equal(button.Off, button.Node.Get<Picture>()!.Instead);
        Tap(button.Node);
        Assert.Equal((answer, button.Off), (PMessagePop.Singleton!.Messages.Last().m_sText, button.Node.Get<Picture>()!.Instead));
        // With all hearts none grows until the evening.
        User.stamina = 50;
        Clock.Date = new DateTime(2026, 3, 2, 19, 0, 0, DateTimeKind.Utc);
        User.stamina = 1;
        Steps(2);
        Assert.Null(button.Node.Get<Picture>()!.Instead);
        // A double click.
        Tap(button.Node);
        Steps(8);
        Tap(button.Node);
        // The one message is still the answer to the first tap, so neither tap of the double click
        // has added another.
        Assert.Equal((50, answer), (User.stamina, PMessagePop.Singleton.Messages.Single().m_sText));
    }

    [Fact]
    public void A_parcel_that_was_bought_says_whose_it_is()
    {
        Open();
        Fair.Select(E_EVENT_UI_SELECT_TYPE.EVERYWEEK);
        Steps(30);
        EventGiftPanel weekly = Fair.Node.GetBelow<EventEveryWeekPanel>()!;
        weekly.OnClick();
        Steps(300);
        int diamonds = User.diamond;
        weekly.OnClick();
        Assert.Equal(("Weekly: yours", diamonds), (PMessagePop.Singleton!.Messages.Last().m_sText, User.diamond));
    }

    [Fact]
    public void Whoever_still_holds_the_wheel_when_he_leaves_pays_nothing()
    {
        Open();
        // Uses up the free turn, so that a turn started by the flick would cost diamonds and be
        // noticed.
        Wheel.OnClick();
        Steps(700);
        int diamonds = User.diamond;
        Flick((_, _) => UIManager.Back());
        Steps(5);
        Assert.Equal(diamonds, User.diamond);
    }

    [Fact]
    public void The_wheel_stands_at_its_beginning_when_its_tab_is_chosen_again()
    {
        Open();
        Wheel.OnClick();
        Steps(700);
        // Without this, a wheel that had stopped at 0 anyway would let the last check pass for no
        // reason.
        Assert.NotEqual(0, Wheel.roulette.Node.Angle);
        Fair.Select(E_EVENT_UI_SELECT_TYPE.X9);
        Steps(30);
        Fair.Select(E_EVENT_UI_SELECT_TYPE.ROULETTE);
        Steps(30);
        Assert.Equal(0, Wheel.roulette.Node.Angle);
    }

    [Fact]
    public void A_price_that_is_pulled_under_the_finger_is_read_before_it_is_paid_also_where_frames_come_late()
    {
        Open();
        Fair.Select(E_EVENT_UI_SELECT_TYPE.X9);
        Steps(120);
        // Takes the fifth parcel from the top, sorted by height and not by the order of the nodes.
        Node button = Fair.Node.GetAll<EventX9GiftElement>().Where(pack => pack.Node.ActiveInHierarchy)
            .OrderByDescending(pack => pack.Node.Position.Y).ElementAt(4).txtPrice.Node.GetAbove<Button>()!.Node;
        Vector2 finger = Camera.Active[^1].ToScreen(button.Position);
        Pointer.Down(finger);
        // Two steps go by for each move, as when frames come late. The finger covers 14 * 14 = 196
        // in all, and rests for 9 steps before it lets go.
        for (int frame = 0; frame < 14; frame++)
        {
            Steps(2);
            Pointer.Move(finger += new Vector2(0, 14));
        }
        Steps(9);
        Pointer.Up(finger);
        Steps(5);
        // So soon after the pull a tap buys nothing; 60 steps later the same tap does.
        Tap(button);
        Assert.Equal(100, User.diamond);
        Steps(60);
        Tap(button);
        Assert.True(User.diamond < 100);
    }
}
