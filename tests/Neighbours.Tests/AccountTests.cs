/*
 * Moves a player between a guest's grove and an account and checks which grove is in his hands
 * afterwards. The usual path is BindWith, which turns the guest into an account, then
 * PlayerAccount.Leave, then Begin, which presses one of the two buttons of the first window. What
 * these set off goes on in Play, so results are read after it. The state lives in singletons that
 * the constructor prepares, and the neighbours keep their own copy in a database under Folder.
 * Time moves by hand through Clock.Date, while InnerLink.IsSilent and IsAway stand for neighbours
 * who do not answer.
 */
namespace NeighboursTests;

/// <summary>A guest's grove goes into an account, and comes back out of it.</summary>
public class AccountTests : VillageTest
{
    private static UserSetting User => GameRecord.User;
    /// <summary>
    /// Hides the class of the same name inside these tests, which is why that one is written
    /// Host.Device below.
    /// </summary>
    private static string Device => GameDevice.Singleton.m_Udid;

    public AccountTests()
    {
        LayoutReader.Learn(typeof(ClientApp).Assembly);
        World.Begin("Scenes/Always");
        World.Find("Main")!.Destroy();
        World.LoadScene("MainScene");
        Play();
        WindowRoot.current!.InitRoot();
        GameConfig.Singleton.ChannelID = 2;
        SDK.Singleton.initBeforeDownload();
        Play();
    }

    // The server says nothing until nobody waits for it any more.
    private static void WithoutAnswer(Action ask)
    {
        // Silence comes before the question, or the answer could already be there. The first Play
        // sends the question off, the six seconds outlast the wait for it, and the second Play
        // lets the game notice.
        InnerLink.IsSilent = true;
        ask();
        Play();
        Clock.Date += TimeSpan.FromSeconds(6);
        Play();
        InnerLink.IsSilent = false;
    }

    /// <summary>
    /// Thirty rounds of a frame, the SDK's tick and the tick that saves. One call is enough for a
    /// simple request; where an answer leads to further steps, the tests call it twice in a row.
    /// </summary>
    private static void Play()
    {
        for (int i = 0; i < 30; i++)
        {
            Frames(1);
            SDK.Singleton.tickLoop(null);
            GameRecord.Singleton.TickSaveRecord();
        }
    }

    // What the two buttons of the first window do.
    private static void Begin(bool asGuest)
    {
        UIManager.Singleton.DestroyWindows();
        var begin = UIManager.Singleton.Open<BeginGame>(UIWindowType.UI_BEGIN_GAME)!;
        // An empty action takes the place of entering the game, so a button changes who plays and
        // the test stays where it is.
        begin.enter = () => { };
        if (asGuest) begin.OnBeginClicked();
        else begin.OnLoginClicked();
        Play();
    }

    /// <summary>
    /// Leaves the player in an account with this much silver. The silver is saved before Bind, so
    /// it belongs to the grove that goes into the account; the level is not touched and stays that
    /// of a beginner.
    /// </summary>
    private static void BindWith(int silver)
    {
        Login(Device);
        User.silver = silver;
        GameRecord.Singleton.SaveUser(true);
        PlayerAccount.Bind();
        Play();
    }

