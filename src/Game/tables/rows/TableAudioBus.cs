namespace ClientCore;

/// <summary>A bus group: one volume for each bus.</summary>
public sealed class TableAudioBus : TableInterface
{
    public int m_ID;
    public float[] m_busTable;
    public string m_busDepict;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_busTable);
        s.Parse(ref m_busDepict);
    }
}
