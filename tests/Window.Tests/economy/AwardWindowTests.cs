/*
 * Drives the window that shows awards frame by frame and reads what a player would see: counters,
 * labels, the panel's alpha and whether the window is still there. A test sets the balance in the
 * player's record first, because the counters show that balance less what is still flying, and
 * then starts an award through GetAwardUtil, GameGetAward, ObtainAnim or a shop. Steps moves time
 * on, and the frame counts place each assertion before or after an icon lands. Taps speed up the
 * shared Clock.Haste, so helpers that wait while tapping scale their steps by it.
 */
using System.Numerics;

namespace GameTests;

public class AwardWindowTests : MapStage
{
    /// <summary>
    /// Looks the window up anew at each read and gives null once it has closed. Tests that need its
    /// labels afterwards keep their own reference.
    /// </summary>
    private static GameGetAward? Shown => Windows.GetWindow<GameGetAward>("UIGetAward");

    [Fact]
    public void All_arrives_then_the_window_closes_and_what_follows_runs_once()
    {
        User.silver = 1300;
        User.diamond = 12;
        int done = 0;
        // The record already holds the award, so the silver counter starts at 1300 - 300 = 1000
        // and reaches 1300 when all has landed. The diamonds go from 12 - 12 = 0 to 12.
        GetAwardUtil.showGetAward(null, 300, 12, 0, [6, 7], [1, 2], null, () => done++);
        Assert.Equal("1000", Shown!.m_GoldCount.Text);
        GameGetAward window = Shown!;
        Steps(60 * 6);
        Assert.Null(Shown);
        Assert.Equal(("1300", "12", 1), (window.m_GoldCount.Text, window.m_DiamondCount.Text, done));
        Assert.False(window.m_RaycastImage.Enabled);

        // This award has no callback, so a rise of done would mean that the first callback was
        // kept and run again.
        GetAwardUtil.showGetGold(null, 100);
        Steps(60 * 6);
        Assert.Equal(1, done);
    }

    [Fact]
    public void A_counter_tells_what_has_landed_and_not_what_flies_behind_it()
    {
        User.diamond = 15;
        GetAwardUtil.showGetDiamond(null, 15, Windows.m_gRootTrans);
        Steps(50);
        // The record now holds 15 + 25 = 40. Forty frames after the second award the first 15 have
        // landed and 25 still fly, so the counter must say 15, and 40 only after fifty more.
        User.diamond += 25;
        GetAwardUtil.showGetDiamond(null, 25, Windows.m_gRootTrans);
        Steps(40);
        Assert.Equal("15", Shown!.m_DiamondCount.Text);
        Steps(50);
        Assert.Equal("40", Shown!.m_DiamondCount.Text);
    }

    [Fact]
    public void The_panel_goes_with_the_last_icon_and_a_tap_hurries_all_of_it()
    {
        GetAwardUtil.showGetAward(null, 0, 0, 0, [6, 7, 8], [1, 2, 1]);
        GameGetAward window = Shown!;
        Steps(60);
        Assert.Equal(1, window.m_BoxAwardPanel.Alpha);
        Pointer.Down(new(300, 500));
        Steps(1);
        Assert.True(Clock.Haste > 1);
        Pointer.Up(new(300, 500));
        // The panel has faded while the window is still open. Only the later check finds it
        // closed, and the haste must have ended with it.
        Steps(70);
        Assert.Equal((0, window), (window.m_BoxAwardPanel.Alpha, Shown));
        Steps(60);
        Assert.Null(Shown);
        Assert.Equal(1, Clock.Haste);
    }

    [Theory]
    [InlineData(Item_Type.HAMMER, "Bag")]
    [InlineData((Item_Type)3001, "Album")]
    [InlineData((Item_Type)4003, "Player")]
    public void A_thing_flies_to_where_it_is_found_from_now_on(Item_Type thing, string place)
    {
        GetAwardUtil.showGetItem(null, [(int)thing], [1], Windows.m_gRootTrans);
        Steps(10);
        // Leaves out the count "x1" and hidden labels, so that the name of the destination is the
        // only text left. A second visible label would fail the test too.
        Assert.Equal([place], Shown!.Node.GetAll<Label>().Where(label => label.Node.ActiveInHierarchy && label.Text != "x1")
            .Select(label => label.Text));
    }

    // A pet throws four things from the ninetieth frame on.
    [Theory]
    [InlineData(60)]
    [InlineData(112)]
    public void The_panel_stays_below_its_icons_whatever_a_pet_threw_just_before(int frames)
    {
        AwardData food = new() { itemData = { [59] = 4 } };
        GameGetAward.Open(null, Windows.m_gRootTrans, food, isFromPet: true);
        Steps(frames);
        // The second award joins a window that is still busy with the pet's. With 60 frames it
        // comes before the pet throws, with 112 after. The panel must still be opaque 100 frames
        // later and gone after 50 more.
        GetAwardUtil.showGetAward(null, 100, 5, 0, [6], [1]);
        Steps(100);
        Assert.Equal(1, Shown!.m_BoxAwardPanel.Alpha);
        Steps(50);
        Assert.Equal(0, Shown!.m_BoxAwardPanel.Alpha);
    }

