namespace ClientCore;

/// <summary>How large a number of a level may be. None is below 0 but -1, which an empty field of the editor gives.</summary>
public readonly record struct LevelNumber(int Most)
{
    private const int NotSet = -1;

    public static readonly LevelNumber Score = new(99_999_999), Steps = new(999), Amount = new(9999), Strength = new(999_999),
        Share = new(999), Week = new(2), Any = new(int.MaxValue);

    public bool Takes(int number) => number >= NotSet && number <= Most;

    public override string ToString() => Most == int.MaxValue ? "a whole number" : $"a whole number from 0 to {Most}";
}
