namespace Host;

/// <summary>A layout ready to be instantiated: one node with everything below it, which itself never runs.</summary>
public sealed class Template
{
    private static readonly Dictionary<string, Template?> Known = [];

    private readonly List<Node> _nodes;

    /// <summary>Makes a template of nodes that were put together by code.</summary>
    public Template(string path, Action<Node> build)
    {
        var node = new Node(path[(path.LastIndexOf('/') + 1)..], null, asleep: true);
        build(node);
        _nodes = [node];
        Known[path] = this;
    }

    /// <summary>The template at a resource path such as "Prefabs/UI/UIPause"; none when there is none.</summary>
    public static Template? Find(string path) => Known.GetValueOrDefault(path);

    /// <summary>The node of the template itself, to be read or copied.</summary>
    public Node Node => _nodes[0];

    /// <summary>A running copy below a parent, with the template's local placement.</summary>
    public Node Instantiate(Node? parent = null, string? name = null) => Node.Copy(parent, name);

    /// <summary>Brings the top nodes of a scene into the world.</summary>
    internal void Open()
    {
        foreach (Node node in _nodes) node.Copy(null, node.Name);
    }
}
