using ClientCore;

namespace AudioEditor;

/// <summary>Rows that no list shows now; the next list takes them.</summary>
public sealed class ScrollItemPool : TSingleton<ScrollItemPool>
{
    private readonly List<Node> _itemsPool = [];

    private ScrollItemPool() { }

    /// <summary>The row that came last; none when there is none.</summary>
    public Node? getScrollItemFromPool()
    {
        // Those of a screen that has gone went with it.
        _itemsPool.RemoveAll(item => !item.Alive);
        if (_itemsPool.Count == 0) return null;
        Node cell = _itemsPool[^1];
        _itemsPool.RemoveAt(_itemsPool.Count - 1);
        return cell;
    }

    public void addScrollItemToPool(Node? cell)
    {
        if (!cell.Exists()) return;
        cell.Active = false;
        cell.Get<Button>()!.Clicked = null;
        _itemsPool.Add(cell);
    }
}
