namespace ClientCore;

/// <summary>Other looks of the fruits, which the debug panel goes through.</summary>
public static partial class PieceCreater
{
    // By type: 0 the look of the table, from 1 on its other forms.
    private static readonly int[] PieceIndex = new int[8];

    static PieceCreater() => Singletons.OnReset(() => Array.Clear(PieceIndex));

    /// <summary>
    /// Goes on to the next form of a piece type, on the board and for all that come; after the last
    /// one back to that of the table.
    /// </summary>
    public static void switchPiece(int type)
    {
        int forms = TableDB.Singleton.PieceTable[type].m_PieceForms.Split(',', StringSplitOptions.RemoveEmptyEntries).Length;
        PieceIndex[type] = (PieceIndex[type] + 1) % (forms + 1);
        foreach (Grid grid in GridManager.Instance().Columns())
            if (grid.middlePiece is NormalPiece { isCrushing: false } piece && piece.m_type == type) piece.refreshPiece();
    }

    /// <summary>The object of a piece type in its current form.</summary>
    public static string getPiecePrefabName(int type)
    {
        var row = TableDB.Singleton.PieceTable[type];
        string name = PieceIndex[type] == 0 ? row.m_PiecePrefab : row.m_PieceForms.Split(',')[PieceIndex[type] - 1];
        return PrefabPoolManager.GetPrefabName(name);
    }

    /// <summary>The picture of a piece as the board shows it now, by the id of the piece.</summary>
    public static PictureFrame? checkPieceNeedChange(int id) => RTexture.LoadSprite(RPrefab.kPreFabObjectPath,
        id is >= 1 and <= 7 ? getPiecePrefabName(id) : Common.getPiecePrefabNameByID(id));

    /// <summary>The n-th effect that the table lists for a piece id.</summary>
    public static string checkPieceEffectNeedChange(int fixed_type, int index) =>
        EffectManager.getFileNameFromPieceEffctTable(
            (PIECE_EFFCT_TYPE)TableDB.Singleton.PieceTable[fixed_type].m_PieceEffect[index]);
}
