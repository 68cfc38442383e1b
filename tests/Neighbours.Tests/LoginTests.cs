/*
 * Checks what a login makes of a player's two records, the one on his computer and the copy that
 * the village keeps. Most of the tests change GameRecord, stamp it with LastSaveTime.Format, send
 * it with Save and log in again to see which record goes on. Copy shows the village's side. The
 * further level counts first and the later stamp decides between equal levels, with exceptions for
 * a withdrawn pack and for a player who insists. The other tests deal with locked accounts,
 * binding, signatures and purchases.
 */
namespace NeighboursTests;

public class LoginTests : VillageTest
{
    private static UserSetting User => GameRecord.User;

    [Fact]
    public void A_new_player_has_a_number_three_friends_and_letters()
    {
        Login();
        Assert.True(User.userID > 0);
        Assert.Equal(["Pip", "Nora Wren", "Otto Bunn"],
            Scene.Singleton.FriendsData.FriendsData.Select(friend => friend.userName));
        Assert.InRange(Scene.Singleton.MailsData.mailCount, 1, 5);
        Assert.True(Door!.IsClosed);
    }

    [Fact]
    public void Who_never_heard_the_answer_to_his_login_gets_his_number_with_his_friends()
    {
        // The link is silent during the login, so its answer does not arrive. After that the game
        // only asks for its friends, and the player's number has to come along with them.
        InnerLink.IsSilent = true;
        Login(GameDevice.Singleton.m_Udid);
        Clock.Date += TimeSpan.FromSeconds(6);
        Frames();
        InnerLink.IsSilent = false;
        Scene.Singleton.EnterMap();
        Connection.SendMessage(new CSFriendOperator());
        Frames(20);
        Assert.True(User.userID > 0);
    }

    [Fact]
    public void A_known_player_gets_back_what_his_computer_has_lost_and_keeps_what_is_newer()
    {
        Login();
        (User.level, User.silver) = (12, 500);
        Save();

        // Same level as the copy but stamped later, so the 700 on this computer stay.
        User.silver = 700;
        GameRecord.LastSaveTime.Format();
        Login();
        Assert.Equal((12, 700), (User.level, User.silver));

        (User.level, User.silver) = (2, 0);
        // Level 2 is behind the copy's 12, so the copy comes back with its 500. The record that
        // gives way must be left as a backup file.
        Login();
        Assert.Equal((12, 500), (User.level, User.silver));
        Assert.NotEmpty(Directory.GetFiles(Files.Persistent, "player.json.backup-*"));
    }

    [Fact]
    public void Pets_that_this_computer_has_lost_come_back_and_the_others_stay_as_they_are()
    {
        Login();
        User.level = 12;
        foreach (int pet in (int[])[9, 8, 6]) GameRecord.Pets.obtainPet(pet);
        GameRecord.Pets.setPetOn(9);
        Save();
        // Leaves this computer with pet 8 alone, now at play. After the login pet 8 comes first
        // and 9 and 6 follow from the copy; 9 was at play there, so both 8 and 9 play.
        GameRecord.Pets.Parse("{\"id\":8,\"isPlay\":true}|");
        GameRecord.Singleton.SavePet();
        Frames();
        Login();
        Assert.Equal([8, 9, 6], GameRecord.Pets.petDict.Keys);
        Assert.Equal([8, 9], GameRecord.Pets.curPlayList);
    }

    /// <param name="isLost">This computer has lost the grove meanwhile, and has it from the neighbours.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_was_played_last_counts_also_after_the_clock_was_set_back(bool isLost)
    {
        const long hour = 3_600_000;
        Login();
        // The copy gets a stamp that lies an hour ahead. When the clock goes back, the new record
        // with 700 is stamped at an earlier clock time and must still count as the later one, at
        // the login as well as at the save.
        SystemTime.Singleton.ServerTime += hour;
        User.silver = 500;
        GameRecord.LastSaveTime.Format();
        Save();

        if (isLost)
        {
            // Without its stamp this computer takes the grove from the village, so the stamp from
            // the future comes in with the login instead of being left over here.
            GameRecord.LastSaveTime.Clear();
            Login();
        }
        SystemTime.Singleton.ServerTime -= hour;
        User.silver = 700;
        GameRecord.LastSaveTime.Format();
        Login();
        Assert.Equal(700, User.silver);
        Save();
        Assert.Equal(700, Copy.silver);
    }

