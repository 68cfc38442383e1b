using System.Xml.Linq;

namespace Host;

/// <summary>
/// Shared looks: an element with a style takes over the attributes and children of the style that it doesn't have itself, then
/// those of the style without a name, which is for all elements of its kind.
/// </summary>
internal static class LayoutStyles
{
    private static Dictionary<string, XElement>? _styles;

    public static void Forget() => _styles = null;

    public static XElement Apply(XElement element, Action<XObject, string> fault)
    {
        _styles ??= Load();
        if (element.Attribute("style") is { } name)
        {
            if (_styles.TryGetValue($"{element.Name}.{name.Value}", out XElement? own))
                Take(element, own.Attribute("style") is null ? own : Apply(own, (_, message) => fault(name, message)));
            else fault(name, $"there is no style {name.Value} for a {element.Name}");
        }
        if (_styles.TryGetValue($"{element.Name}.", out XElement? common)) Take(element, common);
        return element;
    }

    private static void Take(XElement element, XElement style)
    {
        foreach (XAttribute attribute in style.Attributes())
            if (attribute.Name != "name" && element.Attribute(attribute.Name) is null) element.Add(new XAttribute(attribute));
        element.AddFirst(style.Elements().Select(child => new XElement(child)));
    }

    private static Dictionary<string, XElement> Load() =>
        Files.Read(Path.Combine(Template.Folder, "styles.xml"), static file =>
            XDocument.Load(file).Root!.Elements().ToDictionary(style => $"{style.Name}.{style.Attribute("name")?.Value}")) ?? [];
}
