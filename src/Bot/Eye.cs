namespace Bot;

/// <summary>Tells what a move is worth, by what it reaches at once.</summary>
public sealed partial class Eye
{
    private const double Wanted = 4, Taken = 8, Breaks = 1, Fruit = 0.5, BombWorth = 25, FishWorth = 6, Deep = 2;
    private const int Slope = 16;

    private static readonly Dictionary<string, double> Made = new()
    {
        ["4H"] = 20,
        ["4V"] = 20,
        ["4Q"] = 14,
        ["5L"] = 28,
        ["5T"] = 28,
        ["5"] = 60,
    };

    private readonly HashSet<Grid> _hit = [];

    /// <summary>What specials do somewhere else.</summary>
    private double _more;

    private static GridManager Board => GridManager.Instance();

    public double Value(Move move)
    {
        _more = 0;
        if (move.Shape == "pair") Join(move);
        else foreach (var cell in move.Group) Hit(cell == move.To ? At(move.From) : At(cell), At(cell));

        // A special pays only when steps are left to set it off.
        double value = Made.GetValueOrDefault(move.Shape) * Math.Min(1, (Board.targetManager.getStep() - 1) / 4.0) + _more;
        value += _hit.Sum(Under) + Honey();
        foreach (var beside in _hit.SelectMany(Beside).Distinct().Where(beside => !_hit.Contains(beside))) value += Opens(beside);
        value += Sinks(At(move.From), At(move.To)) + Sinks(At(move.To), At(move.From));
        Wash();
        // The board may be gone before the next look.
        _hit.Clear();
        // What falls deep moves much, and brings more.
        return value + (8 - move.Group.Min(cell => cell.y)) * Deep;
    }

    private static Grid At(Cell cell) => Board.m_grids[cell.x, cell.y];

    /// <summary>A piece goes in a cell; a special takes what its blast reaches along, other specials included.</summary>
    private void Hit(Grid from, Grid cell)
    {
        if (!_hit.Add(cell)) return;
        switch (from.topPiece == null ? from.middlePiece : null)
        {
            case Striped striped: Take(grid => striped.m_vertical ? grid.x == cell.x : grid.y == cell.y); break;
            case Wrapped: Take(grid => Distance(grid, cell) <= 1); break;
            case XShape: Take(grid => Math.Abs(grid.x - cell.x) == Math.Abs(grid.y - cell.y)); break;
            case Bomb: _more += BombWorth; break;
            case Fish: _more += FishWorth; break;
        }
    }

    private void Join(Move move)
    {
        var (from, to) = (At(move.From), At(move.To));
        string[] names = [from.middlePiece!.name, to.middlePiece!.name];
        _hit.UnionWith([from, to]);
        bool all = !names.Contains("normal") && (names.Contains("bomb") || names.Contains("coloring"));
        if (all) Take(_ => true);
        else if (names.Contains("coloring"))
        {
            var (paint, fruit) = from.middlePiece is Coloring ? (from, to) : (to, from);
            Paint(paint.middlePiece!, fruit.middlePiece!);
        }
        else if (names.Contains("bomb"))
        {
            string? colour = from.middlePiece is Bomb ? to.middlePiece.pieceColor : from.middlePiece.pieceColor;
            Take(grid => grid.middlePiece?.pieceColor == colour);
        }
        int reach = names.Contains("wrapped") ? 1 : 0;
        if (names.Contains("striped")) Take(grid => Math.Abs(grid.x - to.x) <= reach || Math.Abs(grid.y - to.y) <= reach);
        else if (reach > 0) Take(grid => Distance(grid, to) <= 2);
    }

    private void Take(Func<Grid, bool> reached)
    {
        foreach (var grid in Board.Columns())
            if (grid.enabled && reached(grid)) Hit(grid, grid);
    }

    private static int Distance(Grid a, Grid b) => Math.Max(Math.Abs(a.x - b.x), Math.Abs(a.y - b.y));

    /// <summary>The piece of a cell that is hit, and what lies below it.</summary>
    private static double Under(Grid grid)
    {
        double value = grid.getHighestPiece() is { } piece ? Worth(piece, piece.isObstacle ? Breaks : Fruit) : 0;
        if (grid.bottomPiece is BaseObstacle floor and not ClientCore.Stream)
            value += floor is Ice && Board.level.m_TargetType == TARGET_TYPE.HIDDEN ? Wanted * 2 : Worth(floor, Breaks * 2);
        if (grid.jamPiece is { } jam) value += Worth(jam, Breaks);
        // An acorn sinks when something below it goes.
        for (int y = grid.y + 1; y < Board.level.getRow(); y++)
            if (Board.m_grids[grid.x, y].middlePiece is Collect) value += Wanted;
        return value;
    }

    /// <summary>What is hit on honey spreads it: in a duel even that of the rival, where none of one's own is in reach.</summary>
    private double Honey()
    {
        if (Board.level.m_TargetType is not (TARGET_TYPE.STREAM or TARGET_TYPE.BATTLE)) return 0;
        if (_hit.Any(grid => grid.haveStream() == 0))
            return _hit.Sum(grid => grid.haveStream() switch { -1 => Wanted, 1 => Taken, _ => 0 });
        return _hit.Any(grid => grid.haveStream() == 1) ? -Wanted * _hit.Count(grid => grid.haveStream() == -1) : 0;
    }

    /// <summary>What it helps an acorn to be moved there.</summary>
    private static double Sinks(Grid from, Grid to) => from.middlePiece is Collect ? Wanted * (Way(from) - Way(to)) : 0;

    /// <summary>How many cells an acorn has to fall until it leaves the board; many where it would lie on a slope.</summary>
    private static int Way(Grid grid)
    {
        for (int cells = 0; cells < Slope; cells++)
        {
            var exit = grid.dropCheckPositions[1];
            if ((grid.isPortalIn ? Board.getGrid(exit.x, exit.y) : Board.getGrid(grid.x, grid.y - 1)) is { } next) grid = next;
            else return grid.bottomBlank.Contains(true) ? Slope : cells;
        }
        return Slope;
    }

    /// <summary>An obstacle that opens when something beside it is matched.</summary>
    private static double Opens(Grid grid) => grid.getHighestPiece() switch
    {
        BaseObstacle piece and not (ClientCore.Lock or Cake) => Worth(piece, Breaks),
        _ => 0,
    };

    private static double Worth(BasePiece piece, double least) =>
        Goals.Need(LevelGoals.KindOf(piece)) is > 0 and var need ? Wanted * need * (piece.isObstacle ? 2 : 1) : least;

    private static IEnumerable<Grid> Beside(Grid grid) =>
        Constants.direction_offset.Select(step => Board.getGrid(grid.x + step.x, grid.y + step.y)).OfType<Grid>();
}
