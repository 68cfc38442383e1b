namespace ClientCore;

/// <summary>The stored form of the device's settings.</summary>
public sealed class SystemData
{
    public bool bMusicToggle = true;
    public bool bEffectMusicToggle = true;
    public bool bNotifyToggle = true;
    public int lastNotifyEnergyTime;
    public int lastNotifyHomelandTime;
    public int lastOnEndTime;
    public bool bEnterBattleMap;
    public int lastShopTime;
    public List<int> comic = [];
    public List<int> stats = [];
}

/// <summary>Settings and one-time marks of this device; they never travel to the server.</summary>
public sealed class SystemSetting : ISettingInterface
{
    private SystemData _systemData = new();

    public bool IsMusicOn() => _systemData.bMusicToggle;

    public void SetMusicToggle(bool bValue)
    {
        _systemData.bMusicToggle = bValue;
        GameRecord.Singleton.SaveSystem();
    }

    public bool IsEffectMusicOn() => _systemData.bEffectMusicToggle;

    public void SetEffectMusicToggle(bool bValue)
    {
        _systemData.bEffectMusicToggle = bValue;
        GameRecord.Singleton.SaveSystem();
    }

    public bool IsNotifyOn() => _systemData.bNotifyToggle;

    public void SetNotifyToggle(bool bValue)
    {
        _systemData.bNotifyToggle = bValue;
        GameRecord.Singleton.SaveSystem();
    }

    /// <summary>Server seconds at which the last planned stamina notification fires.</summary>
    public int GetLastNotifyEnergyTime() => _systemData.lastNotifyEnergyTime;

    public void SaveLastNotifyEnergyTime(int time)
    {
        _systemData.lastNotifyEnergyTime = time;
        GameRecord.Singleton.SaveSystem();
    }

    /// <summary>Server seconds at which the last planned homeland notification fires.</summary>
    public int GetLastNotifyHomelandTime() => _systemData.lastNotifyHomelandTime;

    public void SaveLastHomelandEnergyTime(int time)
    {
        _systemData.lastNotifyHomelandTime = time;
        GameRecord.Singleton.SaveSystem();
    }

    /// <summary>The time stored for the end event of the statistics.</summary>
    public int GetLastOnEndTime() => _systemData.lastOnEndTime;

    public void SaveLastOnEndTime(int time)
    {
        _systemData.lastOnEndTime = time;
        GameRecord.Singleton.SaveSystem();
    }

    /// <summary>Whether the battle map was entered since the start window was last shown.</summary>
    public bool IsEnterBattleMap
    {
        get => _systemData.bEnterBattleMap;
        set
        {
            _systemData.bEnterBattleMap = value;
            GameRecord.Singleton.SaveSystem();
        }
    }

    /// <summary>Server seconds at which the shop was last open.</summary>
    public int LastShopTime
    {
        get => _systemData.lastShopTime;
        set
        {
            _systemData.lastShopTime = value;
            GameRecord.Singleton.SaveSystem();
        }
    }

    /// <summary>The comics already shown. Whoever adds one queues the record.</summary>
    public List<int> Comic
    {
        get => _systemData.comic;
        set
        {
            _systemData.comic = value;
            GameRecord.Singleton.SaveSystem();
        }
    }

    /// <summary>The tutorial steps already reported to the statistics. Whoever adds one queues the record.</summary>
    public List<int> TutorialStats
    {
        get => _systemData.stats;
        set
        {
            _systemData.stats = value;
            GameRecord.Singleton.SaveSystem();
        }
    }

    public void Parse(string s)
    {
        if (RecordText.Read<SystemData>(s) is { } data) _systemData = data;
        else
        {
            Clear();
            GameRecord.Singleton.SaveSystem();
        }
    }

    public string Format() => RecordText.Write(_systemData);

    public void Clear() => _systemData = new();
}
