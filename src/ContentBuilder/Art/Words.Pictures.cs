using System.Xml.Linq;

namespace ContentBuilder.Art;

/// <summary>Pictures and figures inside other pictures.</summary>
public sealed partial class Words
{
    // Nobody draws so deep on purpose: a picture contains itself.
    private const int Deepest = 16;

    /// <summary>Another picture, its middle on a point. The element's own attributes are values for it.</summary>
    private XElement Include(XElement element, Scope scope)
    {
        var picture = Find(Name(element, scope), scope);
        if (scope.Prefix.Count(letter => letter == '-') > Deepest)
            throw new DrawingException(scope.File, element, "this picture contains itself");
        var inner = picture.Scope(scope with
        {
            Prefix = $"{scope.Prefix}i{++_ids}-",
            Values = Values(element, scope, "name", "at", "scale", "turn", "display"),
        });
        float[] view = Numbers(picture.Value("viewBox", inner) ?? "0 0 0 0");
        string centred = $"translate({Text(-view[0] - view[2] / 2)} {Text(-view[1] - view[3] / 2)})";
        return new XElement(Svg + "g", new XAttribute("transform", $"{Place(element, scope)} {centred}"),
            Children(picture.Root, inner));
    }

    /// <summary>
    /// An animal that stands still, its feet on a point; "show" chooses pictures of slots: "lidL.happy". "only" draws one slot alone.
    /// </summary>
    private XElement Figure(XElement element, Scope scope)
    {
        string name = scope.Fill(Name(element, scope)), show = Or(element, scope, "show", "");
        string only = Or(element, scope, "only", "");
        var figure = findFigure(name) ?? throw new DrawingException(scope.File, element, $"there is no figure \"{name}\"");
        var chosen = show.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(word => word.Split('.'))
            .ToDictionary(word => word[0], word => word[1]);
        // All figures stand on the same point of their plane.
        return new XElement(Svg + "g", new XAttribute("transform", $"{Place(element, scope)} translate(-200 -370)"),
            figure.Slots
                .Where(slot => only is "" || slot.Name == only)
                .Select(slot => slot.Pictures.GetValueOrDefault(chosen.GetValueOrDefault(slot.Name, slot.First)))
                .OfType<string>()
                .SelectMany(svg =>
                    Children(XElement.Parse($"<svg xmlns=\"{Svg}\">{svg}</svg>"), scope with { Prefix = $"f{++_ids}-" })));
    }

    private static XAttribute Name(XElement element, Scope scope) => element.Attribute("name")
        ?? throw new DrawingException(scope.File, element, $"which {element.Name.LocalName}?");

    private static string Place(XElement element, Scope scope) =>
        $"translate({Or(element, scope, "at", "0 0")}) rotate({Or(element, scope, "turn", "0")}) "
            + $"scale({Or(element, scope, "scale", "1")})";

    private static string Or(XElement element, Scope scope, string name, string otherwise) =>
        element.Attribute(name) is { } attribute ? scope.Fill(attribute) : otherwise;

    private Source Find(XAttribute name, Scope scope) => findPicture(scope.Fill(name))
        ?? throw new DrawingException(scope.File, name, $"there is no picture \"{scope.Fill(name)}\"");

    /// <summary>The values of a scope and those that an element adds to them.</summary>
    public static Dictionary<string, string> Values(XElement element, Scope scope, params string[] without)
    {
        var values = new Dictionary<string, string>(scope.Values);
        foreach (var attribute in element.Attributes())
            if (!without.Contains(attribute.Name.LocalName))
                values[attribute.Name.LocalName] = scope.Fill(attribute);
        return values;
    }
}
