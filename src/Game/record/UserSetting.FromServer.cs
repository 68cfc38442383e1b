using Wire = vorlat.messages;

namespace ClientCore;

public sealed partial class UserSetting
{
    /// <summary>Takes over the server's copy, except the user id; false when there is none.</summary>
    public bool SetUserData(Wire.UserData? data)
    {
        if (data is null) return false;
        TakeAmounts(data);
        TakeProgress(data);
        TakeGifts(data);
        TakeTasks(data);
        FillLists();
        TellLevelManager();
        return true;
    }

    private void TakeAmounts(Wire.UserData data)
    {
        static string Amount(int value) => StringUtils.IntToBase64String(Math.Max(value, 0));
        userData.stamina = Amount(Math.Min(data.energy, Config?.m_MaxStamina ?? data.energy));
        userData.unlimitedStamina = Amount(data.unlimiteStamina);
        userData.rechargeCount = Amount(data.rechargeCount);
        userData.rechargeTime = data.rechargeTime;
        userData.diamond = Amount(data.diamond);
        userData.silver = Amount(data.silver);
        userData.ticket = Amount(data.tickets);
        userData.battleticket = Amount(data.battleTicket);
        // The copy holds the free ones of the day on which it was made.
        userData.lastGetFreeTicketTime = data.lastSaveTime * 1000L;
    }

    private void TakeProgress(Wire.UserData data)
    {
        userData.level = Math.Max(data.currentLevel, 1);
        userData.battleLevel = Math.Max(data.battleLevel, FirstBattleLevel);
        userData.starAwardID = data.starAwardID;
        userData.continuousFirstFailCount = data.continuousFirstFailCount;
        userData.lockedLevel = [.. data.lockedLevel];
        Copy(data.mapfullstaraward, userData.mapFullStarAward);
        Copy(data.battleBoxAward, userData.battleBoxAward);
        Copy(data.tutorial, userData.tutorial);
        Copy(data.tutorialmap, userData.tutorialMap);

        userData.userName = data.userName ?? "";
        userData.isChangeName = data.isChangeName;
        userData.headWithPetID = data.headWithPetID;
        Copy(data.obtainAvatarID, userData.obtainAvatarID);
        userData.firstLoginTime = data.firstLoginTime;
        userData.lastLoginTime = data.lastLoginTime;
        userData.rewardBindAccountAward = data.rewardBindAccountAward;
        userData.lastShowBindAccountTime = data.lastShowBindAccountTime;
        userData.lastShowChangeNameTime = data.lastShowChangeNameTime;
        Copy(data.awardedVersion.Distinct(), userData.awardedVersion);

        userData.sendTimes = data.sendTimes;
        userData.lastSendTime = data.lastSendTime;
        userData.rewardTimes = data.rewardTimes;
        userData.lastRewardTime = data.lastRewardTime;
        userData.homelandLevel = data.homelandLevel;
        userData.lastCollectTime = data.lastCollectTime;
        userData.collectTimes = data.collectTimes;
        userData.lastPetLikeAwardTime = data.lastPetLikeAwardTime;
        userData.lastfeedOtherPetTime = data.lastFeedFriendTime;
        userData.manualToDecot = data.manualToDecot;
        userData.isDecorateDressed = data.isDecorateDressed;
        Copy(data.lastShareTime, userData.lastshareTime);
    }

    private void TakeGifts(Wire.UserData data)
    {
        Copy(data.gift.Select(gift => gift.giftID), userData.giftID);
        Copy(data.gift.Select(gift => gift.giftCount), userData.giftCount);
        userData.giftLimitTimeNumber = data.giftTimeLimitNumber;
        userData.giftLimitTimeID = data.giftLimitTimeID;
        userData.giftDiamondLimitTimeIsLook = data.giftDiamondLimitTimeIsLook;
        userData.giftTempID = data.giftTempID;
        Copy(data.eventIsLook, userData.eventIsLook);
        Copy(data.giftIsBuy, userData.giftIsBuy);
        Copy(data.giftIsLook, userData.giftIsLook);
        Copy(data.giftBuyCount, userData.giftBuyCount);
        Copy(data.giftLastSaveTime, userData.giftLastSaveTime);
        userData.giftWinOpenLastCheckTime.Clear();
        Copy(data.isX9GiftBuyCount, userData.isX9GiftBuyCount);
    }

    private void TakeTasks(Wire.UserData data)
    {
        userData.signQuantity = data.signQuantity;
        userData.signTime = data.signTime;
        userData.signID = data.signID;
        userData.sevenDaySignDay = data.sevenDaySignDay;
        userData.sevenDaySignTime = data.sevenDaySignTime;
        userData.sevenDayVersion = data.sevenDayVersion;
        userData.rouletteFreeCount = data.rouletteFreeCount;
        userData.rouletteLastSaveTime = data.rouletteLastSaveTime;
        userData.taskToAchievement = data.taskToAchievement;
        userData.everyDayTaskResetTime = data.everyDayTaskResetTime;
        userData.everyDayTaskCoolDownTime = data.everyDayTaskCoolDownTime;
        userData.everyDayTaskCount = data.everyDayTaskCount;
        Copy(data.everyDayTaskChest, userData.everyDayTaskChest);
        Copy(data.everyDayTaskID, userData.everyDayTaskID);
        Copy(data.missionID, userData.newPlayerMissionID);
        Copy(data.missionValue, userData.newPlayerMissionValue);
        Copy(data.missionReceive, userData.newPlayerMissionReceive);
        Copy(data.guideTaskReceive, userData.guideTaskReceive);
        Copy(data.achieveHaveGetAward, userData.achieveHaveGetAward);
        Copy(data.achieveHaveShow, userData.achieveHaveShow);
    }

    private void TellLevelManager()
    {
        LevelManager manager = LevelManager.Singleton;
        manager.m_CurLevel = userData.level;
        manager.m_CurTipLevel = LevelUnlockManager.Singleton.GetPlace(userData.level);
        manager.m_CurBattleTipLevel = userData.battleLevel;
    }

    private static void Copy<T>(IEnumerable<T> from, List<T> to)
    {
        to.Clear();
        to.AddRange(from);
    }
}
