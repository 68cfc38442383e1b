namespace ClientCore;

/// <summary>The frame round the cells: corners where the outline turns, half edges where it runs on.</summary>
public sealed class GridBorder
{
    // Corner n lies between side n and the next one.
    private static readonly Cell[] Corners = [new(-1, 1), new(1, 1), new(1, -1), new(-1, -1)];
    private static readonly string[] CornerPictures = ["border_t01", "border_t02", "border_t04", "border_t03"];

    // Two halves a side, in the same order; each ends at a corner.
    private static readonly string[] EdgePictures =
        ["border_l07", "border_l08", "border_l01", "border_l02", "border_l03", "border_l04", "border_l05", "border_l06"];

    // The frame's round corners hide those of the cells and of all that lies below the fruit.
    private static readonly Vector3 OverFloors = new(0, 0, -0.75f);

    /// <summary>The pieces of the frame.</summary>
    public readonly List<Node> m_borders = [];

    private Func<int, int, bool> _isCell = level.isValid;

    private static Level level => GridManager.Instance().getLevelConfig();

    public GridBorder() => initBorders();

    public void initBorders()
    {
        _isCell = level.isValid;
        draw(new(0, 0), new(level.getColumn(), level.getRow()));
    }

    /// <summary>While a board moves on, one frame runs round what leaves and what comes.</summary>
    /// <param name="way">Where the part that comes lies, in cells.</param>
    public void joinBorders(Level before, Point way)
    {
        var now = level;
        _isCell = (x, y) => now.isValid(x, y) || before.isValid(x + way.x, y + way.y);
        draw(new(Math.Min(0, -way.x), Math.Min(0, -way.y)),
            new(now.getColumn() + Math.Max(0, -way.x), now.getRow() + Math.Max(0, -way.y)));
    }

    private void draw(Point from, Point to)
    {
        foreach (var border in m_borders) PrefabPoolManager.Singleton.DespawnObject(border, PREFAB_TYPE.PIECE);
        m_borders.Clear();
        for (int y = from.y; y < to.y; y++)
            for (int x = from.x; x < to.x; x++)
                createBoarderForPosition(x, y);
    }

    /// <summary>
    /// Draws what belongs to one place: a cell has outer corners and edges, a hole the corners between its neighbours.
    /// </summary>
    private void createBoarderForPosition(int x, int y)
    {
        Cell cell = new(x, y);
        bool hole = isBlank(cell);
        bool[] taken = new bool[4];
        for (int corner = 0; corner < 4; corner++)
        {
            bool side = isBlank(cell + Cell.Sides[corner]), next = isBlank(cell + Cell.Sides[(corner + 1) % 4]);
            taken[corner] = hole ? !side && !next : side && next && isBlank(cell + Corners[corner]);
            if (taken[corner]) createBoarder(CornerPictures[corner] + (hole ? "_i" : "_o"), cell);
        }
        if (hole) return;
        for (int half = 0; half < 8; half++)
        {
            int corner = (half + 7) / 2 % 4;
            if (taken[corner] || !isBlank(cell + Cell.Sides[half / 2]) || !isBlank(cell + Corners[corner])) continue;
            createBoarder(EdgePictures[half] + "_o", cell);
        }
    }

    private bool isBlank(Cell cell) => !_isCell(cell.x, cell.y);

    private void createBoarder(string name, Cell cell)
    {
        if (PrefabPoolManager.Singleton.SpawnObject(name, PREFAB_TYPE.PIECE, 1) is not { } border) return;
        BoardScene.Place(border, BoardScene.Grids, Common.getGridPosition(cell.x, cell.y) + OverFloors);
        m_borders.Add(border);
    }
}
