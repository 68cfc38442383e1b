/*
 * Builds effect layouts in a fixed order: load the common parts, expand each source into one text
 * per variant, write them out, share their styles, then read every written layout back for faults.
 * Fill does the expansion, recursing through the elements with a scope of values. It keeps
 * elements on their source lines, so that a fault found in the written layout can be reported at
 * the same line of the source.
 */
using System.Xml;
using System.Xml.Linq;
using ContentBuilder.Art;
using Host;

namespace ContentBuilder.Effects;

/// <summary>
/// Effects are layouts that may lean on common parts and come in families: the attributes of "base" and of each variant
/// are written out, and what comes out is read once to find its faults.
/// </summary>
public sealed class EffectKind : IKind
{
    private const string PartsFile = "parts.xml";

    public string Name => "effects";

    public void Build(Workshop workshop)
    {
        string folder = Path.Combine(workshop.Source, "effects");
        Dictionary<string, XElement> parts = [];
        string partsFile = Path.Combine(folder, PartsFile);
        // A missing or unreadable parts file leaves the table empty, and a "base" then fails in
        // Fill. Of two parts with one name the later counts.
        foreach (XElement part in Load(workshop, partsFile)?.Elements() ?? [])
            if (part.Attribute("name") is { } name) parts[name.Value] = part;
            else workshop.Fault(partsFile, Line(part), "a part needs a name");

        // Collected first because reading back has to wait until the whole set is written.
        List<(string Source, string Name, string Text)> layouts = [];
        foreach (string file in workshop.Files("effects", "*.xml").Where(file => Path.GetFileName(file) != PartsFile))
            if (Load(workshop, file) is { } root)
                foreach (var (name, text) in Write(workshop, file, root, parts))
                    layouts.Add((file, Path.Combine(Path.GetRelativePath(folder, Path.GetDirectoryName(file)!), name), text));

        foreach (var (_, name, text) in layouts)
            workshop.Write(Path.Combine("templates", name + ".xml"), System.Text.Encoding.UTF8.GetBytes(text));
        // They lean on the styles of all layouts, which a first build has not written yet.
        if (!Templates.ShareStyles(workshop)) return;
        // Shared static state: both must point at the output before the first LayoutReader runs.
        Files.Shipped = workshop.Output;
        Template.Folder = Path.Combine(workshop.Output, "templates");
        foreach (var (source, name, _) in layouts)
            new LayoutReader(Path.Combine(Template.Folder, name + ".xml"),
                (line, message) => workshop.Fault(source, line, message)).Read();
    }

    /// <summary>The layouts of a source: one for each variant, or one. Every element keeps its line.</summary>
    private static IEnumerable<(string Name, string Text)> Write(Workshop workshop, string file, XElement root,
        Dictionary<string, XElement> parts)
    {
        // Only direct children of the root count as variants. With none, the root stands in as the
        // single layout.
        List<XElement> variants = [.. root.Elements("variant")];
        foreach (XElement variant in variants.Count > 0 ? variants : [root])
        {
            // A variant without a name takes that of the file: in glow.xml, variants "small" and a
            // nameless one give "small" and "glow".
            string name = variant.Attribute("name") is { } own && variant != root
                ? own.Value
                : Path.GetFileNameWithoutExtension(file);
            // C# allows no yield return inside a try with a catch, so the text is carried out.
            // Null marks a faulty variant, which is skipped while the others go on.
            string? text = null;
            try
            {
                var scope = new Scope(file, "", new Dictionary<string, string>(), "");
                // The variant's attributes become values that the rest of the layout can use.
                if (variant != root) scope = scope.Below(variant) with { Values = Words.Values(variant, scope) };
                text = Fill(root, scope, parts).ToString(SaveOptions.DisableFormatting);
            }
            catch (DrawingException fault) { workshop.Fault(fault.File, fault.Line, fault.Message); }
            if (text is not null) yield return (name, text);
        }
    }

    private static XElement Fill(XElement element, Scope scope, Dictionary<string, XElement> parts)
    {
        scope = scope.Below(element);
        var filled = new XElement(element.Name);
        // "base" and "hue" steer the expansion and are not written out.
        foreach (XAttribute attribute in element.Attributes())
            if (attribute.Name.LocalName is not ("base" or "hue"))
                filled.SetAttributeValue(attribute.Name, scope.Fill(attribute));
        if (element.Attribute("base") is { } from)
        {
            if (!parts.TryGetValue(scope.Fill(from), out XElement? part))
                throw new DrawingException(scope.File, from, $"there is no part \"{from.Value}\"");
            // Runs after the element's own attributes are set, so those win over the part's. The
            // part's values are filled in the scope of the element that uses it. Its children are
            // not taken over.
            foreach (XAttribute attribute in part.Attributes())
                if (attribute.Name != "name" && filled.Attribute(attribute.Name) is null)
                    filled.SetAttributeValue(attribute.Name, scope.Fill(attribute));
        }
        // An element that runs over several lines loses its line breaks; they follow it, so that what comes after keeps its line.
        int lines = element.Attributes().Select(Line).Append(Line(element)).Max() - Line(element);
        if (lines > 0) filled.Add(new XText(new string('\n', lines)));
        // Text is copied without filling in values, and comments are dropped, since adding null
        // does nothing. Variants are left out at every depth.
        foreach (XNode node in element.Nodes())
            if (node is not XElement child) filled.Add(node is XText text ? new XText(text) : null);
            else if (child.Name != "variant") filled.Add(Fill(child, scope, parts));
        return filled;
    }

    /// <summary>
    /// Gives 0 for nodes loaded without SetLineInfo, so sources must come through Load.
    /// </summary>
    private static int Line(XObject place) => ((IXmlLineInfo)place).LineNumber;

    private static XElement? Load(Workshop workshop, string file)
    {
        try
        {
            // Preserved whitespace keeps the line breaks between elements, on which the matching
            // of lines rests. A file that does not exist gives null without a fault; broken XML
            // gives null after one.
            return File.Exists(file) ? XDocument.Load(file, LoadOptions.SetLineInfo | LoadOptions.PreserveWhitespace).Root : null;
        }
        catch (XmlException fault)
        {
            workshop.Fault(file, fault.LineNumber, fault.Message);
            return null;
        }
    }
}
