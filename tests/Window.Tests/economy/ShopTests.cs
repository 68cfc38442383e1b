/*
 * Checks the main shop from its tabs to the purse: single articles, packs, daily parcels,
 * diamonds, and the boosters that are sold before a level. Open brings up a tab and returns the
 * window, after which a test either calls handlers directly, to check amounts, or sends taps and
 * drags, to check what a finger really hits and when it is heard. Steps stands between an action
 * and its result wherever an animation or a waiting time matters. Expected sums are counted from
 * the 100 diamonds, 1000 silver and 50 tickets of the constructor, unless a test sets its own.
 */
using System.Numerics;

namespace GameTests;

/// <summary>What the shop sells, for what, and where it leads.</summary>
public class ShopTests : MapStage
{
    public ShopTests()
    {
        Clock.Date = new DateTime(2026, 3, 2, 12, 0, 0, DateTimeKind.Utc);
        (User.level, User.diamond, User.silver, User.ticket) = (30, 100, 1000, 50);
        GameConfig.Singleton.IsShopGiftOpen = GameConfig.Singleton.IsShopDiamondOpen = true;
    }

    private static GameShop Open(SHOP_UI_SELECT_TYPE tab)
    {
        // A shop that refuses to open fails here at once; the test for closed tabs therefore calls
        // Shop.Open itself when it expects a refusal.
        Assert.True(Shop.Open(null, tab, TEXTINFO_TYPE.NOT_ENOUGH_ITEM));
        Steps(30);
        return Windows.GetWindow<GameShop>("GameShop")!;
    }

    /// <summary>
    /// Presses the middle of the node, moves by the given height after each step, and lets go where
    /// the finger has arrived. With a height of 0 it is a press held for that many steps. The place
    /// is read anew at each call, so a node that has moved is still hit.
    /// </summary>
    private static void Pull(Node node, int steps, float by)
    {
        Vector2 place = Camera.Active[^1].ToScreen(node.Position);
        Pointer.Down(place);
        for (int i = 0; i < steps; i++)
        {
            Steps(1);
            Pointer.Move(place += new Vector2(0, by));
        }
        Pointer.Up(place);
        Steps(1);
    }

    /// <summary>
    /// Takes currencies too, since they have item ids like everything else; the articles below are
    /// paid with 1, 2 and 46.
    /// </summary>
    private static int Count(int item) => ItemManager.Singleton.getAmount(item);

    [Theory]
    [InlineData(4, 2, 6, 2, 1, 40)]         // two hammers
    [InlineData(9, 3, 2, 3000, 1, 30)]      // three bags of silver
    [InlineData(12, 2, 48, 2, 1, 20)]       // duel tickets
    [InlineData(16, 2, 59, 10, 2, 600)]     // two baskets of five
    [InlineData(31, 1, 3001, 1, 46, 20)]    // a hat
    public void An_article_is_bought_in_any_number(int goods, int times, int item, int got, int currency, int price)
    {
        Open(SHOP_UI_SELECT_TYPE.ITEM);
        (int had, int owned) = (Count(item), Count(currency));
        GameShopItemBuyPanel.Open(Windows.GetWindow("GameShop"), TableDB.Singleton.GoodsTable[goods]);
        Steps(30);
        var window = Windows.GetWindow<GameShopItemBuyPanel>("GameShopItemBuyPanel")!;
        // A minus at the beginning must not go below one. For two hammers a single plus then makes
        // two, and 40 diamonds are due.
        window.onMinusClick();
        for (int i = 1; i < times; i++) window.onAddClick();
        window.onBuyClick();
        Assert.Equal((had + got, owned - price), (Count(item), Count(currency)));
        // What is tapped while the window goes counts no more.
        window.onBuyClick();
        Assert.Equal((had + got, owned - price), (Count(item), Count(currency)));
        // All that was bought is seen to come.
        Assert.Contains(Windows.GetWindow<GameGetAward>("UIGetAward")!.Node.GetAll<Label>(), label => label.Text == $"x{got}");
    }

