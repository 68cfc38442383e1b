namespace Bot;

/// <summary>Watches an amount: what came in and what was spent since the last day.</summary>
public sealed class Purse(Func<int> amount)
{
    private int? _last;

    public int In { get; private set; }
    public int Out { get; private set; }

    /// <summary>What came in on all days.</summary>
    public int All { get; private set; }

    /// <summary>A day begins.</summary>
    public void Begin() => In = Out = 0;

    public void Look()
    {
        int now = amount();
        int change = now - (_last ?? now);
        if (change > 0) (In, All) = (In + change, All + change);
        else Out -= change;
        _last = now;
    }

    public override string ToString() => $"{In,6} {-Out,6}";
}
