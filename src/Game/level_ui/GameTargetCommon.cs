namespace ClientCore;

/// <summary>Animals come in with their wishes, three at a time; the fruits of the board fly into their bowls.</summary>
public sealed partial class GameTargetCommon : TargetPanel
{
    private const int maxTargetNum = 3, HUNGRY_STEP = 3, HappyCount = 5;

    [Layout] public Picture[] pieces = new Picture[maxTargetNum];
    [Layout] public Picture[] pages = new Picture[maxTargetNum];
    [Layout] public Label[] nums = new Label[maxTargetNum];

    /// <summary>How many animals still wait for a place.</summary>
    [Layout] public Label remainderTarget = null!;

    private readonly int[] roleStep = new int[maxTargetNum];
    private readonly Order?[] served = new Order?[maxTargetNum];
    private List<Order> orders = [];
    private int m_CurStep, finish_num, cur_index, cur_left_num, finish_piece_count;

    protected override void initTarget()
    {
        orders = targets.ConvertAll(target => new Order(target));
        showWaiting(orders.Count);
        for (int slot = 0; slot < maxTargetNum; slot++) frameOf(slot).Active = false;
        initRoles();
        Board.dropLock.Hold(this);
    }

    public override void updateOrder(BasePiece piece)
    {
        string kind = kindOf(piece);
        // Animals are served in the order in which they came; those that are still on their way don't count yet.
        if (orders.Take(cur_index).FirstOrDefault(order => order.Name == kind && order.Left > 0) is not { } order) return;
        piece.isCollectPiece = true;
        finish_piece_count++;
        order.Count();
        if (order.InThisStep > HappyCount)
        {
            order.InThisStep = 0;
            order.Role?.updateRoleAnim("happy");
        }
        if (order.Left == 0) finishOneOrder(order);
        fly(piece, Common.getPiecePrefabNameByID(order.Piece), bowlPos[order.Slot], () => onCollectAnimOver(order), FoodOf(order.Piece));
    }

    private void finishOneOrder(Order order)
    {
        Board.targetManager.finishFishTarget(order.Piece);
        if (++finish_num < orders.Count) return;
        finishTargets();
        Tween.Delay(this, 4, m_Lion.Jump);
    }

    // A piece has landed in the bowl.
    private void onCollectAnimOver(Order order)
    {
        int slot = order.Slot;
        roleStep[slot] = 0;
        order.Land();
        nums[slot].Text = order.Shown.ToString();
        pulse(pages[slot].Node, pieces[slot].Node);
        if (order.Shown == 0) fillUp(order);
        else
        {
            if (order.Shown == 3) beat(countOf(slot));
            if (order.Fullness >= 0.67f) order.Role?.updateBowlAnim(2);
            else if (order.Fullness >= 0.34f) order.Role?.updateBowlAnim(1);
        }
    }

    // The wish is fulfilled: a tick in place of the number, and the animal eats.
    private void fillUp(Order order)
    {
        int slot = order.Slot;
        AudioMain.Singleton.eventInit(53);
        served[slot] = null;
        countOf(slot).Active = false;
        tickOf(slot).Active = true;
        order.Role?.updateRoleAnim("eating");
        Tween.Delay(this, 1.2f, () => { if (served[slot] == null) frameOf(slot).Active = false; });
    }

    public override void updateRoleStep()
    {
        int[] busy = [.. Enumerable.Range(0, maxTargetNum).Where(slot => served[slot] != null)];
        if (++m_CurStep % 3 == 0 && busy.Length > 0)
        {
            int slot = busy[Global.Decor.Next(busy.Length)];
            served[slot]!.Role?.updateRoleAnim("xiuxian");
            roleStep[slot] = 0;
        }
        for (int slot = 0; slot < maxTargetNum; slot++)
        {
            if (++roleStep[slot] <= HUNGRY_STEP) continue;
            roleStep[slot] = 0;
            served[slot]?.Role?.updateRoleAnim("hungry");
        }
        foreach (var order in orders) order.InThisStep = 0;
    }

    public override bool isFinished() => orders.Count > 0 && finish_num == orders.Count;

    public override int getLeftTargetNum() => targets.Sum(target => target.count) - finish_piece_count;

    /// <summary>The look of a piece has changed: the wishes for it follow.</summary>
    public void refreshTarget(int type)
    {
        for (int slot = 0; slot < maxTargetNum; slot++)
            if (served[slot] is { } order && order.Piece == type) showPiece(slot, order);
    }

    private void showPiece(int slot, Order order) =>
        pieces[slot].Frame = RTexture.LoadSprite(RPrefab.kPreFabObjectPath, Common.getPiecePrefabNameByID(order.Piece));

    private void showWaiting(int count)
    {
        cur_left_num = count;
        remainderTarget.Text = count.ToString();
        remainderTarget.Node.Parent!.Active = count > 0;
    }

    // The label on a bowl holds the picture and, beside it, the number or the tick.
    private Node countOf(int slot) => nums[slot].Node.Parent!;
    private Node frameOf(int slot) => countOf(slot).Parent!;
    private Node tickOf(int slot) => frameOf(slot).Find("duihao")!;
}