    [Theory]
    [InlineData(6, "19", 18, true)]     // a wand
    [InlineData(6, "19", 19, false)]
    [InlineData(12, "20", 20, true)]    // a duel ticket
    [InlineData(12, "20", 21, false)]
    public void Whoever_cannot_use_an_article_yet_reads_from_when_on_before_he_pays(int goods, string from, int level, bool isLater)
    {
        User.level = level;
        GameShopItemBuyPanel.Open(Open(SHOP_UI_SELECT_TYPE.ITEM), TableDB.Singleton.GoodsTable[goods]);
        // Read without a step after Open, so the text has to be complete as soon as the window is
        // there.
        string text = Windows.GetWindow<GameShopItemBuyPanel>("GameShopItemBuyPanel")!.m_ItemDesc.Text;
        Assert.StartsWith(TableDB.Singleton.ItemTable[TableDB.Singleton.GoodsTable[goods].m_ItemID].m_ItemExplain, text);
        // The level is named up to one below it and left out from that level on: at 18 the wand
        // still says 19, at 19 it does not.
        Assert.Equal(isLater, text.Contains(from));
    }

    /// <summary>
    /// Who wants a duel ticket finds it in view. "Buy" hears him as soon as he can have read what it costs, and at once when he
    /// has set the number himself.
    /// </summary>
    [Theory]
    [InlineData(20, 0, 0)]
    [InlineData(27, 0, 10)]
    [InlineData(27, 2, 30)]
    public void A_duel_ticket_is_in_view_and_bought_with_two_taps(int pause, int more, int paid)
    {
        Shop.OpenDuelTickets(null);
        Steps(60);
        // Found by its picture, so its place in the list does not matter. The tap that follows is
        // what shows that it is in view.
        GameShopItemCell ticket = Windows.GetWindow("GameShop")!.GetGameObject()!.GetAll<GameShopItemCell>()
            .Find(cell => cell.m_ItemImage.Frame == RTexture.LoadSprite("item_duel"))!;
        Tap(ticket.m_ItemImage.Node);
        Steps(pause);
        var window = Windows.GetWindow<GameShopItemBuyPanel>("GameShopItemBuyPanel")!;
        Assert.Equal("Duel ticket", window.m_ItemName.Text);
        // The button is known by the name of its handler, because the window is searched for it as
        // a whole.
        Node plus = window.Node.GetAll<Button>().Find(button => $"{button.Click}" == "onAddClick")!.Node;
        // Each ticket costs 10. After 20 steps the tap on the price is not heard, after 27 it buys
        // one, and two taps on plus make it three for 30.
        for (int i = 0; i < more; i++) Tap(plus);
        Tap(window.m_PriceText.Node);
        Assert.Equal(100 - paid, User.diamond);
    }

    [Fact]
    public void The_plus_beside_the_silver_brings_all_bags_of_silver_into_view_and_the_next_visit_begins_at_the_top()
    {
        Open(SHOP_UI_SELECT_TYPE.ITEM).OnBtnAddSilverClick();
        Steps(30);
        Assert.Equal("Silver", Look("shop_coins_3"));
        Windows.GetWindow<GameShop>("GameShop")!.ToBack();
        Steps(60);
        Open(SHOP_UI_SELECT_TYPE.ITEM);
        Assert.Equal("Hammer", Look("item_hammer"));

        static string? Look(string picture)
        {
            Tap(Windows.GetWindow("GameShop")!.GetGameObject()!.GetAll<GameShopItemCell>()
                .Find(cell => cell.m_ItemImage.Frame == RTexture.LoadSprite(picture))!.m_PriceText.Node);
            Steps(60);
            // If the tap has opened nothing, the name is null and the comparison fails with a
            // readable message instead of an exception.
            var window = Windows.GetWindow<GameShopItemBuyPanel>("GameShopItemBuyPanel");
            string? name = window?.m_ItemName.Text;
            window?.ToBack();
            // The window needs time to go, or the next tap would meet it instead of the shop.
            Steps(60);
            return name;
        }
    }

