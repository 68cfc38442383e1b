using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace ContentBuilder.Art;

/// <summary>What the words of a drawing mean at one place: its hue, the values of its variant, the prefix of its ids.</summary>
public sealed partial record Scope(string File, string Hue, IReadOnlyDictionary<string, string> Values, string Prefix)
{
    /// <summary>How much of the air's colour lies over everything here.</summary>
    public float Haze { get; init; }

    /// <summary>The colour that plays a role in the hue of this place.</summary>
    public string? Tone(string role, string? hue = null) => Hues.Find(hue ?? Hue, role) is { } tone ? Hues.Far(tone, Haze) : null;

    /// <summary>Puts colours and values in the place of $names and keeps the ids of included drawings apart.</summary>
    public string Fill(XAttribute attribute)
    {
        string text = Fill(attribute.Value, attribute);
        if (Haze > 0 && attribute.Name.LocalName is "fill" or "stroke")
            text = Colour().Replace(text, match => Hues.Far(match.Value, Haze));
        if (Prefix == "" || !text.Contains('#') && attribute.Name != "id") return text;
        return attribute.Name.LocalName switch
        {
            "id" => Prefix + text,
            "href" or "inside" when text[0] == '#' => $"#{Prefix}{text[1..]}",
            _ => text.Replace("url(#", $"url(#{Prefix}"),
        };
    }

    /// <summary>Puts colours and values in the place of $names.</summary>
    public string Fill(string text, XObject place) => text.Contains('$')
        ? Name().Replace(text, match => Value(match.Groups[1].Value, match.Groups[2].Value, place)) : text;

    /// <summary>The scope of everything below an element.</summary>
    public Scope Below(XElement element)
    {
        var scope = element.Attribute("haze") is { } haze ? this with { Haze = Words.Numbers(Fill(haze))[0] } : this;
        if (element.Attribute("hue") is not { } hue) return scope;
        string name = Fill(hue);
        return Hues.Has(name) || name.Split(' ').Length == 5
            ? scope with { Hue = name }
            : throw new DrawingException(File, hue, $"there is no hue \"{name}\"");
    }

    private string Value(string name, string role, XObject place)
    {
        if (role != "") return Hues.Find(Values.GetValueOrDefault(name, name), role) ?? throw Unknown($"{name}.{role}");
        return Values.GetValueOrDefault(name) ?? Hues.Find(Hue, name) ?? throw Unknown(name);

        DrawingException Unknown(string what) => new(File, place, $"there is no value ${what}");
    }

    [GeneratedRegex(@"\$([a-z]+)(?:\.([a-z]+))?")]
    private static partial Regex Name();

    [GeneratedRegex("#[0-9A-Fa-f]{6}|#[0-9A-Fa-f]{3}")]
    private static partial Regex Colour();
}

/// <summary>A fault in the source of a drawing, with its place.</summary>
public sealed class DrawingException(string file, XObject place, string message) : Exception(message)
{
    public string File { get; } = file;
    public int Line { get; } = LineOf(place);

    // What was copied says what it is a copy of.
    private static int LineOf(XObject? place) => place is null ? 1
        : ((IXmlLineInfo)place).LineNumber is > 0 and var line ? line
        : LineOf(place.Annotation<XElement>() ?? place.Parent);
}
