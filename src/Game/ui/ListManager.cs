namespace ClientCore;

/// <summary>
/// Keeps the items of a list and hands them out again, in the same order, at each refresh. Items are hidden, never
/// destroyed, when a refresh needs fewer.
/// </summary>
public sealed class ListManager
{
    private readonly List<Content> _contents = [];
    private string _prefabPath = "";
    private Node? _parent;
    private int _next, _maxIndex, _used;

    /// <summary>From this item on they come in one after the other; those before it are there at once.</summary>
    public int StartTweenIndex { get; set; }

    /// <summary>Every item made so far, in the order of their making.</summary>
    public IReadOnlyList<Content> Contents => _contents;

    /// <summary>How many items are switched on; between the start and the end of a refresh also those of the last one.</summary>
    public int ValidContentsCount => _contents.Count(static item => item.Node.Active);

    /// <summary>Begins a refresh.</summary>
    public ListManager Init()
    {
        _next = _used = 0;
        return this;
    }

    /// <summary>Takes items from the templates in a folder, places them below a node and begins a refresh.</summary>
    public ListManager Init(Node parent, string path)
    {
        (_prefabPath, _parent) = (path, parent);
        return Init();
    }

    /// <summary>The same for a list that never makes an item beyond the index <paramref name="max"/>: it begins anew with the first.</summary>
    public ListManager Init(Node parent, string path, int max)
    {
        _maxIndex = max;
        return Init(parent, path);
    }

    /// <summary>
    /// The next item of the refresh, made from the template where none is left; named by its number, which goes on by one.
    /// </summary>
    public Content? Get(string prefabName, ref int sortIndex)
    {
        if (_maxIndex >= 1 && _next > _maxIndex) _next = 0;
        if (_next == _contents.Count)
        {
            if (LoadPrefab(prefabName) is not { } made) return null;
            _contents.Add(made);
        }
        Content item = _contents[_next++];
        _used = Math.Max(_used, _next);
        item.Node.Name = $"{sortIndex++:D10}";
        ShowContent(item);
        return item;
    }

    /// <summary>Ends a refresh: hides the items that it did not need.</summary>
    public void ClearOther()
    {
        for (int i = _used; i < _contents.Count; i++) _contents[i].SetActive(false);
    }

    public void ClearAll()
    {
        foreach (Content item in _contents) item.SetActive(false);
    }

    /// <summary>Forgets every item; they stay where they are.</summary>
    public void Clear()
    {
        _contents.Clear();
        _next = _used = 0;
    }

    private Content? LoadPrefab(string name)
    {
        if (RPrefab.Instantiate(_prefabPath, name, _parent) is not { } node) return null;
        if (node.Get<Content>() is { } item) return item;
        ToolsFunctions.LogError($"{name} is no item of a list");
        node.Destroy();
        return null;
    }

    // The first items come in one after the other, the rest are there at once.
    private void ShowContent(Content item)
    {
        int place = _next - StartTweenIndex;
        if (item.onShowplayTween && (item.maxTweenCount < 1 || (place >= 0 && place <= item.maxTweenCount)))
        {
            item.SetTweenDelay(Math.Max(0, place - 1));
            item.Show();
        }
        else item.SetActive(true);
    }
}
