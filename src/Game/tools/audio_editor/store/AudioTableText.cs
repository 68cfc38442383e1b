using System.Globalization;

namespace AudioEditor;

/// <summary>
/// The text of a table as people keep it: a change touches its cells alone; titles, remarks and line ends stay.
/// </summary>
public sealed class AudioTableText
{
    private IReadOnlyDictionary<int, List<string>> _known = new Dictionary<int, List<string>>();

    private string Text { get; set; } = "";

    /// <summary>How many rows stand there, whether they can be read or not.</summary>
    public int RowCount => Lines.Skip(2).Count(line => line != "" && line[0] != '#');

    // As the game reads it: a single line that ends otherwise than the rest is a row, too.
    private string End => Text.Split("\r\n").Length > 2 ? "\r\n" : "\n";

    private string[] Lines => Text.Split(End);

    /// <summary>Remembers a text, and the cells that its rows give when they are written.</summary>
    public void Take(string text, IReadOnlyDictionary<int, List<string>> cells) => (Text, _known) = (text, cells);

    /// <summary>The text with these rows in it.</summary>
    public string With(SortedDictionary<int, List<string>> rows)
    {
        List<string> written = [.. Lines.Take(2)], remarks = [];
        var left = new Queue<int>(rows.Keys);
        foreach (string line in Lines.Skip(2))
        {
            string[] before = line.Split('\t');
            if (!int.TryParse(before[0], CultureInfo.InvariantCulture, out int id))
            {
                remarks.Add(line);
                continue;
            }
            while (left.TryPeek(out int next) && next < id) written.Add(string.Join('\t', rows[left.Dequeue()]));
            written.AddRange(remarks);
            remarks.Clear();
            if (left.TryPeek(out int same) && same == id)
                written.Add(string.Join('\t', Merge(before, rows[left.Dequeue()], _known.GetValueOrDefault(id))));
        }
        return string.Join(End, [.. written, .. left.Select(id => string.Join('\t', rows[id])), .. remarks]);
    }

    // What reads the same stays as somebody has written it.
    private static IEnumerable<string> Merge(string[] before, List<string> now, List<string>? then) =>
        now.Select((cell, i) => then != null && cell == then[i] ? before[i] : cell);
}
