/*
 * Gives direct access to fields of the record through properties that return references. An
 * assignment, an increment or a ref argument therefore writes straight into _userData, with no
 * check, no time stamp and no save. For a list the reference is to the field: adding changes the
 * shared list, while assigning puts another list in its place. Values that need a bound, a daily
 * reset or currency text have properties with logic of their own in the other parts of the class.
 * Times come in three units, server milliseconds (long), server seconds (int) and date numbers
 * (int), so compare each one in its own unit.
 */
namespace ClientCore;

// Values that are only read and stored. Whoever changes one queues the record.
public sealed partial class UserSetting
{
    // Profile
    public ref long userID => ref _userData.userID;
    public ref string userName => ref _userData.userName;
    public ref int isChangeName => ref _userData.isChangeName;
    public ref int headWithPetID => ref _userData.headWithPetID;
    /// <summary>
    /// Starts at 9 in a new record and is not exchanged with the server, so SetUserData leaves it
    /// alone.
    /// </summary>
    public ref int battleHeadID => ref _userData.battleHeadID;
    public ref List<int> obtainAvatarID => ref _userData.obtainAvatarID;
    /// <summary>
    /// Server milliseconds, set when a new record is created; lastLoginTime next to it is in
    /// seconds.
    /// </summary>
    public ref long firstLoginTime => ref _userData.firstLoginTime;
    public ref int lastLoginTime => ref _userData.lastLoginTime;
    public ref int rechargeTime => ref _userData.rechargeTime;

    // Prompts, versions and news
    public ref int rewardBindAccountAward => ref _userData.rewardBindAccountAward;
    public ref int lastShowBindAccountTime => ref _userData.lastShowBindAccountTime;
    /// <summary>
    /// Stays on the device, whereas the time of the last prompt goes to the server and back;
    /// changeNameShowCount works the same way.
    /// </summary>
    public ref int bindWindowShowCount => ref _userData.bindWindowShowCount;
    public ref int lastShowChangeNameTime => ref _userData.lastShowChangeNameTime;
    public ref int changeNameShowCount => ref _userData.changeNameShowCount;
    /// <summary>
    /// Holds each version once after a server copy is taken, because repeats are dropped there.
    /// </summary>
    public ref List<string> AwardedVersion => ref _userData.awardedVersion;
    public ref List<string> AppStoreVersion => ref _userData.appStoreVersion;
    public ref long afficheLastTime => ref _userData.afficheLastTime;

    // Levels and tutorial
    public ref int starAwardID => ref _userData.starAwardID;
    public ref List<int> mapFullStarAward => ref _userData.mapFullStarAward;
    public ref List<int> battleBoxAward => ref _userData.battleBoxAward;
    public ref int continuousFirstFailCount => ref _userData.continuousFirstFailCount;
    public ref int loseGameCanGiftItems => ref _userData.loseGameCanGiftItems;
    public ref List<int> tutorial => ref _userData.tutorial;
    public ref List<int> tutorialMap => ref _userData.tutorialMap;

    /// <summary>The highest level that was ever entered from the map.</summary>
    public ref int begunLevel => ref _userData.begunLevel;

    /// <summary>Number, stars and score of a level that celebrates its end.</summary>
    public ref int[] wonLevel => ref _userData.wonLevel;

    // Sign-in and lottery wheel
    public ref int signQuantity => ref _userData.signQuantity;
    /// <summary>
    /// A date number as GetDateInt gives it, while sevenDaySignTime is in milliseconds.
    /// </summary>
    public ref int signTime => ref _userData.signTime;
    public ref int signID => ref _userData.signID;
    public ref int sevenDaySignDay => ref _userData.sevenDaySignDay;
    public ref long sevenDaySignTime => ref _userData.sevenDaySignTime;
    public ref int sevenDayVersion => ref _userData.sevenDayVersion;
    /// <summary>
    /// Eight entries in a new record. Neither these nor rouletteCount are part of the server's
    /// copy.
    /// </summary>
    public ref int[] rouletteShowItem => ref _userData.rouletteShowItem;
    public ref int rouletteCount => ref _userData.rouletteCount;
    public ref int rouletteFreeCount => ref _userData.rouletteFreeCount;
    public ref long rouletteLastSaveTime => ref _userData.rouletteLastSaveTime;

