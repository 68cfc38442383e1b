namespace ClientCore;

/// <summary>The lion waits for acorns; each falls through the board and flies up to him when it has left it.</summary>
public sealed class GameTargetCollect : OneWishPanel
{
    private const float LionScale = 1.2f;

    protected override Moods moods { get; } =
        new("shizi_zhanli", "shizi_kaixin", "shizi_kunle", "shizi_xiuxian", "shizi_jinzhang", "shizi_jinzhang_zhanli");

    protected override void initTarget()
    {
        base.initTarget();
        m_Role = RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, "shizi_game", targetPos)?.Get<FigurePicture>();
        if (m_Role == null) return;
        m_Role.Node.Scale = new(LionScale, LionScale, 1);
        m_Role.Play(moods.Stand, true);
    }

    protected override void collect(BasePiece piece) => fly(piece, Template, m_Piece.Node, land);

    protected override void complete() => m_Role?.Play(moods.Happy, true);

    public override void hideRoles() => targetPos.Active = false;
}
