/*
 * Drives the settings windows, the news, the version greeting and the request for a name as a
 * player would meet them. Most tests open a window, let 60 steps pass, fetch it by name and call
 * its handlers, then look at the user record or at what is visible. The constructor prepares the
 * record, the configuration and the word filter on which these windows draw.
 */
namespace GameTests;

/// <summary>What the options do, and what the map may ask by itself because of them.</summary>
public class OptionTests : WindowStage
{
    public OptionTests()
    {
        GameRecord.Singleton.Init();
        GameConfig.Singleton.ReInit();
        MaskWord.Singleton.Init();
    }

    private static UserSetting User => GameRecord.User;

    [Theory]
    [InlineData("Marigoldmarigo", null)]
    [InlineData("Marigoldmarigol", TEXTINFO_TYPE.OVER_USER_NAME)]
    [InlineData("äöüäöüä", null)]
    [InlineData("äöüäöüäö", TEXTINFO_TYPE.OVER_USER_NAME)]
    [InlineData("", TEXTINFO_TYPE.NULL_USER_NAME)]
    [InlineData("Robin", TEXTINFO_TYPE.IS_THE_SAME_NAME_BY_MYSELF)]
    [InlineData("Nora Wren", null)]
    [InlineData("Brad Minter", null)]
    [InlineData("Wan Kim", null)]
    [InlineData("I ad min", TEXTINFO_TYPE.NAME_INVALID)]
    [InlineData("An Admin", TEXTINFO_TYPE.NAME_INVALID)]
    public void A_name_is_taken_when_it_is_short_new_and_kind(string name, TEXTINFO_TYPE? fault)
    {
        // The current name has to be set first, for the row that offers the same name again.
        User.userName = "Robin";
        Assert.Equal(fault, SettingChangeName.Fault(name));
    }

