/*
 * Builds the message that carries the player's record to the server, the counterpart of
 * SetUserData. Single values are set while the message is created, and AddLists then appends the
 * lists. Most values come straight from _userData, but amounts, levels and daily counters go
 * through their properties, which decode, cut or reset them. Some fields stay on the device, among
 * them staminaLastTime, orders and friends. A field that should survive the round trip has to be
 * added both here and in SetUserData.
 */
using Wire = vorlat.messages;

namespace ClientCore;

public sealed partial class UserSetting
{
    /// <summary>The copy for the server, with levels and daily counters as the game sees them now.</summary>
    public Wire.UserData convertToDBData()
    {
        // Building the copy can change the record: on a new day, reading battleTicket adds the
        // free tickets and queues a save. The cut values go out without being written back: a
        // recorded level 120 in a game with 100 levels is sent as 100, and a sendTimes of
        // yesterday as 0 beside its old lastSendTime. The star total and the save time are sent
        // but not taken back by SetUserData.
        Wire.UserData data = new()
        {
            userId = _userData.userID,
            userName = _userData.userName,
            isChangeName = _userData.isChangeName,
            headWithPetID = _userData.headWithPetID,
            firstLoginTime = _userData.firstLoginTime,
            lastLoginTime = _userData.lastLoginTime,
            lastSaveTime = GameRecord.LastSaveTime.GetLastSaveTime(),
            rewardBindAccountAward = _userData.rewardBindAccountAward,
            lastShowBindAccountTime = _userData.lastShowBindAccountTime,
            lastShowChangeNameTime = _userData.lastShowChangeNameTime,

            currentLevel = level,
            battleLevel = battleLevel,
            levelStars = GameRecord.Levels.m_TotalStarCount,
            starAwardID = _userData.starAwardID,
            continuousFirstFailCount = _userData.continuousFirstFailCount,

            energy = stamina,
            unlimiteStamina = unlimitedStamina,
            diamond = diamond,
            silver = silver,
            tickets = ticket,
            battleTicket = battleTicket,
            rechargeCount = rechargeCount,
            rechargeTime = _userData.rechargeTime,

            sendTimes = sendTimes,
            lastSendTime = _userData.lastSendTime,
            rewardTimes = rewardTimes,
            lastRewardTime = _userData.lastRewardTime,
            lastPetLikeAwardTime = _userData.lastPetLikeAwardTime,
            lastFeedFriendTime = _userData.lastfeedOtherPetTime,
            homelandLevel = _userData.homelandLevel,
            lastCollectTime = _userData.lastCollectTime,
            collectTimes = _userData.collectTimes,
            manualToDecot = _userData.manualToDecot,
            isDecorateDressed = _userData.isDecorateDressed,

            signQuantity = _userData.signQuantity,
            signTime = _userData.signTime,
            signID = _userData.signID,
            sevenDaySignDay = _userData.sevenDaySignDay,
            sevenDaySignTime = _userData.sevenDaySignTime,
            sevenDayVersion = _userData.sevenDayVersion,
            rouletteFreeCount = _userData.rouletteFreeCount,
            rouletteLastSaveTime = _userData.rouletteLastSaveTime,

            giftTimeLimitNumber = _userData.giftLimitTimeNumber,
            giftLimitTimeID = _userData.giftLimitTimeID,
            giftDiamondLimitTimeIsLook = _userData.giftDiamondLimitTimeIsLook,
            giftTempID = _userData.giftTempID,

            taskToAchievement = _userData.taskToAchievement,
            everyDayTaskResetTime = _userData.everyDayTaskResetTime,
            everyDayTaskCoolDownTime = _userData.everyDayTaskCoolDownTime,
            everyDayTaskCount = _userData.everyDayTaskCount,
        };
        // The lists of the message are filled rather than assigned, so this needs the finished
        // object.
        AddLists(data);
        return data;
    }

    /// <summary>
    /// Appends without clearing, so it needs a fresh message; a second call on the same one would
    /// double each list. The entries are copied, and later changes to the record's lists do not
    /// reach the message.
    /// </summary>
    private void AddLists(Wire.UserData data)
    {
        data.mapfullstaraward.AddRange(_userData.mapFullStarAward);
        data.battleBoxAward.AddRange(_userData.battleBoxAward);
        data.tutorial.AddRange(_userData.tutorial);
        data.tutorialmap.AddRange(_userData.tutorialMap);
        data.obtainAvatarID.AddRange(_userData.obtainAvatarID);
        data.awardedVersion.AddRange(_userData.awardedVersion);
        data.lastShareTime.AddRange(_userData.lastshareTime);

        // Joins ids and counts by position. Zip stops at the shorter list, so an id without a
        // count is left out.
        var gifts = _userData.giftID.Zip(_userData.giftCount);
        data.gift.AddRange(gifts.Select(gift => new Wire.GiftData { giftID = gift.First, giftCount = gift.Second }));
        // From here to the nine counts the position is the key, by tab or gift pack, so the order
        // must be kept and no entry skipped. The times in eventIsLookTime and
        // giftWinOpenLastCheckTime are not sent.
        data.eventIsLook.AddRange(_userData.eventIsLook);
        data.giftIsBuy.AddRange(_userData.giftIsBuy);
        data.giftIsLook.AddRange(_userData.giftIsLook);
        data.giftBuyCount.AddRange(_userData.giftBuyCount);
        data.giftLastSaveTime.AddRange(_userData.giftLastSaveTime);
        data.isX9GiftBuyCount.AddRange(_userData.isX9GiftBuyCount);

        data.everyDayTaskID.AddRange(_userData.everyDayTaskID);
        data.everyDayTaskChest.AddRange(_userData.everyDayTaskChest);
        // The mission lists have other names in the message: missionID, missionValue and
        // missionReceive stand for the three newPlayerMission lists.
        data.missionID.AddRange(_userData.newPlayerMissionID);
        data.missionValue.AddRange(_userData.newPlayerMissionValue);
        data.missionReceive.AddRange(_userData.newPlayerMissionReceive);
        data.guideTaskReceive.AddRange(_userData.guideTaskReceive);
        data.achieveHaveGetAward.AddRange(_userData.achieveHaveGetAward);
        data.achieveHaveShow.AddRange(_userData.achieveHaveShow);
    }
}
