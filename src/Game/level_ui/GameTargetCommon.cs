namespace ClientCore;

/// <summary>Animals come in with their wishes, three at a time; the fruits of the board fly into their bowls.</summary>
public sealed partial class GameTargetCommon : TargetPanel
{
    private const int FulfilledSound = 53;
    private const int maxTargetNum = 3, HappyCount = 5;

    [Layout] public Picture[] pieces = new Picture[maxTargetNum];
    [Layout] public Picture[] pages = new Picture[maxTargetNum];
    [Layout] public Label[] nums = new Label[maxTargetNum];

    /// <summary>How many animals still wait for a place.</summary>
    [Layout] public Label remainderTarget = null!;

    private readonly int[] roleStep = new int[maxTargetNum];
    private readonly Order?[] served = new Order?[maxTargetNum];
    private List<Order> orders = [], waiting = [];
    private int m_CurStep;

    protected override void initTarget()
    {
        orders = [.. goals.Wishes.Select(wish => new Order(wish))];
        waiting = [.. orders];
        showWaiting();
        for (int slot = 0; slot < maxTargetNum; slot++) frameOf(slot).Active = false;
        initRoles();
        Board.dropLock.Hold(this);
    }

    protected override void updateOrder(BasePiece piece, Wish? wish)
    {
        if (orders.Find(order => order.Wish == wish) is not { } order) return;
        if (++order.InThisStep > HappyCount)
        {
            order.InThisStep = 0;
            order.Role?.updateRoleAnim("happy");
        }
        if (goals.IsMet) Tween.Delay(this, 4, m_Lion.Jump);
        fly(piece, Common.getPiecePrefabNameByID(wish!.Piece), bowlPos[wish.Place], () => onCollectAnimOver(order),
            FoodOf(wish.Piece));
    }

    // A piece has landed in the bowl, where its animal may still have to come.
    private void onCollectAnimOver(Order order)
    {
        int slot = order.Wish.Place;
        order.Land();
        if (served[slot] != order) return;
        roleStep[slot] = 0;
        pulse(pages[slot].Node, pieces[slot].Node);
        showBowl(order);
    }

    private void showBowl(Order order)
    {
        int slot = order.Wish.Place;
        nums[slot].Text = order.Shown.ToString();
        if (order.Shown == 0) fillUp(order);
        else
        {
            if (order.Shown <= 3 && !Tween.IsMoving(countOf(slot))) beat(countOf(slot));
            if (order.Fullness >= 0.67f) order.Role?.updateBowlAnim(2);
            else if (order.Fullness >= 0.34f) order.Role?.updateBowlAnim(1);
        }
    }

    // The wish is fulfilled: a tick in place of the number, and the animal eats.
    private void fillUp(Order order)
    {
        int slot = order.Wish.Place;
        AudioMain.Singleton.eventInit(FulfilledSound);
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

    /// <summary>The look of a piece has changed: the wishes for it follow.</summary>
    public void refreshTarget(int type)
    {
        for (int slot = 0; slot < maxTargetNum; slot++)
            if (served[slot] is { } order && order.Wish.Piece == type) showPiece(slot, order);
    }

    private void showPiece(int slot, Order order) =>
        pieces[slot].Frame = PieceCreater.checkPieceNeedChange(order.Wish.Piece);

    private void showWaiting()
    {
        remainderTarget.Text = waiting.Count.ToString();
        remainderTarget.Node.Parent!.Active = waiting.Count > 0;
    }

    // The label on a bowl holds the picture and, beside it, the number or the tick.
    private Node countOf(int slot) => nums[slot].Node.Parent!;
    private Node frameOf(int slot) => countOf(slot).Parent!;
    private Node tickOf(int slot) => frameOf(slot).Find("duihao")!;
}