    [Fact]
    public void An_article_that_still_swings_when_its_tab_is_left_hangs_straight_when_it_comes_back()
    {
        GameShop shop = Open(SHOP_UI_SELECT_TYPE.ITEM);
        Node article = shop.Node.GetAll<GameShopItemCell>()[0].Node;
        GameShopItemTrigger.shakeItem(article, 1);
        // Ten steps leave the article in the middle of its swing when the tab is changed.
        Steps(10);
        shop.toggle[(int)SHOP_UI_SELECT_TYPE.GIFT].On = true;
        Steps(2);
        shop.toggle[(int)SHOP_UI_SELECT_TYPE.ITEM].On = true;
        Steps(60);
        // Coming back must undo both the turn and the size, not merely stop the movement where it
        // was.
        Assert.Equal((0, Vector3.One), (article.Angle, article.Scale));
    }

    [Fact]
    public void The_beam_of_the_wand_reaches_the_ends_of_its_strip_each_time()
    {
        GameShop shop = Open(SHOP_UI_SELECT_TYPE.ITEM);
        for (int time = 0; time < 2; time++)
        {
            GameShopItemBuyPanel.Open(shop, TableDB.Singleton.GoodsTable[6]);
            Steps(30);
            var window = Windows.GetWindow<GameShopItemBuyPanel>("GameShopItemBuyPanel")!;
            // The second round would find two strips here if the first one were left behind when
            // the window closed.
            Node strip = Assert.Single(window.m_EffectPanret.Children);
            Assert.Equal(strip.Find("right")!.Position.X, strip.GetBelow<Clipping>()!.MaxX, 0.001f);
            window.ToBack();
            Steps(30);
        }
    }

    [Fact]
    public void Who_has_too_little_pays_nothing_and_is_led_to_more()
    {
        GameShop shop = Open(SHOP_UI_SELECT_TYPE.ITEM);
        // One less than a hammer costs.
        User.diamond = 19;
        GameShopItemBuyPanel.Open(shop, TableDB.Singleton.GoodsTable[4]);
        Steps(30);
        int hammers = Count(6);
        Windows.GetWindow<GameShopItemBuyPanel>("GameShopItemBuyPanel")!.onBuyClick();
        Steps(60);
        Assert.Equal((19, hammers), (User.diamond, Count(6)));
        // The refusal has put up a message box, and confirming it leads to the tab for diamonds in
        // the shop that is already open.
        WMessageBox.Singleton!.OnConfirm();
        Steps(60);
        Assert.Equal(SHOP_UI_SELECT_TYPE.DIAMOND, shop.M_CurSelectType);
    }

    [Fact]
    public void The_wheel_turns_to_the_next_pack_which_is_then_the_one_for_sale()
    {
        Open(SHOP_UI_SELECT_TYPE.ITEM);
        var panel = Windows.GetWindow("GameShop")!.GetGameObject()!.GetBelow<GameShopItemPanel>()!;
        ScrollView view = panel.m_TopWrapContent.scrollRect!;
        string price = panel.m_CurPriceText.Text;
        // Four packs lie at 0, 1/3, 2/3 and 1 of the way, so one page is a third.
        float page = 1f / 3;
        // Three notches at once turn a single page, from 1/3 to 2/3, and a notch back from the
        // first page stays at 0. The price is the one from the beginning only when the first pack
        // is in view again.
        foreach ((int steps, float place) in ((int, float)[])[(-1, page), (-3, 2 * page), (1, page), (1, 0), (1, 0)])
        {
            Pointer.Scroll(Camera.Main!.ToScreen(view.Node.Position), steps);
            Steps(90);
            Assert.Equal(place, view.Position.X, 0.001f);
            Assert.Equal(place == 0, panel.m_CurPriceText.Text == price);
        }
    }

    [Fact]
    public void Whoever_swipes_across_the_price_below_the_packs_turns_to_the_next_one_and_buys_none()
    {
        GameShopItemPanel panel = Open(SHOP_UI_SELECT_TYPE.ITEM).Node.GetBelow<GameShopItemPanel>()!;
        Steps(60);
        // The finger starts 150 to the right of the middle of the button and goes left by ten
        // times 30, so it ends 150 to the left of it. Pages are counted from 1, so page 2 is the
        // next pack.
        Vector2 finger = Camera.Main!.ToScreen(panel.m_CurPriceText.Node.GetAbove<Button>()!.Node.Position) + new Vector2(150, 0);
        Pointer.Down(finger);
        for (int i = 0; i < 10; i++)
        {
            Pointer.Move(finger -= new Vector2(30, 0));
            Steps(1);
        }
        Pointer.Up(finger);
        Steps(60);
        Assert.Equal((100, 2), (User.diamond, panel.m_TopWrapContent.getCurPage()));
    }

