namespace ClientCore;

/// <summary>An obstacle of the board; the row id is the piece id.</summary>
public sealed class TableObstacle : TableInterface
{
    public int m_ID;
    [Names("Prefabs/Objects/")] public string m_ObstaclePath;
    public string m_ObstacleName;
    public int m_ObstacleLayer;
    public int m_ObstacleHP;
    public int m_ObstacleType;
    public int m_ObstaclePreload;
    public int m_ObstacleEffect;
    public int m_ObstacleMatchEffect;
    [Refers("Item")] public int m_FoodAwardItemID;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_ObstaclePath);
        s.Parse(ref m_ObstacleName);
        s.Parse(ref m_ObstacleLayer);
        s.Parse(ref m_ObstacleHP);
        s.Parse(ref m_ObstacleType);
        s.Parse(ref m_ObstaclePreload);
        s.Parse(ref m_ObstacleEffect);
        s.Parse(ref m_ObstacleMatchEffect);
        s.Parse(ref m_FoodAwardItemID);
    }
}
