/*
 * Two streams meet here: updateOrder puts each found lolly into a queue, and addNewRole brings the
 * hamsters to their places. Whichever side comes last calls serveNext, which hands the lolly at
 * the head of the queue to the hamster of the same order. When it has landed, land lowers the
 * number, and two seconds later that hamster leaves and the next one, if any is left, takes a
 * place.
 */
namespace ClientCore;

/// <summary>A family of hamsters waits for the ice lollies that lie under the ice, one for each of the little ones.</summary>
public sealed class GameTargetBear : TargetPanel
{
    private const int FoundSound = 79;

    /// <summary>The place of the big hamster, then those of the little ones.</summary>
    [Layout] public Node[] m_TargetPos = [];
    [Layout] public Picture m_TargetImage = null!;
    [Layout] public Label m_TargetNum = null!;

    private readonly Queue<(Node Lolly, BEAR_TYPE Kind, int Order)> _waiting = [];
    private FigurePicture? _parentHamster;
    private Hamster?[] _childrenHamster = [];
    /// <summary>
    /// _leftNum counts the hamsters still to be brought, _exitNum the lollies that have landed;
    /// they move at different times.
    /// </summary>
    private int _exitNum, _leftNum, _dontCollectCount;
    private bool _isCollect;

    private int m_OrderNum => goals.All;
    private int places => m_TargetPos.Length - 1;
    /// <summary>
    /// No more come at the start than there are places, and no more than there are lollies to find.
    /// </summary>
    private int first => Math.Min(places, m_OrderNum);
    private Node box => m_TargetImage.Node.Parent!.Parent!;

    protected override void initTarget()
    {
        if (goals.Wishes.Count > 1) ToolsFunctions.LogError("Level Config's Target Number Is Greater Than 1 !!!");
        _leftNum = m_OrderNum;
        _childrenHamster = new Hamster?[m_OrderNum];
        m_TargetNum.Text = m_OrderNum.ToString();
        m_TargetImage.Frame = RTexture.LoadSprite(RPrefab.kPreFabObjectPath, "bear");
        box.Find("duihao")!.Active = false;
        _parentHamster = RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, "cangshu_da", m_TargetPos[0])?.Get<FigurePicture>();
        _parentHamster?.Play("cangshu_zhanli", true);
        Board.dropLock.Hold(this);
    }

    public override bool HasArrivals => true;

    public override void onStartHintOver()
    {
        int arrived = 0;
        // Each sets out at a random moment within the first second, so arrivals are counted, and
        // whoever comes last ends the opening.
        for (int i = 0; i < first; i++)
            Tween.Delay(this, Global.Decor.NextSingle(), () => addNewRole(() => { if (++arrived == first) endOpening(); }));
    }

    public override void skipOpening()
    {
        for (int i = 0; i < first; i++) addNewRole();
        endOpening();
    }

    protected override void updateOrder(BasePiece piece, Wish? wish)
    {
        if (wish == null || piece is not Bear bear) return;
        _isCollect = true;
        // The number of this lolly from zero, which supposes that goals.Left has already gone
        // down: with 5 in all and 4 left it is 0, the first hamster's.
        int order = m_OrderNum - goals.Left - 1;
        if (piece.m_piece is not { } found
            || PrefabPoolManager.Singleton.SpawnObject(bear.lolly, PREFAB_TYPE.PIECE, 1) is not { } lolly)
        {
            // With nothing to show flying, the lolly counts as landed at once, so that the number
            // can still come down to zero.
            land(null);
            return;
        }
        (lolly.Position, lolly.Scale, lolly.Angle) = (found.Position, found.Scale, found.Angle);
        _waiting.Enqueue((lolly, bear.m_BearType, order));
        serveNext();
    }

    public override void updateRoleStep()
    {
        // A step with a find resets the count. Otherwise it rises while somebody waits, and one
        // waiting hamster, picked at random, passes the time; above HUNGRY_STEP it does so
        // hungrily and the count starts anew.
        if (_isCollect) _dontCollectCount = 0;
        else if (_childrenHamster.Where(hamster => hamster is { IsWaiting: true }).ToArray() is { Length: > 0 } bored)
        {
            bool isHungry = ++_dontCollectCount > HUNGRY_STEP;
            if (isHungry) _dontCollectCount = 0;
            bored[Global.Decor.Next(bored.Length)]!.Pass(isHungry);
        }
        _isCollect = false;
    }

    public override void loseHeart()
    {
        _parentHamster?.Play("weak", true);
        foreach (var hamster in _childrenHamster) hamster?.Droop();
    }

    public override void playAddFiveStepAnim()
    {
        _parentHamster?.Play("cangshu_kaixin");
        _parentHamster?.Queue("cangshu_zhanli", true);
        foreach (var hamster in _childrenHamster) hamster?.Cheer();
    }

    public override void hideRoles() => m_TargetPos[0].Active = false;

    // The next little one, if there is another, comes down to its place.
    private void addNewRole(Action? arrived = null)
    {
        if (_leftNum < 1) return;
        // The index uses _leftNum before it drops. With 5 hamsters and 3 places the fourth has
        // index 3 and goes to m_TargetPos[1], where the first stood; place 0 belongs to the big
        // one.
        int index = m_OrderNum - _leftNum--;
        _childrenHamster[index] = new Hamster(m_TargetPos[index % places + 1], () =>
        {
            arrived?.Invoke();
            serveNext();
        });
    }

    // A lolly flies as soon as its hamster stands there with empty hands.
    private void serveNext()
    {
        // Strictly in order: a lolly whose hamster is not ready holds up those behind it, until an
        // arrival calls this again.
        while (_waiting.TryPeek(out var next) && _childrenHamster[next.Order] is { IsReady: true } hamster)
        {
            _waiting.Dequeue();
            AudioMain.Singleton.eventInit(FoundSound);
            hamster.Take(next.Lolly, next.Kind, () => land(hamster));
        }
    }

    private void land(Hamster? hamster)
    {
        _exitNum++;
        m_TargetNum.Text = (m_OrderNum - _exitNum).ToString();
        pulse(m_TargetImage.Node.Parent!, m_TargetImage.Node);
        if (m_OrderNum - _exitNum == NearlyDone) beat(m_TargetNum.Node.Parent!);
        if (_exitNum == m_OrderNum)
        {
            m_TargetNum.Node.Parent!.Active = false;
            box.Find("duihao")!.Active = true;
            _parentHamster?.Play("cangshu_kaixin", true);
        }
        Tween.Delay(this, 2, () =>
        {
            hamster?.Leave();
            addNewRole();
        });
    }
}
