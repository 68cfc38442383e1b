namespace ClientCore;

/// <summary>A button, a boss or a decoration of the level map; the row id of a button is its level.</summary>
public sealed class TableLevelBtn : TableInterface
{
    public int m_ID;
    /// <summary>The look of a level's button; 0 for a decoration. A sign hangs until this level is won.</summary>
    public int m_Type;
    /// <summary>The land of a level; else what stands there: an effect, a sign, or the level whose animal it is.</summary>
    public string m_MapID;
    public float m_AxisX;
    public float m_AxisY;
    /// <summary>On which side of it the player's marker stands: 1 right, 2 left.</summary>
    public int m_Direction;
    /// <summary>1: a gate, which opens for any of what the next three columns ask for.</summary>
    public int m_IsLock;
    public int m_UnLockFriendCount;
    public int m_UnLockStars;
    public int m_UnLockMoneyCount;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Type);
        s.Parse(ref m_MapID);
        s.Parse(ref m_AxisX);
        s.Parse(ref m_AxisY);
        s.Parse(ref m_Direction);
        s.Parse(ref m_IsLock);
        s.Parse(ref m_UnLockFriendCount);
        s.Parse(ref m_UnLockStars);
        s.Parse(ref m_UnLockMoneyCount);
    }
}
