namespace ClientCore;

/// <summary>Lends copies of one template and parks those that come back, the oldest first to go out again.</summary>
public sealed class PrefabPool
{
    public const int maxQueueCount = 10;
    public const int maxUIQueueCount = 30;

    private static readonly Vector3 Away = new(32767, 32767, 32767);

    private static Node? m_RootInstance;
    private static Node? m_UIRootInstance;

    private readonly string m_Name = "";
    private readonly Queue<PooledObject> m_Queue = [];
    private readonly bool m_IsUIPrefab;
    private bool m_DespawnIsDestroy;
    private Node? m_Prefab;

    /// <summary>Pools a template by its path.</summary>
    public PrefabPool(string path, string name, int defaultCount, bool isUIPrefab)
        : this(RPrefab.Load(path, name), name, isUIPrefab)
    {
        if (m_Prefab == null) ToolsFunctions.LogError($"Prefab is null! path:{path}{name}");
        Fill(defaultCount, bhide: true);
    }

    /// <summary>Pools a template that the caller has at hand, such as an item of a list.</summary>
    public PrefabPool(Node? prefab, int defaultCount, bool isUIPrefab) : this(prefab, prefab?.Name ?? "", isUIPrefab)
    {
        if (m_Prefab == null) ToolsFunctions.LogError("Prefab is null! ");
        Fill(defaultCount, bhide: false);
    }

    private PrefabPool(Node? prefab, string name, bool isUIPrefab) =>
        (m_Prefab, m_Name, m_IsUIPrefab) = (prefab, PrefabPoolManager.GetPrefabName(name), isUIPrefab);

    public IReadOnlyCollection<PooledObject> GetQuere() => m_Queue;

    /// <summary>An object in the middle of its parent, like the template in all else; none when there is no template.</summary>
    public Node? Spawn()
    {
        PooledObject? item = null;
        while (item == null && m_Queue.TryDequeue(out var parked))
            if (parked.Alive && parked.Node.Alive) item = parked;
        item ??= Create();
        if (item == null) return null;

        var node = item.Node;
        node.SetParent(GetPoolRoot(m_IsUIPrefab), keepWorld: false);
        item.Lend();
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
            ToolsFunctions.LogWarning($"{m_Name} was given back twice");
            return;
        }
        if (m_Prefab == null || m_DespawnIsDestroy || m_Queue.Count >= (m_IsUIPrefab ? maxUIQueueCount : maxQueueCount))
        {
            item.Destroy();
            return;
        }
        pooled.Park();
        item.SetParent(ParkingPlace(m_IsUIPrefab), keepWorld: false);
        (item.LocalPosition, item.Angles, item.Scale) = (Away, m_Prefab.Angles, m_Prefab.Scale);
        if (bhide) item.Active = false;
        // The next borrower's layer holds for it.
        item.SetLayer(0, withChildren: true);
        m_Queue.Enqueue(pooled);
    }

    /// <summary>From now on what comes back is destroyed; what is parked still goes out.</summary>
    public PrefabPool DespawnIsDestroy()
    {
        m_DespawnIsDestroy = true;
        return this;
    }

    public static void DespawnIsDestroy(PrefabPool pool) => pool.DespawnIsDestroy();

    /// <summary>Ends the pool with all that is parked; what is lent stays with its borrower.</summary>
    public void Destroy()
    {
        m_Prefab = null;
        foreach (var parked in m_Queue) parked.Node.Destroy();
        m_Queue.Clear();
    }

    /// <summary>The node under which pools keep their objects; it survives scenes unless somebody destroys it.</summary>
    public static Node GetPoolRoot(bool bIsUIPrefab)
    {
        ref Node? root = ref bIsUIPrefab ? ref m_UIRootInstance : ref m_RootInstance;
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
        var node = m_Prefab?.Copy(GetPoolRoot(m_IsUIPrefab), m_Name);
        if (node == null) return null;
        var item = node.Add<PooledObject>();
        item.Join(this, m_Prefab!);
        return item;
    }
}