    [Fact]
    public void A_pack_that_was_pulled_aside_when_the_tab_changed_fills_its_place_again()
    {
        GameShop shop = Open(SHOP_UI_SELECT_TYPE.ITEM);
        ScrollView view = shop.Node.GetBelow<GameShopItemPanel>()!.m_TopWrapContent.scrollRect!;
        Vector2 finger = Camera.Main!.ToScreen(view.Node.Position);
        Pointer.Down(finger);
        Steps(1);
        // Both ways are measured from the first place: a small pull to begin with, then one that
        // carries the pack most of the way.
        foreach (int way in (int[])[-20, -320])
        {
            Pointer.Move(finger + new Vector2(way, 0));
            Steps(1);
        }
        // The tab changes while the finger is still down, so the list does not see the release in
        // the usual way. It must nevertheless rest on a whole page afterwards, here the second.
        shop.toggle[(int)SHOP_UI_SELECT_TYPE.GIFT].On = true;
        Steps(2);
        Pointer.Up(finger);
        shop.toggle[(int)SHOP_UI_SELECT_TYPE.ITEM].On = true;
        Steps(60);
        Assert.Equal(1f / 3, view.Position.X, 0.001f);
    }

    [Fact]
    public void A_pack_costs_its_sale_price_and_gives_what_it_shows()
    {
        Open(SHOP_UI_SELECT_TYPE.ITEM);
        var panel = Windows.GetWindow("GameShop")!.GetGameObject()!.GetBelow<GameShopItemPanel>()!;
        TableGoods pack = TableDB.Singleton.GoodsTable[401];
        // Item ids with their amounts, in a fixed order. Zip relies on that order when it pairs
        // what the player had with what he gets.
        OrderedDictionary<int, int> inside = AwardUtils.GetAwardItemForShow(pack.m_ItemID);
        int[] before = [.. inside.Keys.Select(Count)];
        panel.onBuyClick();
        Assert.Equal(100 - GameShopItemPanel.PriceOf(pack), User.diamond);
        Assert.Equal(before.Zip(inside.Values, (had, more) => had + more), inside.Keys.Select(Count));
        // The pack is sold once, so another click right after it changes nothing.
        panel.onBuyClick();
        Assert.Equal(100 - GameShopItemPanel.PriceOf(pack), User.diamond);
    }

    [Fact]
    public void A_daily_parcel_comes_anew_with_the_next_day_and_not_with_a_clock_set_back()
    {
        TableGift box = TableDB.Singleton.GiftTable[2], luck = TableDB.Singleton.GiftTable[7];
        User.diamond = 1000;
        Assert.NotNull(ShopGifts.Buy(box));
        // Buy returns null when it sells nothing; this parcel can be had once a day.
        Assert.Null(ShopGifts.Buy(box));
        Assert.Equal(1000 - box.m_CurrentPrice, User.diamond);

        Clock.Date -= TimeSpan.FromDays(1);
        Assert.Null(ShopGifts.Buy(box));
        // One day back and two forward make 3 March, the first day after the purchase.
        Clock.Date += TimeSpan.FromDays(2);
        // Another parcel of the same day does not keep it away.
        Assert.NotNull(ShopGifts.Buy(luck));
        Assert.Equal((luck.m_GiftCanBuyCount - 1, 1), (ShopGifts.Left(luck), ShopGifts.Left(box)));
        Assert.NotNull(ShopGifts.Buy(box));
    }

    [Fact]
    public void Whoever_taps_on_buys_one_parcel()
    {
        GameShopGiftElement luck = Open(SHOP_UI_SELECT_TYPE.GIFT).Node.GetAll<GameShopGiftElement>()
            .Last(parcel => parcel.Node.Active);
        Node button = luck.currentPrice.Node.GetAbove<Button>()!.Node;
        Steps(60);
        // Twenty taps 24 steps apart count as one purchase of 10. Only after 300 quiet steps does
        // a single tap buy again, which brings 90 down to 80.
        for (int tap = 0; tap < 20; tap++)
        {
            Tap(button);
            Steps(24);
        }
        Assert.Equal(90, User.diamond);
        Steps(300);
        Tap(button);
        Assert.Equal(80, User.diamond);
    }

