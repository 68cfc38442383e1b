namespace ClientCore;

/// <summary>An item buried under a rectangle of cells.</summary>
public class Bear(Point from, Point to) : BasePiece
{
    private bool covers(Grid grid) => grid.x >= Math.Min(from.x, to.x) && grid.x <= Math.Max(from.x, to.x)
        && grid.y >= Math.Min(from.y, to.y) && grid.y <= Math.Max(from.y, to.y);

    /// <summary>No cell above it has ice any more.</summary>
    public bool canCrush() => !GridManager.Instance().Columns().Any(grid => covers(grid) && grid.haveIce());
}

public sealed class BearRocket(Point from, Point to) : Bear(from, to);
