/*
 * Landing, not crushing, moves this piece towards its end: onLanded calls dropOut, which either
 * leaves it where it is or slides it half a cell down. Only when the slide is over does
 * onDisappear score it and empty its cell. isCrushing lets the slide start just once.
 */
namespace ClientCore;

/// <summary>Falls and is swapped like a fruit, but nothing breaks it: it has to reach the lower edge of the board.</summary>
public sealed class Collect : BasePiece
{
    private const int StaySound = 178, LeaveSound = 179;

    public Collect(int x, int y, int type)
    {
        this.x = x;
        this.y = y;
        name = pieceColor = "collect";
        isObstacle = moveable = true;
        crushScore = Constants.score_collect_drop_out;
        id = PieceIds.Collect;
        createPiece();
    }

    public override bool takes(BaseItem tool) => tool is Switch or Refresh;

    public override void createPiece()
    {
        m_piece = new(name);
        setPosition(x, y);
        EffectManager.playCollectEffect(m_piece);
    }

    /// <summary>
    /// Left empty without a base call, so a hit changes neither hp nor score.
    /// </summary>
    public override void onCrush(string origin) { }

    public override void onLanded()
    {
        base.onLanded();
        dropOut();
    }

    /// <summary>Slides out of the board when no cell lies below.</summary>
    public void dropOut()
    {
        if (isCrushing) return;
        // One true entry is enough to keep it on the board.
        if (getGrid().bottomBlank.Contains(true))
        {
            AudioMain.Singleton.eventInit(StaySound);
            return;
        }
        isCrushing = true;
        GridManager.Instance().collectManager.lastCollect = true;
        AudioMain.Singleton.eventInit(LeaveSound);
        var below = Common.getPiecePosition(x, y) - new Vector3(0, Constants.gap / 2, 0);
        // An older tween on the same node would pull against the slide.
        Tween.Cancel(m_piece!);
        Tween.Move(m_piece!, below, Constants.pieceDisappearTime, Ease.OutQuad).Then(onDisappear);
    }

    private void onDisappear()
    {
        EffectManager.playCollectOutEffect(m_piece!.Position);
        var target = GridManager.Instance().targetManager;
        target.addScore(crushScore, name, "1", $"{x}", $"{y}");
        target.onPieceCrush(this);
        releaseObject();
        // The cell is emptied only if it still holds this piece, so one that took the place during
        // the slide is kept.
        if (getGrid().middlePiece == this) getGrid().middlePiece = null;
    }
}
