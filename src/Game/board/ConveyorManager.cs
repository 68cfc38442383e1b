namespace ClientCore;

/// <summary>
/// The belts of a level: after each step everything on them moves on by one cell, from the last cell to the first.
/// </summary>
public sealed class ConveyorManager
{
    private const int MoveSound = 316;

    /// <summary>The belts have moved since the last step.</summary>
    public bool haveMovedThisTurn = true;
    public bool noConveyor = true;

    private static GridManager Board => GridManager.Instance();

    public void initConveyors()
    {
        var belts = Board.level.getConveyor();
        noConveyor = belts.Count == 0;
        foreach (var belt in belts)
            for (int i = 0; i < belt.Count; i++)
            {
                Point way = getWay(belt, i), next = getWay(belt, (i + 1) % belt.Count);
                // Before a jump a belt ends straight.
                int turn = isJump(belt, (i + 1) % belt.Count) ? 0 : way.x * next.y - way.y * next.x;
                Board.m_grids[belt[i].x, belt[i].y].createConveyor(getRotation(way), turn == 0, turn > 0);
            }
    }

    /// <summary>A swap has used a step: the belts may move once.</summary>
    public void unlockConveyor() => haveMovedThisTurn = false;

    public void moveConveyor()
    {
        if (haveMovedThisTurn) return;
        haveMovedThisTurn = true;
        AudioMain.Singleton.eventInit(MoveSound);
        foreach (var belt in Board.level.getConveyor()) move(belt);
    }

    private static void move(List<Point> belt)
    {
        var grids = belt.ConvertAll(cell => Board.m_grids[cell.x, cell.y]);
        var loads = grids.ConvertAll(grid => new[] { grid.topPiece, grid.bottomPiece, grid.middlePiece });
        for (int i = 0; i < grids.Count; i++)
        {
            int from = (i + belt.Count - 1) % belt.Count;
            (grids[i].topPiece, grids[i].bottomPiece, grids[i].middlePiece) = (loads[from][0], loads[from][1], loads[from][2]);
            var entry = isJump(belt, i) ? getWay(belt, i) : null;
            foreach (var piece in loads[from]) movePiece(piece, grids[i], entry);
            grids[i].moveConveyor();
        }
    }

    /// <summary>
    /// Carries one piece to its new cell. After a jump it grows out of the edge where the belt goes on.
    /// </summary>
    private static void movePiece(BasePiece? piece, Grid to, Point? entry)
    {
        if (piece == null) return;
        piece.x = to.x;
        piece.y = to.y;
        piece.refreshComponent();
        if (piece.m_piece is not { } node) return;

        // What still shakes would go back to its old cell.
        Tween.Cancel(node);
        node.Scale = Vector3.One;
        var target = Common.getPiecePosition(to.x, to.y) with { Z = node.Position.Z };
        if (entry != null)
        {
            // The next cell may be far away, too.
            node.Position = target - new Vector3(Math.Sign(entry.x), Math.Sign(entry.y), 0) * (Constants.gap / 2);
            node.Scale = new(0, 0, 1);
            Tween.Scale(node, Vector3.One, Constants.conveyorMoveTime, Ease.OutQuad);
        }
        Tween.Move(node, target, Constants.conveyorMoveTime).Then(() => (piece as Collect)?.dropOut());
    }

    /// <summary>The way by which a cell is entered; after a jump, the way out.</summary>
    private static Point getWay(List<Point> belt, int index) => isJump(belt, index)
        ? belt[(index + 1) % belt.Count] - belt[index]
        : belt[index] - getPrevious(belt, index);

    /// <summary>Whether a cell is no neighbour of the one before it; the last cell comes before the first.</summary>
    private static bool isJump(List<Point> belt, int index) =>
        belt[index] - getPrevious(belt, index) is var way && Math.Abs(way.x) + Math.Abs(way.y) != 1;

    private static Point getPrevious(List<Point> belt, int index) => belt[(index + belt.Count - 1) % belt.Count];

    private static float getRotation(Point way) => way switch { { y: > 0 } => 0, { x: < 0 } => 90, { y: < 0 } => 180, _ => 270 };
}
