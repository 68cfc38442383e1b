namespace ClientCore;

/// <summary>A gift pack with the chances of what is in it.</summary>
public sealed class TableGift : TableInterface
{
    public int m_ID;
    public string m_GiftName;
    [Refers("Award"), Beside(nameof(m_GiftAwardProbability))] public int[] m_GiftAwardId;
    public float[] m_GiftAwardProbability;
    /// <summary>What it costs,</summary>
    public int m_CurrentPrice;
    /// <summary>and the price that is struck out beside it.</summary>
    public int m_PurchasePrice;
    [Picture] public string m_GiftImage;
    /// <summary>How often it can be bought; -1 without end.</summary>
    public int m_GiftCanBuyCount;
    public int m_GiftStartTime;
    public int m_GiftEndTime;
    /// <summary>1: it is in the shop.</summary>
    public int m_IsUse;
    /// <summary>1: it can be bought as often again on each day.</summary>
    public int m_IsEveryDayReset;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_GiftName);
        s.Parse(ref m_GiftAwardId);
        s.Parse(ref m_GiftAwardProbability);
        s.Parse(ref m_CurrentPrice);
        s.Parse(ref m_PurchasePrice);
        s.Parse(ref m_GiftImage);
        s.Parse(ref m_GiftCanBuyCount);
        s.Parse(ref m_GiftStartTime);
        s.Parse(ref m_GiftEndTime);
        s.Parse(ref m_IsUse);
        s.Parse(ref m_IsEveryDayReset);
    }
}
