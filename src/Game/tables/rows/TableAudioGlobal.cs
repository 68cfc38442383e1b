namespace ClientCore;

/// <summary>How long a sound keeps the same file from starting again.</summary>
public sealed class TableAudioGlobal : TableInterface
{
    public int m_ID;
    public int m_Millisecond;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Millisecond);
    }
}
