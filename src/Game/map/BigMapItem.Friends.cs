using vorlat.messages;

namespace ClientCore;

// Beside a level stands a friend who has come as far.
public sealed partial class BigMapItem
{
    private const float Aside = 64;

    // How far the middle of a face stays from that of a star, across or upright, and from that of a button.
    private const float FromStar = 43, FromButton = 50;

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
            face.LocalPosition = beside(new(row.m_AxisX * ratio, row.m_AxisY * ratio, 0), besideRoad(level));
            face.Get<FriendTip>()!.Show(mapParent, friend, opensLeft: row.m_AxisX >= LastToOpenRight);
        }
    }

    // Where the road winds closely, a face steps aside around its button until all stars can be seen.
    private Vector3 beside(Vector3 button, Vector3 aside)
    {
        for (int turn = 0; turn <= 180; turn = turn > 0 ? -turn : 15 - turn)
        {
            Vector3 place = button + Vector3.Transform(aside, Matrix4x4.CreateRotationZ(float.DegreesToRadians(turn)));
            if (buttons.Children.All(near => isClear(near, place))) return place;
        }
        return button + aside;
    }

    private bool isClear(Node near, Vector3 place) => Vector3.Distance(near.LocalPosition, place) >= FromButton
        && near.Get<LevelBtnEffectCtrl>()!.m_StarImage.All(star =>
        {
            Vector3 way = Vector3.Abs(friends.ToLocal(star.Position) - place);
            return Math.Max(way.X, way.Y) >= FromStar;
        });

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
