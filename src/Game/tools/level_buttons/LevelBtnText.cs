using System.Globalization;

namespace ClientCore;

/// <summary>The table of level buttons as people keep it: a new place changes its cells alone, all others stay.</summary>
public static class LevelBtnText
{
    // What a level without a row begins with after its place: the marker stands to the left, no gate before it.
    private const string Rest = "\t2\t0\t0\t0\t0";

    private const int Typed = 2, Placed = 5;

    public static string File => Path.GetFullPath(Path.Combine(Files.Shipped, "..", "..", "content", "tables", "LevelBtn.tab"));

    public static bool Has(string text, int level) => text.Split('\n').Any(line => IdOf(line) == level);

    /// <summary>The text of the table with these rows in it.</summary>
    public static string Write(string before, IEnumerable<TableLevelBtn> rows)
    {
        string end = before.Contains("\r\n") ? "\r\n" : "\n";
        List<string> lines = [.. before.TrimEnd('\r', '\n').Split(end)];
        foreach (var row in rows)
        {
            string place = string.Create(CultureInfo.InvariantCulture, $"{row.m_MapID}\t{row.m_AxisX:G7}\t{row.m_AxisY:G7}");
            int line = lines.FindIndex(text => IdOf(text) == row.m_ID);
            string[] cells = line < 0 ? [] : lines[line].Split('\t');
            if (line >= 0) lines[line] = string.Join('\t', [.. cells[..Typed], place, .. cells[Placed..]]);
            else
                lines.Insert(lines.FindLastIndex(text => IdOf(text) < row.m_ID) + 1, $"{row.m_ID}\t{row.m_Type}\t{place}{Rest}");
        }
        return string.Join(end, lines) + end;
    }

    // Titles come before every row, remarks stay where they are.
    private static int? IdOf(string line) => int.TryParse(line.Split('\t')[0], out int id) ? id : null;
}
