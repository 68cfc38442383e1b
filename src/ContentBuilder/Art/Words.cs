/*
 * Rebuilds a drawing's XML tree as plain SVG. Write starts a recursion in which Children sends
 * each element through Drawn to Expand, and Expand either replaces one of the workshop's words or
 * lets Plain copy the element and go on to its children. The scope travels down and fills in
 * values, while gradients, filters and clips gather in the shared _defs. An instance serves one
 * Write, because _defs then belongs to that document.
 */
using System.Globalization;
using System.Xml.Linq;
using ContentBuilder.Figures;

namespace ContentBuilder.Art;

/// <summary>Writes out the workshop's own words for drawing (content/art/README.md explains them) as plain SVG.</summary>
public sealed partial class Words(Func<string, Source?> findPicture, Func<string, FigureDrawing?> findFigure)
{
    public static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    // The brush would take a misspelt one for 0.
    private static readonly string[] Measures =
        ["x", "y", "width", "height", "cx", "cy", "r", "rx", "ry", "x1", "y1", "x2", "y2", "stroke-width", "opacity"];

    /// <summary>
    /// Cut off the end of a measure before the number is checked: "12px" is tested as "12".
    /// </summary>
    private static readonly string[] Units = ["%", "px", "pt", "pc", "mm", "cm", "in"];

    private readonly XElement _defs = new(Svg + "defs");
    /// <summary>
    /// Counts definitions as well as the prefixes of included pictures and figures, so no number is
    /// given out twice.
    /// </summary>
    private int _ids;

    /// <summary>The plain SVG of a source with everything that it uses.</summary>
    public string Write(Source source, Scope scope, float[] view)
    {
        // _defs has no parent yet, so the body takes this very element and sees what Define adds
        // later. Were it attached already, LINQ to XML would insert a copy and later definitions
        // would be lost. The view needs four numbers, with width and height last.
        var body = new XElement(Svg + "svg", new XAttribute("viewBox", string.Join(' ', view.Select(Text))),
            new XAttribute("width", Text(view[2])), new XAttribute("height", Text(view[3])), _defs);
        body.Add(Children(source.Root, scope));
        return body.ToString(SaveOptions.DisableFormatting);
    }

    /// <summary>
    /// Lazy: the drawing happens when the caller adds the result to an element. Comments and other
    /// nodes are dropped.
    /// </summary>
    private IEnumerable<XNode> Children(XElement element, Scope scope) =>
        element.Nodes().SelectMany(node => node switch
        {
            XElement child => Drawn(child, scope, Expand),
            XText text => [new XText(scope.Fill(text.Value, text))],
            _ => [],
        });

    // A number that cannot be read is a fault of its own element.
    private static IEnumerable<XNode> Drawn(XElement element, Scope scope, Func<XElement, Scope, IEnumerable<XNode>> draw)
    {
        // Catches only what is thrown before draw returns, so draw must do its work at once and
        // not hand back a lazy sequence. Children pass through here too, so the innermost faulty
        // element is the one named.
        try { return draw(element, scope); }
        catch (Exception fault) when (fault is FormatException or IndexOutOfRangeException)
        {
            throw new DrawingException(scope.File, element, $"a number is missing or wrong: {fault.Message}");
        }
    }

    private IEnumerable<XNode> Expand(XElement element, Scope scope)
    {
        scope = scope.Below(element);
        // The order matters: a known word wins over a "body" attribute, and an unknown name is
        // copied as SVG.
        return element.Name.LocalName switch
        {
            "variant" => [],
            "picture" => [Shown(Include(element, scope))],
            "figure" => [Shown(Figure(element, scope))],
            "gloss" => [Shown(Gloss(element, scope))],
            "soft" => [Shown(Soft(element, scope, "#fff", 0.4f, 0))],
            "ground" => [Shown(Soft(element, scope, "#1B2A5C", 0.45f, 0.55f))],
            "leaf" => [Shown(Leaf(element, scope))],
            "label" => [Shown(Label(element, scope))],
            _ when element.Attribute("body") != null => Body(element, scope),
            _ => [Plain(element, scope)],
        };

        // A word's element is replaced by what it draws, so its display and opacity must be
        // carried over by hand. Plain copies its attributes itself.
        XElement Shown(XElement drawn)
        {
            foreach (string name in (string[])["display", "opacity"])
                if (element.Attribute(name) is { } attribute) drawn.SetAttributeValue(name, scope.Fill(attribute));
            return drawn;
        }
    }

    /// <summary>An element of SVG itself; the values of its attributes may still be our words.</summary>
    private XElement Plain(XElement element, Scope scope, params string[] without)
    {
        var result = new XElement(element.Name);
        foreach (var attribute in element.Attributes())
        {
            string name = attribute.Name.LocalName;
            if (name is "hue" or "haze" || without.Contains(name)) continue;
            string value = scope.Fill(attribute);
            // A value starting with # clips by the element of that id; other text is taken as path
            // data. Empty text throws at value[0] and is reported by Drawn.
            if (name == "inside") result.SetAttributeValue("clip-path", Define("clipPath", value[0] == '#'
                ? new XElement(Svg + "use", new XAttribute("href", value))
                : new XElement(Svg + "path", new XAttribute("d", value))));
            else if (name == "filter") result.SetAttributeValue(name, Filter(attribute, value, scope));
            else if (name is "fill" or "stroke") result.SetAttributeValue(name, Paint(attribute, value, scope));
            else
            {
                // Called for its exception alone; the value is written as it stands, with its
                // unit.
                if (Measures.Contains(name)) Number(value[..^(Array.Find(Units, value.EndsWith)?.Length ?? 0)]);
                result.SetAttributeValue(attribute.Name, value);
            }
        }
        result.Add(Children(element, scope));
        if (element.Element(Svg + "inside") is not { } inside) return result;
        // The children added above include the drawn "inside", which must go or it would stay in
        // the output. Its content is drawn again as the clip, in the current scope even when it
        // comes from another picture, and replaces a clip set by an "inside" attribute.
        result.Element(Svg + "inside")!.Remove();
        var shape = inside.Attribute("picture") is { } picture ? Find(picture, scope).Root : inside;
        result.SetAttributeValue("clip-path", Define("clipPath", Children(shape, scope).ToArray()));
        return result;
    }

    private string Define(string element, params object[] content)
    {
        // The number makes the id unique and the letter merely hints at the kind: a seventh id for
        // a filter is "f-7".
        string id = $"{element[0]}-{++_ids}";
        _defs.Add(new XElement(Svg + element, new XAttribute("id", id), content));
        return $"url(#{id})";
    }

    /// <summary>
    /// Empty text gives an empty array, so a caller that indexes it throws.
    /// </summary>
    public static float[] Numbers(string text) => text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries)
        .Select(Number).ToArray();

    private static float Number(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>
    /// Three decimals at most, with a point whatever the machine's culture: 0.33333 becomes "0.333"
    /// and 1 stays "1".
    /// </summary>
    private static string Text(float number) => number.ToString("0.###", CultureInfo.InvariantCulture);
}
