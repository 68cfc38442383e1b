namespace ClientCore;

/// <summary>Once a tick: pieces begin to fall, fall on, pass portals and land.</summary>
public static class PieceUpdate
{
    public static void update()
    {
        var board = GridManager.Instance();
        if (board.dropLock) return;
        // From the bottom up, so that a whole column starts in the same tick.
        for (int y = 0; y < board.level.getRow(); y++)
            for (int x = 0; x < board.level.getColumn(); x++)
                if (board.m_grids[x, y] is { enabled: true } grid
                    && grid.getHighestPiece() is { isCrushing: false } piece && (piece.moveable || isComingIn(piece, grid)))
                    pieceUpdate(piece);
    }

    /// <summary>What stays in its place for good falls only once, out of an entry; what a fish flies to waits for it.</summary>
    private static bool isComingIn(BasePiece piece, Grid grid) =>
        piece is BaseObstacle { isLanded: false } && grid.fishCount == 0;

    private static void pieceUpdate(BasePiece piece)
    {
        if (piece.m_piece is not { } node || piece.isTweening()) return;
        if (piece.dropSpeed == 0)
        {
            piece.isDroping = false;
            piece.getGrid().checkDrop();
            return;
        }

        node.LocalPosition -= new Vector3(0, piece.dropSpeed, 0);
        if (piece.enterPosY is { } entry) appear(piece, node, entry);
        if (checkGridChanged(piece)) return;
        if (piece.shownPos is { } exit) passPortal(piece, node, exit);
        piece.dropSpeed = Math.Min(piece.dropSpeed + Constants.pieceDropAccelerate, Constants.pieceDropSpeedMax);
    }

    /// <summary>A new piece shows as it passes the frame of the board, not above it.</summary>
    private static void appear(BasePiece piece, Node node, float entry)
    {
        float outside = (node.Position.Y - entry) / Constants.gap;
        if (outside < 0.2f) piece.enterPosY = null;
        node.Alpha = outside < 0.2f ? 1 : Math.Clamp(1.2f - 1.5f * outside, 0, 1);
    }

    /// <summary>Arrived: falls on with the speed it has, or lands. True when it landed.</summary>
    private static bool checkGridChanged(BasePiece piece)
    {
        if (piece.disappearPosX != BasePiece.NoPortal || piece.x != piece.targetPosX) return false;
        if (piece.m_piece!.Position.Y > piece.targetPosY + Constants.pieceDropSpeed) return false;
        piece.setPosition(piece.x, piece.y);
        piece.isDroping = false;
        if (piece.getGrid().checkDrop()) return false;
        piece.onLanded();
        return true;
    }

    /// <summary>
    /// Below the lower edge of an entrance the piece shows at the upper edge of the exit. At both it is small enough for the whirl.
    /// </summary>
    private static void passPortal(BasePiece piece, Node node, Vector3 exit)
    {
        float above = node.Position.Y - piece.disappearPosY;
        if (piece.disappearPosX != BasePiece.NoPortal && above <= 0)
        {
            node.Position = exit + new Vector3(0, above, 0);
            piece.disappearPosX = BasePiece.NoPortal;
        }
        bool isThrough = piece.disappearPosX == BasePiece.NoPortal;
        float away = isThrough ? exit.Y - node.Position.Y : above;
        float size = Math.Clamp(away / (Constants.gap * 0.3f), 0.3f, 1);
        node.Scale = new(size, size, 1);
        if (isThrough && size == 1) piece.shownPos = null;
    }
}
