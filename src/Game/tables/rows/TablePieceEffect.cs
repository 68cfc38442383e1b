namespace ClientCore;

/// <summary>An effect of the board; the row id is a PIECE_EFFCT_TYPE.</summary>
public sealed class TablePieceEffect : TableInterface
{
    public int m_ID;
    public string m_PieceEffectDescription;
    [Names("Prefabs/Effects/")] public string m_PieceEffectName;
    /// <summary>1 a picture, 2 an effect: where copies wait for their use.</summary>
    public int m_PieceEffectType;
    /// <summary>Other effects that can take its place, joined by commas.</summary>
    public string m_PieceEffectHolders;
    /// <summary>1: copies are made while a level loads, so many as the next column says.</summary>
    public int m_Preload;
    public int m_PreloadCount;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_PieceEffectDescription);
        s.Parse(ref m_PieceEffectName);
        s.Parse(ref m_PieceEffectType);
        s.Parse(ref m_PieceEffectHolders);
        s.Parse(ref m_Preload);
        s.Parse(ref m_PreloadCount);
    }
}
