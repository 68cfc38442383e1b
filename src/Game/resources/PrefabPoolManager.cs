namespace ClientCore;

/// <summary>Lends the objects that come and go all the time: pieces, pictures, effects, parts of the map.</summary>
public sealed partial class PrefabPoolManager : TSingleton<PrefabPoolManager>
{
    private static readonly string[] Folders =
    [
        RPrefab.kPreFabObjectPath, RPrefab.kPreFabEffectPath, RPrefab.kPreFabTexturePath, RPrefab.kPreFabUIPath,
        RPrefab.kPreFabMapItemPath,
    ];

    private readonly Dictionary<string, PrefabPool>[] _prefabPools =
        [.. Folders.Select(_ => new Dictionary<string, PrefabPool>())];

    private PrefabPoolManager() { }

    /// <summary>The name under which an object and its pool are known.</summary>
    public static string GetPrefabName(string prefabName) => prefabName.Replace('/', '_');

    /// <summary>The pools of a kind by name.</summary>
    public IReadOnlyDictionary<string, PrefabPool>? GetPoolByType(PREFAB_TYPE type) =>
        type < PREFAB_TYPE.NUMBER ? _prefabPools[(int)type] : null;

    /// <summary>
    /// Lends an object; the first call for a name also makes <paramref name="defaultCount"/> for
    /// later. None without a template.
    /// </summary>
    public Node? SpawnObject(string prefabName, PREFAB_TYPE type, int defaultCount)
    {
        if (type >= PREFAB_TYPE.NUMBER) return null;
        var pools = _prefabPools[(int)type];
        string key = GetPrefabName(prefabName);
        if (!pools.TryGetValue(key, out var pool)) pools[key] = pool = new(Folders[(int)type], prefabName, defaultCount, false);
        return pool.Spawn();
    }

    /// <summary>Takes an object back to the pool of its name; one without a pool is destroyed.</summary>
    public void DespawnObject(Node? item, PREFAB_TYPE type)
    {
        if (type >= PREFAB_TYPE.NUMBER || !item.Exists()) return;
        bool isPicture = type is PREFAB_TYPE.PIECE or PREFAB_TYPE.TEXTURE;
        if (isPicture && item.Get<PooledObject>() is { IsParked: false } loan)
        {
            ResetOnDespawn(item);
            if (loan.IsParked) return;
        }
        if (_prefabPools[(int)type].TryGetValue(GetPrefabName(item.Name), out var pool)) pool.Despawn(item, bhide: !isPicture);
        else item.Destroy();
    }

    /// <summary>Takes an object back later, unless it has come back before then.</summary>
    public void DespawnObject(Node? item, PREFAB_TYPE type, float seconds)
    {
        if (!item.Exists()) return;
        var pooled = item.Get<PooledObject>();
        int loan = pooled?.Loan ?? 0;
        Tween.Delay(World.Scene, seconds, () =>
        {
            if (pooled == null || (pooled.Loan == loan && !pooled.IsParked)) DespawnObject(item, type);
        });
    }

    /// <summary>What the pool of a name gets back is destroyed from now on.</summary>
    public void DespawnIsDestroyGo(string prefabName, PREFAB_TYPE type)
    {
        if (GetPoolByType(type)?.GetValueOrDefault(GetPrefabName(prefabName)) is { } pool) PrefabPool.DespawnIsDestroy(pool);
    }

    /// <summary>Ends all pools of named objects.</summary>
    public void ClearObject()
    {
        foreach (var pools in _prefabPools) Clear(pools);
    }

    private static void Clear(Dictionary<string, PrefabPool> pools)
    {
        foreach (var pool in pools.Values) pool.Destroy();
        pools.Clear();
    }

    // What still moves the object comes to its end, which may already give it back.
    private static void ResetOnDespawn(Node item)
    {
        Tween.Cancel(item, complete: true);
        item.Alpha = 1;
        if (item.Get<Sprite>() is { } sprite) sprite.Color = Color.White;
        // Next time it may only fly past, and a finger means what lies below it.
        item.Get<Area>()?.Touchable = false;
    }
}
