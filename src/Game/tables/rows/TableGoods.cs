namespace ClientCore;

/// <summary>An article or a gift pack of the shop.</summary>
public sealed class TableGoods : TableInterface
{
    public int m_ID;
    public string m_Desc;
    /// <summary>See <see cref="Goods_Type"/>.</summary>
    public int m_Type;
    /// <summary>What is sold: an item, the award of a pack, or a row of Gift.tab.</summary>
    public int m_ItemID;
    public int m_Count;
    /// <summary>So many more come with it.</summary>
    public int m_Send;
    /// <summary>See <see cref="CURRENCY_TYPE"/>.</summary>
    public int m_CurrencyType;
    public int m_Price;
    /// <summary>Tenths of the full price that are asked for; -1 or 0: all of it.</summary>
    public int m_Sale;
    [Picture] public string m_SpecialImage;
    /// <summary>How long it is on offer: see <see cref="TIME_TYPE"/>.</summary>
    public int m_TimeType;
    public int[] m_Time;
    /// <summary>When it is offered again: see <see cref="COOLDOWN_TYPE"/>. The next column has the days.</summary>
    public int m_CoolDownType;
    public int m_CoolDown;
    /// <summary>How often it can be bought.</summary>
    public int m_BuyCount;
    /// <summary>How likely it is offered on a visit, in percent.</summary>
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
