namespace ClientCore;

/// <summary>The shapes, from the plain line on; each step reads what the steps before it have found.</summary>
public sealed partial class ConnectedGraphs
{
    /// <summary>The cells around a square, seen from its lower left cell, in the order in which one may join it.</summary>
    private static readonly Cell[] SquareOffset =
        [new(-1, 0), new(-1, 1), new(0, 2), new(1, 2), new(2, 1), new(2, 0), new(0, -1), new(1, -1)];

    private void find()
    {
        find_3();
        if (_graph.Count >= 3)
        {
            find_4();
            find_5();
            find_5T();
            find_5L();
        }
        find_4Square();
    }

    private bool getGraphIsVertical() => _graph[0].x == _graph[^1].x;

    private void find_3()
    {
        if (Array.Find(_lines, line => line.Count >= 3) is not { } line) return;
        putLineToGraph(line);
        shape = "3";
    }

    private void find_4()
    {
        if (Array.Find(_lines, line => line.Count >= 4) is not { } line) return;
        // It may cross the three that were found first: then both go.
        putLineToGraph(line);
        bool vertical = getGraphIsVertical();
        shape = vertical ? "4H" : "4V";
        _crossPosition = vertical ? _graph[3] : _graph[0];
    }

    private void find_5()
    {
        if (shape is not ("4H" or "4V") || Array.Find(_lines, line => line.Count == 5) is not { } line) return;
        putLineToGraph(line);
        shape = "5";
        _crossPosition = _graph[2];
    }

    private void find_5T()
    {
        if (shape is not ("3" or "4H" or "4V")) return;
        for (int i = 1; i < _graph.Count - 1; i++)
            foreach (int direction in across())
            {
                var line = findLineForDirection(_graph[i], direction);
                if (line.Count < 3) continue;
                putLineToGraph(line);
                shape = "5T";
                _crossPosition = _graph[i];
                return;
            }
    }

    private void find_5L()
    {
        if (shape != "3") return;
        for (int i = 0; i <= 2; i += 2)
            foreach (int direction in across())
            {
                var line = findLineForDirection(_graph[i], direction);
                if (line.Count != 3 || findLineForDirection(_graph[i], (direction + 2) % 4).Count > 2) continue;
                putLineToGraph(line);
                shape = "5L";
                _crossPosition = _graph[i];
                return;
            }
    }

    /// <summary>The two directions that cross the group.</summary>
    private int[] across() => getGraphIsVertical() ? [Left, Right] : [Up, Down];

    private void find_4Square()
    {
        if (shape is "5T" or "5L" or "4V" or "4H") return;
        bool entry = (_lines[0].Count >= 2 && _lines[1].Count >= 2)
            || (_lines[0].Count == 3 && same(1, 1) && same(1, 2))
            || (_lines[1].Count == 3 && same(1, 1) && same(2, 1));
        if (!entry || !same(1, 1) || !same(0, 1) || !same(1, 0)) return;
        if (same(1, -1) && same(-1, 1)) return;

        putLineToGraph(_lines[0]);
        putLineToGraph(_lines[1]);
        foreach (var corner in new Cell[] { new(1, 1), new(0, 1), new(1, 0) }) putToGraph(_origin + corner);
        shape = "4Q";

        // The square is a part of something longer that another search finds.
        if ((same(1, -1) && same(1, 2)) || (same(-1, 1) && same(2, 1)) || (same(1, -1) && same(2, 1)))
        {
            shape = "";
            _graph.Clear();
            return;
        }
        find_4SquareAdditional();
    }

    /// <summary>One cell beside a square may join it.</summary>
    private void find_4SquareAdditional()
    {
        foreach (var offset in SquareOffset)
        {
            var cell = _origin + offset;
            if (_graph.Contains(cell) || !isPieceNormalAndSame(cell)) continue;
            _graph.Add(cell);
            return;
        }
    }

    private bool same(int dx, int dy) => isPieceNormalAndSame(_origin + new Cell(dx, dy));
}
