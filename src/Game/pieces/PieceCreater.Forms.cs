namespace ClientCore;

/// <summary>Other looks of the fruits, which the debug panel goes through.</summary>
public static partial class PieceCreater
{
    // By type: 0 the look of the table, from 1 on its other forms.
    private static readonly int[] piece_index = new int[8];

    /// <summary>The object of a piece type in its current form.</summary>
    public static string getPiecePrefabName(int type)
    {
        var row = TableDB.Singleton.PieceTable[type];
        string name = piece_index[type] == 0 ? row.m_PiecePrefab : row.m_PieceForms.Split(',')[piece_index[type] - 1];
        return PrefabPoolManager.GetPrefabName(name);
    }

    /// <summary>The n-th effect that the table lists for a piece id.</summary>
    public static string checkPieceEffectNeedChange(int fixed_type, int index) =>
        EffectManager.getFileNameFromPieceEffctTable((PIECE_EFFCT_TYPE)TableDB.Singleton.PieceTable[fixed_type].m_PieceEffect[index]);
}
