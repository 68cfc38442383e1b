namespace ClientCore;

/// <summary>A window: where its layout lies and with which scenes it is loaded.</summary>
public sealed class TableRowUIConfig : TableInterface
{
    public int m_ID;
    [Names("Prefabs/UI/")] public string m_Name;
    public string m_Path;
    public int[] m_SceneType;
    /// <summary>1: made while its scene loads; the next column: and shown at once.</summary>
    public int m_IsPreLoad;
    public int m_LoadedDisplay;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Name);
        s.Parse(ref m_Path);
        s.Parse(ref m_SceneType);
        s.Parse(ref m_IsPreLoad);
        s.Parse(ref m_LoadedDisplay);
    }
}
