/*
 * Checks how table files are read: two head lines with names and types, then rows of cells split
 * by tabs. Most tests hand a text to Load, which writes it to a file in the test's folder and
 * reads it into a new table. They then look at the rows that are left and at the log, since a
 * faulty cell or line is reported there while the rest stays usable.
 */
namespace GameTests;

public class TableTests : GameTest
{
    /// <summary>
    /// Both head lines need the same 16 columns, and a row appended to them needs 16 cells as well.
    /// </summary>
    private const string Goods =
        "ID\tDesc\tType\tItem\tCount\tSend\tCurrency\tPrice\tSale\tImage\tTimeType\tTime\tCoolDownType\tCoolDown\tBuyCount\tRate\n" +
        "INT\tSTRING\tINT\tINT\tINT\tINT\tINT\tINT\tINT\tSTRING\tINT\tSTRING_INT\tINT\tINT\tINT\tINT\n";

    [Fact]
    public void Rows_are_found_by_id_position_and_condition()
    {
        Table<TableAudioGlobal> table = Load<TableAudioGlobal>("ID\tMs\nINT\tINT\n1\t10\n2\t20\n# 3\t30\n5\t50\n9\t90\n");

        // The line that begins with # is skipped, which leaves 4 rows. Position 3 is therefore the
        // row with id 9.
        Assert.Equal(4, table.RowCount());
        Assert.True(table.ContainsRow(5));
        Assert.Equal(50, table[5].m_Millisecond);
        Assert.Equal(90, table.GetRowByIndex(3)!.m_Millisecond);
        Assert.Equal(2, table.Find(row => row.m_Millisecond > 10)!.m_ID);
        Assert.Equal(1, table.GetColumnIndexByName("Ms"));
        Assert.False(table.ContainsRow(4));
        // Find stays silent about a missing id, while Row below logs an exception for it. The
        // empty log in between tells the two apart.
        Assert.Null(table.Find(4));
        Assert.Equal("", ReadLog(LogLevel.Exception));
        Assert.Null(table.Row(4));
        Assert.Contains("can't find row! rowID = 4", ReadLog(LogLevel.Exception));
    }

    /// <summary>
    /// Ids must rise, so a lower or repeated id costs its line, as does a line with too many cells.
    /// An empty or unreadable number costs only the cell, and both rows stay. The last case has no
    /// line end after its final row, which still counts. The expected texts must match the loader's
    /// messages letter by letter.
    /// </summary>
    [Theory]
    [InlineData("1\t1\n3\t1\n2\t1\n", 2, "out of order(), lien[2]")]
    [InlineData("1\t1\n1\t1\n", 1, "out of order(), lien[1]")]
    [InlineData("1\t1\t1\n2\t1\n", 1, "ColumnCount of line[2] is [3]")]
    [InlineData("1\t\n2\t1\n", 2, "id[1] has invalid value in line[0] and column[2]")]
    [InlineData("1\tten\n2\t1\n", 2, "column[1]: \"ten\" is not a valid number")]
    [InlineData("1\t1\n2\t1", 2, "")]
    public void A_fault_costs_a_cell_or_a_line_and_is_logged(string rows, int left, string log)
    {
        Table<TableAudioGlobal> table = Load<TableAudioGlobal>("ID\tMs\nINT\tINT\n" + rows);

        Assert.Equal(left, table.RowCount());
        Assert.Contains(log, ReadLog(LogLevel.Error));
    }

    /// <summary>
    /// An empty cell and -1 both give an empty list, but a gap between bars gives an entry of -1,
    /// so "|" makes two of them.
    /// </summary>
    [Theory]
    [InlineData("", new int[0])]
    [InlineData("-1", new int[0])]
    [InlineData("7", new[] { 7 })]
    [InlineData("1|2|3", new[] { 1, 2, 3 })]
    [InlineData("1||3", new[] { 1, -1, 3 })]
    [InlineData("|", new[] { -1, -1 })]
    public void Lists(string cell, int[] expected)
    {
        Table<TableGoods> table = Load<TableGoods>($"{Goods}1\t\t1\t1\t1\t1\t1\t1\t1\t-1\t1\t{cell}\t1\t1\t1\t1\n");

        Assert.Equal(expected, table[1].m_Time);
        // In a text column -1 is ordinary text and does not mean empty.
        Assert.Equal("-1", table[1].m_SpecialImage);
    }

    [Fact]
    public void A_column_of_another_type_keeps_its_default()
    {
        // The cell holds a 10 that would fit an INT, but the types in the file and in the row
        // class differ, so the whole column is left out and -1 stays.
        Table<TableAudioGlobal> table = Load<TableAudioGlobal>("ID\tMs\nINT\tFLOAT\n1\t10\n");

        Assert.Equal(-1, table[1].m_Millisecond);
        Assert.Contains("isn't match! in struct TableRow : [INT] in .tab file : [FLOAT]", ReadLog(LogLevel.Error));
    }

    [Fact]
    public void An_editor_s_line_ends_and_byte_order_mark_do_no_harm()
    {
        string path = Path.Combine(Folder, "x.tab");
        // The two leading bytes mark UTF-16, yet UTF-8 text follows, so a reader that went by the
        // mark would garble it. A carriage return left on the line would spoil the last name, type
        // and number.
        File.WriteAllBytes(path, [0xFF, 0xFE, .. "ID\tMs\r\nINT\tINT\r\n1\t10\r\n"u8]);

        Table<TableAudioGlobal> table = new();
        Assert.True(table.Load(path));
        Assert.Equal(10, table[1].m_Millisecond);
    }

    [Fact]
    public void A_new_row_holds_its_defaults()
    {
        TableGoods row = new();
        // Lists are null only until a row is loaded; an empty cell in a file gives an empty list
        // instead.
        Assert.Equal((-1, -1, null, null), (row.m_ID, row.m_Price, row.m_Desc, row.m_Time));
        Assert.Equal(Enumerable.Repeat(-1, 20), new TableRobotScore().m_ScoreGroup);
    }

    [Fact]
    public void Loading_again_replaces_everything_and_a_missing_file_leaves_nothing()
    {
        Table<TableAudioGlobal> table = Load<TableAudioGlobal>("ID\tMs\nINT\tINT\n1\t10\n2\t20\n");
        Assert.False(table.Load(Path.Combine(Folder, "missing.tab")));
        // The two rows from before are gone, so a failed load does not leave old data behind.
        Assert.Equal(0, table.RowCount());
        Assert.Contains("missing.tabOpen Read Table Failed.", ReadLog(LogLevel.Error));
        Assert.False(table.LoadAsDictionary(Path.Combine(Folder, "missing.tab"), [], []));
    }

    private Table<T> Load<T>(string text) where T : TableInterface, new()
    {
        string path = Path.Combine(Folder, "x.tab");
        File.WriteAllText(path, text);
        Table<T> table = new();
        table.Load(path);
        return table;
    }
}
