namespace ClientCore;

/// <summary>Values that are only read and stored. Whoever changes one queues the record.</summary>
public sealed partial class UserSetting
{
    // Profile
    public ref long userID => ref userData.userID;
    public ref string userName => ref userData.userName;
    public ref int isChangeName => ref userData.isChangeName;
    public ref int headWithPetID => ref userData.headWithPetID;
    public ref int battleHeadID => ref userData.battleHeadID;
    public ref List<int> obtainAvatarID => ref userData.obtainAvatarID;
    public ref long firstLoginTime => ref userData.firstLoginTime;
    public ref int lastLoginTime => ref userData.lastLoginTime;
    public ref int rechargeTime => ref userData.rechargeTime;

    // Prompts, versions and news
    public ref int rewardBindAccountAward => ref userData.rewardBindAccountAward;
    public ref int lastShowBindAccountTime => ref userData.lastShowBindAccountTime;
    public ref int bindWindowShowCount => ref userData.bindWindowShowCount;
    public ref int lastShowChangeNameTime => ref userData.lastShowChangeNameTime;
    public ref int changeNameShowCount => ref userData.changeNameShowCount;
    public ref List<string> AwardedVersion => ref userData.awardedVersion;
    public ref List<string> AppStoreVersion => ref userData.appStoreVersion;
    public ref long afficheLastTime => ref userData.afficheLastTime;

    // Levels and tutorial
    public ref int starAwardID => ref userData.starAwardID;
    public ref List<int> mapFullStarAward => ref userData.mapFullStarAward;
    public ref List<int> battleBoxAward => ref userData.battleBoxAward;
    public ref int continuousFirstFailCount => ref userData.continuousFirstFailCount;
    public ref int loseGameCanGiftItems => ref userData.loseGameCanGiftItems;
    public ref List<int> tutorial => ref userData.tutorial;
    public ref List<int> tutorialMap => ref userData.tutorialMap;

    /// <summary>The highest level that was ever entered from the map.</summary>
    public ref int begunLevel => ref userData.begunLevel;

    /// <summary>Number, stars and score of a level that celebrates its end.</summary>
    public ref int[] wonLevel => ref userData.wonLevel;

    // Sign-in and lottery wheel
    public ref int signQuantity => ref userData.signQuantity;
    public ref int signTime => ref userData.signTime;
    public ref int signID => ref userData.signID;
    public ref int sevenDaySignDay => ref userData.sevenDaySignDay;
    public ref long sevenDaySignTime => ref userData.sevenDaySignTime;
    public ref int sevenDayVersion => ref userData.sevenDayVersion;
    public ref int[] rouletteShowItem => ref userData.rouletteShowItem;
    public ref int rouletteCount => ref userData.rouletteCount;
    public ref int rouletteFreeCount => ref userData.rouletteFreeCount;
    public ref long rouletteLastSaveTime => ref userData.rouletteLastSaveTime;

    // Gifts and shop
    public ref List<int> GiftID => ref userData.giftID;
    public ref List<int> GiftCount => ref userData.giftCount;
    public ref int giftLimitTimeNumber => ref userData.giftLimitTimeNumber;
    public ref int giftLimitTimeID => ref userData.giftLimitTimeID;
    public ref int giftDiamondLimitTimeIsLook => ref userData.giftDiamondLimitTimeIsLook;
    public ref int giftTempID => ref userData.giftTempID;
    public ref long springFestivalGiftLastSaveTime => ref userData.springFestivalGiftLastSaveTime;
    public ref List<PaidOrder> orders => ref userData.orders;
    public ref List<int> curLimitDecorID => ref userData.curLimitDecorID;
    public ref long lastLimitDecorRefreshTime => ref userData.lastLimitDecorRefreshTime;

    // Tasks and achievements
    public ref int taskToAchievement => ref userData.taskToAchievement;
    public ref List<int> everyDayTaskID => ref userData.everyDayTaskID;
    public ref int everyDayTaskCount => ref userData.everyDayTaskCount;
    public ref List<int> everyDayTaskChest => ref userData.everyDayTaskChest;
    public ref long everyDayTaskResetTime => ref userData.everyDayTaskResetTime;
    public ref long everyDayTaskCoolDownTime => ref userData.everyDayTaskCoolDownTime;
    public ref List<int> newPlayerMissionID => ref userData.newPlayerMissionID;
    public ref List<int> newPlayerMissionValue => ref userData.newPlayerMissionValue;
    public ref List<int> newPlayerMissionReceive => ref userData.newPlayerMissionReceive;
    public ref List<long> guideTaskReceive => ref userData.guideTaskReceive;
    public ref List<int> achieveHaveShow => ref userData.achieveHaveShow;
    public ref List<int> achieveHaveGetAward => ref userData.achieveHaveGetAward;

    // Bag, dress, homeland and friends
    public ref List<int> newItemNotShowInBag => ref userData.newItemNotShowInBag;
    public ref List<int> newDressNotShowInManual => ref userData.newDressNotShowInManual;
    public ref int manualToDecot => ref userData.manualToDecot;
    public ref int isDecorateDressed => ref userData.isDecorateDressed;
    public ref long lastFindHomeBoxAwardTime => ref userData.lastFindHomeBoxAwardTime;
    public ref long lastLikeFoodTime => ref userData.lastLikeFoodTime;
    public ref int lastLikeFoodPet => ref userData.lastLikeFoodPet;
    public ref int lastLikeFoodItem => ref userData.lastLikeFoodItem;
    public ref long lastPetLikeAwardTime => ref userData.lastPetLikeAwardTime;
    public ref long lastfeedOtherPetTime => ref userData.lastfeedOtherPetTime;
    public ref int havaFeedOtherPetCount => ref userData.havaFeedOtherPetCount;
    public ref long lastEnterFriendHomeTime => ref userData.lastEnterFriendHomeTime;
    public ref List<int> lastShareTime => ref userData.lastshareTime;

    /// <summary>The friends of the last list, for a server that has forgotten them.</summary>
    public ref List<long> friends => ref userData.friends;
}
