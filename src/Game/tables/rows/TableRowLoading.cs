/*
 * Reads two picture names, the position numbers and the text one after the other; a new column
 * needs its Parse call at the same place in MapData.
 */
namespace ClientCore;

/// <summary>A picture and a tip for the loading screen.</summary>
public sealed class TableRowLoading : TableInterface
{
    public int m_ID;
    [Picture] public string m_SpriteName;
    [Picture] public string m_AniName;
    public float[] m_AniPosition;
    public string m_Text;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_SpriteName);
        s.Parse(ref m_AniName);
        s.Parse(ref m_AniPosition);
        s.Parse(ref m_Text);
    }
}
