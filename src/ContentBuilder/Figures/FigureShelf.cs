using System.Collections.Concurrent;
using System.Xml.Linq;

namespace ContentBuilder.Figures;

/// <summary>The sources below "figures" by their path without extension: drawings, rigs and animations.</summary>
public sealed class FigureShelf(Workshop workshop)
{
    /// <summary>What lies here is a figure of the game; the rest is only used by others.</summary>
    private const string Shown = "Prefabs/";

    // Attributes that say how a figure stands and moves, not how it looks.
    private static readonly string[] Manners = ["base", "size", "start", "stands", "moves"];

    private readonly ConcurrentDictionary<string, XElement> _drawings = [];
    private readonly ConcurrentDictionary<string, Lazy<FigureDrawing>> _cut = [];

    public string Folder { get; } = Path.Combine(workshop.Source, "figures");

    /// <summary>The names of the figures that the game asks for.</summary>
    public IEnumerable<string> Figures =>
        workshop.Files("figures", "*.svg").Select(Name).Where(name => name.StartsWith(Shown, StringComparison.Ordinal));

    public XElement Drawing(string name) => _drawings.GetOrAdd(name, _ =>
    {
        string file = Path.Combine(Folder, name + ".svg");
        if (!File.Exists(file)) throw new FileNotFoundException($"there is no drawing \"{name}\"", file);
        return XDocument.Load(file, LoadOptions.SetLineInfo | LoadOptions.SetBaseUri).Root!;
    });

    /// <summary>The names of what a drawing is based on, the most general first, and its own.</summary>
    public List<string> Chain(string name)
    {
        List<string> chain = [name];
        while (Drawing(chain[0]).Attribute("base") is { } further)
        {
            if (chain.Contains(further.Value)) throw new DrawingFault(further, "this figure is based on itself");
            chain.Insert(0, further.Value);
        }
        return chain;
    }

    /// <summary>An attribute of the drawing or of what it is based on.</summary>
    public string Value(string name, string attribute, string otherwise) =>
        Enumerable.Reverse(Chain(name)).Select(link => Drawing(link).Attribute(attribute)?.Value)
            .FirstOrDefault(value => value is not null) ?? otherwise;

    /// <summary>The figure cut into slots; figures that only stand or move in another way share theirs.</summary>
    public FigureDrawing Cut(string name)
    {
        XElement root = Drawing(name);
        bool ownLooks = root.HasElements
            || root.Attributes().Any(a => !a.IsNamespaceDeclaration && !Manners.Contains(a.Name.LocalName));
        return !ownLooks && Chain(name) is [.., var other, _] ? Cut(other)
            : _cut.GetOrAdd(name, _ => new Lazy<FigureDrawing>(() => new FigureDrawing(this, name))).Value;
    }

    /// <summary>The files with the bones and then the animations of one name, as far as there are any.</summary>
    public IEnumerable<string> Motions(string name) =>
        new[] { ".rig", ".anim" }.Select(ending => Path.Combine(Folder, name + ending)).Where(File.Exists);

    private string Name(string file) => Path.ChangeExtension(Path.GetRelativePath(Folder, file), null).Replace('\\', '/');
}
