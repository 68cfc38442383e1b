using System.Collections.Concurrent;
using System.Numerics;
using System.Xml;
using System.Xml.Linq;
using Host;

namespace ContentBuilder.Art;

/// <summary>All sources of pictures. One with variants makes a picture of each; what lies in "parts" is only used by others.</summary>
public sealed class Gallery(Workshop workshop)
{
    private readonly ConcurrentDictionary<string, (string File, XElement Source)> _sources = [];

    /// <summary>Reads every source and writes out its drawings, in the order of their names.</summary>
    public List<Drawing> Drawings()
    {
        string folder = Path.Combine(workshop.Source, "art");
        Parallel.ForEach(workshop.Files("art", "*.svg"), file =>
        {
            string name = Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');
            if (Read(file) is { } source) _sources[name] = (file, source);
        });
        var drawings = new ConcurrentDictionary<string, Drawing>();
        Parallel.ForEach(_sources.Where(source => !source.Key.StartsWith("parts/")), source =>
        {
            var (file, root) = source.Value;
            var variants = root.Elements(Words.Svg + "variant").ToList();
            foreach (var variant in variants.Count > 0 ? variants : [root])
            {
                try
                {
                    var drawing = Draw(source.Key, file, root, variant);
                    if (!drawings.TryAdd(drawing.Name, drawing))
                        workshop.Fault(file, Line(variant), $"there are two pictures \"{drawing.Name}\"");
                }
                catch (DrawingException fault)
                {
                    workshop.Fault(_sources.TryGetValue(fault.File, out var other) ? other.File : fault.File, fault.Line, fault.Message);
                }
                catch (Exception fault) when (fault is FormatException or IndexOutOfRangeException)
                {
                    workshop.Fault(file, Line(variant), $"a number is missing or wrong: {fault.Message}");
                }
            }
        });
        return [.. drawings.Values.OrderBy(drawing => drawing.Name, StringComparer.Ordinal)];
    }

    private Drawing Draw(string path, string file, XElement root, XElement variant)
    {
        var scope = new Scope(file, "", new Dictionary<string, string>(), "");
        string name = path;
        if (variant != root)
        {
            var own = variant.Attribute("name") ?? throw new DrawingException(file, variant, "a variant needs a name");
            name = $"{path[..(path.LastIndexOf('/') + 1)]}{own.Value}";
            scope = scope.Below(variant);
            scope = scope with { Values = Words.Values(variant, scope) };
        }
        string view = Value("viewBox") ?? throw new DrawingException(file, root, "the picture has no viewBox");
        float[] canvas = Words.Numbers(view);
        var size = new Vector2(Number("width", canvas[2]), Number("height", canvas[3]));
        var (left, top, right, bottom) = Borders("bleed");
        float x = size.X / canvas[2], y = size.Y / canvas[3];
        float[] drawn = [canvas[0] - left, canvas[1] - top, canvas[2] + left + right, canvas[3] + top + bottom];
        string svg = new Words(picture => _sources.GetValueOrDefault(picture).Source).Write(root, scope, drawn);
        float[] pivot = Value("pivot") is { } point ? Words.Numbers(point) : [canvas[0] + canvas[2] / 2, canvas[1] + canvas[3] / 2];
        return new Drawing(name, file, svg)
        {
            Size = size,
            Pivot = new((pivot[0] - canvas[0]) / canvas[2], 1 - (pivot[1] - canvas[1]) / canvas[3]),
            Slice = Borders("slice"),
            Bleed = new(left * x, top * y, right * x, bottom * y),
        };

        Borders Borders(string key) => Value(key) is not { } text ? default
            : Words.Numbers(text) is [var l, var t, var r, var b] ? new(l, t, r, b)
            : Words.Numbers(text) is [var all] ? new(all, all, all, all)
            : throw new DrawingException(file, variant, $"{key} is one number or four");
        string? Value(string key) =>
            (variant.Attribute(key) ?? root.Attribute(key)) is { } attribute ? scope.Fill(attribute) : null;
        float Number(string key, float otherwise) => Value(key) is { } text ? Words.Numbers(text)[0] : otherwise;
    }

    private XElement? Read(string file)
    {
        try
        {
            return XDocument.Load(file, LoadOptions.SetLineInfo).Root;
        }
        catch (XmlException fault)
        {
            workshop.Fault(file, fault.LineNumber, fault.Message);
            return null;
        }
    }

    private static int Line(XObject place) => ((IXmlLineInfo)place).LineNumber;
}
