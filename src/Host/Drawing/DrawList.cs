namespace Host;

/// <summary>The running components of one kind that a camera shows, in the order in which they are drawn.</summary>
public sealed class DrawList<T> where T : class
{
    private readonly List<Entry> _entries = [];
    private Camera _camera = null!;

    public IReadOnlyList<Entry> Entries => _entries;

    public void Collect(Camera camera)
    {
        _camera = camera;
        _entries.Clear();
        foreach (Node root in World.TopNodes) Walk(root, default, false, 1);
        _entries.Sort();
    }

    private void Walk(Node node, DrawOrder order, bool onCanvas, float alpha)
    {
        if (!node.ActiveInHierarchy) return;
        order = node.Order ?? order;
        alpha *= node.Alpha;
        foreach (Component component in node.Components)
        {
            onCanvas |= component is Canvas;
            if (component is T member && component.Enabled && component.Alive && _camera.Sees(node))
                _entries.Add(new Entry(member, order, onCanvas ? null : node.Position.Z, _entries.Count, alpha));
        }
        IReadOnlyList<Node> children = node.Children;
        for (int i = 0; i < children.Count; i++) Walk(children[i], order, onCanvas, alpha);
    }

    /// <summary>A component with its place in the order; things on a canvas have no depth.</summary>
    public readonly record struct Entry(T Member, DrawOrder Order, float? Depth, int Number, float Alpha) : IComparable<Entry>
    {
        public int CompareTo(Entry other)
        {
            int result = Order.CompareTo(other.Order);
            if (result == 0) result = (Depth is null).CompareTo(other.Depth is null);
            if (result == 0 && Depth is { } depth) result = other.Depth!.Value.CompareTo(depth);
            return result != 0 ? result : Number.CompareTo(other.Number);
        }
    }
}