    [Fact]
    public void Who_leaves_an_account_finds_everything_there_again()
    {
        BindWith(silver: 777);
        Assert.True(PlayerAccount.IsBound);
        long id = User.userID;

        GameRecord.System.SetMusicToggle(false);
        // Nothing saves this level or the numbers set below by name, so leaving has to take them
        // along. LevelManager starts anew afterwards because its map depends on the level.
        User.level = 31;
        LevelManager.Singleton.Init();
        int tickets = User.battleTicket, land = LevelManager.Singleton.m_CurMapID;
        (User.havaFeedOtherPetCount, GameRecord.Weeks.weekMatchTempTime) = (3, 2);
        PlayerAccount.Leave();
        Play();
        // The music stays off: this choice belongs to the computer and not to the account that has
        // just gone.
        Assert.False(GameRecord.System.IsMusicOn());
        Assert.Equal(("", 0L), (GameRecord.Account.strAccount, User.userID));
        Assert.NotEqual(777, User.silver);
        Assert.True(SDK.Singleton.hasLeftAccount);
        Assert.Equal(0, GameRecord.Weeks.weekMatchTempTime);

        Begin(asGuest: false);
        Assert.Equal((id, 777), (User.userID, User.silver));
        Assert.Equal((tickets, land), (User.battleTicket, LevelManager.Singleton.m_CurMapID));
        Assert.Equal((3, 2), (User.havaFeedOtherPetCount, GameRecord.Weeks.weekMatchTempTime));
        // Logins before this one have left such lines too, so the last one is read. It has to
        // carry level 31 and silver 777 of the returned account, not the numbers of the empty
        // guest.
        string counted = File.ReadLines(Path.Combine(Files.Persistent, "statistics", "events.log"))
            .Last(line => line.Contains("OnAccountSet"));
        Assert.Contains("\t31\t31\t777 ", counted);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_guest_who_has_come_further_keeps_his_grove_and_leaves_that_of_the_account_alone(bool isSilent)
    {
        BindWith(silver: 777);
        (User.level, GameRecord.Weeks.weekMatchTempTime) = (12, 2);
        GameRecord.Singleton.SaveUser(true);
        PlayerAccount.Leave();
        Play();
        Begin(asGuest: true);
        (User.level, User.silver) = (31, 50);
        GameRecord.Pets.obtainPet(9);
        GameRecord.Singleton.SaveUser(true);
        // Killed before a copy of all this went out.
        InnerLink.IsSilent = isSilent;
        Begin(asGuest: false);
        // Outlasts the wait in the silent case and does no harm in the other. Both have to end
        // with the same grove, whether it came from the neighbours or from this computer.
        Clock.Date += TimeSpan.FromSeconds(6);
        Play();
        InnerLink.IsSilent = false;
        // All four values are the account's own: the guest's level 31, his 50 silver and his one
        // pet have not slipped in.
        Assert.Equal((12, 777, 2, 0),
            (User.level, User.silver, GameRecord.Weeks.weekMatchTempTime, GameRecord.Pets.petDict.Count));

        PlayerAccount.Leave();
        Play();
        Begin(asGuest: true);
        // The question of which grove to go on with may come up here or not. Where it does, the
        // neighbours' copy is taken, and the guest's 31 and 50 have to come out either way.
        UIManager.Singleton.GetWindow<SettingAsync>(UIWindowType.UI_SETTING_ASYNC)?.onUseCloudData();
        Play();
        Assert.Equal((31, 50, 0, 1),
            (User.level, User.silver, GameRecord.Weeks.weekMatchTempTime, GameRecord.Pets.petDict.Count));
    }

    [Fact]
    public void Whatever_is_written_while_nobody_plays_the_guest_who_waits_keeps_his_grove()
    {
        BindWith(silver: 777);
        PlayerAccount.Leave();
        Play();
        Begin(asGuest: true);
        (User.level, User.silver) = (31, 50);
        GameRecord.Singleton.SaveUser(true);
        Begin(asGuest: false);
        for (int visit = 0; visit < 2; visit++)
        {
            PlayerAccount.Leave();
            Play();
            // As a lesson does that ends only now.
            User.tutorial.Add(5);
            GameRecord.Singleton.SaveUser(true);
            Play();
            // The first visit goes to the account, the second back to the guest, this time without
            // the neighbours, so his grove has to come from what this computer has kept in spite
            // of the saves in between.
            IsAway = visit == 1;
            Begin(asGuest: IsAway);
            // The account is at level 1 because BindWith set nothing but its silver.
            Assert.Equal(IsAway ? (31, 50) : (1, 777), (User.level, User.silver));
        }
    }

    [Fact]
    public void Whoever_logs_in_does_not_wear_the_chat_portrait_of_the_guest_before_him()
    {
        BindWith(silver: 777);
        PlayerAccount.Leave();
        Play();
        Begin(asGuest: true);
        Directory.CreateDirectory(Path.GetDirectoryName(SDK.strTalvoFile)!);
        // Empty, as the test cares just about whether the file is there. Its folder may be missing
        // in a fresh place and is made first.
        File.WriteAllText(SDK.strTalvoFile, "");
        Begin(asGuest: false);
        Assert.False(File.Exists(SDK.strTalvoFile));
    }

    [Fact]
    public void Whoever_comes_and_goes_pushes_out_no_copy_of_what_was_given_up()
    {
        BindWith(silver: 777);
        // Not saved here, so the 12 has to survive two rounds of leaving and coming back through
        // what these do themselves.
        User.level = 12;
        for (int visit = 0; visit < 2; visit++)
        {
            PlayerAccount.Leave();
            Play();
            Begin(asGuest: false);
        }
        Assert.Equal(12, User.level);
        Assert.Empty(Directory.GetFiles(Files.Persistent, "*.backup-*"));
    }

    [Theory]
    [InlineData("Linux", true)]
    [InlineData("OSX", true)]
    [InlineData("OSX", false)]
    public void An_account_of_an_older_version_is_found_on_another_computer(string system, bool hasLeft)
    {
        BindWith(silver: 777);
        if (hasLeft)
        {
            PlayerAccount.Leave();
            Play();
        }
        PlayerPrefsSystem.Singleton.DeletePref("platformAccount");
        // Everything has to be in the file before its text is changed below; Reload and Init then
        // read it as a fresh start would.
        GameRecord.Singleton.ForceSave();
        string file = Path.Combine(Files.Persistent, "player.json");
        // Makes the record look as if it came from the other system. Where system is this
        // computer's own platform, the text stays as it is.
        File.WriteAllText(file, File.ReadAllText(file).Replace(Host.Device.Platform, system));
        Store.Player.Reload();
        GameRecord.Singleton.Init();
        GameDevice.Singleton.m_Udid = new('7', 32);
        // The neighbours let go of their database before it is deleted, and Reopen starts with an
        // empty one. Together with the new device number this leaves the player's own record as
        // the one source of the 777.
        Village.Dispose();
        File.Delete(Path.Combine(Folder, "neighbours.db"));
        Reopen();
        for (int visit = 0; visit < 2; visit++)
        {
            Begin(asGuest: false);
            Assert.Equal(777, User.silver);
            PlayerAccount.Leave();
            Play();
        }
    }

    [Fact]
    public void Who_has_lost_his_whole_record_is_offered_the_grove_of_his_account()
    {
        BindWith(silver: 777);
        // The store finishes first; then the record and its former copy are both spoiled, so
        // neither can be read back.
        Store.Player.Finish();
        foreach (string file in (string[])["player.json", "player.json.former"])
            File.WriteAllText(Path.Combine(Files.Persistent, file), "\0");
        // Started twice, because the offer must outlast a start in which the player has already
        // begun anew.
        for (int start = 0; start < 2; start++)
        {
            Store.Player.Reload();
            GameRecord.Singleton.Init();
            SDK.Singleton.init();
        }
        Assert.Equal((1, 0), (User.level, User.silver));
        Assert.True(SDK.Singleton.hasLeftAccount);
        Begin(asGuest: false);
        Assert.Equal(777, User.silver);
    }

    [Fact]
    public void Who_comes_back_in_silence_and_is_killed_at_the_door_keeps_what_the_neighbours_have_not_heard_of()
    {
        BindWith(silver: 777);
        // Puts the 999 at a later time than the 777, so the two groves can be told apart by age.
        Clock.Date += TimeSpan.FromMinutes(1);
        User.silver = 999;
        GameRecord.Singleton.SaveUser(true);
        Play();
        World.LoadScene(Global.LOGIN_SCENE_NAME);
        IsAway = true;
        PlayerAccount.LogOut();
        Play();
        Begin(asGuest: false);
        Assert.Equal(999, User.silver);
        // The next start reads what was written.
        GameRecord.Singleton.Init();
        // The neighbours can be heard again, and whatever they hold must not replace the newer 999
        // that was read from disk.
        IsAway = false;
        Begin(asGuest: false);
        Assert.Equal(999, User.silver);
    }

    [Fact]
    public void Who_comes_back_finds_all_of_his_grove_though_the_neighbours_have_forgotten_him()
    {
        BindWith(silver: 777);
        GameRecord.Pets.obtainPet(9);
        GameRecord.Levels.updateLevelData(30, 3, 9000, 0, 0);
        User.level = 31;
        // Taken before leaving, which empties the records. Whole records are compared as text, so
        // a loss in any field of the four would show.
        string[] grove = Grove();
        PlayerAccount.Leave();
        Play();
        Village.Dispose();
        File.Delete(Path.Combine(Folder, "neighbours.db"));
        Reopen();
        Begin(asGuest: false);
        Assert.Equal(grove, Grove());
        Assert.Equal((31, 777), (User.level, User.silver));

        static string[] Grove() =>
            [GameRecord.Levels.Format(), GameRecord.Items.Format(), GameRecord.Pets.Format(), GameRecord.Tasks.Format()];
    }

    [Fact]
    public void Who_left_with_an_older_version_still_has_his_tries_at_the_race()
    {
        BindWith(silver: 777);
        GameRecord.Weeks.weekMatchTempTime = 2;
        (string account, string user, string week) = (GameRecord.Account.strAccount, User.Format(), GameRecord.Weeks.Format());
        PlayerAccount.Leave();
        Play();
        // The neighbours' copy gives the user number and the save time for the older entry, so
        // that what is written below agrees with what they hold.
        UserData copy = Ask<SCPlayerData>(AccountRequests.Login(account), account).playerData!.userData!;
        PlayerPrefsSystem prefs = PlayerPrefsSystem.Singleton;
        // Without this entry the record of the one who left can be found just in the older form,
        // under the names that begin with left.
        prefs.DeletePref($"away.{account}.{GameRecord.kUserSettingKey}");
        prefs.SetString("left", $"{copy.userId} {copy.lastSaveTime}", false);
        prefs.SetString("left.userSetting", user, false);
        prefs.SetString("left.weekSetting", week, false);
        Begin(asGuest: false);
        Assert.Equal((777, 2), (User.silver, GameRecord.Weeks.weekMatchTempTime));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Of_two_buttons_pressed_at_once_the_first_counts(bool logsInFirst)
    {
        BindWith(silver: 777);
        PlayerAccount.Leave();
        Play();
        UIManager.Singleton.DestroyWindows();
        var begin = UIManager.Singleton.Open<BeginGame>(UIWindowType.UI_BEGIN_GAME)!;
        begin.enter = () => { };
        SDK.Singleton.login(begin.AccountLogin);
        // This tick decides who was first: with it the login goes ahead before the other button is
        // pressed, without it the login is still waiting when the guest begins.
        if (logsInFirst) SDK.Singleton.tickLoop(null);
        begin.OnBeginClicked();
        Play();
        // The login that came first gives the account and its 777; otherwise there is a guest
        // without an account, who starts with 0.
        Assert.Equal((logsInFirst, logsInFirst ? 777 : 0), (GameRecord.Account.strAccount != "", User.silver));
    }

    [Fact]
    public void A_win_whose_feast_was_cut_short_waits_for_whoever_has_won()
    {
        LevelManager.Singleton.PutLevel(new ClientCore.Level("5", new EditorModelLevel { star = [1, 2, 3, 0] }));
        BindWith(silver: 777);
        User.wonLevel = [5, 2, 20000];
        GameRecord.Singleton.SaveUser(true);
        Play();
        Begin(asGuest: true);
        Assert.Equal(0, GameRecord.Levels.getStar(5));
        Begin(asGuest: false);
        // The win is made good when its owner returns: two stars for level 5, and 777 + 600 = 1377
        // silver. The guest in between has got no star from it.
        Assert.Equal((2, 1377), (GameRecord.Levels.getStar(5), User.silver));
    }

    [Fact]
    public void Nothing_that_the_game_remembers_of_one_player_reaches_the_next()
    {
        BindWith(silver: 777);
        Scene.Singleton.MailsData.MailDatas = [new() { mailID = 5, type = E_MAIL_TYPE.ENERGY_SEND, userId = 3 }];
        // Makes sure that there are friends to forget, or the 0 further down would prove nothing.
        Assert.NotEmpty(Scene.Singleton.FriendsData.FriendsData);
        // Crushed in a level that was left.
        ClientCore.Task.Singleton.onPieceCrush(1);
        PlayerAccount.Leave();
        Play();
        // The level ends when its player is already gone. The piece crushed before he left must
        // not go to whoever is there now, yet must be found when he returns.
        ClientCore.Task.Singleton.onLevelFinish();
        Assert.Equal((0, 0, 0), (Scene.Singleton.MailsData.mailCount, Scene.Singleton.FriendsData.FriendsData.Count,
            Crushed()));
        // It counts for whoever did it.
        Begin(asGuest: false);
        Assert.Equal(1, Crushed());

        static int Crushed() => GameRecord.Tasks.getTaskProcess((int)E_TASK_CONDITIONS_TYPE.PIECE_CLEAR, 1);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_is_new_here_has_his_whole_first_week_though_the_last_player_left_long_ago(bool isSilent)
    {
        BindWith(silver: 777);
        PlayerAccount.Leave();
        Play();
        Clock.Date += TimeSpan.FromDays(10);
        IsAway = isSilent;
        Begin(asGuest: true);
        // Day 0 though ten days have gone by: the week counts from this guest's own beginning, not
        // from that of the player before him.
        Assert.Equal((0, true), (GuideWeek.Today, GuideWeek.IsRunning));
        // It goes on when he comes back.
        GameRecord.Singleton.SaveLevel();
        Play();
        Clock.Date += TimeSpan.FromDays(3);
        Begin(asGuest: true);
        Assert.Equal((3, true), (GuideWeek.Today, GuideWeek.IsRunning));
        IsAway = false;
        Begin(asGuest: false);
        // The account began 10 + 3 = 13 days ago, so its first week is over, while the guest's was
        // still running a moment before.
        Assert.Equal((777, false), (User.silver, GuideWeek.IsRunning));
    }

    [Fact]
    public void A_locked_account_touches_nobody_else_and_is_there_again_once_it_is_unlocked()
    {
        BindWith(silver: 777);
        // The neighbours know an account by the hash of its name. It is worked out now, because
        // the name is gone from the record after the refused login.
        int account = ToolsFunctions.String2Hash(GameRecord.Account.strAccount);
        Village.Lock(account, true);
        Begin(asGuest: false);
        Assert.Equal(("", true), (GameRecord.Account.strAccount, GameRecord.AccountLock.bLocked));

        Begin(asGuest: true);
        User.silver = 50;
        GameRecord.Singleton.SaveUser(true);
        Begin(asGuest: false);
        // The refused login leaves the guest as he was: no account and his own 50 silver, not the
        // 777 behind the lock.
        Assert.Equal(("", 50), (GameRecord.Account.strAccount, User.silver));

        Village.Lock(account, false);
        // The account is still remembered after two refusals and a guest in between, so the way
        // back stays open.
        Assert.True(SDK.Singleton.hasLeftAccount);
        Begin(asGuest: false);
        Assert.Equal((777, false), (User.silver, GameRecord.AccountLock.bLocked));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]      // begins anew, and then takes the account's grove in place of the new one
    public void Hearts_grow_for_whoever_comes_back(bool asGuest)
    {
        BindWith(silver: 777);
        string account = GameRecord.Account.strAccount;
        Visit();
        User.stamina = 2;
        PlayerAccount.Leave();
        Play();
        Login(asGuest ? Device : account);
        Visit();
        if (asGuest)
        {
            // The device already has a grove with an account, so binding asks which one to keep.
            // The cloud's answer replaces the new grove while its map has already been visited.
            PlayerAccount.Bind();
            Play();
            UIManager.Singleton.GetWindow<SettingAsync>(UIWindowType.UI_SETTING_ASYNC)!.onUseCloudData();
            Play();
            Visit();
        }
        // Checked before time moves on, so the growth below is measured from 2 and comes from the
        // hour that passes.
        Assert.Equal((777, 2), (User.silver, User.stamina));
        Clock.Date += TimeSpan.FromHours(1);
        TimerManager.Singleton.TimerListUpdate();
        Assert.True(User.stamina > 2);

        static void Visit()
        {
            // The old map goes first, so that opening it builds a new one for the grove that is in
            // play now.
            UIManager.Singleton.DestroyWindow(UIWindowType.UI_BIG_MAP);
            PrefabPoolManager.Singleton.InitMap();
            UIManager.Singleton.Open<BigMap>(UIWindowType.UI_BIG_MAP);
            Play();
        }
    }

    [Theory]
    [InlineData(11)]
    [InlineData(0)]
    public void A_level_from_which_the_map_took_the_player_back_does_not_return_with_the_neighbours_copy(int won)
    {
        Host.Device.IsDebug = false;
        Login(Device);
        if (won > 0) GameRecord.Levels.updateLevelData(won, 3, 9000, 0, 0);
        // Far beyond what has been won, and sent to the neighbours before the map opens and takes
        // the player back.
        User.level = 50;
        GameRecord.Singleton.SaveToServer(null);
        Play();
        PrefabPoolManager.Singleton.InitMap();
        UIManager.Singleton.Open<BigMap>(UIWindowType.UI_BIG_MAP);
        Play();
        User.silver = 100;
        GameRecord.Singleton.SaveUser(true);
        Login(Device);
        // The level after the last one won: 12 for 11, and 1 for none. The 100 silver shows that
        // the grove saved after the map has come back, not the copy with level 50.
        Assert.Equal((won + 1, 100), (User.level, User.silver));
    }

    [Fact]
    public void Nothing_goes_while_nobody_has_said_that_he_keeps_it()
    {
        BindWith(silver: 777);
        // Leaving asks the neighbours to keep the grove. Without their word the account stays, and
        // the pointer has to work again once the wait is over.
        WithoutAnswer(PlayerAccount.Leave);
        Assert.True(PlayerAccount.IsBound);
        Assert.Equal(777, User.silver);
        Assert.True(Pointer.On);
    }

    [Fact]
    public void Options_that_were_closed_before_the_answer_to_a_code_take_another()
    {
        Login(Device);
        SettingMain options = Open();
        options.inPutFiled.Text = "PIPGROVE";
        InnerLink.IsSilent = true;
        options.OnExchangeClicked();
        Assert.False(options.exchangeButton.Enabled);
        options.ToBack();
        Play();
        InnerLink.IsSilent = false;
        // Closed while the answer was still out, the window must not come back with the button
        // that it had switched off.
        Assert.True(Open().exchangeButton.Enabled);

        static SettingMain Open()
        {
            SettingMain.Open(null);
            Play();
            return UIManager.Singleton.GetWindow<SettingMain>("SettingMain")!;
        }
    }

    [Theory]
    [InlineData(true, 12, 500)]
    [InlineData(false, 3, 70)]
    public void Who_is_asked_about_an_older_grove_as_he_saves_his_own_still_gets_his_account(bool takesOld, int level, int silver)
    {
        Login(Device);
        (User.level, User.silver) = (12, 500);
        GameRecord.Singleton.SaveToServer(null);
        Play();
        // Forgets the grove on this computer, while the neighbours still hold level 12 with 500
        // silver. The guest then starts without them, so the two groves first meet at Bind.
        GameRecord.Singleton.Clear(clearAccount: true);
        IsAway = true;
        Begin(asGuest: true);
        (User.level, User.silver) = (3, 70);
        GameRecord.Singleton.SaveUser(true);
        IsAway = false;
        PlayerAccount.Bind();
        Play();
        SettingAsync question = UIManager.Singleton.GetWindow<SettingAsync>(UIWindowType.UI_SETTING_ASYNC)!;
        // The player has to be able to press an answer although the saving is still under way.
        Assert.True(Pointer.On);
        if (takesOld) question.onUseCloudData();
        else
        {
            // Keeping his own grove brings a message box. Cancelling that one as well must still
            // end in an account with level 3 and 70 silver.
            question.onUseLocalData();
            WMessageBox.Singleton!.OnCancel();
        }
        Play();
        Play();
        Assert.Equal((true, level, silver), (PlayerAccount.IsBound, User.level, User.silver));
    }

    [Fact]
    public void Nothing_is_played_while_it_is_open_with_which_grove_the_player_goes_on()
    {
        BindWith(silver: 777);
        PlayerAccount.Leave();
        Play();
        Begin(asGuest: true);
        for (int tries = 0; tries < 2; tries++)
        {
            PlayerAccount.Bind();
            Play();
            // The first try gets no answer and the second one does, so a failed choice must leave
            // the way free for another.
            InnerLink.IsSilent = tries == 0;
            UIManager.Singleton.GetWindow<SettingAsync>(UIWindowType.UI_SETTING_ASYNC)!.onUseCloudData();
            Play();
            Play();
            // The choice has been made and in the first try nobody has answered: the pointer stays
            // off, so nothing can be played in a grove that may be replaced.
            Assert.Equal(tries == 1, Pointer.On);
            Clock.Date += TimeSpan.FromSeconds(6);
            Play();
            InnerLink.IsSilent = false;
            // The pointer is back after both tries, the account after the second alone.
            Assert.Equal((tries == 1, true), (PlayerAccount.IsBound, Pointer.On));
        }
        Assert.Equal(777, User.silver);
    }

    [Fact]
    public void A_guest_stays_one_when_the_server_does_not_answer()
    {
        Login(Device);
        WithoutAnswer(PlayerAccount.Bind);
        Assert.Equal((false, ""), (PlayerAccount.IsBound, GameRecord.Account.strAccount));
        // The key still comes from the device's number, so what is sent next goes out in the
        // guest's name.
        Assert.Equal(ToolsFunctions.String2Hash(Device), Connection.GetSyncKey());
    }
}