    // Gifts and shop
    public ref List<int> GiftID => ref _userData.giftID;
    /// <summary>
    /// Entry i is the count of the gift at entry i of GiftID, so add and remove in both. With three
    /// ids and two counts, only two gifts would reach the server.
    /// </summary>
    public ref List<int> GiftCount => ref _userData.giftCount;
    public ref int giftLimitTimeNumber => ref _userData.giftLimitTimeNumber;
    public ref int giftLimitTimeID => ref _userData.giftLimitTimeID;
    public ref int giftDiamondLimitTimeIsLook => ref _userData.giftDiamondLimitTimeIsLook;
    public ref int giftTempID => ref _userData.giftTempID;
    public ref long springFestivalGiftLastSaveTime => ref _userData.springFestivalGiftLastSaveTime;
    /// <summary>
    /// Stamped by the battleTicket getter. Setting it to an earlier day makes the next read of
    /// battleTicket add the free tickets again.
    /// </summary>
    public ref long lastGetFreeTicketTime => ref _userData.lastGetFreeTicketTime;
    public ref List<PaidOrder> orders => ref _userData.orders;
    public ref List<int> curLimitDecorID => ref _userData.curLimitDecorID;
    public ref long lastLimitDecorRefreshTime => ref _userData.lastLimitDecorRefreshTime;

    // Tasks and achievements
    public ref int taskToAchievement => ref _userData.taskToAchievement;
    public ref List<int> everyDayTaskID => ref _userData.everyDayTaskID;
    public ref int everyDayTaskCount => ref _userData.everyDayTaskCount;
    public ref List<int> everyDayTaskChest => ref _userData.everyDayTaskChest;
    public ref long everyDayTaskResetTime => ref _userData.everyDayTaskResetTime;
    public ref long everyDayTaskCoolDownTime => ref _userData.everyDayTaskCoolDownTime;
    public ref List<int> newPlayerMissionID => ref _userData.newPlayerMissionID;
    public ref List<int> newPlayerMissionValue => ref _userData.newPlayerMissionValue;
    public ref List<int> newPlayerMissionReceive => ref _userData.newPlayerMissionReceive;
    public ref List<long> guideTaskReceive => ref _userData.guideTaskReceive;
    /// <summary>
    /// An id here counts in canShowAchieveNum until it is also in achieveHaveGetAward or its
    /// follower is here too. If 1 is followed by 2 and both are here without an award taken, 1 no
    /// longer counts.
    /// </summary>
    public ref List<int> achieveHaveShow => ref _userData.achieveHaveShow;
    public ref List<int> achieveHaveGetAward => ref _userData.achieveHaveGetAward;

    // Bag, dress, homeland and friends
    public ref List<int> newItemNotShowInBag => ref _userData.newItemNotShowInBag;
    public ref List<int> newDressNotShowInManual => ref _userData.newDressNotShowInManual;
    public ref int manualToDecot => ref _userData.manualToDecot;
    public ref int isDecorateDressed => ref _userData.isDecorateDressed;
    public ref long lastFindHomeBoxAwardTime => ref _userData.lastFindHomeBoxAwardTime;
    public ref long lastLikeFoodTime => ref _userData.lastLikeFoodTime;
    public ref int lastLikeFoodPet => ref _userData.lastLikeFoodPet;
    public ref int lastLikeFoodItem => ref _userData.lastLikeFoodItem;
    public ref long lastPetLikeAwardTime => ref _userData.lastPetLikeAwardTime;
    /// <summary>
    /// Server milliseconds; the server's copy calls it lastFeedFriendTime. The count below it stays
    /// on the device.
    /// </summary>
    public ref long lastfeedOtherPetTime => ref _userData.lastfeedOtherPetTime;
    public ref int havaFeedOtherPetCount => ref _userData.havaFeedOtherPetCount;
    public ref long lastEnterFriendHomeTime => ref _userData.lastEnterFriendHomeTime;
    /// <summary>
    /// Server seconds, one entry for each way to share. A shorter list assigned here stays short
    /// until FillLists runs.
    /// </summary>
    public ref List<int> lastShareTime => ref _userData.lastshareTime;

    /// <summary>The friends of the last list, for a server that has forgotten them.</summary>
    public ref List<long> friends => ref _userData.friends;
}
