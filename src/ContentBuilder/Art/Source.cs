using System.Xml;
using System.Xml.Linq;

namespace ContentBuilder.Art;

/// <summary>The text of a picture: a whole file, or one of its variants. The hash is that of the file.</summary>
public sealed record Source(string File, string Hash, XElement Root, XElement Variant)
{
    public int Line => ((IXmlLineInfo)Variant).LineNumber;

    /// <summary>The hue and the values with which this picture is drawn.</summary>
    public Scope Scope(Scope outer)
    {
        var scope = (outer with { File = File }).Below(Root).Below(Variant);
        return Variant == Root ? scope : scope with { Values = Words.Values(Variant, scope, "name") };
    }

    /// <summary>What the variant or, for all of them, the root says about the picture.</summary>
    public string? Value(string key, Scope scope) =>
        (Variant.Attribute(key) ?? Root.Attribute(key)) is { } attribute ? scope.Fill(attribute) : null;
}
