/*
 * Expands the words for volume into plain SVG: a body into an outline and a shaded face,
 * highlights and spots into ellipses with gradients, a leaf into a group of paths. The methods
 * read an element's attributes through the scope, so $names work in them, and use defaults for
 * most that are absent. Ellipse, Stroke and Number are shared helpers. What is required but
 * missing raises a DrawingException, which Gallery reports with its line.
 */
using System.Xml.Linq;

namespace ContentBuilder.Art;

/// <summary>The words that give a drawing its volume: outline, shade, light, glints.</summary>
public sealed partial class Words
{
    /// <summary>An outline under a face with volume; "body" is the width of the part by 110.</summary>
    private IEnumerable<XNode> Body(XElement element, Scope scope)
    {
        if (element.Name.LocalName == "g")
        {
            // Parts that grow together: all outlines lie under all faces.
            var parts = element.Elements().Select(part =>
            {
                // The source tree is shared by drawings that are made in parallel, so the parts
                // are changed only as copies.
                var copy = new XElement(part);
                // A copy has no line of its own.
                copy.AddAnnotation(part);
                // Parts inherit what the group says unless they say it themselves. The transform
                // is left out because the new group carries it; on the parts as well it would
                // apply twice.
                foreach (var attribute in element.Attributes())
                    if (copy.Attribute(attribute.Name) == null && attribute.Name != "transform") copy.Add(attribute);
                return Drawn(copy, scope, Body).Cast<XElement>().ToArray();
            }).ToArray();
            // Relies on each part giving its outline first and its face second, as the end of this
            // method does. Two parts come out as outline, outline, face, face.
            var group = new XElement(element.Name, parts.Select(part => part[0]), parts.Select(part => part[1]));
            if (element.Attribute("transform") is { } place) group.SetAttributeValue("transform", scope.Fill(place));
            return [group];
        }
        string[] own = ["body", "outline", "shade", "light", "rim", "fill"];
        // A stroke lies half inside the edge, where the face covers it, so it is twice as wide as
        // what shall be seen: 7.2 for 3.6.
        float wide = 2 * Number(element, scope, "outline", 3.6f);
        var outline = Plain(element, scope, own);
        outline.SetAttributeValue("fill", Role("line"));
        outline.SetAttributeValue("stroke", Role("line"));
        outline.SetAttributeValue("stroke-width", Text(wide));
        outline.SetAttributeValue("stroke-linejoin", "round");
        var face = Plain(element, scope, [.. own, "id"]);
        // Without a fill of its own the face runs from the light tone through the body tone to the
        // deep one. A fill does not spare the hue, since the outline needs its "line".
        face.SetAttributeValue("fill", element.Attribute("fill") is { } fill ? Paint(fill, scope.Fill(fill), scope)
            : Radial("0.34 0.28 0.85", false, $"{Role("lite")}, {Role("body")} .45, {Role("deep")} 1"));
        face.SetAttributeValue("filter", Volume(Number(element, scope, "body", 1), Number(element, scope, "shade", 1),
            Number(element, scope, "light", 1), Number(element, scope, "rim", 1)));
        return [outline, face];

        // Stops here on a null, because SetAttributeValue would take it as an order to remove the
        // attribute.
        string Role(string role) => scope.Tone(role)
            ?? throw new DrawingException(scope.File, element, "a body needs a hue");
    }

    /// <summary>A crisp highlight that fades at its lower edge.</summary>
    private XElement Gloss(XElement element, Scope scope)
    {
        // The lower edge keeps a quarter of the light: 0.95 at the top ends at 0.2375. The ellipse
        // leans by -38 degrees unless "turn" says otherwise.
        float light = Number(element, scope, "light", 0.95f);
        return Ellipse(element, scope, Linear("0 0 0 1", false, $"#fff 0 {Text(light)}, #fff 1 {Text(light / 4)}"), -38);
    }

    /// <summary>A spot of light or colour that fades to nothing at its edge.</summary>
    private XElement Soft(XElement element, Scope scope, string colour, float light, float half)
    {
        colour = element.Attribute("fill") is { } fill ? scope.Fill(fill) : colour;
        light = Number(element, scope, "light", light);
        // An extra stop bends the fade. With light 1 and half 0.4 the opacity at 0.4 is 0.4
        // instead of the 0.6 of a straight fade, so the spot gathers in its middle; 0.5 would
        // change nothing.
        string middle = half > 0 ? $"{colour} {Text(half)} {Text(light * half)}, " : "";
        return Ellipse(element, scope, Radial("0.5 0.5 0.5", false,
            $"{colour} 0 {Text(light)}, {middle}{colour} 1 0"), 0);
    }

