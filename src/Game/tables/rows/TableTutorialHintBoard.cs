namespace ClientCore;

/// <summary>A board that introduces something new before a level.</summary>
public sealed class TableTutorialHintBoard : TableInterface
{
    public int m_ID;
    public string m_Introduce;
    public int[] m_Levels;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Introduce);
        s.Parse(ref m_Levels);
    }
}
