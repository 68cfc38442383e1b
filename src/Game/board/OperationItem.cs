namespace ClientCore;

public enum GAME_RECORD_ITEM_TYPE { SEED, MOVE, ITEM, LEVEL }

/// <summary>One line of a level's log: the seed, the level with its date, or a move.</summary>
public readonly record struct OperationItem(GAME_RECORD_ITEM_TYPE type, Point position, Point direction)
{
    /// <summary>For example "1|3,8|-1,0".</summary>
    public override string ToString() => $"{(int)type}|{position}|{direction}";

    /// <summary>Reads a log; lines may end as on any system. One that is none raises a <see cref="FormatException"/>.</summary>
    public static List<OperationItem> LoadFromString(string text) =>
        [.. text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Select(parse)];

    private static OperationItem parse(string line) =>
        line.Split('|') is [var type, var place, var way] && Enum.TryParse(type, out GAME_RECORD_ITEM_TYPE kind)
            && Enum.IsDefined(kind) && point(place) is { } position && point(way) is { } direction
            ? new(kind, position, direction)
            : throw new FormatException($"\"{line}\" is no line of a record");

    private static Point? point(string text) =>
        text.Split(',') is [var first, var second] && int.TryParse(first, out int x) && int.TryParse(second, out int y)
            ? new(x, y)
            : null;
}
