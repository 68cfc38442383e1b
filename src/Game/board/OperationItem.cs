namespace ClientCore;

public enum GAME_RECORD_ITEM_TYPE { SEED, MOVE, ITEM, LEVEL }

/// <summary>One line of a level's log: the seed, the level with its date, or a move.</summary>
public readonly record struct OperationItem(GAME_RECORD_ITEM_TYPE type, Point position, Point direction)
{
    /// <summary>For example "1|3,8|-1,0".</summary>
    public override string ToString() => $"{(int)type}|{position}|{direction}";

    /// <summary>Reads a log; lines may end as on any system.</summary>
    public static List<OperationItem> LoadFromString(string text) =>
        [.. text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Select(parse)];

    private static OperationItem parse(string line)
    {
        string[] parts = line.Split('|');
        return new((GAME_RECORD_ITEM_TYPE)int.Parse(parts[0]), point(parts[1]), point(parts[2]));
    }

    private static Point point(string text)
    {
        string[] numbers = text.Split(',');
        return new(int.Parse(numbers[0]), int.Parse(numbers[1]));
    }
}
