/*
 * Lays out a level's values as JSON text, one helper for each kind of value. Write calls Line only
 * for a key that is new in the text or whose value has changed, and joins the results with commas
 * itself; so a line from here ends without one. Lists of larger things go through List, one entry
 * a line, while short ones go through Row and stay on one line. Whatever is left out here must
 * read back as the same value, since Read takes the text in again.
 */
using System.Text.Json;

namespace ClientCore;

// How each key is laid out.
public static partial class LevelText
{
    /// <summary>
    /// Keys that the old text lacks are added after its own keys, in this order. A key that is
    /// missing here is never added, and each one here needs its case in Line, which throws
    /// otherwise.
    /// </summary>
    private static readonly string[] Order =
    [
        "leveltype", "step", "star", "weight", "target_common", "target_boss", "target_collect", "weekly_next", "weekly_type",
        "weekly_params", "aibattle_params", "piece_setting", "column", "row", "grid", "piece", "portType", "portal", "hidden",
        "conveyor", "extend_piece",
    ];

    // A new file has these even while they are empty, for whoever goes on in it by hand.
    private static readonly string[] Always =
        ["step", "star", "target_common", "piece_setting", "portType", "portal", "hidden", "conveyor"];

    // Their order means nothing.
    private static readonly string[] Sets = ["piece_setting", "portType"];

    /// <summary>
    /// A changed key that was in the old text stays even when its value is now empty, as "[]" or 0.
    /// The boss alone may be written as null, for Read refuses null under any other key. The
    /// piece_setting items stand three to a line: seven make lines of 3, 3 and 1.
    /// </summary>
    private static string Line(string key, EditorModelLevel level) => $"  \"{key}\": " + key switch
    {
        "leveltype" => Text(level.leveltype),
        "step" => level.step,
        "star" => $"[{string.Join(", ", level.star)}]",
        "weight" => level.weight,
        "target_common" => List(level.target_common.Select(Item)),
        "target_boss" => level.target_boss is { } boss ? Boss(boss) : "null",
        "target_collect" => List(level.target_collect.Select(Collect)),
        "weekly_next" => level.weekly_next,
        "weekly_type" => level.weekly_type,
        "weekly_params" => List(level.weekly_params.Select(Params)),
        "aibattle_params" => List(level.aibattle_params.Select(Params)),
        "piece_setting" => List(level.piece_setting.Select(Item).Chunk(3).Select(items => string.Join(", ", items))),
        "column" => level.column,
        "row" => level.row,
        "grid" => Text(level.grid),
        "piece" => Layers(level.piece, "    "),
        "portType" => List(level.portType.Select(Port)),
        "portal" => List(level.portal.Select(Portal)),
        "hidden" => List(level.hidden.Select(Group)),
        "conveyor" => List(level.conveyor.Select(belt => $"{{\"list\": {Row(belt.list.Select(Point))}}}")),
        "extend_piece" => List(level.extend_piece.Select(Page)),
        _ => throw new ArgumentException($"a level has no {key}"),
    };

    /// <summary>
    /// The closing bracket stands two spaces left of the entries: with an indent of four it lines
    /// up with its key at two. So the indent needs at least two characters.
    /// </summary>
    private static string List(IEnumerable<string> lines, string indent = "    ") =>
        lines.Any() ? $"[\n{indent}{string.Join($",\n{indent}", lines)}\n{indent[2..]}]" : "[]";

    private static string Row(IEnumerable<string> items) => $"[{string.Join(", ", items)}]";

    private static string Boss(EditorModelBossItem boss) =>
        $"{{\"boss\": {Text(boss.boss)}, \"hp\": {boss.hp}, \"target\": {Row(boss.target.Select(Item))}}}";

    /// <summary>
    /// A pet_id of 0 is left out.
    /// </summary>
    private static string Item(EditorModelPieceItem item) =>
        $"{{\"piece\": {item.piece}, \"count\": {item.count}{(item.pet_id != 0 ? $", \"pet_id\": {item.pet_id}" : "")}}}";

    private static string Port(EditorModelPort port) =>
        $"{{\"postion\": [{string.Join(", ", port.postion)}], \"type\": {port.type}"
        + $"{(port.pieces.Count > 0 ? $", \"pieces\": {Row(port.pieces.Select(Item))}" : "")}}}";

    private static string Portal(EditorModelPortal way) =>
        $"{{\"in_x\": {way.in_x}, \"in_y\": {way.in_y}, \"out_x\": {way.out_x}, \"out_y\": {way.out_y}"
        + $"{(way.isHidden ? ", \"isHidden\": true" : "")}}}";

    private static string Group(EditorModelHidden group) =>
        $"{{\"type\": {group.type}, \"count\": {group.count}, \"list\": {Row(group.list.Select(Place))}}}";

    private static string Collect(EditorModelCollectItem item) =>
        $"{{\"needPrevious\": {item.needPrevious}, \"needScore\": {item.needScore}, \"needStep\": {item.needStep}, "
        + $"\"isRandom\": {item.isRandom}, \"combineMode\": {item.combineMode}"
        + $"{(item.type != 0 ? $", \"type\": {item.type}" : "")}}}";

    private static string Params(EditorWeeklyParams row) =>
        $"{{\"param1\": {Text(row.param1)}, \"param2\": {Text(row.param2)}, \"param3\": {Text(row.param3)}}}";

    private static string Place(EditorModelHiddenItem item) => $"{{\"from\": {Point(item.from)}, \"to\": {Point(item.to)}}}";

    private static string Point(EditorModelPoint point) => $"{{\"x\": {point.x}, \"y\": {point.y}}}";

    /// <summary>
    /// A page is itself an entry at four spaces, so its layers stand at six and their closing
    /// bracket at four.
    /// </summary>
    private static string Page(EditorModelExtendPiece page) =>
        $"{{\"index\": {page.index}, \"position\": {Point(page.position)}, \"grid\": {Text(page.grid)}, "
        + $"\"piece\": {Layers(page.piece, "      ")}}}";

    /// <summary>
    /// Rows stand two spaces deeper than their layer.
    /// </summary>
    private static string Layers(List<EditorModelPieceLayer> layers, string indent) => List(layers.Select(layer =>
    {
        // Padding to three places keeps the columns of the board in line: 7 becomes "  7", while a
        // longer number takes the room it needs.
        var rows = layer.row.Select(row => $"{{\"col\": {Row(row.col.Select(id => $"{id,3}"))}}}");
        // A layer of nothing but zeros is written without rows; Read gives it the empty rows back.
        return IsEmpty(layer) ? "{\"row\": []}" : $"{{\"row\": {List(rows, indent + "  ")}}}";
    }), indent);

    /// <summary>
    /// Serializing adds the quotes and escapes what JSON does not allow inside them.
    /// </summary>
    private static string Text(string text) => JsonSerializer.Serialize(text);
}
