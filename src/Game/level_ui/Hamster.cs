namespace ClientCore;

/// <summary>A little hamster: it drops in, waits for its ice lolly, and carries it home.</summary>
internal sealed class Hamster
{
    private const float Speed = 5;

    /// <summary>It stretches its paws before the lolly is there, and has it in them a moment after.</summary>
    private const float Reach = 0.35f, Grasp = 0.28f;

    private static readonly Vector3 Inwards = new(0.75f, 1, 1);

    private const string Stand = "xiaocangshu_zhanli", Happy = "xiaocangshu_kaixin";

    /// <summary>Long and wide lollies lie on their side: so turned they stand as the hamster holds them.</summary>
    private const float Upright = -102;

    private readonly Node _node;
    private readonly FigurePicture? _figure;

    public Hamster(Node place, Action arrived)
    {
        _node = RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, "cangshu_xiao", place) ?? new Node("cangshu_xiao", place);
        _figure = _node.Get<FigurePicture>();
        _figure?.Play("xiaocangshu_tiaoxiaqu");
        _figure?.Queue(Stand, true);
        float height = _node.LocalPosition.Y;
        _node.LocalPosition += new Vector3(0, 340, 0);
        Tween.MoveLocalY(_node, height, 0.35f, Ease.InQuad).Then(() =>
        {
            IsReady = true;
            arrived();
        });
    }

    /// <summary>It stands there with empty hands.</summary>
    public bool IsReady { get; private set; }

    /// <summary>And has nothing else to do.</summary>
    public bool IsWaiting => IsReady && _figure?.Playing == Stand;

    /// <summary>Passes the time.</summary>
    public void Pass(bool isHungry) =>
        playThenStand(isHungry ? "xiaocangshu_ele" : Global.Decor.Next(2) == 0 ? Happy : "xiaocangshu_moduzi");

    /// <summary>There will be no lolly for it; whoever has one licks on.</summary>
    public void Droop()
    {
        if (IsReady) _figure?.Play("weak", true);
    }

    /// <summary>There may be one after all.</summary>
    public void Cheer()
    {
        if (IsReady) playThenStand(Happy);
    }

    /// <summary>A lolly grows out of the ice and flies into its arms.</summary>
    public void Take(Node lolly, BEAR_TYPE kind, Action taken)
    {
        IsReady = false;
        BoardScene.Lift(lolly);
        var target = _node.Parent!.Position + new Vector3(0, 0.4f, -1);
        // At the edge of the board the window would cut it off.
        Tween.Move(lolly, lolly.Position * Inwards, 0.3f, Ease.OutQuad);
        Tween.Scale(lolly, lolly.Scale * 1.5f, 0.3f, Ease.OutQuad).Then(() =>
        {
            float time = Vector3.Distance(lolly.Position, target) / Speed;
            (float size, float angle) = kind switch
            {
                BEAR_TYPE.BEAR1 => (0.35f, 20),
                BEAR_TYPE.BEAR2 => (0.5f, Upright),
                _ => (0.38f, Upright),
            };
            Tween.Scale(lolly, new(size, size, 1), time);
            Tween.Turn(lolly, angle, time);
            Tween.Delay(_node, Math.Max(0, time - Reach), () =>
            {
                _figure?.Play($"xiaocangshu_baobinggun{(int)kind + 1}");
                _figure?.Queue($"xiaocangshu_tianbinggun{(int)kind + 1}", true);
            });
            Tween.Move(lolly, target, time, Ease.InOutBack).Then(() =>
            {
                AudioMain.Singleton.eventInit(Sounds.InBowl);
                // As small as the one that the hamster holds from then on.
                Tween.Scale(lolly, lolly.Scale * 0.6f, Grasp, Ease.InQuad)
                    .Then(() => PrefabPoolManager.Singleton.DespawnObject(lolly, PREFAB_TYPE.PIECE));
                taken();
            });
        });
    }

    private void playThenStand(string animation)
    {
        _figure?.Play(animation);
        _figure?.Queue(Stand, true);
    }

    public void Leave() => Tween.MoveLocalX(_node, _node.LocalPosition.X - 700, 3.5f).Then(_node.Destroy);
}