    /// <summary>
    /// Both "at" and "r" are required and go into the SVG as text. One number in "r" makes a
    /// circle, since r[^1] is then r[0] again; "at" needs two.
    /// </summary>
    private static XElement Ellipse(XElement element, Scope scope, string paint, float turn)
    {
        string[] at = Pair("at"), r = Pair("r");
        turn = Number(element, scope, "turn", turn);
        var ellipse = new XElement(Svg + "ellipse", new XAttribute("cx", at[0]), new XAttribute("cy", at[1]),
            new XAttribute("rx", r[0]), new XAttribute("ry", r[^1]), new XAttribute("fill", paint));
        // Turning about its own centre keeps the ellipse where "at" puts it.
        if (turn != 0) ellipse.SetAttributeValue("transform", $"rotate({Text(turn)} {at[0]} {at[1]})");
        return ellipse;

        string[] Pair(string name) => element.Attribute(name) is { } pair ? scope.Fill(pair).Split(' ')
            : throw new DrawingException(scope.File, element, $"<{element.Name.LocalName}> needs \"{name}\"");
    }

    /// <summary>A leaf that grows from a point; "long" is its length, "wide" its width as a part of that.</summary>
    private XElement Leaf(XElement element, Scope scope)
    {
        // By default w is 40 * 0.42 = 16.8. It sets control points, which the curve does not
        // reach: half way along, the upper edge is about 0.78 w from the axis.
        float size = Number(element, scope, "long", 40), w = size * Number(element, scope, "wide", 0.42f);
        // Only a hue on the leaf itself counts; that of its surroundings is passed over.
        string hue = element.Attribute("hue") == null ? "leaf" : scope.Hue;
        // The leaf lies along the x axis with its stem at 0 0: out to the tip above the axis,
        // where y is negative, and back below it.
        string path = $"M0 0C{Text(size * .18f)} {Text(-w)} {Text(size * .7f)} {Text(-w * 1.05f)} {Text(size)} {Text(-w * .1f)}"
            + $"C{Text(size * .75f)} {Text(w * .75f)} {Text(size * .25f)} {Text(w * .8f)} 0 0Z";
        string vein = $"M{Text(size * .1f)} {Text(-w * .04f)}"
            + $"Q{Text(size * .5f)} {Text(-w * .28f)} {Text(size * .86f)} {Text(-w * .1f)}";
        string glint = $"M{Text(size * .2f)} {Text(-w * .42f)}"
            + $"Q{Text(size * .45f)} {Text(-w * .85f)} {Text(size * .72f)} {Text(-w * .55f)}";
        // Neither is null: "leaf" is in the palette, and Scope.Below lets through only known names
        // or five colours.
        string line = scope.Tone("line", hue)!, deep = scope.Tone("deep", hue)!;
        // Later children cover earlier ones: outline, blade, vein, glint. The outline is doubled
        // for the same reason as in Body.
        return new XElement(Svg + "g", new XAttribute("transform", Place(element, scope)),
            Stroke(path, line, 2 * Number(element, scope, "outline", 3.2f), line),
            new XElement(Svg + "path", new XAttribute("d", path), new XAttribute("fill",
                Linear("0 0 0 1", false, $"{scope.Tone("lite", hue)}, {scope.Tone("body", hue)} .5, {deep}"))),
            Stroke(vein, deep, size * .06f, "none", 0.75f),
            Stroke(glint, "#fff", size * .07f, "none", 0.55f));
    }

    private static XElement Stroke(string path, string colour, float width, string fill, float opacity = 1) =>
        new(Svg + "path", new XAttribute("d", path), new XAttribute("fill", fill), new XAttribute("stroke", colour),
            new XAttribute("stroke-width", Text(width)), new XAttribute("stroke-linecap", "round"),
            new XAttribute("stroke-linejoin", "round"), new XAttribute("opacity", Text(opacity)));

    /// <summary>
    /// Only an absent attribute gives the default; one with two numbers, such as "3 4", is a fault
    /// at that attribute.
    /// </summary>
    private static float Number(XElement element, Scope scope, string name, float otherwise) =>
        element.Attribute(name) is not { } attribute ? otherwise
        : Numbers(scope.Fill(attribute)) is [var number] ? number
        : throw new DrawingException(scope.File, attribute, $"{name} is one number");
}