    [Fact]
    public void A_price_is_heard_at_the_first_tap_after_its_list_was_pulled()
    {
        GameShop shop = Open(SHOP_UI_SELECT_TYPE.GIFT);
        Node button = shop.Node.GetAll<GameShopGiftElement>().Last(parcel => parcel.Node.Active)
            .currentPrice.Node.GetAbove<Button>()!.Node;
        Steps(120);
        Pull(button, 10, 30);
        Steps(300);
        // The card gives way under the finger.
        Pull(button, 6, 0);
        // Only the held press has bought. Had the long pull across the button counted as well, 80
        // would be left.
        Assert.Equal(90, User.diamond);
    }

    [Fact]
    public void Where_no_diamonds_are_sold_a_parcel_that_is_too_dear_says_so()
    {
        GameConfig.Singleton.IsRealMoneyOpen = false;
        User.diamond = 0;
        // The handler is called directly, and the single message must be the one about diamonds,
        // since there is no tab to lead the player to.
        Open(SHOP_UI_SELECT_TYPE.GIFT).Node.GetAll<GameShopGiftElement>().First(parcel => parcel.Node.Active).Onclick();
        Assert.Equal(TDictionary.SGetString(TEXTINFO_TYPE.NOT_ENOUGH_DIAMOND),
            Assert.Single(PMessagePop.Singleton!.Messages).m_sText);
    }

    [Fact]
    public void A_closed_tab_gives_way_to_the_first_open_one()
    {
        GameConfig.Singleton.IsShopDiamondOpen = false;
        Assert.Equal(SHOP_UI_SELECT_TYPE.GIFT, Open(SHOP_UI_SELECT_TYPE.DIAMOND).M_CurSelectType);
        // Together with the diamonds closed above, no tab is left open, and Shop.Open returns
        // false.
        GameConfig.Singleton.IsShopGiftOpen = GameConfig.Singleton.IsShopItemOpen = GameConfig.Singleton.IsShopDecorOpen = false;
        Assert.False(Shop.Open(null, SHOP_UI_SELECT_TYPE.GIFT, TEXTINFO_TYPE.NOT_ENOUGH_ITEM));
    }

    [Fact]
    public void Boosters_bought_before_a_level_leave_the_choice_as_it_is()
    {
        (User.silver, User.stamina) = (3000, 50);
        GamePrepare.Open(12);
        Steps(40);
        BoosterRow row = Windows.GetWindow<GamePrepare>("UIGamePrepare")!.boosters;
        BoosterBubble[] boosters = row.m_ItemAnim;
        row.onItemClick(0);
        boosters[1].onPlusClick();
        Steps(40);
        var shop = Windows.GetWindow<GameBuyItem>("UIGameBuyItem")!;
        // This window begins with three and can go down to zero, where buying is switched off.
        for (int i = 0; i < 3; i++) shop.onMinusClick();
        Assert.False(shop.buy.Enabled);
        for (int i = 0; i < 3; i++) shop.onAddClick();
        Assert.True(shop.buy.Enabled);
        shop.onBuyClick();
        Steps(60);
        Assert.Equal((3000 - 3 * StartBoosters.GoodsOf(1).m_Price, 3), (User.silver, StartBoosters.Owned(1)));
        // Called by hand, so that the row reads the record again; the booster chosen earlier has
        // to survive that, and the new ones show as a number.
        row.OnRecordChange();
        Assert.True(boosters[0].select.Active);
        Assert.Equal("x 3", boosters[1].price.Text);
    }

