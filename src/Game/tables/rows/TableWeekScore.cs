namespace ClientCore;

/// <summary>A score formula of the weekly match; its users split and convert the texts.</summary>
public sealed class TableWeekScore : TableInterface
{
    public int m_ID;
    public string desc;
    public string param;
    public string fix;
    public string param1;
    public string param2;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref desc);
        s.Parse(ref param);
        s.Parse(ref fix);
        s.Parse(ref param1);
        s.Parse(ref param2);
    }
}
