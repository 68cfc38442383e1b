namespace ClientCore;

/// <summary>Makes the special of a shape, and keeps pieces that go off a second time once the board is still.</summary>
public static class SpecialPiece
{
    private static readonly List<(BasePiece piece, Action action)> DelayedPieceActions = [];

    static SpecialPiece() => Singletons.OnReset(clearDelayedPieces);

    /// <summary>Puts the special into the cell in which a marked piece has just vanished.</summary>
    public static void createSpecialPiece(Cell pos, string type, string color)
    {
        var board = GridManager.Instance();
        if (make(pos.x, pos.y, type, color) is not { } piece) return;
        var grid = board.m_grids[pos.x, pos.y];
        grid.middlePiece = piece;
        piece.refreshComponent();
        if (piece is Fish && board.weeklyMatch is WeeklyMatchRocket)
            EffectManager.playWeeklyRocketCollectEffect(Common.getPiecePosition(pos.x, pos.y));
        if (piece is Bomb) EffectManager.playBombMadeEffect(Common.getPiecePosition(pos.x, pos.y));

        // In the feast after a win every new special goes off at once.
        if (board.targetManager.isBonusEnd)
        {
            if (piece is Bomb && pos.y > 0 && grid.checkDrop()) piece.isLandToCrush = true;
            else piece.onCrush("Special");
        }
        // It comes out of the juice of those that it was made of.
        else Common.resize(piece, 1.5f, 1, 0.5f, Ease.InOutBack);
        board.pieceLandedCheck(piece);
        Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.MAKE_SPECIAL_PIECE, piece.id, 1, true);
    }

    /// <summary>A row makes a piece that clears its column, a column one that clears its row.</summary>
    private static BasePiece? make(int x, int y, string type, string color) => type switch
    {
        "4V" => new Striped(x, y, color, true),
        "4H" => new Striped(x, y, color, false),
        "5" => new Bomb(x, y, color),
        "4Q" => new Fish(x, y, color),
        "5L" or "5T" => new Wrapped(x, y, color),
        _ => null,
    };

    /// <summary>What the making of a special scores, by the size of its group.</summary>
    public static int getSpecialComposeScore(string shape, int count) => count * Constants.score_normal_piece * shape switch
    {
        "4V" or "4H" or "4Q" => 15,
        "5L" or "5T" => 20,
        "5" => 25,
        _ => 0,
    } / 10;

    /// <summary>Remembers what a piece does when the board is still; only its first action counts.</summary>
    public static void addDelayedSpecialPiece(BasePiece piece, Action action)
    {
        if (!DelayedPieceActions.Exists(delayed => delayed.piece == piece)) DelayedPieceActions.Add((piece, action));
    }

    public static bool haveDelayedPiece() => DelayedPieceActions.Count > 0;

    /// <summary>Sets all of them off; what they register meanwhile waits for the next time.</summary>
    public static void crushDelayedPieces()
    {
        foreach (var delayed in DelayedPieceActions.ToArray())
        {
            delayed.action();
            delayed.piece.onCrush("Special");
            DelayedPieceActions.Remove(delayed);
        }
    }

    public static void clearDelayedPieces() => DelayedPieceActions.Clear();
}
