using System.Globalization;
using System.Text;

namespace ClientCore;

/// <summary>Reads a table file and hands the cells of one line after the other to the row that is being filled.</summary>
public sealed class TableSerializer : ISerializer
{
    private static readonly string[] COLUMN_TYPE_TO_STRING =
        ["INT", "UINT", "INT64", "UINT64", "FLOAT", "STRING", "STRING_INT", "STRING_FLOAT"];

    private string m_FileName = "";
    private byte[] m_ReadBuffer = [];
    private TablePreprocess m_PreprocessData = new();
    private EM_TYPE_COLUMN[] m_ColumnTypes = [];
    private int m_CurrentLine;
    private int m_CurrentColumn;
    private int m_CurrentID = -1;
    private bool m_IsCheckColumn;

    /// <summary>Reads the whole file; false when it is missing or cannot be deciphered.</summary>
    public bool OpenRead(string fileName)
    {
        m_FileName = fileName;
        using MemoryStream? file = FileUtils.ReadTable(fileName, true);
        if (file == null) return false;
        m_ReadBuffer = file.ToArray();
        if (m_ReadBuffer is [0xFF, 0xFE, ..] or [0xFE, 0xFF, ..]) m_ReadBuffer = m_ReadBuffer[2..];
        return true;
    }

    /// <summary>Splits the file into lines and cells and reads its two header lines.</summary>
    public void PreprocessTable()
    {
        m_PreprocessData = new(m_ReadBuffer, m_FileName);
        string[] types = m_PreprocessData.ColumnTypes;
        m_ColumnTypes = Array.ConvertAll(types, type => (EM_TYPE_COLUMN)Array.IndexOf(COLUMN_TYPE_TO_STRING, type));
        for (int i = 0; i < types.Length; i++)
            if (m_ColumnTypes[i] == EM_TYPE_COLUMN.INVALID)
                ToolsFunctions.LogError($"table [{m_FileName}] invalid column type = [{types[i]}]in column[{i}]");
    }

    public int GetLineCount() => m_PreprocessData.LineCount;
    public int GetColumnCount() => m_PreprocessData.ColumnNames.Length;
    public string[] GetColumnNames() => m_PreprocessData.ColumnNames;

    /// <summary>Goes to the first column of a data row.</summary>
    public void SetCurrentLine(int line)
    {
        m_CurrentLine = line;
        m_CurrentColumn = 0;
    }

    public void SetCurrentColumn(int column) => m_CurrentColumn = column;
    public override void SetCheckColumn(bool isCheck) => m_IsCheckColumn = isCheck;
    public override void SetCurrentID(int id) => m_CurrentID = id;
    public override void SkipField() => m_CurrentColumn++;

    public override ISerializer Parse(ref int value) => ParseNumber(ref value, EM_TYPE_COLUMN.INT);
    public override ISerializer Parse(ref uint value) => ParseNumber(ref value, EM_TYPE_COLUMN.UINT);
    public override ISerializer Parse(ref long value) => ParseNumber(ref value, EM_TYPE_COLUMN.INT64);
    public override ISerializer Parse(ref ulong value) => ParseNumber(ref value, EM_TYPE_COLUMN.UINT64);
    public override ISerializer Parse(ref float value) => ParseNumber(ref value, EM_TYPE_COLUMN.FLOAT);
    public override ISerializer Parse(ref int[] value) => ParseNumbers(ref value, EM_TYPE_COLUMN.INT_ARRAY);
    public override ISerializer Parse(ref float[] value) => ParseNumbers(ref value, EM_TYPE_COLUMN.FLOAT_ARRAY);

    public override ISerializer Parse(ref string value)
    {
        if (NextCell(EM_TYPE_COLUMN.STRING, out ReadOnlySpan<byte> cell)) value = Encoding.UTF8.GetString(cell);
        return this;
    }

    private ISerializer ParseNumber<T>(ref T value, EM_TYPE_COLUMN type) where T : INumberBase<T>
    {
        if (!NextCell(type, out ReadOnlySpan<byte> cell)) return this;
        if (cell.IsEmpty) ReportEmpty(type);
        else Convert(cell, ref value);
        return this;
    }

    // An empty cell and -1 are the empty list.
    private ISerializer ParseNumbers<T>(ref T[] value, EM_TYPE_COLUMN type) where T : INumberBase<T>
    {
        if (!NextCell(type, out ReadOnlySpan<byte> cell)) return this;
        value = cell.IsEmpty || cell.SequenceEqual("-1"u8) ? [] : new T[cell.Count((byte)'|') + 1];
        int i = 0;
        foreach (Range piece in value.Length > 0 ? cell.Split((byte)'|') : default)
        {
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
        int column = m_CurrentColumn++;
        if (column >= m_ColumnTypes.Length)
        {
            ToolsFunctions.LogError($"table[{m_FileName}] id[{m_CurrentID}] line[{m_CurrentLine}], " +
                $"column[{column}], max column count[{m_ColumnTypes.Length}]");
            return false;
        }
        if (m_IsCheckColumn && m_ColumnTypes[column] != type)
        {
            ToolsFunctions.LogError($"table [{m_FileName}], line [{m_CurrentLine}] column [{column}] isn't match! " +
                $"in struct TableRow : [{COLUMN_TYPE_TO_STRING[(int)type]}] " +
                $"in .tab file : [{m_PreprocessData.ColumnTypes[column]}]");
            return false;
        }
        cell = m_PreprocessData.Cell(m_CurrentLine, column);
        return true;
    }

    // A cell that is no number leaves the value as it was.
    private void Convert<T>(ReadOnlySpan<byte> text, ref T value) where T : INumberBase<T>
    {
        NumberStyles style = typeof(T) == typeof(float)
            ? NumberStyles.Float | NumberStyles.AllowThousands
            : NumberStyles.Integer;
        if (T.TryParse(text, style, CultureInfo.InvariantCulture, out T? number)) value = number;
        else
            ToolsFunctions.LogError($"table[{m_FileName}] id[{m_CurrentID}] line[{m_CurrentLine}] " +
                $"column[{m_CurrentColumn - 1}]: \"{Encoding.UTF8.GetString(text)}\" is not a valid number");
    }

    // The two 32-bit integer types count the column from 1, the others from 0.
    private void ReportEmpty(EM_TYPE_COLUMN type)
    {
        int column = type <= EM_TYPE_COLUMN.UINT ? m_CurrentColumn : m_CurrentColumn - 1;
        string id = type == EM_TYPE_COLUMN.INT ? $"{m_CurrentID}]" : $"{m_CurrentID}";
        ToolsFunctions.LogError(
            $"table[{m_FileName}] id[{id} has invalid value in line[{m_CurrentLine}] and column[{column}]");
    }
}
