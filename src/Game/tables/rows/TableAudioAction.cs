namespace ClientCore;

/// <summary>One step of a sound event: play, pause, resume or stop a sound after a delay.</summary>
public sealed class TableAudioAction : TableInterface
{
    public int m_ID;
    public int m_action;
    public int m_delay;
    [Refers("AudioDefine", None = 0)] public int m_defineID;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_action);
        s.Parse(ref m_delay);
        s.Parse(ref m_defineID);
    }
}
