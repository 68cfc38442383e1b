namespace ClientCore;

/// <summary>One parcel of the club.</summary>
public sealed class EventX9GiftElement : Content
{
    [Layout] public Picture imgBackGound = null!, currency = null!;
    [Layout] public Label txtPrice = null!;

    /// <summary>Its parts; each has a cell of its own.</summary>
    [Layout] public Picture[] imgItems = [];
    [Layout] public Label[] txtItems = [];
    [Layout] public Node[] goItems = [];

    private TableGoods _goods = null!;

    /// <param name="number">Each has a colour of its own.</param>
    public void Show(int number, TableGoods goods)
    {
        _goods = goods;
        imgBackGound.Frame = RTexture.LoadSprite($"event_x9_0{number}");
        Price.Show(txtPrice, goods, currency);
        AwardUtils.showAwardImageAndNum(goods.m_ItemID, imgItems, txtItems);
        for (int i = 0; i < goItems.Length; i++) goItems[i].Active = imgItems[i].Node.Active;
    }

    public void OnClick()
    {
        GameStats.giftBuyClick($"{_goods.m_ID}");
        if (txtPrice.Node.Get<Price>()!.IsAffordable) GiftManager.Singleton.BuyGift(_goods.m_ID);
        else Shop.OfferMore(Node.GetAbove<WWindow>(), (CURRENCY_TYPE)_goods.m_CurrencyType);
    }
}
