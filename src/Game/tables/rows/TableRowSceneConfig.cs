namespace ClientCore;

/// <summary>A scene: its kind and its name.</summary>
public sealed class TableRowSceneConfig : TableInterface
{
    public int m_ID;
    public int m_SceneType;
    public string m_SceneName;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_SceneType);
        s.Parse(ref m_SceneName);
    }
}
