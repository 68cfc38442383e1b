namespace Host;

/// <summary>The running components of one kind that a camera shows, in the order in which they are drawn.</summary>
public sealed class DrawList<T> where T : class
{
    private readonly List<Entry> _entries = [];
    private readonly List<(ulong Key, int Index)> _order = [];
    private Camera _camera = null!;
    private bool _sorted;

    public int Count => _order.Count;

    public Entry this[int place] => _entries[_order[place].Index];

    public void Collect(Camera camera)
    {
        _camera = camera;
        _entries.Clear();
        _order.Clear();
        _sorted = true;
        for (int i = 0; i < World.Roots.Count; i++) Walk(World.Roots[i], default, false, 1, Bounds.All);
        if (!_sorted) _order.Sort();
    }

    private void Walk(Node node, DrawOrder order, bool onCanvas, float alpha, Bounds clip)
    {
        if (!node.ActiveInHierarchy) return;
        order = node.Order ?? order;
        alpha *= node.Alpha;
        if (node.Clip is { } cut) clip = clip.Within(cut.World);
        IReadOnlyList<Component> components = node.Components;
        for (int i = 0; i < components.Count; i++)
        {
            Component component = components[i];
            onCanvas |= component is Canvas;
            if (component is not T member || !component.Enabled || !component.Alive || !_camera.Sees(node)) continue;
            ulong key = Key(order, onCanvas ? null : node.Position.Z);
            _sorted &= _order.Count == 0 || _order[^1].Key <= key;
            _order.Add((key, _entries.Count));
            _entries.Add(new Entry(member, alpha, clip));
        }
        IReadOnlyList<Node> children = node.Children;
        for (int i = 0; i < children.Count; i++) Walk(children[i], order, onCanvas, alpha, clip);
    }

    /// <summary>Layer, then number, then what stands on no canvas, far things first; equals keep the order of the tree.</summary>
    private static ulong Key(DrawOrder order, float? depth)
    {
        ulong number = (ulong)(Math.Clamp(order.Number, short.MinValue, short.MaxValue) - short.MinValue);
        ulong key = (ulong)order.Layer << 56 | number << 40;
        if (depth is not { } z) return key | 1UL << 32;
        int bits = BitConverter.SingleToInt32Bits(z + 0f);
        uint rising = bits < 0 ? ~(uint)bits : (uint)bits | 0x80000000;
        return key | ~rising;
    }

    /// <summary>A component with the opacity and the clipping that hold where it stands.</summary>
    public readonly record struct Entry(T Member, float Alpha, Bounds Clip);
}

/// <summary>Cuts off what a node, and everything below it, draws outside of a rectangle; no touch counts there either.</summary>
public interface IClip
{
    /// <summary>In world units.</summary>
    Bounds World { get; }
}
