namespace ClientCore;

/// <summary>
/// Carries the board on to another map: what stands on it leaves as a whole, and the next part comes from where it lies.
/// Nothing falls and nobody moves until it has arrived.
/// </summary>
/// <param name="way">Where the next part lies, in cells.</param>
public sealed class MapScroll(Point way)
{
    /// <summary>Seconds for each cell.</summary>
    public const float moveTime = 0.2f;

    // The frame of the board is a little wider than its cells. What leaves sideways is seen up to the edge of the screen.
    private const float Frame = 0.12f, Side = 0.26f;

    private static GridManager Board => GridManager.Instance();

    private Vector3 Way => new Vector3(way.x, way.y, 0) * Constants.gap;

    /// <param name="fill">Puts the next part onto the empty board.</param>
    public void Go(Level next, Action fill, Action arrived)
    {
        Board.dropLock.Hold(this);
        Board.touchLock = true;
        MoveHelper.resetPiece();
        var (before, grids) = (Board.level, Board.m_grids);
        Node leaving = BoardScene.Clear();
        Board.setLevelConfig(next);
        Board.moved += way.x + way.y;
        Board.pieceControl = new();
        // Locks that lie there already are as silent as those at the start of a level.
        bool hasBegun = Board.isHintClose;
        Board.isHintClose = false;
        fill();
        Board.isHintClose = hasBegun;
        // What is left on the old cells goes.
        foreach (var grid in grids) (grid.topPiece as Coom)?.removeFromWeeklyMatch();
        Board.hiddenManager = new();
        Board.conveyorManager = new();
        Board.conveyorManager.initConveyors();
        Board.chocManager = new();
        Board.gridBorder.joinBorders(before, way);

        float seconds = moveTime * (Math.Abs(way.x) + Math.Abs(way.y));
        foreach (var part in BoardScene.Parts) move(part, Way, seconds);
        move(leaving, Vector3.Zero, seconds);
        Tween.Delay(Board.getMain(), seconds, () =>
        {
            foreach (var part in BoardScene.Parts)
            {
                part.LocalPosition = Vector3.Zero;
                part.Get<Clipping>()?.Remove();
            }
            Board.gridBorder.initBorders();
            giveBack(grids);
            leaving.Destroy();
            Board.forgetAsked();
            Board.dropLock.Release(this);
            arrived();
            MainState_CheckAndCrush.Instance().haveCrushed = false;
            Board.getMain().GetFSM().ChangeState(MainState_CheckAndCrush.Instance());
        });
    }

    // Only what is inside of the frame can be seen.
    private void move(Node part, Vector3 from, float seconds)
    {
        var clip = part.GetOrAdd<Clipping>();
        float half = Constants.gap / 2 + Frame, wide = Constants.gap / 2 + Side;
        Vector3 low = Common.getPiecePosition(0, 0),
            high = Common.getPiecePosition(Board.level.getColumn() - 1, Board.level.getRow() - 1);
        (clip.MinX, clip.MinY, clip.MaxX, clip.MaxY) = (low.X - wide, low.Y - half, high.X + wide, high.Y + half);
        part.LocalPosition = from;
        Tween.MoveLocal(part, from - Way, seconds, Ease.InOutSine);
    }

    private static void giveBack(Grid[,] grids)
    {
        foreach (var grid in grids)
        {
            PrefabPoolManager.Singleton.DespawnObject(grid.m_grid, PREFAB_TYPE.PIECE);
            if (grid.middlePiece is { name: "normal" } fruit)
                PrefabPoolManager.Singleton.DespawnObject(fruit.m_piece, PREFAB_TYPE.PIECE);
        }
    }
}
