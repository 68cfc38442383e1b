namespace ClientCore;

/// <summary>A piece of the board; the row id is the piece id.</summary>
public sealed class TablePiece : TableInterface
{
    public int m_ID;
    [Names("Prefabs/Objects/")] public string m_PiecePrefab;
    public string m_PieceName;
    public int m_PieceLayer;
    public int m_PieceType;
    public int m_PiecePreload;
    [Refers("PieceEffect")] public int[] m_PieceEffect;
    public int m_PieceMatchEffect;
    /// <summary>Other pictures of the same piece, joined by commas.</summary>
    public string m_PieceForms;
    /// <summary>The food that a level gives for it; -1 for none.</summary>
    [Refers("Item")] public int m_FoodAwardItemID;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_PiecePrefab);
        s.Parse(ref m_PieceName);
        s.Parse(ref m_PieceLayer);
        s.Parse(ref m_PieceType);
        s.Parse(ref m_PiecePreload);
        s.Parse(ref m_PieceEffect);
        s.Parse(ref m_PieceMatchEffect);
        s.Parse(ref m_PieceForms);
        s.Parse(ref m_FoodAwardItemID);
    }
}
