using System.Globalization;
using System.Xml.Linq;
using ContentBuilder.Figures;

namespace ContentBuilder.Art;

/// <summary>Writes out the workshop's own words for drawing (content/art/README.md explains them) as plain SVG.</summary>
public sealed partial class Words(Func<string, Source?> findPicture, Func<string, FigureDrawing?> findFigure)
{
    public static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    private readonly XElement _defs = new(Svg + "defs");
    private int _ids;

    /// <summary>The plain SVG of a source with everything that it uses.</summary>
    public string Write(Source source, Scope scope, float[] view)
    {
        var body = new XElement(Svg + "svg", new XAttribute("viewBox", string.Join(' ', view.Select(Text))),
            new XAttribute("width", Text(view[2])), new XAttribute("height", Text(view[3])), _defs);
        body.Add(Children(source.Root, scope));
        return body.ToString(SaveOptions.DisableFormatting);
    }

    private IEnumerable<XNode> Children(XElement element, Scope scope) =>
        element.Nodes().SelectMany(node => node switch
        {
            XElement child => Expand(child, scope),
            XText text => [new XText(scope.Fill(text.Value, text))],
            _ => [],
        });

    private IEnumerable<XNode> Expand(XElement element, Scope scope)
    {
        scope = scope.Below(element);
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
            if (name == "inside") result.SetAttributeValue("clip-path", Define("clipPath", value[0] == '#'
                ? new XElement(Svg + "use", new XAttribute("href", value))
                : new XElement(Svg + "path", new XAttribute("d", value))));
            else if (name == "filter") result.SetAttributeValue(name, Filter(attribute, value, scope));
            else if (name is "fill" or "stroke") result.SetAttributeValue(name, Paint(attribute, value, scope));
            else result.SetAttributeValue(attribute.Name, value);
        }
        result.Add(Children(element, scope));
        if (element.Element(Svg + "inside") is not { } inside) return result;
        result.Element(Svg + "inside")!.Remove();
        var shape = inside.Attribute("picture") is { } picture ? Find(picture, scope).Root : inside;
        result.SetAttributeValue("clip-path", Define("clipPath", Children(shape, scope).ToArray()));
        return result;
    }

    private string Define(string element, params object[] content)
    {
        string id = $"{element[0]}-{++_ids}";
        _defs.Add(new XElement(Svg + element, new XAttribute("id", id), content));
        return $"url(#{id})";
    }

    /// <summary>Another picture, drawn round a point.</summary>
    private XElement Include(XElement element, Scope scope)
    {
        var name = element.Attribute("name") ?? throw new DrawingException(scope.File, element, "which picture?");
        var picture = Find(name, scope);
        var inner = picture.Scope(scope with { Prefix = $"{scope.Prefix}i{++_ids}-", Values = Values(element, scope) });
        float[] view = Numbers(picture.Value("viewBox", inner)!);
        string scale = Value("scale", "1"), turn = Value("turn", "0"), at = Value("at", "0 0");
        return new XElement(Svg + "g",
            new XAttribute("transform", $"translate({at}) rotate({turn}) scale({scale}) " +
                $"translate({Text(-view[0] - view[2] / 2)} {Text(-view[1] - view[3] / 2)})"),
            Children(picture.Root, inner));

        string Value(string key, string otherwise) => element.Attribute(key) is { } attribute ? scope.Fill(attribute) : otherwise;
    }

    /// <summary>An animal that stands still, its feet on a point; "show" chooses pictures of slots, such as "lidL.happy".</summary>
    private XElement Figure(XElement element, Scope scope)
    {
        var name = element.Attribute("name") ?? throw new DrawingException(scope.File, element, "which figure?");
        var figure = findFigure(scope.Fill(name))
            ?? throw new DrawingException(scope.File, name, $"there is no figure \"{scope.Fill(name)}\"");
        string[] show = element.Attribute("show") is { } choice ? scope.Fill(choice).Split(' ') : [];
        string at = element.Attribute("at") is { } place ? scope.Fill(place) : "0 0";
        return new XElement(Svg + "g",
            new XAttribute("transform", $"translate({at}) scale({element.Attribute("scale")?.Value ?? "1"}) translate(-200 -370)"),
            figure.Slots.SelectMany(slot =>
            {
                string picture = Array.Find(show, word => word.StartsWith(slot.Name + ".")) is { } word ? word[(slot.Name.Length + 1)..] : slot.First;
                if (!slot.Pictures.TryGetValue(picture, out string? svg)) return [];
                return Children(XElement.Parse($"<svg xmlns=\"{Svg}\">{svg}</svg>"), scope with { Prefix = $"f{++_ids}-" });
            }));
    }

    private Source Find(XAttribute name, Scope scope) => findPicture(scope.Fill(name))
        ?? throw new DrawingException(scope.File, name, $"there is no picture \"{scope.Fill(name)}\"");

    /// <summary>The values of a scope and those that an element adds for the picture or the variant that it names.</summary>
    public static Dictionary<string, string> Values(XElement element, Scope scope)
    {
        var values = new Dictionary<string, string>(scope.Values);
        foreach (var attribute in element.Attributes())
            if (attribute.Name.LocalName != "name" && (element.Name.LocalName == "variant" || attribute.Name.LocalName is not ("at" or "scale" or "turn" or "display")))
                values[attribute.Name.LocalName] = scope.Fill(attribute);
        return values;
    }

    public static float[] Numbers(string text) => text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries)
        .Select(number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray();

    private static string Text(float number) => number.ToString("0.###", CultureInfo.InvariantCulture);
}
