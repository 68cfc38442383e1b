namespace ClientCore;

/// <summary>
/// The list of a window, with one kind of item. <see cref="Fill"/> shows its rows; by hand a refresh is
/// <see cref="ResetManager"/>, <see cref="SetContent"/> for each row, <see cref="ClearOther"/>.
/// </summary>
public sealed class MonoListManager : WObject
{
    /// <summary>The folder and the name of the item's template.</summary>
    [Layout] public string prefabPath = "";
    [Layout] public string prefabName = "";

    /// <summary>Where the items stand: below this node itself unless the layout names another.</summary>
    [Layout] public Node? mAllItemParent;

    private int _sortIndex = 1;

    public ListManager Manager { get; } = new();

    public Node GetParent() => mAllItemParent ??= Node;

    /// <summary>Shows an item for each row, in their order, and hides those that are left over.</summary>
    public void Fill<TItem, TRow>(IEnumerable<TRow> rows, Action<TItem, TRow> fill) where TItem : Content
    {
        ResetManager();
        foreach (TRow row in rows)
            if (GetContent<TItem>() is { } item) fill(item, row);
        ClearOther();
    }

    public void ResetManager()
    {
        if (!IsStart()) Init();
        _sortIndex = 1;
        Manager.Init();
    }

    public void ClearOther() => Manager.ClearOther();

    /// <summary>The next item, shown; none when there is no template for it.</summary>
    public Content? GetContent()
    {
        if (!IsStart()) Init();
        if (!string.IsNullOrEmpty(prefabName)) return Manager.Get(prefabName, ref _sortIndex);
        ToolsFunctions.LogError("MonoManager GetContent PrefabName is null!");
        return null;
    }

    public T? GetContent<T>() where T : Content => GetContent() as T;

    /// <summary>Shows the next item and fills it.</summary>
    public Content? SetContent(params object[] param)
    {
        Content? item = GetContent();
        item?.SetContent(param);
        return item;
    }

    public T? SetContent<T>(params object[] param) where T : Content => SetContent(param) as T;

    protected override void Init()
    {
        Manager.Init(GetParent(), prefabPath);
        base.Init();
    }

    protected override void Start()
    {
        if (!IsStart()) Init();
    }
}
