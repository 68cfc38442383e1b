/*
 * Holds the user record as plain data: numbers, texts and lists, with no methods and no checks of
 * its own. It derives from no base class and gives its properties no field numbers, so it says
 * nothing about how it is written or read. Scalars can be replaced at will, while the lists have
 * no setter and are filled in place. A new object is a usable starting record, because the few
 * values that don't start at zero or empty set their start here.
 */
namespace vorlat.messages;

/// <summary>The server's copy of the user record.</summary>
public sealed class UserData
{
    /// <summary>
    /// Stays 0 until it is assigned; nothing here tells a missing id from a real one.
    /// </summary>
    public long userId { get; set; }
    public string userName { get; set; } = "";
    public int lastLoginTime { get; set; }
    public int lastSaveTime { get; set; }
    /// <summary>
    /// Starts at 1, so a record that was never filled already stands at level 1, not 0.
    /// </summary>
    public int currentLevel { get; set; } = 1;
    public int energy { get; set; }
    public int levelStars { get; set; }
    public int signQuantity { get; set; }
    public int signTime { get; set; }
    /// <summary>
    /// Starts at 9, not 0, so code that tests for 0 will not recognise an untouched record.
    /// </summary>
    public int headWithPetID { get; set; } = 9;
    public int sendTimes { get; set; }
    public int lastSendTime { get; set; }
    public int rewardTimes { get; set; }
    public int lastRewardTime { get; set; }
    public int homelandLevel { get; set; } = 1;
    public int lastCollectTime { get; set; }
    public int collectTimes { get; set; }
    /// <summary>
    /// Without a setter the list object lives as long as the record: to replace its content, clear
    /// it and add the new values. Whoever keeps a reference sees those changes, and readers need no
    /// null check.
    /// </summary>
    public List<int> lockedLevel { get; } = [];
    public int starAwardID { get; set; }
    public int diamond { get; set; }
    public int silver { get; set; }
    public List<int> missionID { get; } = [];
    public List<int> missionValue { get; } = [];
    public List<int> missionReceive { get; } = [];
    public List<GiftData> gift { get; } = [];
    public int unlimiteStamina { get; set; }
    public List<int> mapfullstaraward { get; } = [];
    public List<int> tutorial { get; } = [];
    public List<int> tutorialmap { get; } = [];
    public long sevenDaySignStart { get; set; }
    public long sevenDaySignLast { get; set; }
    public List<int> giftIsBuy { get; } = [];
    public List<long> giftLastSaveTime { get; } = [];
    public int giftTimeLimitNumber { get; set; }
    public int giftStaminaIsLook { get; set; }
    public int giftLimitTimeIsLook { get; set; }
    /// <summary>
    /// Starts at -1, which keeps an unassigned value apart from an assigned 0.
    /// </summary>
    public int pid { get; set; } = -1;
    public int rechargeCount { get; set; }
    public int rechargeTime { get; set; }
    public int taskToAchievement { get; set; }
    /// <summary>
    /// A new record holds 1234567 here, so compare with that number, not with 0, to find a value
    /// that was never assigned.
    /// </summary>
    public long firstLoginTime { get; set; } = 1234567;
    public List<long> guideTaskReceive { get; } = [];
    public List<int> achieveHaveGetAward { get; } = [];
    public List<int> achieveHaveShow { get; } = [];
    public int giftLimitTimeID { get; set; }
    public int giftItemsIsLook { get; set; }
    public int giftFeedbackIsLook { get; set; }
    public int isSevenDaySignNew { get; set; }
    public List<int> lastShareTime { get; } = [];
    public List<int> eventIsLook { get; } = [];
    public int manualToDecot { get; set; }
    public long rouletteLastSaveTime { get; set; }
    public int giftDiamondLimitTimeIsLook { get; set; }
    public long accountid { get; set; }
    public int likeCount { get; set; }
    public int lastlikeTime { get; set; }
    public int chestCount { get; set; }
    public int lastChestTime { get; set; }
    public List<string> awardedVersion { get; } = [];
    public int tickets { get; set; }
    public long lastFeedFriendTime { get; set; }
    public long lastPetLikeAwardTime { get; set; }
    public List<long> haveFeedOtherPetUserID { get; } = [];
    public int continuousFirstFailCount { get; set; }
    public int rewardBindAccountAward { get; set; }
    public int lastShowBindAccountTime { get; set; }
    public int rouletteFreeCount { get; set; }
    public int giftTempID { get; set; }
    public List<int> giftBuyCount { get; } = [];
    public int battleLevel { get; set; }
    public int signID { get; set; }
    public int sevenDaySignDay { get; set; }
    public long sevenDaySignTime { get; set; }
    public int isChangeName { get; set; }
    public long everyDayTaskResetTime { get; set; }
    public long everyDayTaskCoolDownTime { get; set; }
    public List<int> everyDayTaskID { get; } = [];
    public int everyDayTaskCount { get; set; }
    public List<int> everyDayTaskChest { get; } = [];
    public List<int> isX9GiftBuyCount { get; } = [];
    public int lastShowChangeNameTime { get; set; }
    public List<int> obtainAvatarID { get; } = [];
    public int battleTicket { get; set; }
    public List<int> battleBoxAward { get; } = [];
    public int sevenDayVersion { get; set; }
    public List<int> giftIsLook { get; } = [];
    public int isDecorateDressed { get; set; }
}

/// <summary>How often one gift pack of the shop was bought.</summary>
public sealed class GiftData
{
    /// <summary>
    /// Both numbers start at 0, and nothing stops two entries of one list from holding the same id,
    /// so code that adds an entry must look for an existing one itself.
    /// </summary>
    public int giftID { get; set; }
    public int giftCount { get; set; }
}
