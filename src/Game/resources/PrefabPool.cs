namespace ClientCore;

/// <summary>Lends copies of one template and parks those that come back, the oldest first to go out again.</summary>
public sealed class PrefabPool
{
    public const int maxQueueCount = 10;
    public const int maxUIQueueCount = 30;

    private static readonly Vector3 Away = new(32767, 32767, 32767);

    private static Node? _root;
    private static Node? _uiRoot;

    private readonly string _name = "";
    private readonly Queue<PooledObject> _queue = [];
    private readonly bool _isUIPrefab;
    private bool _despawnIsDestroy;
    private Node? _prefab;

    /// <summary>Pools a template by its path.</summary>
    public PrefabPool(string path, string name, int defaultCount, bool isUIPrefab)
        : this(RPrefab.Load(path, name), name, isUIPrefab)
    {
        if (_prefab == null) ToolsFunctions.LogError($"Prefab is null! path:{path}{name}");
        Fill(defaultCount, bhide: true);
    }

    /// <summary>Pools a template that the caller has at hand, such as an item of a list.</summary>
    public PrefabPool(Node? prefab, int defaultCount, bool isUIPrefab) : this(prefab, prefab?.Name ?? "", isUIPrefab)
    {
        if (_prefab == null) ToolsFunctions.LogError("Prefab is null! ");
        Fill(defaultCount, bhide: false);
    }

    private PrefabPool(Node? prefab, string name, bool isUIPrefab) =>
        (_prefab, _name, _isUIPrefab) = (prefab, PrefabPoolManager.GetPrefabName(name), isUIPrefab);

    public IReadOnlyCollection<PooledObject> GetQuere() => _queue;

    /// <summary>An object in the middle of its parent, like the template in all else; none when there is no template.</summary>
    public Node? Spawn()
    {
        PooledObject? item = null;
        while (item == null && _queue.TryDequeue(out var parked))
            if (parked.Alive && parked.Node.Alive) item = parked;
        item ??= Create();
        if (item == null) return null;

        var node = item.Node;
        // First it is made like its template: what it begins by itself as it appears goes on.
        item.Lend();
        node.SetParent(GetPoolRoot(_isUIPrefab), keepWorld: false);
        node.LocalPosition = Vector3.Zero;
        node.Active = true;
        return node;
    }

    /// <summary>Takes an object back; one too many is destroyed. A second return is ignored.</summary>
    public void Despawn(Node? item, bool bhide)
    {
        if (!item.Exists()) return;
        if (item.Get<PooledObject>() is not { } pooled || pooled.Pool != this)
        {
            item.Destroy();
            return;
        }
        if (pooled.IsParked)
        {
            ToolsFunctions.LogWarning($"{_name} was given back twice");
            return;
        }
        if (_prefab == null || _despawnIsDestroy || _queue.Count >= (_isUIPrefab ? maxUIQueueCount : maxQueueCount))
        {
            item.Destroy();
            return;
        }
        pooled.Park();
        item.SetParent(ParkingPlace(_isUIPrefab), keepWorld: false);
        (item.LocalPosition, item.Angles, item.Scale) = (Away, _prefab.Angles, _prefab.Scale);
        if (bhide) item.Active = false;
        // The next borrower's layer holds for it.
        item.SetLayer(0, withChildren: true);
        _queue.Enqueue(pooled);
    }

    /// <summary>From now on what comes back is destroyed; what is parked still goes out.</summary>
    public PrefabPool DespawnIsDestroy()
    {
        _despawnIsDestroy = true;
        return this;
    }

    public static void DespawnIsDestroy(PrefabPool pool) => pool.DespawnIsDestroy();

    /// <summary>Ends the pool with all that is parked; what is lent stays with its borrower.</summary>
    public void Destroy()
    {
        _prefab = null;
        foreach (var parked in _queue) parked.Node.Destroy();
        _queue.Clear();
    }

    /// <summary>The node under which pools keep their objects; it survives scenes unless somebody destroys it.</summary>
    public static Node GetPoolRoot(bool bIsUIPrefab)
    {
        ref Node? root = ref bIsUIPrefab ? ref _uiRoot : ref _root;
        if (root.Exists()) return root;
        string name = bIsUIPrefab ? "_UIPrefabPoolInstance" : "_PrefabPoolInstance";
        root = World.Find(name);
        if (root != null) return root;
        root = new Node(name);
        World.Survive(root);
        return root;
    }

    // What is parked is neither updated nor drawn, whether it is hidden itself or not.
    private static Node ParkingPlace(bool isUIPrefab)
    {
        var root = GetPoolRoot(isUIPrefab);
        return root.Find("parked") ?? new Node("parked", root) { Active = false };
    }

    private void Fill(int count, bool bhide)
    {
        for (int i = 0; i < count && Create() is { } item; i++) Despawn(item.Node, bhide);
    }

    private PooledObject? Create()
    {
        var node = _prefab?.Copy(ParkingPlace(_isUIPrefab), _name);
        if (node == null) return null;
        var item = node.Add<PooledObject>();
        item.Join(this, _prefab!);
        return item;
    }
}
