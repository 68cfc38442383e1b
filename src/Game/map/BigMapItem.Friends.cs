using vorlat.messages;

namespace ClientCore;

// Beside a level stands a friend who has come as far.
public sealed partial class BigMapItem
{
    private const float Aside = 62;

    // From here on a name would slide out of the screen on the right.
    private const float LastToOpenRight = 500;

    /// <summary>Puts the faces where the friends are now.</summary>
    public void ShowFriends()
    {
        foreach (Node face in friends.Children.ToArray()) MapPrefabPoolManager.Singleton.Despawn(face);
        foreach (SCOtherPlayerData friend in Scene.Singleton.FriendsData.FriendsData.DistinctBy(static friend =>
            friend.currentLevel))
        {
            int level = friend.currentLevel;
            if (level < m_Table.m_InitLevel || level > m_Table.LastLevel) continue;
            if (BigMap.Attach(MAP_PREFAB_POOL_TYPE.FriendTip, friends) is not { } face) continue;
            TableLevelBtn row = TableDB.Singleton.LevelBtnTable[level];
            face.LocalPosition = new Vector3(row.m_AxisX * ratio, row.m_AxisY * ratio, 0) + besideRoad(level);
            face.Get<FriendTip>()!.Show(mapParent, friend, opensLeft: row.m_AxisX >= LastToOpenRight);
        }
    }

    // Above the road, or opposite the player's own marker.
    private static Vector3 besideRoad(int level)
    {
        Vector3 here = BigMap.getLevelBtnPos(level);
        int next = BigMap.HasButton(level + 1) ? level + 1 : level;
        Vector3 road = BigMap.getLevelBtnPos(next) - BigMap.getLevelBtnPos(Math.Max(1, level - 1));
        Vector3 aside = Vector3.Normalize(new(-road.Y, road.X, 0)) * Aside;
        Vector3 taken = level == GameRecord.User.level ? BigMap.getLevelTipPos(level) - here : -Vector3.UnitY;
        return Vector3.Dot(aside, taken) > 0 ? -aside : aside;
    }
}
