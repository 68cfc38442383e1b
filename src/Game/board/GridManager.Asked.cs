namespace ClientCore;

/// <summary>What the finger asks for while the board still comes to rest happens as it was meant, or not at all.</summary>
public sealed partial class GridManager
{
    private (BasePiece piece, BasePiece neighbour, Point direction)? asked;

    /// <summary>Swaps a piece with its neighbour, or selects it for (0, 0): at once, or as soon as the board is free.</summary>
    public void ask(int x, int y, Point direction)
    {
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
        if (direction is not { x: 0, y: 0 }) exchangePiece(piece.x, piece.y, direction, true);
        // Only now: whoever taps on while everything falls has not selected anything yet.
        else if (!Pointer.IsDouble()) playPieceSelectedAnimation(piece);
    }

    /// <summary>Something has changed the board, or the level is over.</summary>
    public void forgetAsked() => asked = null;

    private BasePiece? resting(int x, int y) =>
        getGrid(x, y)?.getHighestPiece() is { isLanded: true, isCrushing: false } piece ? piece : null;
}
