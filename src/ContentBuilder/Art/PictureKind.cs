/*
 * Packs the drawings of the gallery and the figures into atlas pages and writes an index of their
 * frames. Build groups the drawings by atlas; Lay finds a spot for each distinct look, names every
 * page by a hash of what lies on it, and makes only those that the workshop cannot keep. Pixels,
 * strips and pages are stored under keys that rest on the recipe, so whatever changes the pixels
 * must show in the recipe or in BrushVersion.
 */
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
        // Faulty pictures are missing from the list, so going on would lay out incomplete pages.
        if (workshop.Faults.Count > 0) return;
        var atlases = new Atlases(workshop).Group(drawings).ToList();
        if (workshop.Faults.Count > 0) return;
        // Lay runs lazily; ToList makes it paint and write its pages before the index is written.
        var frames = atlases.SelectMany(atlas => Lay(workshop, atlas.Key, [.. atlas])).ToList();
        workshop.Write(Pictures.IndexFile, Pictures.Index(frames));
    }

    private static IEnumerable<PictureFrame> Lay(Workshop workshop, string atlas, List<Drawing> drawings)
    {
        // These are limits, not the final size: a page is cut to what lies on it, and a picture
        // beyond them gets a page large enough for it.
        var packer = new Packer(2048, 4096);
        // What looks the same under several names is drawn once.
        var spots = drawings.OrderByDescending(drawing => drawing.Height).ThenByDescending(drawing => drawing.Width)
            .GroupBy(drawing => drawing.Recipe).Select(same => (Same: same.ToList(), Spot: Place(same.First()))).ToList();
        // The spots are already a finished list here; packer.Size is only right once the last
        // rectangle is placed.
        foreach (var onPage in spots.GroupBy(item => item.Spot.Page))
        {
            var (width, height) = packer.Size(onPage.Key);
            var items = onPage.Select(item => (Drawing: item.Same[0], item.Spot)).ToList();
            // The name tells the pixels, so a page that lies there already is the right one.
            string all = string.Concat(items.Select(item => $"{BrushVersion} {item.Spot} {item.Drawing.Recipe}"));
            // Spots are part of the hash, so a page gets a new name even when a picture only
            // moves.
            string hash = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(all)))[..12];
            var page = new AtlasPage($"{atlas}-{hash}.page", width, height);
            if (!workshop.Keep(page.File) && Make(workshop, page, items) is { } file) workshop.Write(page.File, file);
            foreach (var (same, spot) in onPage)
                foreach (var drawing in same)
                {
                    // The spot is the corner of the room with its margin; the picture starts
                    // further in.
                    PictureFrame frame = drawing.On(page, spot.X + Sheet.Margin, spot.Y + Sheet.Margin);
                    yield return frame with { Strips = StripsOf(workshop, drawing) };
                }
        }

        Spot Place(Drawing drawing) => packer.Place(Room(drawing.Width), Room(drawing.Height));
    }

    /// <summary>
    /// The recipe holds all that the brush reads, and no name, so drawings that look alike share
    /// one entry.
    /// </summary>
    private static byte[] PixelsOf(Workshop workshop, Drawing drawing) =>
        workshop.Cached("pictures", $"{BrushVersion} {drawing.Recipe}", () => Brush.Paint(drawing));

    private static Bounds[] StripsOf(Workshop workshop, Drawing drawing)
    {
        if (drawing.Slice != default || !Strips.Pays(drawing.Width, drawing.Height)) return [];
        // The rectangles are stored as the raw memory of Bounds, so a change to its fields also
        // needs a new Strips.Version.
        byte[] strips = workshop.Cached("strips", $"{Strips.Version} {BrushVersion} {drawing.Recipe}", () =>
        {
            Bounds[] found = Strips.Find(PixelsOf(workshop, drawing), drawing.Width, drawing.Height);
            return MemoryMarshal.AsBytes(found.AsSpan()).ToArray();
        });
        return MemoryMarshal.Cast<byte, Bounds>(strips).ToArray();
    }

    /// <summary>
    /// Adds the margin on both sides and rounds up to a multiple of Step. Were Step and Margin 8, a
    /// length of 50 would need 66 and get 72.
    /// </summary>
    private static int Room(int length) => (length + 2 * Sheet.Margin + Packer.Step - 1) / Packer.Step * Packer.Step;

    /// <summary>The file of a page; another checkout may have made it already.</summary>
    private static byte[]? Make(Workshop workshop, AtlasPage page, List<(Drawing Drawing, Spot Spot)> items)
    {
        if (workshop.Recall("pages", page.File) is { } known) return known;
        // A page with a fault is not remembered, so the next build tries it again.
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
                // Threads write to one array without a lock; this works because the rooms, margins
                // included, do not overlap.
                sheet.Put(PixelsOf(workshop, drawing), drawing.Width, drawing.Height,
                    item.Spot.X + Sheet.Margin, item.Spot.Y + Sheet.Margin);
            }
            catch (InvalidDataException fault)
            {
                workshop.Fault(drawing.File, 1, fault.Message);
                whole = false;
            }
        });
        // Comes after the loop, as the smaller copies are averaged from the finished pixels.
        sheet.Shrink();
        return whole ? sheet : null;
    }
}
