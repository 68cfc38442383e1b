namespace ClientCore;

/// <summary>An award for a number of stars.</summary>
public sealed class TableStarAward : TableInterface
{
    public int m_ID;
    public int m_StarNum;
    [Refers("Award")] public int m_AwardID;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_StarNum);
        s.Parse(ref m_AwardID);
    }
}
