namespace ClientCore;

/// <summary>One article on the shelf; a tap asks how many.</summary>
public sealed class GameShopItemCell : Component, IAwardSource
{
    private const int HalfPrice = 5;

    [Layout] public Picture m_ItemImage = null!;
    [Layout] public Picture m_PriceIconImage = null!;
    [Layout] public Label m_PriceText = null!;
    [Layout] public Label m_CountText = null!;
    [Layout] public Node m_SaleImage = null!;

    private TableGoods _goods = null!;

    public void Show(TableGoods goods)
    {
        _goods = goods;
        ShowPicture(m_ItemImage, goods);
        m_CountText.Text = $"X{goods.m_Count}";
        m_SaleImage.Active = goods.m_Sale == HalfPrice;
        Price.Show(m_PriceText, goods, m_PriceIconImage);
        // It only asks how many.
        Node.Get<Button>()!.Hears = null;
    }

    public void onClick()
    {
        GameStats.buttonClick(GameStatsButton.Shop_Item_Click, $"{_goods.m_ID}");
        GameShopItemBuyPanel.Open(Node.GetAbove<WWindow>(), _goods, m_ItemImage.Node);
    }

    /// <summary>How many were bought is written where the card says how many it sells.</summary>
    public void ShowAward(bool on) => m_CountText.Node.Alpha = on ? 1 : 0;

    /// <summary>Shows an article by a picture of its own, where it has one, else by that of its item.</summary>
    public static void ShowPicture(Picture picture, TableGoods goods)
    {
        if (goods.m_SpecialImage != "") picture.Frame = RTexture.LoadSprite(goods.m_SpecialImage);
        else ItemManager.Singleton.getItemSprite(picture, goods.m_ItemID, AVATAR_IMAGE_TYPE.SMALL);
    }
}
