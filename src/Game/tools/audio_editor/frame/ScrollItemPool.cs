using ClientCore;

namespace AudioEditor;

/// <summary>Rows that no list shows now; the next list takes them.</summary>
public sealed class ScrollItemPool : TSingleton<ScrollItemPool>
{
    private readonly List<Node> itemsPool = [];

    private ScrollItemPool() { }

    /// <summary>The row that came last; none when there is none.</summary>
    public Node? getScrollItemFromPool()
    {
        // Those of a screen that has gone went with it.
        itemsPool.RemoveAll(item => !item.Alive);
        if (itemsPool.Count == 0) return null;
        Node cell = itemsPool[^1];
        itemsPool.RemoveAt(itemsPool.Count - 1);
        return cell;
    }

    public void addScrollItemToPool(Node? cell)
    {
        if (!cell.Exists()) return;
        cell.Active = false;
        cell.Get<Button>()!.Clicked = null;
        itemsPool.Add(cell);
    }
}
