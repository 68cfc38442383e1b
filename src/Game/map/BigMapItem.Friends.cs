using vorlat.messages;

namespace ClientCore;

// Beside a level stands a friend who has come as far.
public sealed partial class BigMapItem
{
    private const float Aside = 64, StepTime = 0.4f;

    // How far the middle of a face stays from that of a star, across or upright, of a button, and of the player's own face.
    private const float FromStar = 43, FromButton = 50, FromMarker = 58;

    // How high the player's face is above the foot of his marker.
    private const float MarkerHeight = 60;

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
            if (level < _table.m_InitLevel || level > _table.LastLevel) continue;
            if (BigMap.Attach(MAP_PREFAB_POOL_TYPE.FriendTip, friends) is not { } face) continue;
            face.LocalPosition = beside(level);
            face.Get<FriendTip>()!.Show(_mapParent, friend,
                opensLeft: TableDB.Singleton.LevelBtnTable[level].m_AxisX >= LastToOpenRight);
        }
    }

    /// <summary>The player's marker goes on: a friend who stands there steps aside.</summary>
    public void MakeWay()
    {
        foreach (Node face in friends.Children)
            if (beside(face.Get<FriendTip>()!.Level) is var place && place != face.LocalPosition)
                Tween.MoveLocal(face, place, StepTime, Ease.OutQuad);
    }

    // Above the road. Where it winds closely, a face steps aside around its button, until it covers neither stars nor the player.
    private Vector3 beside(int level)
    {
        TableLevelBtn row = TableDB.Singleton.LevelBtnTable[level];
        Vector3 button = new(row.m_AxisX * ratio, row.m_AxisY * ratio, 0);
        int player = LevelUnlockManager.Singleton.GetPlace(GameRecord.User.level);
        Vector3 marker = button + BigMap.getLevelTipPos(player) + new Vector3(0, MarkerHeight, 0) - BigMap.getLevelBtnPos(level);
        for (int turn = 0; turn <= 180; turn = turn > 0 ? -turn : 15 - turn)
        {
            Vector3 place = button
                + Vector3.Transform(aboveRoad(level), Matrix4x4.CreateRotationZ(float.DegreesToRadians(turn)));
            if (Vector3.Distance(place, marker) >= FromMarker && buttons.Children.All(near => isClear(near, place))) return place;
        }
        return button + Vector3.Normalize(button - marker) * Aside;
    }

    private bool isClear(Node near, Vector3 place) => Vector3.Distance(near.LocalPosition, place) >= FromButton
        && near.Get<LevelBtnEffectCtrl>()!.m_StarImage.All(star =>
        {
            Vector3 way = Vector3.Abs(friends.ToLocal(star.Position) - place);
            return Math.Max(way.X, way.Y) >= FromStar;
        });

    private static Vector3 aboveRoad(int level)
    {
        int next = BigMap.HasButton(level + 1) ? level + 1 : level;
        Vector3 road = BigMap.getLevelBtnPos(next) - BigMap.getLevelBtnPos(Math.Max(1, level - 1));
        return Vector3.Normalize(road.X < 0 ? new(road.Y, -road.X, 0) : new(-road.Y, road.X, 0)) * Aside;
    }
}