    /// <summary>Taps hurry what was bought or won. When that is over, the finger still lies on the button that takes a price.</summary>
    [Theory]
    [InlineData("parcel", 2)]
    [InlineData("pack", 2)]
    [InlineData("hat", 2)]
    [InlineData("club", 2)]
    // The first turn is free.
    [InlineData("wheel", 1)]
    public void Whoever_hurries_an_award_pays_for_no_other(string what, int paid)
    {
        Clock.Date = new DateTime(2026, 3, 2, 12, 0, 0, DateTimeKind.Utc);
        GameConfig.Singleton.IsNetEnable = GameConfig.Singleton.IsShopGiftOpen = true;
        (User.level, User.diamond, User.ticket) = (30, 500, 500);
        // The place is taken once, when the window has opened. Later taps hit the same point of
        // the screen, whatever lies there by then.
        Vector2 button = Camera.Active[^1].ToScreen(find().GetAbove<Button>()!.Node.Position);
        int sold = 0;
        // He taps on without a pause, also where nothing hears him.
        for (int i = 0; i < 40; i++) tap(25);
        // The taps so far came 25 frames apart and have bought only the first thing, which costs
        // nothing at the wheel; hence paid - 1. This one buys nothing either, but the 60 frames
        // after it let the next one buy.
        tap(60);
        Assert.Equal(paid - 1, sold);
        tap(60);
        Assert.Equal(paid, sold);

        // He taps twice to hurry, and the second tap comes when all is over, however long the wheel took. After a pause he buys.
        tap(1);
        Assert.True(Clock.Haste > 1);
        while (Clock.Haste > 1) Steps(1);
        // Twelve frames after the haste has ended a tap must still buy nothing. The 50 frames that
        // follow it are pause enough for the next.
        Steps(12);
        tap(50);
        Assert.Equal(paid, sold);
        tap(1);
        Assert.Equal(paid + 1, sold);

        // What he only watches to its end keeps him from nothing, though he then taps sooner than he can be heard.
        while (!Pointer.On || Shown != null) Steps(1);
        // Exactly one of these three taps may buy. The award before them was not hurried, so no
        // long pause is needed first.
        for (int i = 0; i < 3; i++) tap(25);
        Assert.Equal(paid + 2, sold);

        // Counts a sale when diamonds and tickets together have changed within one step of the
        // tap. The pause is measured in the player's time: at a haste of 3, a pause of 25 runs 75
        // steps.
        void tap(int pause)
        {
            int owned = User.diamond + User.ticket;
            Pointer.Down(button);
            Pointer.Up(button);
            Steps(1);
            if (User.diamond + User.ticket != owned) sold++;
            GameRecord.Singleton.TickSaveRecord();
            // His hand doesn't go faster when the game does.
            for (; pause > 0; pause--) Steps((int)Clock.Haste);
        }

        Node find()
        {
            if (what == "hat") UIPointShop.Open(null);
            else if (what is "club" or "wheel") EventMain.OpenFromMap(null);
            else Shop.Open(null, what == "pack" ? SHOP_UI_SELECT_TYPE.ITEM : SHOP_UI_SELECT_TYPE.GIFT, TEXTINFO_TYPE.NOT_ENOUGH_ITEM);
            Steps(60);
            // The club and the wheel share a window, and the club's page has to be chosen once it
            // is open.
            if (what == "club") Windows.GetWindow<EventMain>("Event")!.Select(E_EVENT_UI_SELECT_TYPE.X9);
            Steps(60);
            return what switch
            {
                "parcel" => first<GameShopGiftElement>().currentPrice.Node,
                "pack" => first<GameShopItemPanel>().m_CurPriceText.Node,
                "hat" => first<UIPointShopItem>().m_CurPrice.Node,
                "club" => first<EventX9GiftElement>().txtPrice.Node,
                _ => first<EventRoulettePanel>().button.Node,
            };
        }

        // Takes only what is visible, and throws when there is nothing, so a window that failed to
        // open ends the test here.
        static T first<T>() where T : Component =>
            World.TopNodes.SelectMany(node => node.GetAll<T>()).First(found => found.Node.ActiveInHierarchy);
    }

