namespace ClientCore;

/// <summary>Comes out every six steps, rummages in its sack, and throws pieces onto the board when its level says so.</summary>
internal sealed class ThrowingSquirrel
{
    /// <summary>When she is the guest herself, nobody else throws.</summary>
    public const string Figure = "songshu";

    private const int ComesOut = 1, Rummages = 3;
    private const float Hidden = 100;

    private readonly FigurePicture? figure;
    private readonly Node node;
    private readonly Vector3 home;
    private readonly BossGoals goals;

    public ThrowingSquirrel(Node place, BossGoals goals)
    {
        this.goals = goals;
        node = RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, Figure, place) ?? new Node(Figure, place);
        figure = node.Get<FigurePicture>();
        goals.Thrower = node.Position;
        home = node.LocalPosition;
        node.LocalPosition -= new Vector3(0, Hidden, 0);
        node.Active = false;
    }

    /// <summary>The player has made a move.</summary>
    public void Step()
    {
        switch (goals.Round)
        {
            case ComesOut: ComeOut(); break;
            case Rummages: figure?.Play("songshu_taodongxi", true); break;
            case BossGoals.Throws: Throw(); break;
        }
    }

    private void ComeOut()
    {
        node.Active = true;
        figure?.Play("songshu_zuanchulai");
        figure?.Queue("songshu_taodongxi_zhanli", true);
        Tween.MoveLocal(node, home, 0.2f);
    }

    private void Throw()
    {
        figure?.Play("songshu_rengdongxi");
        Tween.MoveLocal(node, home - new Vector3(0, Hidden, 0), 0.2f, delay: 1.6f).Then(() => node.Active = false);
    }
}
