namespace ClientCore;

/// <summary>A text of the game; code asks for it by its string id or its row id.</summary>
public sealed class TableRowClientTextInfo : TableInterface
{
    public int m_ID;
    public string m_StringID;
    public string m_CN;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_StringID);
        s.Parse(ref m_CN);
    }
}
