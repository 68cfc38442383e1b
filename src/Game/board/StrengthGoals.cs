namespace ClientCore;

/// <summary>An opponent with a strength; each wanted piece takes its share of it.</summary>
public class StrengthGoals(Level level) : LevelGoals(level)
{
    private const int DefaultStrength = 100;

    private int done;

    public override int All { get; } = level.getBossHp() is > 0 and var strength ? strength : DefaultStrength;
    public override int Left => Math.Max(0, All - done);

    protected override void Serve(Wish wish) => done += wish.Count;
}
