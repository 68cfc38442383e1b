namespace ClientCore;

// The reindeer on its road.
public sealed partial class WeeklyMatchXMAS
{
    private const int GiftSound = 257, StepSound = 258, SendSound = 263;
    private const float deerMoveTime = 0.6f, SendTime = 0.8f;
    private const string Stand = "mini_xunlu_zhanli", Walk = "mini_xunlu_yidong", Happy = "mini_xunlu_kaixin";

    /// <summary>Fruits that a present turns into something better.</summary>
    private const int gift_count = 3;

    private const string StepGift = "zs_yuansu_add5";
    private static readonly string[] gifts = ["random_wrapped", "random_striped_h", "random_striped_v", "zs_yuansu_jf"];

    private static readonly Vector3 Feet = new(0, -0.5f * Constants.gap, -0.6f);

    /// <summary>It walks, or opens a present: the match does not end before it stands.</summary>
    public bool b_deerMoving;

    private Node? m_deer;
    private FigureVisual? m_deerAnimation;

    /// <summary>How far it has come on the road, and how many presents it has opened.</summary>
    private int m_deerPos, m_giftCount;

    /// <summary>Where it stands on the board.</summary>
    private Cell DeerCell => view(landscape.Roads[m_deerPos]);

    private Vector3 DeerPlace => Common.getPiecePosition(DeerCell.x, DeerCell.y) + Feet;

    private void initDeer()
    {
        if (landscape.Roads.Count == 0) return;
        m_deer = RPrefab.Instantiate(RPrefab.kPreFabEffectPath, "mimi_xunlu", null) ?? new("mimi_xunlu");
        m_deerAnimation = m_deer.Get<FigureVisual>();
        m_deerAnimation?.Play(Stand, true);
        placeDeer();
    }

    private void placeDeer() => BoardScene.Place(m_deer, BoardScene.Pieces, DeerPlace);

    private void moveDeer()
    {
        b_deerMoving = false;
        // A board that does not rest goes first; then it walks on.
        if (m_deer == null || Board.getMain().GetFSM().CurrentState() is not MainState_Idle) return;
        if (isLevelFinish()) stop();
        else if (view(landscape.Roads[m_deerPos + 1]) is var next && Board.getGrid(next.x, next.y) is not { } grid) lookAhead();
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
        m_deerAnimation?.Play(Stand, true);
        if (isLevelFinish() || Board.targetManager.isLevelEnd()) Board.targetManager.endLevel();
    }

    private void walk(Cell next)
    {
        b_deerMoving = Board.touchLock = true;
        Board.runningSpecialCount++;
        MoveHelper.endHint();
        if (next.x != DeerCell.x) m_deer!.Scale = new(next.x < DeerCell.x ? -1 : 1, 1, 1);
        if (m_deerAnimation?.Playing != Walk) m_deerAnimation?.Play(Walk, true);
        AudioMain.Singleton.eventInit(StepSound);
        step();
        later(deerMoveTime, () =>
        {
            Board.runningSpecialCount--;
            moveDeer();
        });
    }

    private void step()
    {
        m_deerPos++;
        Tween.Move(m_deer!, DeerPlace, deerMoveTime);
    }

    private void openGift(ZsGift gift)
    {
        b_deerMoving = Board.touchLock = true;
        Board.dropLock.Hold(this);
        MoveHelper.resetPiece();
        gift.openGift(score.Of(++m_giftCount));
        AudioMain.Singleton.eventInit(GiftSound);
        m_deerAnimation?.Play(Happy, true);
        later(deerMoveTime, step);
        later(2 * deerMoveTime, () =>
        {
            m_deerAnimation?.Play(Stand, true);
            moveMap(sendGift);
        });
    }

    /// <summary>Fruits ahead become steps, points and specials.</summary>
    private void sendGift()
    {
        var targets = Common.ShuffleGrid([.. Board.Columns().Where(canSend)]);
        if (targets.Count > 0) AudioMain.Singleton.eventInit(SendSound);
        EffectManager.playZsDeerFlashEffect(DeerPlace);
        m_deerAnimation?.Play(Happy);
        m_deerAnimation?.Queue(Stand, true);
        for (int i = 0; i < Math.Min(gift_count, targets.Count); i++)
        {
            EffectManager.playZsDeerFireEffect(DeerPlace, Common.getPiecePosition(targets[i].x, targets[i].y));
            BossSkill.Throw(targets[i], DeerPlace, i == 0 ? StepGift : gifts[ToolsFunctions.GetRandom(0, gifts.Length)]);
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
