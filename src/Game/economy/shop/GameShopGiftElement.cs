namespace ClientCore;

/// <summary>One parcel: what is in it, what it costs, and what it would cost piece by piece.</summary>
public sealed class GameShopGiftElement : Content
{
    /// <summary>The parcel of which nobody knows what it holds.</summary>
    private const int PotLuck = 7;

    [Layout] public Picture giftImage = null!;
    [Layout] public Label giftName = null!;
    [Layout] public Picture[] imageItems = [];
    [Layout] public Label[] textItems = [];

    /// <summary>What the parts cost, hidden where nothing is saved.</summary>
    [Layout] public Node before = null!;
    [Layout] public Label purchase = null!;
    [Layout] public Label purchasePrice = null!;
    [Layout] public Button buy = null!;
    [Layout] public Label currentPrice = null!;
    [Layout] public Label todayCanBuyCount = null!;

    private TableGift _giftTable = null!;

    public void Show(TableGift gift)
    {
        _giftTable = gift;
        giftImage.Frame = RTexture.LoadSprite(gift.m_GiftImage);
        giftName.Text = gift.m_GiftName;
        purchase.Text = $"{TDictionary.SGetString(TEXTINFO_TYPE.PURCHASE_PRICE)}:";
        purchasePrice.Text = $"{gift.m_PurchasePrice}";
        before.Active = gift.m_CurrentPrice != gift.m_PurchasePrice;
        todayCanBuyCount.Node.Active = gift.m_ID == PotLuck;
        if (gift.m_ID == PotLuck) foreach (Picture item in imageItems) item.Node.Active = false;
        else AwardUtils.showAwardImageAndNum(gift.m_GiftAwardId[0], imageItems, textItems);
        showLeft();
    }

    public void Onclick()
    {
        GameStats.buttonClick(GameStatsButton.Shop_Gift_Click, $"{_giftTable.m_ID}");
        if (ShopGifts.Left(_giftTable) < 1) PMessagePop.ShowWith(TEXTINFO_TYPE.YOU_CAN_BUY_TOMORROW);
        else if (GameRecord.User.diamond < _giftTable.m_CurrentPrice && GameShop.IsOpen(SHOP_UI_SELECT_TYPE.DIAMOND))
            Shop.Open(null, SHOP_UI_SELECT_TYPE.DIAMOND, TEXTINFO_TYPE.NOT_ENOUGH_DIAMOND);
        else if (ShopGifts.Buy(_giftTable) is { } award)
            GetAwardUtil.showGiven(GIVE_AWARD_ORIGIN_TYPE.SHOP_GIFT, [award], Node.GetAbove<WWindow>(), giftImage.Node);
        showLeft();
    }

    // What is sold out stands there without colours until tomorrow. Its price warns nobody that he owns too little: 0 never does.
    private void showLeft()
    {
        int left = ShopGifts.Left(_giftTable);
        todayCanBuyCount.Text =
            $"({left}{TDictionary.SGetString(TEXTINFO_TYPE.ORDER)}{TDictionary.SGetString(TEXTINFO_TYPE.TODAY_CAN_BUY)})";
        RTexture.SetSpriteGray(giftImage, left < 1);
        buy.Pale = left < 1;
        Price.Show(currentPrice, (int)Item_Type.DIAMOND_COIN, left < 1 ? 0 : _giftTable.m_CurrentPrice);
        currentPrice.Text = $"{_giftTable.m_CurrentPrice}";
    }
}
