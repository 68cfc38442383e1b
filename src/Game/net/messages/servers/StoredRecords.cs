namespace vorlat.messages;

/// <summary>A player whom the server plays.</summary>
public sealed class RobotData : Message
{
    [Required(1)] public long userId { get; set; }
    [Field(2)] public string userName { get; set; } = "";
    [Field(3)] public int headId { get; set; } = 1;
    [Field(4)] public int currentLevel { get; set; }
    [Field(5)] public int levelStars { get; set; }
    [Field(6)] public int homeLevel { get; set; }
    [Field(7)] public List<Level> levelList { get; } = [];
    [Field(8)] public List<Pet> petList { get; } = [];
    [Field(9)] public int likeCount { get; set; }
    [Field(10)] public int tableID { get; set; }
    [Field(11)] public int battleLevel { get; set; }
}

/// <summary>The friend requests that wait for a player.</summary>
public sealed class SCFriendsApplyDatas : Message
{
    [Field(1)] public List<ApplyData> friendsApplyDatas { get; } = [];
}

/// <summary>What a player has sent to his friends and asked of them.</summary>
public sealed class OtherPlayerDBDatas : Message
{
    [Field(1)] public List<OtherPlayerDBData> dbDatas { get; } = [];
}

/// <summary>What a player has sent to one friend and asked of him.</summary>
public sealed class OtherPlayerDBData : Message
{
    [Required(1)] public long userId { get; set; }
    [Field(2)] public bool todayReward { get; set; }
    [Field(3)] public int rewardTime { get; set; }
    [Field(4)] public bool todaySend { get; set; }
    [Field(5)] public int sendTime { get; set; }
}

/// <summary>The ids of a player's mails.</summary>
public sealed class MailIDData : Message
{
    [Field(1)] public List<int> mailID { get; } = [];
}

/// <summary>The purchases of a player.</summary>
public sealed class RechargeRecordUser : Message
{
    [Field(1)] public List<CSAddRechargeRecord> rechargeRecord { get; } = [];
}

/// <summary>The suggestions of a player.</summary>
public sealed class SuggestRecordUser : Message
{
    [Field(1)] public List<CSSubmitSuggest> suggestRecord { get; } = [];
}
