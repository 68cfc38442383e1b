/*
 * Scans the cells row by row from y = 0 and, unless dropLock is held, has PieceDropManager fill
 * enabled port cells that hold no piece.
 */
namespace ClientCore;

/// <summary>Once a tick: empty entries get a new piece.</summary>
public static class GridUpdate
{
    public static void update()
    {
        var board = GridManager.Instance();
        if (board.dropLock) return;
        for (int y = 0; y < board.level.getRow(); y++)
            for (int x = 0; x < board.level.getColumn(); x++)
            {
                var grid = board.m_grids[x, y];
                if (!grid.enabled || !grid.isPort) continue;
                // An occupied port copies its piece's drop speed; a piece being crushed leaves the
                // last value standing.
                if (grid.getHighestPiece() is not { } piece) PieceDropManager.createPieceFromPort(grid);
                else if (!piece.isCrushing) grid.portSpeed = piece.dropSpeed;
            }
    }
}
