using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace ContentBuilder.Figures;

/// <summary>A slot of a figure with its pictures as plain SVG in the plane of the figure.</summary>
public sealed class SlotDrawing(string name, string bone)
{
    public string Name => name;
    public string Bone => bone;

    /// <summary>The picture that the slot shows at rest.</summary>
    public string First { get; set; } = "";

    public Dictionary<string, string> Pictures { get; } = [];
}

/// <summary>One figure cut into slots. It takes over the groups and colours of the drawing that it is based on.</summary>
public sealed class FigureDrawing
{
    /// <summary>All figures stand over this line; what is mirrored lies as far on its other side.</summary>
    private const float Middle = 200;

    private readonly Dictionary<string, string> _colours = [];
    private readonly List<XElement> _groups = [];
    private readonly XElement _library;

    public FigureDrawing(FigureShelf shelf, string name)
    {
        Name = Path.GetFileName(name);
        List<XElement> chain = [.. shelf.Chain(name).Select(shelf.Drawing)];
        _library = shelf.Drawing("face");
        foreach (XElement root in chain.Prepend(_library))
            foreach (XAttribute attribute in root.Attributes())
                if (!attribute.IsNamespaceDeclaration) _colours[attribute.Name.LocalName] = attribute.Value;
        chain.ForEach(Merge);
        foreach (XElement group in _groups) Cut(group);
    }

    public string Name { get; }
    public List<SlotDrawing> Slots { get; } = [];

    /// <summary>The point about which each bone turns, where a group gives one.</summary>
    public Dictionary<string, SKPoint> Joints { get; } = [];

    // A group with a known id replaces the old one in place; a new one says under= or over= or lies on top.
    private void Merge(XElement root)
    {
        if (root.Attribute("drop") is { } drop) _groups.RemoveAll(group => drop.Value.Split(' ').Contains(Slot(group)));
        foreach (XElement group in root.Elements().Where(element => element.Attribute("id") is not null))
        {
            int same = _groups.FindIndex(other => Id(other) == Id(group));
            if (same >= 0) _groups[same] = group;
            else if (group.Attribute("under") is { } under)
                _groups.Insert(Known(_groups.FindIndex(g => Slot(g) == under.Value), group), group);
            else if (group.Attribute("over") is { } over)
                _groups.Insert(Known(_groups.FindLastIndex(g => Slot(g) == over.Value), group) + 1, group);
            else _groups.Add(group);
        }
    }

    private static int Known(int index, XElement group) =>
        index >= 0 ? index : throw new DrawingFault(group, "there is no group of the name that \"over\" or \"under\" gives");

    private void Cut(XElement group)
    {
        string name = Slot(group);
        SlotDrawing? slot = Slots.Find(s => s.Name == name);
        if (slot is null) Slots.Add(slot = new SlotDrawing(name, Value(group, "bone") ?? name));
        try
        {
            SKPoint? joint = Cut(slot, group);
            if (joint is { } at && group.Attribute("bone") is null) Joints[name] = at;
            if (Value(group, "first") is { } first) slot.First = first;
        }
        catch (Exception fault) when (fault is FormatException or IndexOutOfRangeException)
        {
            throw new DrawingFault(group, fault.Message);
        }
    }

    // Draws the pictures of a group, or of the group that it mirrors, and tells the joint.
    private SKPoint? Cut(SlotDrawing slot, XElement group)
    {
        string? mirrored = group.Attribute("mirror")?.Value;
        SKMatrix flip = mirrored is null ? SKMatrix.Identity : Plump.Mirror(Middle);
        SKPoint? joint = null;
        foreach (XElement source in mirrored is null ? [group] : _groups.Where(g => Slot(g) == mirrored))
        {
            if (source.Attribute("at") is { } at) joint = Outline.Point(at.Value);
            SKPoint place = joint ?? default;
            // What shines moves with the mirrored part but is not mirrored.
            SKMatrix lit = mirrored is null ? SKMatrix.Identity : SKMatrix.CreateTranslation(2 * (Middle - place.X), 0);
            if (source.HasElements) Draw(slot, Variants(source), source, flip, lit);
            if (source.Attribute("lib") is not { } library) continue;

            float size = (float)Outline.Number(Value(source, "size") ?? "1"),
                turn = (float)Outline.Number(Value(source, "turn") ?? "0");
            SKMatrix stand = SKMatrix.CreateTranslation(place.X, place.Y).PreConcat(SKMatrix.CreateScale(size, size));
            foreach (XElement part in _library.Elements().Where(g => g.Attribute("id") is not null && Slot(g) == library.Value))
                Draw(slot, Variants(part), part, flip.PreConcat(stand).PreConcat(SKMatrix.CreateRotationDegrees(turn)),
                    lit.PreConcat(stand));
        }
        return mirrored is null || joint is not { } own ? joint : new SKPoint(2 * Middle - own.X, own.Y);
    }

    private void Draw(SlotDrawing slot, string[] variants, XElement group, SKMatrix matrix, SKMatrix lit)
    {
        string svg = Plump.Draw(_colours, group, matrix, lit);
        foreach (string variant in variants)
        {
            slot.Pictures[variant] = svg;
            if (slot.First == "") slot.First = variant;
        }
    }

    private string? Value(XElement group, string name) =>
        group.Attribute(name) is not { } attribute ? null
        : attribute.Value.StartsWith('$') ? _colours.GetValueOrDefault(attribute.Value[1..]) : attribute.Value;

    // "eye.open,half" is a picture of the slot eye under two names; "body" has one picture without a name.
    private static string Id(XElement group) => group.Attribute("id")!.Value;
    private static string Slot(XElement group) => Id(group).Split('.')[0];
    private static string[] Variants(XElement group) => Id(group).Split('.') is [_, var names] ? names.Split(',') : ["-"];
}

/// <summary>A drawing that cannot be cut, with its place.</summary>
public sealed class DrawingFault(XObject place, string message) : Exception(message)
{
    public string File => new Uri(place.BaseUri).LocalPath;
    public int Line => ((IXmlLineInfo)place).LineNumber;
}
