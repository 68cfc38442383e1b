namespace vorlat.messages;

/// <summary>The whole friend list.</summary>
public sealed class SCFriendsData : Message
{
    [Field(1)] public List<SCOtherPlayerData> friendDatas { get; } = [];
}

/// <summary>One friend.</summary>
public sealed class SCOtherPlayerData : Message
{
    [Required(1)] public long userId { get; set; }
    [Field(2)] public string userName { get; set; } = "";
    [Field(3)] public int headId { get; set; } = 1;
    [Field(4)] public int currentLevel { get; set; }
    [Field(5)] public int levelStars { get; set; }
    [Field(6)] public int homeLevel { get; set; }
    [Field(7)] public int petCount { get; set; }

    /// <summary>The player has asked this friend for hearts, at <see cref="rewardTime"/>.</summary>
    [Field(8)] public bool todayReward { get; set; }

    [Field(9)] public int rewardTime { get; set; }

    /// <summary>The player has sent this friend hearts, at <see cref="sendTime"/>.</summary>
    [Field(10)] public bool todaySend { get; set; }

    [Field(11)] public int sendTime { get; set; }
    [Field(12)] public List<Level> levelList { get; } = [];

    /// <summary>0 or -1 for a real player; any other value is one whom the server plays.</summary>
    [Field(13)] public int robottableID { get; set; }

    [Field(14)] public int likeCount { get; set; }
}
