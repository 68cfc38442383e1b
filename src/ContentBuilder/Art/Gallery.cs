/*
 * Turns the SVG files below "art" into finished drawings in two passes. The first parses the files
 * in parallel and registers each picture under its name; the second draws those outside "parts/".
 * This order is needed because a drawing may look up other sources by name while it is written.
 * Draw works out the geometry from the attributes, and Write expands the markup through Words or
 * takes it from the workshop's store. A picture with a fault is reported and left out, so a caller
 * has to look at the workshop's faults before using the list.
 */
using System.Collections.Concurrent;
using System.Numerics;
using System.Security.Cryptography;
using System.Text;
using System.Xml;
using System.Xml.Linq;
using ContentBuilder.Figures;
using Host;

namespace ContentBuilder.Art;

/// <summary>All sources of pictures. One with variants makes a picture of each; "parts" are only used by others.</summary>
public sealed class Gallery(Workshop workshop)
{
    private readonly ConcurrentDictionary<string, Source> _sources = [];
    private readonly ConcurrentDictionary<string, FigureDrawing?> _figures = [];
    private readonly FigureShelf _shelf = new(workshop);
    /// <summary>
    /// One hash over the text of all figures: a change in any of them makes every remembered
    /// drawing that uses a figure stale. Lazy, so the files are read only when a mark first asks.
    /// </summary>
    private readonly Lazy<string> _figureHash = new(() =>
        Hash(string.Concat(workshop.Files("figures", "*.svg").Select(File.ReadAllText))));

    /// <summary>Reads every source and writes out its drawings, in the order of their names.</summary>
    public List<Drawing> Drawings()
    {
        Parallel.ForEach(workshop.Files("art", "*.svg"), Read);
        var drawings = new ConcurrentBag<Drawing>();
        Parallel.ForEach(_sources.Where(source => !source.Key.StartsWith("parts/")), source =>
        {
            try
            {
                if (FigureKind.Guarded(workshop, _shelf, () => Draw(source.Key, source.Value)) is { } drawing) drawings.Add(drawing);
            }
            catch (DrawingException fault)
            {
                workshop.Fault(fault.File, fault.Line, fault.Message);
            }
            catch (Exception fault) when (fault is FormatException or IndexOutOfRangeException)
            {
                // A pivot of one number, for instance, fails at pivot[1] and ends here. Such
                // exceptions carry no place, so the line of the variant has to do.
                workshop.Fault(source.Value.File, source.Value.Line, $"a number is missing or wrong: {fault.Message}");
            }
        });
        // The bag has no fixed order after parallel work; sorting makes the result repeatable.
        return [.. drawings.OrderBy(drawing => drawing.Name, StringComparer.Ordinal)];
    }

