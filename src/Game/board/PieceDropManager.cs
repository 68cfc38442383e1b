namespace ClientCore;

/// <summary>Carries out a fall: the board changes at once, the piece follows tick by tick.</summary>
public static partial class PieceDropManager
{
    /// <summary>Moves the piece of one cell into another below it; false when it has to wait.</summary>
    public static bool DropPieceTo(Grid grid1, Grid grid2, bool isPortal)
    {
        bool aslant = grid2.x != grid1.x && !isPortal;
        if (aslant && grid2.y < GridManager.Instance().level.getRow() - 1 && isHaveHigherPriority(grid1, grid2)) return false;
        if (grid1 is not { topPiece: null, middlePiece: { } piece }) return false;

        if (isPortal) PortalDropPieceAnimation(grid1, grid2);
        else NormalDropPieceAnimation(piece, grid2);
        piece.x = grid2.x;
        piece.y = grid2.y;
        piece.refreshComponent();
        grid2.middlePiece = piece;
        grid1.middlePiece = null;
        return true;
    }

    /// <summary>Must a slide wait, because something can still fall straight into the cell?</summary>
    public static bool isHaveHigherPriority(Grid grid1, Grid grid2) =>
        !(grid1.x == grid2.x && grid1.y == grid2.y + 1) && isHavePieceTop(grid2);

    private static bool isHavePieceTop(Grid grid)
    {
        var board = GridManager.Instance();
        // To a road pieces come from above only.
        bool roads = board.level.m_TargetType == TARGET_TYPE.WEEKLY && board.level.getWeeklyType() == 1;
        if (roads && grid.bottomPiece?.id == PieceIds.Road) return true;

        // Portals may lead round in a circle: no way up is longer than the board has cells.
        for (int i = 0; i < board.m_grids.Length && above(grid) is { } next; i++)
        {
            // What has come into an entrance goes to its exit, not to the cell below.
            if (next.isPortalIn && !grid.isPortalOut) return false;
            if (roads && next.bottomPiece?.id == PieceIds.Road) return true;
            var piece = next.getHighestPiece();
            if (piece is { isObstacle: true, moveable: false }) return false;
            if (piece != null || next.isPort) return true;
            grid = next;
        }
        return false;
    }

    /// <summary>Where a piece for the cell comes from: the cell above, or the entrance of its portal.</summary>
    private static Grid? above(Grid grid) => grid.isPortalOut && grid.portalType is { } portal
        ? GridManager.Instance().getGrid((int)portal.portal_in.X, (int)portal.portal_in.Y)
        : GridManager.Instance().getGrid(grid.x, grid.y + 1);

    public static void NormalDropPieceAnimation(BasePiece piece, Grid grid2)
    {
        piece.isDroping = true;
        var target = Common.getPiecePosition(grid2.x, grid2.y);
        if (piece.x != grid2.x) slide(piece, grid2, target);
        else if (piece.m_piece is { Angle: not 0 } node) Tween.Turn(node, 0, 0.1f);

        if (piece.dropSpeed == 0) piece.dropSpeed = Constants.pieceDropSpeed;
        piece.targetPosX = grid2.x;
        piece.targetPosY = target.Y;
        piece.isLanded = false;
    }

    private static void slide(BasePiece piece, Grid grid2, Vector3 target)
    {
        piece.dropSpeed = Constants.pieceDropSpeed + Constants.pieceDropAccelerate;
        grid2.isDroping = true;
        if (piece.m_piece is { } node)
        {
            Tween.Turn(node, grid2.x < piece.x ? 30 : -30, 0.1f);
            Tween.Move(node, target with { Z = node.Position.Z }, Constants.pieceDropTime);
        }
        FrameScheduler.Instance().add(Common.getFrames(Constants.pieceDropTime), () => piece.isDroping = grid2.isDroping = false);
    }

    public static void PortalDropPieceAnimation(Grid grid1, Grid grid2)
    {
        if (grid1.getHighestPiece() is not { } piece) return;
        var edge = new Vector3(0, Constants.gap * 0.5f, 0);
        var exit = Common.getPiecePosition(grid2.x, grid2.y);
        piece.disappearPosX = grid1.x;
        piece.disappearPosY = (Common.getPiecePosition(grid1.x, grid1.y) - edge).Y;
        piece.shownPos = exit + edge;
        piece.targetPosX = grid2.x;
        piece.targetPosY = exit.Y;
        piece.isDroping = true;
        gulp(grid1, 0);
        // What comes with speed is through at once.
        gulp(grid2, piece.dropSpeed == 0 ? 0.08f : 0);
        if (piece.dropSpeed == 0) piece.dropSpeed = Constants.pieceDropSpeed;
        piece.isLanded = false;
    }

    /// <summary>The whirl opens for what passes, and leaves its neighbours room.</summary>
    private static void gulp(Grid end, float delay)
    {
        if (end.portalEffect is { } whirl && !Tween.IsMoving(whirl))
            Tween.Scale(whirl, new(1, 1.45f, 1), 0.1f, Ease.OutQuad, delay).Loop(1, thereAndBack: true);
    }
}
