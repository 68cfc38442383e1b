using System.Xml.Linq;
using SkiaSharp;

namespace ContentBuilder.Art;

/// <summary>Lettering that belongs to a picture. It is turned into outlines, so the picture needs no font.</summary>
public sealed partial class Words
{
    private static readonly Lazy<SKTypeface> Typeface = new(static () =>
        Directory.EnumerateFiles("/usr/share/fonts", "BMJUA_ttf.ttf", SearchOption.AllDirectories)
            .Select(SKTypeface.FromFile).First());

    /// <summary>A word with its middle on a point: a dark copy lower down, an outline, the face.</summary>
    private XElement Label(XElement element, Scope scope)
    {
        float size = Number(element, scope, "size", 30), wide = Number(element, scope, "outline", size * 0.2f);
        string text = scope.Fill(element.Value, element);
        float[] at = Numbers(Or(element, scope, "at", "0 0"));
        string letters;
        lock (Typeface)
        {
            using var font = new SKFont(Typeface.Value, size);
            using var path = font.GetTextPath(text, new SKPoint(at[0] - font.MeasureText(text) / 2, at[1]));
            letters = path.ToSvgPathData();
        }
        var face = Plain(element, scope, "at", "size", "outline", "stroke");
        face.Name = Svg + "path";
        face.RemoveNodes();
        face.SetAttributeValue("d", letters);
        if (element.Attribute("stroke") is not { } stroke) return face;
        string line = scope.Fill(stroke);
        var dark = Stroke(letters, line, wide, line);
        dark.SetAttributeValue("transform", $"translate(0 {Text(size * 0.06f)})");
        return new XElement(Svg + "g", dark, Stroke(letters, line, wide, line), face);
    }
}
