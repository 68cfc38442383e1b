namespace ClientCore;

/// <summary>The strip above the board that shows what a level asks for, and what has come of it.</summary>
public abstract partial class TargetPanel : WPanel
{
    /// <summary>So many steps without food are borne; after them somebody is hungry.</summary>
    protected const int HUNGRY_STEP = 3;

    /// <summary>So few are left that their number beats.</summary>
    protected const int NearlyDone = 3;

    /// <summary>The rules of the level, which this panel shows.</summary>
    protected LevelGoals goals { get; private set; } = null!;

    protected static GridManager Board => GridManager.Instance();

    private GameWindow? Window => Node.GetAbove<GameWindow>();

    protected override void Init()
    {
        base.Init();
        goals = Board.targetManager.goals;
        initTarget();
        goals.Counted += updateOrder;
    }

    protected abstract void initTarget();

    /// <summary>A piece was crushed: one that serves a wish flies to the panel.</summary>
    protected abstract void updateOrder(BasePiece piece, Wish? wish);

    /// <summary>A step was played: whoever waits gets bored or hungry.</summary>
    public virtual void updateRoleStep() { }

    /// <summary>Somebody has a way to go before the level begins; else all are in place.</summary>
    public virtual bool HasArrivals => false;

    /// <summary>The start hint has gone: those who play along come in, then the board is free.</summary>
    public virtual void onStartHintOver() => endOpening();

    /// <summary>A level that begins without its start hint finds everyone in place.</summary>
    public virtual void skipOpening() => endOpening();

    /// <summary>Few steps are left, and whoever waits for them gets nervous.</summary>
    public virtual void playLeftFiveStepAnim() { }

    /// <summary>There are more steps again.</summary>
    public virtual void playAddFiveStepAnim() { }

    /// <summary>The last wish is fulfilled.</summary>
    public virtual void cheer() { }

    /// <summary>No step is left, and the wishes are not fulfilled.</summary>
    public virtual void loseHeart() { }

    /// <summary>The level is over: its result shows the lion, so nobody else stands here.</summary>
    public virtual void hideRoles() { }

    protected void endOpening()
    {
        Board.dropLock.Release(this);
        Window?.showBoard();
    }

    /// <summary>What a piece turns into on its way to a hungry animal.</summary>
    protected static PictureFrame? FoodOf(int piece) =>
        Common.getFoodAwardItemIDByID(piece) is > 0 and var item
            ? RTexture.LoadSprite(TableDB.Singleton.ItemTable[item].m_ItemImage)
            : null;

    /// <summary>For a routine: waits until a tween has ended. A paused game holds it too.</summary>
    protected static IWaited Ended(Tween tween) => Wait.Until(() => !tween.Running);

    protected IWaited After(float seconds) => Ended(Tween.Delay(this, seconds, () => { }));
}
