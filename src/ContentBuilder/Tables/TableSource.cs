using System.Globalization;

namespace ContentBuilder.Tables;

/// <summary>A row of a written table and the line on which it stands.</summary>
public sealed record TableSourceRow(int Line, int Id, string[] Cells);

/// <summary>A table as it is written. Reading it checks every cell against the game's row class.</summary>
public sealed class TableSource
{
    private readonly string?[] _columns;

    public TableSource(Workshop workshop, string file, Type rowType)
    {
        (Workshop, File, RowType) = (workshop, file, rowType);
        var shape = new RowShape(rowType).Columns;
        _columns = [.. shape.Select(column => column.Name)];
        Text = System.IO.File.ReadAllText(file).ReplaceLineEndings("\n");
        string[] lines = Text.Split('\n');
        if (lines.Length < 4 || lines[^1] != "")
        {
            Fault(lines.Length, "a table has two lines of headers, rows, and a line feed at its end");
            return;
        }

        // Titles are free, but one that is the name of another column tells that columns were mixed up.
        string[] titles = lines[0].Split('\t'), types = lines[1].Split('\t');
        foreach (var (title, column) in titles.Zip(_columns))
            if (title != column && _columns.Contains(title)) Fault(1, $"{title} stands in the place of {column}");
        if (titles.Length != types.Length
            || !types.Zip(shape).All(pair => pair.Second.Type is null || pair.First == pair.Second.Type)
            || types.Length != shape.Count)
        {
            Fault(2, $"the columns are {string.Join(' ', shape.Select(column => $"{column.Name}:{column.Type}"))}");
            return;
        }
        for (int i = 2; i < lines.Length - 1; i++)
            if (!lines[i].StartsWith('#')) ReadRow(i + 1, lines[i].Split('\t'), types);
    }

    public Workshop Workshop { get; }
    public string File { get; }
    public Type RowType { get; }

    /// <summary>All of it, with one kind of line ends: the game can't read two in one table.</summary>
    public string Text { get; }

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
        "STRING" => true,
        "STRING_INT" => cell == "" || cell.Split('|').All(IsInt),
        "STRING_FLOAT" => cell == "" || cell.Split('|').All(IsFloat),
        "FLOAT" => IsFloat(cell),
        _ => IsInt(cell),
    };

    private static bool IsInt(string text) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _);

    public static bool IsFloat(string text) =>
        float.TryParse(text, NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out _);
}
