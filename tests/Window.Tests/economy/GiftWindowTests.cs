/*
 * Checks how packs that are on offer for a limited time are shown, bought and withdrawn. xUnit
 * builds the class anew for each case, so the clock and the purse set in the constructor are the
 * start of every test. Most tests get their window from Open, then click or tap, move Clock.Date,
 * and let Steps run before they read the result. Diamonds begin at 100, so whatever is missing
 * from 100 is what a pack has cost.
 */
using System.Numerics;

namespace GameTests;

/// <summary>The presents that the map offers for a while.</summary>
public class GiftWindowTests : MapStage
{
    public GiftWindowTests()
    {
        Clock.Date = new DateTime(2026, 3, 2, 12, 0, 0, DateTimeKind.Utc);
        GameConfig.Singleton.IsNetEnable = GameConfig.Singleton.IsGiftRebackOpen = true;
        (User.level, User.diamond, User.stamina) = (30, 100, 1);
    }

    private static GiftPack Hearts => GiftPack.Of(GIFT_TYPE.STAMINA);

    /// <summary>
    /// The window is opened before Present is called on its pack, and it is looked up only after 40
    /// steps. That is still too early for a tap to buy, so tests with real taps wait another 60
    /// steps, while those that call OnClick need no wait.
    /// </summary>
    private static GiftWindow Open(GIFT_TYPE type = GIFT_TYPE.STAMINA)
    {
        GiftPack pack = GiftPack.Of(type);
        UIManager.Singleton.Open<GiftWindow>(pack.Window);
        pack.Present();
        Steps(40);
        return Windows.GetWindow<GiftWindow>(pack.Window)!;
    }

    private static string Says(TEXTINFO_TYPE text) => TDictionary.SGetString(text);

    [Fact]
    public void A_pack_is_bought_once_and_its_window_then_closes()
    {
        GiftWindow window = Open();
        Assert.True(HubButtons.StaminaGift.IsShown);
        window.OnClick();
        // No step runs between the two clicks, so the second one meets a window that has just sold
        // its pack. Were it heard, the price would be missing twice.
        window.OnClick();
        Steps(300);
        Assert.Equal((100 - Hearts.Goods!.m_Price, 50, 2),
            (User.diamond, User.stamina, GameRecord.Items.getItemCount((int)Item_Type.BIG_STAMINA_ITEM)));
        Assert.False(HubButtons.StaminaGift.IsShown);
        Assert.False(Windows.GetWindowActive("GiftStamina"));
    }

    [Fact]
    public void Hearts_in_a_pot_of_hearts_come_on_top_of_those_that_it_fills_up()
    {
        const int fiveHearts = 50;
        // The pot's award is replaced by 50 hearts. Stamina starts at 1 and ends at 50, so the pot
        // itself fills it up, and the 50 from the award show up as five small items instead of
        // being lost.
        TableDB.Singleton.AwardTable[Hearts.Goods!.m_ItemID].m_ItemGroupID = [fiveHearts];
        Open().OnClick();
        Assert.Equal((50, 5), (User.stamina, GameRecord.Items.getItemCount((int)Item_Type.SMALL_STAMINA_ITEM)));
    }

    [Theory]
    [InlineData(GIFT_TYPE.STAMINA)]
    [InlineData(GIFT_TYPE.REBACK)]     // costs nothing
    public void A_pack_that_comes_up_under_a_tapping_finger_is_not_taken(GIFT_TYPE type)
    {
        GiftPack pack = GiftPack.Of(type);
        Node button = Open(type).frame.words.Node.GetAbove<Button>()!.Node;
        Tap(button);
        // A free pack takes no diamonds either way, so it is the state that proves that the early
        // tap was not taken.
        Assert.Equal((GIFT_STATE.OFFERED, 100), (pack.State, User.diamond));
        Steps(60);
        Tap(button);
        Assert.Equal(GIFT_STATE.BOUGHT, pack.State);
    }

    [Fact]
    public void Whoever_begins_to_tap_as_a_pack_comes_up_does_not_buy_it()
    {
        // C# evaluates the camera before the argument, so it is the last active one from before
        // Open runs. The place is kept as a plain point, because the window is closed and opened
        // again below.
        Vector2 place = Camera.Active[^1].ToScreen(Open().frame.price.Node.GetAbove<Button>()!.Node.Position);
        Windows.GetWindow<GiftWindow>("GiftStamina")!.ToBack();
        Steps(60);
        UIManager.Singleton.Open<GiftWindow>("GiftStamina");
        // Nine taps come 20 steps apart, then one after 60 steps and one a step later. The
        // diamonds are checked before each pause, so none of the nine may buy, and at the end the
        // price is missing just once although two taps followed the long pause.
        foreach (int pause in Enumerable.Repeat(20, 9).Append(60).Append(1))
        {
            Assert.Equal(100, User.diamond);
            Steps(pause);
            Pointer.Down(place);
            Pointer.Up(place);
        }
        Steps(1);
        Assert.Equal(100 - Hearts.Goods!.m_Price, User.diamond);
    }