    [Fact]
    public void Only_the_first_name_of_ones_own_brings_diamonds()
    {
        foreach (string name in (string[])["Nora", "Otto"])
        {
            SettingChangeName.Open(null);
            Steps(60);
            var window = Windows.GetWindow<SettingChangeName>("ChangeName")!;
            window.inputField.Text = name;
            window.OnOk();
            // The second press must change nothing. After two names and four presses the diamonds
            // still equal a single award.
            window.OnOk();
            Steps(60);
        }
        Assert.Equal(("Otto", GameConfig.Singleton.ChangeNameAward), (User.userName, User.diamond));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_types_his_name_and_presses_enter_has_it(bool tapsFirst)
    {
        SettingChangeName.Open(null);
        Steps(60);
        // Without the tap the keys must arrive all the same, so the field has to hold the focus as
        // soon as the window is open.
        if (tapsFirst) Tap(Windows.GetWindow<SettingChangeName>("ChangeName")!.inputField.Node);
        Keys.Type("Nora");
        Keys.Down(Key.Return);
        Steps(60);
        Assert.Equal("Nora", User.userName);
    }

    [Fact]
    public void More_faces_are_promised_until_every_friend_of_the_road_has_come()
    {
        SettingHeadSelectPanel.Open(null);
        var window = Windows.GetWindow<SettingHeadSelectPanel>("Avatar")!;
        Assert.True(window.more.Active);
        foreach (TablePet pet in TableDB.Singleton.PetTable.Rows) GameRecord.Pets.obtainPet(pet.m_ID);
        // The window fetched before is looked at again, so opening it a second time must bring the
        // same window up to date, and at once, as no step passes in between.
        SettingHeadSelectPanel.Open(null);
        Assert.False(window.more.Active);
    }

    /// <summary>
    /// Parts are compared from the left, and the first difference decides: 1.3.0 is not behind
    /// 1.2.9, because 3 beats 2 before 0 meets 9. Equal versions are not behind.
    /// </summary>
    [Theory]
    [InlineData("1.2.3", "1.2.3", false)]
    [InlineData("1.3.0", "1.2.9", false)]
    [InlineData("1.2.3", "1.2.4", true)]
    [InlineData("1.5.0", "2.0.0", true)]
    [InlineData("1.2.3", "", true)]
    public void The_first_number_that_differs_tells_which_version_is_older(string client, string server, bool isBehind) =>
        Assert.Equal(isBehind, ClientCore.Version.IsBehind(client, server));

    [Fact]
    public void A_new_version_is_celebrated_once_and_never_with_somebody_who_has_just_begun()
    {
        Scene.Singleton.strServerVersion = "99.0.0";
        User.level = 3;
        // The question has a side effect: with no version on record it answers no and notes the
        // running version as already rewarded. The order of these two checks therefore matters.
        Assert.False(UIWelComeNewVersion.CanShowPanel());
        Assert.Equal([ClientCore.Version.GetAppVersion()], User.AwardedVersion);
        User.AwardedVersion.Clear();
        User.level = 2;
        Assert.False(UIWelComeNewVersion.CanShowPanel());
        User.level = 3;
        Assert.False(UIWelComeNewVersion.CanShowPanel());

        // An older version on record marks a player who was here before the update, and only now
        // can the panel come.
        User.AwardedVersion = ["0.9.0"];
        Scene.Singleton.strServerVersion = RBundleManager.Closed;
        Assert.False(UIWelComeNewVersion.CanShowPanel());
        Scene.Singleton.strServerVersion = "";
        Assert.True(UIWelComeNewVersion.CanShowPanel());
        UIWelComeNewVersion.Open();
        Steps(60);
        var window = Windows.GetWindow<UIWelComeNewVersion>("UIWelcomeNewVersion")!;
        window.OnRewardBtnClicked();
        // Taken after the first press, so that the comparison below shows the second one to pay
        // nothing. The check for more than zero rules out that the first paid nothing either.
        int diamonds = User.diamond;
        window.OnRewardBtnClicked();
        Assert.Equal((diamonds, false), (User.diamond, UIWelComeNewVersion.CanShowPanel()));
        Assert.True(diamonds > 0);
    }

    /// <summary>
    /// "&amp;n" becomes a line break and the ends are trimmed. A quad with a real size turns the
    /// news into a poster, shown at half size: 960 by 600 becomes 480 by 300. One with zero width
    /// is dropped and the text stays a letter.
    /// </summary>
    [Theory]
    [InlineData("Hello!&nAnd bye. ", "Hello!\nAnd bye.", false)]
    [InlineData("Look! <quad name=news_fair width=960 height=600 /> <quad name=none width=1 height=1 />", "", true)]
    [InlineData("<quad name=news_fair width=0 height=600 />Still news", "Still news", false)]
    public void News_are_a_letter_or_a_poster(string text, string letter, bool isPoster)
    {
        Scene.Singleton.strAffiche = text;
        UIAffichePanel.Open(null);
        Steps(60);
        var window = Windows.GetWindow<UIAffichePanel>("UIAffiche")!;
        Assert.Equal((isPoster, !isPoster), (window.image.Node.Active, window.letter.Active));
        if (isPoster) Assert.Equal(new(480, 300), window.image.Rect.Size);
        else Assert.Equal(letter, window.content.Text);
        // Opening the panel is enough to mark the news as read.
        Assert.False(News.IsUnread());
    }

    [Fact]
    public void A_player_without_a_name_is_asked_twice_at_most_with_two_days_between()
    {
        User.firstLoginTime = SystemTime.Singleton.ServerTime;
        User.level = 10;
        List<int> asked = [];
        // The clock moves on in the loop header, so a day on which nobody is asked passes as well.
        // The player is first asked on day 3 and again on day 5, and the days 6 to 11 stay quiet.
        for (int day = 0; day < 12; day++, Clock.Date += TimeSpan.FromDays(1))
        {
            if (!VisitNotices.ShowOne([new(0, NameNotice.IsDue, NameNotice.Ask)])) continue;
            asked.Add(day);
        }
        Assert.Equal([3, 5], asked);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Each_switch_shows_its_own_state(int turned)
    {
        SettingMain.Open(null);
        Steps(60);
        var switches = Windows.GetWindow<SettingMain>(UIWindowType.UI_SETTING_MAIN)!.Node.GetBelow<DeviceSwitches>()!;
        // Reads the three marks afresh at each call, while the copy in before stays as it was.
        // Comparing the two shows that the pressed switch changed and its neighbours did not,
        // whatever the settings were at the start.
        bool[] Off() => [switches.closeMusic.Active, switches.closeSfx.Active, switches.closeRemind.Active];
        bool[] before = Off();
        ((Action[])[switches.MusicSwitch, switches.SfxSwitch, switches.RemindSwitch])[turned]();
        Assert.Equal([turned], Enumerable.Range(0, 3).Where(i => before[i] != Off()[i]));
    }
}
