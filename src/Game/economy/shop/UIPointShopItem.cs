namespace ClientCore;

/// <summary>The label of an offer that does not stay; the names are those of its pictures.</summary>
public enum POINT_SHOP_LABEL_TYPE
{
    common,
    shop_tip_sale_5,
    jfshop_tip_th,
    jfshop_tip_jb,
}

/// <summary>The sign of a kind of dress, by the number that items carry; the names are those of its pictures.</summary>
public enum DECRO_TYPE_TO_IMAGE
{
    illus_tabbtn_02 = 1,
    illus_tabbtn_03,
    illus_tabbtn_04,
}

/// <summary>Something to wear in the ticket shop. The card leads to the mirror, its button buys at once.</summary>
public sealed class UIPointShopItem : Component
{
    [Layout] public Picture m_LabelImage = null!;
    [Layout] public Picture m_ItemImage = null!;
    [Layout] public Picture m_TypeImage = null!;
    [Layout] public Label m_ItemName = null!;
    [Layout] public Label m_CurPrice = null!;
    [Layout] public Label m_PrePrice = null!;

    private UIPointShop _shop = null!;
    private TablePointGoods _row = null!;

    public void Show(UIPointShop shop, TablePointGoods row)
    {
        (_shop, _row) = (shop, row);
        TableItem item = TableDB.Singleton.ItemTable[row.m_ItemID];
        m_ItemImage.Frame = RTexture.LoadSprite(item.m_ItemImage);
        m_TypeImage.Frame = RTexture.LoadSprite($"{(DECRO_TYPE_TO_IMAGE)item.m_DressType}");
        m_ItemName.Text = item.m_ItemName;
        m_LabelImage.Node.Active = row.m_Type != 0;
        if (row.m_Type != 0) m_LabelImage.Frame = RTexture.LoadSprite($"{(POINT_SHOP_LABEL_TYPE)row.m_Type}");
        ShowPrice(row, m_CurPrice, m_PrePrice);
    }

    public void onItemClick() => _shop.showFittingRoomPanel(_row);
    public void onBuyClick() => _shop.Buy(_row);

    /// <summary>Writes what something costs, and before it what it costs otherwise, struck out.</summary>
    public static void ShowPrice(TablePointGoods row, Label now, Label before)
    {
        int price = PointOffers.PriceOf(row);
        Price.Show(now, (int)Item_Type.TICKETS, price);
        before.Text = $"{row.m_Price}";
        before.Node.Active = price != row.m_Price;
    }
}
