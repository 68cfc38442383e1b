using System.Globalization;

namespace GameTests;

/// <summary>Fills a table with the rows that a test is about, by way of a file as the game reads it.</summary>
internal static class TestTable
{
    /// <summary>Loads rows, each with its id in <see cref="TableInterface.m_Index"/>.</summary>
    public static void Fill<T>(this Table<T> table, string folder, params T[] rows) where T : TableInterface, new()
    {
        List<string> lines = [];
        foreach (T row in rows)
        {
            Columns columns = new();
            row.MapData(columns);
            if (lines.Count == 0) lines = [columns.Names, string.Join('\t', columns.Types)];
            lines.Add(string.Join('\t', columns.Cells));
        }
        string file = Path.Combine(folder, typeof(T).Name + ".tab");
        File.WriteAllText(file, string.Join('\n', lines) + "\n");
        Assert.True(table.Load(file));
    }

    /// <summary>Writes down a row in place of reading it.</summary>
    private sealed class Columns : ISerializer
    {
        public readonly List<string> Types = [];
        public readonly List<string> Cells = [];

        public string Names => string.Join('\t', Types.Select((_, i) => $"c{i}"));

        public override ISerializer Parse(ref int value) => Add("INT", value);
        public override ISerializer Parse(ref uint value) => Add("UINT", value);
        public override ISerializer Parse(ref long value) => Add("INT64", value);
        public override ISerializer Parse(ref ulong value) => Add("UINT64", value);
        public override ISerializer Parse(ref float value) => Add("FLOAT", value);
        public override ISerializer Parse(ref string value) => Add("STRING", value ?? "");
        public override ISerializer Parse(ref int[] value) => Add("STRING_INT", List(value));
        public override ISerializer Parse(ref float[] value) => Add("STRING_FLOAT", List(value));
        public override void SkipField() => Add("STRING", "");

        public override void SetCheckColumn(bool isCheck)
        {
        }

        public override void SetCurrentID(int id)
        {
        }

        private Columns Add(string type, object value)
        {
            Types.Add(type);
            Cells.Add(Convert.ToString(value, CultureInfo.InvariantCulture)!);
            return this;
        }

        private static string List<T>(T[]? values) =>
            values is null or [] ? "-1" : string.Join('|', values.Select(v => FormattableString.Invariant($"{v}")));
    }
}
