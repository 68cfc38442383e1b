namespace ClientCore;

/// <summary>A colouring piece with a fruit or another special, and the fish.</summary>
public sealed partial class SpecialCombian
{
    private void findSingleColoring()
    {
        if (_specialType1 + _specialType2 != "coloring") return;
        var (coloring, partner) = split("coloring");
        ((Coloring)coloring).searchColor = partner.pieceColor!;
        coloring.onCrush("normal");
    }

    private void findDoubleColoring()
    {
        if (!isPair("coloring", "coloring")) return;
        sendEventAllCrush(getStreamType(_piece1, _piece2));
        score(Constants.score_combian_coloring_coloring);
    }

    /// <summary>Plays the bomb for the partner's colour and, where it is another one, for its own too.</summary>
    private void findColoringCombian()
    {
        Action<BasePiece, BasePiece>? spread = null;
        int value = 0;
        if (isPair("coloring", "striped")) (spread, value) = (sendEventBombStriped, Constants.score_combian_striped_coloring);
        if (isPair("coloring", "wrapped")) (spread, value) = (sendEventBombWrapped, Constants.score_combian_wrapped_coloring);
        if (isPair("coloring", "xshape")) (spread, value) = (sendEventBombXshape, Constants.score_combian_xshape_coloring);
        if (isPair("coloring", "fish")) (spread, value) = (sendEventBombFish, Constants.score_combian_fish_coloring);
        if (spread == null) return;

        var (coloring, partner) = split("coloring");
        bool twoColors = coloring.pieceColor != partner.pieceColor;
        // The first colour waits for the flights to the second one, too.
        if (twoColors) _arrival = SendEvent.LastArrival(new(coloring.x, coloring.y), [.. Board.Columns()
            .Where(grid => grid.getMiddlePieceColor() == coloring.pieceColor).Select(grid => new Cell(grid.x, grid.y))]);
        spread(coloring, partner);
        if (twoColors)
        {
            partner.onColoring(coloring.pieceColor!);
            // A fish is on its way already, and keeps its look.
            partner.pieceColor = coloring.pieceColor;
            spread(coloring, partner);
        }
        score(value);
    }

    private void findCombianFish()
    {
        if (isPair("fish", "fish"))
        {
            var (color, x, y) = (_piece1.pieceColor, _piece2.x, _piece2.y);
            crushBoth("Special");
            if (PieceCreater.createPieceByConfigName(color + "_fish", x, y) is { } third)
            {
                third.isHoldGrid = true;
                third.onCrush("Special");
            }
            score(Constants.score_combian_fish_fish);
        }
        if (Constants.fish_combian_special_pieces.FirstOrDefault(kind => isPair("fish", kind)) is { } partner) flyWith(partner);
    }

    /// <summary>The moved piece becomes a fish that carries the other special to its target.</summary>
    private void flyWith(string kind)
    {
        var (fish, partner) = split("fish");
        bool vertical = partner is Striped { m_vertical: true };
        _piece1.noEffect = true;
        _piece1.needSecondEffect = false;
        _piece1.onCrush("Special");
        if (kind == "striped") ((Fish)fish).removeEffect();

        var grid = _piece2.getGrid();
        _piece2.ToSpecial($"{_piece2.pieceColor}_{kind}_fish_{(vertical ? 'v' : 'h')}");
        _piece2 = grid.middlePiece!;
        score(kind switch
        {
            "striped" => Constants.score_combian_fish_striped,
            "wrapped" => Constants.score_combian_fish_wrapped,
            _ => Constants.score_combian_fish_xshape,
        });
        _piece2.onCrush("Special");
    }
}
