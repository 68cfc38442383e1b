/*
 * Sorts drawings into atlases by the rules of a text file. The constructor reads the rules once
 * and keeps them in file order; Group then asks AtlasOf for each drawing and turns the special
 * names "alone" and "folder" into names taken from the drawing. Unreadable lines and pictures that
 * are too large are reported to the workshop, and the work goes on.
 */
using System.IO.Enumeration;

namespace ContentBuilder.Art;

/// <summary>Which pictures lie on one texture, as "art/atlases.txt" says: the first line with a fitting pattern decides.</summary>
internal sealed class Atlases
{
    private readonly Workshop _workshop;
    private readonly List<Rule> _rules = [];

    public Atlases(Workshop workshop)
    {
        _workshop = workshop;
        string file = Path.Combine(workshop.Source, "art", "atlases.txt");
        // Without the file there are no rules, and each drawing goes to "rest".
        if (!File.Exists(file)) return;
        foreach (var (i, line) in File.ReadLines(file).Index())
        {
            string text = line.Split('#')[0];
            if (text.Trim() == "") continue;
            if (Read(text) is { } rules) _rules.AddRange(rules);
            else workshop.Fault(file, i + 1, "a line reads \"atlas: pictures\" or \"atlas < pixels: pictures\"");
        }
    }

    /// <summary>The drawings of each atlas.</summary>
    public IEnumerable<IGrouping<string, Drawing>> Group(List<Drawing> drawings)
    {
        // What looks the same lies together, under whatever names.
        Dictionary<string, string> firstNames = drawings.DistinctBy(drawing => drawing.Recipe)
            .ToDictionary(drawing => drawing.Recipe, drawing => drawing.Name);
        // GroupBy works only when its result is walked through, so faults about size are reported
        // then, and once more if it is walked through again. Of two drawings with one recipe that
        // are both "alone", the later takes the name of the earlier and shares its atlas. With
        // "folder", "ui/shop/coin" goes to "shop".
        return drawings.GroupBy(drawing => AtlasOf(drawing) switch
        {
            "alone" => Path.GetFileName(firstNames[drawing.Recipe]),
            "folder" => Path.GetFileName(Path.GetDirectoryName(drawing.Name))!,
            var atlas => atlas,
        });
    }

    private string AtlasOf(Drawing drawing)
    {
        if (_rules.Find(rule => FileSystemName.MatchesSimpleExpression(rule.Pattern, drawing.Name, ignoreCase: false))
            is not { } rule) return "rest";
        // The limit itself is already too much: with "< 10000" a picture of 100 x 100 is a fault,
        // one of 100 x 99 is not. No later rule is tried, and the drawing still goes to this
        // atlas.
        if (drawing.Width * drawing.Height >= rule.Most)
            _workshop.Fault(drawing.File, 1, $"\"{drawing.Name}\" has {drawing.Width} x {drawing.Height} pixels, too many for "
                + $"whatever lies in \"{rule.Atlas}\" unnamed: name it in art/atlases.txt, "
                + "with the windows that show it or \"alone\"");
        return rule.Atlas;
    }

    private static IEnumerable<Rule>? Read(string line)
    {
        if (line.Split(':') is not [var head, var patterns]) return null;
        string[] words = head.Split('<', StringSplitOptions.TrimEntries);
        int most = int.MaxValue;
        if (words.Length > 2 || words.Length == 2 && !int.TryParse(words[1], out most)) return null;
        return patterns.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(pattern => new Rule(words[0], most, pattern));
    }

    /// <param name="Most">A picture with so many pixels has to be named by a line before this one.</param>
    private sealed record Rule(string Atlas, int Most, string Pattern);
}
