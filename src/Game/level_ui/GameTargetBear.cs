namespace ClientCore;

/// <summary>A family of hamsters waits for the ice lollies that lie under the ice, one for each of the little ones.</summary>
public sealed class GameTargetBear : TargetPanel
{
    private const int FoundSound = 79;

    /// <summary>The place of the big hamster, then those of the little ones.</summary>
    [Layout] public Node[] m_TargetPos = [];
    [Layout] public Picture m_TargetImage = null!;
    [Layout] public Label m_TargetNum = null!;

    private readonly Queue<(Node Lolly, BEAR_TYPE Kind, int Order)> waiting = [];
    private FigurePicture? m_ParentHamster;
    private Hamster?[] m_ChildrenHamster = [];
    private int m_ExitNum, m_LeftNum, m_DontCollectCount;
    private bool isCollect;

    private int m_OrderNum => goals.All;
    private int places => m_TargetPos.Length - 1;
    private int first => Math.Min(places, m_OrderNum);
    private Node box => m_TargetImage.Node.Parent!.Parent!;

    protected override void initTarget()
    {
        if (goals.Wishes.Count > 1) ToolsFunctions.LogError("Level Config's Target Number Is Greater Than 1 !!!");
        m_LeftNum = m_OrderNum;
        m_ChildrenHamster = new Hamster?[m_OrderNum];
        m_TargetNum.Text = m_OrderNum.ToString();
        m_TargetImage.Frame = RTexture.LoadSprite(RPrefab.kPreFabObjectPath, "bear");
        box.Find("duihao")!.Active = false;
        m_ParentHamster = RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, "cangshu_da", m_TargetPos[0])?.Get<FigurePicture>();
        m_ParentHamster?.Play("cangshu_zhanli", true);
        Board.dropLock.Hold(this);
    }

    public override void onStartHintOver()
    {
        int arrived = 0;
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
        isCollect = true;
        int order = m_OrderNum - goals.Left - 1;
        if (piece.m_piece is not { } found
            || PrefabPoolManager.Singleton.SpawnObject(found.Name, PREFAB_TYPE.PIECE, 1) is not { } lolly)
        {
            land(null);
            return;
        }
        (lolly.Position, lolly.Scale, lolly.Angle) = (found.Position, found.Scale, found.Angle);
        waiting.Enqueue((lolly, bear.m_BearType, order));
        serveNext();
    }

    public override void updateRoleStep()
    {
        if (isCollect) m_DontCollectCount = 0;
        else if (m_ChildrenHamster.Where(hamster => hamster is { IsWaiting: true }).ToArray() is { Length: > 0 } bored)
        {
            bool isHungry = ++m_DontCollectCount > HUNGRY_STEP;
            if (isHungry) m_DontCollectCount = 0;
            bored[Global.Decor.Next(bored.Length)]!.Pass(isHungry);
        }
        isCollect = false;
    }

    public override void hideRoles() => m_TargetPos[0].Active = false;

    // The next little one, if there is another, comes down to its place.
    private void addNewRole(Action? arrived = null)
    {
        if (m_LeftNum < 1) return;
        int index = m_OrderNum - m_LeftNum--;
        m_ChildrenHamster[index] = new Hamster(m_TargetPos[index % places + 1], () =>
        {
            arrived?.Invoke();
            serveNext();
        });
    }

    // A lolly flies as soon as its hamster stands there with empty hands.
    private void serveNext()
    {
        while (waiting.TryPeek(out var next) && m_ChildrenHamster[next.Order] is { IsReady: true } hamster)
        {
            waiting.Dequeue();
            AudioMain.Singleton.eventInit(FoundSound);
            hamster.Take(next.Lolly, next.Kind, () => land(hamster));
        }
    }

    private void land(Hamster? hamster)
    {
        m_ExitNum++;
        m_TargetNum.Text = (m_OrderNum - m_ExitNum).ToString();
        pulse(m_TargetImage.Node.Parent!, m_TargetImage.Node);
        if (m_OrderNum - m_ExitNum == NearlyDone) beat(m_TargetNum.Node.Parent!);
        if (m_ExitNum == m_OrderNum)
        {
            m_TargetNum.Node.Parent!.Active = false;
            box.Find("duihao")!.Active = true;
            m_ParentHamster?.Play("cangshu_kaixin", true);
        }
        Tween.Delay(this, 2, () =>
        {
            hamster?.Leave();
            addNewRole();
        });
    }
}
