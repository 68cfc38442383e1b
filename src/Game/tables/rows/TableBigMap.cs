namespace ClientCore;

/// <summary>A picture of the map and the levels that stand on it.</summary>
[Counted]
public sealed class TableBigMap : TableInterface
{
    public int m_ID;
    [Picture] public string m_Image;
    public int m_InitLevel;
    public int m_LevelCount;
    /// <summary>What stands beside the road: animals, signs, decorations.</summary>
    [Refers("LevelBtn")] public int[] m_OtherAnims;
    /// <summary>Signs that say what opens further on.</summary>
    [Refers("LevelBtn")] public int[] m_FuncUnlockTip;

    /// <summary>The last level that has its place: a new one gets it in ./edit map.</summary>
    public int LastLevel
    {
        get
        {
            int level = m_InitLevel + m_LevelCount - 1;
            while (level >= m_InitLevel && !TableDB.Singleton.LevelBtnTable.ContainsRow(level)) level--;
            return level;
        }
    }

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Image);
        s.Parse(ref m_InitLevel);
        s.Parse(ref m_LevelCount);
        s.Parse(ref m_OtherAnims);
        s.Parse(ref m_FuncUnlockTip);
    }
}
