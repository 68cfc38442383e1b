namespace ClientCore;

/// <summary>What the map is made of; the names are those of the templates.</summary>
public enum MAP_PREFAB_POOL_TYPE
{
    MapLevelButton0,
    MapLevelButton1,
    SmallEffect1,
    SmallEffect2,
    SmallEffect3,
    BigEffect1,
    BigEffect2,
    BigEffect3,
    FriendTip,
    BigMapRoleItem,
    LockAnim,
    BoxAnim,
}
