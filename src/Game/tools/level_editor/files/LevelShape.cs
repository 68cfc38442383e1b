namespace ClientCore;

/// <summary>What a level must keep to so that the editor can show it; it need not be playable yet.</summary>
public static class LevelShape
{
    private const int Size = EditorModelLevel.Size;

    /// <summary>The first key that breaks the shape, in words.</summary>
    public static string? Fault(EditorModelLevel level)
    {
        if (level.column != Size || level.row != Size) return "\"column\" and \"row\" are not 9";
        if (level.grid.Length != Size * Size) return $"\"grid\" has {level.grid.Length} cells instead of 81";
        if (level.piece.Count != 3
            || level.piece.Exists(layer => layer.row.Count != Size || layer.row.Exists(row => row.col.Count != Size)))
            return "\"piece\" has not three layers of 9 x 9";
        if (!level.portType.TrueForAll(port => port.postion.Count == 2 && IsCell(port.postion[1], port.postion[0])))
            return Beside("portType");
        if (!level.portal.TrueForAll(way => IsCell(way.in_x, way.in_y) && IsCell(way.out_x, way.out_y))) return Beside("portal");
        if (!level.hidden.TrueForAll(group => group.list.TrueForAll(item => IsCell(item.from) && IsCell(item.to))))
            return Beside("hidden");
        if (!level.conveyor.TrueForAll(belt => belt.list.TrueForAll(IsCell))) return Beside("conveyor");
        return null;
    }

    private static string Beside(string key) => $"\"{key}\" has a place beside the board";

    private static bool IsCell(EditorModelPoint point) => IsCell(point.x, point.y);

    private static bool IsCell(int x, int y) => x is >= 0 and < Size && y is >= 0 and < Size;
}
