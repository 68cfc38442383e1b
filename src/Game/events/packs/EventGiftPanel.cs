namespace ClientCore;

/// <summary>A tab of the fair that sells one pack: three things, and the button with the price.</summary>
public abstract class EventGiftPanel(GIFT_TYPE type) : WPanel, IRecordListener
{
    [Layout] public EventGiftFrame frame = null!;

    private readonly GiftPack _pack = GiftPack.Of(type);

    private TableGoods Goods => _pack.Goods!;
    private bool IsOffered => GiftManager.Singleton.GiftCheck(_pack.Kind);

    public void OnRecordChange() => Fill();

    /// <summary>Buys the pack. What is missing is said, what was bought is shown.</summary>
    public void OnClick()
    {
        if (!IsOffered)
        {
            string name = TDictionary.SGetString(EventTabs.All.First(tab => tab.Pack == _pack).Caption);
            PMessagePop.Refuse($"{name}: {TDictionary.SGetString(TEXTINFO_TYPE.IS_BUY).ToLowerInvariant()}");
            return;
        }
        GameStats.giftBuyClick($"{Goods.m_ID}");
        var currency = (CURRENCY_TYPE)Goods.m_CurrencyType;
        if (ItemManager.Singleton.getAmount((int)currency.Item()) < Goods.m_Price) Shop.OfferMore(toForePanel, currency);
        else GiftManager.Singleton.BuyGift(Goods.m_ID);
        if (_pack.Type == GIFT_TYPE.EVERY_WEEK) GameStats.buttonClick(GameStatsButton.Activity_Weekly_Buy, "");
    }

    protected override void Fill() => frame.Show(Goods, IsOffered);

    protected override void OnShow()
    {
        base.OnShow();
        GameStats.giftShow($"{Goods.m_ID}");
        if (_pack.Type == GIFT_TYPE.EVERY_WEEK) GameStats.pageShow(GameStatsPage.Activity_Weekly);
    }
}

/// <summary>The grand parcel, once for each player.</summary>
public sealed class EventLuxuryGiftPanel() : EventGiftPanel(GIFT_TYPE.LUXURY_GIFT);

/// <summary>Welcome: once for each player.</summary>
public sealed class EventNewPlayerPanel() : EventGiftPanel(GIFT_TYPE.NEW_PLAYER);

/// <summary>A parcel for each week.</summary>
public sealed class EventEveryWeekPanel() : EventGiftPanel(GIFT_TYPE.EVERY_WEEK);

/// <summary>The parcel of a feast that a setting begins.</summary>
public sealed class EventTempPanel() : EventGiftPanel(GIFT_TYPE.TEMP);

/// <summary>The winter parcel, once each December.</summary>
public sealed class EventChristmasPanel() : EventGiftPanel(GIFT_TYPE.CHRISTMAS);
