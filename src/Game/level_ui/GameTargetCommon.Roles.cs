namespace ClientCore;

// The animals come and go.
public sealed partial class GameTargetCommon
{
    private const float RoleOffsetY = 40, RoleOffsetX = 130;

    /// <summary>Seconds until an animal that has come has shown its wish.</summary>
    private const float WishTime = 1;

    /// <summary>Seconds from one animal to the next when all do the same: in step they would be one drawing.</summary>
    private const float Apart = 0.13f;

    // Who goes furthest hurries most, so that each hops up to its bowl a moment after the last one.
    private static readonly float[] Paces = [1.3f, 1.2f, 1];

    /// <summary>The entrance, then the three places on the swing.</summary>
    [Layout] public Node[] targetPos = new Node[MaxTargetNum + 1];

    /// <summary>The openings of the bowls; each bowl stands below the parent of its own.</summary>
    [Layout] public Node[] bowlPos = new Node[MaxTargetNum];

    /// <summary>On the swing: who stands here is drawn before those who wait behind it.</summary>
    [Layout] public Node front = null!;

    private readonly Bowl[] _boxes = new Bowl[MaxTargetNum];
    private VictoryLion _lion = null!;

    private Vector3 Entrance => targetPos[0].LocalPosition - new Vector3(0, RoleOffsetY, 0);

    private void initRoles()
    {
        for (int slot = 0; slot < MaxTargetNum; slot++) _boxes[slot] = new Bowl(bowlPos[slot].Parent!);
        foreach (var order in _orders)
        {
            order.Role = CommonRoleControl.Make(order.Wish.Piece, Node);
            order.Role.Node.SetFirst();
            order.Role.Node.LocalPosition = Entrance + new Vector3(RoleOffsetX, 0, 0);
            order.Role.Node.Active = false;
        }
        _lion = new VictoryLion(Node, targetPos[0].LocalPosition.Y);
    }

    public override bool HasArrivals => true;

    public override void onStartHintOver()
    {
        var first = _orders.FindAll(order => order.Wish.Place >= 0);
        // A level that is still being made may have no goal yet.
        if (first.Count == 0) endOpening();
        int arrived = 0;
        for (int i = 0; i < first.Count; i++)
        {
            int slot = first[i].Wish.Place;
            Tween.Delay(this, i * 0.8f, () => addNewRole(slot, () => { if (++arrived == first.Count) endOpening(); }));
        }
    }

    public override void skipOpening()
    {
        for (int slot = 0; slot < MaxTargetNum; slot++)
        {
            if (takeNext(slot) is not { } order) continue;
            order.Role!.Node.LocalPosition = Entrance with { X = targetPos[slot + 1].LocalPosition.X };
            serve(order);
        }
        endOpening();
    }

    /// <summary>The next animal, if any still waits, walks to a place.</summary>
    public void addNewRole(int slot, Action? arrived = null)
    {
        if (takeNext(slot) is not { } order) return;
        if (_waiting.Count > 0) Tween.Delay(this, 1, peekIn);
        var role = order.Role!;
        role.Pace = Paces[slot];
        role.updateRoleAnim("ruchang");
        float time = role.getMoveTime() * (MaxTargetNum - slot);
        Tween.MoveLocalX(role.Node, targetPos[slot + 1].LocalPosition.X, time).Then(() =>
        {
            serve(order);
            arrived?.Invoke();
            if (order.Wish == goals.Wishes[0]) Tween.Delay(this, WishTime, showWanted);
        });
    }

    // Whoever has begun to play needs no notice, and a lesson shows what to do by itself.
    private static void showWanted()
    {
        if (!Board.touchLock && Board.pieceTouched == null && !TutorialMain.TutorialAllCheck()) Board.initTargetNotice();
    }

    /// <summary>The others look at the one that eats.</summary>
    public void showEnviousAnim(int slot)
    {
        for (int other = 0; other < MaxTargetNum; other++)
            if (other != slot) _served[other]?.Role?.updateRoleAnim(slot < other ? "lookleft" : "lookright");
    }

    public override void loseHeart() => askAll("weak");

    public override void playAddFiveStepAnim() => askAll("cheerup");

    private void askAll(string animation)
    {
        for (int slot = 0; slot < MaxTargetNum; slot++) ask(slot, animation);
    }

    // Whoever stands there when its turn comes.
    private void ask(int slot, string animation) =>
        Tween.Delay(this, slot * Apart, () => _served[slot]?.Role?.updateRoleAnim(animation));

    // It comes up where the last ones may still eat, and where they walk by.
    private void callLion()
    {
        if (_orders.Exists(order => order.Role is { Alive: true })) Tween.Delay(this, 0.1f, callLion);
        else _lion.Jump();
    }

    public override void hideRoles() => _lion.Hide();

    private Order? takeNext(int slot)
    {
        if (_waiting.Find(order => order.Wish.Place == slot) is not { } order) return null;
        _waiting.Remove(order);
        showWaiting();
        _roleStep[slot] = 0;
        order.Role!.Node.Active = true;
        return order;
    }

    // Whoever comes next looks in from the side.
    private void peekIn()
    {
        if (_waiting.FirstOrDefault()?.Role is not { Node.Active: false } next) return;
        next.Node.Active = true;
        Tween.MoveLocalX(next.Node, Entrance.X, 0.2f);
    }

    // It has reached its place: it hops up to its bowl and shows its wish.
    private void serve(Order order)
    {
        int slot = order.Wish.Place;
        _served[slot] = order;
        order.Role!.takePlace(this, slot, _boxes[slot], order.Wish.Piece);
        showPiece(slot, order);
        Tween.Cancel(countOf(slot));
        countOf(slot).Scale = Vector3.One;
        countOf(slot).Active = frameOf(slot).Active = true;
        tickOf(slot).Active = false;
        frameOf(slot).Scale = new(0, 0, 1);
        Tween.Scale(frameOf(slot), Vector3.One, 0.25f, Ease.OutBack, 0.5f);
        nums[slot].Text = order.Shown.ToString();
        // It may have got something before it came.
        Tween.Delay(order.Role.Node, 1, () => { if (order.Fullness > 0 && _served[slot] == order) showBowl(order); });
    }
}
