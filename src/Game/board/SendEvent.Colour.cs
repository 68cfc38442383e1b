namespace ClientCore;

/// <summary>Effects that fly to every piece of one colour.</summary>
public static partial class SendEvent
{
    private const int TicksPerFlight = 5;

    /// <summary>
    /// Sends flights to all other pieces of a colour; the event that they bring carries the same colour or another one.
    /// Nothing falls meanwhile: the caller releases the drop lock of the source cell when its own wait is over.
    /// </summary>
    public static List<Cell> sendEventToSameColor(int column, int row, string eventName, int haveStream, string color,
        string carried)
    {
        bool coloring = Board.m_grids[column, row].middlePiece is Coloring;
        var from = Common.getPiecePosition(column, row);
        var targets = Board.Columns().Where(grid => isTarget(grid, column, row, eventName, color)).ToList();
        Board.dropLock.Hold(Board.m_grids[column, row]);
        for (int i = 0; i < targets.Count; i++)
        {
            var grid = targets[i];
            var to = Common.getPiecePosition(grid.x, grid.y);
            FrameScheduler.Instance().add(i * TicksPerFlight, () => EffectManager.playBombFlyingEffect(from, to, () =>
            {
                sendEventToGrid(grid, composeEventName(eventName), carried, haveStream, 0);
                EffectManager.playBombEndEffect(to);
            }, coloring, carried));
        }
        EffectManager.playBombStartEffect(from - Vector3.UnitZ * 0.1f, 0.1f * targets.Count + 0.5f, () =>
        {
            // A bomb that turns a colour into specials has left its cell long ago.
            if (makesSpecials(eventName)) EffectManager.playBombGoneEffect(from);
        }, coloring, carried);
        return targets.ConvertAll(grid => new Cell(grid.x, grid.y));
    }

    /// <summary>The tick by which the last of these flights is there.</summary>
    public static int LastArrival(Cell from, List<Cell> targets) => targets.Select((cell, i) =>
        i * TicksPerFlight + 2
            + Common.getFrames(EffectManager.FlightTime(Common.getPiecePosition(from.x, from.y),
                Common.getPiecePosition(cell.x, cell.y)))).DefaultIfEmpty().Max();

    private static bool isTarget(Grid grid, int column, int row, string eventName, string color)
    {
        if ((grid.x == column && grid.y == row) || !grid.enabled || grid.getHighestPiece() is not { } piece) return false;
        if (!piece.canMatch) return false;
        if (makesSpecials(eventName) && piece.name is not ("normal" or "lock")) return false;
        return grid.getMiddlePieceColor() == color;
    }

    /// <summary>"ToStriped", "ToFish" and the like turn what they reach; others hit or paint it.</summary>
    private static bool makesSpecials(string eventName) => eventName.Contains("To");

    /// <summary>Striped fruit get their direction one by one.</summary>
    private static string composeEventName(string eventName) =>
        eventName != "ToStriped" ? eventName : ToolsFunctions.GetRandom(0, 2) == 0 ? "ToStripedV" : "ToStripedH";
}
