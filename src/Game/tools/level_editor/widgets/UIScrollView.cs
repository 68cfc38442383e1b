/*
 * Keeps a list of widgets and sizes the grid that holds them to their number, so that the scroll
 * view has the right length to move over. Adding and removing go through resizeGrid, which reads
 * the directions set by setDirection; those should be set before the first item comes.
 */
namespace RaradAved.MapEditor;

/// <summary>A list of widgets that scrolls.</summary>
public sealed class UIScrollView : UIBase
{
    /// <summary>From one item to the next, whatever its size.</summary>
    private const float Step = 50;

    private readonly List<UIBase> _items = [];
    /// <summary>
    /// The size given at the start, used for the grid across any direction that does not scroll.
    /// </summary>
    private readonly Vector2 _scrollviewSize;

    public UIScrollView(Vector2 size, Vector3 position, Vector2 anchorMin, Vector2 anchorMax, Node parent)
    {
        make(size, position, anchorMin, anchorMax, parent);
        setGridSize(_scrollviewSize = size);
    }

    public void setSize(Vector2 size)
    {
        setSizeDelta(size);
        setGridSize(size);
    }

    public void setGridSize(Vector2 size) => getGrid().Rect!.Size = size;
    public Rect getGridTransform() => getGrid().Rect!;
    public Node getGrid() => root.Find("Grid")!;
    public LayoutGroup getGridComponent() => part<LayoutGroup>("Grid");
    public ScrollView getScrollRect() => root.Get<ScrollView>()!;
    public void setDirection(bool hor, bool ver) => (getScrollRect().Horizontal, getScrollRect().Vertical) = (hor, ver);

    /// <summary>Whether the items stand one below the other, or in a row.</summary>
    public void setScrollVertical(bool ver) => getGridComponent().Columns = ver ? 1 : 0;

    public void setCellSize(Vector2 size) => getGridComponent().Cell = size;
    public List<UIBase> getItems() => _items;

    /// <summary>
    /// Does not move the widget into the grid: the caller makes it with getGrid() as its parent.
    /// </summary>
    public void addItem(UIBase item)
    {
        _items.Add(item);
        resizeGrid();
    }

    /// <summary>Scrolls to the item that was added last.</summary>
    public void showLast() => getScrollRect().Position = new(1, 0);

    public void removeItem(UIBase item)
    {
        _items.Remove(item);
        item.destroy();
        resizeGrid();
    }

    public void removeAllItems()
    {
        // Does not call removeItem, which would change the list while it is walked through.
        foreach (var item in _items) item.destroy();
        _items.Clear();
        resizeGrid();
    }

    public void resizeGrid()
    {
        // Three items make 150 units: a view of 380 by 140 that scrolls sideways gets a grid of
        // 150 by 140. Without items the length is 0.
        float length = _items.Count * Step;
        setGridSize(new(getScrollRect().Horizontal ? length : _scrollviewSize.X,
            getScrollRect().Vertical ? length : _scrollviewSize.Y));
    }
}
