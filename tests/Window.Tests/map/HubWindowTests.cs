/*
 * Opens the shipped window over the map and reads its buttons, dots, icons and labels as a player
 * would see them. Open prepares the record first and then adds the window; afterwards a test
 * changes the record or the clock and runs some steps, after which the window has to show the
 * change by itself. The record, the clock and the singletons are shared with the window, so what
 * must be there from the start is set before Open is called.
 */
using System.Globalization;
using System.Numerics;

namespace GameTests;

/// <summary>The window over the map as it is shipped: which buttons stand where, and what calls for the player.</summary>
public class HubWindowTests : MapStage
{
    /// <summary>
    /// The level alone doesn't bring out the sign and duel buttons, so their lessons are marked as
    /// done too. Without a pet the homeland button stays away.
    /// </summary>
    private static GameMainTop Open(int level, bool hasPet = true)
    {
        User.level = level;
        foreach (HubButton way in (HubButton[])[HubButtons.Sign, HubButtons.Battle]) User.tutorial.Add((int)way.Lesson!);
        if (hasPet) GameRecord.Pets.obtainPet(9);
        var hub = (GameMainTop)Windows.AddWindow("Prefabs/UI", "UIMainTop", true)!;
        hub.IDisplay(true);
        Steps(1);
        return hub;
    }

    /// <summary>
    /// Marks the present and the news as taken now, then gives the window 90 steps to notice.
    /// </summary>
    private static void TakeTheDay()
    {
        User.signTime = SystemTime.Singleton.CurrentDataInt;
        User.afficheLastTime = SystemTime.Singleton.ServerTime;
        Steps(90);
    }