    [Fact]
    public void Whoever_has_bought_boosters_takes_one_with_the_next_touch()
    {
        (User.silver, User.stamina) = (20_000, 50);
        GamePrepare.Open(12);
        Steps(60);
        BoosterBubble[] boosters = Windows.GetWindow<GamePrepare>("UIGamePrepare")!.boosters.m_ItemAnim;
        Tap(boosters[1].plus);
        Steps(60);
        Tap(Windows.GetWindow<GameBuyItem>("UIGameBuyItem")!.price.Node);
        // The tap on the booster comes only 25 steps after the purchase and must still be heard.
        Steps(25);
        Tap(boosters[1].item.Node);
        Assert.Equal((3, true), (StartBoosters.Owned(1), boosters[1].select.Active));
    }

    /// <summary>Where each of them lies there was, and is again, what opens it, or the button that starts a level.</summary>
    [Theory]
    [InlineData("hat")]
    [InlineData("booster")]
    public void Whoever_taps_on_where_he_has_bought_something_buys_nothing_else(string what)
    {
        (User.diamond, User.silver, User.ticket, User.stamina) = (1000, 20_000, 1000, 50);
        Node price = open();
        Steps(60);
        // Worked out once while the window is up. The later taps go to the same point of the
        // screen, whatever lies there by then.
        Vector2 button = Camera.Active[^1].ToScreen(price.Position);
        int owned = sum();
        tapOn(1);
        int left = sum();
        Assert.True(left < owned);
        tapOn(40);
        // Neither a payment nor the start of a level may follow: all four purses stay as they were
        // and the scene is still the map.
        Assert.Equal((left, "MainScene"), (sum(), World.SceneName));

        static int sum() => User.diamond + User.silver + User.ticket + User.stamina;

        void tapOn(int times)
        {
            for (; times > 0; times--)
            {
                Pointer.Down(button);
                Steps(3);
                Pointer.Up(button);
                // Twenty frames in which the game may hurry pass after each tap. The key is
                // pressed in every fourth round of the forty, ten times in all, and not in the
                // single tap that buys.
                for (int i = 0; i < 20; i++)
                {
                    Steps((int)Clock.Haste);
                    // He tries to get out as well, with the key.
                    if (i == 10 && times % 4 == 0) UIManager.Back();
                }
            }
        }

        Node open()
        {
            if (what == "booster")
            {
                GamePrepare.Open(12);
                Steps(60);
                Windows.GetWindow<GamePrepare>("UIGamePrepare")!.boosters.m_ItemAnim[1].onPlusClick();
                return Windows.GetWindow<GameBuyItem>("UIGameBuyItem")!.price.Node;
            }
            GameShopItemBuyPanel.Open(Open(SHOP_UI_SELECT_TYPE.DECOR), TableDB.Singleton.GoodsTable[31]);
            return Windows.GetWindow<GameShopItemBuyPanel>("GameShopItemBuyPanel")!.m_PriceText.Node;
        }
    }

    [Fact]
    public void Silver_that_is_spent_before_a_level_pays_for_no_booster()
    {
        int price = StartBoosters.GoodsOf(0).m_Price;
        (User.silver, User.stamina) = (price + StartBoosters.GoodsOf(1).m_Price - 1, 50);
        GamePrepare.Open(12);
        Steps(40);
        var window = Windows.GetWindow<GamePrepare>("UIGamePrepare")!;
        window.boosters.onItemClick(0);
        window.boosters.m_ItemAnim[1].onPlusClick();
        Steps(40);
        var shop = Windows.GetWindow<GameBuyItem>("UIGameBuyItem")!;
        // Two clicks bring the number from three to one. That one booster leaves the silver a
        // single coin short of the other, which must then lose its mark.
        shop.onMinusClick();
        shop.onMinusClick();
        shop.onBuyClick();
        Steps(60);
        GameRecord.Singleton.ForceSave();
        Assert.Equal((price - 1, 1, false), (User.silver, StartBoosters.Owned(1), window.boosters.m_ItemAnim[0].select.Active));
        window.onPlayClick();
        Steps(120);
        // Starting the level takes no silver and gives no booster, so the choice was really
        // withdrawn and not only hidden.
        Assert.Equal((price - 1, false), (User.silver, GridManager.Instance().isBuyAddStepItem));
    }

