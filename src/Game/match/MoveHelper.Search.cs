namespace ClientCore;

/// <summary>Tries every move on the board itself and takes it back.</summary>
public static partial class MoveHelper
{
    /// <summary>True when no move is left; the moves are known afterwards.</summary>
    public static bool checkNoMoves()
    {
        bool canElim = false;
        _pieces.Clear();
        _graphs.Clear();
        _specialCombians.Clear();
        foreach (var grid in board.Columns())
            if (grid.enabled && grid.getHighestPiece() is { } piece && (!piece.isObstacle || piece.name == "chess"))
                canElim |= isPieceMovesCanElim(grid);
        chooseHighPropertityMoves();
        return !canElim;
    }

    private static bool isPieceMovesCanElim(Grid grid)
    {
        bool found = false;
        foreach (var direction in Constants.direction_offset)
        {
            if (board.getGrid(grid.x + direction.x, grid.y + direction.y) is not { } neighbor) continue;
            if (isCombination(grid, neighbor))
            {
                Cell from = new(grid.x, grid.y), to = new(neighbor.x, neighbor.y);
                _pieces.Clear();
                _pieces.AddRange([new(from.x, from.y), new(to.x, to.y)]);
                _specialCombians.Add([from, to, to]);
                found = true;
                continue;
            }
            if (!canSwap(grid, neighbor)) continue;
            swapPiece(grid, neighbor);
            found |= pieceCanElim(neighbor, grid);
            swapPiece(grid, neighbor);
        }
        return found;
    }

    private static bool isCombination(Grid grid, Grid neighbor)
    {
        if (!canSwap(grid, neighbor)) return false;
        board.specialCombian.getSpecialTypes(grid.getHighestPiece(), neighbor.getHighestPiece());
        bool combines = board.specialCombian.haveSpecialInExchange();
        board.specialCombian.resetVars();
        return combines;
    }

    /// <summary>Would the board let the player swap these two?</summary>
    private static bool canSwap(Grid grid, Grid neighbor) =>
        grid.getHighestPiece() is { moveable: true } && neighbor.getHighestPiece() is { moveable: true }
        && grid.topPiece == null && neighbor.topPiece == null;

    /// <summary>Swaps the middle pieces of two cells without any animation.</summary>
    private static void swapPiece(Grid a, Grid b)
    {
        (a.middlePiece, b.middlePiece) = (b.middlePiece, a.middlePiece);
        foreach (var grid in (ReadOnlySpan<Grid>)[a, b])
            if (grid.middlePiece is { } piece) (piece.x, piece.y) = (grid.x, grid.y);
    }

    /// <summary>
    /// Does the piece that was moved here match? Then the move is remembered with the cell from which it comes.
    /// </summary>
    private static bool pieceCanElim(Grid moved, Grid origin)
    {
        if (moved.getHighestPiece() is not (NormalPiece or Chess)) return false;
        var graph = new ConnectedGraphs(moved.x, moved.y, true);
        if (graph.shape == "" || graph.getGraph().Count < 3) return false;
        graph.getGraph().Add(new(origin.x, origin.y));
        _graphs.Add(graph);
        return true;
    }
}
