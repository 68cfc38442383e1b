/*
 * Fills the guests layer of a land with effects, boss animals and signs, each placed by its table
 * row. SetContent clears the layer first, then passes its rows to addAnim and addFuncUnlockTip.
 * Both end in place, which hangs the node under guests and switches it on.
 */
namespace ClientCore;

// Who and what stands beside the road.
public sealed partial class BigMapItem
{
    private void addAnim(TableLevelBtn row)
    {
        if (row.m_Type != 0) addGuest(row);
        else if (PrefabPoolManager.Singleton.GetMapEffect(row.m_MapID) is { } effect) place(effect, row);
    }

    // The animal of a boss level.
    private void addGuest(TableLevelBtn row)
    {
        // For a guest, m_MapID holds the number of the boss level as text; for an effect it is the
        // key of the effect.
        int level = StringUtils.StringToInt(row.m_MapID), pet = LevelManager.Singleton.GetLevel(level).getBoss();
        if (!Scene.checkIsBossUnlock(level) || TableDB.Singleton.PetTable.Find(pet) is not { } animal) return;
        if (BigMap.Attach(MAP_PREFAB_POOL_TYPE.BigMapRoleItem, guests) is not { } node) return;
        place(node, row);
        var guest = node.Get<BigmapRoleItem>()!;
        guest.Init(row);
        // Init must run before this, since SpawAnimation returns null until the pet's row is set.
        if (guest.SpawAnimation()?.Get<FigureVisual>() is not { } figure) return;
        figure.SetupPose();
        figure.Play(GameRecord.Pets.petDict.ContainsKey(pet) ? BigmapRoleItem.OwnedIdle : BigmapRoleItem.HungryIdle, true);
        _mapParent.m_PetShowDict[figure] = pet;
        _mapParent.GetAnim(_table.m_ID)![animal.m_PrefabName] = node;
        // In a land that opens now the animal appears when the map travels there.
        LevelManager levels = LevelManager.Singleton;
        // Must follow place, which has just switched the node on.
        node.Active = !(levels.isOpenNextMap && TableDB.Singleton.EasyLevelTable[levels.m_CurMapID].m_BossLevel == level);
    }

    // Says what opens behind a later level.
    private void addFuncUnlockTip(TableLevelBtn row)
    {
        // Here m_Type is the last level with the sign: with 20 it shows at level 20 and is gone at
        // 21.
        if (GameRecord.User.level > row.m_Type) return;
        Dictionary<string, Node> known = _mapParent.GetAnim(_table.m_ID)!;
        if (known.GetValueOrDefault(row.m_MapID) is not { Alive: true } sign)
        {
            // Made only when no living sign is known; otherwise the one takeAway parked under the
            // map is used again.
            if (RPrefab.Instantiate(RPrefab.kPreFabUIPath, row.m_MapID, guests) is not { } made) return;
            known[row.m_MapID] = sign = made;
        }
        place(sign, row);
    }

    private void place(Node node, TableLevelBtn row)
    {
        node.SetParent(guests, keepWorld: false);
        node.LocalPosition = new(row.m_AxisX, row.m_AxisY, 0);
        node.Active = true;
    }
}
