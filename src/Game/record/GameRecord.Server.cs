using vorlat.messages;

namespace ClientCore;

public sealed partial class GameRecord
{
    private Timer? _timer;

    // Something was written since the server last got its copy.
    private bool _saveFlag;

    /// <summary>The id of the timer that copies the record to the server; all bits set when there is none.</summary>
    public ulong SaveToServerTimer => _timer?.TimerID ?? ulong.MaxValue;

    /// <summary>How old the copy is that the server holds, as it said at the last login.</summary>
    public int ServerSaveTime { get; set; }

    /// <summary>The second at which the server let this player in; 0 before.</summary>
    public int LoginTime { get; set; }

    /// <summary>Starts the copying from time to time, or takes it up again after the start window stopped it.</summary>
    public void RegisterSaveToServerTimer()
    {
        if (!_isReady) return;
        int spacing = (int)Math.Min(GameConfig.Singleton.SaveRecordTime, int.MaxValue);
        _timer ??= new Timer(SaveToServer, long.MaxValue, spacing, 0);
        TimerManager.Singleton.timerAttach(_timer);
    }

    /// <summary>Sends the server a copy after a choice of the player, who may force it over the server's own.</summary>
    public void SaveToServer(bool bForce) => Send(bForce, SystemTime.Singleton.ServerTime);

    /// <summary>
    /// Sends the server a copy: at once without a timer, else when something changed and the player has been quiet for
    /// a while.
    /// </summary>
    public void SaveToServer(Timer? timer)
    {
        if (timer is null || IsCopyDue()) Send(false, 0);
    }

    /// <summary>
    /// Whether the server's copy of the record has come further than what is here, or as far and was saved later. Beyond the
    /// levels that this version of the game has, nobody is further than others.
    /// </summary>
    public static bool IsBehind(UserData server)
    {
        int level = Math.Min(server.currentLevel, LevelManager.Singleton.getMaxLevel());
        return User.level == level ? LastSaveTime.GetLastSaveTime() < server.lastSaveTime : User.level < level;
    }

    /// <summary>
    /// Replaces the player's records, after keeping a copy of what was stored: by what waits for him on this computer, or by the
    /// server's when that is newer.
    /// </summary>
    public void TakeOver(PlayerData data)
    {
        ForceSave();
        BackUp();
        if (data.userData is not { } user) return;
        if (!TakeBack() || IsBehind(user))
        {
            User.SetUserData(user);
            // Hearts have grown since the copy was made. It holds the free tickets of its day, but does not say on which day
            // parcels were bought: they come anew.
            User.staminaLastTime = User.lastGetFreeTicketTime = user.lastSaveTime * 1000L;
            User.springFestivalGiftLastSaveTime = 0;
            // What is played from now on is newer than this copy, also when that was saved on a date to come.
            LastSaveTime.Parse($"{user.lastSaveTime}");
            Items.SetItemData(data.itemList);
            Levels.SetLevelData(data.levelList, data.unLockLevelData);
            Pets.SetPetData(data.petList);
            Tasks.SetTaskData(data.taskData);
            TakeBackOld(user);
        }
        // The land that the player has reached, and which gates are open, are known only now.
        LevelManager.Singleton.Init();
        // Hearts were full here, and some are missing there.
        Stamina.Singleton.Init();
        AddAll();
    }

    /// <summary>What this computer has lost comes back: stars, and pets.</summary>
    public void TakeLost(PlayerData data)
    {
        if (Levels.isEmpty() && data.userData!.currentLevel > 1)
        {
            Levels.SetLevelData(data.levelList, data.unLockLevelData);
            SaveLevel();
        }
        if (User.userID == data.userData!.userId && Pets.TakeMissing(data.petList)) SavePet();
    }

    /// <summary>Keeps a copy of what the server holds, as if it had been played here; false when that failed.</summary>
    public bool KeepCopy(PlayerData data)
    {
        ISettingInterface?[] own = [.. _records];
        // Others are loaded in their place.
        Array.Clear(_records);
        TakeOver(data);
        User.userID = data.userData?.userId ?? 0;
        ForceSave();
        bool isKept = !PlayerPrefsSystem.Singleton.IsFailing && BackUp();
        // What waited for him here has been taken out for the copy, and goes on waiting.
        if (!isKept) PutAside();
        PlayerPrefsSystem.Singleton.DeletePref(kObtainedKey);
        own.CopyTo(_records, 0);
        // A kill now must not bring back what was given up.
        ForceSave();
        LevelManager.Singleton.Init();
        Stamina.Singleton.Init();
        return isKept;
    }

    /// <summary>The server has told what time it is: nothing in the record may be ahead of that for good.</summary>
    public void ReturnToNow()
    {
        User.ReturnToNow();
        Items.ReturnToNow();
        Add(GAME_RECORD_TYPE.USERSETTING);
        Add(GAME_RECORD_TYPE.ITEMSETTING);
    }

    private bool IsCopyDue()
    {
        int quietSeconds = SystemTime.Singleton.ServerTimeSecond - LastSaveTime.GetLastSaveTime();
        return _saveFlag && _isReady && (quietSeconds < 0 || quietSeconds >= GameConfig.Singleton.SaveRecordTime / 1000);
    }

    // Only a player whom the server knows has a copy there.
    private void Send(bool bForce, long localTime)
    {
        if (User.userID == 0) return;
        NetworkInterface.Singleton.GetConnection().SendMessage(new CSSavePlayerData
        {
            playerData = GetPlayerData(),
            version = Version.GetAppVersion(),
            bForce = bForce,
            localTime = localTime,
        });
        _saveFlag = false;
    }

    private static PlayerData GetPlayerData()
    {
        PlayerData data = new() { userData = User.convertToDBData() };
        data.levelList.AddRange(Levels.convertToDBData());
        data.itemList.AddRange(Items.convertToDBData());
        data.petList.AddRange(Pets.convertToDBData());
        data.taskData.AddRange(Tasks.convertToDBData());
        return data;
    }
}
