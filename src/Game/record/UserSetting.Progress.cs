namespace ClientCore;

public sealed partial class UserSetting
{
    private const int X9GiftCount = 9, ShareKinds = 3;
    private const int EventTabs = (int)E_EVENT_UI_SELECT_TYPE.COUNT;
    private const int GiftPacks = (int)GIFT_TYPE.COUNT;

    /// <summary>The level reached on the map, within the levels that exist.</summary>
    public int level
    {
        get => Math.Min(LevelManager.Singleton.getMaxLevel(), _userData.level);
        set
        {
            _userData.level = value;
            GameStats.levelup(value);
        }
    }

    /// <summary>After a level that was won the next one is open, whatever a damaged record says.</summary>
    public void CatchUp()
    {
        while (GameRecord.Levels.getStar(_userData.level) > 0) _userData.level++;
    }

    /// <summary>The level reached, even when this version of the game does not have it.</summary>
    public int recordLevel => _userData.level;

    /// <summary>The level reached on the battle map, within the levels that exist.</summary>
    public int battleLevel
    {
        get => Math.Min(LevelManager.Singleton.getMaxBattleLevel(), _userData.battleLevel);
        set => _userData.battleLevel = value;
    }

    /// <summary>Stamina gifts sent to friends today.</summary>
    public int sendTimes
    {
        get => CountOfToday(_userData.sendTimes, _userData.lastSendTime);
        set => CountToday(ref _userData.sendTimes, value, ref _userData.lastSendTime);
    }

    public int lastSendTime => _userData.lastSendTime;

    /// <summary>Stamina gifts received from friends today.</summary>
    public int rewardTimes
    {
        get => CountOfToday(_userData.rewardTimes, _userData.lastRewardTime);
        set => CountToday(ref _userData.rewardTimes, value, ref _userData.lastRewardTime);
    }

    public int lastRewardTime => _userData.lastRewardTime;

    public int homelandLevel { get => _userData.homelandLevel; set => SetAndSave(ref _userData.homelandLevel, value); }

    /// <summary>Date of the last collection in the homeland.</summary>
    public int lastCollectTime
    {
        get => _userData.lastCollectTime;
        set => SetAndSave(ref _userData.lastCollectTime, value);
    }

    /// <summary>Collections in the homeland on that date.</summary>
    public int collectTimes { get => _userData.collectTimes; set => SetAndSave(ref _userData.collectTimes, value); }

    public List<int> eventIsLook => _userData.eventIsLook;
    public List<long> eventIsLookTime => _userData.eventIsLookTime;
    public List<int> giftIsBuy => _userData.giftIsBuy;
    public List<int> giftIsLook => _userData.giftIsLook;
    public List<int> giftBuyCount => _userData.giftBuyCount;
    public List<long> giftLastSaveTime => _userData.giftLastSaveTime;
    public List<long> giftWinOpenLastCheckTime => _userData.giftWinOpenLastCheckTime;
    public List<int> isX9GiftBuyCount => _userData.isX9GiftBuyCount;

    /// <summary>How many achievements have been reached whose award is still to be taken.</summary>
    public int canShowAchieveNum => achieveHaveShow.Count(IsAwardWaiting);

    // A follower takes the place of the achievement before it, so that one award at a time waits in each row.
    private bool IsAwardWaiting(int id)
    {
        if (achieveHaveGetAward.Contains(id)) return false;
        return TableDB.Singleton.AchievementTable.Find(id) is { } row && !achieveHaveShow.Contains(row.m_NextID);
    }

    private static int CountOfToday(int count, int lastTime) => SystemTime.Singleton.IsDayOver(lastTime * 1000L) ? 0 : count;

    private static void CountToday(ref int count, int value, ref int lastTime) =>
        (count, lastTime) = (value, Math.Max(lastTime, SystemTime.Singleton.ServerTimeSecond));

    // One entry for each tab of the events window, each gift pack and each way to share, whatever the stored lists hold.
    private void FillLists()
    {
        Fill(_userData.eventIsLook, EventTabs, 0);
        Fill(_userData.eventIsLookTime, EventTabs, 0);
        Fill(_userData.giftIsBuy, GiftPacks, -1);
        Fill(_userData.giftIsLook, GiftPacks, 0);
        Fill(_userData.giftBuyCount, GiftPacks, 0);
        Fill(_userData.giftLastSaveTime, GiftPacks, 0);
        Fill(_userData.giftWinOpenLastCheckTime, GiftPacks, 0);
        if (_userData.isX9GiftBuyCount.Count != X9GiftCount) _userData.isX9GiftBuyCount.Clear();
        Fill(_userData.isX9GiftBuyCount, X9GiftCount, 0);
        Fill(_userData.lastshareTime, ShareKinds, 0);
    }

    private static void Fill<T>(List<T> list, int count, T value)
    {
        while (list.Count < count) list.Add(value);
    }

    private static void SetAndSave(ref int field, int value)
    {
        field = value;
        GameRecord.Singleton.SaveUser(true);
    }
}
