/*
 * Walks the elements of a group and collects plain SVG in two buffers, one for definitions and one
 * for the body. Draw makes a new Plump for each group, sends every child through Add and joins the
 * buffers at the end, definitions first. Add splits twins, unfolds simple groups and passes the
 * rest to Soft or Plain; Plain in turn sends its children back through Add. Colours and tones are
 * resolved before a value is parsed or written, so the output holds plain SVG colours.
 */
using System.Text;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;

namespace ContentBuilder.Figures;

/// <summary>
/// Turns the short drawing language of the figures into ordinary SVG: points become round curves, one colour becomes a
/// lit and outlined shape. content/figures/README.md describes the language.
/// </summary>
public sealed partial class Plump(IReadOnlyDictionary<string, string> colours)
{
    /// <summary>
    /// Words that steer the drawing and are no SVG, so Plain does not copy them; p and blur are
    /// missing here because Plain translates them.
    /// </summary>
    private static readonly HashSet<string> OwnWords = ["sym", "lit", "w", "end"];

    private readonly StringBuilder _definitions = new();
    private readonly StringBuilder _body = new();
    /// <summary>
    /// The filters already defined, so that equal blurs share one.
    /// </summary>
    private readonly HashSet<string> _blurs = [];

    /// <summary>The plain SVG of everything in a group, without the element round it.</summary>
    public static string Draw(IReadOnlyDictionary<string, string> colours, XElement group, SKMatrix matrix, SKMatrix lit)
    {
        var plump = new Plump(colours);
        foreach (XElement element in group.Elements()) plump.Add(element, matrix, lit);
        return $"<defs>{plump._definitions}</defs>{plump._body}";
    }

    /// <summary>A whole SVG of what <see cref="Draw"/> gave, showing this part of the plane.</summary>
    public static string Svg(string content, SKRect view) =>
        $"<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"{Text(view.Width)}\" height=\"{Text(view.Height)}\" " +
        $"viewBox=\"{Text(view.Left)} {Text(view.Top)} {Text(view.Width)} {Text(view.Height)}\">{content}</svg>";

    /// <summary>
    /// Draws an element. <paramref name="lit"/> places what shines: it moves with a mirrored part but is not mirrored.
    /// </summary>
    public void Add(XElement element, SKMatrix matrix, SKMatrix lit)
    {
        if (Attribute(element, "twin") is { } axis)
        {
            // The drawing is kept by the shelf and may be read by several figures at once, so a
            // copy is changed. Without the removal Add would split the twin for ever.
            var one = new XElement(element);
            one.Attribute("twin")!.Remove();
            Add(one, matrix, lit);
            // PreConcat mirrors first and applies the matrix afterwards, so the axis counts in the
            // element's own coordinates.
            Add(one, matrix.PreConcat(Mirror(Outline.Number(axis))), lit);
            return;
        }
        // From here on the children of this element use the lit matrix as well.
        if (element.Attribute("lit") is not null) matrix = lit;
        string name = element.Name.LocalName;
        // A simple group leaves no element behind and hands its matrices down, so soft shapes in
        // it can still bake them into their points. Transform, blur and opacity act on a group as
        // a whole, so such a group must stay an element.
        if (name == "soft")
            Soft(element, matrix, lit);
        else if (name == "g" && !element.Attributes().Any(a => a.Name.LocalName is "transform" or "blur" or "opacity"))
            foreach (XElement child in element.Elements()) Add(child, matrix, lit);
        else
            Plain(element, matrix);
    }

    /// <summary>
    /// "$fur" is a colour of the figure, "$fur-2" two tones deeper, "$fur+1" one lighter; "#abcdef-1" works too.
    /// </summary>
    public string Resolve(string value)
    {
        // Names are replaced before tones, as a tone needs six digits before its sign. With fur as
        // "#c08040", "$fur-2" first becomes "#c08040-2"; if fur has a tone itself, that one is
        // applied first.
        if (value.Contains('$'))
            value = Role().Replace(value, match => colours.TryGetValue(match.Groups[1].Value, out string? colour)
                ? Resolve(colour) : throw new FormatException($"there is no colour {match.Value}"));
        return value.Contains('#')
            ? Toned().Replace(value, match => Tone.Step(match.Groups[1].Value, Outline.Number(match.Groups[2].Value)))
            : value;
    }

