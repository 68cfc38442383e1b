namespace ClientCore;

/// <summary>A section of the map, with its boss and its award.</summary>
[Counted]
public sealed class TableEasyLevel : TableInterface
{
    public int m_ID;
    public string m_Desc;
    [Picture] public string m_UnLockImage;
    [Picture] public string m_LockedImage;
    public int m_InitLevel;
    public int m_LevelCount;
    [Refers("Award")] public int m_AwardID;
    /// <summary>The level whose animal greets in this land,</summary>
    public int m_BossLevel;
    /// <summary>and the row of the map's buttons that says where it stands.</summary>
    public int m_BossShowLevel;

    public int LastLevel => m_InitLevel + m_LevelCount - 1;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Desc);
        s.Parse(ref m_UnLockImage);
        s.Parse(ref m_LockedImage);
        s.Parse(ref m_InitLevel);
        s.Parse(ref m_LevelCount);
        s.Parse(ref m_AwardID);
        s.Parse(ref m_BossLevel);
        s.Parse(ref m_BossShowLevel);
    }
}