    [Fact]
    public void Of_two_groves_that_are_as_far_the_one_that_was_saved_later_goes_on()
    {
        Login();
        (User.level, User.silver) = (12, 500);
        GameRecord.LastSaveTime.Format();
        Save();
        User.silver = 100;
        // Both are at level 12, so the stamp decides: 5 is far earlier than the copy's, and its
        // 500 replace the 100.
        GameRecord.LastSaveTime.Parse("5");
        Login();
        Assert.Equal(500, User.silver);
    }

    [Fact]
    public void Whoever_has_come_further_than_a_pack_that_was_withdrawn_keeps_what_he_earns_since()
    {
        Login();
        int end = TableDB.Singleton.BigMapTable.Rows.Last().LastLevel;
        // The copy is saved five levels beyond the last one in the table, as after a pack with
        // more levels. From here on the game's last level is end.
        User.level = end + 5;
        GameRecord.LastSaveTime.Format();
        Save();
        LevelManager levels = LevelManager.Singleton;
        (levels.m_MaxLevel, GridManager.Instance().level) = (end, levels.GetLevel(30));
        // Two days, because the login in between must not bring the old state back. By level alone
        // the copy at end + 5 would win, and the 100 and then 200 silver would be lost.
        for (int day = 1; day < 3; day++)
        {
            Clock.Date += TimeSpan.FromDays(1);
            User.silver = 100 * day;
            levels.m_CurLevel = 30;
            levels.OnLevelSucessed();
            GameRecord.LastSaveTime.Format();
            Save();
            Assert.Equal(100 * day, Copy.silver);
            Login();
            Assert.Equal((end, 100 * day), (User.level, User.silver));
        }
    }

    [Fact]
    public void A_quiet_minute_is_enough_for_a_copy_while_the_game_goes_on()
    {
        // Set before the timer is registered. The clock then moves 61 seconds, just over a minute,
        // and nobody calls Save, so the copy can only come from the timer.
        GameConfig.Singleton.SaveRecordTime = 60_000;
        Login();
        GameRecord.Singleton.RegisterSaveToServerTimer();
        User.silver = 500;
        Frames();
        Clock.Date += TimeSpan.FromSeconds(61);
        TimerManager.Singleton.TimerListUpdate();
        Frames();
        Assert.Equal(500, Copy.silver);
    }

    /// <param name="saved">When it was saved.</param>
    [Theory]
    [InlineData(3, int.MaxValue)]
    [InlineData(12, 5)]
    public void An_older_record_replaces_the_copy_only_when_the_player_insists(int level, int saved)
    {
        // Case one is level 3 with the latest possible stamp, case two the same level 12 with an
        // early stamp. An ordinary save must leave the copy at (12, 500) both times;
        // SaveToServer(true) overwrites it all the same.
        Login();
        (User.level, User.silver) = (12, 500);
        GameRecord.LastSaveTime.Format();
        Save();
        (User.level, User.silver) = (level, 100);
        GameRecord.LastSaveTime.Parse($"{saved}");
        Save();
        Assert.Equal((12, 500), (Copy.currentLevel, Copy.silver));
        GameRecord.Singleton.SaveToServer(true);
        Frames();
        Assert.Equal((level, 100), (Copy.currentLevel, Copy.silver));
    }

    [Fact]
    public void A_locked_account_stays_out_until_it_is_unlocked()
    {
        Login();
        long id = User.userID;
        Lock(true);
        Login();
        // A locked player is left with the number 0. After unlocking, the village still knows him
        // by his old number.
        Assert.Equal((true, 0L), (GameRecord.AccountLock.bLocked, User.userID));
        Lock(false);
        Login();
        Assert.Equal((false, id), (GameRecord.AccountLock.bLocked, Copy.userId));
    }

    [Fact]
    public void However_often_a_locked_player_knocks_nothing_is_written_and_his_grove_stays()
    {
        string device = GameDevice.Singleton.m_Udid, record = Path.Combine(Files.Persistent, "player.json");
        Login(device);
        User.level = 12;
        GameRecord.Singleton.ForceSave();
        // Locks the game's own device id, not "device" as the Lock helper does.
        Village.Lock(ToolsFunctions.String2Hash(device), true);
        Login(device);
        PlayerPrefsSystem.Singleton.Save();
        string before = File.ReadAllText(record);
        DateTime written = File.GetLastWriteTimeUtc(record);
        // Each knock confirms the message, presses the start button and must end at the message
        // again. Content and write time of the file are both compared, so that writing the same
        // text anew would show as well.
        for (int knocks = 0; knocks < 3; knocks++)
        {
            WMessageBox.Singleton!.OnConfirm();
            BeginGame window = Windows.GetWindow<BeginGame>(UIWindowType.UI_BEGIN_GAME)!;
            Assert.True(window.guestButton.Active);
            window.OnBeginClicked();
            Frames(60);
            Assert.True(WMessageBox.Singleton.activeInHierarchy);
            PlayerPrefsSystem.Singleton.Save();
        }
        Assert.Equal((before, written), (File.ReadAllText(record), File.GetLastWriteTimeUtc(record)));
        // The record lies as text inside the JSON of the file, hence the escaped quotes. Level 12
        // must be in it, or the comparison would only prove that an empty grove stayed empty.
        Assert.Contains("\\\"level\\\":12", before);
    }

