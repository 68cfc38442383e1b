namespace ClientCore;

/// <summary>The list of a window with several kinds of items, numbered in the order in which they are asked for.</summary>
public sealed class MonoMultiListManager : WObject
{
    /// <summary>The folder and the name of each kind's template.</summary>
    [Layout] public string[] prefabPaths = [];
    [Layout] public string[] prefabNames = [];

    /// <summary>Where the items stand: below this node itself unless the layout names another.</summary>
    [Layout] public Node? mAllItemParent;

    private readonly Dictionary<string, ListManager> _managers = [];
    private int _sortIndex = 1;

    /// <summary>The items by the names of their templates.</summary>
    public IReadOnlyDictionary<string, ListManager> Managers => _managers;

    public Node GetParent() => mAllItemParent ??= Node;

    public void ResetManager()
    {
        if (!IsStart()) Init();
        _sortIndex = 1;
        foreach (ListManager manager in _managers.Values) manager.Init();
    }

    public void ClearOther()
    {
        foreach (ListManager manager in _managers.Values) manager.ClearOther();
    }

    /// <summary>The next item of a kind, shown; none when the list has no such kind.</summary>
    public Content? GetContent(string prefabName)
    {
        if (!IsStart()) Init();
        if (!string.IsNullOrEmpty(prefabName) && _managers.TryGetValue(prefabName, out ListManager? manager))
            return manager.Get(prefabName, ref _sortIndex);
        ToolsFunctions.LogError(string.IsNullOrEmpty(prefabName)
            ? "MonoMultiListManager GetContent PrefabName is null!"
            : $"{Node.Name} has no items {prefabName}");
        return null;
    }

    public T? GetContent<T>(string prefabName) where T : Content => GetContent(prefabName) as T;

    /// <summary>Shows the next item of a kind and fills it.</summary>
    public Content? SetContent(string prefabName, params object[] param)
    {
        Content? item = GetContent(prefabName);
        item?.SetContent(param);
        return item;
    }

    public T? SetContent<T>(string prefabName, params object[] param) where T : Content => SetContent(prefabName, param) as T;

    protected override void Init()
    {
        foreach ((string path, string name) in prefabPaths.Zip(prefabNames))
            _managers[name] = new ListManager().Init(GetParent(), path);
        base.Init();
    }

    protected override void Start()
    {
        if (!IsStart()) Init();
    }
}
