namespace ClientCore;

/// <summary>A duel is decided when one side has no painted cell left.</summary>
public sealed class BattleGoals(Level level) : LevelGoals(level)
{
    /// <summary>The painted cells of both sides; nobody has lost before they are counted.</summary>
    public int Player { get; set; } = 1;
    public int Rival { get; set; } = 1;

    public override int All => Player + Rival;
    public override int Left => Rival;
    public override bool IsMet => Player == 0 || Rival == 0;
    public override bool IsWon => Player > 0 && Rival == 0;

    // Painted cells are counted where they lie.
    public override IEnumerable<Wish> Open => [];

    protected override void Serve(Wish wish) { }
}
