namespace ClientCore;

/// <summary>A field of the lottery wheel.</summary>
[Counted(Rows = Roulette.Fields)]
public sealed class TableRoulette : TableInterface
{
    public int m_ID;
    [Refers("Award")] public int[] m_AwardId;
    /// <summary>The chance grows with each turn up to this; 0: it stays as it is.</summary>
    public int m_weightMax;
    public int m_weightA;
    public int m_weightB;
    /// <summary>The chance on the first turn, against those of the other fields.</summary>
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
