/*
 * Turns the cells of a table file into typed values, driven by the row that asks for them.
 * OpenRead loads the bytes, PreprocessTable splits them, and SetCurrentLine then picks a row
 * before its MapData runs. Each Parse or SkipField call moves one column on, so the order of the
 * calls alone decides which cell a field gets. The Parse overloads take their cell from NextCell;
 * a fault is logged and reading goes on with the next column.
 */
using System.Globalization;
using System.Text;

namespace ClientCore;

/// <summary>Reads a table file and hands the cells of one line after the other to the row that is being filled.</summary>
public sealed class TableSerializer : ISerializer
{
    /// <summary>
    /// The place of a name is cast to EM_TYPE_COLUMN in PreprocessTable, and NextCell uses the type
    /// as an index to get the name back, so this order must follow the enum.
    /// </summary>
    private static readonly string[] COLUMN_TYPE_TO_STRING =
        ["INT", "UINT", "INT64", "UINT64", "FLOAT", "STRING", "STRING_INT", "STRING_FLOAT"];

    private string _fileName = "";
    private byte[] _readBuffer = [];
    private TablePreprocess _preprocessData = new();
    private EM_TYPE_COLUMN[] _columnTypes = [];
    private int _currentLine;
    private int _currentColumn;
    /// <summary>
    /// Serves the log messages only; until a row has read its id, this is still the id of the row
    /// before.
    /// </summary>
    private int _currentID = -1;
    private bool _isCheckColumn;

    /// <summary>Reads the whole file; false when it is missing or cannot be deciphered.</summary>
    public bool OpenRead(string fileName)
    {
        _fileName = fileName;
        using MemoryStream? file = FileUtils.ReadTable(fileName, true);
        if (file == null) return false;
        _readBuffer = file.ToArray();
        // A byte order mark left in place would become part of the first column name.
        if (_readBuffer is [0xFF, 0xFE, ..] or [0xFE, 0xFF, ..]) _readBuffer = _readBuffer[2..];
        return true;
    }

    /// <summary>Splits the file into lines and cells and reads its two header lines.</summary>
    public void PreprocessTable()
    {
        _preprocessData = new(_readBuffer, _fileName);
        string[] types = _preprocessData.ColumnTypes;
        _columnTypes = Array.ConvertAll(types, type => (EM_TYPE_COLUMN)Array.IndexOf(COLUMN_TYPE_TO_STRING, type));
        for (int i = 0; i < types.Length; i++)
            if (_columnTypes[i] == EM_TYPE_COLUMN.INVALID)
                ToolsFunctions.LogError($"table [{_fileName}] invalid column type = [{types[i]}]in column[{i}]");
    }

    public int GetLineCount() => _preprocessData.LineCount;
    public int GetColumnCount() => _preprocessData.ColumnNames.Length;
    public string[] GetColumnNames() => _preprocessData.ColumnNames;

    /// <summary>Goes to the first column of a data row.</summary>
    public void SetCurrentLine(int line)
    {
        // Counts the kept data rows from 0, as Cell does; headers, # lines and rejected lines have
        // no number.
        _currentLine = line;
        _currentColumn = 0;
    }

    public void SetCurrentColumn(int column) => _currentColumn = column;
    public override void SetCheckColumn(bool isCheck) => _isCheckColumn = isCheck;
    public override void SetCurrentID(int id) => _currentID = id;
    public override void SkipField() => _currentColumn++;

    public override ISerializer Parse(ref int value) => ParseNumber(ref value, EM_TYPE_COLUMN.INT);
    public override ISerializer Parse(ref uint value) => ParseNumber(ref value, EM_TYPE_COLUMN.UINT);
    public override ISerializer Parse(ref long value) => ParseNumber(ref value, EM_TYPE_COLUMN.INT64);
    public override ISerializer Parse(ref ulong value) => ParseNumber(ref value, EM_TYPE_COLUMN.UINT64);
    public override ISerializer Parse(ref float value) => ParseNumber(ref value, EM_TYPE_COLUMN.FLOAT);
    public override ISerializer Parse(ref int[] value) => ParseNumbers(ref value, EM_TYPE_COLUMN.INT_ARRAY);
    public override ISerializer Parse(ref float[] value) => ParseNumbers(ref value, EM_TYPE_COLUMN.FLOAT_ARRAY);

