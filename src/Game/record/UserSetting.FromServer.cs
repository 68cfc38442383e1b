/*
 * Replaces the player's record with the copy that the server holds. SetUserData passes the message
 * through four steps for amounts, progress, gifts and tasks, then pads the lists and hands the
 * levels to LevelManager. The steps write straight to the fields of _userData, because several of
 * the property setters would save, stamp the current time or start the stamina timer. The methods
 * do not queue the record for saving themselves. Fields that are not taken from the message, such
 * as staminaLastTime and orders, keep their local values.
 */
using Wire = vorlat.messages;

namespace ClientCore;

public sealed partial class UserSetting
{
    /// <summary>Takes over the server's copy, except the user id; false when there is none.</summary>
    public bool SetUserData(Wire.UserData? data)
    {
        // Leaves before the first write, so a missing copy changes nothing in the record.
        if (data is null) return false;
        TakeAmounts(data);
        TakeProgress(data);
        TakeGifts(data);
        TakeTasks(data);
        // Has to follow the steps above, since a list from the server can be shorter than the game
        // needs: one share time received gets two zeros added to make three.
        FillLists();
        TellLevelManager();
        return true;
    }

    /// <summary>
    /// Amounts arrive as plain numbers and are kept as currency text; a negative one becomes 0.
    /// </summary>
    private void TakeAmounts(Wire.UserData data)
    {
        static string Amount(int value) => StringUtils.IntToBase64String(Math.Max(value, 0));
        // The upper bound is applied here because the stamina setter is bypassed. With a maximum
        // of 30, 40 becomes 30 and -5 becomes 0; without a Config the value is its own bound, so
        // 40 stays.
        _userData.stamina = Amount(Math.Min(data.energy, Config?.m_MaxStamina ?? data.energy));
        _userData.unlimitedStamina = Amount(data.unlimiteStamina);
        _userData.rechargeCount = Amount(data.rechargeCount);
        _userData.rechargeTime = data.rechargeTime;
        _userData.diamond = Amount(data.diamond);
        _userData.silver = Amount(data.silver);
        _userData.ticket = Amount(data.tickets);
        _userData.battleticket = Amount(data.battleTicket);
    }

    private void TakeProgress(Wire.UserData data)
    {
        // Bounded below but not above: 0 becomes level 1, while a level beyond those that exist is
        // kept and cut by the level property when it is read.
        _userData.level = Math.Max(data.currentLevel, 1);
        _userData.battleLevel = Math.Max(data.battleLevel, FirstBattleLevel);
        _userData.starAwardID = data.starAwardID;
        _userData.continuousFirstFailCount = data.continuousFirstFailCount;
        _userData.lockedLevel = [.. data.lockedLevel];
        Copy(data.mapfullstaraward, _userData.mapFullStarAward);
        Copy(data.battleBoxAward, _userData.battleBoxAward);
        Copy(data.tutorial, _userData.tutorial);
        Copy(data.tutorialmap, _userData.tutorialMap);

        _userData.userName = data.userName ?? "";
        _userData.isChangeName = data.isChangeName;
        _userData.headWithPetID = data.headWithPetID;
        Copy(data.obtainAvatarID, _userData.obtainAvatarID);
        _userData.firstLoginTime = data.firstLoginTime;
        _userData.lastLoginTime = data.lastLoginTime;
        _userData.rewardBindAccountAward = data.rewardBindAccountAward;
        _userData.lastShowBindAccountTime = data.lastShowBindAccountTime;
        _userData.lastShowChangeNameTime = data.lastShowChangeNameTime;
        Copy(data.awardedVersion.Distinct(), _userData.awardedVersion);

        // Count and time go in as a pair. The sendTimes setter would raise lastSendTime to now,
        // which would turn a count of an earlier day into one of today; the same holds for
        // rewardTimes.
        _userData.sendTimes = data.sendTimes;
        _userData.lastSendTime = data.lastSendTime;
        _userData.rewardTimes = data.rewardTimes;
        _userData.lastRewardTime = data.lastRewardTime;
        _userData.homelandLevel = data.homelandLevel;
        _userData.lastCollectTime = data.lastCollectTime;
        _userData.collectTimes = data.collectTimes;
        _userData.lastPetLikeAwardTime = data.lastPetLikeAwardTime;
        _userData.lastfeedOtherPetTime = data.lastFeedFriendTime;
        _userData.manualToDecot = data.manualToDecot;
        _userData.isDecorateDressed = data.isDecorateDressed;
        Copy(data.lastShareTime, _userData.lastshareTime);
    }

