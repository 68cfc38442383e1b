using vorlat.messages;

namespace ClientCore;

/// <summary>The player's friends and whoever may become one; empty until a server sends them.</summary>
public sealed class Friend
{
    /// <summary>The friends, in the order in which the server or the friends window has put them.</summary>
    public List<SCOtherPlayerData> FriendsData
    {
        get;
        set => (field, IsKnown) = (value, true);
    } = [];

    /// <summary>Whether the server has told who they are.</summary>
    public bool IsKnown { get; private set; }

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
    /// <param name="heard">Hears whether an answer came, if it was time.</param>
    public void AskFriendData(Action<bool>? heard = null)
    {
        if (!ToolsFunctions.IsConnectNet() || !CanAskFriendData()) return;
        GameRecord.Singleton.SaveToServer(null);
        NetworkInterface.Singleton.GetConnection().SendMessage(new CSFriendOperator(), heard);
    }

    /// <summary>
    /// Asks players to be friends; they are no longer recommended. The next look at the friends asks the server anew.
    /// </summary>
    /// <param name="done">Says so, when the letters are on their way.</param>
    public void Apply(List<ApplyData> players, Action done)
    {
        List<ApplyData> near = TakeOut(FriendRecommondData), club = TakeOut(X9FriendRecommonData);
        LastRequiredFriendTime = 0;
        Errand.Send(Application(players), done, () =>
        {
            FriendRecommondData.AddRange(near);
            X9FriendRecommonData.AddRange(club);
            ShowAgain();
        });

        List<ApplyData> TakeOut(List<ApplyData> list)
        {
            List<ApplyData> asked = list.FindAll(player => players.Exists(asked => asked.userId == player.userId));
            list.RemoveAll(asked.Contains);
            return asked;
        }
    }

    /// <summary>Something did not get through: every window shows what the player can do again.</summary>
    public static void ShowAgain()
    {
        UIManager windows = UIManager.Singleton;
        windows.OnDateChange(UIWindowType.UI_FRIEND_MAIN, true, [E_FRIEND_DATE_CHANGE_TYPE.COMMON]);
        foreach (string choice in FriendChoicePanel.Windows) windows.OnDateChange(choice);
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
        if (missing.Count > 0) NetworkInterface.Singleton.GetConnection().SendMessage(Application(missing));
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

    private static CSFriendApplyOperator Application(List<ApplyData> players)
    {
        var request = new CSFriendApplyOperator { type = E_APPLY_OP_TYPE.ADD };
        request.applyUser.AddRange(players);
        return request;
    }

    private SCOtherPlayerData? Find(long userId) => FriendsData.Find(friend => friend.userId == userId);

    // A clock that was set back keeps nobody waiting.
    private static long Since(long time) => Math.Abs(SystemTime.Singleton.ServerTime - time);
}