    private void Read(string file)
    {
        XElement root;
        string text = File.ReadAllText(file), hash = Hash(text);
        try
        {
            root = XDocument.Parse(text, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException fault)
        {
            workshop.Fault(file, fault.LineNumber, fault.Message);
            return;
        }
        string path = Path.GetRelativePath(Path.Combine(workshop.Source, "art"), file);
        // "art/fruit/apple.svg" is registered as "fruit/apple", with the same slashes on every
        // system.
        path = Path.ChangeExtension(path, null).Replace('\\', '/');
        var variants = root.Elements(Words.Svg + "variant").ToList();
        if (variants.Count == 0) Add(path, new Source(file, hash, root, root));
        // A variant keeps the folder but replaces the file's name: "red" in "fruit/apple.svg"
        // becomes "fruit/red". Several names, parted by blanks, share one variant.
        foreach (var variant in variants)
            if (variant.Attribute("name") is { } names)
                foreach (string name in names.Value.Split(' '))
                    Add($"{path[..(path.LastIndexOf('/') + 1)]}{name}", new Source(file, hash, root, variant));
            else
                workshop.Fault(file, ((IXmlLineInfo)variant).LineNumber, "a variant needs a name");
    }

    /// <summary>
    /// The plain SVG of a source. It is remembered together with all that was used for it, and taken from there as long as
    /// none of that has changed.
    /// </summary>
    private string Write(string name, Source source, Scope scope, float[] view)
    {
        // Variants of one file share its hash, so the name tells them apart. The module id keeps
        // drawings written by a different build of the tool from being reused.
        string key = $"{typeof(Words).Module.ModuleVersionId} {name} {source.Hash}";
        if (workshop.Recall("drawings", key) is { } known)
        {
            string text = Encoding.UTF8.GetString(known);
            int end = text.IndexOf('\n');
            string[] marks = text[..end].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // The first line holds marks like "parts/stem=hash". Each is made anew from its name
            // and must come out the same; a drawing that used nothing has no marks and passes.
            if (marks.All(mark => mark == Mark(mark[..mark.IndexOf('=')]))) return text[(end + 1)..];
        }
        HashSet<string> uses = [];
        string svg = new Words(
            picture =>
            {
                // Noted before the look-up, so a name without a source counts as used too; its
                // mark has an empty hash.
                uses.Add(picture);
                return _sources.GetValueOrDefault(picture);
            },
            figure =>
            {
                uses.Add("figures");
                return Figure(figure);
            }).Write(source, scope, view);
        workshop.Remember("drawings", key, Encoding.UTF8.GetBytes($"{string.Join(' ', uses.Select(Mark))}\n{svg}"));
        return svg;
    }

    private string Mark(string use) => $"{use}={(use == "figures" ? _figureHash.Value : _sources.GetValueOrDefault(use)?.Hash)}";

    private static string Hash(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..16];

    /// <summary>
    /// A name without a file is remembered as null, so the disk is asked about it no more.
    /// </summary>
    private FigureDrawing? Figure(string name) => _figures.GetOrAdd(name, _ =>
        File.Exists(Path.Combine(_shelf.Folder, name + ".svg")) ? new FigureDrawing(_shelf, name) : null);

    private void Add(string name, Source source)
    {
        // Files are read in parallel, so either of two sources may be the one that stays; the
        // fault stops PictureKind before that matters.
        if (!_sources.TryAdd(name, source)) workshop.Fault(source.File, source.Line, $"there are two pictures \"{name}\"");
    }

    private Drawing Draw(string name, Source source)
    {
        var scope = source.Scope(new Scope(source.File, "", new Dictionary<string, string>(), ""));
        // Sizes above zero are required here because the scales and the pivot below divide by
        // them.
        float[] canvas = Numbers("viewBox") is [_, _, > 0, > 0] view ? view
            : throw new DrawingException(source.File, source.Variant, "the picture has no viewBox=\"left top width height\"");
        var size = new Vector2(Numbers("width")?[0] ?? canvas[2], Numbers("height")?[0] ?? canvas[3]);
        var (left, top, right, bottom) = Borders("bleed");
        float x = size.X / canvas[2], y = size.Y / canvas[3];
        // Bleed is written in units of the viewBox and widens the view in these, but the drawing
        // gets it in design units. With viewBox "0 0 100 100", width and height 50 and bleed 10,
        // the view is -10 -10 120 120 and Bleed is 5 on each side.
        float[] drawn = [canvas[0] - left, canvas[1] - top, canvas[2] + left + right, canvas[3] + top + bottom];
        // Given in viewBox coordinates, kept as a fraction from the left and from the bottom: the
        // default middle gives 0.5, 0.5, a point on the top edge has y 1.
        float[] pivot = Numbers("pivot") ?? [canvas[0] + canvas[2] / 2, canvas[1] + canvas[3] / 2];
        return new Drawing(name, source.File, Write(name, source, scope, drawn))
        {
            Size = size,
            Pivot = new((pivot[0] - canvas[0]) / canvas[2], 1 - (pivot[1] - canvas[1]) / canvas[3]),
            Slice = Borders("slice"),
            Bleed = new(left * x, top * y, right * x, bottom * y),
            Repeats = source.Value("repeats", scope) == "true",
            Grey = source.Value("grey", scope) == "true",
        };

        float[]? Numbers(string key) => source.Value(key, scope) is { } text ? Words.Numbers(text) : null;
        Borders Borders(string key) => Numbers(key) switch
        {
            null => default,
            [var l, var t, var r, var b] => new(l, t, r, b),
            [var all] => new(all, all, all, all),
            _ => throw new DrawingException(source.File, source.Variant, $"{key} is one number or four"),
        };
    }
}
