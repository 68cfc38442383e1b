namespace ClientCore;

/// <summary>
/// A weekly match goes on until no step is left; how far the player came is known to its <see cref="WeeklyMatchBase"/>.
/// </summary>
public sealed class WeeklyGoals(Level level) : LevelGoals(level)
{
    public override int All => 0;
    public override int Left => 0;
    public override bool IsMet => false;
    public override IEnumerable<Wish> Open => Wishes;

    protected override void Serve(Wish wish) { }
}
