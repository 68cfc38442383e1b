namespace ClientCore;

/// <summary>A field of the lottery wheel.</summary>
[Counted(Rows = Roulette.Fields)]
public sealed class TableRoulette : TableInterface
{
    public int m_ID;
    [Refers("Award")] public int[] m_AwardId;
    public int m_weightMax;
    public int m_weightA;
    public int m_weightB;
    public int m_AwardProbability;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_AwardId);
        s.Parse(ref m_weightMax);
        s.Parse(ref m_weightA);
        s.Parse(ref m_weightB);
        s.Parse(ref m_AwardProbability);
    }
}