    private void TakeGifts(Wire.UserData data)
    {
        // Each gift is split over two lists with matching positions, which AddLists pairs up
        // again.
        Copy(data.gift.Select(gift => gift.giftID), _userData.giftID);
        Copy(data.gift.Select(gift => gift.giftCount), _userData.giftCount);
        _userData.giftLimitTimeNumber = data.giftTimeLimitNumber;
        _userData.giftLimitTimeID = data.giftLimitTimeID;
        _userData.giftDiamondLimitTimeIsLook = data.giftDiamondLimitTimeIsLook;
        _userData.giftTempID = data.giftTempID;
        Copy(data.eventIsLook, _userData.eventIsLook);
        // Packs missing at the end of this list are filled up with -1, not bought; the other gift
        // lists get 0.
        Copy(data.giftIsBuy, _userData.giftIsBuy);
        Copy(data.giftIsLook, _userData.giftIsLook);
        Copy(data.giftBuyCount, _userData.giftBuyCount);
        Copy(data.giftLastSaveTime, _userData.giftLastSaveTime);
        // No check times are taken from the message, so the local ones are dropped and FillLists
        // puts a 0 for each gift pack.
        _userData.giftWinOpenLastCheckTime.Clear();
        // Unless exactly nine counts arrive, FillLists discards them and starts again with nine
        // zeros.
        Copy(data.isX9GiftBuyCount, _userData.isX9GiftBuyCount);
    }

    private void TakeTasks(Wire.UserData data)
    {
        _userData.signQuantity = data.signQuantity;
        _userData.signTime = data.signTime;
        _userData.signID = data.signID;
        _userData.sevenDaySignDay = data.sevenDaySignDay;
        _userData.sevenDaySignTime = data.sevenDaySignTime;
        _userData.sevenDayVersion = data.sevenDayVersion;
        _userData.rouletteFreeCount = data.rouletteFreeCount;
        _userData.rouletteLastSaveTime = data.rouletteLastSaveTime;
        _userData.taskToAchievement = data.taskToAchievement;
        _userData.everyDayTaskResetTime = data.everyDayTaskResetTime;
        _userData.everyDayTaskCoolDownTime = data.everyDayTaskCoolDownTime;
        _userData.everyDayTaskCount = data.everyDayTaskCount;
        Copy(data.everyDayTaskChest, _userData.everyDayTaskChest);
        Copy(data.everyDayTaskID, _userData.everyDayTaskID);
        Copy(data.missionID, _userData.newPlayerMissionID);
        Copy(data.missionValue, _userData.newPlayerMissionValue);
        Copy(data.missionReceive, _userData.newPlayerMissionReceive);
        Copy(data.guideTaskReceive, _userData.guideTaskReceive);
        Copy(data.achieveHaveGetAward, _userData.achieveHaveGetAward);
        Copy(data.achieveHaveShow, _userData.achieveHaveShow);
    }

    /// <summary>
    /// Reads the levels from the record, so it has to run after TakeProgress. The manager gets the
    /// recorded level, not the one that the level property cuts to the existing levels.
    /// </summary>
    private void TellLevelManager()
    {
        LevelManager manager = LevelManager.Singleton;
        manager.m_CurLevel = _userData.level;
        manager.m_CurTipLevel = LevelUnlockManager.Singleton.GetPlace(_userData.level);
        manager.m_CurBattleTipLevel = _userData.battleLevel;
    }

    /// <summary>
    /// Refills the list in place, so whoever holds it sees the new content. The source must not
    /// draw on the target, which is emptied before the source is read.
    /// </summary>
    private static void Copy<T>(IEnumerable<T> from, List<T> to)
    {
        to.Clear();
        to.AddRange(from);
    }
}
