/*
 * Turns a paint or filter written inline in an attribute into an SVG definition and gives back the
 * url(#id) reference that replaces it. Paint and Filter choose a builder by the word before the
 * bracket, and the builders end in Define, which adds to the shared _defs and draws a number from
 * _ids. Nothing is looked up for reuse, so the same words written twice make two definitions.
 * Missing numbers surface as index or format exceptions, which Drawn turns into a fault of the
 * element.
 */
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace ContentBuilder.Art;

/// <summary>Gradients and filters, written where they are used instead of under an id.</summary>
public sealed partial class Words
{
    /// <summary>A colour, or a gradient such as down($lite, $body .45, $deep).</summary>
    private string Paint(XAttribute place, string value, Scope scope)
    {
        // A bare colour has no bracket and a finished reference starts with url(, so both pass
        // unchanged. Another word before a bracket must be a shape below; rgb(1,2,3) is refused.
        if (value.IndexOf('(') is not (> 0 and var open) || value.StartsWith("url(")) return value;
        // The last character is dropped as the closing bracket, so nothing may follow it. "along(0
        // 0 1 1: red, blue)" gives the shape "along", the place "0 0 1 1" and the stops " red,
        // blue".
        string shape = value[..open], stops = value[(open + 1)..^1], where = "";
        if (stops.IndexOf(':') is > 0 and var colon) (where, stops) = (stops[..colon], stops[(colon + 1)..]);
        return shape switch
        {
            "down" => Linear("0 0 0 1", false, stops),
            "along" => Linear(where, false, stops),
            "across" => Linear(where, true, stops),
            "ball" => Radial(where, false, stops),
            "round" => Radial(where, true, stops),
            _ => throw new DrawingException(scope.File, place, $"there is no gradient \"{shape}\""),
        };
    }

    private string Linear(string line, bool onCanvas, string stops)
    {
        // The four coordinates are copied as text, not parsed. With fewer than four, the indexing
        // below throws.
        string[] at = line.Split(' ');
        return Gradient("linearGradient", onCanvas, stops,
            new XAttribute("x1", at[0]), new XAttribute("y1", at[1]), new XAttribute("x2", at[2]), new XAttribute("y2", at[3]));
    }

    private string Radial(string circle, bool onCanvas, string stops)
    {
        string[] at = circle.Split(' ');
        return Gradient("radialGradient", onCanvas, stops,
            new XAttribute("cx", at[0]), new XAttribute("cy", at[1]), new XAttribute("r", at[2]));
    }

    private string Gradient(string kind, bool onCanvas, string stops, params XAttribute[] place)
    {
        string[] all = Comma().Split(stops.Trim());
        // XElement skips null content. Without gradientUnits, SVG measures the place in fractions
        // of the painted shape's box, which is why "0 0 0 1" runs from its top to its bottom.
        return Define(kind, place,
            onCanvas ? new XAttribute("gradientUnits", "userSpaceOnUse") : null!,
            all.Select((stop, i) =>
            {
                // A stop is colour, offset, opacity in that order, so an opacity needs an offset
                // before it. An empty stop, as after a trailing comma, throws at parts[0].
                string[] parts = stop.Split(' ', StringSplitOptions.RemoveEmptyEntries);
                // Stops without an offset are spread evenly by position: three get 0, 0.5 and 1.
                // Max keeps a single stop from dividing 0 by 0.
                return new XElement(Svg + "stop", new XAttribute("stop-color", parts[0]),
                    new XAttribute("offset", parts.Length > 1 ? parts[1] : Text(i / MathF.Max(1, all.Length - 1))),
                    parts.Length > 2 ? new XAttribute("stop-opacity", parts[2]) : null);
            }));
    }

    /// <summary>The fill times itself gives the shade, screened with itself the light; one filter for each use.</summary>
    private string Volume(float z, float shade, float light, float rim)
    {
        return Define("filter", Region("-40%", "180%"), XElement.Parse($"""
            <svg xmlns="{Svg}">
            <feBlend in="SourceGraphic" in2="SourceGraphic" mode="multiply" result="deep"/>
            <feBlend in="SourceGraphic" in2="SourceGraphic" mode="screen" result="lite"/>
            {Edge("deep", "shade", 9, -10, -12, shade)}
            {Edge("lite", "light", 7, 6, 7, light)}
            {Edge("lite", "rim", 1.6f, -2.4f, -3, rim)}
            <feMerge>
            <feMergeNode in="SourceGraphic"/><feMergeNode in="light"/><feMergeNode in="shade"/><feMergeNode in="rim"/>
            </feMerge>
            </svg>
            """).Elements());

        // The blurred outline is shifted, and "out" keeps the source where that outline does not
        // cover it. A shift of -10 -12 goes up and left, so the shade remains along the lower
        // right edge. The name "m" may repeat because a reference takes the nearest earlier
        // result.
        string Edge(string from, string to, float blur, float x, float y, float strength) => $"""
            <feGaussianBlur in="SourceAlpha" stdDeviation="{Text(blur * z)}"/>
            <feOffset dx="{Text(x * z)}" dy="{Text(y * z)}" result="m"/>
            <feComposite in="{from}" in2="m" operator="out" result="{to}"/>
            {(strength < 1 ? Fade(to, strength) : "")}
            """;

        // The last row scales alpha alone. Writing back under the same name lets the merge pick up
        // the faded picture.
        static string Fade(string what, float strength) =>
            $"""<feColorMatrix in="{what}" values="1 0 0 0 0 0 1 0 0 0 0 0 1 0 0 0 0 0 {Text(strength)} 0" result="{what}"/>""";
    }

    private string Filter(XAttribute place, string value, Scope scope)
    {
        if (value.StartsWith("url(")) return value;
        // "blur(3)" splits into "blur", "3" and an empty rest. A word without a bracket has no
        // parts[1].
        string[] parts = value.Split('(', ')');
        return parts[0] switch
        {
            "blur" => Blur(parts[1]),
            "volume" => Volume(Numbers(parts[1])[0], 1, 1, 1),
            _ => throw new DrawingException(scope.File, place, $"there is no filter \"{parts[0]}\""),
        };
    }

    // In canvas units, since a region in parts of a straight line would be empty.
    private string Blur(string radius) => Define(
        "filter", Region("-2000", "6000"), new XAttribute("filterUnits", "userSpaceOnUse"),
        new XElement(Svg + "feGaussianBlur", new XAttribute("stdDeviation", radius)));

    /// <summary>
    /// One start and one size serve both axes: -40% with 180% leaves 40% free on each side. SVG
    /// filters work in linearRGB unless told otherwise, which would change the blended colours.
    /// </summary>
    private static XAttribute[] Region(string from, string size) =>
        [new("x", from), new("y", from), new("width", size), new("height", size), new("color-interpolation-filters", "sRGB")];

    [GeneratedRegex(@"\s*,\s*")]
    private static partial Regex Comma();
}
