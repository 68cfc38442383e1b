namespace ClientCore;

/// <summary>The strip above the board that shows what a level asks for, counts it, and says when it is done.</summary>
public abstract partial class TargetPanel : WPanel
{
    /// <summary>What is wanted: a copy of the level's goals.</summary>
    protected List<EditorModelPieceItem> targets { get; private set; } = [];

    protected static GridManager Board => GridManager.Instance();

    private GameWindow? Window => Node.GetAbove<GameWindow>();

    protected override void Init()
    {
        base.Init();
        targets = Board.getLevelConfig().getTargetCopy();
        initTarget();
        Board.targetManager.IsOrderFinish = isFinished;
        Board.targetManager.GetOrderLeft = getLeftTargetNum;
    }

    protected abstract void initTarget();

    /// <summary>A piece was crushed: a wanted one is marked, counted, and flies to the panel.</summary>
    public abstract void updateOrder(BasePiece piece);

    /// <summary>A step was played: whoever waits gets bored or hungry.</summary>
    public virtual void updateRoleStep() { }

    public abstract bool isFinished();

    /// <summary>How many pieces are still wanted.</summary>
    public abstract int getLeftTargetNum();

    /// <summary>The start hint has gone: those who play along come in, then the board is free.</summary>
    public virtual void onStartHintOver() => endOpening();

    /// <summary>A level that begins without its start hint finds everyone in place.</summary>
    public virtual void skipOpening() => endOpening();

    /// <summary>Few steps are left, and whoever waits for them gets nervous.</summary>
    public virtual void playLeftFiveStepAnim() { }

    /// <summary>There are more steps again.</summary>
    public virtual void playAddFiveStepAnim() { }

    /// <summary>No step is left, and the wishes are not fulfilled.</summary>
    public virtual void loseHeart() { }

    /// <summary>The level is over: its result shows the lion, so nobody else stands here.</summary>
    public virtual void hideRoles() { }

    protected void endOpening()
    {
        Board.dropLock.Release(this);
        if (Window is { } window) window.m_Black.Active = false;
    }

    /// <summary>The last goal is met.</summary>
    protected static void finishTargets() => UIManager.Singleton.OnDateChange("UIGame", (int)GAME_UI_UPDATE_TYPE.TARGET_FINISH);

    /// <summary>What a piece turns into on its way to a hungry animal.</summary>
    protected static PictureFrame? FoodOf(int piece) =>
        Common.getFoodAwardItemIDByID(piece) is > 0 and var item ? RTexture.LoadSprite(TableDB.Singleton.ItemTable[item].m_ItemImage) : null;

    /// <summary>For a routine: waits until a tween has ended. A paused game holds it too.</summary>
    protected static IWaited Ended(Tween tween) => Wait.Until(() => !tween.Running);

    protected IWaited After(float seconds) => Ended(Tween.Delay(this, seconds, () => { }));

    /// <summary>By which name goals know a piece: a fruit by its colour.</summary>
    protected static string kindOf(BasePiece piece) => Common.isStringAObstacle(piece.name) ? piece.name : piece.pieceColor ?? "";
}