    [Theory]
    [InlineData(SDK_SUPPORTED_PAY_TYPE.CHANNEL, false)]
    [InlineData(SDK_SUPPORTED_PAY_TYPE.REZORUZ, false)]
    [InlineData(SDK_SUPPORTED_PAY_TYPE.MIXED, true)]
    public void Each_way_to_pay_has_its_diamonds(SDK_SUPPORTED_PAY_TYPE way, bool hasChoice)
    {
        GameConfig.Singleton.DefaultPay = (int)way;
        var panel = Open(SHOP_UI_SELECT_TYPE.DIAMOND).Node.GetBelow<GameShopDiamondPanel>()!;
        Assert.Equal((hasChoice, 4), (panel.backGround.Active, panel.listManager.Manager.ValidContentsCount));
        // Choosing a way to pay fills the list anew, and the four entries must not be added to
        // those already there.
        panel.OnClick();
        Assert.Equal(4, panel.listManager.Manager.ValidContentsCount);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(8)]
    [InlineData(14)]
    [InlineData(45)]
    public void While_the_next_pack_moves_in_the_button_sells_the_one_whose_price_it_shows(int steps)
    {
        User.diamond = 1000;
        GameShopItemPanel panel = Open(SHOP_UI_SELECT_TYPE.ITEM).Node.GetBelow<GameShopItemPanel>()!;
        panel.m_TopWrapContent.SetCurPositionByIndex(2);
        // Called by hand after the jump, so that the panel takes the third pack as the one for
        // sale.
        panel.m_TopWrapContent.onMoveEndCallback!();
        // He has just looked at an article.
        GameShopItemBuyPanel.Open(Windows.GetWindow("GameShop"), TableDB.Singleton.GoodsTable[4]);
        Steps(60);
        Tap(Windows.GetWindow<GameShopItemBuyPanel>("GameShopItemBuyPanel")!.Node.GetAll<Button>()
            .Find(button => $"{button.Click}" == "ToBack")!.Node);
        Steps(27);
        Pointer.Scroll(Camera.Main!.ToScreen(panel.m_TopWrapContent.scrollRect!.Node.Position), -1);
        Steps(steps);
        // Read at 2, 8, 14 or 45 steps into the turn, just before the tap. Whichever pack the
        // button shows at that moment, the amount paid has to match it.
        int price = int.Parse(panel.m_CurPriceText.Text);
        Tap(panel.m_CurPriceText.Node.GetAbove<Button>()!.Node);
        Assert.Equal(1000 - price, User.diamond);
    }

    [Fact]
    public void When_the_last_pack_has_gone_the_one_before_it_is_in_view_and_for_sale()
    {
        User.diamond = 1000;
        GameShopItemPanel panel = Open(SHOP_UI_SELECT_TYPE.ITEM).Node.GetBelow<GameShopItemPanel>()!;
        // Indexes count from 0, so 3 is the last of four packs. After its sale three are left, and
        // getCurPage, which counts from 1, gives 3 for the new last one.
        panel.m_TopWrapContent.SetCurPositionByIndex(3);
        panel.m_TopWrapContent.onMoveEndCallback!();
        string price = panel.m_CurPriceText.Text;
        panel.onBuyClick();
        Steps(60);
        Windows.GetWindow<ObtainAnim>("UIObtainAnim")!.onCloseClick();
        Steps(120);
        Assert.Equal(3, panel.m_TopWrapContent.getCurPage());
        Assert.Equal(1, panel.m_TopWrapContent.scrollRect!.Position.X, 0.001f);
        Assert.NotEqual(price, panel.m_CurPriceText.Text);
        // Exactly three dots are left for three packs, and the last one is lit.
        Assert.Equal([false, false, true], panel.m_TemplateBottomDot.Parent!.Children.Where(dot => dot.Active)
            .Select(dot => dot.Get<Picture>()!.Frame == RTexture.LoadSprite("shop_dot")));
    }

