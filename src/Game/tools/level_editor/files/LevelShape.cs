/*
 * Tells whether a level that was just read fits the editor's fixed board. EditorFileManager.read
 * calls the public Fault before it hands the level on, and a text coming back makes it warn and
 * keep the level that is open. The checks run from the board's size through its pages to the lists
 * of places, and the first that fails ends the run; null means that none did.
 */
namespace ClientCore;

/// <summary>What a level must keep to so that the editor can show it; it need not be playable yet.</summary>
public static class LevelShape
{
    private const int Size = EditorModelLevel.Size;

    /// <summary>The first key that breaks the shape, in words.</summary>
    public static string? Fault(EditorModelLevel level)
    {
        if (level.column != Size || level.row != Size) return "\"column\" and \"row\" are not 9";
        if (Fault(level.grid, level.piece) is { } fault) return fault;
        // Index counts from 0 and people from 1, so a fault in the first extra page reads "on page
        // 1".
        foreach (var (place, page) in level.extend_piece.Index())
            if (Fault(page.grid, page.piece) is { } other) return $"on page {place + 1} {other}";
        // The count comes first, because a shorter list would throw at the index.
        if (!level.portType.TrueForAll(port => port.postion.Count == 2 && IsCell(port.postion[1], port.postion[0])))
            return Beside("portType");
        if (level.portType.Find(port => !LevelRules.IsEntry(port)) is { } unknown)
            return $"\"portType\" has no type {unknown.type}";
        if (!level.portal.TrueForAll(way => IsCell(way.in_x, way.in_y) && IsCell(way.out_x, way.out_y))) return Beside("portal");
        if (!level.hidden.TrueForAll(group => group.list.TrueForAll(item => IsCell(item.from) && IsCell(item.to))))
            return Beside("hidden");
        if (!level.conveyor.TrueForAll(belt => belt.list.TrueForAll(IsCell))) return Beside("conveyor");
        return null;
    }

    private static string? Fault(string grid, List<EditorModelPieceLayer> layers) =>
        grid.Length != Size * Size ? $"\"grid\" has {grid.Length} cells instead of 81"
        : layers.Count != 3
            || layers.Exists(layer => layer.row.Count != Size || layer.row.Exists(row => row.col.Count != Size))
            ? "\"piece\" has not three layers of 9 x 9"
        : null;

    private static string Beside(string key) => $"\"{key}\" has a place beside the board";

    private static bool IsCell(EditorModelPoint point) => IsCell(point.x, point.y);

    /// <summary>
    /// With a size of 9, 0 and 8 are on the board, -1 and 9 beside it.
    /// </summary>
    private static bool IsCell(int x, int y) => x is >= 0 and < Size && y is >= 0 and < Size;
}
