namespace Bot;

/// <summary>What the tables were balanced for: somebody who plays for half an hour a day.</summary>
public static class Plan
{
    /// <summary>What a day brings in the mean.</summary>
    public const double Diamonds = 43, Silver = 9600, Tools = 1.8;

    // Whoever plays for ten minutes a day needs two and a half times as many days.
    private const double Slower = 2.5;

    private static readonly (int Day, int Level)[] Road =
        [(0, 1), (1, 4), (2, 8), (3, 11), (4, 15), (5, 18), (6, 21), (7, 23), (8, 26), (9, 28), (10, 32), (11, 34), (12, 37),
            (13, 39), (14, 42), (21, 59), (28, 79), (35, 94), (42, 111), (49, 120)];

    public static int LevelOn(int day)
    {
        double slow = day * Slower;
        int next = Array.FindIndex(Road, step => step.Day >= slow);
        if (next < 0) return Road[^1].Level;
        var (from, to) = (Road[next - 1], Road[next]);
        return (int)double.Lerp(from.Level, to.Level, (slow - from.Day) / (to.Day - from.Day));
    }
}
