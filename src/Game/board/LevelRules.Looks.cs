/*
 * Finds faults of taste in a level that can still be played, and yields each as a LevelFault while
 * the caller enumerates. Looks walks the cells through Pieces and IsCell and asks the helpers how
 * pieces move: y grows upwards, so a piece falls from y to y - 1, straight or to a neighbouring
 * column. Ports, portals and belts count as further ways in or out.
 */
namespace ClientCore;

// What the game can play, but nobody would like.
public static partial class LevelRules
{
    private const double MostBuckets = 0.02;

    private static IEnumerable<LevelFault> Looks(EditorModelLevel level)
    {
        // The grid text starts with row y = 0, so its first Size characters are the lowest row.
        if (level.portType.Exists(port => port.type == 3) && level.grid.Take(Size).Contains('1'))
            yield return new("grid", "a board with a tap stands lower: its lowest row has to stay empty");
        foreach (var (x, y, piece) in Pieces(level))
            if (piece == PieceIds.Collect && IsWayOut(level, x, y))
                yield return new("piece", $"the acorn at {x},{y} lies at the lower edge already, and never leaves by itself",
                    EditorModelLevel.Middle);
        for (int y = 0; y < Size; y++)
            for (int x = 0; x < Size; x++)
                if (IsCell(level, x, y) && !CanBeFilled(level, x, y))
                    yield return new("portType", $"nothing comes to {x},{y} any more: it has no entry, and no ground above");
        if (ShareOfBuckets(level) > MostBuckets)
            yield return new(level.piece_setting.Exists(IsBucket) ? "piece_setting" : "portType",
                "paint buckets come in so often that the board hardly rests: one in fifty is enough");
    }

    /// <summary>Whether nothing can fall on from a cell, nor does a belt carry it away.</summary>
    private static bool IsWayOut(EditorModelLevel level, int x, int y) =>
        !Enumerable.Range(x - 1, 3).Any(below => IsCell(level, below, y - 1) && !HasEntry(level, below, y - 1))
        && !level.portal.Exists(portal => (portal.in_x, portal.in_y) == (x, y))
        && !HasBelt(level, x, y);

    /// <summary>
    /// Only asks whether a cell lies above, not whether that one can be filled itself; a piece that
    /// stays needs no supply.
    /// </summary>
    private static bool CanBeFilled(EditorModelLevel level, int x, int y) =>
        Enumerable.Range(x - 1, 3).Any(above => IsCell(level, above, y + 1))
        || HasEntry(level, x, y)
        || level.portal.Exists(portal => (portal.out_x, portal.out_y) == (x, y))
        || HasBelt(level, x, y)
        || Staying.Contains(NameOf(PieceAt(level, EditorModelLevel.Middle, x, y)));

    /// <summary>
    /// The place is stored row first; a list without exactly two numbers matches no cell.
    /// </summary>
    private static bool HasEntry(EditorModelLevel level, int x, int y) =>
        level.portType.Exists(port => port.postion is [var row, var column] && (column, row) == (x, y));

    private static bool HasBelt(EditorModelLevel level, int x, int y) =>
        level.conveyor.Exists(belt => belt.list.Exists(cell => (cell.x, cell.y) == (x, y)));

    // Each paints a whole colour, and what matches then lets the next ones in.
    private static double ShareOfBuckets(EditorModelLevel level) =>
        level.portType.Select(port => port.type == 3 ? port.pieces : level.piece_setting)
            .Select(items => Amount(items.FindAll(IsBucket)) / Math.Max(1, Amount(items))).DefaultIfEmpty().Average();

    /// <summary>
    /// Negative counts add nothing, so 49, 1 and -1 make 50. The double keeps the division in
    /// ShareOfBuckets from rounding to 0.
    /// </summary>
    private static double Amount(List<EditorModelPieceItem> items) => items.Sum(item => Math.Max(0, item.count));

    private static bool IsBucket(EditorModelPieceItem item) => item.piece is >= PieceIds.Bucket and < PieceIds.Bucket + 7;
}
