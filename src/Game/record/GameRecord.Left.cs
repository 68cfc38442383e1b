using vorlat.messages;

namespace ClientCore;

// Several players share this computer. While one of them is away, his whole record waits beside the one that is played.
public sealed partial class GameRecord
{
    // Older versions kept only two records of whoever had left last, and this mark.
    private const string LeftTimeKey = "left";

    private const string OrdersKey = "orders";

    // Nobody plays with this record: it has neither an account nor a number, and was never saved. The game may have saved it since
    // the last player left; but as long as a guest's record waits, this one is no guest's.
    private static bool IsFree => Account.strAccount == "" && User.userID == 0
        && (LastSaveTime.GetLastSaveTime() == 0 || Singleton.IsAway(""));

    // All that goes and comes with a player.
    private static (GAME_RECORD_TYPE Type, ISettingInterface Record)[] Own =>
    [
        (GAME_RECORD_TYPE.USERSETTING, User), (GAME_RECORD_TYPE.ITEMSETTING, Items), (GAME_RECORD_TYPE.LEVELSETTING, Levels),
        (GAME_RECORD_TYPE.TASKSETTING, Tasks), (GAME_RECORD_TYPE.PETSETTING, Pets), (GAME_RECORD_TYPE.WEEKSETTING, Weeks),
        (GAME_RECORD_TYPE.SAVETIMESETTING, LastSaveTime),
    ];

    /// <summary>
    /// Lets a player of this computer go on: the one of an account, or the guest. Whoever has played until now finds everything
    /// again when he comes back.
    /// </summary>
    public void ChangePlayer(string account)
    {
        if (!IsFree)
        {
            if (account == Account.strAccount) return;
            Forget(comesBack: true);
        }
        else BackUp();
        Account.strAccount = account;
        SaveAccount();
        if (TakeBack()) Meet();
    }

    /// <summary>
    /// Somebody comes in. When he is new here, his first week begins now, however long ago the last player has left.
    /// </summary>
    public void Welcome()
    {
        if (!IsFree) return;
        User.firstLoginTime = SystemTime.Singleton.ServerTime;
        SaveUser(false);
    }

    // Keeps the record until its player comes back.
    private void PutAside()
    {
        if (IsFree) return;
        string account = Account.strAccount;
        PlayerPrefsSystem prefs = PlayerPrefsSystem.Singleton;
        foreach ((GAME_RECORD_TYPE type, ISettingInterface record) in Own) Keep(Keys[(int)type], record.Format());
        Keep(OrdersKey, Platform.Join(Load(KeyOfAway(account, OrdersKey)), Platform.Orders));
        Keep(kObtainedKey, $"{prefs.GetInt(kObtainedKey, -1)}");
        Keep(kObtainedChestKey, $"{prefs.GetInt(kObtainedChestKey, 0)}");
        Platform.Orders = "";

        void Keep(string key, string text) => prefs.SetString(KeyOfAway(account, key), text, false);
    }

    /// <summary>
    /// The guest's grove is that of an account now. One that waited for the account, and of which the server knows nothing any
    /// more, waits for the next guest.
    /// </summary>
    public void Bind(string account)
    {
        Account.strAccount = account;
        SaveAccount();
        if (!IsAway(account)) return;
        string[] keys = [.. Own.Select(own => Keys[(int)own.Type]), OrdersKey, kObtainedKey, kObtainedChestKey];
        foreach (string key in keys)
            PlayerPrefsSystem.Singleton.SetString(KeyOfAway("", key), TakeAway(account, key), false);
    }

    /// <summary>Begins an empty record. What belongs to the device stays.</summary>
    /// <param name="comesBack">The player finds his again: it waits for him here. Otherwise a copy of the store is kept.</param>
    public void Forget(bool comesBack)
    {
        // What was picked in a level that was left counts for whoever picked it.
        Task.Singleton.onLevelFinish();
        TickSaveRecord();
        // From here on nothing is written until all is done: a kill leaves the record in one place.
        if (comesBack) PutAside();
        else BackUp();
        // Who likes it quiet still does.
        string device = System.Format();
        Empty(clearAccount: true);
        System.Parse(device);
        ForceSave();
        Init();
        SaveAccount();
        Meet();
    }

    // What the game remembers of a player outside of his record.
    private static void Meet()
    {
        LevelManager.Singleton.Init();
        // He has not come from a level.
        LevelManager.Singleton.m_CurLevelStar = -1;
        Stamina.Singleton.StartOver();
        Task.Singleton.StartOver();
        Scene.Singleton.ForgetFriends();
        WeekMatch.Forget();
        DecorUtil.DressAll();
        // The portrait from the chat is that of whoever has played until now.
        FileUtils.FileDelete(SDK.strTalvoFile);
    }

    // The player of the account that is known now goes on where he was; false when nothing waits for him.
    private bool TakeBack()
    {
        PlayerPrefsSystem prefs = PlayerPrefsSystem.Singleton;
        string account = Account.strAccount;
        if (!IsAway(account)) return false;
        foreach ((GAME_RECORD_TYPE type, ISettingInterface record) in Own)
        {
            string key = Keys[(int)type];
            Read(type, record, KeyOfAway(account, key));
            TakeAway(account, key);
        }
        Platform.Orders = Platform.Join(Platform.Orders, TakeAway(account, OrdersKey));
        prefs.SetInt(kObtainedKey, StringUtils.StringToInt(TakeAway(account, kObtainedKey)), false);
        prefs.SetInt(kObtainedChestKey, StringUtils.StringToInt(TakeAway(account, kObtainedChestKey)), false);
        AddAll();
        // Without its time the record would look older than any copy that the server holds.
        Add(GAME_RECORD_TYPE.SAVETIMESETTING);
        return true;
    }

    /// <summary>Whether a player of this computer finds here what he has left.</summary>
    public bool IsAway(string account) => Load(KeyOfAway(account, kUserSettingKey)) != "";

    private string TakeAway(string account, string key)
    {
        string place = KeyOfAway(account, key), text = Load(place);
        PlayerPrefsSystem.Singleton.DeletePref(place);
        return text;
    }

    // Whoever has played elsewhere meanwhile goes on with what he has there.
    private void TakeBackOld(UserData user)
    {
        if (Load(LeftTimeKey) != $"{user.userId} {user.lastSaveTime}") return;
        TryParse(Weeks, Load($"{LeftTimeKey}.{kWeekSettingKey}"));
        bool isWhole = Load($"{LeftTimeKey}.{kUserSettingKey}") is { Length: > 0 } left && TryParse(User, left);
        if (!isWhole) User.SetUserData(user);
        User.lastLoginTime = user.lastLoginTime;
        PlayerPrefsSystem.Singleton.DeletePref(LeftTimeKey);
    }

    private static string KeyOfAway(string account, string key) => $"away.{account}.{key}";
}
