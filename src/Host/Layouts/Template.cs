namespace Host;

/// <summary>A layout ready to be instantiated: nodes with everything below them, which themselves never run.</summary>
public sealed class Template
{
    private static readonly Dictionary<string, Template?> Known = [];

    private readonly List<LayoutReader.Top> _tops;

    internal Template(List<LayoutReader.Top> tops) => _tops = tops;

    /// <summary>The folder with the layout files, one a template, below it their resource paths.</summary>
    public static string Folder
    {
        get;
        set { field = value; LayoutStyles.Forget(); }
    } = Path.Combine(Files.Shipped, "templates");

    /// <summary>
    /// Make templates of things that have no layout of their own (a picture, a figure, an effect): asked in turn,
    /// the first that knows the path puts its components on the node.
    /// </summary>
    public static List<Func<string, Node, bool>> Makers { get; } = [FigureLibrary.Make, Pictures.Make];

    /// <summary>Off: what is wrong with a layout is told only by who reads it itself.</summary>
    public static bool TellsFaults { get; set; } = true;

    /// <summary>The template at a resource path such as "Prefabs/UI/UIPause"; none, and a log line, when there is none.</summary>
    public static Template? Find(string path)
    {
        if (Known.TryGetValue(path, out Template? template)) return template;
        template = Load(path);
        if (template is null) Log.Warning($"There is no template {path}");
        return Known[path] = template;
    }

    /// <summary>Is there a template at the path? Asks without a log line.</summary>
    public static bool Exists(string path) =>
        Known.TryGetValue(path, out Template? known) ? known is not null : (Known[path] = Load(path)) is not null;

    /// <summary>The path of the layout with a name, wherever it lies below a folder; none when there is none.</summary>
    public static string? Locate(string folder, string name)
    {
        if (Exists($"{folder}/{name}")) return $"{folder}/{name}";
        string shipped = Path.Combine(Folder, folder);
        // Newer copies may have it in another folder; their names are in lower case.
        EnumerationOptions all = new() { RecurseSubdirectories = true, MatchCasing = MatchCasing.CaseInsensitive };
        foreach (string place in (string[])[shipped, Files.Newest(shipped)])
            foreach (string file in Directory.Exists(place) ? Directory.EnumerateFiles(place, name + ".xml", all) : [])
                if (IsThere(file))
                    return $"{folder}/{Path.ChangeExtension(Path.GetRelativePath(place, file), null).Replace('\\', '/')}";
        return null;
    }

    /// <summary>Is there a layout at the path? Asks without reading it.</summary>
    public static bool HasLayout(string path) =>
        Known.GetValueOrDefault(path) is not null || IsThere(Path.Combine(Folder, path + ".xml"));

    /// <summary>Puts a template together in code.</summary>
    public static Template Make(string path, Action<Node> build)
    {
        Node node = NewNode(path);
        build(node);
        return Known[path] = new Template([new(node, null)]);
    }

    /// <summary>Forgets what was read, so that changed files show.</summary>
    public static void Forget()
    {
        Known.Clear();
        LayoutStyles.Forget();
    }

    private static Template? Load(string path)
    {
        string file = Path.Combine(Folder, path + ".xml");
        if (IsThere(file)) return Files.Read(file, Open);
        Node node = NewNode(path);
        foreach (Func<string, Node, bool> make in Makers)
            if (make(path, node)) return new Template([new(node, null)]);
        return null;
    }

    // An empty copy means that the file has gone.
    private static bool IsThere(string file) => new FileInfo(Files.Newest(file)) is { Exists: true, Length: > 0 };

    private static Template? Open(string file)
    {
        var reader = new LayoutReader(file, (line, message) =>
        {
            if (TellsFaults) Log.Error($"{file}:{line}: {message}");
        });
        return reader.Read() is { Count: > 0 } tops ? new Template(tops) : null;
    }

    private static Node NewNode(string path) => new(path[(path.LastIndexOf('/') + 1)..], null, asleep: true);

    /// <summary>The node of the template itself, to be read or copied, never to be changed.</summary>
    public Node Node => _tops[0].Node;

    /// <summary>A running copy below a parent, with the template's local placement.</summary>
    public Node Instantiate(Node? parent = null, string? name = null) => Node.Copy(parent, name);

    /// <summary>Brings the top nodes of a scene into the world.</summary>
    internal void Open()
    {
        foreach ((Node node, string? under) in _tops)
        {
            Node? parent = under is null ? null : World.Find(under);
            if (under is not null && parent is null) Log.Error($"{node.Name} has to stand below {under}, which is not there");
            node.Copy(parent, node.Name);
        }
    }
}
