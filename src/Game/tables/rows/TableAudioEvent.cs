namespace ClientCore;

/// <summary>What code asks to hear; an event runs its actions in order.</summary>
public sealed class TableAudioEvent : TableInterface
{
    public int m_ID;
    public int m_busFadeIn;
    public int m_busFadeOut;
    /// <summary>The volumes that it sets, and those to which it returns at its end.</summary>
    [Refers("AudioBus", None = AudioMain.NotSet)] public int m_busGroup;
    [Refers("AudioBus", None = AudioMain.NotSet)] public int m_busReturn;
    public string m_eventDepict;
    [Refers("AudioAction")] public int[] m_action;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_busFadeIn);
        s.Parse(ref m_busFadeOut);
        s.Parse(ref m_busGroup);
        s.Parse(ref m_busReturn);
        s.Parse(ref m_eventDepict);
        s.Parse(ref m_action);
    }
}