    [Fact]
    public void A_pack_that_runs_out_before_its_window_can_not_be_bought()
    {
        GiftWindow window = Open();
        Clock.Date += TimeSpan.FromHours(3);
        Steps(2);
        Assert.Equal(Says(TEXTINFO_TYPE.IS_TIME_LIMIT), window.frame.words.Text);
        window.OnClick();
        Steps(60);
        Assert.Equal(100, User.diamond);
        Assert.False(Windows.GetWindowActive("GiftStamina"));
    }

    /// <summary>On Sunday evening the pot runs out; the new week offers it anew, while its window still says that it is over.</summary>
    [Fact]
    public void A_pack_that_comes_back_while_its_window_is_open_first_says_what_it_costs()
    {
        Clock.Date = new DateTime(2026, 3, 8, 20, 0, 0, DateTimeKind.Utc);
        GiftWindow window = Open();
        Clock.Date += TimeSpan.FromHours(3);
        Steps(2);
        Clock.Date += TimeSpan.FromHours(2);
        // The clock has gone from Sunday 20:00 to 23:00 and now to Monday 01:00. The reset is
        // called by hand, and the next click only brings the price back; the one after it pays.
        GiftManager.Singleton.GiftResetAll();
        Steps(2);
        Assert.False(window.frame.price.Node.ActiveInHierarchy);
        window.OnClick();
        Steps(2);
        Assert.Equal((100, true), (User.diamond, window.frame.price.Node.ActiveInHierarchy));
        window.OnClick();
        Assert.Equal(100 - Hearts.Goods!.m_Price, User.diamond);
    }

    [Fact]
    public void The_present_for_who_comes_back_waits_for_a_visit_that_has_time_for_it()
    {
        GameConfig.Singleton.IsGiftRebackOpen = false;
        (User.lastLoginTime, GameRecord.Singleton.LoginTime) = (Now() - 10 * 86400, Now());
        // On eight days in a row something else opens by itself.
        for (int day = 0; day < 8; day++, Clock.Date += TimeSpan.FromDays(1))
        {
            // Only the first round sees the gap of ten days. After it both login times are moved
            // on, so later gaps are a day at most, and the present has to be remembered from that
            // first visit.
            GiftManager.Singleton.OfferToAll();
            (User.lastLoginTime, GameRecord.Singleton.LoginTime) = (GameRecord.Singleton.LoginTime, Now());
        }
        Assert.Equal(GIFT_TYPE.REBACK, GiftManager.Singleton.Choose()?.Type);

        static int Now() => SystemTime.Singleton.ServerTimeSecond;
    }

    [Fact]
    public void Where_no_window_opens_by_itself_the_time_of_a_pack_runs_all_the_same()
    {
        GameConfig.Singleton.IsMarvaneDady = true;
        for (int visit = 0; visit < 4; visit++) Assert.Null(GiftManager.Singleton.Choose());
        Assert.True(HubButtons.StaminaGift.IsShown);
        Clock.Date += TimeSpan.FromHours(3);
        // No step runs after the clock has moved, so the button must follow the time by itself.
        Assert.False(HubButtons.StaminaGift.IsShown);
    }

    [Fact]
    public void Hearts_silver_and_diamonds_follow_the_things_in_a_pack_and_a_pet_comes_last_without_a_number()
    {
        AwardData award = new() { silver = 500, diamond = 20, stamina = 5 };
        award.itemData[(int)Item_Type.HAMMER] = 2;
        award.petidList.Add(9);
        Node place = WindowRoot.current!.Node;
        Picture[] pictures = [.. Enumerable.Range(0, 5).Select(_ => new Node("picture", place).Add<Picture>())];
        Label[] texts = [.. Enumerable.Range(0, 5).Select(_ => new Node("text", place).Add<Label>())];
        AwardUtils.ShowPack(award, pictures, texts);
        Assert.Equal(["x2", "x5", "x500", "x20", ""], texts.Select(text => text.Text));
    }
}
