namespace ClientCore;

/// <summary>An award: the item groups that it draws from.</summary>
public sealed class TableAward : TableInterface
{
    public int m_ID;
    /// <summary>What stands for the award where it can't be known, or is too much to be shown.</summary>
    [Refers("Item")] public int m_AwardItemIDForShow;
    [Refers("AwardItemGroup"), Beside(nameof(m_ItemGroupRate))] public int[] m_ItemGroupID;
    /// <summary>1: always given; less: how likely it is drawn.</summary>
    public float[] m_ItemGroupRate;
    /// <summary>How many groups it gives, drawn ones included.</summary>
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
