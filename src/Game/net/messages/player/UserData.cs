/*
 * Maps the user record to numbered fields, which is all that a message needs to be written and
 * read. Apart from the required id, a field is left out while it holds its default, and a reader
 * starts from a new object with the same defaults, so absent fields come back unchanged. The
 * defaults are therefore part of the format: altering one here changes what records without that
 * field mean. Field numbers must stay unique and keep their meaning, whereas the order of the
 * properties carries none.
 */
namespace vorlat.messages;

/// <summary>The user part of the player record.</summary>
public sealed class UserData : Message
{
    /// <summary>
    /// Required, so it is written even when it is 0.
    /// </summary>
    [Required(1)] public long userId { get; set; }
    [Field(2)] public string userName { get; set; } = "";
    [Field(3)] public int lastLoginTime { get; set; }
    [Field(4)] public int lastSaveTime { get; set; }
    /// <summary>
    /// Level 1 is left out and read back as 1 from the initializer, while a 0 differs from the
    /// default and is written.
    /// </summary>
    [Field(5)] public int currentLevel { get; set; } = 1;
    [Field(6)] public int energy { get; set; }
    [Field(7)] public int levelStars { get; set; }
    [Field(8)] public int signQuantity { get; set; }
    [Field(9)] public int signTime { get; set; }
    /// <summary>
    /// The default is 9, so 9 is the value that is not sent; 0 is sent like any other number.
    /// </summary>
    [Field(10)] public int headWithPetID { get; set; } = 9;
    [Field(11)] public int sendTimes { get; set; }
    [Field(12)] public int lastSendTime { get; set; }
    [Field(13)] public int rewardTimes { get; set; }
    [Field(14)] public int lastRewardTime { get; set; }
    [Field(15)] public int homelandLevel { get; set; } = 1;
    [Field(16)] public int lastCollectTime { get; set; }
    [Field(17)] public int collectTimes { get; set; }
    /// <summary>
    /// An empty list is the default, so a record can't tell a list that was emptied from one that
    /// was never filled. The property has no setter, so content is added to the existing list.
    /// </summary>
    [Field(18)] public List<int> lockedLevel { get; } = [];
    [Field(19)] public int starAwardID { get; set; }
    [Field(20)] public int diamond { get; set; }
    [Field(21)] public int silver { get; set; }
    [Field(22)] public List<int> missionID { get; } = [];
    [Field(23)] public List<int> missionValue { get; } = [];
    [Field(24)] public List<int> missionReceive { get; } = [];
    [Field(25)] public List<GiftData> gift { get; } = [];
    [Field(26)] public int unlimiteStamina { get; set; }
    [Field(27)] public List<int> mapfullstaraward { get; } = [];
    [Field(28)] public List<int> tutorial { get; } = [];
    [Field(29)] public List<int> tutorialmap { get; } = [];
    [Field(30)] public long sevenDaySignStart { get; set; }
    [Field(31)] public long sevenDaySignLast { get; set; }
    [Field(32)] public List<int> giftIsBuy { get; } = [];
    [Field(33)] public List<long> giftLastSaveTime { get; } = [];
    [Field(34)] public int giftTimeLimitNumber { get; set; }
    [Field(35)] public int giftStaminaIsLook { get; set; }
    [Field(36)] public int giftLimitTimeIsLook { get; set; }
    /// <summary>
    /// Here -1 is the value left out, so 0 is written and arrives as a real 0.
    /// </summary>
    [Field(37)] public int pid { get; set; } = -1;
    [Field(38)] public int rechargeCount { get; set; }
    [Field(39)] public int rechargeTime { get; set; }
    [Field(40)] public int taskToAchievement { get; set; }
    /// <summary>
    /// A record without this field reads as 1234567, not 0.
    /// </summary>
    [Field(41)] public long firstLoginTime { get; set; } = 1234567;
    [Field(42)] public List<long> guideTaskReceive { get; } = [];
    [Field(43)] public List<int> achieveHaveGetAward { get; } = [];
    [Field(44)] public List<int> achieveHaveShow { get; } = [];
    [Field(45)] public int giftLimitTimeID { get; set; }
    [Field(46)] public int giftItemsIsLook { get; set; }
    [Field(47)] public int giftFeedbackIsLook { get; set; }
    [Field(48)] public int isSevenDaySignNew { get; set; }
    [Field(49)] public List<int> lastShareTime { get; } = [];
    [Field(50)] public List<int> eventIsLook { get; } = [];
    [Field(51)] public int manualToDecot { get; set; }
    [Field(52)] public long rouletteLastSaveTime { get; set; }
    [Field(53)] public int giftDiamondLimitTimeIsLook { get; set; }
    [Field(54)] public long accountid { get; set; }
    [Field(55)] public int likeCount { get; set; }
    [Field(56)] public int lastlikeTime { get; set; }
    [Field(57)] public int chestCount { get; set; }
    [Field(58)] public int lastChestTime { get; set; }
    [Field(59)] public List<string> awardedVersion { get; } = [];
    [Field(60)] public int tickets { get; set; }
    [Field(61)] public long lastFeedFriendTime { get; set; }
    [Field(62)] public long lastPetLikeAwardTime { get; set; }
    [Field(63)] public List<long> haveFeedOtherPetUserID { get; } = [];
    [Field(64)] public int continuousFirstFailCount { get; set; }
    [Field(65)] public int rewardBindAccountAward { get; set; }
    [Field(66)] public int lastShowBindAccountTime { get; set; }
    [Field(67)] public int rouletteFreeCount { get; set; }
    /// <summary>
    /// The numbers jump from 67 to 72. A field that arrives as 68 to 71 is not one of this
    /// message's own, so it is kept in Unknown and written back. Giving one of those numbers to a
    /// new property would make it read such data as its own.
    /// </summary>
    [Field(72)] public int giftTempID { get; set; }
    [Field(73)] public List<int> giftBuyCount { get; } = [];
    [Field(74)] public int battleLevel { get; set; }
    [Field(75)] public int signID { get; set; }
    [Field(76)] public int sevenDaySignDay { get; set; }
    [Field(77)] public long sevenDaySignTime { get; set; }
    [Field(78)] public int isChangeName { get; set; }
    [Field(79)] public long everyDayTaskResetTime { get; set; }
    [Field(80)] public long everyDayTaskCoolDownTime { get; set; }
    [Field(81)] public List<int> everyDayTaskID { get; } = [];
    [Field(82)] public int everyDayTaskCount { get; set; }
    [Field(83)] public List<int> everyDayTaskChest { get; } = [];
    [Field(84)] public List<int> isX9GiftBuyCount { get; } = [];
    [Field(85)] public int lastShowChangeNameTime { get; set; }
    [Field(86)] public List<int> obtainAvatarID { get; } = [];
    [Field(87)] public int battleTicket { get; set; }
    [Field(88)] public List<int> battleBoxAward { get; } = [];
    [Field(89)] public int sevenDayVersion { get; set; }
    [Field(90)] public List<int> giftIsLook { get; } = [];
    /// <summary>
    /// The highest number in use is 91; a new property needs one that no other property of this
    /// message has.
    /// </summary>
    [Field(91)] public int isDecorateDressed { get; set; }
}

/// <summary>How often one gift pack of the shop was bought.</summary>
public sealed class GiftData : Message
{
    /// <summary>
    /// Numbers count within their own message, so 1 and 2 here don't clash with those of UserData.
    /// A count of 0 is left out and reads back as 0.
    /// </summary>
    [Field(1)] public int giftID { get; set; }
    [Field(2)] public int giftCount { get; set; }
}
