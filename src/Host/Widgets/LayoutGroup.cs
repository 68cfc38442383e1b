using System.Numerics;

namespace Host;

/// <summary>Places the visible children of its node one after the other, in tree order or by their names.</summary>
public sealed class LayoutGroup : Component, IArranger
{
    public enum Flows { Row, Column, Grid }

    private readonly List<Node> _items = [];
    private bool _arranged, _arranging;

    [Layout] public Flows Flow { get; set => Set(ref field, value); }

    /// <summary>
    /// The gap between two items; in a grid also that between its rows, unless <see cref="RowSpacing"/> is set.
    /// </summary>
    [Layout] public float Spacing { get; set => Set(ref field, value); }

    [Layout] public float? RowSpacing { get; set => Set(ref field, value); }

    /// <summary>The place that an item takes up; 0 takes its own size.</summary>
    [Layout] public Vector2 Cell { get; set => Set(ref field, value); }

    /// <summary>Left, top, right and bottom.</summary>
    [Layout] public Borders Padding { get; set => Set(ref field, value); }

    /// <summary>Where the items stand in the room that is left over: 0 0 lower left, 1 1 upper right.</summary>
    [Layout] public Vector2 Align { get; set => Set(ref field, value); } = new(0.5f);

    /// <summary>Orders the items by their names.</summary>
    [Layout] public bool ByName { get; set => Set(ref field, value); }

    /// <summary>Items a row of a grid; 0 takes as many as fit.</summary>
    [Layout] public int Columns { get; set => Set(ref field, value); }

    /// <summary>Makes the rectangle as large as its items need along the flow; a grid grows downwards.</summary>
    [Layout] public bool Hug { get; set => Set(ref field, value); }

    protected override void OnEnable()
    {
        Node.AddRect().Group = this;
        Disarrange();
    }

    protected override void OnDisable()
    {
        if (Node.Rect?.Group == this) Node.Rect.Group = null;
    }

    public void Disarrange()
    {
        _arranged = false;
        for (int i = 0; i < Node.Children.Count; i++) Node.Children[i].Moved();
        if (!Hug) return;
        Node.Moved();
        Node.Parent?.Arranged();
    }

    public void Arrange()
    {
        // Groups ask one another for their sizes; whoever is asked meanwhile answers with what he has.
        if (_arranged || _arranging || Node.Rect is not { } rect) return;
        _arranging = true;
        try { Place(rect); }
        finally { (_arranged, _arranging) = (true, false); }
    }

    private void Place(Rect rect)
    {
        _items.Clear();
        for (int i = 0; i < Node.Children.Count; i++)
            if (Node.Children[i] is { Active: true, Rect: not null } child && !HugsNothing(child)) _items.Add(child);
        if (ByName) _items.Sort(static (a, b) => string.CompareOrdinal(a.Name, b.Name));
        if (Flow == Flows.Grid) PlaceGrid(rect);
        else PlaceLine(rect, Flow == Flows.Row);
    }

    private void PlaceLine(Rect rect, bool row)
    {
        var padding = new Vector2(Padding.Left + Padding.Right, Padding.Top + Padding.Bottom);
        float length = Math.Max(0, _items.Count - 1) * Spacing;
        foreach (Node item in _items) length += row ? SizeOf(item).X : SizeOf(item).Y;
        if (Hug) rect.Size = row ? rect.Size with { X = length + padding.X } : rect.Size with { Y = length + padding.Y };

        Vector2 room = rect.Extent - padding, corner = rect.Min + new Vector2(Padding.Left, Padding.Bottom);
        float at = row ? corner.X + (room.X - length) * Align.X : corner.Y + room.Y - (room.Y - length) * (1 - Align.Y);
        foreach (Node item in _items)
        {
            Vector2 size = SizeOf(item);
            if (row)
            {
                Put(item, new Vector2(at, corner.Y + (room.Y - size.Y) * Align.Y), size);
                at += size.X + Spacing;
            }
            else
            {
                at -= size.Y;
                Put(item, new Vector2(corner.X + (room.X - size.X) * Align.X, at), size);
                at -= Spacing;
            }
        }
    }

    private void PlaceGrid(Rect rect)
    {
        if (_items.Count == 0) return;
        Vector2 cell = Cell == Vector2.Zero ? SizeOf(_items[0]) : Cell;
        Vector2 step = cell + new Vector2(Spacing, RowSpacing ?? Spacing);
        float room = rect.Extent.X - Padding.Left - Padding.Right;
        int columns = Math.Max(1, Columns > 0 ? Columns : (int)((room + Spacing + 0.01f) / step.X));
        int rows = (_items.Count + columns - 1) / columns;
        if (Hug) rect.Size = rect.Size with { Y = rows * step.Y - (step.Y - cell.Y) + Padding.Top + Padding.Bottom };

        float width = Math.Min(columns, _items.Count) * step.X - Spacing;
        float left = rect.Min.X + Padding.Left + (room - width) * Align.X, top = rect.Max.Y - Padding.Top;
        for (int i = 0; i < _items.Count; i++)
        {
            Vector2 size = SizeOf(_items[i]);
            Vector2 corner = new(left + i % columns * step.X, top - i / columns * step.Y - cell.Y);
            Put(_items[i], corner + (cell - size) / 2, size);
        }
    }

    // A group around nothing that can be seen takes no place, and no gap beside it.
    private static bool HugsNothing(Node item)
    {
        if (item.Rect!.Group is not LayoutGroup { Hug: true }) return false;
        for (int i = 0; i < item.Children.Count; i++)
            if (item.Children[i].Active) return false;
        return true;
    }

    /// <summary>Puts the lower left corner of an item to a place.</summary>
    private static void Put(Node item, Vector2 corner, Vector2 size) => item.Rect!.Place = corner + item.Rect.Pivot * size;

    private Vector2 SizeOf(Node item)
    {
        if (Cell != Vector2.Zero && Flow != Flows.Grid) return Cell;
        Vector2 size = item.Rect!.Extent;
        if (size.Y != 0 || item.Get<Label>() is not { } label) return size;
        // A text takes the room that it needs; one that breaks into lines has a width already.
        return size.X == 0 ? label.TextSize : size with { Y = label.TextSize.Y };
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (Node?.Rect?.Group == this) Disarrange();
    }
}
