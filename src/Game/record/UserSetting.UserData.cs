namespace ClientCore;

public sealed partial class UserSetting
{
    /// <summary>
    /// The stored form of the user record: the order of the fields is that of the text. Amounts that can be earned or
    /// bought are stored as currency text.
    /// </summary>
    public sealed class UserData
    {
        private const int StartStamina = 25;
        private static readonly string Nothing = StringUtils.IntToBase64String(0);

        public int signQuantity;
        public int signTime;
        public int signID;
        public string stamina = Nothing;
        // Until this server second stamina is unlimited.
        public string unlimitedStamina = Nothing;
        public string rechargeCount = Nothing;
        public int rechargeTime;
        // Server time of the last recovery step, 0 while stamina does not recover.
        public long staminaLastTime = SystemTime.Singleton.ServerTime;
        public int level = 1;
        public int battleLevel = FirstBattleLevel;
        public int headWithPetID;
        public int battleHeadID = 9;
        public long userID;
        public string userName = "";
        public int lastLoginTime;
        public int sendTimes;
        public int lastSendTime;
        public int rewardTimes;
        public int lastRewardTime;
        public int homelandLevel = 1;
        public int lastCollectTime;
        public int collectTimes;
        public int[] lockedLevel = new int[2];
        public int starAwardID;
        public string diamond = Nothing;
        public string silver = Nothing;
        public string ticket = Nothing;
        public string battleticket = Nothing;
        public int sevenDaySignDay;
        public long sevenDaySignTime;
        public int sevenDayVersion;
        public long rouletteLastSaveTime;
        public long afficheLastTime;
        public long springFestivalGiftLastSaveTime;
        public int[] rouletteShowItem = new int[8];
        public int giftLimitTimeNumber;
        public int giftLimitTimeID;
        public int giftDiamondLimitTimeIsLook;
        public int taskToAchievement;
        public int manualToDecot;
        public int isDecorateDressed;
        public int rouletteCount;
        public int rouletteFreeCount;
        public int loseGameCanGiftItems;
        public int giftTempID;
        public int isChangeName;
        public long everyDayTaskResetTime;
        public long everyDayTaskCoolDownTime;
        public int everyDayTaskCount;
        public List<int> everyDayTaskChest = [];
        public List<int> everyDayTaskID = [];
        // Missions of an older form of the record; the tasks take them over.
        public List<int> newPlayerMissionID = [];
        public List<int> newPlayerMissionValue = [];
        public List<int> newPlayerMissionReceive = [];
        // The two belong together by position.
        public List<int> giftID = [];
        public List<int> giftCount = [];
        public List<int> newItemNotShowInBag = [];
        public List<int> newDressNotShowInManual = [];
        public List<int> mapFullStarAward = [];
        public List<int> tutorial = [];
        public List<int> tutorialMap = [];
        // The highest level that was ever entered from the map.
        public int begunLevel;
        // Number, stars and score of a won level whose result is still to be written.
        public int[] wonLevel = [];
        // By E_EVENT_UI_SELECT_TYPE.
        public List<int> eventIsLook = [];
        public List<long> eventIsLookTime = [];
        // By GIFT_TYPE; -1 is not bought.
        public List<int> giftIsBuy = [];
        public List<int> giftBuyCount = [];
        public List<int> giftIsLook = [];
        public List<long> giftLastSaveTime = [];
        public List<long> giftWinOpenLastCheckTime = [];
        public long firstLoginTime = SystemTime.Singleton.ServerTime;
        public List<long> guideTaskReceive = [];
        public List<int> achieveHaveGetAward = [];
        public List<int> achieveHaveShow = [];
        // By DAY_SHARE_TYPE, in server seconds.
        public List<int> lastshareTime = [];
        public long lastPetLikeAwardTime;
        public long lastfeedOtherPetTime;
        public int havaFeedOtherPetCount;
        public long lastLimitDecorRefreshTime;
        public long lastEnterFriendHomeTime;
        public long lastFindHomeBoxAwardTime;
        public List<int> curLimitDecorID = [];
        public int continuousFirstFailCount;
        public List<string> awardedVersion = [];
        public List<string> appStoreVersion = [];
        public int rewardBindAccountAward;
        public int lastShowBindAccountTime;
        public int lastShowChangeNameTime;
        public List<int> obtainAvatarID = [];
        public List<int> isX9GiftBuyCount = [];
        public int levelPlayTime;
        public long lastLevelPlayTime;
        public long lastGetFreeTicketTime;
        public List<int> battleBoxAward = [];
        public int changeNameShowCount;
        public int bindWindowShowCount;
        public List<PaidOrder> orders = [];
        public long lastLikeFoodTime;
        public int lastLikeFoodPet;
        public int lastLikeFoodItem;
        public List<long> friends = [];

        public UserData() : this(StartStamina)
        {
        }

        public UserData(int stamina) => this.stamina = StringUtils.IntToBase64String(stamina);
    }
}
