using Wire = vorlat.messages;

namespace ClientCore;

public sealed partial class UserSetting
{
    /// <summary>The copy for the server, with levels and daily counters as the game sees them now.</summary>
    public Wire.UserData convertToDBData()
    {
        Wire.UserData data = new()
        {
            userId = userData.userID,
            userName = userData.userName,
            isChangeName = userData.isChangeName,
            headWithPetID = userData.headWithPetID,
            firstLoginTime = userData.firstLoginTime,
            lastLoginTime = userData.lastLoginTime,
            lastSaveTime = GameRecord.LastSaveTime.GetLastSaveTime(),
            rewardBindAccountAward = userData.rewardBindAccountAward,
            lastShowBindAccountTime = userData.lastShowBindAccountTime,
            lastShowChangeNameTime = userData.lastShowChangeNameTime,

            currentLevel = level,
            battleLevel = battleLevel,
            levelStars = GameRecord.Levels.m_TotalStarCount,
            starAwardID = userData.starAwardID,
            continuousFirstFailCount = userData.continuousFirstFailCount,

            energy = stamina,
            unlimiteStamina = unlimitedStamina,
            diamond = diamond,
            silver = silver,
            tickets = ticket,
            battleTicket = battleTicket,
            rechargeCount = rechargeCount,
            rechargeTime = userData.rechargeTime,

            sendTimes = sendTimes,
            lastSendTime = userData.lastSendTime,
            rewardTimes = rewardTimes,
            lastRewardTime = userData.lastRewardTime,
            lastPetLikeAwardTime = userData.lastPetLikeAwardTime,
            lastFeedFriendTime = userData.lastfeedOtherPetTime,
            homelandLevel = userData.homelandLevel,
            lastCollectTime = userData.lastCollectTime,
            collectTimes = userData.collectTimes,
            manualToDecot = userData.manualToDecot,
            isDecorateDressed = userData.isDecorateDressed,

            signQuantity = userData.signQuantity,
            signTime = userData.signTime,
            signID = userData.signID,
            sevenDaySignDay = userData.sevenDaySignDay,
            sevenDaySignTime = userData.sevenDaySignTime,
            sevenDayVersion = userData.sevenDayVersion,
            rouletteFreeCount = userData.rouletteFreeCount,
            rouletteLastSaveTime = userData.rouletteLastSaveTime,

            giftTimeLimitNumber = userData.giftLimitTimeNumber,
            giftLimitTimeID = userData.giftLimitTimeID,
            giftDiamondLimitTimeIsLook = userData.giftDiamondLimitTimeIsLook,
            giftTempID = userData.giftTempID,

            taskToAchievement = userData.taskToAchievement,
            everyDayTaskResetTime = userData.everyDayTaskResetTime,
            everyDayTaskCoolDownTime = userData.everyDayTaskCoolDownTime,
            everyDayTaskCount = userData.everyDayTaskCount,
        };
        AddLists(data);
        return data;
    }

    private void AddLists(Wire.UserData data)
    {
        data.mapfullstaraward.AddRange(userData.mapFullStarAward);
        data.battleBoxAward.AddRange(userData.battleBoxAward);
        data.tutorial.AddRange(userData.tutorial);
        data.tutorialmap.AddRange(userData.tutorialMap);
        data.obtainAvatarID.AddRange(userData.obtainAvatarID);
        data.awardedVersion.AddRange(userData.awardedVersion);
        data.lastShareTime.AddRange(userData.lastshareTime);

        var gifts = userData.giftID.Zip(userData.giftCount);
        data.gift.AddRange(gifts.Select(gift => new Wire.GiftData { giftID = gift.First, giftCount = gift.Second }));
        data.eventIsLook.AddRange(userData.eventIsLook);
        data.giftIsBuy.AddRange(userData.giftIsBuy);
        data.giftIsLook.AddRange(userData.giftIsLook);
        data.giftBuyCount.AddRange(userData.giftBuyCount);
        data.giftLastSaveTime.AddRange(userData.giftLastSaveTime);
        data.isX9GiftBuyCount.AddRange(userData.isX9GiftBuyCount);

        data.everyDayTaskID.AddRange(userData.everyDayTaskID);
        data.everyDayTaskChest.AddRange(userData.everyDayTaskChest);
        data.missionID.AddRange(userData.newPlayerMissionID);
        data.missionValue.AddRange(userData.newPlayerMissionValue);
        data.missionReceive.AddRange(userData.newPlayerMissionReceive);
        data.guideTaskReceive.AddRange(userData.guideTaskReceive);
        data.achieveHaveGetAward.AddRange(userData.achieveHaveGetAward);
        data.achieveHaveShow.AddRange(userData.achieveHaveShow);
    }
}
