namespace ClientCore;

/// <summary>What the finger asks for while the board still comes to rest happens as it was meant, or not at all.</summary>
public sealed partial class GridManager
{
    private (BasePiece piece, BasePiece neighbour, Point direction)? asked;

    /// <summary>Swaps a piece with its neighbour, or selects it for (0, 0): at once, or as soon as the board is free.</summary>
    public void ask(int x, int y, Point direction)
    {
        bool isTap = direction is { x: 0, y: 0 };
        if (isTap && Pointer.IsSecond) return;
        if (isTap && asked is var (first, _, way))
        {
            // He taps on: what waits stays as it is.
            if (resting(x, y) == first) return;
            // Two taps swap neighbours, also when the first has selected nothing yet.
            var back = new Cell(first.x - x, first.y - y);
            if (way is { x: 0, y: 0 } && Cell.Sides.Contains(back) && resting(first.x, first.y) == first)
                direction = new(back.x, back.y);
        }
        asked = resting(x, y) is { } piece && resting(x + direction.x, y + direction.y) is { } neighbour
            ? (piece, neighbour, direction)
            : null;
        if (!touchLock) doAsked();
    }

    /// <summary>The board is free: what was asked for happens if both pieces still lie side by side.</summary>
    public void doAsked()
    {
        if (asked is not var (piece, neighbour, direction)) return;
        asked = null;
        if (itemLock || resting(piece.x, piece.y) != piece
            || resting(piece.x + direction.x, piece.y + direction.y) != neighbour) return;
        if (!TutorialMain.pieceCheck(piece.x, piece.y, direction)) return;
        // Only now: whoever taps on while everything falls has not taken anything yet.
        bool isFirst = Pointer.TakeTap();
        if (direction is not { x: 0, y: 0 }) exchangePiece(piece.x, piece.y, direction, true);
        else if (isFirst) playPieceSelectedAnimation(piece);
    }

    /// <summary>The level is over, or another board comes.</summary>
    public void forgetAsked() => asked = null;

    /// <summary>The board has changed: a swap was meant for what was there before, but a tapped fruit stays one.</summary>
    private void forgetSwap()
    {
        if (asked is { direction: not { x: 0, y: 0 } }) asked = null;
    }

    private BasePiece? resting(int x, int y) =>
        getGrid(x, y)?.getHighestPiece() is { isLanded: true, isCrushing: false } piece ? piece : null;
}