    /// <summary>
    /// Maps x to 2 * axis - x and leaves y alone: with axis 100, 30 goes to 170.
    /// </summary>
    public static SKMatrix Mirror(double axis) => new(-1, 0, (float)(2 * axis), 0, 1, 0, 0, 0, 1);

    // Ordinary SVG, with the additions p, sym, blur and brush.
    private void Plain(XElement element, SKMatrix matrix)
    {
        string name = element.Name.LocalName;
        // The matrix goes on a group around the element, so a transform of its own still works
        // inside it.
        if (!matrix.IsIdentity) _body.Append($"<g transform=\"matrix({Numbers(matrix)})\">");
        _body.Append($"<{(name == "brush" ? "path" : name)}");
        foreach (XAttribute attribute in element.Attributes())
        {
            string word = attribute.Name.LocalName, value = Resolve(attribute.Value);
            if (OwnWords.Contains(word) || attribute.IsNamespaceDeclaration) continue;
            if (word == "blur")
                _body.Append(Blur(Outline.Number(value)));
            else if (word == "p")
                _body.Append($" d=\"{Course(element, value)}\"");
            else
                _body.Append($" {word}=\"{value}\"");
        }
        _body.Append('>');
        // The group around already moves the children; passing the matrix on would move them
        // twice.
        foreach (XElement child in element.Elements()) Add(child, SKMatrix.Identity, SKMatrix.Identity);
        _body.Append($"</{(name == "brush" ? "path" : name)}>");
        if (!matrix.IsIdentity) _body.Append("</g>");
    }

    /// <summary>
    /// A brush becomes the filled outline of an open stroke, anything else with p a closed curve.
    /// </summary>
    private string Course(XElement element, string points)
    {
        List<Knot> knots = Outline.Parse(points, Axis(element));
        return element.Name.LocalName == "brush"
            ? Outline.Brush(knots, Number(element, "w", 4), Number(element, "end", .25))
            : Outline.Path(knots, true, SKMatrix.Identity);
    }

    /// <summary>
    /// Gives the attribute with its leading space and defines the filter at first use. The id comes
    /// from the rounded size, 2.5 giving b2_5. The region is fixed in user units, from -300 to 700
    /// both ways, and what lies outside it is cut off.
    /// </summary>
    private string Blur(double size)
    {
        string id = "b" + Text(size).Replace('.', '_');
        if (_blurs.Add(id))
            _definitions.Append(
                $"<filter id=\"{id}\" filterUnits=\"userSpaceOnUse\" x=\"-300\" y=\"-300\" width=\"1000\" height=\"1000\">" +
                $"<feGaussianBlur stdDeviation=\"{Text(size)}\"/></filter>");
        return $" filter=\"url(#{id})\"";
    }

    private double? Axis(XElement element) => Attribute(element, "sym") is { } axis ? Outline.Number(axis) : null;

    private string? Attribute(XElement element, string name) =>
        element.Attribute(name) is { } attribute ? Resolve(attribute.Value) : null;

    private double Number(XElement element, string name, double otherwise) =>
        Attribute(element, name) is { } value ? Outline.Number(value) : otherwise;

    private static string Text(double value) => Outline.Text(value);

    /// <summary>
    /// SVG wants the matrix column by column, hence SkewY before SkewX. Five digits are kept
    /// because an error in a scale grows with the coordinates.
    /// </summary>
    private static string Numbers(SKMatrix m) => string.Join(' ',
        new[] { m.ScaleX, m.SkewY, m.SkewX, m.ScaleY, m.TransX, m.TransY }.Select(v => Outline.Text(v, 5)));

    /// <summary>
    /// The name ends at the first character that is no small letter, which leaves the "-2" of
    /// "$fur-2" for the tone.
    /// </summary>
    [GeneratedRegex(@"\$([a-z]+)")]
    private static partial Regex Role();

    /// <summary>
    /// The sign is required, so a colour without a tone stays as it is.
    /// </summary>
    [GeneratedRegex(@"(#[0-9a-fA-F]{6})([+-][0-9.]+)")]
    private static partial Regex Toned();
}
