namespace ClientCore;

/// <summary>A size of the homeland's house; the row id is the level of the house.</summary>
[Counted]
public sealed class TableHomeland : TableInterface
{
    public int m_ID;
    /// <summary>Pets that have room in the garden.</summary>
    public int m_MaxAnimCount;
    /// <summary>Presents that neighbours leave in a day at most.</summary>
    public int m_CollectTime;
    /// <summary>What the next house asks for: 1 silver, 2 diamonds, 3 a task; the next column how much, or which.</summary>
    public int m_UpdateType;
    public int m_Param;
    public string m_Desc;
    [Picture] public string m_HouseImage;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_MaxAnimCount);
        s.Parse(ref m_CollectTime);
        s.Parse(ref m_UpdateType);
        s.Parse(ref m_Param);
        s.Parse(ref m_Desc);
        s.Parse(ref m_HouseImage);
    }
}
