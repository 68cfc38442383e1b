namespace ClientCore;

/// <summary>An award for a level that an invited friend reaches.</summary>
[Counted]
public sealed class TableFriendInvitation : TableInterface
{
    public int m_ID;
    public int m_AwardLevel;
    [Refers("Award")] public int m_AwardId;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_AwardLevel);
        s.Parse(ref m_AwardId);
    }
}
