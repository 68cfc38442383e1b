namespace ClientCore;

// What the map shows: the animals of its boss levels and what decorates it.
public sealed partial class PrefabPoolManager
{
    private readonly Dictionary<string, PrefabPool> _animations = [];
    private readonly Dictionary<string, PrefabPool> _mapEffects = [];
    private bool _isMapReady;

    /// <summary>Makes what the map needs, once until the map is left.</summary>
    public void InitMap()
    {
        if (_isMapReady) return;
        _isMapReady = true;
        DecorUtil.DressAll();
        var things = TableDB.Singleton.LevelBtnTable;
        foreach (var area in TableDB.Singleton.BigMapTable.Rows)
            foreach (int id in area.m_OtherAnims.Where(things.ContainsRow))
            {
                if (things[id].m_Type == 0) PoolOf(_mapEffects, RPrefab.kPreFabUIPath, things[id].m_MapID);
                else if (GameRecord.User.level >= area.m_InitLevel) PrepareBoss(StringUtils.StringToInt(things[id].m_MapID));
            }
    }

    /// <summary>The picture of a part of the map.</summary>
    public PictureFrame? GetMapSprite(int mapID) =>
        TableDB.Singleton.BigMapTable.Find(mapID) is { } area ? RTexture.LoadSprite(area.m_Image) : null;

    /// <summary>
    /// A pet in what it wears: in its owner's dress when <paramref name="dressItem"/> comes with it, else in the player's.
    /// </summary>
    public Node? GetAnimation(string name, int[]? dressItem)
    {
        var node = PoolOf(_animations, RPrefab.kPreFabDecroAnimPath, name).Spawn();
        if (node?.Get<FigureVisual>() is not { } figure) return node;
        if (TableDB.Singleton.PetTable.Find(row => row.m_PrefabName == name) is not { } pet) return node;
        DecorUtil.DressAsOwn(figure, pet.m_ID);
        if (dressItem == null) return node;
        DecorUtil.UnloadBossAllDecor(figure, pet.m_ID, null);
        foreach (int item in dressItem)
            if (item > 0) DecorUtil.EquipDecor(figure, pet.m_ID, item, true, true);
        return node;
    }

    public Node? GetMapEffect(string name) => PoolOf(_mapEffects, RPrefab.kPreFabUIPath, name).Spawn();

    public void DesSpawnEffect(Node? obj) => TakeBack(_mapEffects, obj);

    public void DesSpawnAnimation(Node? obj) => TakeBack(_animations, obj);

    /// <summary>Ends the pools of the map.</summary>
    public void ClearMap()
    {
        Clear(_animations);
        Clear(_mapEffects);
        _isMapReady = false;
    }

    private void PrepareBoss(int level)
    {
        int boss = LevelManager.Singleton.GetLevel(level).getBoss();
        if (TableDB.Singleton.PetTable.Find(boss) is { } pet && Scene.checkIsBossUnlock(level))
            PoolOf(_animations, RPrefab.kPreFabDecroAnimPath, pet.m_PrefabName);
    }

    private static PrefabPool PoolOf(Dictionary<string, PrefabPool> pools, string path, string name)
    {
        string key = GetPrefabName(name);
        return pools.TryGetValue(key, out var pool) ? pool : pools[key] = new(path, name, 1, true);
    }

    private static void TakeBack(Dictionary<string, PrefabPool> pools, Node? obj)
    {
        if (!obj.Exists()) return;
        if (pools.TryGetValue(obj.Name, out var pool)) pool.Despawn(obj, bhide: true);
        else obj.Destroy();
    }
}
