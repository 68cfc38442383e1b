namespace Neighbours;

/// <summary>Chance that stays as it fell: the same numbers always give the same answer.</summary>
internal static class Chance
{
    /// <summary>From 0 up to, but never, 1.</summary>
    public static double Of(params ReadOnlySpan<long> numbers)
    {
        ulong mixed = 0x9E3779B97F4A7C15;
        foreach (long number in numbers)
        {
            mixed = (mixed ^ (ulong)number) * 0xBF58476D1CE4E5B9;
            mixed = (mixed ^ mixed >> 29) * 0x94D049BB133111EB;
            mixed ^= mixed >> 32;
        }
        return (mixed >> 11) / (double)(1UL << 53);
    }
}
