using System.Globalization;

namespace ContentBuilder.Tables;

/// <summary>A row of a written table and the line on which it stands.</summary>
public sealed record TableSourceRow(int Line, int Id, string[] Cells);

/// <summary>A table as it is written. Reading it checks every cell against the game's row class.</summary>
public sealed class TableSource
{
    private readonly string[] _columns;

    public TableSource(Workshop workshop, string file, Type rowType)
    {
        (Workshop, File) = (workshop, file);
        string text = System.IO.File.ReadAllText(file);
        string[] lines = text.Split('\n');
        _columns = lines[0].Split('\t');
        if (lines[^1] != "") Fault(lines.Length, "the last line has no line feed");
        if (text.Contains('\r')) Fault(1, "lines end with a line feed alone");

        var shape = new RowShape(rowType).Columns;
        string[] types = lines.Length > 1 ? lines[1].Split('\t') : [];
        if (!Fits(_columns, shape.Select(column => column.Name)))
            Fault(1, $"the columns are {string.Join(' ', shape.Select(column => column.Name ?? "(any)"))}");
        else if (!Fits(types, shape.Select(column => column.Type)))
            Fault(2, $"the types are {string.Join(' ', shape.Select(column => column.Type ?? "(any)"))}");
        else
            for (int i = 2; i < lines.Length - 1; i++)
                if (!lines[i].StartsWith('#')) ReadRow(i + 1, lines[i].Split('\t'), types);
    }

    public Workshop Workshop { get; }
    public string File { get; }
    public string Name => Path.GetFileName(File);
    public List<TableSourceRow> Rows { get; } = [];

    public void Fault(int line, string message) => Workshop.Fault(File, line, message);

    public bool Has(int id) => Rows.BinarySearch(new(0, id, []), ById) >= 0;

    /// <summary>The text of a cell by the name of its column.</summary>
    public string Cell(TableSourceRow row, string column) => row.Cells[Array.IndexOf(_columns, column)];

    /// <summary>The pieces of a list; none for an empty cell and for -1.</summary>
    public string[] List(TableSourceRow row, string column) =>
        Cell(row, column) is "" or "-1" ? [] : Cell(row, column).Split('|');

    private static readonly Comparer<TableSourceRow> ById = Comparer<TableSourceRow>.Create((a, b) => a.Id.CompareTo(b.Id));

    private static bool Fits(string[] header, IEnumerable<string?> wanted) =>
        header.Length == wanted.Count() && header.Zip(wanted).All(pair => pair.Second == null || pair.First == pair.Second);

    private void ReadRow(int line, string[] cells, string[] types)
    {
        if (cells.Length != types.Length)
        {
            Fault(line, $"{cells.Length} cells in place of {types.Length}");
            return;
        }
        for (int i = 0; i < cells.Length; i++)
            if (!IsOfType(cells[i], types[i])) Fault(line, $"{_columns[i]}: \"{cells[i]}\" is no {types[i]}");
        if (!int.TryParse(cells[0], out int id)) return;
        if (Rows.Count > 0 && id <= Rows[^1].Id) Fault(line, $"id {id} does not come after {Rows[^1].Id}");
        Rows.Add(new(line, id, cells));
    }

    private static bool IsOfType(string cell, string type) => type switch
    {
        "STRING" => cell == cell.Trim(),
        "STRING_INT" => cell == "" || cell.Split('|').All(IsInt),
        "STRING_FLOAT" => cell == "" || cell.Split('|').All(IsFloat),
        "FLOAT" => IsFloat(cell),
        _ => IsInt(cell),
    };

    private static bool IsInt(string text) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _);

    private static bool IsFloat(string text) =>
        float.TryParse(text, NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out _);
}
