namespace ClientCore;

/// <summary>A text of the update and download screens.</summary>
public sealed class TableDownLoadMessage : TableInterface
{
    public int m_ID;
    public string m_Content;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Content);
    }
}
