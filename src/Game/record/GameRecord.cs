namespace ClientCore;

/// <summary>
/// Everything that the game remembers about the player from run to run: ten records, each stored as one text.
/// </summary>
public sealed partial class GameRecord : TRecord<GameRecord>
{
    public const string kAccountLockKey = "accountLock";
    public const string kSystemSettingKey = "systemSetting";
    public const string kAccountSettingKey = "accountSetting";
    public const string kUserSettingKey = "userSetting";
    public const string kItemSettingKey = "itemSetting";
    public const string kLevelSettingKey = "levelSetting";
    public const string kTaskSettingKey = "taskSetting";
    public const string kPetSettingKey = "petSetting";
    public const string kWeekSettingKey = "weekSetting";
    public const string kSaveTimeKey = "saveTime";

    // What the player has won and not seen yet.
    public const string kObtainedKey = "obtained";
    public const string kObtainedChestKey = "obtainedChest";

    // By GAME_RECORD_TYPE.
    private static readonly string[] Keys =
    [
        kAccountLockKey, kSystemSettingKey, kAccountSettingKey, kUserSettingKey, kItemSettingKey, kLevelSettingKey,
        kTaskSettingKey, kPetSettingKey, kWeekSettingKey, kSaveTimeKey,
    ];

    private readonly ISettingInterface?[] _records = new ISettingInterface?[Keys.Length];
    private bool _isReady;

    private GameRecord()
    {
    }

    /// <summary>Names the ten records.</summary>
    public enum GAME_RECORD_TYPE
    {
        ACCOUNTLOCKSETTING,
        SYSTEMSETTING,
        ACCOUNTSETTING,
        USERSETTING,
        ITEMSETTING,
        LEVELSETTING,
        TASKSETTING,
        PETSETTING,
        WEEKSETTING,
        SAVETIMESETTING,
    }

    // Each record is loaded when it is first asked for, and the same object stays for the run.
    public static AccountLockSetting AccountLock => Get<AccountLockSetting>(GAME_RECORD_TYPE.ACCOUNTLOCKSETTING);
    public static SystemSetting System => Get<SystemSetting>(GAME_RECORD_TYPE.SYSTEMSETTING);
    public static AccountSetting Account => Get<AccountSetting>(GAME_RECORD_TYPE.ACCOUNTSETTING);
    public static UserSetting User => Get<UserSetting>(GAME_RECORD_TYPE.USERSETTING);
    public static ItemSetting Items => Get<ItemSetting>(GAME_RECORD_TYPE.ITEMSETTING);
    public static LevelSetting Levels => Get<LevelSetting>(GAME_RECORD_TYPE.LEVELSETTING);
    public static TaskSetting Tasks => Get<TaskSetting>(GAME_RECORD_TYPE.TASKSETTING);
    public static PetSetting Pets => Get<PetSetting>(GAME_RECORD_TYPE.PETSETTING);
    public static WeekSetting Weeks => Get<WeekSetting>(GAME_RECORD_TYPE.WEEKSETTING);
    public static SaveTimeSetting LastSaveTime => Get<SaveTimeSetting>(GAME_RECORD_TYPE.SAVETIMESETTING);

    /// <summary>Whether the game keeps the player's record in this run; the editor does not.</summary>
    public bool IsInited => _isReady;

    /// <summary>
    /// Loads every record; after a logout it loads them again, except the lock of the account and the device's
    /// settings.
    /// </summary>
    public void Init()
    {
        _isReady = true;
        _ = AccountLock;
        Load<AccountSetting>(GAME_RECORD_TYPE.ACCOUNTSETTING);
        _ = System;
        Load<UserSetting>(GAME_RECORD_TYPE.USERSETTING);
        Load<ItemSetting>(GAME_RECORD_TYPE.ITEMSETTING);
        Load<LevelSetting>(GAME_RECORD_TYPE.LEVELSETTING);
        Load<TaskSetting>(GAME_RECORD_TYPE.TASKSETTING);
        Load<PetSetting>(GAME_RECORD_TYPE.PETSETTING);
        Load<WeekSetting>(GAME_RECORD_TYPE.WEEKSETTING);
        Load<SaveTimeSetting>(GAME_RECORD_TYPE.SAVETIMESETTING);
        if (Found != Store.Condition.Good) Mend();
        if (Account.strNewAccount == "") Account.strNewAccount = User.recordLevel < 2 ? "true" : "false";
    }

    /// <summary>Reads the device's settings again: another copy of the game may have changed them.</summary>
    public void ReadSystem() => Load<SystemSetting>(GAME_RECORD_TYPE.SYSTEMSETTING);

    private static T Get<T>(GAME_RECORD_TYPE type) where T : class, ISettingInterface, new() =>
        Singleton._records[(int)type] as T ?? Singleton.Load<T>(type);

    /// <summary>The worst that has happened to a record when it was loaded.</summary>
    public Store.Condition Found { get; private set; }

    private T Load<T>(GAME_RECORD_TYPE type) where T : class, ISettingInterface, new()
    {
        T record = _records[(int)type] as T ?? new T();
        _records[(int)type] = record;
        Read(type, record, Keys[(int)type]);
        return record;
    }

    // A text that cannot be read is kept under a key of its own, since the next save replaces it. The one before it may
    // still be whole.
    private void Read(GAME_RECORD_TYPE type, ISettingInterface record, string key)
    {
        string text = Load(key);
        if (TryParse(record, text)) return;
        ToolsFunctions.LogError($"{key} cannot be read as a whole and is kept aside");
        string former = PlayerPrefsSystem.Singleton.GetFormerString(key);
        KeepAside(key + ".unreadable", text);
        bool hasFormer = former != "" && TryParse(record, former);
        if (!hasFormer) TryParse(record, text);
        Found = (Store.Condition)Math.Max((int)Found, (int)(hasFormer ? Store.Condition.Older : Store.Condition.Lost));
        Add(type);
    }

    // Stores at once what stood in for damaged texts: the copy that it came from lasts only until the next writing.
    private void Mend()
    {
        User.CatchUp();
        Add(GAME_RECORD_TYPE.USERSETTING);
        WriteQueued();
        PlayerPrefsSystem.Singleton.Save();
    }

    private static bool TryParse(ISettingInterface record, string text)
    {
        try
        {
            if (text == "") record.Clear();
            else record.Parse(text);
            return true;
        }
        catch (Exception error)
        {
            ToolsFunctions.LogException(error);
            return false;
        }
    }

    private void KeepAside(string key, string text)
    {
        string place = key;
        for (int n = 2; Load(place) is { Length: > 0 } kept && kept != text; n++) place = key + n;
        PlayerPrefsSystem.Singleton.SetString(place, text, false);
    }
}
