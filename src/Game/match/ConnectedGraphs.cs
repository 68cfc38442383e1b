namespace ClientCore;

/// <summary>Finds the group of equal pieces around a cell and the name of its shape.</summary>
/// <remarks>
/// "3" is a plain match; "4V" (a row of four), "4H" (a column of four), "5", "5T", "5L" and "4Q" (a square) make specials.
/// A single search looks to all sides of its cell. A scan comes from the lower left and looks up and to the right only.
/// </remarks>
public sealed partial class ConnectedGraphs
{
    private const int Left = 0, Up = 1, Right = 2, Down = 3;

    private static readonly Cell[] m_directionOffset = Cell.Sides;

    private readonly List<Cell> m_graph = [];
    private readonly List<Cell>[] m_lines = new List<Cell>[2];
    private readonly Grid[,] grids = GridManager.Instance().m_grids;
    private Cell m_origin;
    private Cell m_crossPosition = new(-1, -1);
    private readonly bool isSingle;

    /// <summary>The shape; empty when nothing matches.</summary>
    public string shape = "";

    public ConnectedGraphs(int x, int y, bool single)
    {
        isSingle = single;
        m_origin = new(x, y);
        putToGraph(m_origin);
        getLines();
        find();
    }

    /// <summary>The cells of the group; the first one is where the search began.</summary>
    public List<Cell> getGraph() => m_graph;

    /// <summary>Where a special belongs when no swap decides it; x is -1 when the shape leaves it open.</summary>
    public Cell getCrossPosition() => m_crossPosition;

    private void putToGraph(Cell cell)
    {
        if (!m_graph.Contains(cell)) m_graph.Add(cell);
    }

    private void putLineToGraph(List<Cell> line) => line.ForEach(putToGraph);

    /// <summary>Does the piece of a cell count as the same as that of the origin?</summary>
    private bool isPieceNormalAndSame(Cell cell)
    {
        if (cell.x < 0 || cell.y < 0 || cell.x >= grids.GetLength(0) || cell.y >= grids.GetLength(1)) return false;
        if (cell == m_origin) return true;
        var grid = grids[cell.x, cell.y];
        if (grid.getHighestPiece() is not { isCrushing: false, Type: not -1 } piece) return false;
        if (piece.Type != grids[m_origin.x, m_origin.y].getHighestPiece()?.Type) return false;
        if (piece is NormalPiece && piece.name != "bomb") return true;
        return piece is { isObstacle: true, canMatch: true } && grid.middlePiece is NormalPiece or Chess;
    }

    /// <summary>The equal cells from a start in one direction, the start first.</summary>
    private List<Cell> findLineForDirection(Cell start, int direction)
    {
        List<Cell> line = [];
        for (var cell = start; isPieceNormalAndSame(cell); cell += m_directionOffset[direction]) line.Add(cell);
        return line;
    }

    private void getLines()
    {
        if (!isSingle)
        {
            m_lines[0] = findLineForDirection(m_origin, Up);
            m_lines[1] = findLineForDirection(m_origin, Right);
            return;
        }
        m_lines[0] = [.. findLineForDirection(m_origin, Left), .. findLineForDirection(m_origin, Right).Skip(1)];
        m_lines[1] = [.. findLineForDirection(m_origin, Up), .. findLineForDirection(m_origin, Down).Skip(1)];
        fixOrigin();
    }

    /// <summary>Squares are looked for from their lower left cell.</summary>
    private void fixOrigin()
    {
        foreach (var line in m_lines)
            foreach (var cell in line)
                if (cell.x < m_origin.x || (cell.x == m_origin.x && cell.y <= m_origin.y)) m_origin = cell;
    }
}
