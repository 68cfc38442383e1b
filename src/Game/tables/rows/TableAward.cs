namespace ClientCore;

/// <summary>An award: the item groups that it draws from.</summary>
public sealed class TableAward : TableInterface
{
    public int m_ID;
    [Refers("Item")] public int m_AwardItemIDForShow;
    [Refers("AwardItemGroup"), Beside(nameof(m_ItemGroupRate))] public int[] m_ItemGroupID;
    public float[] m_ItemGroupRate;
    public int m_ItemGroupCount;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.SkipField(); // Notes
        s.Parse(ref m_AwardItemIDForShow);
        s.Parse(ref m_ItemGroupID);
        s.Parse(ref m_ItemGroupRate);
        s.Parse(ref m_ItemGroupCount);
    }
}
