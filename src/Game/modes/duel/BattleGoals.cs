namespace ClientCore;

/// <summary>A duel is decided when one side has no painted cell left.</summary>
public sealed class BattleGoals(Level level) : LevelGoals(level)
{
    private readonly int _player = level.targets[0].piece, _rival = level.targets[1].piece;

    // Who never had honey cannot have lost it: such a level, which somebody is still making, goes on until the steps are used up.
    private readonly bool _canEnd = level.targets[0].count > 0 && level.targets[1].count > 0;

    private static Dictionary<int, int> Painted => GridManager.Instance().ai_battle.stream_count;

    /// <summary>The painted cells of each side.</summary>
    public int Player => Painted[_player];
    public int Rival => Painted[_rival];

    public override int All => Player + Rival;
    public override int Left => Rival;
    public override bool IsMet => _canEnd && (Player == 0 || Rival == 0);
    public override bool IsWon => Player > 0 && Rival == 0;

    // Painted cells are counted where they lie.
    public override IEnumerable<Wish> Open => [];

    protected override void Serve(Wish wish) { }
}
