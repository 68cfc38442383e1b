namespace ClientCore;

/// <summary>Several kinds of pieces each do their share, until the strength of one creature is reached.</summary>
public abstract class HitPointPanel : TargetPanel
{
    private const int DefaultHp = 100;

    [Layout] public Picture[] pieces = [];

    private readonly Dictionary<string, EditorModelPieceItem> m_Target = [];
    private int m_TargetCount, landed;

    protected int hp { get; private set; }

    /// <summary>How much of it has been seen to arrive, 0 to 1.</summary>
    protected float Done => Math.Min(1, (float)landed / hp);

    /// <summary>A piece of the board was worth something since the last step.</summary>
    protected bool isCollect { get; set; }

    protected override void initTarget()
    {
        hp = Board.getLevelConfig().getBossHp() is > 0 and var strength ? strength : DefaultHp;
        for (int i = 0; i < pieces.Length; i++) pieces[i].Node.Active = i < targets.Count;
        for (int i = 0; i < targets.Count; i++)
        {
            m_Target[Common.getPieceNameByID(targets[i].piece)] = targets[i];
            if (i < pieces.Length) pieces[i].Frame = RTexture.LoadSprite(RPrefab.kPreFabObjectPath, Common.getPiecePrefabNameByID(targets[i].piece));
        }
    }

    public override void updateOrder(BasePiece piece)
    {
        if (isFinished()) return;
        bool isWanted = m_Target.TryGetValue(kindOf(piece), out var target);
        count(isWanted);
        if (!isWanted) return;
        isCollect = piece.isCollectPiece = true;
        m_TargetCount += target!.count;
        if (isFinished()) finishTargets();
        var food = FoodOf(target.piece);
        fly(piece, Common.getPiecePrefabNameByID(target.piece), goal, () =>
        {
            landed += target.count;
            arrive(food);
        }, food);
    }

    /// <summary>Where the pieces fly to.</summary>
    protected abstract Node goal { get; }

    /// <summary>A piece was crushed, a wanted one or another.</summary>
    protected virtual void count(bool isWanted) { }

    /// <summary>A piece has arrived as that food.</summary>
    protected abstract void arrive(PictureFrame? food);

    public override bool isFinished() => hp > 0 && m_TargetCount >= hp;

    /// <summary>Percent of the strength that is still to be reached.</summary>
    public override int getLeftTargetNum() => (int)MathF.Floor((float)(hp - m_TargetCount) / hp * 100);
}
