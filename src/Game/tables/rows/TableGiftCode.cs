namespace ClientCore;

/// <summary>A gift code that the neighbours know.</summary>
public sealed class TableGiftCode : TableInterface
{
    public int m_ID;
    public string m_Code;

    /// <summary>-1 when it is good; else the reason why it never is.</summary>
    public int m_Answer;

    /// <summary>Of several codes of one kind a player gets one.</summary>
    public int m_Kind;
    [Refers("Item"), Beside(nameof(m_ItemCount))] public int[] m_ItemID;
    public int[] m_ItemCount;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Code);
        s.Parse(ref m_Answer);
        s.Parse(ref m_Kind);
        s.Parse(ref m_ItemID);
        s.Parse(ref m_ItemCount);
    }
}
