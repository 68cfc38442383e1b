using System.Globalization;

namespace ClientCore;

/// <summary>Writes a row: the column list that reads it gives the texts of its cells, and their types.</summary>
public sealed class CellWriter : ISerializer
{
    /// <summary>Also gives the row the number under which it is kept, as reading does.</summary>
    public CellWriter(TableInterface row) => row.MapData(this);

    public List<string> Cells { get; } = [];
    public List<string> Types { get; } = [];

    public override ISerializer Parse(ref int value) => Add("INT", Text(value));
    public override ISerializer Parse(ref uint value) => Add("UINT", Text(value));
    public override ISerializer Parse(ref long value) => Add("INT64", Text(value));
    public override ISerializer Parse(ref ulong value) => Add("UINT64", Text(value));
    public override ISerializer Parse(ref float value) => Add("FLOAT", Text(value));

    // A cell that says only -1 would be read as an empty list.
    public override ISerializer Parse(ref int[] value) =>
        Add("STRING_INT", value is [-1] ? "-01" : string.Join('|', (value ?? []).Select(Text)));

    public override ISerializer Parse(ref float[] value) => Add("STRING_FLOAT", string.Join('|', (value ?? []).Select(Text)));

    // A table has no sign for a tab or a line break within a cell.
    public override ISerializer Parse(ref string value) =>
        Add("STRING", (value ?? "").Replace('\t', ' ').ReplaceLineEndings(" "));

    public override void SkipField() => Add("STRING", "");
    public override void SetCheckColumn(bool isCheck) { }
    public override void SetCurrentID(int id) { }

    /// <summary>A fraction with at most seven digits, as tables hold it.</summary>
    public static string Text(float value) => value.ToString("G7", CultureInfo.InvariantCulture);

    private static string Text<T>(T value) where T : IFormattable => value.ToString(null, CultureInfo.InvariantCulture);

    private CellWriter Add(string type, string cell)
    {
        Types.Add(type);
        Cells.Add(cell);
        return this;
    }
}