    [Fact]
    public void An_account_takes_the_guests_record_over_and_another_one_lets_him_choose()
    {
        string device = GameDevice.Singleton.m_Udid;
        Login(device);
        long guest = User.userID;
        Assert.Equal((E_BIND_ACCOUNT_TYPE.SUCESSED, guest), Bind("mine"));
        // Binding the same account again is harmless and gives the same player.
        Assert.Equal((E_BIND_ACCOUNT_TYPE.SUCESSED, guest), Bind("mine"));

        Login(device);
        // After a new login from the device the account already has a player, so the village asks
        // first and names the account's player. Only a second request with COMFIRE_DEL carries the
        // binding out.
        Assert.Equal((E_BIND_ACCOUNT_TYPE.COMFIRE_DEL, guest), Bind("mine"));
        Login("hers");
        long other = Ask<SCPlayerData>(AccountRequests.Login("hers"), "hers").playerData!.userData!.userId;
        Assert.Equal((E_BIND_ACCOUNT_TYPE.COMFIRE_DEL, other), Bind("hers"));
        Assert.Equal((E_BIND_ACCOUNT_TYPE.SUCESSED, other), Bind("hers", E_BIND_ACCOUNT_TYPE.COMFIRE_DEL));

        (E_BIND_ACCOUNT_TYPE, long) Bind(string account, E_BIND_ACCOUNT_TYPE type = E_BIND_ACCOUNT_TYPE.ASK_BIND)
        {
            SCBindAccount answer = Ask<SCBindAccount>(AccountRequests.Bind(account, type), account);
            return (answer.type, answer.plyaerData!.userData!.userId);
        }
    }

    [Fact]
    public void Nobody_logs_in_or_asks_without_a_signature()
    {
        CSLoginCheckAccount login = AccountRequests.Login("device");
        // The name is changed after the request was made, so the signature no longer fits. The
        // second question comes from somebody who has not logged in at all.
        login.accountName = "another";
        Assert.Equal(E_GAME_STATE.LOGIN_VERIFY_SIGN_FAILED, Ask<SCGameState>(login).status);
        Assert.Equal(E_GAME_STATE.ACCOUNT_FAILED, Ask<SCGameState>(new CSMailOperator()).status);
    }

    [Fact]
    public void A_purchase_of_somebody_who_has_begun_alone_is_told_until_the_neighbours_know_him()
    {
        // Bought before any login, when the village has no player to book it for. After the login
        // getIssueOrder tells it again, and it must be noted exactly once.
        SDK.Singleton.universalBuyCallback(53, "order");
        Frames(20);
        Login();
        SDK.Singleton.getIssueOrder();
        Frames(20);
        Assert.Equal(1, Village.Book.Number("select count(*) from note where kind = 'purchase'"));
    }

    /// <summary>
    /// Each read logs in with a request of its own and takes the record from the answer, so
    /// GameRecord stays as the test has set it.
    /// </summary>
    private UserData Copy => Ask<SCPlayerData>(AccountRequests.Login("device")).playerData!.userData!;

    private static void Save()
    {
        // With null the save does not insist, so an older record leaves the copy alone. Frames
        // lets it reach the village.
        GameRecord.Singleton.SaveToServer(null);
        Frames();
    }

    private void Lock(bool on) => Village.Lock(ToolsFunctions.String2Hash("device"), on);

    [Fact]
    public void Whoever_played_yesterday_was_here_yesterday_however_long_ago_he_logged_in()
    {
        Login();
        // Ten days of saving without a login. The login on the day after must report the last save
        // as the player's last visit, not the login at the start.
        for (int day = 0; day < 10; day++)
        {
            Clock.Date += TimeSpan.FromDays(1);
            GameRecord.LastSaveTime.Format();
            Save();
        }
        int last = GameRecord.LastSaveTime.GetLastSaveTime();
        Clock.Date += TimeSpan.FromDays(1);
        Login();
        Assert.Equal(last, User.lastLoginTime);
    }
}
