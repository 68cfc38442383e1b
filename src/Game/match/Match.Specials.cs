namespace ClientCore;

/// <summary>A special piece that a group will make: where, from which shape, in which colour.</summary>
public readonly record struct MatchSpecialType(Cell position, string type, string color);

/// <summary>Plans the special of a group: one of its pieces will turn into it, the others move there as they vanish.</summary>
public sealed partial class Match
{
    private void createSpecialPiece(List<Cell> elimlist, ConnectedGraphs graph)
    {
        if (graph.shape == "3") return;
        var position = choosePosition(elimlist, graph);
        var place = Common.getPiecePosition(position.x, position.y);
        if (_isFirst && !Board.haveManualSpecialCrush)
        {
            Board.ai_battle.playBossHitEffect(place);
            Board.haveManualSpecialCrush = true;
        }

        var grid = Board.m_grids[position.x, position.y];
        if (grid.isObstacle()) return;
        foreach (var cell in elimlist)
            if (cell != position && Board.m_grids[cell.x, cell.y].getHighestPiece() is NormalPiece other)
                other.movePosition = new(place.X, place.Y);

        if (grid.middlePiece is not NormalPiece piece) return;
        piece.specialType = graph.shape;
        _specialList.Add(new(position, graph.shape, piece.pieceColor!));
        Board.targetManager.addScore(SpecialPiece.getSpecialComposeScore(graph.shape, elimlist.Count),
            piece.pieceColor!, "2", $"{piece.x}", $"{piece.y}");
    }

    /// <summary>In a cell of the last swap, if the group has one; before the first swap the shape decides.</summary>
    private Cell choosePosition(List<Cell> elimlist, ConnectedGraphs graph)
    {
        if (!isManualCrush()) return graph.getCrossPosition() is { x: not -1 } cross ? cross : elimlist[0];
        int swapped = elimlist.FindIndex(cell => cell == _pieceTo || cell == _pieceFrom);
        return swapped < 0 ? elimlist[0] : elimlist[swapped];
    }
}
