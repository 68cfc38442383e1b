namespace ClientCore;

/// <summary>An article or a gift pack of the shop.</summary>
public sealed class TableGoods : TableInterface
{
    public int m_ID;
    public string m_Desc;
    public int m_Type;
    public int m_ItemID;
    public int m_Count;
    public int m_Send;
    public int m_CurrencyType;
    public int m_Price;
    public int m_Sale;
    [Picture] public string m_SpecialImage;
    public int m_TimeType;
    public int[] m_Time;
    public int m_CoolDownType;
    public int m_CoolDown;
    public int m_BuyCount;
    public int m_ShowRate;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Desc);
        s.Parse(ref m_Type);
        s.Parse(ref m_ItemID);
        s.Parse(ref m_Count);
        s.Parse(ref m_Send);
        s.Parse(ref m_CurrencyType);
        s.Parse(ref m_Price);
        s.Parse(ref m_Sale);
        s.Parse(ref m_SpecialImage);
        s.Parse(ref m_TimeType);
        s.Parse(ref m_Time);
        s.Parse(ref m_CoolDownType);
        s.Parse(ref m_CoolDown);
        s.Parse(ref m_BuyCount);
        s.Parse(ref m_ShowRate);
    }
}
