namespace ClientCore;

/// <summary>
/// The maps of the winter match side by side, with the road that runs through all of them. The board shows nine columns.
/// </summary>
public sealed class WinterLandscape
{
    private const int Size = EditorModelLevel.Size;

    private readonly List<Level> _maps = [];

    public WinterLandscape(Level first)
    {
        for (Level? map = first; map != null; map = after(map)) _maps.Add(map);
        findRoad();
    }

    /// <summary>The road from its beginning at the left; columns count through all maps.</summary>
    public List<Cell> Roads { get; } = [];

    /// <summary>Where the board stands when it shows the last map.</summary>
    public int LastView => (_maps.Count - 1) * Size;

    /// <summary>What the board shows when it begins with a column.</summary>
    public Level View(int column)
    {
        int shift = column % Size;
        Level left = _maps[column / Size], right = _maps[Math.Min(column / Size + 1, _maps.Count - 1)];
        EditorModelLevel from = left.config, to = right.config;
        return new(left.levelname, new EditorModelLevel
        {
            column = Size,
            row = Size,
            leveltype = from.leveltype,
            step = from.step,
            star = from.star,
            piece_setting = from.piece_setting,
            weekly_type = from.weekly_type,
            weekly_next = column < LastView ? right.getIntLevelName() : -1,
            grid = string.Concat(Enumerable.Range(0, Size).Select(y => row(y * Size, from.grid, to.grid))),
            piece = [.. from.piece.Select((layer, i) => new EditorModelPieceLayer
            {
                row = [.. layer.row.Select((line, y) =>
                    new EditorModelPieceRow { col = [.. line.col[shift..], .. to.piece[i].row[y].col[..shift]] })],
            })],
            portType = [.. ports(from, -shift), .. ports(to, Size - shift)],
            portal = [.. portals(from, -shift), .. portals(to, Size - shift)],
        });

        string row(int start, string one, string other) => one[(start + shift)..(start + Size)] + other[start..(start + shift)];
    }

    // A chain that comes back to one of its maps ends there.
    private Level? after(Level map)
    {
        int next = map.getWeeklyNextMap();
        return next > 0 && !_maps.Exists(known => known.getIntLevelName() == next) ? new(next.ToString()) : null;
    }

    private static IEnumerable<EditorModelPort> ports(EditorModelLevel map, int shift) =>
        from port in map.portType
        where isInView(port.postion[1] + shift)
        select new EditorModelPort
        {
            postion = [port.postion[0], port.postion[1] + shift],
            type = port.type,
            pieces = port.pieces,
        };

    private static IEnumerable<EditorModelPortal> portals(EditorModelLevel map, int shift) =>
        from portal in map.portal
        where isInView(portal.in_x + shift) && isInView(portal.out_x + shift)
        select new EditorModelPortal
        {
            in_x = portal.in_x + shift,
            in_y = portal.in_y,
            out_x = portal.out_x + shift,
            out_y = portal.out_y,
            isHidden = portal.isHidden,
        };

    private static bool isInView(int column) => column is >= 0 and < Size;

    private bool isRoad(Cell cell)
    {
        if (cell.x < 0 || cell.x / Size >= _maps.Count) return false;
        Level map = _maps[cell.x / Size];
        int column = cell.x % Size;
        return map.isValid(column, cell.y) && map.getPieceIDForLayer(EditorModelLevel.Bottom, column, cell.y) == PieceIds.Road;
    }

    private static IEnumerable<Cell> beside(Cell cell) => Cell.Sides.Select(side => cell + side);

    // It begins with a cell that has one neighbour only.
    private void findRoad()
    {
        var cells = from x in Enumerable.Range(0, Size) from y in Enumerable.Range(0, Size) select new Cell(x, y);
        Cell? next = cells.Where(cell => isRoad(cell) && beside(cell).Count(isRoad) == 1)
            .Select(cell => (Cell?)cell).FirstOrDefault();
        while (next is { } cell)
        {
            Roads.Add(cell);
            next = beside(cell).Where(other => isRoad(other) && !Roads.Contains(other))
                .Select(other => (Cell?)other).FirstOrDefault();
        }
        if (Roads.Count == 0) ToolsFunctions.LogError($"level {_maps[0].levelname} has no road");
    }
}
