namespace ClientCore;

/// <summary>
/// Carries the effect of a special over the board: a named event for the highest piece of every cell it reaches.
/// </summary>
public static partial class SendEvent
{
    private static GridManager Board => GridManager.Instance();

    /// <summary>The cell at a place, or none where the level has none.</summary>
    public static Grid? getGrid(Cell position) => Board.getGrid(position.x, position.y);

    /// <summary>Hands the event to one cell, over the honey that it brings along.</summary>
    public static void sendEventToGrid(Grid grid, string eventName, string color, int haveStream, int frame)
    {
        if (grid.getHighestPiece() is not { } piece) return;
        if (haveStream != -1) grid.createStream(haveStream);
        piece.onEventHappen([eventName, color]);
        // What leaves makes room for the beam; what stays would sink behind its tile in time.
        if (grid.getHighestPiece() is { isCrushing: true, m_piece: { } node }) node.Position += new Vector3(0, 0, 0.01f * frame);
        grid.isDroping = false;
    }

    /// <summary>Every cell in a square around the centre, at once; each learns from where the blast came.</summary>
    public static void sendEventToRound(int column, int row, int num, string eventName, string color, int haveStream)
    {
        for (int x = column - num; x <= column + num; x++)
            for (int y = row - num; y <= row + num; y++)
            {
                if (Board.getGrid(x, y) is not { } grid || grid.getHighestPiece() is not { } piece) continue;
                piece.onEventHappen([eventName, color, Common.getEventDirection(new(column, row), new(x, y))]);
                grid.isDroping = false;
                if (haveStream != -1) grid.createStream(haveStream);
            }
    }

    /// <summary>The cells below, above, left and right.</summary>
    public static void sendEventToNeighbors(int column, int row, string eventName) =>
        sendEventToGridList([new(column, row - 1), new(column, row + 1), new(column - 1, row), new(column + 1, row)],
            eventName, "", -1);

    public static void sendEventToGridList(IEnumerable<Cell> list, string eventName, string color, int haveStream)
    {
        foreach (var cell in list)
        {
            if (getGrid(cell) is not { } grid || grid.getHighestPiece() is not { } piece) continue;
            piece.onEventHappen([eventName, color]);
            if (haveStream != -1) grid.createStream(haveStream);
        }
    }
}
