/*
 * Cuts the bytes of a tab-separated file into ranges over one byte array, so that only the two
 * header lines become strings here. The constructor does the work: it finds the lines, reads names
 * and types from the first two, and appends the cells of each later line to one flat list. Cell
 * then finds a cell by arithmetic alone, which holds because a line with a wrong number of cells
 * is taken out again.
 */
using System.Text;

namespace ClientCore;

/// <summary>A table file split once into lines and cells; no cell is decoded before a row asks for it.</summary>
internal sealed class TablePreprocess
{
    private readonly byte[] _bytes = [];
    private readonly List<Range> _cells = [];

    public TablePreprocess() { }

    /// <summary>Splits the bytes of a file; a faulty header is logged and leaves no rows.</summary>
    public TablePreprocess(byte[] bytes, string fileName)
    {
        _bytes = bytes;
        List<Range> lines = SplitLines(bytes);
        if (lines.Count < 2)
        {
            ToolsFunctions.LogError($"table [{fileName}], line count[{lines.Count}]");
            return;
        }

        ColumnNames = ReadHeader(lines[0]);
        ColumnTypes = ReadHeader(lines[1]);
        if (ColumnTypes.Length != ColumnNames.Length)
        {
            ToolsFunctions.LogError(
                $"{fileName} ColumnNameCount[{ColumnNames.Length}], ColumnTypeCount[{ColumnTypes.Length}]");
            return;
        }

        _cells.EnsureCapacity((lines.Count - 2) * ColumnNames.Length);
        for (int i = 2; i < lines.Count; i++)
        {
            // A line that begins with # is left out and not counted, so row numbers run over the
            // kept rows and can differ from the line numbers logged below.
            if (bytes.AsSpan(lines[i]) is [(byte)'#', ..]) continue;
            int cells = AddCells(lines[i]);
            if (cells == ColumnNames.Length)
            {
                LineCount++;
                continue;
            }
            // The cells of this line are the last in the list; left there, they would shift each
            // later row.
            _cells.RemoveRange(_cells.Count - cells, cells);
            ToolsFunctions.LogError(
                $"{fileName} ColumnNameCount[{ColumnNames.Length}], ColumnCount of line[{i}] is [{cells}]");
        }
    }

    public string[] ColumnNames { get; } = [];
    public string[] ColumnTypes { get; } = [];

    /// <summary>The number of data rows.</summary>
    public int LineCount { get; }

    /// <summary>
    /// With 5 columns, row 2, column 3 is entry 2 * 5 + 3 = 13.
    /// </summary>
    public ReadOnlySpan<byte> Cell(int line, int column) => _bytes.AsSpan(_cells[line * ColumnNames.Length + column]);

    // Lines end with \r\n where the file has it at least twice, else with \n.
    private static List<Range> SplitLines(ReadOnlySpan<byte> bytes)
    {
        int first = bytes.IndexOf("\r\n"u8);
        // With a single \r\n the file is cut at \n, and that \r stays at the end of its cell.
        bool dos = first >= 0 && bytes[(first + 2)..].IndexOf("\r\n"u8) >= 0;
        ReadOnlySpan<byte> lineBreak = dos ? "\r\n"u8 : "\n"u8;

        List<Range> lines = [];
        int start = 0;
        for (int length; (length = bytes[start..].IndexOf(lineBreak)) >= 0; start += length + lineBreak.Length)
            lines.Add(start..(start + length));
        if (start < bytes.Length) lines.Add(start..bytes.Length);
        return lines;
    }

    private string[] ReadHeader(Range line)
    {
        int cells = AddCells(line);
        string[] texts = new string[cells];
        for (int i = 0; i < cells; i++) texts[i] = Encoding.UTF8.GetString(_bytes.AsSpan(_cells[i]));
        // The header only borrows the list; it must be empty again so that row 0 begins at entry
        // 0.
        _cells.Clear();
        return texts;
    }

    private int AddCells(Range line)
    {
        int count = 1, start = line.Start.Value, end = line.End.Value;
        for (int length; (length = _bytes.AsSpan(start..end).IndexOf((byte)'\t')) >= 0; start += length + 1, count++)
            _cells.Add(start..(start + length));
        _cells.Add(start..end);
        return count;
    }
}
