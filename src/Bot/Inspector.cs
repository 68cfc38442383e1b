namespace Bot;

/// <summary>Looks for what is wrong on a board that has come to rest.</summary>
public static class Inspector
{
    private static readonly HashSet<BasePiece> Crumbling = [];

    private static GridManager Board => GridManager.Instance();

    /// <summary>The first fault in words, or none.</summary>
    public static string? Look() => Faults().FirstOrDefault();

    /// <summary>What keeps the board from coming to rest.</summary>
    public static string Busy()
    {
        if (Board.dropLock) return "the falls are held back";
        foreach (var grid in Board.Columns())
        {
            if (grid.fishCount > 0) return $"a fish on its way to {grid.x},{grid.y}";
            foreach (var piece in new[] { grid.topPiece, grid.middlePiece })
                if (piece is { isCrushing: true } or { isLanded: false } or { dropSpeed: > 0 } || piece?.isTweening() == true)
                {
                    string how = piece.isCrushing ? "crushed" : !piece.isLanded ? "falling" : "moved";
                    return $"{piece.name} in {grid.x},{grid.y}: {how}";
                }
        }
        return $"{Board.runningSpecialCount} specials at work";
    }

    private static IEnumerable<string> Faults()
    {
        HashSet<BasePiece> seen = [];
        foreach (var grid in Board.Columns())
        {
            if (!grid.enabled) continue;
            if (grid.getHighestPiece() == null && IsForgotten(grid)) yield return $"nothing comes into {grid.x},{grid.y}";
            foreach (var piece in new[] { grid.topPiece, grid.middlePiece, grid.bottomPiece, grid.jamPiece })
                if (piece != null && Look(piece, grid, seen) is { } fault)
                    yield return $"{piece.name} in {grid.x},{grid.y} {fault}";
        }
        var shown = seen.Select(piece => piece.m_piece).ToHashSet();
        // What a tap shows stands outside of the cells; what has just gone may still fade.
        foreach (var node in BoardScene.Pieces!.Children)
            if (node is { Active: true, Alive: true } && node.Get<Piece>() is { } ghost && Board.getGrid(ghost.x, ghost.y) != null
                && !shown.Contains(node) && !Tween.IsMoving(node))
                yield return $"a picture of {node.Name} is left at {ghost.x},{ghost.y}";
    }

    private static string? Look(BasePiece piece, Grid grid, HashSet<BasePiece> seen)
    {
        bool isNew = seen.Add(piece);
        // A tank stands in four, and is drawn from the first of them.
        if (piece is ZsGrid && !isNew) return null;
        if (!isNew) return "stands in two cells";
        if (piece.x != grid.x || piece.y != grid.y) return $"believes to be in {piece.x},{piece.y}";
        // After a honey level the honey flows into its bottle.
        if (piece is ClientCore.Stream && Board.targetManager.isEnd) return null;
        if (piece.m_piece is not { Alive: true } node) return "can't be seen";
        // The board waits for no floor: what the last move has broken may still crumble.
        if (piece.isCrushing && (piece.layer != "bottom" || !Crumbling.Add(piece))) return "is crushed for ever";
        var away = node.Position - Common.getPiecePosition(grid.x, grid.y);
        return Math.Abs(away.X) + Math.Abs(away.Y) > 0.01f && !piece.isTweening()
            ? $"is drawn {away.X:0.00},{away.Y:0.00} beside its cell"
            : null;
    }

    /// <summary>Is the cell empty although something could come into it?</summary>
    private static bool IsForgotten(Grid grid)
    {
        if (grid.isPort) return grid.portType.type > 0;
        foreach (var above in Board.Columns())
        {
            if (!above.enabled || above is not { topPiece: null, middlePiece.moveable: true }) continue;
            for (int i = 0; i < above.dropCheckCount; i++)
                if (above.bottomBlank[i] && above.dropCheckPositions[i].x == grid.x && above.dropCheckPositions[i].y == grid.y
                    && (above.x == grid.x || above.isPortalIn || !PieceDropManager.isHaveHigherPriority(above, grid)))
                    return true;
        }
        return false;
    }
}
