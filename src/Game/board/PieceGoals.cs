namespace ClientCore;

/// <summary>So many pieces of each kind, all wanted from the start.</summary>
public class PieceGoals(Level level) : LevelGoals(level)
{
    public override int All => Wishes.Sum(wish => wish.Count);
    public override int Left => Wishes.Sum(wish => wish.Left);

    protected override void Serve(Wish wish)
    {
        wish.Serve();
        // Fish look for something else.
        if (wish.Left == 0) GridManager.Instance().targetManager.finishFishTarget(wish.Piece);
    }
}
