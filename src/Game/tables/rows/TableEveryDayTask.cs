namespace ClientCore;

/// <summary>A task that may come up on any day.</summary>
[Counted]
public sealed class TableEveryDayTask : TableInterface
{
    public int m_ID;
    public string m_Content;
    [Refers("Achievement")] public int m_AchivementID;
    public int m_Status;
    public float m_Probability;
    public int m_LevelLocked;
    public int m_DoTaskType;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Content);
        s.Parse(ref m_AchivementID);
        s.Parse(ref m_Status);
        s.Parse(ref m_Probability);
        s.Parse(ref m_LevelLocked);
        s.Parse(ref m_DoTaskType);
    }
}
