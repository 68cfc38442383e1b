namespace ClientCore;

/// <summary>Two specials swapped with each other, or a bomb with a fruit: finds out what the pair does together.</summary>
public sealed partial class SpecialCombian
{
    /// <summary>These act on any fruit that they are swapped with.</summary>
    private static readonly string[] WithAnyFruit = ["bomb", "coloring"];

    private static readonly Dictionary<string, float> BossFactors = new()
    { ["striped"] = 1.5f, ["fish"] = 1.5f, ["wrapped"] = 2, ["bomb"] = 2.5f };

    private string _specialType1 = "", _specialType2 = "";
    private int _specialCount;

    /// <summary>The tick by which everything that flies to the fruits of this pair is there.</summary>
    private int _arrival;

    // The piece that was pushed aside, and the one that the player moved: most pairs spread from the cell of the second.
    private BasePiece _piece1 = null!, _piece2 = null!;

    private static GridManager Board => GridManager.Instance();

    /// <summary>Looks at a swapped pair.</summary>
    public void getSpecialTypes(BasePiece? from, BasePiece? to)
    {
        resetVars();
        if (from == null || to == null) return;
        _piece1 = from;
        _piece2 = to;
        if (Common.isStringAObstacle(from.name) || Common.isStringAObstacle(to.name)) return;
        _specialType1 = Common.isStringASpecial(from.name) ? from.name : "";
        _specialType2 = Common.isStringASpecial(to.name) ? to.name : "";
        _specialCount = (_specialType1 != "" ? 1 : 0) + (_specialType2 != "" ? 1 : 0);
        if (_specialCount == 1 && !WithAnyFruit.Contains(_specialType1 + _specialType2)) resetVars();
    }

    public bool haveSpecialInExchange() => _specialCount > 0;

    /// <summary>Sets the pair off: exactly one of these knows it.</summary>
    public void goSpecialCrush()
    {
        composeStream();
        if (_specialCount == 1)
        {
            findSingleBomb();
            findSingleColoring();
        }
        else if (_specialCount == 2)
        {
            findTwoStriped();
            findStripedXshape();
            findStripedWrapped();
            findWrappedXshape();
            findDoubleWrapped();
            findBombCombian();
            findDoubleColoring();
            findCombianFish();
            findColoringCombian();
            findXshapeXshape();
        }
        resetVars();
    }

    public void resetVars()
    {
        _specialCount = _arrival = 0;
        _specialType1 = _specialType2 = "";
    }

    /// <summary>Lays the honey that wins under both cells.</summary>
    public void composeStream()
    {
        int stream = getStreamType(_piece1, _piece2);
        _piece2.getGrid().createStream(stream);
        _piece1.getGrid().createStream(stream);
    }

    /// <summary>The honey that wins under both.</summary>
    public int getStreamType(BasePiece piece1, BasePiece piece2) =>
        Grid.spreadingStream([piece1.getGrid(), piece2.getGrid()]);

    /// <summary>Are these the kinds of the pair, in either order?</summary>
    private bool isPair(string kind, string other) =>
        (_specialType1 == kind && _specialType2 == other) || (_specialType1 == other && _specialType2 == kind);

    /// <summary>The piece of the pair that is of a kind, and the other one; the pushed one first when both are.</summary>
    private (BasePiece piece, BasePiece partner) split(string kind) =>
        _specialType1 == kind ? (_piece1, _piece2) : (_piece2, _piece1);

    /// <summary>Both go without their own effect, since the pair has one together.</summary>
    private void silence()
    {
        foreach (var piece in new[] { _piece1, _piece2 })
        {
            piece.noEffect = true;
            piece.needSecondEffect = false;
        }
    }

    private void crushBoth(string origin)
    {
        _piece1.onCrush(origin);
        _piece2.onCrush(origin);
    }

    /// <summary>One score for the pair; where a boss is fought, each piece brings its own instead.</summary>
    private void score(int value, bool hasBossRule = false)
    {
        var target = Board.targetManager;
        if (!hasBossRule || Board.level.getType() != "boss")
        {
            target.addScore(value, "", "3", $"{_piece2.x}", $"{_piece2.y}");
            return;
        }
        foreach (var (piece, kind) in new[] { (_piece1, _specialType1), (_piece2, _specialType2) })
            target.addScore((int)(piece.specialScore * BossFactors[kind]), piece.pieceColor!, "3", $"{piece.x}", $"{piece.y}");
    }
}
