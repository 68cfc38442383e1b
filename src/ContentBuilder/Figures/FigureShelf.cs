using System.Collections.Concurrent;
using System.Xml;
using System.Xml.Linq;

namespace ContentBuilder.Figures;

/// <summary>The sources below "figures" by their path without extension: drawings, rigs and animations.</summary>
public sealed class FigureShelf(Workshop workshop)
{
    /// <summary>What lies here is a figure of the game; the rest is only used by others.</summary>
    private const string Shown = "Prefabs/";

    private readonly ConcurrentDictionary<string, XElement> _drawings = [];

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

    /// <summary>The files with the bones and then the animations of one name, as far as there are any.</summary>
    public IEnumerable<string> Motions(string name) =>
        new[] { ".rig", ".anim" }.Select(ending => Path.Combine(Folder, name + ending)).Where(File.Exists);

    private string Name(string file) => Path.ChangeExtension(Path.GetRelativePath(Folder, file), null).Replace('\\', '/');
}
