namespace Host;

/// <summary>A thing in the scene: a name, a place, components that give it looks and behaviour, and children.</summary>
public sealed partial class Node : ILife
{
    private readonly List<Node> _children = [];
    private readonly List<Component> _components = [];
    private int _layer;

    public Node(string name = "", Node? parent = null) : this(name, parent, asleep: false) { }

    internal Node(string name, Node? parent, bool asleep)
    {
        Name = name;
        Asleep = asleep || parent is { Asleep: true };
        if (parent is null && !Asleep) World.Roots.Add(this);
        if (parent is not null) SetParent(parent, keepWorld: false);
        else IsActive = !Asleep;
    }

    public string Name { get; set; }
    public string Tag { get; set; } = "";

    /// <summary>
    /// Which cameras draw the node: 0 the board, 5 the interface, 15 what stands sharp above a blur. A node without a layer
    /// of its own, which is 0, has that of what it stands below.
    /// </summary>
    public int Layer
    {
        get => _layer != 0 ? _layer : Parent?.Layer ?? 0;
        set => _layer = value;
    }

    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => _children;
    public IReadOnlyList<Component> Components => _components;

    /// <summary>False from the moment in which the node is destroyed.</summary>
    public bool Alive { get; private set; } = true;

    /// <summary>Part of a template: nothing in it runs, is drawn or can be found.</summary>
    public bool Asleep { get; private set; }

    /// <summary>How many tweens move the node now.</summary>
    internal int Movements { get; set; }

    /// <summary>The place among the parent's children; later children are drawn over earlier ones.</summary>
    public int Index
    {
        get => Siblings.IndexOf(this);
        set
        {
            if (!Alive) return;
            List<Node> siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Parent?.Arranged();
        }
    }

    public void SetFirst() => Index = 0;
    public void SetLast() => Index = int.MaxValue;

    private List<Node> Siblings => Parent?._children ?? World.Roots;

    /// <summary>
    /// Hangs the node below another one (none: top level), where it stays in the world or keeps its local values.
    /// </summary>
    public void SetParent(Node? parent, bool keepWorld = true)
    {
        if (!Alive || parent is { Alive: false } || (parent is not null && parent.IsBelow(this))) return;
        if (parent == Parent) return;

        Placement? place = keepWorld ? new Placement(this) : null;
        if (Parent is not null || !Asleep) Siblings.Remove(this);
        Parent?.Arranged();
        Parent = parent;
        if (parent is not null || !Asleep) Siblings.Add(this);
        Moved();
        place?.Restore(this);
        Parent?.Arranged();
        RefreshActive();
    }

    /// <summary>True for the node itself and everything below <paramref name="other"/>.</summary>
    public bool IsBelow(Node other)
    {
        for (Node? node = this; node is not null; node = node.Parent)
            if (node == other) return true;
        return false;
    }

    /// <summary>The child at a path such as "front/bowl", hidden ones included; none when a step is missing.</summary>
    public Node? Find(string path)
    {
        Node? node = this;
        foreach (Range step in path.AsSpan().Split('/'))
        {
            node = node.Child(path.AsSpan()[step]);
            if (node is null) return null;
        }
        return node;
    }

    private Node? Child(ReadOnlySpan<char> name)
    {
        foreach (Node child in _children)
            if (name.SequenceEqual(child.Name)) return child;
        return null;
    }

    /// <summary>Puts the node, and if wished all below it, on a layer.</summary>
    public void SetLayer(int layer, bool withChildren)
    {
        Layer = layer;
        if (!withChildren) return;
        foreach (Node child in _children) child.SetLayer(layer, true);
    }

    public override string ToString() => Parent is null ? Name : $"{Parent}/{Name}";
}
