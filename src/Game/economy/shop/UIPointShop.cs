/*
 * Sells decorations for tickets, with three timed offers above a lasting list. Fill writes
 * counters and cards from PointOffers, which keeps the drawn offers in the player's record. A
 * card's button comes to Buy directly, while the card itself opens the mirror, whose button ends
 * in the same Buy. Paid refresh and countdown both draw new offers and then go through showOffers.
 */
namespace ClientCore;

/// <summary>Pip's ticket shop: three offers that change, other things to wear below them, and a mirror to try them on.</summary>
public sealed partial class UIPointShop : WWindow
{
    [Layout] public Label m_PointText = null!;
    [Layout] public Label m_DiamondText = null!;
    [Layout] public Label m_CountDownText = null!;
    [Layout] public Label m_RefreshPriceText = null!;
    [Layout] public UIWarpContent m_TimeLimitWrapContent = null!;
    [Layout] public UIWarpContent m_DecroWrapContent = null!;

    public static void Open(WPanelInterface? from) => UIManager.Singleton.Open<UIPointShop>(UIWindowType.UI_POINT_SHOP, from);

    public static void Sample() => Open(UIManager.Singleton.GetWindow(UIWindowType.UI_MAIN_TOP));

    public override void Show()
    {
        // Stale offers are replaced before the window comes up, so the cards and countdown start
        // from a current draw.
        PointOffers.Refresh();
        GameStats.pageShow(GameStatsPage.WeekMatch_TicketShop);
        base.Show();
    }

    /// <summary>What was just bought doesn't fly on without the shop.</summary>
    public override void ToBack()
    {
        GameGetAward.Finish();
        base.ToBack();
    }

    /// <summary>Others at once, for a few diamonds.</summary>
    public void onRefreshClick()
    {
        GameStats.buttonClick(GameStatsButton.WeekMatch_TicketShop_Refresh, "");
        if (!ItemManager.Singleton.buyWork(CURRENCY_TYPE.DIAMOND, PointOffers.Price, "buyDecroRefresh", PointOffers.Draw))
        {
            Shop.OfferMore(this, CURRENCY_TYPE.DIAMOND);
            return;
        }
        GameStats.onCustomEvent("buyDecroRefresh",
            new() { ["desc"] = "限时装饰刷新", ["price"] = PointOffers.Price, ["time"] = 1 }, true);
        showOffers();
    }

    public void onShopClick()
    {
        // Coming from the shop, the player goes back to it instead of stacking a second one on
        // top.
        if (toForePanel is GameShop) ToBack();
        else Shop.Open(this, SHOP_UI_SELECT_TYPE.ITEM, TEXTINFO_TYPE.NOT_ENOUGH_ITEM);
    }

    public void Buy(TablePointGoods row)
    {
        GameStats.buttonClick(GameStatsButton.WeekMatch_TicketShop_Items, $"{row.m_ItemID}");
        if (PointOffers.Buy(row)) GetAwardUtil.showGetItem(this, [row.m_ItemID], [1]);
        else Shop.OfferMore(this, CURRENCY_TYPE.TICKET);
    }

    protected override void Fill()
    {
        Counter.Put(m_PointText, (int)Item_Type.TICKETS);
        Counter.Put(m_DiamondText, (int)Item_Type.DIAMOND_COIN);
        Price.Show(m_RefreshPriceText, (int)Item_Type.DIAMOND_COIN, PointOffers.Price);
        TablePointGoods[] always = PointOffers.Always;
        m_DecroWrapContent.Fill<UIPointShopItem>(always.Length, (card, index) => card.Show(this, always[index]));
        fillOffers();
    }

    private void showOffers()
    {
        fillOffers();
        PopIn.Show(m_TimeLimitWrapContent.GetItemList(), 0.08f);
    }

    /// <summary>
    /// Rereads the record, since a draw replaces the list and its start time; the countdown must
    /// therefore begin anew with each fill.
    /// </summary>
    private void fillOffers()
    {
        TablePointGoods[] offers = PointOffers.Current;
        m_TimeLimitWrapContent.Fill<UIPointShopItem>(offers.Length, (card, index) => card.Show(this, offers[index]));
        Countdown.Begin(m_CountDownText, PointOffers.EndsAt, () =>
        {
            // Draws directly, as Refresh could refuse here: EndsAt drops milliseconds, so offers
            // drawn at 1,500 ms end at second 28,801, half a second before eight hours have
            // passed.
            PointOffers.Draw();
            showOffers();
        });
    }
}
