namespace ClientCore;

/// <summary>Lets chocolate grow when a turn has left it alone.</summary>
public sealed class ChocManager
{
    // How the effect of growing is turned: to the left, up, to the right, down.
    private static readonly Vector3[] AnimationDirection = [new(0, 180, 0), new(0, 0, 90), Vector3.Zero, new(0, 0, 270)];

    /// <summary>Both colours grow at once, the dark one first.</summary>
    public static readonly TurnRule Growth =
        new(TurnMoment.Grow, () => Board.chocManager.checkBlackChoc() | Board.chocManager.checkWhiteChoc() ? 40 : null);

    private readonly bool _haveBlockChoc, _haveWhiteChoc;

    /// <summary>That colour was hit in this turn, or has grown.</summary>
    public bool haveBlackChocCrushed, haveWhiteChocCrushed;

    /// <summary>Where the dark one grows in this turn: the white one looks for another place.</summary>
    private Grid? _taken;

    private static GridManager Board => GridManager.Instance();

    public ChocManager()
    {
        _haveBlockChoc = isInLevel("blackchoc");
        _haveWhiteChoc = isInLevel("whitechoc_1") || isInLevel("whitechoc_2");
    }

    private static bool isInLevel(string name) =>
        Enumerable.Range(0, Board.level.getColumn())
            .Any(x => Enumerable.Range(0, Board.level.getRow())
                .Any(y => Board.level.getPieceForLayer(EditorModelLevel.Middle, x, y) == name));

    /// <summary>A new turn begins.</summary>
    public void clearVars()
    {
        haveBlackChocCrushed = haveWhiteChocCrushed = false;
        _taken = null;
    }

    /// <summary>A tool was used: that is no turn, and nothing grows after it.</summary>
    public void keepStill() => haveBlackChocCrushed = haveWhiteChocCrushed = true;

    /// <summary>Takes a neighbour of the dark chocolate; true when there is some that was left alone.</summary>
    public bool checkBlackChoc()
    {
        if (!_haveBlockChoc || haveBlackChocCrushed) return false;
        haveBlackChocCrushed = true;
        var cells = find("blackchoc");
        spread(cells, "blackchoc", EffectManager.playChocolateSplitEffect);
        return cells.Count > 0;
    }

    /// <summary>Takes a neighbour of the white chocolate, and makes one thin piece thicker.</summary>
    public bool checkWhiteChoc()
    {
        if (!_haveWhiteChoc || haveWhiteChocCrushed) return false;
        haveWhiteChocCrushed = true;
        var cells = find("whitechoc");
        spread(cells, "whitechoc_1", EffectManager.playWhitechocSplitEffect);

        var thin = cells.FindAll(grid => grid.middlePiece is Whitechoc { hp: 1 });
        if (thin.Count == 0) return cells.Count > 0;
        var grown = (Whitechoc)thin[ToolsFunctions.GetRandom(0, thin.Count)].middlePiece!;
        grown.hp = 2;
        grown.refreshPiece();
        return true;
    }

    private static List<Grid> find(string name) => [.. Board.Columns().Where(grid => grid.getHighestPiece()?.name == name)];

    private void spread(List<Grid> cells, string name, Action<Vector3, Vector3, Action> playSplit)
    {
        var targets = getNormalGrids(cells, false);
        if (targets.Count == 0) targets = getNormalGrids(cells, true);
        if (targets.Count == 0) return;

        var (target, direction) = choose(targets);
        _taken = target;
        var offset = Constants.direction_offset[direction];
        playSplit(Common.getPiecePosition(target.x - offset.x, target.y - offset.y), AnimationDirection[direction], () =>
        {
            if (target.middlePiece is { isCrushing: false } taken) taken.ToSpecial(name);
        });
    }

    /// <summary>Neighbours that hold a fruit, or else a special, each with the direction in which it was found first.</summary>
    private List<(Grid grid, int direction)> getNormalGrids(List<Grid> cells, bool isSpecial)
    {
        List<(Grid grid, int direction)> found = [];
        foreach (var cell in cells)
            for (int i = 0; i < 4; i++)
            {
                var offset = Constants.direction_offset[i];
                if (Board.getGrid(cell.x + offset.x, cell.y + offset.y) is not { } grid
                    || grid == _taken || grid.getHighestPiece() is not { } piece) continue;
                bool fits = isSpecial ? Common.isStringASpecial(piece.name) : piece.name == "normal";
                if (fits && !found.Exists(known => known.grid == grid)) found.Add((grid, i));
            }
        return found;
    }

    /// <summary>The first ones are taken more often.</summary>
    private static T choose<T>(List<T> list)
    {
        int chosen = 0;
        while (ToolsFunctions.GetRandom(0, list.Count) > chosen) chosen++;
        return list[chosen];
    }
}
