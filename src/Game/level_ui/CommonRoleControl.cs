namespace ClientCore;

/// <summary>An animal of the feeding levels: it walks in, hops up to its bowl, waits, eats, and walks on.</summary>
public sealed class CommonRoleControl : Component, IUpdate, IClick
{
    private const float Step = 40, Hop = 0.5f;
    private const int FullBowl = 3;
    private static readonly Vector2 Body = new(110, 140);

    // The voice of a large animal; those of others and of small ones follow it.
    private const int HappyVoice = 120, HungryVoice = 123, EatingVoice = 126;
    private const int PawsSound = 129;

    private FigurePicture? _anim;
    private GameTargetCommon? _panel;
    private Bowl? _box;
    private string _nextState = "";
    private int _index, _curBowlStatus, _wantedStatus;
    private bool _isFilling;

    /// <summary>How fast it walks.</summary>
    public float Pace { get; set; } = 1;

    /// <summary>The animal that likes a piece; one whose figure is missing is there all the same.</summary>
    public static CommonRoleControl Make(int piece, Node parent)
    {
        string name = Enum.GetName((PET_TYPE)piece) ?? piece.ToString();
        var node = RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, name, parent) ?? new Node(name, parent);
        var role = node.GetOrAdd<CommonRoleControl>();
        role._anim = node.GetBelow<FigurePicture>();
        role._anim?.Node.Add<AudioAnimation>().strAudioAnimation = voiceOf((PET_TYPE)piece);
        return role;
    }

    private static STR_AUDIO_ANIMATION[] voiceOf(PET_TYPE animal)
    {
        int size = animal switch
        {
            PET_TYPE.tuzi or PET_TYPE.niao or PET_TYPE.cangshu_da or PET_TYPE.cangshu_xiao => 2,
            PET_TYPE.gou or PET_TYPE.mao or PET_TYPE.huli or PET_TYPE.houzi => 1,
            _ => 0,
        };
        return
        [
            new("movein", PawsSound), new("moveout", PawsSound),
            new("happy", HappyVoice + size), new("hungry", HungryVoice + size), new("eat", EatingVoice + size),
        ];
    }

    /// <summary>Asks for an animation; the last wish of a frame counts.</summary>
    public void updateRoleAnim(string name) => _nextState = name;

    /// <summary>How long it takes from one place to the next.</summary>
    public float getMoveTime() => (_anim?.Length("movein") ?? 0.8f) / Pace;

    public void Update()
    {
        if (_nextState == "") return;
        string state = _nextState;
        _nextState = "";
        switch (state)
        {
            case "stand": _anim?.Play("stand", true); break;
            case "ruchang": walk("movein"); break;
            case "eating": updateBowlAnim(FullBowl); break;
            case "happy": react("happy"); break;
            case "hungry": react("hungry"); break;
            case "xiuxian": react("relax"); break;
            case "weak": _anim?.Play("weak", true); break;
            case "cheerup": playThenStand("happy"); break;
            case "lookleft": react("lookLeft"); break;
            case "lookright": react("lookRight"); break;
        }
    }

    /// <summary>It hops from behind the swing up to its bowl.</summary>
    public void takePlace(GameTargetCommon panel, int slot, Bowl bowl, int piece)
    {
        (_panel, _index, _box) = (panel, slot, bowl);
        Area body = Node.GetOrAdd<Area>();
        (body.Size, body.Center) = (Body, new(0, Body.Y / 2));
        _nextState = "";
        _anim?.Speed = 1;
        bowl.Appear(piece);
        playThenStand("jumpup");
        Tween.MoveLocalY(Node, Node.LocalPosition.Y + Step, Hop, Ease.OutQuad);
        Tween.Delay(Node, Hop / 2, () =>
        {
            Node.SetParent(panel.front, keepWorld: true);
            Node.SetFirst();
        });
    }

    public void OnClick(Touch touch) => onAnimClick();

    /// <summary>Counts who is liked so much that players tap him.</summary>
    public void onAnimClick() => GameStats.onCustomEvent($"Touch_Game_{Node.Name.Split('(')[0]}", null, true);

    /// <summary>Fills the bowl up to a stage, one after the other; a full one is eaten.</summary>
    public void updateBowlAnim(int index)
    {
        _wantedStatus = Math.Max(_wantedStatus, index);
        if (!_isFilling) playBowlAnim();
    }

    private void playBowlAnim()
    {
        _isFilling = _curBowlStatus < _wantedStatus;
        if (_isFilling) Tween.Delay(Node, _box!.Fill(_curBowlStatus++), playBowlAnim);
        else if (_curBowlStatus == FullBowl) playEatAnim();
    }

    private void playEatAnim()
    {
        _panel!.showEnviousAnim(_index);
        _anim?.Play("eat");
        _box!.Fill(FullBowl);
        Tween.Delay(Node, _anim?.Length("eat") ?? 1, hopDown);
    }

    private void hopDown()
    {
        _box!.Leave();
        _anim?.Play("jumpdown");
        Tween.MoveLocalY(Node, Node.LocalPosition.Y - Step, Hop, Ease.InQuad, Hop / 2);
        Tween.Delay(Node, Hop / 2, () =>
        {
            Node.SetParent(_panel!.Node, keepWorld: true);
            Node.SetFirst();
        });
        Tween.Delay(Node, _anim?.Length("jumpdown") ?? 1, walkAway);
    }

    private void walkAway()
    {
        walk("moveout");
        _panel!.addNewRole(_index);
        Tween.MoveLocalX(Node, Node.LocalPosition.X - 500, 1).Then(Node.Destroy);
    }

    private void walk(string animation)
    {
        _anim?.Speed = Pace;
        _anim?.Play(animation, true);
    }

    // Only whoever stands and waits shows what it feels.
    private void react(string animation)
    {
        if (_anim?.Playing == "stand") playThenStand(animation);
    }

    private void playThenStand(string animation)
    {
        _anim?.Play(animation);
        _anim?.Queue("stand", true);
    }
}
