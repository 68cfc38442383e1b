/*
 * Signs the calendar and the seven days under a clock that the tests set by hand, and checks that
 * each day gives one present only. GoTo moves the clock, SignOn plays a whole visit to the
 * calendar on top of it, and the seven days are taken through their own panel. How many days are
 * signed is kept in User and lasts through a test, so the order of the days visited matters. Some
 * tests also change the settings or the tables before a window opens, as that is what they
 * examine.
 */
namespace GameTests;

/// <summary>The calendar of thirty presents and the seven days, signed as a player does, over several days.</summary>
public class SignTests : MapStage
{
    /// <summary>
    /// xunit builds a new object for each test, so the net counts as enabled before any of them
    /// begins.
    /// </summary>
    public SignTests()
    {
        GameConfig.Singleton.IsNetEnable = true;
    }

    /// <summary>
    /// Day 1 is the base date itself and day 4 adds three to it; a lower number than before sets
    /// the clock back.
    /// </summary>
    private static void GoTo(int day) => Clock.Date = new DateTime(2026, 3, 1, 12, 0, 0, DateTimeKind.Utc).AddDays(day - 1);

    private static SignMain Open()
    {
        SignMain.Open(null);
        Steps(40);
        return Windows.GetWindow<SignMain>("Sign")!;
    }

    private static void SignOn(int day)
    {
        GoTo(day);
        SignMain window = Open();
        window.OnClick();
        // The present has time to finish flying before the window is closed; a tap or a step back
        // too early would meet the award instead.
        Steps(300);
        window.ToBack();
        Steps(40);
    }

    [Fact]
    public void Each_day_gives_the_next_present_once_whatever_the_clock_does()
    {
        int silver = User.silver;
        SignOn(1);
        Assert.Equal((1, silver + 500), (User.signQuantity, User.silver));
        SignOn(1);
        Assert.Equal(1, User.signQuantity);
        // Day 3 comes after day 4 here: a clock that was set back gives nothing, while the skipped
        // days cost nothing. Day 1 and day 4 make two, and the count of the task agrees.
        SignOn(4);
        SignOn(3);
        Assert.Equal((2, 2), (User.signQuantity, GameRecord.Tasks.getTaskProcess((int)E_TASK_CONDITIONS_TYPE.SIGN_IN_DAYS, 0)));
    }

    [Fact]
    public void Who_taps_twice_for_the_present_still_sees_it_fly()
    {
        SignMain window = Open();
        Tap(window.signButton.Node);
        // Only eight steps lie between the taps, so the second one comes while the present still
        // flies. It must neither sign again nor close the window.
        Steps(8);
        Tap(window.signButton.Node);
        Steps(60);
        Assert.Equal((1, true), (User.signQuantity, window.activeInHierarchy));
        // With the present gone, the same button closes the window.
        Tap(window.signButton.Node);
        Steps(40);
        Assert.False(window.activeInHierarchy);
    }

    [Fact]
    public void A_new_day_begins_in_an_open_window()
    {
        SignOn(1);
        SignMain window = Open();
        // After signing the button shows its picture for closing; the name is kept to tell the two
        // states apart.
        string close = window.signButtonImage.Frame!.Name;
        GoTo(2);
        // The window notices the new day by itself within two steps, without being opened again.
        Steps(2);
        Assert.NotEqual(close, window.signButtonImage.Frame!.Name);
        window.OnClick();
        Assert.Equal(2, User.signQuantity);
        Assert.Equal(close, window.signButtonImage.Frame!.Name);
    }

    [Fact]
    public void A_full_calendar_begins_anew_on_the_next_day_also_while_it_is_open()
    {
        SignOn(1);
        User.signQuantity = 30;
        SignMain window = Open();
        // A full calendar stays full for the rest of the day on which it was signed, even when the
        // window opens again.
        Assert.Equal(30, User.signQuantity);
        GoTo(2);
        Steps(2);
        window.OnClick();
        // The next day begins at 1 and does not go on to 31.
        Assert.Equal(1, User.signQuantity);
        // Back on day 1, the new calendar gives nothing more, as a later day was signed already.
        SignOn(1);
        Assert.Equal(1, User.signQuantity);
    }

    /// <param name="quantity">Days signed in the calendar of the version in the record.</param>
    [Theory]
    [InlineData(1, 12, 2, 1)]
    [InlineData(1, 12, 3, 3)]
    [InlineData(1, 0, 2, 2)]
    [InlineData(3, 12, 2, 3)]
    public void Who_is_in_the_middle_of_the_last_calendar_ends_it_first(int version, int quantity, int current, int expected)
    {
        (User.signID, User.signQuantity, GameConfig.Singleton.SignID) = (version, quantity, current);
        // Version 1 with 12 days signed stays at 1 while the current one is 2, but moves to 3 when
        // it is two behind. With no day signed it moves to 2 at once, and version 3 never goes
        // back to 2. The days signed are kept in all four cases.
        SignCalendar.Renew();
        Assert.Equal((expected, quantity), (User.signID, User.signQuantity));
    }

