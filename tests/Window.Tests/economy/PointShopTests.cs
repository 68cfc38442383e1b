/*
 * Checks the ticket shop: offers that change with time or for diamonds, articles that are paid in
 * tickets, and the mirror where a hat is tried on. The constructor gives the player two pets and
 * opens the shop, so each test starts with the window in _shop and 30 steps behind it. Tests then
 * call the window's handlers directly, or send taps where the timing of a finger matters, and
 * compare PointOffers and the purse before and after.
 */
namespace GameTests;

/// <summary>The ticket shop and its mirror.</summary>
public class PointShopTests : MapStage
{
    private readonly UIPointShop _shop;

    public PointShopTests()
    {
        Clock.Date = new DateTime(2026, 3, 2, 12, 0, 0, DateTimeKind.Utc);
        (User.level, User.diamond, User.ticket) = (30, 9, 20);
        foreach (int pet in new[] { 9, 10 }) GameRecord.Pets.obtainPet(pet);
        UIPointShop.Open(null);
        Steps(30);
        _shop = Windows.GetWindow<UIPointShop>("UIPointShop")!;
    }

    /// <summary>
    /// Reads the current rows at each call and returns a new array, so a list that a test has kept
    /// does not change with the offers.
    /// </summary>
    private static int[] Offers => [.. PointOffers.Current.Select(row => row.m_ID)];

    [Fact]
    public void Offers_stay_eight_hours_and_are_followed_by_others()
    {
        int[] first = Offers;
        Assert.Equal(3, first.Distinct().Count());
        // The offers are looked at five seconds before the eight hours are over and, after ten
        // seconds more, five seconds past them.
        Clock.Date += TimeSpan.FromHours(8) - TimeSpan.FromSeconds(5);
        Steps(2);
        Assert.Equal(first, Offers);
        Clock.Date += TimeSpan.FromSeconds(10);
        Steps(2);
        Assert.Empty(first.Intersect(Offers));
        // Nobody pays for what has just come in the place of another.
        Tap(_shop.m_TimeLimitWrapContent.GetItemList()[0].GetBelow<UIPointShopItem>()!.m_CurPrice.Node);
        Assert.Equal(20, User.ticket);

        // A clock that was set forward and back leaves them as they are, for as long as any.
        int[] second = Offers;
        Clock.Date -= TimeSpan.FromDays(20);
        PointOffers.Refresh();
        Assert.Equal(second, Offers);
        // Nine hours after the clock was set back the offers change, though that is still weeks
        // before the time at which they came. The eight hours are therefore counted anew from the
        // earlier time.
        Clock.Date += TimeSpan.FromHours(9);
        PointOffers.Refresh();
        Assert.Empty(second.Intersect(Offers));
    }

    [Fact]
    public void Others_cost_diamonds_once()
    {
        int[] first = Offers;
        _shop.onRefreshClick();
        int[] second = Offers;
        Assert.Empty(first.Intersect(second));
        _shop.onRefreshClick();
        Assert.Equal(second, Offers);
        // Nine diamonds pay for one change at 5 and leave 4, which is too little for a second.
        Assert.Equal(4, User.diamond);
    }

    [Fact]
    public void Who_taps_on_pays_once()
    {
        (User.diamond, User.ticket) = (100, 500);
        TapOn(_shop.m_RefreshPriceText.Node.GetAbove<Button>()!.Node);
        Assert.Equal(100 - PointOffers.Price, User.diamond);
        // The mirror has a button of its own where cards lie.
        foreach (UIPointShopItem card in _shop.Node.GetAll<UIPointShopItem>().Where(card => card.Node.ActiveInHierarchy))
        {
            // Five taps on a card open the mirror, and the later ones land where its button may
            // lie. The mirror is closed again before the next card has its turn.
            TapOn(card.m_ItemImage.Node);
            _shop.onBtnPanelCloseClick();
        }
        Assert.Equal(500, User.ticket);
    }

    private static void TapOn(Node node)
    {
        // Each number is the wait after a tap: a quick second one after 6 steps, three more at 26,
        // and 60 steps for things to settle.
        foreach (int pause in new[] { 6, 26, 26, 26, 60 })
        {
            Tap(node);
            Steps(pause);
        }
    }

    [Fact]
    public void An_offer_costs_what_it_says()
    {
        TablePointGoods hat = TableDB.Singleton.PointGoodsTable[4];
        _shop.Buy(hat);
        Assert.Equal((10, 1), (User.ticket, GameRecord.Items.getItemCount(hat.m_ItemID)));
        _shop.Buy(TableDB.Singleton.PointGoodsTable[1]);
        Assert.Equal(10, User.ticket);
    }

    [Fact]
    public void Newer_things_come_one_after_the_other_for_players_who_are_far_along()
    {
        // The ids are copied at level 30, before the level goes up, so that the one new row can be
        // told from them.
        int[] common = [.. PointOffers.Always.Select(row => row.m_ID)];
        User.level = 120;
        TablePointGoods first = Assert.Single(PointOffers.Always, row => !common.Contains(row.m_ID));
        User.ticket = first.m_Price;
        _shop.Buy(first);
        TablePointGoods second = PointOffers.Always[0];
        // Buying the first new article brings the second, which goes in front of it. The first one
        // stays in the list, and the common ones keep their order.
        Assert.Equal([second.m_ID, first.m_ID, .. common], PointOffers.Always.Select(row => row.m_ID));
    }

    [Fact]
    public void What_is_tried_on_stays_in_the_shop()
    {
        TablePointGoods hat = TableDB.Singleton.PointGoodsTable[4];
        string slot = TableDB.Singleton.ItemTable[hat.m_ItemID].m_SlotName;
        _shop.showFittingRoomPanel(hat);
        _shop.tryOn(9);
        var figure = _shop.m_AnimPos.GetBelow<FigureVisual>()!;
        // The hat must be neither in the data of the figure nor among the things that the pet
        // really wears.
        Assert.False(figure.Data.Worn.ContainsKey(slot));
        Assert.All(GameRecord.Pets.petDict[9].dressItem, item => Assert.True(item <= 0));
        _shop.tryOn(10);
        // Trying on with another pet replaces the figure, so a single child is left.
        Assert.Single(_shop.m_AnimPos.Children);
        _shop.onBtnPanelCloseClick();
        Assert.Empty(_shop.m_AnimPos.Children);
    }

    [Fact]
    public void A_second_tap_on_a_card_does_not_buy_what_stands_before_the_mirror()
    {
        // A card lies here, and above it comes the button that buys.
        var place = new System.Numerics.Vector2(290, 292);
        User.ticket = 500;
        Steps(30);
        // The purse is checked before each tap. The first tap opens the mirror, the second comes
        // 30 steps later and must not buy, and the third, after 60 more, does. Which card lies
        // here depends on the offers, so any price will do.
        foreach (int pause in new[] { 30, 60, 5 })
        {
            Assert.Equal(500, User.ticket);
            Pointer.Down(place);
            Pointer.Up(place);
            Steps(pause);
        }
        Assert.InRange(User.ticket, 0, 499);
    }
}