    [Fact]
    public void Whoever_goes_on_elsewhere_after_an_award_buys_there_without_a_pause()
    {
        GameConfig.Singleton.IsNetEnable = GameConfig.Singleton.IsShopGiftOpen = true;
        (User.level, User.diamond) = (30, 500);
        Shop.Open(null, SHOP_UI_SELECT_TYPE.ITEM, TEXTINFO_TYPE.NOT_ENOUGH_ITEM);
        Steps(120);
        GameShop shop = Windows.GetWindow<GameShop>("GameShop")!;
        int first = buy();
        while (Shown is not null) tap(button());
        // Going to another page and back is what frees the button. Without it, a tap this soon
        // after a hurried award would buy nothing, as the test above shows.
        tap(shop.toggle[0].Node);
        tap(shop.toggle[1].Node);
        Assert.Equal((true, true), (first > 0, buy() > 0));

        // Searched again at each call, since changing the page may put another panel first.
        Node button() => shop.Node.GetBelow<GameShopItemPanel>()!.m_CurPriceText.Node.GetAbove<Button>()!.Node;

        int buy()
        {
            int owned = User.diamond;
            tap(button());
            return owned - User.diamond;
        }

        static void tap(Node node)
        {
            Tap(node);
            GameRecord.Singleton.TickSaveRecord();
            // The haste is read in each round, so the wait follows it when it changes halfway.
            for (int wait = 30; wait > 0; wait--) Steps((int)Clock.Haste);
        }
    }

    [Fact]
    public void Awards_that_overlap_close_together()
    {
        int done = 0;
        GetAwardUtil.showGetAward(null, 0, 0, 0, [6], [1], null, () => done++);
        Steps(60);
        // It starts 60 frames after the first. At frame 180 the window must still be open for it,
        // at 360 closed, with both callbacks run.
        GetAwardUtil.showGetAward(null, 0, 0, 0, [7], [1], null, () => done++);
        Steps(120);
        Assert.NotNull(Shown);
        Steps(60 * 3);
        Assert.Null(Shown);
        Assert.Equal(2, done);
    }

    [Fact]
    public void A_counter_in_sight_does_not_fall_back_when_more_comes()
    {
        // Both presents are his before he sees the first.
        User.silver = 1240;
        // The window knows of this present only, so it counts from 1240 - 120 = 1120 up to 1240.
        // The same sum for the second present would throw the visible counter back to 1120.
        GetAwardUtil.showGetAward(null, 120, 0, 0, [6], [1]);
        Steps(130);
        GetAwardUtil.showGetGold(null, 120);
        Assert.Equal("1240", Shown!.m_GoldCount.Text);
    }

    [Fact]
    public void No_tap_is_lost_while_a_present_flies_past_nor_as_its_counter_goes()
    {
        GetAwardUtil.showGetDiamond(null, 15, Windows.m_gRootTrans);
        Assert.NotNull(Shown);
        // The limit of 300 frames ends the loop with a failure if the window never closes.
        for (int i = 0; Shown != null; i++, Steps(1)) Assert.True(Pointer.On && i < 300);
    }

    [Fact]
    public void Nothing_to_show_closes_at_once()
    {
        int done = 0;
        // With no silver, diamonds or items there is nothing to fly, yet the callback has to run,
        // or whoever waits for it would be stuck.
        GetAwardUtil.showGetAward(null, 0, 0, 5, [], [], null, () => done++);
        Steps(60);
        Assert.Null(Shown);
        Assert.Equal(1, done);
    }

    [Fact]
    public void A_new_pet_brings_food_and_the_map_goes_on_once()
    {
        int done = 0;
        GameRecord.Pets.obtainPet(9);
        ObtainAnim window = ObtainAnim.Open(null, 9, () => done++)!;
        int cells = window.m_FoodAwardContent.Children.Count;
        Steps(60);
        Assert.True(cells > 0);
        Assert.Single(window.m_AnimParent.Children);
        window.onMainClick();
        Steps(60);
        Assert.Equal(1, done);

        // A pet may do without an item that stands for it.
        TableDB.Singleton.PetTable[9].m_ShowItemID = -1;
        ObtainAnim.Open(null, 9);
        // The same window is filled a second time. Its cells must be replaced and not added to,
        // and the pet must stand there alone again.
        Assert.Equal(cells, window.m_FoodAwardContent.Children.Count);
        Assert.Single(window.m_AnimParent.Children);
        window.onCloseClick();
        Steps(60);
        Assert.Equal(1, done);
    }

    [Fact]
    public void What_was_bought_with_a_pet_lies_beside_the_food_that_it_brings()
    {
        GetAwardUtil.showGetAwardByAwardID(GIVE_AWARD_ORIGIN_TYPE.SHOP_GIFT, 404404, null);
        ObtainAnim window = UIManager.Singleton.GetWindow<ObtainAnim>(UIWindowType.UI_OBTAIN_ANIM)!;
        // The first cell has to show all that the record now holds of this item, so what was
        // bought and what the pet brought are told as one number.
        Assert.Equal(GameRecord.Items.getItemCount(65), int.Parse(window.m_FoodAwardContent.Children[0].GetBelow<Label>()!.Text));
    }