    public override ISerializer Parse(ref string value)
    {
        // An empty cell is a valid text and sets an empty string; only a refused cell leaves the
        // value alone.
        if (NextCell(EM_TYPE_COLUMN.STRING, out ReadOnlySpan<byte> cell)) value = Encoding.UTF8.GetString(cell);
        return this;
    }

    private ISerializer ParseNumber<T>(ref T value, EM_TYPE_COLUMN type) where T : INumberBase<T>
    {
        if (!NextCell(type, out ReadOnlySpan<byte> cell)) return this;
        // The value stays as it was, which for a new row is the default set by its constructor.
        if (cell.IsEmpty) ReportEmpty(type);
        else Convert(cell, ref value);
        return this;
    }

    // An empty cell and -1 are the empty list.
    private ISerializer ParseNumbers<T>(ref T[] value, EM_TYPE_COLUMN type) where T : INumberBase<T>
    {
        if (!NextCell(type, out ReadOnlySpan<byte> cell)) return this;
        if (cell.IsEmpty || cell.SequenceEqual("-1"u8))
        {
            value = [];
            return this;
        }
        // There is one number more than there are bars: "3|5|8" has two bars and gives three. Only
        // a cell that is -1 as a whole is the empty list; "-1|4" gives two numbers.
        value = new T[cell.Count((byte)'|') + 1];
        int i = 0;
        foreach (Range piece in cell.Split((byte)'|'))
        {
            // Set first, so that a piece that is empty or no number stays -1 and the later ones
            // keep their places: "3||x" gives 3, -1, -1 and two log entries.
            value[i] = -T.One;
            if (cell[piece].IsEmpty) ReportEmpty(type);
            else Convert(cell[piece], ref value[i]);
            i++;
        }
        return this;
    }

    private bool NextCell(EM_TYPE_COLUMN type, out ReadOnlySpan<byte> cell)
    {
        cell = default;
        // Moves on even when the cell is refused, so the next field still reads its own column.
        // From here on the current cell is _currentColumn - 1, which the messages below rely on.
        int column = _currentColumn++;
        if (column >= _columnTypes.Length)
        {
            ToolsFunctions.LogError($"table[{_fileName}] id[{_currentID}] line[{_currentLine}], " +
                $"column[{column}], max column count[{_columnTypes.Length}]");
            return false;
        }
        // The types are compared only when SetCheckColumn has turned this on; otherwise the cell
        // is read as whatever the field asks for.
        if (_isCheckColumn && _columnTypes[column] != type)
        {
            ToolsFunctions.LogError($"table [{_fileName}], line [{_currentLine}] column [{column}] isn't match! " +
                $"in struct TableRow : [{COLUMN_TYPE_TO_STRING[(int)type]}] " +
                $"in .tab file : [{_preprocessData.ColumnTypes[column]}]");
            return false;
        }
        cell = _preprocessData.Cell(_currentLine, column);
        return true;
    }

    // A cell that is no number leaves the value as it was.
    private void Convert<T>(ReadOnlySpan<byte> text, ref T value) where T : INumberBase<T>
    {
        // A float may have a fraction, an exponent and commas between digits, so "1,250.5" is
        // 1250.5; an integer column rejects "1.0". The invariant culture keeps this the same under
        // any regional setting.
        NumberStyles style = typeof(T) == typeof(float)
            ? NumberStyles.Float | NumberStyles.AllowThousands
            : NumberStyles.Integer;
        // A number out of range for an integer type fails here too, such as 3000000000 in an INT
        // column or -1 in a UINT column.
        if (T.TryParse(text, style, CultureInfo.InvariantCulture, out T? number)) value = number;
        else
            ToolsFunctions.LogError($"table[{_fileName}] id[{_currentID}] line[{_currentLine}] " +
                $"column[{_currentColumn - 1}]: \"{Encoding.UTF8.GetString(text)}\" is not a valid number");
    }

    // The two 32-bit integer types count the column from 1, the others from 0.
    private void ReportEmpty(EM_TYPE_COLUMN type)
    {
        // For an empty cell at index 2, _currentColumn is already 3: INT and UINT report 3, the
        // other types 2. The comparison needs these two to be the lowest values of the enum.
        int column = type <= EM_TYPE_COLUMN.UINT ? _currentColumn : _currentColumn - 1;
        string id = type == EM_TYPE_COLUMN.INT ? $"{_currentID}]" : $"{_currentID}";
        ToolsFunctions.LogError(
            $"table[{_fileName}] id[{id} has invalid value in line[{_currentLine}] and column[{column}]");
    }
}
