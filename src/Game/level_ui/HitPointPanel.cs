namespace ClientCore;

/// <summary>Several kinds of pieces each do their share, until the strength of one creature is reached.</summary>
public abstract class HitPointPanel : TargetPanel
{
    // The room for each picture, and for all of them.
    private const float Widest = 62, Bubble = 190;

    [Layout] public Picture[] pieces = [];

    /// <summary>How long a bubble fades whose wishes are fulfilled.</summary>
    protected const float Leaving = 0.3f;

    private int _landed;

    protected int hp => goals.All;

    /// <summary>How much of it has been seen to arrive, 0 to 1.</summary>
    protected float Done => Math.Min(1, (float)_landed / hp);

    /// <summary>The same in whole percent.</summary>
    protected int Percent => Math.Min(100, 100 * _landed / hp);

    /// <summary>A piece of the board was worth something since the last step.</summary>
    protected bool isCollect { get; set; }

    protected override void initTarget()
    {
        int count = Math.Min(pieces.Length, goals.Wishes.Count);
        float room = Math.Min(Widest, Bubble / count);
        for (int i = 0; i < pieces.Length; i++)
        {
            pieces[i].Node.Active = i < count;
            if (i >= count) continue;
            pieces[i].Frame = PieceCreater.checkPieceNeedChange(goals.Wishes[i].Look);
            pieces[i].Rect.Size = new(room - 2);
            pieces[i].Node.LocalPosition = new((i - (count - 1) / 2f) * room, 0, 0);
        }
    }

    protected override void updateOrder(BasePiece piece, Wish? wish)
    {
        count(wish != null);
        if (wish == null) return;
        isCollect = true;
        var food = FoodOf(wish.Piece);
        fly(piece, Common.getPiecePrefabNameByID(wish.Piece), goal, () =>
        {
            _landed += wish.Count;
            arrive(food);
        }, food);
    }

    /// <summary>Where the pieces fly to.</summary>
    protected abstract Node goal { get; }

    /// <summary>A piece was crushed, a wanted one or another.</summary>
    protected virtual void count(bool isWanted) { }

    /// <summary>A piece has arrived as that food.</summary>
    protected abstract void arrive(PictureFrame? food);
}