    [Fact]
    public void No_new_pet_hides_that_it_is_a_new_friend()
    {
        foreach (TablePet pet in TableDB.Singleton.PetTable.Rows)
        {
            ObtainAnim window = ObtainAnim.Open(null, pet.m_ID)!;
            Node words = window.m_PetPanel.GetAll<Label>().Single(label => label.Text == "moves in with you!").Node;
            Node feet = window.m_AnimParent;
            Steps(90);
            // The height is in hundredths and grows with the pet's scale: at a scale of 50, a
            // height of 200 puts the head 100 above the feet. It must end 30 below the words.
            float head = feet.LocalPosition.Y + feet.Children[0].Scale.Y * pet.m_PetHeight / 100;
            Assert.True(head < words.LocalPosition.Y - 30, $"{pet.m_Name} reaches {head}");
            window.onCloseClick();
            Steps(60);
        }
    }

    /// <summary>There the lesson that follows may show a button at the lower edge.</summary>
    [Fact]
    public void A_deed_that_is_told_when_an_award_has_been_seen_stands_at_the_upper_edge()
    {
        Label? Told() => PAchievementPop.Singleton!.Node.GetAll<Label>().Find(static label => label.Text == "Never alone");
        GameGetAward.Open(null, null, new() { silver = 200 }, static () => PAchievementPop.Singleton!.Show("Never alone"));
        // The callback runs only when the award is over, so the label is awaited for up to 900
        // frames. The 100 frames after it let the label come to rest.
        for (int i = 0; i < 900 && Told() is null; i++) Steps(1);
        Steps(100);
        Assert.InRange(Told()!.Node.Position.Y, 0, 5.6f);
    }

    [Fact]
    public void Others_hear_of_a_new_pet_and_the_map_goes_on_when_the_thanks_for_it_have_been_seen()
    {
        (GameConfig.Singleton.ChannelID, GameConfig.Singleton.IsNetEnable, GameConfig.Singleton.ShareAwardID) = (2, true, 547001);
        SDK.Singleton.initBeforeDownload();
        int done = 0;
        (int silver, ObtainAnim window) = (User.silver, ObtainAnim.Open(null, 9, () => done++)!);
        Steps(60);
        // Sharing hides the window but must not run the callback yet. That waits until the award
        // for sharing has been shown and has closed.
        window.onShareClick();
        play(60);
        Assert.Equal(("Bao has moved in with me in Pipgrove!", false, 0), (Keys.Clipboard, window.Node.Active, done));
        // The silver is the player's before he sees it.
        Assert.Equal((200, false), (User.silver - silver, Windows.GetWindowActive("UIGetAward")));
        play(90);
        Assert.Equal((true, 0), (Windows.GetWindowActive("UIGetAward"), done));
        play(600);
        Assert.Equal(1, done);

        // Gives the SDK a tick before each frame, so that both move on together.
        static void play(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                SDK.Singleton.tickLoop(null);
                Steps(1);
            }
        }
    }

    [Fact]
    public void A_chest_is_opened_by_the_player_and_goes_when_its_content_has_flown_out()
    {
        LevelManager.Singleton.m_ObtainChestLevel = 16;
        ObtainAnim window = ObtainAnim.Open(null, 0)!;
        Steps(30);
        Assert.False(window.m_BtnCloseObj.Active);
        // With a chest, the first click opens it and leaves the window in place, where with a pet
        // it would close the window.
        window.onMainClick();
        Assert.True(window.Node.Active);
        Steps(60 * 2);
        Assert.NotNull(Shown);
        Assert.True(window.m_ChestParent.Active);
        Steps(60 * 6);
        Assert.Null(Shown);
        Assert.False(window.Node.Active);
    }

    [Fact]
    public void The_map_goes_on_once_after_a_friend_who_sat_in_a_chest()
    {
        // The chest of level 16 takes its content from this row, so the row is changed before the
        // chest opens. A pet is now among the content: the first click brings it out, and only the
        // second ends the window and runs the callback.
        TableDB.Singleton.AwardTable[100016].m_ItemGroupID = [77, 44];
        LevelManager.Singleton.m_ObtainChestLevel = 16;
        int done = 0;
        ObtainAnim window = ObtainAnim.Open(null, 0, () => done++)!;
        Steps(30);
        window.onMainClick();
        Steps(60 * 2);
        Assert.Equal((true, 0), (window.m_PetPanel.Active, done));
        window.onMainClick();
        Steps(60);
        Assert.Equal((false, 1), (window.Node.Active, done));
    }
}
