namespace ClientCore;

/// <summary>Animals that come with their wishes, three at a time; the fruits of the board fly into their bowls.</summary>
public sealed class GameTargetCommon : TargetPanel
{
    private const int maxTargetNum = 3;

    [Layout] public Picture[] pieces = new Picture[maxTargetNum];
    [Layout] public Label[] nums = new Label[maxTargetNum];

    private List<EditorModelPieceItem> targets = [];
    // The order in each slot, -1 for none.
    private readonly int[] slots = [-1, -1, -1];
    private int next, finish_num, finish_piece_count, target_piece_total;

    protected override void initTarget()
    {
        targets = GridManager.Instance().getLevelConfig().getTargetCopy();
        target_piece_total = targets.Sum(target => target.count);
        for (int slot = 0; slot < maxTargetNum; slot++) addNewOrder(slot);
    }

    private void addNewOrder(int slot)
    {
        slots[slot] = next < targets.Count ? next++ : -1;
        bool used = slots[slot] >= 0;
        pieces[slot].Node.Active = nums[slot].Node.Active = used;
        if (!used) return;
        pieces[slot].Frame = RTexture.LoadSprite("Prefabs/Objects", Common.getPiecePrefabNameByID(targets[slots[slot]].piece));
        nums[slot].Text = targets[slots[slot]].count.ToString();
    }

    public override void updateOrder(BasePiece piece)
    {
        string kind = kindOf(piece);
        int slot = Array.FindIndex(slots, order => order >= 0 && Common.getPieceNameByID(targets[order].piece) == kind);
        if (slot < 0) return;
        var order = targets[slots[slot]];
        piece.isCollectPiece = true;
        finish_piece_count++;
        nums[slot].Text = (--order.count).ToString();
        if (order.count > 0) return;
        finish_num++;
        GridManager.Instance().targetManager.finishFishTarget(order.piece);
        addNewOrder(slot);
    }

    public override bool isFinished() => targets.Count > 0 && finish_num == targets.Count;

    public override int getLeftTargetNum() => target_piece_total - finish_piece_count;
}
