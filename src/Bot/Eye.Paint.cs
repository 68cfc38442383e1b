namespace Bot;

/// <summary>A fruit can paint all others of one colour. What that is worth shows on the painted board.</summary>
public sealed partial class Eye
{
    private readonly List<BasePiece> _painted = [];
    private int _coveredColour;

    private void Paint(BasePiece paint, BasePiece fruit)
    {
        _coveredColour = fruit.m_type;
        _painted.AddRange(Board.Columns().Select(grid => grid.middlePiece).OfType<NormalPiece>()
            .Where(piece => piece.m_type == _coveredColour));
        _painted.ForEach(piece => Dye(piece, paint.m_type));
        HitGroups();
    }

    private void Wash()
    {
        _painted.ForEach(piece => Dye(piece, _coveredColour));
        _painted.Clear();
    }

    private static void Dye(BasePiece piece, int colour) =>
        (piece.m_type, piece.pieceColor) = (colour, Common.getPieceColorByType(colour));

    /// <summary>All that matches now goes at once, and leaves its specials.</summary>
    private void HitGroups()
    {
        foreach (var grid in Board.Columns())
        {
            if (!grid.enabled || _hit.Contains(grid) || grid.getHighestPiece() is not NormalPiece) continue;
            var group = new ConnectedGraphs(grid.x, grid.y, true);
            if (group.shape == "") continue;
            _more += Made.GetValueOrDefault(group.shape);
            foreach (var cell in group.getGraph()) Hit(At(cell), At(cell));
        }
    }
}
