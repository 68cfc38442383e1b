namespace ClientCore;

/// <summary>Animals come in with their wishes, three at a time; the fruits of the board fly into their bowls.</summary>
public sealed partial class GameTargetCommon : TargetPanel
{
    private const int FulfilledSound = 53;
    private const int MaxTargetNum = 3, HappyCount = 5;

    [Layout] public Picture[] pieces = new Picture[MaxTargetNum];
    [Layout] public Picture[] pages = new Picture[MaxTargetNum];
    [Layout] public Label[] nums = new Label[MaxTargetNum];

    /// <summary>How many animals still wait for a place.</summary>
    [Layout] public Label remainderTarget = null!;

    private readonly int[] _roleStep = new int[MaxTargetNum];
    private readonly Order?[] _served = new Order?[MaxTargetNum];
    private List<Order> _orders = [], _waiting = [];
    private int _curStep;

    protected override void initTarget()
    {
        _orders = [.. goals.Wishes.Select(wish => new Order(wish))];
        _waiting = [.. _orders];
        showWaiting();
        for (int slot = 0; slot < MaxTargetNum; slot++) frameOf(slot).Active = false;
        initRoles();
        Board.dropLock.Hold(this);
    }

    protected override void updateOrder(BasePiece piece, Wish? wish)
    {
        if (_orders.Find(order => order.Wish == wish) is not { } order) return;
        if (++order.InThisStep > HappyCount)
        {
            order.InThisStep = 0;
            order.Role?.updateRoleAnim("happy");
        }
        if (goals.IsMet) Tween.Delay(this, 4, callLion);
        fly(piece, Common.getPiecePrefabNameByID(wish!.Piece), bowlPos[wish.Place], () => onCollectAnimOver(order),
            FoodOf(wish.Piece));
    }

    // A piece has landed in the bowl, where its animal may still have to come.
    private void onCollectAnimOver(Order order)
    {
        int slot = order.Wish.Place;
        AudioMain.Singleton.eventInit(Sounds.InBowl);
        order.Land();
        if (_served[slot] != order) return;
        _roleStep[slot] = 0;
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
        _served[slot] = null;
        countOf(slot).Active = false;
        tickOf(slot).Active = true;
        order.Role?.updateRoleAnim("eating");
        Tween.Delay(this, 1.2f, () =>
        {
            if (_served[slot] == null) Tween.Scale(frameOf(slot), new(0, 0, 1), 0.2f, Ease.InQuad);
        });
    }

    public override void updateRoleStep()
    {
        int[] busy = [.. Enumerable.Range(0, MaxTargetNum).Where(slot => _served[slot] != null)];
        if (++_curStep % 3 == 0 && busy.Length > 0)
        {
            int slot = busy[Global.Decor.Next(busy.Length)];
            _served[slot]!.Role?.updateRoleAnim("xiuxian");
            _roleStep[slot] = 0;
        }
        for (int slot = 0; slot < MaxTargetNum; slot++)
        {
            if (++_roleStep[slot] <= HUNGRY_STEP) continue;
            _roleStep[slot] = 0;
            ask(slot, "hungry");
        }
        foreach (var order in _orders) order.InThisStep = 0;
    }

    /// <summary>The look of a piece has changed: the wishes for it follow.</summary>
    public void refreshTarget(int type)
    {
        for (int slot = 0; slot < MaxTargetNum; slot++)
            if (_served[slot] is { } order && order.Wish.Piece == type) showPiece(slot, order);
    }

    private void showPiece(int slot, Order order) =>
        pieces[slot].Frame = PieceCreater.checkPieceNeedChange(order.Wish.Look);

    private void showWaiting()
    {
        remainderTarget.Text = _waiting.Count.ToString();
        remainderTarget.Node.Parent!.Active = _waiting.Count > 0;
    }

    // The label on a bowl holds the picture and, beside it, the number or the tick.
    private Node countOf(int slot) => nums[slot].Node.Parent!;
    private Node frameOf(int slot) => countOf(slot).Parent!;
    private Node tickOf(int slot) => frameOf(slot).Find("duihao")!;
}
