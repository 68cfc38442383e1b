namespace ClientCore;

/// <summary>A sound file, by its name below the audio folder.</summary>
public sealed class TableAudioFile : TableInterface
{
    public int m_ID;
    public string m_audioName;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_audioName);
    }
}
