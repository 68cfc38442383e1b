namespace ClientCore;

/// <summary>An article of the point shop.</summary>
public sealed class TablePointGoods : TableInterface
{
    public int m_ID;
    [Refers("Item")] public int m_ItemID;
    public int m_Price;
    /// <summary>0: sold at its price; else a special offer, at the share of it that the next column says.</summary>
    public int m_Type;
    public float m_Discount;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_ItemID);
        s.Parse(ref m_Price);
        s.Parse(ref m_Type);
        s.Parse(ref m_Discount);
    }
}
