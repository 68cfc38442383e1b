namespace ClientCore;

/// <summary>An opponent with a strength; each wanted piece takes its share of it.</summary>
public class StrengthGoals(Level level) : LevelGoals(level)
{
    private const int DefaultStrength = 100;

    private int _done;

    public override int All { get; } = level.getBossHp() is > 0 and var strength ? strength : DefaultStrength;
    public override int Left => Math.Max(0, All - _done);

    protected override void Serve(Wish wish) => _done += wish.Count;
}
