/*
 * Tests a level's data and gives each broken rule as a LevelFault with the key it concerns, a text
 * and, for list entries, an index. Faults produces its results lazily: the size and the grid come
 * first, then the piece layers, then each list through InEach and a matching FaultOf, and last the
 * rules of the level's kind. Check takes only the first result, so the order of the rules decides
 * which fault it reports, while Unfinished runs them to the end. Places are judged by IsCell or
 * IsInside, and pieces by LayerOf, which reads the obstacle table.
 */
namespace ClientCore;

/// <summary>What every level file must keep to, so that the board can play it.</summary>
public static partial class LevelRules
{
    /// <summary>
    /// The fault texts spell out 9 and 81, so they have to change along with this size.
    /// </summary>
    private const int Size = EditorModelLevel.Size;

    /// <summary>Why the board cannot play the level; none when it can.</summary>
    public static LevelFault? Check(EditorModelLevel level) => Numbers(level).Concat(Faults(level)).FirstOrDefault();

    /// <summary>All that keeps a level from players: what the board cannot play, what is missing, what looks bad.</summary>
    public static IEnumerable<LevelFault> Unfinished(EditorModelLevel level) =>
        [.. Faults(level), .. Missing(level), .. Looks(level)];

    /// <summary>Every broken rule.</summary>
    public static IEnumerable<LevelFault> Faults(EditorModelLevel level)
    {
        if (level.column != Size || level.row != Size) yield return new("column", "the board must have 9 columns and 9 rows");
        // Later rules find a cell by its index in this string, so with another length they would
        // judge the wrong cells; the check stops here.
        if (level.grid.Length != Size * Size)
        {
            yield return new("grid", $"has {level.grid.Length} characters instead of 81");
            yield break;
        }
        if (!level.grid.Contains('1')) yield return new("grid", "no cell is playable");
        if (level.star.Count < 3) yield return new("star", "three scores are needed");
        if (level.piece.Count < 3 || level.piece.Any(IsIncomplete)) yield return new("piece", "three layers of 9 x 9 are needed");
        // Misplaced walks the rows and columns that are there, so it also copes with layers
        // reported as incomplete just above.
        foreach (var fault in Misplaced(level.piece)) yield return fault;
        // Entries 1 with count 5, 3 with count 0 and 9 with count 4 make only one that counts,
        // which is a fault.
        if (level.piece_setting.Count(item => item.piece is >= 1 and <= 6 && item.count > 0) < 2)
            yield return new("piece_setting", "two colours have to fall");
        // Building this array tests nothing yet: each part is a lazy sequence that runs when the
        // loop below reaches it.
        IEnumerable<LevelFault>[] others =
        [
            InEach("piece_setting", level.piece_setting, FaultOf),
            InEach("portType", level.portType, port => FaultOf(port, level)),
            InEach("portal", level.portal, way => FaultOf(way, level)),
            InEach("hidden", level.hidden, FaultOf),
            InEach("conveyor", level.conveyor, belt => FaultOf(belt, level)),
            InEach("target_collect", level.target_collect, FaultOf),
            FaultsOfKind(level),
        ];
        foreach (var fault in others.SelectMany(part => part)) yield return fault;
    }

    private static IEnumerable<LevelFault> InEach<T>(string key, List<T> entries, Func<T, string?> faultOf) =>
        from entry in entries.Index()
        let fault = faultOf(entry.Item)
        where fault != null
        select new LevelFault(key, fault, entry.Index);

    /// <summary>
    /// An entry with count 0 passes whatever its piece is.
    /// </summary>
    private static string? FaultOf(EditorModelPieceItem item) =>
        item.count > 0 && !CanFall(item.piece) ? $"{item.piece} cannot fall" : null;

    /// <summary>
    /// The position holds the row first: [8, 3] means x 3, y 8. The length is tested before either
    /// number is read, and the first rule that fails gives the text. Type 2 may have an empty list,
    /// type 3 may not.
    /// </summary>
    private static string? FaultOf(EditorModelPort port, EditorModelLevel level) =>
        port.postion.Count != 2 || !IsCell(level, port.postion[1], port.postion[0])
            ? $"no cell is at [{string.Join(", ", port.postion)}]"
        : !IsEntry(port) ? $"the entry at [{string.Join(", ", port.postion)}] has no type {port.type}"
        : port.type == 3 && !port.pieces.Exists(item => item.count > 0)
            ? $"the tap at [{string.Join(", ", port.postion)}] has nothing to give"
        : port.type > 1 && port.pieces.Find(item => !CanFall(item.piece)) is { } other
            ? $"{other.piece} cannot come in at [{string.Join(", ", port.postion)}]"
        : null;