    [Fact]
    public void Duel_and_race_stay_under_the_finger_when_the_present_of_the_day_and_the_news_are_taken()
    {
        GameMainTop hub = Open(60);
        Vector3[] Places() => [hub.m_BtnWeekMatch.Position, hub.m_BtnRace.Position];
        // Holds copies of the positions, so the comparison at the end sees a shift of either
        // button, however small.
        Vector3[] before = Places();
        Assert.True(hub.m_BtnSign1.Active && hub.m_BtnAffiche1.Active);
        TakeTheDay();
        Assert.False(hub.m_BtnSign1.Active || hub.m_BtnAffiche1.Active);
        Assert.Equal(before, Places());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_bar_below_has_no_gap_before_the_first_pet(bool hasPet)
    {
        GameMainTop hub = Open(5, hasPet);
        Node[] bar = [.. ((Node[])[hub.m_BtnShop, hub.m_BtnEasyLevel, hub.m_BtnHomeland, hub.m_BtnFriends, hub.m_BtnAddition])
            .Where(button => button.Active)];
        Assert.Equal(hasPet ? 5 : 4, bar.Length);
        // Brings a corner of the button into the hub's own coordinates, so buttons under different
        // parents can be compared.
        float Edge(Node button, Vector2 corner) => hub.Node.ToLocal(button.ToWorld(new(corner, 0))).X;
        // Pairs each button with its right neighbour, 4 pairs for 5 buttons. The space between
        // them must be 15 to 30 wide; a place kept free for the missing homeland button would be
        // wider.
        Assert.All(bar.Zip(bar.Skip(1)), pair =>
            Assert.InRange(Edge(pair.Second, pair.Second.Rect!.Min) - Edge(pair.First, pair.First.Rect!.Max), 15, 30));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_house_on_the_map_leads_home_as_soon_as_its_button_does_and_until_then_tells_when(bool hasPet)
    {
        Open(5, hasPet);
        PrefabPoolManager.Singleton.InitMap();
        var map = (BigMap)Windows.AddWindow("Prefabs/UI", "BigMap", true)!;
        map.IDisplay(true);
        Steps(2);
        Node house = Assert.Single(map.Node.GetAll<MapHouse>()).Node;
        house.Get<Button>()!.OnClick(default!);
        // Without a pet the click must open nothing and leave a message instead, and with one the
        // reverse.
        Assert.Equal(hasPet, Windows.GetWindowActive(UIWindowType.UI_HOMELAND));
        Assert.Equal(hasPet ? [] : ["After level 7 somebody moves in."], PMessagePop.Singleton!.Messages.Select(said => said.m_sText));
    }

    /// <summary>Only what can be taken now is red, and hops: the tasks, the rewards and the garden.</summary>
    [Fact]
    public void After_level_8_three_dots_are_red()
    {
        GameMainTop hub = Open(9);
        TakeTheDay();
        // Undoes half of TakeTheDay: the news waits again while the present stays taken.
        User.afficheLastTime = 0;
        GameRecord.Items.addItem((int)Item_Type.HAMMER, 1);
        foreach (int level in (int[])[2, 3, 4, 5]) GameRecord.Tasks.importTaskInfo(1, level, 1, false, false);
        Steps(90);
        // Splits the visible lit dots by their picture: those whose frame name ends in "pale" go
        // under true, the red ones under false.
        var lit = hub.Node.GetAll<RedDot>().Where(dot => dot.IsLit && dot.Node.ActiveInHierarchy).ToLookup(dot =>
            dot.Node.Get<Picture>()!.Frame!.Name.EndsWith("pale"), dot => dot.about);
        Assert.Equal(["guideTasks", "homeland", "rewards"], lit[false].Order());
        // The bag is listed twice because two dots tell of it.
        Assert.Equal(["bag", "bag", "news", "shop"], lit[true].Order());
        Assert.All(hub.Node.GetAll<RedDot>().Where(dot => lit[true].Contains(dot.about)), dot => Assert.Null(dot.calls));
    }

    [Fact]
    public void Hearts_without_end_lose_their_sign_as_soon_as_they_end()
    {
        User.unlimitedStamina = SystemTime.Singleton.ServerTimeSecond + 60;
        GameMainTop hub = Open(5);
        Assert.False(hub.m_StaminaCount.Node.Active);
        string endless = hub.m_StaminaImage.Frame!.Name;
        // One second past the minute that was granted, so the count has to return and the picture
        // has to change.
        Clock.Date += TimeSpan.FromSeconds(61);
        Steps(2);
        Assert.True(hub.m_StaminaCount.Node.Active);
        Assert.NotEqual(endless, hub.m_StaminaImage.Frame!.Name);
    }

    [Fact]
    public void Two_packs_that_share_a_place_have_an_icon_each()
    {
        GameMainTop hub = Open(30);
        // Puts the pack on offer as looked at, not bought and begun now, and returns the icon
        // shown. The first pack is still on offer when the second call is made, so the icon has to
        // change although the place is taken.
        string Offer(GIFT_TYPE pack)
        {
            (User.giftIsBuy[(int)pack], User.giftIsLook[(int)pack], User.giftLastSaveTime[(int)pack]) =
                (0, 1, SystemTime.Singleton.ServerTime);
            Steps(90);
            Assert.True(hub.m_BtnLimitTimeGift.Active);
            return hub.m_GiftLimitTimeIcon.Frame!.Name;
        }
        Assert.NotEqual(Offer(GIFT_TYPE.LIMIT_TIME), Offer(GIFT_TYPE.DIAMOND_LIMIT_TIME));
    }

    [Fact]
    public void A_pack_leaves_the_map_when_its_time_is_over_also_while_the_fair_is_closed()
    {
        GameConfig.Singleton.IsEventOpen = false;
        GameMainTop hub = Open(30);
        GiftPack pack = GiftPack.Of(GIFT_TYPE.STAMINA);
        User.giftIsBuy[(int)pack.Type] = (int)GIFT_STATE.OFFERED;
        pack.Present();
        Steps(90);
        Assert.True(hub.m_BtnStaminaGift.Active);
        // Runs past the end of the offer; the button must go even though events are switched off.
        Clock.Date += TimeSpan.FromHours(2);
        Steps(90);
        Assert.False(hub.m_BtnStaminaGift.Active);
    }

    [Fact]
    public void A_new_player_wears_a_face_that_no_neighbour_has()
    {
        var image = new Node("head", WindowRoot.current!.Node).Add<Picture>();
        for (int i = 0; i < 20; i++)
        {
            // With 0 in the record the call has to pick a face and store it there. Twenty rounds
            // are run because a single pick could miss the neighbours' faces by luck.
            User.headWithPetID = 0;
            UIAvatarManager.Singleton.GetUserAvatar(image, AVATAR_IMAGE_TYPE.MIDDLE);
            Assert.DoesNotContain(TableDB.Singleton.RobotTable.Rows, neighbour => neighbour.m_AvatarID == User.headWithPetID);
        }
    }

    [Fact]
    public void The_map_shows_the_hearts_of_the_record_and_the_time_to_the_next_one()
    {
        User.stamina = 12;
        Stamina.Singleton.Init();
        GameMainTop hub = Open(5);
        DateTime begun = Clock.Date!.Value;
        // A heart comes every three minutes.
        foreach ((int seconds, int hearts, string left) in
            ((int, int, string)[])[(0, 12, "02:5"), (60, 12, "01:5"), (240, 13, "01:5")])
        {
            // Seconds count from the beginning, not from the row before: 240 are one heart of 180
            // and 60 towards the next, which leaves 13 hearts and just under two minutes. The last
            // digit isn't compared, as the steps may use up some seconds.
            Clock.Date = begun.AddSeconds(seconds);
            Stamina.Singleton.staminaCalculate();
            GameRecord.Singleton.TickSaveRecord();
            Steps(90);
            Assert.Equal(($"{hearts}", hearts), (hub.m_StaminaCount.Text, User.stamina));
            Assert.StartsWith(left, hub.m_StaminaTime.Text);
        }
        // Spending must show as well: 13 - 5 = 8.
        User.stamina -= 5;
        GameRecord.Singleton.TickSaveRecord();
        Steps(90);
        Assert.Equal("8", hub.m_StaminaCount.Text);
    }

    [Fact]
    public void A_heart_comes_when_its_countdown_ends_although_the_clock_was_set_back_meanwhile()
    {
        User.stamina = 12;
        Stamina.Singleton.Init();
        GameMainTop hub = Open(5);
        Clock.Date -= TimeSpan.FromMinutes(61);
        Pass(0);
        // The label holds minutes and seconds; without "00:" in front, "02:59" would be read as
        // hours and minutes.
        int left = (int)TimeSpan.Parse($"00:{hub.m_StaminaTime.Text}", CultureInfo.InvariantCulture).TotalSeconds;
        // Stops two seconds before the countdown ends, where no heart may have come. The next four
        // seconds lead two past it.
        Pass(left - 2);
        Assert.Equal(12, User.stamina);
        Pass(4);
        Assert.Equal(13, User.stamina);

        // The clock moves first, then the timers look at it, and the step lets the window follow.
        static void Pass(int seconds)
        {
            Clock.Date += TimeSpan.FromSeconds(seconds);
            TimerManager.Singleton.TimerListUpdate();
            Steps(1);
        }
    }

    [Fact]
    public void Hearts_that_a_level_gave_are_counted_when_they_have_flown_in()
    {
        (User.stamina, LevelManager.Singleton.m_AwardStamina) = (50, 5);
        GameMainTop hub = Open(5);
        Steps(60);
        // The record already holds all 50, but the 5 from the level are held back from the label,
        // and no time is shown until they arrive.
        Assert.Equal(("45", ""), (hub.m_StaminaCount.Text, hub.m_StaminaTime.Text));
        Windows.OnDateChange(UIWindowType.UI_MAIN_TOP, true, [MAIN_UI_UPDATE_TYPE.STAMINA, -1, -1, hub.Node]);
        Steps(300);
        Assert.Equal(("50", "full"), (hub.m_StaminaCount.Text, hub.m_StaminaTime.Text));
    }

    [Fact]
    public void The_drawer_opens_and_closes_time_and_again()
    {
        GameMainTop hub = Open(9);
        for (int time = 0; time < 4; time++)
        {
            hub.onBtnAdditionClick();
            Steps(60);
            // Counting from 0, the even clicks open the drawer and the odd ones close it. A width
            // of more than half counts as open.
            Assert.Equal(time % 2 == 0, hub.m_BgAddition.Node.Scale.X > 0.5f);
        }
    }
}
