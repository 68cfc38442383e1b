namespace ClientCore;

/// <summary>One animal with one wish in a speech bubble; it shares the player's joy, boredom and fright.</summary>
public abstract class OneWishPanel : TargetPanel
{
    [Layout] public Picture m_Piece = null!;
    [Layout] public Label m_Num = null!;

    /// <summary>Where the animal stands.</summary>
    [Layout] public Node targetPos = null!;

    protected FigurePicture? m_Role;

    private int _dontCollectCount;
    private bool _isCollect, _isLeftFiveStep;

    /// <summary>The animations of the animal.</summary>
    protected record Moods(string Stand, string Happy, string Hungry, string Pastime, string Fright, string Nervous);

    protected abstract Moods moods { get; }

    protected int m_TargetNum => goals.All;
    protected string Template => Common.getPiecePrefabNameByID(goals.Wishes[0].Piece);

    /// <summary>How many of the counted pieces have arrived.</summary>
    protected int Arrived { get; private set; }

    protected Node frame => m_Piece.Node.Parent!.Parent!;

    protected override void initTarget()
    {
        if (goals.Wishes.Count != 1) ToolsFunctions.LogError("Target Count Error !!! GameTargetCollects");
        m_Num.Text = m_TargetNum.ToString();
        m_Piece.Frame = PieceCreater.checkPieceNeedChange(goals.Wishes[0].Look);
        tick.Active = false;
    }

    protected override void updateOrder(BasePiece piece, Wish? wish)
    {
        if (wish == null) return;
        _isCollect = true;
        collect(piece);
    }

    /// <summary>Brings a counted piece to the animal, and calls <see cref="arrive"/> when it is there.</summary>
    protected abstract void collect(BasePiece piece);

    /// <summary>A counted piece has flown here, seen and heard.</summary>
    protected void land()
    {
        AudioMain.Singleton.eventInit(Sounds.InBowl);
        pulse(m_Piece.Node.Parent!, m_Piece.Node);
        arrive();
    }

    /// <summary>A counted piece has arrived.</summary>
    protected virtual void arrive()
    {
        Arrived++;
        m_Num.Text = (m_TargetNum - Arrived).ToString();
        if (Arrived == m_TargetNum)
        {
            m_Num.Node.Parent!.Active = false;
            tick.Active = true;
            Tween.Delay(this, 0.5f, () =>
            {
                Tween.Fade(m_Piece.Node.Parent!, 0, 0.2f);
                Tween.MoveLocalX(tick, 0, 0.2f, Ease.OutQuad);
            });
            complete();
            return;
        }
        if (m_TargetNum - Arrived == NearlyDone) beat(m_Num.Node.Parent!);
        if (!_isLeftFiveStep && m_Role?.Playing == moods.Stand) playThenStand(moods.Happy);
    }

    /// <summary>All that was wanted is there.</summary>
    protected abstract void complete();

    public override void updateRoleStep()
    {
        _dontCollectCount = _isCollect || _isLeftFiveStep ? 0 : _dontCollectCount + 1;
        _isCollect = false;
        if (_dontCollectCount <= HUNGRY_STEP) return;
        _dontCollectCount = 0;
        playThenStand(Global.Decor.Next(2) == 0 ? moods.Hungry : moods.Pastime);
    }

    public override void playLeftFiveStepAnim()
    {
        _isLeftFiveStep = true;
        m_Role?.Play(moods.Fright);
        m_Role?.Queue(moods.Nervous, true);
    }

    public override void playAddFiveStepAnim()
    {
        _isLeftFiveStep = false;
        playThenStand(moods.Happy);
    }

    public override void loseHeart() => m_Role?.Play("weak", true);

    protected void playThenStand(string animation)
    {
        m_Role?.Play(animation);
        m_Role?.Queue(moods.Stand, true);
    }

    private Node tick => frame.Find("duihao")!;
}
