using System.IO.Enumeration;
using System.Runtime.InteropServices;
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
        var atlases = Atlases(workshop, drawings).ToList();
        if (workshop.Faults.Count > 0) return;
        var frames = atlases.SelectMany(atlas => Lay(workshop, atlas.Key, [.. atlas])).ToList();
        workshop.Write(Pictures.IndexFile, Pictures.Index(frames));
    }

    /// <summary>The drawings of each atlas: the first line with a pattern that fits decides.</summary>
    private static IEnumerable<IGrouping<string, Drawing>> Atlases(Workshop workshop, List<Drawing> drawings)
    {
        string file = Path.Combine(workshop.Source, "art", "atlases.txt");
        var rows = new List<(string Atlas, int Most, string Pattern)>();
        foreach (var (number, line) in (File.Exists(file) ? File.ReadAllLines(file) : []).Index())
        {
            string text = line.Split('#')[0];
            if (text.Trim() == "") continue;
            int most = int.MaxValue;
            if (text.Split(':') is [var head, var patterns] && head.Split('<', StringSplitOptions.TrimEntries) is [var atlas, .. var limit]
                && (limit is [] || limit is [var pixels] && int.TryParse(pixels, out most)))
                foreach (string pattern in patterns.Split(' ', StringSplitOptions.RemoveEmptyEntries)) rows.Add((atlas, most, pattern));
            else workshop.Fault(file, number + 1, "a line reads \"atlas: pictures\" or \"atlas < pixels: pictures\"");
        }
        // What looks the same lies together, under whatever names.
        Dictionary<string, string> firstNames = drawings.DistinctBy(drawing => drawing.Recipe)
            .ToDictionary(drawing => drawing.Recipe, drawing => drawing.Name);
        return drawings.GroupBy(drawing =>
        {
            var (atlas, most, _) = rows.Find(row =>
                FileSystemName.MatchesSimpleExpression(row.Pattern, drawing.Name, ignoreCase: false));
            if (atlas is not null && drawing.Width * drawing.Height >= most)
                workshop.Fault(drawing.File, 1, $"\"{drawing.Name}\" has {drawing.Width} x {drawing.Height} pixels, too many for "
                    + $"whatever lies in \"{atlas}\" unnamed: name it in art/atlases.txt, "
                    + "with the windows that show it or \"alone\"");
            return atlas switch
            {
                "alone" => Path.GetFileName(firstNames[drawing.Recipe]),
                "folder" => Path.GetFileName(Path.GetDirectoryName(drawing.Name))!,
                _ => atlas ?? "rest",
            };
        });
    }

    private static IEnumerable<PictureFrame> Lay(Workshop workshop, string atlas, List<Drawing> drawings)
    {
        var packer = new Packer(2048, 4096);
        // What looks the same under several names is drawn once.
        var spots = drawings.OrderByDescending(drawing => drawing.Height).ThenByDescending(drawing => drawing.Width)
            .GroupBy(drawing => drawing.Recipe)
            .ToDictionary(same => same.First(), same => (Same: same, Spot: Place(same.First())));
        foreach (var onPage in spots.GroupBy(item => item.Value.Spot.Page))
        {
            var (width, height) = packer.Size(onPage.Key);
            var items = onPage.Select(item => (Drawing: item.Key, item.Value.Spot)).ToList();
            // The name tells the pixels, so a page that lies there already is the right one.
            string all = string.Concat(items.Select(item => $"{BrushVersion} {item.Spot} {item.Drawing.Recipe}"));
            string hash = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(all)))[..12];
            var page = new AtlasPage($"{atlas}-{hash}.page", width, height);
            if (!workshop.Keep(page.File) && Make(workshop, page, items) is { } file) workshop.Write(page.File, file);
            foreach (var (_, (same, spot)) in onPage)
                foreach (var drawing in same)
                {
                    PictureFrame frame = drawing.On(page, spot.X + Sheet.Margin, spot.Y + Sheet.Margin);
                    yield return frame with { Strips = StripsOf(workshop, drawing) };
                }
        }

        Spot Place(Drawing drawing) => packer.Place(Room(drawing.Width), Room(drawing.Height));
    }

    private static byte[] PixelsOf(Workshop workshop, Drawing drawing) =>
        workshop.Cached("pictures", $"{BrushVersion} {drawing.Recipe}", () => Brush.Paint(drawing));

    private static Bounds[] StripsOf(Workshop workshop, Drawing drawing)
    {
        if (drawing.Slice != default || !Strips.Pays(drawing.Width, drawing.Height)) return [];
        byte[] strips = workshop.Cached("strips", $"{Strips.Version} {BrushVersion} {drawing.Recipe}", () =>
        {
            Bounds[] found = Strips.Find(PixelsOf(workshop, drawing), drawing.Width, drawing.Height);
            return MemoryMarshal.AsBytes(found.AsSpan()).ToArray();
        });
        return MemoryMarshal.Cast<byte, Bounds>(strips).ToArray();
    }

    private static int Room(int length) => (length + 2 * Sheet.Margin + Packer.Step - 1) / Packer.Step * Packer.Step;

    /// <summary>The file of a page; another checkout may have made it already.</summary>
    private static byte[]? Make(Workshop workshop, AtlasPage page, List<(Drawing Drawing, Spot Spot)> items)
    {
        if (workshop.Recall("pages", page.File) is { } known) return known;
        if (Paint(workshop, page, items) is not { } sheet) return null;
        byte[] made = page.Pack(sheet.Pixels);
        workshop.Remember("pages", page.File, made);
        return made;
    }

    private static Sheet? Paint(Workshop workshop, AtlasPage page, List<(Drawing Drawing, Spot Spot)> items)
    {
        var sheet = new Sheet(page.Width, page.Height);
        bool whole = true;
        Parallel.ForEach(items, item =>
        {
            var drawing = item.Drawing;
            try
            {
                sheet.Put(PixelsOf(workshop, drawing), drawing.Width, drawing.Height,
                    item.Spot.X + Sheet.Margin, item.Spot.Y + Sheet.Margin);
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
