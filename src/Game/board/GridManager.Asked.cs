namespace ClientCore;

/// <summary>What the finger asks for while the board still comes to rest happens as it was meant, or not at all.</summary>
public sealed partial class GridManager
{
    // With the direction (0, 0) a tapped piece, which is its own neighbour here.
    private (BasePiece piece, BasePiece neighbour, Point direction)? _asked;

    /// <summary>
    /// Selects a piece, or swaps it with the neighbour that was tapped before: at once, or as soon as the board is free.
    /// </summary>
    public void askTap(int x, int y)
    {
        // He taps on: what waits, or has happened, stays as it is.
        if (Pointer.IsSecond || _asked is var (last, _, _) && resting(x, y) == last) return;
        ask(x, y, wayToTapped(x, y));
    }

    /// <summary>Swaps a piece with its neighbour: at once, or as soon as the board is free.</summary>
    public void ask(int x, int y, Point direction)
    {
        _asked = resting(x, y) is { } piece && resting(x + direction.x, y + direction.y) is { } neighbour
            ? (piece, neighbour, direction)
            : null;
        if (touchLock) return;
        if (_asked is null)
        {
            // Off the board there is nobody to swap with: that ends a hint and a selection like any swap that is refused.
            MoveHelper.endHint();
            resizeTouchedPiece();
        }
        doAsked();
    }

    /// <summary>The board is free: what was asked for happens if both pieces still lie side by side.</summary>
    public void doAsked()
    {
        if (_asked is not var (piece, neighbour, direction)) return;
        _asked = null;
        if (itemLock || resting(piece.x, piece.y) != piece
            || resting(piece.x + direction.x, piece.y + direction.y) != neighbour) return;
        if (!TutorialMain.pieceCheck(piece.x, piece.y, direction)) return;
        // Only now: whoever taps on while everything falls has taken nothing yet. A tap beside the board means something else.
        if (Pointer.Hit(Pointer.Screen)?.Get<PieceTouch>() is not null) Pointer.TakeTap();
        if (direction is { x: 0, y: 0 }) playPieceSelectedAnimation(piece);
        else exchangePiece(piece.x, piece.y, direction, true);
    }

    /// <summary>The level is over, or another board comes.</summary>
    public void forgetAsked() => _asked = null;

    /// <summary>The board has changed: a swap was meant for what was there before, but a tapped fruit stays one.</summary>
    private void forgetSwap()
    {
        if (_asked is { direction: not { x: 0, y: 0 } }) _asked = null;
    }

    /// <summary>The way to the neighbour whose tap still waits for the board, or (0, 0).</summary>
    private Point wayToTapped(int x, int y)
    {
        if (_asked is not ({ moveable: true } first, _, { x: 0, y: 0 }) || resting(first.x, first.y) != first) return new(0, 0);
        Point way = new(first.x - x, first.y - y);
        return Math.Abs(way.x) + Math.Abs(way.y) == 1 ? way : new(0, 0);
    }

    private BasePiece? resting(int x, int y) =>
        getGrid(x, y)?.getHighestPiece() is { isLanded: true, isCrushing: false } piece ? piece : null;
}
