/*
 * Moves the reindeer one road cell at a time and opens the presents it meets. When the board
 * idles, moveDeer looks at the next cell and chooses to walk, open a present, scroll the map or
 * stop; walk calls moveDeer again after its step, so one idle call can lead over several cells.
 * Meanwhile b_deerMoving keeps onIdleState out, and a present also holds Board.dropLock until
 * sendGift is done. _deerPos counts along the whole road, and view turns its cell into a board
 * cell through _mapIndex.
 */
namespace ClientCore;

// The reindeer on its road.
public sealed partial class WeeklyMatchXMAS
{
    private const int GiftSound = 257, StepSound = 258, SendSound = 263;
    private const float DeerMoveTime = 0.6f, SendTime = 0.8f;
    private const string Stand = "mini_xunlu_zhanli", Walk = "mini_xunlu_yidong", Happy = "mini_xunlu_kaixin";

    /// <summary>Fruits that a present turns into something better.</summary>
    private const int GiftCount = 3;

    private const string StepGift = "zs_yuansu_add5";
    private static readonly string[] Gifts = ["random_wrapped", "random_striped_h", "random_striped_v", "zs_yuansu_jf"];

    private static readonly Vector3 Feet = new(0, -0.5f * Constants.gap, -0.6f);

    /// <summary>It walks, or opens a present: the match does not end before it stands.</summary>
    public bool b_deerMoving;

    private Node? _deer;
    private FigureVisual? _deerAnimation;

    /// <summary>How far it has come on the road, and how many presents it has opened.</summary>
    private int _deerPos, _giftCount;

    /// <summary>Where it stands on the board.</summary>
    private Cell DeerCell => view(_landscape.Roads[_deerPos]);

    /// <summary>
    /// Worked out anew at each read, since a step or a scroll changes it: a road cell in column 12
    /// lies in board column 3 while _mapIndex is 9.
    /// </summary>
    private Vector3 DeerPlace => Common.getPiecePosition(DeerCell.x, DeerCell.y) + Feet;

    private void initDeer()
    {
        // Without a road _deer stays null, and moveDeer returns before it reads the empty list.
        if (_landscape.Roads.Count == 0) return;
        _deer = RPrefab.Instantiate(RPrefab.kPreFabEffectPath, "mimi_xunlu", null) ?? new("mimi_xunlu");
        _deerAnimation = _deer.Get<FigureVisual>();
        _deerAnimation?.Play(Stand, true);
        placeDeer();
    }

    private void placeDeer() => BoardScene.Place(_deer, BoardScene.Pieces, DeerPlace);

    private void moveDeer()
    {
        // Cleared before the checks, so that after an early return the next idle call can start
        // the reindeer again.
        b_deerMoving = false;
        // A board that does not rest goes first; then it walks on.
        if (_deer == null || Board.getMain().GetFSM().CurrentState() is not MainState_Idle) return;
        // This has to come before the next cell is read: with 10 cells it holds at _deerPos 9,
        // where index 10 would be out of range.
        if (isLevelFinish())
        {
            stop();
            return;
        }
        var next = view(_landscape.Roads[_deerPos + 1]);
        var grid = Board.getGrid(next.x, next.y);
        if (grid == null) lookAhead();
        else if (grid.getHighestPiece() is ZsGift gift) openGift(gift);
        else if (grid.isObstacle()) stop();
        else walk(next);
    }

    /// <summary>The road runs out of the board without a present.</summary>
    private void lookAhead()
    {
        b_deerMoving = true;
        moveMap(() => b_deerMoving = false);
    }

    private void stop()
    {
        _deerAnimation?.Play(Stand, true);
        // In front of an obstacle the reindeer just stands, and the level ends only if the target
        // manager says so.
        if (isLevelFinish() || Board.targetManager.isLevelEnd()) Board.targetManager.endLevel();
    }

    private void walk(Cell next)
    {
        b_deerMoving = Board.touchLock = true;
        Board.runningSpecialCount++;
        MoveHelper.endHint();
        // Compared before step() moves _deerPos on; a step straight up or down keeps the old
        // direction.
        if (next.x != DeerCell.x) _deer!.Scale = new(next.x < DeerCell.x ? -1 : 1, 1, 1);
        if (_deerAnimation?.Playing != Walk) _deerAnimation?.Play(Walk, true);
        AudioMain.Singleton.eventInit(StepSound);
        step();
        later(DeerMoveTime, () =>
        {
            Board.runningSpecialCount--;
            moveDeer();
        });
    }

    private void step()
    {
        // Raised first, so that DeerPlace already names the cell to glide to.
        _deerPos++;
        Tween.Move(_deer!, DeerPlace, DeerMoveTime);
    }

    private void openGift(ZsGift gift)
    {
        b_deerMoving = Board.touchLock = true;
        Board.dropLock.Hold(this);
        MoveHelper.resetPiece();
        gift.openGift(_score.Of(++_giftCount));
        AudioMain.Singleton.eventInit(GiftSound);
        _deerAnimation?.Play(Happy, true);
        // The present is cheered for 0.6 seconds, then the step onto its cell takes 0.6 more; the
        // map scrolls at 1.2, when the glide is due to end.
        later(DeerMoveTime, step);
        later(2 * DeerMoveTime, () =>
        {
            _deerAnimation?.Play(Stand, true);
            moveMap(sendGift);
        });
    }

    /// <summary>Fruits ahead become steps, points and specials.</summary>
    private void sendGift()
    {
        var targets = Common.ShuffleGrid([.. Board.Columns().Where(canSend)]);
        if (targets.Count > 0) AudioMain.Singleton.eventInit(SendSound);
        EffectManager.playZsDeerFlashEffect(DeerPlace);
        _deerAnimation?.Play(Happy);
        _deerAnimation?.Queue(Stand, true);
        // Of five shuffled targets three are hit, the first with StepGift and the others with a
        // random entry of Gifts. With no target nothing is thrown, yet the locks below are still
        // released.
        for (int i = 0; i < Math.Min(GiftCount, targets.Count); i++)
        {
            EffectManager.playZsDeerFireEffect(DeerPlace, Common.getPiecePosition(targets[i].x, targets[i].y));
            BossSkill.Throw(targets[i], DeerPlace, i == 0 ? StepGift : Gifts[ToolsFunctions.GetRandom(0, Gifts.Length)],
                EffectManager.playZsGiftCrushEffect);
        }
        later(SendTime, () =>
        {
            b_deerMoving = false;
            Board.dropLock.Release(this);
            Board.getMain().GetFSM().ChangeState(MainState_CheckAndCrush.Instance());
        });
    }

    // Ahead, where the reindeer covers nothing.
    private bool canSend(Grid grid) => grid.x > DeerCell.x && grid is { enabled: true, bottomPiece: null, conveyorPiece: null }
        && grid.getHighestPiece() is { name: "normal" };

    private static void later(float seconds, Action action) => FrameScheduler.Instance().add(Common.getFrames(seconds), action);
}
