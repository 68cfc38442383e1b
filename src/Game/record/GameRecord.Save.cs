namespace ClientCore;

public sealed partial class GameRecord
{
    // Each record waits here once, however often it changes within a frame.
    private readonly List<GAME_RECORD_TYPE> _queue = [];

    // The windows still have to hear of something.
    private bool _changed;

    /// <summary>Nothing that the player did is still on its way to the disk.</summary>
    public bool IsStored => !_isReady || _queue.Count == 0 && PlayerPrefsSystem.Singleton.IsWritten;

    /// <summary>Open windows hear of it at the end of the frame.</summary>
    public void Changed() => _changed = true;

    public void SaveSystem() => Add(GAME_RECORD_TYPE.SYSTEMSETTING);

    public void SaveAccount() => Add(GAME_RECORD_TYPE.ACCOUNTSETTING);

    /// <summary>Queues the user record, but only while the player is on a map or in a level.</summary>
    public void SaveUser(bool bSaveLastSaveTime)
    {
        if (!IsPlaying) return;
        Add(GAME_RECORD_TYPE.USERSETTING);
        if (bSaveLastSaveTime) Add(GAME_RECORD_TYPE.SAVETIMESETTING);
    }

    public void SaveItem() => AddWithTime(GAME_RECORD_TYPE.ITEMSETTING);

    public void SaveLevel() => AddWithTime(GAME_RECORD_TYPE.LEVELSETTING);

    public void SaveTask() => AddWithTime(GAME_RECORD_TYPE.TASKSETTING);

    public void SavePet() => AddWithTime(GAME_RECORD_TYPE.PETSETTING);

    public void SaveWeek() => AddWithTime(GAME_RECORD_TYPE.WEEKSETTING);

    /// <summary>Writes the lock of the account at once.</summary>
    public void SaveLockAccount()
    {
        Write(GAME_RECORD_TYPE.ACCOUNTLOCKSETTING);
        PlayerPrefsSystem.Singleton.Save();
    }

    /// <summary>Stores what is queued, all in one step, at the end of every frame. The disk follows at once.</summary>
    public void TickSaveRecord()
    {
        if (Clock.RealTime >= _nextLook) FindForgotten();
        WriteQueued();
        PlayerPrefsSystem.Singleton.SaveSoon();
        if (!_changed) return;
        _changed = false;
        UIManager.Singleton.OnRecordChange();
    }

    /// <summary>
    /// Writes everything but the lock of the account, and the time of saving only when it is due. All is on the disk
    /// when this returns.
    /// </summary>
    public void ForceSave()
    {
        AddAll();
        TickSaveRecord();
        PlayerPrefsSystem.Singleton.Save();
    }

    /// <summary>
    /// Gives the player's records their defaults, after keeping a copy of what was stored. The lock of the account
    /// stays.
    /// </summary>
    public void Clear(bool clearAccount)
    {
        TickSaveRecord();
        BackUp();
        Empty(clearAccount);
    }

    private void Empty(bool clearAccount)
    {
        ISettingInterface[] records = [LastSaveTime, System, User, Items, Levels, Tasks, Pets, Weeks];
        foreach (ISettingInterface record in records) record.Clear();
        if (clearAccount) Account.Clear();

        // A cleared record must look older than any other copy, so it goes without a time.
        AddAll();
        _queue.Remove(GAME_RECORD_TYPE.SAVETIMESETTING);
        PlayerPrefsSystem.Singleton.DeletePref(kSaveTimeKey);
        PlayerPrefsSystem.Singleton.DeletePref(kObtainedKey);
    }

    // A copy of an empty record would only push out one that somebody wants back.
    private static bool BackUp() => User.recordLevel <= 1 && Levels.isEmpty() || PlayerPrefsSystem.Singleton.BackUp();

    private void WriteQueued()
    {
        if (_queue.Count == 0) return;
        _saveFlag = true;
        _queue.ForEach(Write);
        _queue.Clear();
    }

    private void AddAll()
    {
        for (var type = GAME_RECORD_TYPE.SYSTEMSETTING; type < GAME_RECORD_TYPE.SAVETIMESETTING; type++) Add(type);
    }

    private void AddWithTime(GAME_RECORD_TYPE type)
    {
        Add(type);
        Add(GAME_RECORD_TYPE.SAVETIMESETTING);
    }

    private void Add(GAME_RECORD_TYPE type)
    {
        _changed = true;
        if (!_queue.Contains(type)) _queue.Add(type);
    }

    private void Write(GAME_RECORD_TYPE type)
    {
        try
        {
            if (_records[(int)type] is not { } record) return;
            string text = record.Format();
            PlayerPrefsSystem.Singleton.SetString(Keys[(int)type], text, false);
            _written[(int)type] = IsPlaying ? text : null;
        }
        catch (Exception error)
        {
            ToolsFunctions.LogException(error);
        }
    }
}
