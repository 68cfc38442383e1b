namespace ClientCore;

/// <summary>A sound: its files, its bus, and the ranges of volume and pitch.</summary>
public sealed class TableAudioDefine : TableInterface
{
    public int m_ID;
    public string m_defineDepict;
    public int m_bus;
    public string m_busDepict;
    public int m_fadeIn;
    public int m_fadeOut;
    [Refers("AudioFile"), Beside(nameof(m_type))] public int[] m_file;
    /// <summary>For each file an <see cref="AudioCode"/>.</summary>
    public int[] m_type;
    /// <summary>How soon the same file may sound again: a row of AudioGlobal.tab.</summary>
    [Refers("AudioGlobal", None = AudioMain.NotSet)] public int m_global;
    /// <summary>What that row says, for whoever reads the table; the game asks the row.</summary>
    public int m_globalDepict;
    /// <summary>"sfx" or "music"; music plays on until other music comes.</summary>
    public string m_rule;
    public float m_volume;
    public float m_pitchMax;
    public float m_pitchMin;
    public float m_volumeMax;
    public float m_volumeMin;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_defineDepict);
        s.Parse(ref m_bus);
        s.Parse(ref m_busDepict);
        s.Parse(ref m_fadeIn);
        s.Parse(ref m_fadeOut);
        s.Parse(ref m_file);
        s.Parse(ref m_type);
        s.Parse(ref m_global);
        s.Parse(ref m_globalDepict);
        s.Parse(ref m_rule);
        s.Parse(ref m_volume);
        s.Parse(ref m_pitchMax);
        s.Parse(ref m_pitchMin);
        s.Parse(ref m_volumeMax);
        s.Parse(ref m_volumeMin);
    }
}
