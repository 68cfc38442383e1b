namespace ClientCore;

/// <summary>Swapping with two taps: the first one selects a piece, the second one its neighbour.</summary>
public sealed partial class GridManager
{
    /// <summary>The piece that a tap has selected.</summary>
    public BasePiece? pieceTouched;

    /// <summary>Selects a piece, lets go of the selected one, or swaps it with this neighbour.</summary>
    public void playPieceSelectedAnimation(BasePiece? piece)
    {
        if (touchExchange(piece)) return;
        var before = pieceTouched;
        resizeTouchedPiece();
        if (piece is not { moveable: true, m_piece: { } node } || piece == before) return;
        pieceTouched = piece;
        Tween.Scale(node, new(1.3f, 1.3f, 1), 0.4f, Ease.OutQuad);
    }

    public bool touchExchange(BasePiece? piece)
    {
        if (piece == null || pieceTouched is not { } selected || selected == piece) return false;
        Point direction = new(selected.x - piece.x, selected.y - piece.y);
        if (Math.Abs(direction.x) + Math.Abs(direction.y) > 1) return false;
        exchangePiece(piece.x, piece.y, direction, true);
        return true;
    }

    /// <summary>
    /// Ends the selection and every pulse, and gives the pieces their own size again: in no more time than a swap takes,
    /// or they would hang in the air when others begin to fall.
    /// </summary>
    public void resizeTouchedPiece()
    {
        if (pieceTouched?.m_piece is { } selected)
        {
            // It may still be growing.
            Tween.Cancel(selected);
            Tween.Scale(selected, Vector3.One, Constants.pieceMoveTime, Ease.OutQuad);
        }
        pieceTouched = null;
        foreach (var grid in m_grids)
        {
            // What falls or leaves is on its way for good; the others go back to their cells.
            if (grid.middlePiece is not { isCrushing: false, isLanded: true, hp: > 0, m_piece: { } node } piece) continue;
            if (!piece.isTweening() && node.Scale.X <= 1) continue;
            Tween.Cancel(node);
            piece.setPosition(piece.x, piece.y);
            node.Angle = 0;
            Tween.Scale(node, Vector3.One, Constants.pieceMoveTime, Ease.OutQuad);
        }
    }
}
