namespace ClientCore;

// The rival's move: a paw shows it, then the pieces change places.
public sealed partial class AiBattle
{
    private const float SwapDelay = 0.5f;

    /// <summary>Seconds until he moves: none when he keeps the turn.</summary>
    private float _aiDelay;

    private ConnectedGraphs? _moveGraph;

    /// <summary>The swap that a lesson has chosen for him, until he makes it.</summary>
    private (Point from, Point to)? _custom;

    // A lesson says when he moves; he may be waiting for that already.
    private bool _isManualMove, _isWaiting;

    /// <summary>The player can only wait for the rival, who has not begun to move.</summary>
    public bool IsThinking { get; private set; }

    /// <summary>A lesson chooses his next move. He makes it when <see cref="manualAiMove"/> is called.</summary>
    public void setAiNextMovePoint(Point from, Point to)
    {
        _custom = (from, to);
        _isManualMove = true;
    }

    /// <summary>Lets him make the move of the lesson: now, or as soon as his turn comes.</summary>
    public void manualAiMove()
    {
        _isManualMove = false;
        if (_isWaiting) aiMove();
    }

    private void prepareMove()
    {
        _moveGraph = chooseMove();
        IsThinking = !_isManualMove;
        FrameScheduler.Instance().add(Common.getFrames(_aiDelay), () =>
        {
            IsThinking = false;
            if (_isManualMove) _isWaiting = true;
            else aiMove();
        });
    }

    private void aiMove()
    {
        _isWaiting = false;
        if (takeSwap() is not var (from, to))
        {
            giveUpTurn();
            return;
        }
        showHand(from, to);
        FrameScheduler.Instance().add(Common.getFrames(SwapDelay), () =>
        {
            Board.resetAllStates(false);
            Board.exchangePiece(from.x, from.y, new(to.x - from.x, to.y - from.y), false);
            // Nothing there can be swapped.
            if (!Board.touchLock) giveUpTurn();
        });
    }

    private (Point from, Point to)? takeSwap()
    {
        if (_custom is { } lesson)
        {
            _custom = null;
            return lesson;
        }
        if (_moveGraph?.getGraph() is not { } cells) return null;
        foreach (var cell in cells) EffectManager.playBattleAiMovePieceNoticeEffect(Common.getPiecePosition(cell.x, cell.y));
        return (new(cells[^1].x, cells[^1].y), new(cells[0].x, cells[0].y));
    }

    // He has no move: nobody may wait for him.
    private void giveUpTurn()
    {
        passTurn();
        Board.itemLock.Release(this);
    }

    private static void showHand(Point from, Point to)
    {
        if (Board.m_grids[from.x, from.y].middlePiece?.m_piece is { } piece)
            Tween.Scale(piece, new(1.2f, 1.2f, 1), 0.3f, Ease.OutCubic, 0.1f);
        if (PrefabPoolManager.Singleton.SpawnObject("hand", PREFAB_TYPE.PIECE, 1) is not { } hand) return;
        var beside = new Vector3(Constants.gap, -Constants.gap, -8) / 2;
        BoardScene.Place(hand, BoardScene.Pieces, Common.getPiecePosition(from.x, from.y) + beside);
        hand.Scale = new(1.2f, 1.2f, 1);
        Tween.Scale(hand, Vector3.One, 0.2f, Ease.OutQuad);
        Tween.Move(hand, Common.getPiecePosition(to.x, to.y) + beside, 0.5f, Ease.OutCubic, 0.3f)
            .Then(() => PrefabPoolManager.Singleton.DespawnObject(hand, PREFAB_TYPE.PIECE));
    }
}
