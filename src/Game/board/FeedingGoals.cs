namespace ClientCore;

/// <summary>Three animals eat at a time; whoever is full makes room for the next one.</summary>
public sealed class FeedingGoals : PieceGoals
{
    private const int Places = 3, Middle = 1;

    /// <summary>Ticks from the last piece that one wanted to the first that counts for the next.</summary>
    private const int Change = 120;

    private readonly List<Wish> _open = [];

    public FeedingGoals(Level level) : base(level)
    {
        for (int i = 0; i < Math.Min(Places, Wishes.Count); i++)
        {
            // A single animal sits in the middle.
            Wishes[i].Place = Wishes.Count == 1 ? Middle : i;
            _open.Add(Wishes[i]);
        }
    }

    public override IEnumerable<Wish> Open => _open;

    protected override void Serve(Wish wish)
    {
        base.Serve(wish);
        if (wish.Left > 0) return;
        _open.Remove(wish);
        if (Wishes.FirstOrDefault(other => other.Place < 0) is not { } next) return;
        next.Place = wish.Place;
        FrameScheduler.Instance().add(Change, () => _open.Add(next));
    }
}
