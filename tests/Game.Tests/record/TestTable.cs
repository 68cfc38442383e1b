namespace GameTests;

/// <summary>Fills a table with the rows that a test is about, by way of a file as the game reads it.</summary>
internal static class TestTable
{
    /// <summary>Loads rows, each with its id in <see cref="TableInterface.m_Index"/>.</summary>
    public static void Fill<T>(this Table<T> table, string folder, params T[] rows) where T : TableInterface, new()
    {
        List<string> types = new CellWriter(rows[0]).Types;
        IEnumerable<string> names = types.Select((_, i) => $"c{i}");
        string file = Path.Combine(folder, typeof(T).Name + ".tab");
        File.WriteAllLines(file,
            [string.Join('\t',
                names), string.Join('\t', types), .. rows.Select(row => string.Join('\t', new CellWriter(row).Cells))]);
        Assert.True(table.Load(file));
    }
}
