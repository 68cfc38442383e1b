/*
 * Turns enum names into template names and passes loans and returns to PrefabPoolManager's MAP
 * pools.
 */
namespace ClientCore;

/// <summary>Lends what the map is made of.</summary>
public sealed class MapPrefabPoolManager : TSingleton<MapPrefabPoolManager>
{
    private MapPrefabPoolManager() { }

    /// <summary>
    /// The count matters only on a type's first call, which creates its pool.
    /// </summary>
    public Node? Spawn(MAP_PREFAB_POOL_TYPE type) =>
        PrefabPoolManager.Singleton.SpawnObject(type.ToString(), PREFAB_TYPE.MAP, type switch
        {
            MAP_PREFAB_POOL_TYPE.MapLevelButton0 => 28,
            MAP_PREFAB_POOL_TYPE.FriendTip => 5,
            _ => 1,
        });

    /// <summary>
    /// The pool is found by the node's name, so a renamed object is destroyed instead.
    /// </summary>
    public void Despawn(Node? obj) => PrefabPoolManager.Singleton.DespawnObject(obj, PREFAB_TYPE.MAP);
}
