namespace ClientCore;

/// <summary>Effects that run along a line, one cell every three ticks; a shield stops them.</summary>
public static partial class SendEvent
{
    private const int TicksPerCell = 3;

    public static void sendEventToRow(int column, int row, string eventName, Node? effect)
    {
        sendEventToGridByFrame(line(column, row, -1, 0), eventName, "", effect);
        sendEventToGridByFrame(line(column, row, 1, 0), eventName, "", effect);
    }

    public static void sendEventToColumn(int column, int row, string eventName, Node? effect)
    {
        sendEventToGridByFrame(line(column, row, 0, -1), eventName, "", effect);
        sendEventToGridByFrame(line(column, row, 0, 1), eventName, "", effect);
    }

    /// <summary>The four diagonals; cells without a piece take no time here.</summary>
    public static void sendEventToX(int column, int row, string eventName, string color)
    {
        foreach (var (dx, dy) in new[] { (-1, -1), (-1, 1), (1, 1), (1, -1) })
            sendEventToGridByFrame(line(column, row, dx, dy).Where(cell => getGrid(cell)?.getHighestPiece() != null).ToList(),
                eventName, color, null);
    }

    /// <summary>From a cell to the edge of the board, holes included. A line may begin outside.</summary>
    private static List<Cell> line(int x, int y, int dx, int dy)
    {
        List<Cell> cells = [];
        for (int step = 0; step < 10; step++, x += dx, y += dy)
            if (x >= 0 && y >= 0 && x < Board.level.getColumn() && y < Board.level.getRow()) cells.Add(new(x, y));
        return cells;
    }

    /// <summary>Sends the event along the cells. Honey that the line passes is carried on to the cells behind it.</summary>
    public static void sendEventToGridByFrame(List<Cell> list, string eventName, string color, Node? effect)
    {
        int frame = 0, stream = -1;
        foreach (var cell in list)
        {
            if (getGrid(cell) is not { } grid)
            {
                frame += TicksPerCell;
                continue;
            }
            if (stream == -1 && !grid.isObstacle()) stream = grid.haveStream();
            int carried = stream;
            // All steps share the counter: it sets how far back the pieces of the whole line stand.
            FrameScheduler.Instance().add(frame, () => sendEventToGrid(grid, eventName, color, carried, frame));
            if (grid.getHighestPiece()?.name == "shield")
            {
                if (effect != null) clip(effect, cell);
                break;
            }
            frame += TicksPerCell;
        }
        // Obstacles that stay keep nothing busy: the board would rest before the line is through.
        Board.runningSpecialCount++;
        FrameScheduler.Instance().add(frame, () => Board.runningSpecialCount--);
    }

    /// <summary>Cuts a beam off at a cell; its name tells the cell from which it comes.</summary>
    private static void clip(Node effect, Cell cell)
    {
        if (effect.Name.Split(',') is [var x, var y])
            EffectClipping.clippingEffect(effect, int.Parse(x), int.Parse(y), cell.x, cell.y);
    }
}
