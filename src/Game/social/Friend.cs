using vorlat.messages;

namespace ClientCore;

/// <summary>The player's friends and whoever may become one; empty until a server sends them.</summary>
public sealed class Friend
{
    /// <summary>The friends, in the order in which the server or the friends window has put them.</summary>
    public List<SCOtherPlayerData> FriendsData { get; set; } = [];

    public List<ApplyData> FriendRecommondData { get; set; } = [];
    public List<ApplyData> X9FriendRecommonData { get; set; } = [];
    public List<ApplyData> FriendSearchData { get; set; } = [];

    /// <summary>When the last list came, in server milliseconds; 0 lets the next question pass.</summary>
    public long LastRequiredFriendTime { private get; set; }

    public long LastRequiredRecommondDataTime { private get; set; }

    /// <summary>Whether it is time to ask the server for the friends again.</summary>
    public bool CanAskFriendData() => Since(LastRequiredFriendTime) > GameConfig.Singleton.AskFriendTime;

    public bool CanAskRecommondData() => Since(LastRequiredRecommondDataTime) > GameConfig.Singleton.AskFriendRecommondTime;

    /// <summary>
    /// Asks for the friends and the number of letters when it is time. The server hears first how far the player has come.
    /// </summary>
    public void AskFriendData()
    {
        if (!ToolsFunctions.IsConnectNet() || !CanAskFriendData()) return;
        GameRecord.Singleton.SaveToServer(null);
        NetworkInterface.Singleton.GetConnection().SendMessage(new CSFriendOperator());
    }

    /// <summary>
    /// Asks players to be friends; they are no longer recommended. The next look at the friends asks the server anew.
    /// </summary>
    public void Apply(List<ApplyData> players)
    {
        var request = new CSFriendApplyOperator { type = E_APPLY_OP_TYPE.ADD };
        request.applyUser.AddRange(players);
        NetworkInterface.Singleton.GetConnection().SendMessage(request);
        FriendRecommondData.RemoveAll(player => players.Exists(asked => asked.userId == player.userId));
        X9FriendRecommonData.RemoveAll(player => players.Exists(asked => asked.userId == player.userId));
        LastRequiredFriendTime = 0;
    }

    /// <summary>Notes the friends in the player's own record.</summary>
    public void Remember()
    {
        long[] friends = [.. FriendsData.Select(friend => friend.userId).Order()];
        if (friends.SequenceEqual(GameRecord.User.friends)) return;
        GameRecord.User.friends = [.. friends];
        GameRecord.Singleton.SaveUser(false);
    }

    /// <summary>The server does not know the player any more: those of his friends who are missing are asked anew.</summary>
    public void AskBack(IEnumerable<long> old)
    {
        List<ApplyData> missing =
            [.. from friend in old where !checkIsFriend(friend) select new ApplyData { userId = friend }];
        if (missing.Count > 0) Apply(missing);
    }

    /// <summary>The friends who have played a level, and the player at the end; not sorted.</summary>
    public List<RankData> GetFriendRankData(int level)
    {
        UserSetting user = GameRecord.User;
        return
        [
            .. from friend in FriendsData
               let result = friend.levelList.Find(entry => entry.level == level)
               where result != null
               select new RankData { id = friend.userId, name = friend.userName, headid = friend.headId, score = result.score },
            new RankData
            {
                id = user.userID,
                name = user.userName,
                headid = user.headWithPetID,
                score = GameRecord.Levels.getScore(level),
            },
        ];
    }

    /// <summary>The friends' homes with their likes; not sorted, and without the player's own.</summary>
    public List<PetLikeRankData> getPetLikeRankData() =>
    [
        .. FriendsData.Select(friend => new PetLikeRankData
        {
            headId = friend.headId,
            id = friend.userId,
            name = friend.userName,
            petCount = friend.petCount,
            score = friend.likeCount,
            robotTableID = friend.robottableID,
        }),
    ];

    public bool checkIsFriend(long userId) => Find(userId) != null;

    /// <summary>A friend whom the server plays: hearts for him stay here.</summary>
    public bool checkIsRobot(long userId) => Find(userId) is { robottableID: not (0 or -1) };

    private SCOtherPlayerData? Find(long userId) => FriendsData.Find(friend => friend.userId == userId);

    private static long Since(long time) => SystemTime.Singleton.ServerTime - time;
}
