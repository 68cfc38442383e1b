using System.Globalization;

namespace ClientCore;

/// <summary>Writes a row: the column list that reads it gives the texts of its cells.</summary>
public sealed class CellWriter : ISerializer
{
    private readonly List<string> cells = [];

    /// <summary>The cells of a row. Its own number becomes that under which it is kept, as when it is read.</summary>
    public static string[] CellsOf(TableInterface row)
    {
        var writer = new CellWriter();
        row.MapData(writer);
        return [.. writer.cells];
    }

    public override ISerializer Parse(ref int value) => Add(Text(value));
    public override ISerializer Parse(ref uint value) => Add(Text(value));
    public override ISerializer Parse(ref long value) => Add(Text(value));
    public override ISerializer Parse(ref ulong value) => Add(Text(value));
    public override ISerializer Parse(ref float value) => Add(Text(value));
    public override ISerializer Parse(ref int[] value) => Add(string.Join('|', (value ?? []).Select(Text)));
    public override ISerializer Parse(ref float[] value) => Add(string.Join('|', (value ?? []).Select(Text)));

    // A table has no sign for a tab or a line break within a cell.
    public override ISerializer Parse(ref string value) => Add((value ?? "").Replace('\t', ' ').ReplaceLineEndings(" "));

    public override void SkipField() => cells.Add("");
    public override void SetCheckColumn(bool isCheck) { }
    public override void SetCurrentID(int id) { }

    /// <summary>A fraction with at most seven digits, as tables hold it.</summary>
    public static string Text(float value) => value.ToString("G7", CultureInfo.InvariantCulture);

    private static string Text<T>(T value) where T : IFormattable => value.ToString(null, CultureInfo.InvariantCulture);

    private CellWriter Add(string cell)
    {
        cells.Add(cell);
        return this;
    }
}
