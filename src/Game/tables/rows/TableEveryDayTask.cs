namespace ClientCore;

/// <summary>A task that may come up on any day.</summary>
[Counted]
public sealed class TableEveryDayTask : TableInterface
{
    public int m_ID;
    public string m_Content;
    /// <summary>The deed that counts for it,</summary>
    [Refers("Achievement")] public int m_AchivementID;
    /// <summary>and how much of it a day asks for.</summary>
    public int m_Status;
    public float m_Probability;
    /// <summary>From this level on it may come up.</summary>
    public int m_LevelLocked;
    /// <summary>Where "Go there" leads: see <see cref="EVERY_DAY_TASK_DO_TASK_TYPE"/>.</summary>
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