    [Fact]
    public void A_parcel_that_is_sold_out_gets_its_colours_back_at_midnight()
    {
        TableGift gift = TableDB.Singleton.GiftTable[2];
        // Just enough for one purchase, so the price has its normal colour now and another once
        // the purse is empty.
        User.diamond = gift.m_CurrentPrice;
        Clock.Date = new DateTime(2026, 3, 2, 23, 59, 50, DateTimeKind.Utc);
        GameShopGiftElement box = Open(SHOP_UI_SELECT_TYPE.GIFT).Node.GetAll<GameShopGiftElement>()
            .First(parcel => parcel.giftName.Text == gift.m_GiftName);
        Color ink = box.currentPrice.Color;
        box.Onclick();
        GameRecord.Singleton.TickSaveRecord();
        Assert.True(box.giftImage.Grey && box.buy.Pale);
        Assert.Equal(ink, box.currentPrice.Color);
        Steps(300);
        // The clock stood ten seconds before midnight, so this leads into the next day while the
        // shop stays open.
        Clock.Date += TimeSpan.FromSeconds(20);
        Steps(2);
        Assert.False(box.giftImage.Grey || box.buy.Pale);
        // He has nothing left.
        Assert.NotEqual(ink, box.currentPrice.Color);
    }

    [Theory]
    [InlineData("the map")]
    [InlineData("another tab")]
    [InlineData("the ticket shop")]
    public void What_was_bought_does_not_hang_over_what_follows(string place)
    {
        GameShop shop = Open(SHOP_UI_SELECT_TYPE.DECOR);
        GameShopItemBuyPanel.Open(shop, TableDB.Singleton.GoodsTable[31]);
        Steps(30);
        Windows.GetWindow<GameShopItemBuyPanel>("GameShopItemBuyPanel")!.onBuyClick();
        Steps(30);
        GameGetAward flight = Windows.GetWindow<GameGetAward>("UIGetAward")!;
        // One article was bought, so its icon carries x1 and can be told from others by that.
        Assert.Contains(flight.Node.Children, icon => icon.Active && icon.GetBelow<Label>()?.Text == "x1");
        if (place == "the map") shop.ToBack();
        else if (place == "another tab") shop.toggle[(int)SHOP_UI_SELECT_TYPE.ITEM].On = true;
        else shop.Node.GetBelow<GameShopItemPanel>()!.onMirrorClick();
        // A single step after leaving, the icon must be gone; the window that carried it may take
        // up to 60 more.
        Steps(1);
        Assert.DoesNotContain(flight.Node.Children, icon => icon.Active && icon.GetBelow<Label>()?.Text == "x1");
        Steps(60);
        Assert.False(Windows.GetWindowActive("UIGetAward"));
    }

    [Fact]
    public void Whoever_lacks_a_duel_ticket_pays_for_two_what_he_reads_and_gets_two()
    {
        int had = User.battleTicket;
        // The price is changed so that the text in the box has to be worked out: two tickets at 15
        // make 30.
        TableDB.Singleton.GoodsTable[12].m_Price = 15;
        Shop.OfferHearts(null!, true);
        Steps(30);
        Assert.Equal("30 diamonds", WMessageBox.Singleton!.mTextCancelSmall!.Text);
        // The small button on the cancel side carries the price here, so OnCancel is what buys.
        WMessageBox.Singleton.OnCancel();
        Steps(5);
        Assert.Equal((had + 2, 70), (User.battleTicket, User.diamond));
    }

    [Fact]
    public void A_second_tap_on_an_article_does_not_buy_it()
    {
        // An article lies here, and above it comes the button that buys it.
        var place = new Vector2(290, 364);
        Open(SHOP_UI_SELECT_TYPE.ITEM);
        Steps(30);
        // The first tap opens the article. The second, 30 steps later in the same place, is not
        // taken as a purchase, and the third, after another 60, pays 20.
        foreach (int pause in new[] { 30, 60, 5 })
        {
            Assert.Equal(100, User.diamond);
            Pointer.Down(place);
            Pointer.Up(place);
            Steps(pause);
        }
        Assert.Equal(80, User.diamond);
    }

    [Fact]
    public void Whoever_goes_from_an_article_to_the_button_buys_with_the_first_click()
    {
        Open(SHOP_UI_SELECT_TYPE.ITEM);
        Steps(30);
        // The pause is 30 steps as in the test before, but the second click lies elsewhere than
        // the first, and so it buys at once.
        foreach (int x in new[] { 110, 290 })
        {
            Pointer.Down(new(x, 364));
            Pointer.Up(new(x, 364));
            Steps(30);
        }
        Assert.True(User.diamond < 100);
    }
}
