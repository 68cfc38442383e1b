using static ClientCore.EditorModelLevel;

namespace Bot;

// What lies on the board, and what comes in.
public sealed partial class RandomLevel
{
    // Acorns and honey of a rival need a level of their own, and the weekly modes have their own pieces.
    private static readonly string[] Elsewhere = ["collect", "stream_purple", "zs"];

    // Every obstacle of the table, each kind as often as any other, and two sorts of specials.
    private static readonly (int Layer, int[] Ids)[] Things =
    [
        .. TableDB.Singleton.ObstacleTable.Rows
            .Where(row => row.m_ObstacleLayer <= Bottom && !Elsewhere.Any(row.m_ObstaclePath.StartsWith))
            .GroupBy(row => row.m_ObstacleName,
                (_, rows) => (rows.First().m_ObstacleLayer, rows.Select(row => row.m_ID).ToArray())),
        (Middle, [7]), (Middle, [17, 27, 37, 47, 77, 87]),
    ];

    /// <summary>What may come in: also what never moves again once it has landed.</summary>
    private static readonly int[][] Arrivals =
        [.. Things.Where(thing => thing.Layer == Middle).Select(thing => thing.Ids)];

    private void LayPieces()
    {
        var places = Cells();
        foreach (var cell in places) At(Middle, cell) = AnyFruit;
        for (int kinds = _chance.Next(6); kinds > 0; kinds--)
        {
            var (layer, ids) = Any(Things);
            for (int count = _chance.Next(1, 12); count > 0; count--) At(layer, Any(places)) = Any(ids);
        }
        // Only fruit lies below what covers it.
        foreach (var cell in places)
            if (At(Top, cell) != 0 && At(Middle, cell) > 100) At(Middle, cell) = AnyFruit;
    }

    private void OpenWays()
    {
        if (Often(25)) LayBelt();
        if (Often(25)) OpenPortals();
        foreach (var cell in Cells())
        {
            bool isTop = !Enumerable.Range(cell.y + 1, Size).Any(y => IsCell(cell.x, y));
            bool isExit = _level.portal.Exists(portal => portal.out_x == cell.x && portal.out_y == cell.y);
            if (isExit || IsCell(cell.x, cell.y + 1) || !Often(isTop ? 95 : 60)) continue;
            var port = new EditorModelPort { postion = [cell.y, cell.x], type = Often(10) ? 3 : Often(15) ? 2 : 1 };
            if (port.type > 1)
                port.pieces =
                [
                    new(0, AnyFruit, 8),
                    .. Enumerable.Range(0, _chance.Next(1, 4)).Select(_ => new EditorModelPieceItem(0, Any(Any(Arrivals)), 1)),
                ];
            _level.portType.Add(port);
        }
    }

    /// <summary>A ring, or a straight line that begins again at its start.</summary>
    private void LayBelt()
    {
        int left = _chance.Next(4), right = _chance.Next(left + 1, Size), low = _chance.Next(4),
            high = Often(25) ? low : _chance.Next(low + 1, Size);
        List<Cell> path = [.. Enumerable.Range(left, right - left + 1).Select(x => new Cell(x, low))];
        if (high > low)
        {
            path.AddRange(Enumerable.Range(low + 1, high - low).Select(y => new Cell(right, y)));
            path.AddRange(Enumerable.Range(left, right - left).Reverse().Select(x => new Cell(x, high)));
            path.AddRange(Enumerable.Range(low + 1, high - low - 1).Reverse().Select(y => new Cell(left, y)));
        }
        if (Often(50)) path.Reverse();
        if (path.Count > 1 && path.TrueForAll(cell => _cells[cell.x, cell.y]))
            _level.conveyor.Add(new() { list = path.ConvertAll(cell => new EditorModelPoint(cell.x, cell.y)) });
    }

    /// <summary>Entrances where nothing lies below, lower exits where nothing lies above: nothing falls in a circle.</summary>
    private void OpenPortals()
    {
        var entrances = Cells().FindAll(cell => !IsCell(cell.x, cell.y - 1));
        var exits = Cells().FindAll(cell => !IsCell(cell.x, cell.y + 1));
        for (int count = _chance.Next(1, 4); count > 0 && entrances.Count > 0 && exits.Count > 0; count--)
        {
            Cell entrance = Any(entrances), exit = Any(exits);
            entrances.Remove(entrance);
            exits.Remove(exit);
            if (entrance.y > exit.y)
                _level.portal.Add(new()
                { in_x = entrance.x, in_y = entrance.y, out_x = exit.x, out_y = exit.y, isHidden = Often(20) });
        }
    }
}
