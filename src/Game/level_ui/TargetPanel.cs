namespace ClientCore;

/// <summary>The strip above the board that shows what a level asks for, counts it, and says when it is done.</summary>
public abstract class TargetPanel : WPanel
{
    protected override void Init()
    {
        base.Init();
        initTarget();
        GridManager.Instance().targetManager.IsOrderFinish = isFinished;
        GridManager.Instance().targetManager.GetOrderLeft = getLeftTargetNum;
    }

    protected abstract void initTarget();

    /// <summary>A piece was crushed: a wanted one is marked, counted, and flies to the panel.</summary>
    public abstract void updateOrder(BasePiece piece);

    /// <summary>A step was played: whoever waits gets bored or hungry.</summary>
    public virtual void updateRoleStep() { }

    public abstract bool isFinished();

    /// <summary>How many pieces are still wanted.</summary>
    public abstract int getLeftTargetNum();

    /// <summary>By which name goals know a piece: a fruit by its colour.</summary>
    protected static string kindOf(BasePiece piece) => Common.isStringAObstacle(piece.name) ? piece.name : piece.pieceColor ?? "";
}
