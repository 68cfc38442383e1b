namespace ClientCore;

public sealed partial class UserSetting
{
    private const int X9GiftCount = 9, ShareKinds = 3;
    private const int EventTabs = (int)E_EVENT_UI_SELECT_TYPE.COUNT;
    private const int GiftPacks = (int)GIFT_TYPE.COUNT;

    /// <summary>The level reached on the map, within the levels that exist.</summary>
    public int level
    {
        get => Math.Min(LevelManager.Singleton.getMaxLevel(), userData.level);
        set
        {
            userData.level = value;
            GameStats.levelup(value);
        }
    }

    /// <summary>After a level that was won the next one is open, whatever a damaged record says.</summary>
    public void CatchUp()
    {
        while (GameRecord.Levels.getStar(userData.level) > 0) userData.level++;
    }

    /// <summary>The level reached, even when this version of the game does not have it.</summary>
    public int recordLevel => userData.level;

    /// <summary>The level reached on the battle map, within the levels that exist.</summary>
    public int battleLevel
    {
        get => Math.Min(LevelManager.Singleton.getMaxBattleLevel(), userData.battleLevel);
        set => userData.battleLevel = value;
    }

    /// <summary>Stamina gifts sent to friends today.</summary>
    public int sendTimes
    {
        get => CountOfToday(userData.sendTimes, userData.lastSendTime);
        set => CountToday(ref userData.sendTimes, value, ref userData.lastSendTime);
    }

    public int lastSendTime => userData.lastSendTime;

    /// <summary>Stamina gifts received from friends today.</summary>
    public int rewardTimes
    {
        get => CountOfToday(userData.rewardTimes, userData.lastRewardTime);
        set => CountToday(ref userData.rewardTimes, value, ref userData.lastRewardTime);
    }

    public int lastRewardTime => userData.lastRewardTime;

    public int homelandLevel { get => userData.homelandLevel; set => SetAndSave(ref userData.homelandLevel, value); }

    /// <summary>Date of the last collection in the homeland.</summary>
    public int lastCollectTime
    {
        get => userData.lastCollectTime;
        set => SetAndSave(ref userData.lastCollectTime, value);
    }

    /// <summary>Collections in the homeland on that date.</summary>
    public int collectTimes { get => userData.collectTimes; set => SetAndSave(ref userData.collectTimes, value); }

    public List<int> eventIsLook => userData.eventIsLook;
    public List<long> eventIsLookTime => userData.eventIsLookTime;
    public List<int> giftIsBuy => userData.giftIsBuy;
    public List<int> giftIsLook => userData.giftIsLook;
    public List<int> giftBuyCount => userData.giftBuyCount;
    public List<long> giftLastSaveTime => userData.giftLastSaveTime;
    public List<long> giftWinOpenLastCheckTime => userData.giftWinOpenLastCheckTime;
    public List<int> isX9GiftBuyCount => userData.isX9GiftBuyCount;

    /// <summary>How many achievements have been reached whose award is still to be taken.</summary>
    public int canShowAchieveNum => achieveHaveShow.Count(IsAwardWaiting);

    // A follower takes the place of the achievement before it, so that one award at a time waits in each row.
    private bool IsAwardWaiting(int id)
    {
        if (achieveHaveGetAward.Contains(id)) return false;
        Table<TableAchievement> table = TableDB.Singleton.AchievementTable;
        return !table.ContainsRow(id) || !achieveHaveShow.Contains(table[id].m_NextID);
    }

    private static int CountOfToday(int count, int lastTime) => SystemTime.Singleton.IsDayOver(lastTime * 1000L) ? 0 : count;

    private static void CountToday(ref int count, int value, ref int lastTime) =>
        (count, lastTime) = (value, Math.Max(lastTime, SystemTime.Singleton.ServerTimeSecond));

    // One entry for each tab of the events window, each gift pack and each way to share, whatever the stored lists hold.
    private void FillLists()
    {
        Fill(userData.eventIsLook, EventTabs, 0);
        Fill(userData.eventIsLookTime, EventTabs, 0);
        Fill(userData.giftIsBuy, GiftPacks, -1);
        Fill(userData.giftIsLook, GiftPacks, 0);
        Fill(userData.giftBuyCount, GiftPacks, 0);
        Fill(userData.giftLastSaveTime, GiftPacks, 0);
        Fill(userData.giftWinOpenLastCheckTime, GiftPacks, 0);
        if (userData.isX9GiftBuyCount.Count != X9GiftCount) userData.isX9GiftBuyCount.Clear();
        Fill(userData.isX9GiftBuyCount, X9GiftCount, 0);
        Fill(userData.lastshareTime, ShareKinds, 0);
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