    [Fact]
    public void The_map_offers_seven_presents_on_seven_days()
    {
        // Nothing is due before the level and the time of the event are set.
        Assert.False(SevenDays.IsDue());
        User.level = 6;
        GameConfig.Singleton.SevenDayOpenTime = "20260301";
        GameConfig.Singleton.SevenDayOverTime = "20260320";
        List<int> days = [];
        // The second visit to day 1 and the return to it after day 2 give nothing; day 3 is left
        // out and costs no present. So the seventh present falls on day 8, and days 9 and 10 bring
        // none.
        foreach (int day in (int[])[1, 1, 2, 1, 4, 5, 6, 7, 8, 9, 10])
        {
            GoTo(day);
            if (!SevenDays.IsDue()) continue;
            days.Add(day);
            EventSevenDaySignPanel.Open();
            Steps(40);
            EventSevenDaySignPanel window = Windows.GetWindow<EventSevenDaySignPanel>("UISevenDaySign")!;
            window.Take();
            // The second call must not count as another day.
            window.Take();
            Steps(400);
            // Whoever has met the new friend is back on the map at once.
            if (Windows.GetWindow<ObtainAnim>("UIObtainAnim") is { } friend) friend.onCloseClick();
            // For a hundred steps the panel must not come back by itself after its present was
            // taken.
            for (int i = 0; i < 100; i++)
            {
                Assert.False(Windows.GetWindowActive("UISevenDaySign"));
                Steps(1);
            }
        }
        Assert.Equal([1, 2, 4, 5, 6, 7, 8], days);
        Assert.Equal((7, 1), (User.sevenDaySignDay, GameRecord.Pets.petDict.Count));

        // A new version makes the seven days due again for one who had finished them. Day 19 still
        // belongs to the event, but the closing day itself, day 20, does not.
        GameConfig.Singleton.SevenDaySignVersion++;
        GoTo(19);
        Assert.True(SevenDays.IsDue());
        GoTo(20);
        Assert.False(SevenDays.IsDue());
    }

    [Fact]
    public void A_friend_who_lives_here_already_is_not_met_again_but_brings_his_food()
    {
        // The friend has to be in the record before the panel opens, and six days are signed, so
        // that the next present is the last.
        GameRecord.Pets.obtainPet(11);
        (User.level, User.sevenDaySignDay) = (90, 6);
        EventSevenDaySignPanel.Open();
        Steps(40);
        EventSevenDaySignPanel window = Windows.GetWindow<EventSevenDaySignPanel>("UISevenDaySign")!;
        Assert.False(window.Node.GetAll<SevenDaySignItem>().Last().m_ItemImage2.Node.Active);
        window.Take();
        Steps(40);
        Assert.False(Windows.GetWindowActive("UIObtainAnim"));
        Assert.True(Windows.GetWindowActive("UIGetAward"));
        Assert.Equal(5, GameRecord.Items.getItemCount(61));
        Steps(400);
        Assert.False(Windows.GetWindowActive("UISevenDaySign"));
    }

    [Theory]
    [InlineData(1, "food_honeycake", "x5")]
    [InlineData(2, "item_bundle", "x1")]
    public void Several_things_on_the_last_of_seven_days_leave_the_friend_his_place(int things, string picture, string count)
    {
        const int hammer = 44;
        TableAward last = TableDB.Singleton.AwardTable[TableDB.Singleton.SevenDaySignTable[7].m_AwardID];
        // With a second thing in the award the row of day seven shows a bundle, counted once, in
        // place of a single picture with its number. The table is changed before the panel opens,
        // because the panel reads it then.
        if (things > 1)
            (last.m_ItemGroupID, last.m_ItemGroupRate, last.m_ItemGroupCount) = ([.. last.m_ItemGroupID, hammer], [1, 1], 2);
        EventSevenDaySignPanel.Open();
        Steps(30);
        SevenDaySignItem day = Windows.GetWindow<EventSevenDaySignPanel>("UISevenDaySign")!.Node.GetAll<SevenDaySignItem>()
            .Single(item => item.m_DayText.Text.Contains('7'));
        Assert.Equal((RTexture.LoadSprite(picture), count), (day.m_ItemImage1.Frame, day.m_ItemCount1.Text));
        Assert.Equal(RTexture.LoadSprite("pet_rabbit"), day.m_ItemImage2.Frame);
    }
}
