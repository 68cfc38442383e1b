namespace ClientCore;

/// <summary>An achievement, and the one that follows it.</summary>
public sealed class TableAchievement : TableInterface
{
    public int m_ID;
    public string m_Name;
    public string m_Desc;
    /// <summary>What is counted: its kind, a detail of it, and up to which number.</summary>
    public int m_Type;
    public int m_Param;
    public int m_Target;
    [Refers("Award")] public int m_AwardID;
    [Refers("Achievement")] public int m_NextID;
    public int m_Level;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Name);
        s.Parse(ref m_Desc);
        s.Parse(ref m_Type);
        s.Parse(ref m_Param);
        s.Parse(ref m_Target);
        s.Parse(ref m_AwardID);
        s.Parse(ref m_NextID);
        s.Parse(ref m_Level);
    }
}
