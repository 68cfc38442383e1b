/*
 * Carries out swaps of two specials that are each striped, wrapped or xshape. goSpecialCrush tries
 * the find methods in turn, and each returns at once unless isPair recognises its two kinds. They
 * work on _piece1 and _piece2, which getSpecialTypes has to set first, and centre the blast on the
 * second. silence comes before any crush, since the pair has one joint effect. Two wrapped pieces,
 * or a wrapped one with an xshape, go off twice, the second time through the delayed list of
 * SpecialPiece.
 */
namespace ClientCore;

/// <summary>Striped, wrapped and x-shaped pieces with each other.</summary>
public sealed partial class SpecialCombian
{
    private static readonly Cell[] Around = [new(-1, 0), new(0, 1), new(1, 0), new(0, -1), new(0, 0)];

    /// <summary>A cross.</summary>
    private void findTwoStriped()
    {
        if (!isPair("striped", "striped")) return;
        // The two always end up with opposite directions: swapped within a row, the first gets
        // false and the second true; swapped within a column, the reverse.
        bool sameRow = _piece1.y == _piece2.y;
        ((Striped)_piece1).m_vertical = !sameRow;
        ((Striped)_piece2).m_vertical = sameRow;
        silence();
        Striped.fireCross(_piece2.x, _piece2.y);
        score(Constants.score_combian_striped_striped, hasBossRule: true);
    }

    /// <summary>A star of eight beams.</summary>
    private void findStripedXshape()
    {
        if (!isPair("striped", "xshape")) return;
        silence();
        var (x, y) = (_piece2.x, _piece2.y);
        int color = Common.getPieceTypeByColor(_piece2.pieceColor!);
        SendEvent.sendEventToColumn(x, y, "Striped", null);
        SendEvent.sendEventToRow(x, y, "Striped", null);
        XShape.fire(x, y, _piece2.pieceColor!);
        crushBoth("normal");
        // No boss rule for pairs with an xshape: BossFactors has no entry for that kind, so the
        // lookup in score would throw.
        score(Constants.score_combian_striped_xshape);
        foreach (bool vertical in new[] { true, false })
            EffectManager.playStripedEffect(Common.getPiecePosition(x, y), vertical, color, null);
    }

    /// <summary>A cross three cells wide.</summary>
    private void findStripedWrapped()
    {
        if (!isPair("striped", "wrapped")) return;
        silence();
        int stream = getStreamType(_piece1, _piece2);
        // At the edge of the board getGrid may give null, and such cells are skipped.
        for (int x = _piece2.x - 1; x <= _piece2.x + 1; x++)
            for (int y = _piece2.y - 1; y <= _piece2.y + 1; y++)
                Board.getGrid(x, y)?.createStream(stream);
        sendEventStripedColumnAndRow(true, _piece2);
        sendEventStripedColumnAndRow(false, _piece2);
        EffectManager.playWrappedEffect(Common.getPiecePosition(_piece2.x, _piece2.y));
        crushBoth("normal");
        score(Constants.score_combian_striped_wrapped, hasBossRule: true);
    }

    /// <summary>Three lines side by side through the cell of a piece.</summary>
    public void sendEventStripedColumnAndRow(bool vertical, BasePiece to)
    {
        const int size = EditorModelLevel.Size;
        int color = Common.getPieceTypeByColor(to.pieceColor!);
        for (int offset = -1; offset <= 1; offset++)
        {
            var start = vertical ? new Cell(to.x + offset, to.y) : new Cell(to.x, to.y + offset);
            // Lines off the board are left out: at x = 0 a vertical call tries columns -1, 0 and
            // 1, and fires two.
            if (start is { x: >= 0 and < size, y: >= 0 and < size }) Striped.fire(start.x, start.y, vertical, color);
        }
    }

    /// <summary>A square and both diagonals, twice.</summary>
    private void findWrappedXshape()
    {
        if (!isPair("wrapped", "xshape")) return;
        silence();
        // The delayed action needs this local, because the field _piece2 is overwritten when the
        // next pair is looked at.
        var piece = _piece2;
        piece.isCrushing = true;
        sendEventWrappedXshape(piece);
        piece.isCrushing = false;
        _piece1.onCrush("Special");
        SpecialPiece.addDelayedSpecialPiece(piece, () =>
        {
            piece.isCrushing = false;
            piece.onCrush("Special");
            sendEventWrappedXshape(piece);
        });
        score(Constants.score_combian_xshape_wrapped);
    }

    /// <summary>
    /// Position and honey are read at each call, so the second blast starts from wherever the piece
    /// is by then.
    /// </summary>
    public void sendEventWrappedXshape(BasePiece to)
    {
        XShape.fire(to.x, to.y, to.pieceColor!);
        SendEvent.sendEventToRound(to.x, to.y, 1, "Wrapped", to.pieceColor!, to.getGrid().haveStream());
        EffectManager.playWrappedEffect(Common.getPiecePosition(to.x, to.y));
    }

    /// <summary>A square of five by five, twice.</summary>
    private void findDoubleWrapped()
    {
        if (!isPair("wrapped", "wrapped")) return;
        silence();
        var piece = (Wrapped)_piece2;
        piece.isCrushing = true;
        blast(getStreamType(_piece1, _piece2));
        piece.isCrushing = false;
        _piece1.onCrush("normal");
        piece.showWaiting();
        // The action only blasts; crushDelayedPieces itself crushes the piece afterwards.
        SpecialPiece.addDelayedSpecialPiece(piece, () => blast(piece.getGrid().haveStream()));
        score(Constants.score_combian_wrapped_wrapped, hasBossRule: true);

        void blast(int stream)
        {
            // A reach of 2 gives 2 + 1 + 2 = 5 cells a side.
            SendEvent.sendEventToRound(piece.x, piece.y, 2, "Wrapped", piece.pieceColor!, stream);
            EffectManager.playDoubleWrappedEffect(Common.getPiecePosition(piece.x, piece.y));
        }
    }

    /// <summary>Diagonals through the cell and its four neighbours.</summary>
    private void findXshapeXshape()
    {
        if (!isPair("xshape", "xshape")) return;
        silence();
        var (x, y) = (_piece2.x, _piece2.y);
        foreach (var offset in Around) XShape.fire(x + offset.x, y + offset.y, _piece2.pieceColor!);
        crushBoth("Special");
        score(Constants.score_combian_xshape_xshape);
    }
}
