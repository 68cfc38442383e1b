namespace ClientCore;

/// <summary>A task of the task window.</summary>
public sealed class TableTask : TableInterface
{
    public int m_ID;
    public string m_Desc;
    public int m_Type;
    /// <summary>What is counted: its kind, a detail of it, and up to which number.</summary>
    public int m_ConcreteType;
    public int m_Conditions;
    public int m_ConditionsParam;
    [Refers("Award")] public int m_AwardID;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Desc);
        s.Parse(ref m_Type);
        s.Parse(ref m_ConcreteType);
        s.Parse(ref m_Conditions);
        s.Parse(ref m_ConditionsParam);
        s.Parse(ref m_AwardID);
    }
}
