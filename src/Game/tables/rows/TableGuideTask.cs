namespace ClientCore;

/// <summary>A task that leads a new player through the game.</summary>
[Counted]
public sealed class TableGuideTask : TableInterface
{
    public int m_ID;
    public string m_Desc;
    /// <summary>What is counted: its kind, a detail of it, and up to which number.</summary>
    public int m_Type;
    public int m_Param;
    public int m_Target;
    [Refers("Award")] public int m_AwardID;
    public int m_ResetCost;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Desc);
        s.Parse(ref m_Type);
        s.Parse(ref m_Param);
        s.Parse(ref m_Target);
        s.Parse(ref m_AwardID);
        s.Parse(ref m_ResetCost);
    }
}
