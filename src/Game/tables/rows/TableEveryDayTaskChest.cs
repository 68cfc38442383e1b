namespace ClientCore;

/// <summary>A chest for finished daily tasks, with the chances of its awards.</summary>
public sealed class TableEveryDayTaskChest : TableInterface
{
    public int m_ID;
    public float[] m_Probability;
    [Refers("Award"), Beside(nameof(m_Probability))] public int[] m_AwardID;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Probability);
        s.Parse(ref m_AwardID);
    }
}
