namespace ClientCore;

/// <summary>Tries every move on the board itself and takes it back.</summary>
public static partial class MoveHelper
{
    // At the upper right of a square, and in a column of five beside one, a search sees nothing. From the left or from below
    // it does.
    private static readonly Cell[] Starts = [new(0, 0), new(-1, 0), new(0, -1)];

    /// <summary>True when no move is left; the moves are known afterwards.</summary>
    public static bool checkNoMoves()
    {
        bool canElim = false;
        Pieces.Clear();
        Graphs.Clear();
        SpecialCombians.Clear();
        foreach (var grid in Board.Columns())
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
            if (Board.getGrid(grid.x + direction.x, grid.y + direction.y) is not { } neighbor) continue;
            if (!canSwap(grid, neighbor)) continue;
            if (isCombination(grid, neighbor))
            {
                Cell from = new(grid.x, grid.y), to = new(neighbor.x, neighbor.y);
                Pieces.Clear();
                Pieces.AddRange([new(from.x, from.y), new(to.x, to.y)]);
                SpecialCombians.Add([from, to, to]);
                found = true;
                continue;
            }
            swapPiece(grid, neighbor);
            found |= pieceCanElim(neighbor, grid);
            swapPiece(grid, neighbor);
        }
        return found;
    }

    private static bool isCombination(Grid grid, Grid neighbor)
    {
        Board.specialCombian.getSpecialTypes(grid.getHighestPiece(), neighbor.getHighestPiece());
        bool combines = Board.specialCombian.haveSpecialInExchange();
        Board.specialCombian.resetVars();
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
        if (moved.getHighestPiece() is not (NormalPiece or Chess) || findGroup(moved) is not { } graph) return false;
        graph.getGraph().Add(new(origin.x, origin.y));
        Graphs.Add(graph);
        return true;
    }

    /// <summary>What the moved piece matches, its own cell first.</summary>
    private static ConnectedGraphs? findGroup(Grid moved)
    {
        Cell cell = new(moved.x, moved.y);
        foreach (var way in Starts)
        {
            var start = cell + way;
            if (Board.getGrid(start.x, start.y)?.getHighestPiece()?.Type != moved.getHighestPiece()?.Type) continue;
            var graph = new ConnectedGraphs(start.x, start.y, true);
            var group = graph.getGraph();
            if (graph.shape == "" || group.Count < 3 || !group.Remove(cell)) continue;
            group.Insert(0, cell);
            return graph;
        }
        return null;
    }
}
