namespace ClientCore;

/// <summary>Where the piece of a cell falls next.</summary>
public sealed partial class Grid
{
    private const int Below = 0, Exit = 1;

    public int dropCheckCount = 3;
    /// <summary>Straight below, below left, below right; an entrance of a portal has its exit in the second place.</summary>
    public readonly Point[] dropCheckPositions = new Point[3];
    /// <summary>Which of these places may be used.</summary>
    public bool[] bottomBlank = new bool[3];

    public bool isPortalIn, isPortalOut;
    /// <summary>The portal that comes out here; the cell may be the entrance of another one.</summary>
    public PortalType? portalType;
    public Node? portalEffect;

    /// <summary>Finds out which cells below can take a piece; entries never do.</summary>
    public void initBlankInfo()
    {
        var board = GridManager.Instance();
        for (int i = 0; i < dropCheckCount; i++)
        {
            var target = dropCheckPositions[i] = new(x + Constants.gridBottomBlankOffset[i], y - 1);
            bottomBlank[i] = board.getLevelConfig().isValid(target.x, target.y) && !board.m_grids[target.x, target.y].isPort;
        }
    }

    /// <summary>Lets the piece of this cell fall by one cell when a place is free; true when it does.</summary>
    public bool checkDrop()
    {
        // What a fish flies to waits for it.
        if (fishCount > 0) return false;
        for (int i = Below; i < dropCheckCount; i++)
        {
            var target = dropCheckPositions[i];
            if (!bottomBlank[i] || !checkGridIsBlank(target.x, target.y)) continue;
            return PieceDropManager.DropPieceTo(this, GridManager.Instance().m_grids[target.x, target.y], isPortalIn);
        }
        return false;
    }

    /// <summary>Is the cell empty, with nothing on its way into it?</summary>
    public bool checkGridIsBlank(int x, int y) =>
        GridManager.Instance().m_grids[x, y] is { topPiece: null, middlePiece: null, isDroping: false };

    /// <summary>Makes the cell an entrance: its pieces go to the exit and nowhere else.</summary>
    public void createPortal(PortalType portal)
    {
        isPortalIn = true;
        bottomBlank = [false, true, false];
        dropCheckPositions[Exit] = new((int)portal.portal_out.X, (int)portal.portal_out.Y);
    }
}
