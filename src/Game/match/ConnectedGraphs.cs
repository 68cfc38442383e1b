namespace ClientCore;

/// <summary>Finds the group of equal pieces around a cell and the name of its shape.</summary>
/// <remarks>
/// "3" is a plain match; "4V" (a row of four), "4H" (a column of four), "5", "5T", "5L" and "4Q" (a square) make specials.
/// A single search looks to all sides of its cell. A scan comes from the lower left and looks up and to the right only.
/// </remarks>
public sealed partial class ConnectedGraphs
{
    private const int Left = 0, Up = 1, Right = 2, Down = 3;

    private static readonly Cell[] DirectionOffset = Cell.Sides;

    private readonly List<Cell> _graph = [];
    private readonly List<Cell>[] _lines = new List<Cell>[2];
    private readonly Grid[,] _grids = GridManager.Instance().m_grids;
    private Cell _origin;
    private Cell _crossPosition = new(-1, -1);
    private readonly bool _isSingle;

    /// <summary>The shape; empty when nothing matches.</summary>
    public string shape = "";

    public ConnectedGraphs(int x, int y, bool single)
    {
        _isSingle = single;
        _origin = new(x, y);
        putToGraph(_origin);
        getLines();
        find();
    }

    /// <summary>The cells of the group; the first one is where the search began.</summary>
    public List<Cell> getGraph() => _graph;

    /// <summary>Where a special belongs when no swap decides it; x is -1 when the shape leaves it open.</summary>
    public Cell getCrossPosition() => _crossPosition;

    private void putToGraph(Cell cell)
    {
        if (!_graph.Contains(cell)) _graph.Add(cell);
    }

    private void putLineToGraph(List<Cell> line) => line.ForEach(putToGraph);

    /// <summary>Does the piece of a cell count as the same as that of the origin?</summary>
    private bool isPieceNormalAndSame(Cell cell)
    {
        if (cell.x < 0 || cell.y < 0 || cell.x >= _grids.GetLength(0) || cell.y >= _grids.GetLength(1)) return false;
        if (cell == _origin) return true;
        var grid = _grids[cell.x, cell.y];
        if (grid.getHighestPiece() is not { isCrushing: false, Type: not -1 } piece) return false;
        if (piece.Type != _grids[_origin.x, _origin.y].getHighestPiece()?.Type) return false;
        return piece.canMatch && grid.middlePiece is NormalPiece and not Bomb or Chess;
    }

    /// <summary>The equal cells from a start in one direction, the start first.</summary>
    private List<Cell> findLineForDirection(Cell start, int direction)
    {
        List<Cell> line = [];
        for (var cell = start; isPieceNormalAndSame(cell); cell += DirectionOffset[direction]) line.Add(cell);
        return line;
    }

    private void getLines()
    {
        if (!_isSingle)
        {
            _lines[0] = findLineForDirection(_origin, Up);
            _lines[1] = findLineForDirection(_origin, Right);
            return;
        }
        _lines[0] = [.. findLineForDirection(_origin, Left), .. findLineForDirection(_origin, Right).Skip(1)];
        _lines[1] = [.. findLineForDirection(_origin, Up), .. findLineForDirection(_origin, Down).Skip(1)];
        fixOrigin();
    }

    /// <summary>Squares are looked for from their lower left cell.</summary>
    private void fixOrigin()
    {
        foreach (var line in _lines)
            foreach (var cell in line)
                if (cell.x < _origin.x || (cell.x == _origin.x && cell.y <= _origin.y)) _origin = cell;
    }
}