    private static string? FaultOf(EditorModelPortal way, EditorModelLevel level) =>
        IsCell(level, way.in_x, way.in_y) && IsCell(level, way.out_x, way.out_y)
            ? null
            : $"{way.in_x},{way.in_y} to {way.out_x},{way.out_y} misses the cells";

    /// <summary>
    /// Spare places are allowed, and the type matters only when something is buried. Places must
    /// lie on the board but need not be playable cells.
    /// </summary>
    private static string? FaultOf(EditorModelHidden group) =>
        group.count > group.list.Count ? "more buried items than places for them"
        : group is { count: > 0, type: not (1 or 2) } ? $"nothing is buried as type {group.type}"
        : group.list.Exists(item => !IsInside(item.from) || !IsInside(item.to)) ? "an item is buried beside the board"
        : null;

    private static string? FaultOf(EditorModelConveyorItem belt, EditorModelLevel level) =>
        belt.list.Count < 2 || belt.list.Exists(point => !IsCell(level, point.x, point.y))
            ? "a belt needs two cells and stays on the board"
            : null;

    private static string? FaultOf(EditorModelCollectItem item) =>
        CollectManager.canCome(item) ? null : "its conditions never hold";

    private static IEnumerable<LevelFault> FaultsOfKind(EditorModelLevel level)
    {
        if (level.leveltype is "boss" or "chest" && level.target_boss == null)
            yield return new("leveltype", $"a {level.leveltype} level needs target_boss");
        if (KindOf(level) != "weekly") yield break;
        if (level.weekly_type is < 0 or > 2) yield return new("weekly_type", "is 0, 1 or 2");
        // An empty list, "abc" and "0" all fail here; "3" passes.
        if (level.weekly_type == 2
            && !(level.weekly_params is [var first, ..] && int.TryParse(first.param1, out int hits) && hits > 0))
            yield return new("weekly_params", "the first number says how many hits chase the beast away");
    }

    /// <summary>Whether an entry is of a kind that there is: plain, with a list, or a tap.</summary>
    public static bool IsEntry(EditorModelPort port) => port.type is 1 or 2 or 3;

    private static bool IsIncomplete(EditorModelPieceLayer layer) =>
        layer.row.Count != Size || layer.row.Any(row => row.col.Count != Size);

    // The board would never come to rest.
    private static IEnumerable<LevelFault> Misplaced(List<EditorModelPieceLayer> layers) =>
        from layer in Enumerable.Range(0, layers.Count)
        from y in Enumerable.Range(0, layers[layer].row.Count)
        from x in Enumerable.Range(0, layers[layer].row[y].col.Count)
        let piece = layers[layer].row[y].col[x]
        where piece != 0 && LayerOf(piece) != layer
        select new LevelFault("piece", $"{piece} at {x},{y} stands in the wrong layer", layer);

    /// <summary>
    /// A piece without a row in the table counts as Middle, so it is misplaced in any other layer.
    /// </summary>
    private static int LayerOf(int piece) =>
        TableDB.Singleton.ObstacleTable.Find(piece)?.m_ObstacleLayer ?? EditorModelLevel.Middle;

    // A cover or a floor has no place of its own in an entry, and a tank needs four cells.
    private static bool CanFall(int piece) => LayerOf(piece) == EditorModelLevel.Middle && NameOf(piece) != "zs4grid";

    private static bool IsInside(EditorModelPoint point) => point.x is >= 0 and < Size && point.y is >= 0 and < Size;

    /// <summary>
    /// The range test comes first because x 9, y 0 would otherwise give index 9, which is the cell
    /// at x 0, y 1. An index past the end of a short grid is no cell.
    /// </summary>
    private static bool IsCell(EditorModelLevel level, int x, int y) =>
        x is >= 0 and < Size && y is >= 0 and < Size && level.grid.ElementAtOrDefault(y * Size + x) == '1';
}
