/*
 * Swaps fruits among the cells they already fill until checkNoMoves finds a move. refreshAllPiece
 * schedules two steps: the first shuffles only the board's data, the second moves the nodes after
 * it and hands over to the crush check.
 */
namespace ClientCore;

/// <summary>Shuffles the fruits of a board on which nothing can be moved.</summary>
public static partial class MoveHelper
{
    private const int MaxPasses = 500, ShuffleSound = 18;

    /// <summary>Shuffles until there is a move; a board that stays dead ends the level.</summary>
    public static void refreshAllPiece()
    {
        Board.touchLock = true;
        Board.getMain().GetFSM().ChangeState(MainState_Refresh.Instance());
        // The delay also picks the look: 5 gives a slide of 0.4 seconds, 0 places the fruits with
        // no slide and no effect.
        int delay = MainState_Ready.Instance().isReady ? 5 : 0;
        FrameScheduler.Instance().add(delay, () =>
        {
            // Covered cells and pieces of another name are left out, so they keep their places.
            var grids = Board.Columns().Where(grid => grid is { topPiece: null, middlePiece.name: "normal" }).ToList();
            bool alive = refreshPiecesLoop(grids);
            FrameScheduler.Instance().add(delay, () =>
            {
                Board.forgetAsked();
                resetAllPiecePosition(grids, delay > 0 ? 0.4f : 0);
                if (!alive) Board.targetManager.endStuck();
                Board.getMain().GetFSM().ChangeState(MainState_CheckAndCrush.Instance());
            });
        });
    }

    /// <summary>True when a move was found.</summary>
    private static bool refreshPiecesLoop(List<Grid> grids)
    {
        // The bound is inclusive, so up to 501 shuffles are tried, each starting from the last
        // one's result.
        for (int pass = 0; pass <= MaxPasses; pass++)
        {
            refreshList(grids);
            if (!checkNoMoves()) return true;
        }
        return false;
    }

    /// <summary>Swaps fruits where neither completes anything in its new cell.</summary>
    private static void refreshList(List<Grid> grids)
    {
        for (int i = 0; i < grids.Count; i++)
        {
            var (a, b) = (grids[i], grids[ToolsFunctions.GetRandom(i, grids.Count)]);
            // Both cells are checked before either changes; a refused pair stays put for this
            // pass.
            if (PieceCreater.isPieceLegal(b.x, b.y, a.getMiddlePieceColor())
                && PieceCreater.isPieceLegal(a.x, a.y, b.getMiddlePieceColor()))
                swapPiece(a, b);
        }
    }

    private static void resetAllPiecePosition(List<Grid> grids, float time)
    {
        AudioMain.Singleton.eventInit(ShuffleSound);
        foreach (var grid in grids)
        {
            // swapPiece changed only cells and coordinates, so the node still stands at its old
            // place until here.
            if (grid.middlePiece is not { m_piece: { } node } piece) continue;
            piece.refreshComponent();
            Tween.Move(node, Common.getPiecePosition(grid.x, grid.y), time, Ease.OutQuad);
        }
        if (time > 0)
            Tween.Delay(Board.getMain(), time,
                () => grids.ForEach(grid => EffectManager.playMixedEffect(Common.getPiecePosition(grid.x, grid.y))));
    }
}
