namespace ClientCore;

/// <summary>Two neighbours change places, and back again when nothing comes of it.</summary>
public sealed partial class GridManager
{
    private const int BackSound = 9;

    /// <summary>The last swap: its two cells, until the crush state is left, and its direction.</summary>
    public Point? m_selectedPiece, m_targetPiece;
    public Point m_moveDirection = new(0, 0);

    /// <summary>This swap has planned a special piece; the rival's mode lets the mover go on then.</summary>
    public bool haveManualSpecialCrush;

    public bool isHaveManualSpecialCrush() => haveManualSpecialCrush;

    /// <summary>Swaps the piece of a cell with its neighbour. The board changes at once, the turn goes on 0.1 s later.</summary>
    public void exchangePiece(int x, int y, Point direction, bool useStep)
    {
        MoveHelper.endHint();
        resizeTouchedPiece();
        if (getGrid(x, y)?.getHighestPiece() is not { moveable: true, m_piece: { } } piece1) return;
        if (getGrid(x + direction.x, y + direction.y)?.getHighestPiece() is not { moveable: true, m_piece: { } } piece2) return;

        // Not before: after one that is refused the hint comes back.
        MoveHelper.resetPiece();
        playSwitchTwoPiecesAnimation(piece1.m_piece, piece2.m_piece, false);
        switchTwoPieces(piece1, piece2);
        saveSwitchedPieceStatus(x, y, direction);
        // Nothing that cancels the animation may leave the move without its judgement: the wait belongs to the level.
        Tween.Delay(main, Constants.pieceMoveTime, () => endSwap(useStep));

        haveManualSpecialCrush = false;
        getMatchResult();
        chocManager.clearVars();
        comboManager.resetCombo();
        touchLock = true;
        bool specials = Common.isStringASpecial(piece1.name) && Common.isStringASpecial(piece2.name);
        AudioMain.Singleton.eventInit(specials ? Sounds.Special : Sounds.Swap);
    }

    private void endSwap(bool useStep)
    {
        foreach (var cell in new[] { m_selectedPiece, m_targetPiece })
            if (cell != null && m_grids[cell.x, cell.y].middlePiece?.m_piece is { } piece) piece.Scale = Vector3.One;

        if (useStep && checkNeedToCrush())
        {
            targetManager.useStep(1);
            conveyorManager.unlockConveyor();
            resetAllStates(false);
        }
        MainState_CheckAndCrush.Instance().haveCrushed = false;
        main.GetFSM().ChangeState(MainState_CheckAndCrush.Instance());
    }

    public void playSwitchTwoPiecesAnimation(Node from, Node to, bool back)
    {
        const float time = Constants.pieceMoveTime;
        Tween.Cancel(from);
        Tween.Cancel(to);
        var (start, end) = (from.Position, to.Position);
        // The moved piece passes over the other one, and back under it.
        from.Position = start with { Z = end.Z + (back ? 0.01f : -0.01f) };
        Tween.Move(from, end, time, Ease.OutSine);
        Tween.Move(to, start, time, Ease.OutSine);
        Tween.Scale(from, back ? Vector3.One : new(1.4f, 1.4f, 1), time, back ? Ease.OutQuad : Ease.OutSine);
        Tween.Scale(to, back ? Vector3.One : new(0.95f, 0.95f, 1), time, back ? Ease.OutQuad : Ease.OutSine);
    }

    public void switchTwoPieces(BasePiece piece1, BasePiece piece2)
    {
        m_grids[piece1.x, piece1.y].middlePiece = piece2;
        m_grids[piece2.x, piece2.y].middlePiece = piece1;
        (piece1.x, piece1.y, piece2.x, piece2.y) = (piece2.x, piece2.y, piece1.x, piece1.y);
        piece1.refreshComponent();
        piece2.refreshComponent();
    }

    public void saveSwitchedPieceStatus(int x, int y, Point direction)
    {
        m_selectedPiece = new(x, y);
        m_targetPiece = m_selectedPiece + direction;
        m_moveDirection = direction;
    }

    /// <summary>Swaps the saved pair back, with its animation.</summary>
    public void changebackPiece()
    {
        if (getSwappedPieces() is ({ m_piece: { } from } piece1, { m_piece: { } to } piece2))
        {
            playSwitchTwoPiecesAnimation(from, to, true);
            switchTwoPieces(piece1, piece2);
            AudioMain.Singleton.eventInit(BackSound);
        }
        cleanSavedSwitchPiece();
    }

    public void cleanSavedSwitchPiece() => m_selectedPiece = m_targetPiece = null;

    /// <summary>The middle pieces that now stand in the cells of the saved swap.</summary>
    private (BasePiece? from, BasePiece? to) getSwappedPieces() => m_selectedPiece == null || m_targetPiece == null ? default
        : (m_grids[m_selectedPiece.x, m_selectedPiece.y].middlePiece, m_grids[m_targetPiece.x, m_targetPiece.y].middlePiece);

    public void logOperation()
    {
        if (m_selectedPiece != null) OperationLogger.Singleton.LogOperation(m_selectedPiece, m_moveDirection);
    }
}
