namespace ClientCore;

/// <summary>A page with the contents of one pack.</summary>
public sealed class GameShopPackageContent : Component
{
    [Layout] public List<Picture> m_ItemImages = [];
    [Layout] public List<Label> m_PriceText = [];

    /// <summary>Holds the things; it shrinks when there are many.</summary>
    [Layout] public Node m_Content = null!;
    [Layout] public LayoutGroup m_GridLayOut = null!;

    public void Show(TableGoods pack)
    {
        bool isDress = pack.m_Type == (int)Goods_Type.NORMAL_DECOR_PACKAGE;
        (m_GridLayOut.Cell, m_GridLayOut.Spacing) = (new(isDress ? 140 : 100, 100), isDress ? 30 : 70);
        AwardUtils.showAwardImageAndNum(pack.m_ItemID, m_ItemImages, m_PriceText);
        float size = m_ItemImages.Count(image => image.Node.Active) switch { 3 => 0.9f, 4 => 0.8f, _ => 1 };
        m_Content.Scale = new(size, size, 1);
    }
}
