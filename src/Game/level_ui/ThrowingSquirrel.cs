namespace ClientCore;

/// <summary>Comes out every six steps, rummages in its sack, and throws pieces onto the board.</summary>
internal sealed class ThrowingSquirrel
{
    private const int ComesOut = 1, Rummages = 3, Throws = 4, Cycle = 6;
    private const float Hidden = 100;

    private readonly FigurePicture? figure;
    private readonly Node node;
    private readonly Vector3 home;
    private readonly string piece;
    private readonly int number;
    private int step;

    private static GridManager Board => GridManager.Instance();

    public ThrowingSquirrel(Node place, string piece, int number)
    {
        (this.piece, this.number) = (piece, number);
        node = RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, "songshu", place) ?? new Node("songshu", place);
        figure = node.Get<FigurePicture>();
        home = node.LocalPosition;
        node.LocalPosition -= new Vector3(0, Hidden, 0);
        node.Active = false;
    }

    /// <summary>The player has made a move.</summary>
    public void Step()
    {
        switch (++step)
        {
            case ComesOut: ComeOut(); break;
            case Rummages: figure?.Play("songshu_taodongxi", true); break;
            case Throws: Throw(); break;
            case Cycle: step = 0; break;
        }
    }

    private void ComeOut()
    {
        node.Active = true;
        figure?.Play("songshu_zuanchulai");
        figure?.Queue("songshu_taodongxi_zhanli", true);
        Tween.MoveLocal(node, home, 0.2f);
    }

    // The board keeps still until everything has landed.
    private void Throw()
    {
        Board.dropLock.Hold(this);
        figure?.Play("songshu_rengdongxi");
        Tween.Delay(Board.getMain(), 0.6f, () => BossSkill.SkillThrowPiece(node.Position, number, piece, () => Board.dropLock.Release(this)));
        Tween.MoveLocal(node, home - new Vector3(0, Hidden, 0), 0.2f, delay: 1.6f).Then(() => node.Active = false);
    }
}
