using System.Numerics;

namespace Host;

/// <summary>
/// The rectangle of a node of the interface, in design units: its pivot stands at an offset from its anchor, a point
/// (or, between two different anchors, a share) of the parent's rectangle.
/// </summary>
public sealed class Rect(Node node)
{
    private Vector2 _anchorMin = new(0.5f), _anchorMax = new(0.5f), _pivot = new(0.5f), _offset, _size;

    public Node Node => node;

    public Vector2 AnchorMin { get => _anchorMin; set => Set(ref _anchorMin, value); }
    public Vector2 AnchorMax { get => _anchorMax; set => Set(ref _anchorMax, value); }
    public Vector2 Pivot { get => _pivot; set => Set(ref _pivot, value); }

    /// <summary>Where the pivot stands, seen from the anchor.</summary>
    public Vector2 Offset
    {
        get { Arrange(); return _offset; }
        set => Set(ref _offset, value);
    }

    /// <summary>The own size; between two different anchors it is added to their distance.</summary>
    public Vector2 Size
    {
        get { Arrange(); return _size; }
        set { if (_size != value) { Set(ref _size, value); node.Arranged(); node.Parent?.Arranged(); } }
    }

    /// <summary>The size as it is seen.</summary>
    public Vector2 Extent => (AnchorMax - AnchorMin) * Around + Size;

    /// <summary>Lower left corner, seen from the pivot.</summary>
    public Vector2 Min => -Pivot * Extent;

    public Vector2 Max => (Vector2.One - Pivot) * Extent;

    /// <summary>The layout group that places the children of this node.</summary>
    public IArranger? Group { get; set; }

    internal Vector2 Place
    {
        get => Anchor + Offset;
        set => Offset = value - Anchor;
    }

    private Vector2 Around => node.Parent?.Rect?.Extent ?? Vector2.Zero;

    private Vector2 Anchor => (node.Parent?.Rect?.Min ?? Vector2.Zero) + (AnchorMin + (AnchorMax - AnchorMin) * Pivot) * Around;

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (!node.Alive || field == value) return;
        field = value;
        node.Moved();
    }

    internal void CopyTo(Rect other)
    {
        (other._anchorMin, other._anchorMax, other._pivot) = (_anchorMin, _anchorMax, _pivot);
        (other._offset, other._size) = (_offset, _size);
    }

    private void Arrange()
    {
        Group?.Arrange();
        node.Parent?.Rect?.Group?.Arrange();
    }
}

/// <summary>Places the children of its node; it does so when somebody asks for their place, not before.</summary>
public interface IArranger
{
    /// <summary>Something has changed: the next question places the children anew.</summary>
    void Disarrange();

    void Arrange();
}
