namespace ClientCore;

/// <summary>Releases the collect pieces of a level, and lets them leave at the lower edge.</summary>
public sealed class CollectManager
{
    private const int Any = 1, All = 2, NotAsked = -1;

    /// <summary>What has still to come, in the order of the level.</summary>
    private readonly List<EditorModelCollectItem> _collectList = [.. GridManager.Instance().level.getRawConfig().target_collect];

    /// <summary>One has left the board since the last release.</summary>
    public bool lastCollect;

    /// <summary>1 when the next collect piece enters now.</summary>
    public int getCollectType()
    {
        int next = _collectList.FindIndex(isAllConditionPass);
        if (next < 0) return 0;
        _collectList.RemoveAt(next);
        lastCollect = false;
        return 1;
    }

    /// <summary>False for conditions that never hold; such a piece would make its level unwinnable.</summary>
    public static bool canCome(EditorModelCollectItem item) => item.combineMode switch
    {
        Any => item.needPrevious != 0 || item.needScore != NotAsked || item.needStep != NotAsked,
        All => item.isRandom == NotAsked,
        _ => false,
    };

    /// <summary>Can it be the first one?</summary>
    public static bool canBegin(EditorModelCollectItem item) =>
        item.combineMode == All ? item.needPrevious == 0 : item.needScore != NotAsked || item.needStep != NotAsked;

    private bool isAllConditionPass(EditorModelCollectItem item)
    {
        var target = GridManager.Instance().targetManager;
        // What is not asked for is no reason to come, and no reason to stay away.
        bool all = item.combineMode == All;
        bool[] passed =
        [
            item.needPrevious == 0 ? all : lastCollect,
            item.needScore == NotAsked ? all : target.getScore() >= item.needScore,
            item.needStep == NotAsked ? all : target.stepUsed >= item.needStep,
            item.isRandom == NotAsked && all,
        ];
        return all ? !passed.Contains(false) : item.combineMode == Any && passed.Contains(true);
    }

    /// <summary>A swap may have brought a collect piece to the lower edge.</summary>
    public void checkPieceSwitchedDrop()
    {
        var board = GridManager.Instance();
        foreach (var cell in new[] { board.m_selectedPiece, board.m_targetPiece })
            if (cell != null && board.m_grids[cell.x, cell.y].middlePiece is Collect piece) piece.dropOut();
    }
}
