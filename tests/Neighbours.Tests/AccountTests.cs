namespace NeighboursTests;

/// <summary>A guest's grove goes into an account, and comes back out of it.</summary>
public class AccountTests : VillageTest
{
    private static UserSetting User => GameRecord.User;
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
        InnerLink.IsSilent = true;
        ask();
        Play();
        Clock.Date += TimeSpan.FromSeconds(6);
        Play();
        InnerLink.IsSilent = false;
    }

    private static void Play()
    {
        for (int i = 0; i < 30; i++)
        {
            Frames(1);
            SDK.Singleton.tickLoop(null);
            GameRecord.Singleton.TickSaveRecord();
        }
    }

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
        string account = GameRecord.Account.strAccount;

        GameRecord.System.SetMusicToggle(false);
        User.level = 31;
        LevelManager.Singleton.Init();
        int tickets = User.battleTicket, land = LevelManager.Singleton.m_CurMapID;
        (User.havaFeedOtherPetCount, GameRecord.Weeks.weekMatchTempTime) = (3, 2);
        PlayerAccount.Leave();
        Play();
        Assert.False(GameRecord.System.IsMusicOn());
        Assert.Equal(("", 0L), (GameRecord.Account.strAccount, User.userID));
        Assert.NotEqual(777, User.silver);
        Assert.True(SDK.Singleton.hasLeftAccount);
        Assert.Equal(0, GameRecord.Weeks.weekMatchTempTime);

        Login(account);
        Assert.Equal((id, 777), (User.userID, User.silver));
        Assert.Equal((tickets, land), (User.battleTicket, LevelManager.Singleton.m_CurMapID));
        Assert.Equal((3, 2), (User.havaFeedOtherPetCount, GameRecord.Weeks.weekMatchTempTime));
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
            PlayerAccount.Bind();
            Play();
            UIManager.Singleton.GetWindow<SettingAsync>(UIWindowType.UI_SETTING_ASYNC)!.onUseCloudData();
            Play();
            Visit();
        }
        Assert.Equal((777, 2), (User.silver, User.stamina));
        Clock.Date += TimeSpan.FromHours(1);
        TimerManager.Singleton.TimerListUpdate();
        Assert.True(User.stamina > 2);

        static void Visit()
        {
            UIManager.Singleton.DestroyWindow(UIWindowType.UI_BIG_MAP);
            PrefabPoolManager.Singleton.InitMap();
            UIManager.Singleton.Open<BigMap>(UIWindowType.UI_BIG_MAP);
            Play();
        }
    }

    [Fact]
    public void Nothing_goes_while_nobody_has_said_that_he_keeps_it()
    {
        BindWith(silver: 777);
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
        Assert.True(Open().exchangeButton.Enabled);

        static SettingMain Open()
        {
            SettingMain.Open(null);
            Play();
            return UIManager.Singleton.GetWindow<SettingMain>("SettingMain")!;
        }
    }

    [Fact]
    public void A_guest_stays_one_when_the_server_does_not_answer()
    {
        Login(Device);
        WithoutAnswer(PlayerAccount.Bind);
        Assert.Equal((false, ""), (PlayerAccount.IsBound, GameRecord.Account.strAccount));
        Assert.Equal(ToolsFunctions.String2Hash(Device), Connection.GetSyncKey());
    }
}
