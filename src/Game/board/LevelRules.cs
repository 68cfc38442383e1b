namespace ClientCore;

/// <summary>What every level file must keep to, so that the board can play it.</summary>
public static class LevelRules
{
    private const int Size = EditorModelLevel.Size;

    /// <summary>The first broken rule in words, or none.</summary>
    public static string? Check(EditorModelLevel level) => Faults(level).FirstOrDefault();

    /// <summary>Every broken rule in words.</summary>
    public static IEnumerable<string> Faults(EditorModelLevel level)
    {
        if (level.column != Size || level.row != Size) yield return "the board must have 9 columns and 9 rows";
        if (level.grid.Length != Size * Size)
        {
            yield return $"'grid' has {level.grid.Length} characters instead of 81";
            yield break;
        }
        if (!level.grid.Contains('1')) yield return "no cell is playable";
        if (level.star.Count < 3) yield return "'star' needs three scores";
        if (level.piece.Count < 3 || level.piece.Any(IsIncomplete)) yield return "'piece' needs three layers of 9 x 9";
        if (level.piece_setting.Count(item => item.piece is >= 1 and <= 6 && item.count > 0) < 2)
            yield return "'piece_setting' needs two colours that fall";

        foreach (var port in level.portType)
            if (port.postion.Count != 2 || !IsCell(level, port.postion[1], port.postion[0]))
                yield return $"an entry at [{string.Join(", ", port.postion)}], where no cell is";
            else if (port.type == 3 && port.pieces.Sum(item => Math.Max(0, item.count)) == 0)
                yield return $"the tap at [{string.Join(", ", port.postion)}] has nothing to give";
        foreach (var portal in level.portal)
            if (!IsCell(level, portal.in_x, portal.in_y) || !IsCell(level, portal.out_x, portal.out_y))
                yield return $"a portal from {portal.in_x},{portal.in_y} to {portal.out_x},{portal.out_y} misses the cells";
        foreach (var hidden in level.hidden)
            if (hidden.count > hidden.list.Count) yield return "more buried items than places for them";
            else if (hidden.list.Any(item => !IsInside(item.from) || !IsInside(item.to)))
                yield return "an item buried beside the board";
        foreach (var belt in level.conveyor)
            if (belt.list.Count < 2 || belt.list.Any(point => !IsCell(level, point.x, point.y)))
                yield return "a belt needs two cells and stays on the board";
        if (!level.target_collect.TrueForAll(CollectManager.canCome)) yield return "a collect piece whose conditions never hold";
        if (level.leveltype is "boss" or "chest" && level.target_boss == null)
            yield return $"a {level.leveltype} level needs 'target_boss'";
        if (level is { weekly_next: not 0, weekly_type: < 0 or > 2 }) yield return "'weekly_type' is 0, 1 or 2";
        if (level is { weekly_next: not 0, weekly_type: 2 }
            && !(level.weekly_params is [var first, ..] && int.TryParse(first.param1, out int hits) && hits > 0))
            yield return "'weekly_params' has to say how many hits chase the beast away";
    }

    /// <summary>What the game can play, but would show badly; in words, or none.</summary>
    public static string? CheckLooks(EditorModelLevel level) =>
        level.portType.Exists(port => port.type == 3) && level.grid[..Size].Contains('1')
            ? "a board with a tap stands lower: its lowest row has to stay empty" : null;

    private static bool IsIncomplete(EditorModelPieceLayer layer) =>
        layer.row.Count != Size || layer.row.Any(row => row.col.Count != Size);

    private static bool IsInside(EditorModelPoint point) => point.x is >= 0 and < Size && point.y is >= 0 and < Size;

    private static bool IsCell(EditorModelLevel level, int x, int y) =>
        x is >= 0 and < Size && y is >= 0 and < Size && level.grid[y * Size + x] == '1';
}
