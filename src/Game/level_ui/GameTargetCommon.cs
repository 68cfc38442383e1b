namespace ClientCore;

/// <summary>Animals that come with their wishes, three at a time; the fruits of the board fly into their bowls.</summary>
public sealed class GameTargetCommon : WPanel
{
    private const int maxTargetNum = 3;

    public Sprite[] pieces = [];

    private List<EditorModelPieceItem> targets = [];
    private int finish_num, cur_index, finish_piece_count, target_piece_total;

    protected override void Init()
    {
        base.Init();
        targets = GridManager.Instance().getLevelConfig().getTargetCopy();
        target_piece_total = targets.Sum(target => target.count);
        cur_index = Math.Min(maxTargetNum, targets.Count);
        GridManager.Instance().targetManager.IsOrderFinish = isFinished;
        GridManager.Instance().targetManager.GetOrderLeft = getLeftTargetNum;
    }

    /// <summary>A piece was crushed: the first animal that wants it gets it.</summary>
    public void updateOrder(BasePiece piece)
    {
        string kind = Common.isStringAObstacle(piece.name) ? piece.name : piece.pieceColor ?? "";
        if (targets.Take(cur_index).FirstOrDefault(target => target.count > 0 && Common.getPieceNameByID(target.piece) == kind) is not { } order) return;
        piece.isCollectPiece = true;
        finish_piece_count++;
        if (--order.count > 0) return;
        finish_num++;
        cur_index = Math.Min(cur_index + 1, targets.Count);
        GridManager.Instance().targetManager.finishFishTarget(order.piece);
    }

    public void updateRoleStep() { }

    public bool isFinished() => targets.Count > 0 && finish_num == targets.Count;

    public int getLeftTargetNum() => target_piece_total - finish_piece_count;
}
