using System.IO.Enumeration;
using System.Security.Cryptography;
using System.Text;
using Host;

namespace ContentBuilder.Art;

/// <summary>
/// Draws the sources below "art" and the parts of the figures, and lays them out on the pages of the atlases that
/// "art/atlases.txt" names.
/// </summary>
public sealed class PictureKind(Figures.FigureKind? figures = null) : IKind
{
    // Goes up when the same source shall give other pixels.
    private const string BrushVersion = "1";

    public string Name => "pictures";

    public void Build(Workshop workshop)
    {
        List<Drawing> drawings = [.. new Gallery(workshop).Drawings(), .. figures?.Pictures ?? []];
        if (workshop.Faults.Count > 0) return;
        var frames = Atlases(workshop, drawings).SelectMany(atlas => Lay(workshop, atlas.Key, [.. atlas])).ToList();
        workshop.Write(Pictures.IndexFile, Pictures.Index(frames));
    }

    /// <summary>The drawings of each atlas: the first line with a pattern that fits decides.</summary>
    private static IEnumerable<IGrouping<string, Drawing>> Atlases(Workshop workshop, List<Drawing> drawings)
    {
        string file = Path.Combine(workshop.Source, "art", "atlases.txt");
        var patterns = new List<(string Atlas, string Pattern)>();
        foreach (string line in File.Exists(file) ? File.ReadAllLines(file) : [])
        {
            string[] parts = line.Split('#')[0].Split([' ', ':'], StringSplitOptions.RemoveEmptyEntries);
            foreach (string pattern in parts.Skip(1)) patterns.Add((parts[0], pattern));
        }
        return drawings.GroupBy(drawing =>
        {
            string? atlas = patterns.Find(row => FileSystemName.MatchesSimpleExpression(row.Pattern, drawing.Name, ignoreCase: false)).Atlas;
            return atlas == "alone" ? Path.GetFileName(drawing.Name) : atlas ?? "rest";
        });
    }

    private static IEnumerable<PictureFrame> Lay(Workshop workshop, string atlas, List<Drawing> drawings)
    {
        var packer = new Packer(2048, 4096);
        // What looks the same under several names is drawn once.
        var places = drawings.GroupBy(drawing => drawing.Recipe).Select(same => (Drawing: same.First(), Names: same))
            .OrderByDescending(item => item.Drawing.Height).ThenByDescending(item => item.Drawing.Width)
            .Select(item => (item.Drawing, item.Names, Place: packer.Place(Room(item.Drawing.Width), Room(item.Drawing.Height)))).ToList();
        foreach (var onPage in places.GroupBy(item => item.Place.Page))
        {
            var (width, height) = packer.Size(onPage.Key);
            // The name tells the pixels, so a page that lies there already is the right one.
            string hash = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(
                string.Concat(onPage.Select(item => $"{BrushVersion} {item.Place} {item.Drawing.Recipe}")))))[..12];
            var page = new AtlasPage($"{atlas}-{hash}.atlas", width, height);
            var items = onPage.Select(item => (item.Drawing, item.Place)).ToList();
            if (!workshop.Keep(page.File) && Paint(workshop, page, items) is { } sheet) workshop.Write(page.File, sheet.Pixels);
            foreach (var (_, names, place) in onPage)
                foreach (var drawing in names)
                    yield return new(drawing.Name, page, place.X + Sheet.Margin, place.Y + Sheet.Margin, drawing.Width, drawing.Height)
                    {
                        Size = drawing.Size,
                        Pivot = drawing.Pivot,
                        Slice = drawing.Slice,
                        Bleed = drawing.Bleed,
                        Repeats = drawing.Repeats,
                    };
        }
    }

    private static int Room(int length) => (length + 2 * Sheet.Margin + Packer.Step - 1) / Packer.Step * Packer.Step;

    private static Sheet? Paint(Workshop workshop, AtlasPage page, List<(Drawing Drawing, (int Page, int X, int Y) Place)> items)
    {
        var sheet = new Sheet(page.Width, page.Height);
        bool whole = true;
        Parallel.ForEach(items, item =>
        {
            var drawing = item.Drawing;
            try
            {
                byte[] pixels = workshop.Cached("pictures", $"{BrushVersion} {drawing.Recipe}", () => Brush.Paint(drawing));
                sheet.Put(pixels, drawing.Width, drawing.Height, item.Place.X + Sheet.Margin, item.Place.Y + Sheet.Margin);
            }
            catch (InvalidDataException fault)
            {
                workshop.Fault(drawing.File, 1, fault.Message);
                whole = false;
            }
        });
        sheet.Shrink();
        return whole ? sheet : null;
    }
}
