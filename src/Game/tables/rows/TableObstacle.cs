namespace ClientCore;

/// <summary>An obstacle of the board; the row id is the piece id.</summary>
public sealed class TableObstacle : TableInterface
{
    public int m_ID;
    [Names("Prefabs/Objects/")] public string m_ObstaclePath;
    /// <summary>The name of its kind, which all its stages share.</summary>
    public string m_ObstacleName;
    /// <summary>Which of the layers of a cell it lies in, as the level editor lists them.</summary>
    public int m_ObstacleLayer;
    /// <summary>How many hits it still takes as this piece.</summary>
    public int m_ObstacleHP;
    public int m_ObstacleType;
    public int m_ObstaclePreload;
    public int m_ObstacleEffect;
    public int m_ObstacleMatchEffect;
    /// <summary>The food that a level gives for it; -1 for none.</summary>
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
