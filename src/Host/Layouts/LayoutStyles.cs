using System.Xml.Linq;

namespace Host;

/// <summary>Shared looks: an element with a style takes over the attributes and children of the style that it doesn't have itself.</summary>
internal static class LayoutStyles
{
    private static Dictionary<string, XElement>? _styles;

    public static void Forget() => _styles = null;

    public static XElement Apply(XElement element)
    {
        if (element.Attribute("style") is not { } name) return element;
        _styles ??= Load();
        if (!_styles.TryGetValue($"{element.Name}.{name.Value}", out XElement? style))
        {
            Log.Error($"There is no style {name.Value} for a {element.Name}");
            return element;
        }
        if (style.Attribute("style") is not null) style = Apply(style);
        foreach (XAttribute attribute in style.Attributes())
            if (attribute.Name != "name" && element.Attribute(attribute.Name) is null) element.Add(new XAttribute(attribute));
        element.AddFirst(style.Elements().Select(child => new XElement(child)));
        return element;
    }

    private static Dictionary<string, XElement> Load()
    {
        string file = Path.Combine(Template.Folder, "styles.xml");
        return File.Exists(file)
            ? XDocument.Load(file).Root!.Elements().ToDictionary(style => $"{style.Name}.{style.Attribute("name")?.Value}")
            : [];
    }
}
