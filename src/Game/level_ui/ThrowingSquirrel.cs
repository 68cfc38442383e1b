namespace ClientCore;

/// <summary>Comes out every six steps, rummages in its sack, and throws pieces onto the board when its level says so.</summary>
internal sealed class ThrowingSquirrel
{
    /// <summary>When she is the guest herself, nobody else throws.</summary>
    public const string Figure = "songshu";

    /// <summary>From where she stands up to her paws.</summary>
    public static readonly Vector3 Paws = new(0, 0.8f, 0);

    private const int ComesOut = 1, Rummages = 3;
    private const float Hidden = 100;

    private readonly FigurePicture? _figure;
    private readonly Node _node;
    private readonly Vector3 _home;
    private readonly BossGoals _goals;

    public ThrowingSquirrel(Node place, BossGoals goals)
    {
        _goals = goals;
        _node = RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, Figure, place) ?? new Node(Figure, place);
        _figure = _node.Get<FigurePicture>();
        goals.Thrower = _node.Position + Paws;
        _home = _node.LocalPosition;
        _node.LocalPosition -= new Vector3(0, Hidden, 0);
        _node.Active = false;
    }

    /// <summary>The player has made a move.</summary>
    public void Step()
    {
        switch (_goals.Round)
        {
            case ComesOut: ComeOut(); break;
            case Rummages: _figure?.Play("songshu_taodongxi", true); break;
            case BossGoals.Throws: Throw(); break;
        }
    }

    private void ComeOut()
    {
        _node.Active = true;
        _figure?.Play("songshu_zuanchulai");
        _figure?.Queue("songshu_taodongxi_zhanli", true);
        Tween.MoveLocal(_node, _home, 0.2f);
    }

    private void Throw()
    {
        _figure?.Play("songshu_rengdongxi");
        Tween.Delay(_node, 0.35f, () => EffectManager.playThrowEffect(_goals.Thrower));
        Tween.MoveLocal(_node, _home - new Vector3(0, Hidden, 0), 0.2f, delay: 1.6f).Then(() => _node.Active = false);
    }
}
