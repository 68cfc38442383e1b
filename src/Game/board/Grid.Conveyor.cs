namespace ClientCore;

/// <summary>The belt that runs through a cell.</summary>
public sealed partial class Grid
{
    /// <summary>
    /// Lays a tile of a belt. The tiles are drawn for a way up; their corner turns to the right, or flipped to the left.
    /// </summary>
    public void createConveyor(float zRotation, bool isStraight, bool isFlip)
    {
        conveyorPiece = new Conveyor(x, y, isStraight);
        conveyorPiece.m_piece!.Angle = zRotation;
        conveyorPiece.m_piece.Scale = new(isFlip ? -1 : 1, 1, 1);
    }

    /// <summary>Lets the arrows of the tile run from the start.</summary>
    public void moveConveyor()
    {
        if (conveyorPiece?.m_piece is not { } tile) return;
        tile.Active = false;
        tile.Active = true;
    }
}
