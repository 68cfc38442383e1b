/*
 * Checks the rules behind the map's buttons, red dots, offers and notices without opening the
 * window that shows them. The answers depend on the player's record, the clock and which window
 * files exist. The constructor therefore turns Template.Folder to a folder of the test's own,
 * where Write creates windows as a test needs them, and Dispose turns it back. Most tests change
 * one condition at a time on the same record, so each assertion builds on the lines before it.
 */
namespace GameTests;

/// <summary>Which buttons stand over the map, what their red dots say, and what a visit opens by itself.</summary>
public class HubTests : GameTest
{
    /// <summary>
    /// Field initializers run before the constructor body, so this keeps the folder as it was
    /// before the change and Dispose can restore it.
    /// </summary>
    private readonly string _layouts = Template.Folder;

    public HubTests()
    {
        Template.Folder = Path.Combine(Folder, "templates");
        // Follows the change of folder here and in Dispose, so that templates known from one
        // folder don't count in the other.
        Template.Forget();
        TableDB.Singleton.LoadTables();
        World.LoadScene("MainScene");
        World.Step();
        GameRecord.Singleton.Init();
    }

    private static UserSetting User => GameRecord.User;

    public override void Dispose()
    {
        Template.Folder = _layouts;
        Template.Forget();
        base.Dispose();
    }

    private static int[] Dots(params string[] names) => [.. names.Select(RedDots.Count)];

    private static void Write(string window)
    {
        // "Sign/Sign" becomes Prefabs/UI/Sign/Sign.xml, hence the call that creates the folders
        // between. An empty window is enough, as only its existence matters.
        string file = Path.Combine(Template.Folder, "Prefabs/UI", window + ".xml");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, "<Window/>");
    }

    [Fact]
    public void A_button_shows_once_its_window_exists_and_the_player_has_come_far_enough()
    {
        // The sign button needs three things: its window, its lesson and level 6. Each is missing
        // once while the others are present or still to come.
        User.level = 6;
        Assert.False(HubButtons.Sign.IsShown);
        Write("Sign/Sign");
        Assert.False(HubButtons.Sign.IsShown);
        User.tutorial.Add((int)LessonSteps.OpenSign);
        Assert.True(HubButtons.Sign.IsShown);
        User.level = 5;
        Assert.False(HubButtons.Sign.IsShown);

        Write("UIHomeland");
        Assert.False(HubButtons.Homeland.IsShown);
        GameRecord.Pets.obtainPet(1);
        Assert.True(HubButtons.Homeland.IsShown);
    }

    [Fact]
    public void A_dot_goes_when_nothing_waits_any_more_and_comes_back_with_the_next_day()
    {
        User.signTime = SystemTime.Singleton.CurrentDataInt;
        User.afficheLastTime = SystemTime.Singleton.ServerTime;
        GameRecord.System.LastShopTime = SystemTime.Singleton.ServerTimeSecond;
        User.lastCollectTime = SystemTime.Singleton.CurrentDataInt;
        User.collectTimes = 2;
        // Two of the day's three collections are taken, so one is left for the homeland.
        Assert.Equal([0, 0, 0, 1], Dots("sign", "news", "shop", "homeland"));
        User.collectTimes = 3;
        // Nobody can look at a pet whose pack has gone.
        GameRecord.Pets.obtainPet(99);
        Assert.Equal([0], Dots("homeland"));
        GameRecord.Pets.obtainPet(9);
        Assert.Equal([RedDots.Plain], Dots("homeland"));

        Clock.Date += TimeSpan.FromDays(1);
        // With all three collections open again the dot shows their number, 3, instead of the
        // plain dot that pet 9 alone gave. The news stays quiet after one day and calls again
        // after 31 more.
        Assert.Equal([RedDots.Plain, 0, RedDots.Plain, 3], Dots("sign", "news", "shop", "homeland"));
        Clock.Date += TimeSpan.FromDays(31);
        Assert.Equal([RedDots.Plain], Dots("news"));
    }

    [Theory]
    [InlineData(1, 1, 0)]           // the task is done, its day is tomorrow
    [InlineData(2, 1, RedDots.Plain)]
    [InlineData(2, 0, 0)]
    public void A_box_of_the_first_week_waits_from_its_own_day_on(int day, int wins, int dot)
    {
        // With no wins the task stays untouched, so the third row shows that the day alone lights
        // nothing.
        if (wins > 0) GameRecord.Tasks.importTaskInfo(1, 8, wins, false, false);
        // Day 1 adds nothing and day 2 adds one day.
        Clock.Date += TimeSpan.FromDays(day - 1);
        Assert.Equal([dot], Dots("guideTasks"));
        // Seven entries, one for each box: once all are received the week is over.
        User.guideTaskReceive = [1, 1, 1, 1, 1, 1, 1];
        Assert.Equal([0], Dots("guideTasks"));
        Assert.False(GuideWeek.IsRunning);
    }

    [Fact]
    public void A_land_full_of_stars_counts_among_the_rewards_until_its_award_is_taken()
    {
        User.level = 16;
        for (int level = 1; level <= 15; level++) GameRecord.Levels.updateLevelData(level, 3, 1, 0, 0);
        // Other rewards may wait too, so the test compares with this number instead of a fixed
        // one. Marking land 1 as awarded must lower it by exactly one.
        int waiting = RedDots.Count("rewards");
        User.mapFullStarAward.Add(1);
        Assert.Equal(waiting - 1, RedDots.Count("rewards"));
    }

    [Fact]
    public void A_visit_begins_one_offer_and_each_throws_its_die_once_a_day_until_it_was_seen()
    {
        Write("Gift/GiftStamina");
        Write("Gift/GiftItems");
        User.level = 11;
        Clock.Date = new DateTime(2026, 3, 2, 12, 0, 0, DateTimeKind.Utc);
        Dictionary<GIFT_TYPE, int> shown = [];
        for (int day = 0; day < 3; day++, Clock.Date += TimeSpan.FromDays(1))
            for (int visit = 0; visit < 5; visit++)
            {
                // Both miss their first chance.
                foreach (GIFT_ID row in new[] { GIFT_ID.STAMINA, GIFT_ID.ITEMS })
                    TableDB.Singleton.GoodsTable[(int)row].m_ShowRate = day == 0 && visit < 2 ? 0 : 100;
                // Those that grew overnight are there before they are spent.
                Stamina.Singleton.Init();
                // The stamina pack is offered only when hearts are missing, so they are spent
                // before each visit.
                User.stamina = 0;
                GiftManager.Singleton.GiftItemsCheck();
                if (GiftManager.Singleton.Choose() is not { } pack) continue;
                HubButton button = pack.Type == GIFT_TYPE.STAMINA ? HubButtons.StaminaGift : HubButtons.ItemsGift;
                Assert.False(button.IsShown);
                // Add throws if the same pack comes a second time, which also proves that a pack
                // once presented isn't chosen again.
                shown.Add(pack.Type, day);
                pack.Present();
                Assert.True(button.IsShown);
            }
        // On day 0 the rate of 0 spoils both chances, and 100 from the third visit on comes too
        // late. On day 1 the first visit gets one pack and the second visit the other; day 2
        // brings none.
        Assert.Equal([(GIFT_TYPE.STAMINA, 1), (GIFT_TYPE.ITEMS, 1)], shown.Select(pack => (pack.Key, pack.Value)));
        User.level = 10;
        Clock.Date += TimeSpan.FromDays(30);
        // Level 10 is one short of the level 11 that brought offers above. Thirty tries keep a
        // lucky miss from passing as a rule.
        Assert.All(Enumerable.Range(0, 30), _ => Assert.Null(GiftManager.Singleton.Choose()));
    }

    [Fact]
    public void A_pot_of_hearts_that_nobody_has_seen_waits_until_hearts_are_missing_again()
    {
        Write("Gift/GiftStamina");
        User.level = 11;
        Clock.Date = new DateTime(2026, 3, 2, 12, 0, 0, DateTimeKind.Utc);
        TableGoods pot = TableDB.Singleton.GoodsTable[(int)GIFT_ID.STAMINA];
        // The first row spends the day's chance at rate 0, and a day passes. The second has enough
        // hearts and gets nothing, yet the third, on the same day, still gets the pack: being
        // refused for full hearts costs no chance.
        foreach ((int hearts, int rate, bool comes) in ((int, int, bool)[])[(0, 0, false), (50, 100, false), (20, 100, true)])
        {
            User.stamina = hearts;
            pot.m_ShowRate = rate;
            Assert.Equal(comes, GiftManager.Singleton.Choose() is not null);
            if (rate == 0) Clock.Date += TimeSpan.FromDays(1);
        }
    }

    [Fact]
    public void The_first_notice_that_is_due_opens_and_no_other()
    {
        List<string> opened = [];
        VisitNotice Notice(string name, bool isDue) => new(0, () => isDue, () => opened.Add(name));
        // The third notice is due as well, but the search must stop at the second, so only "news"
        // is written down.
        Assert.True(VisitNotices.ShowOne([Notice("version", false), Notice("news", true), Notice("name", true)]));
        Assert.False(VisitNotices.ShowOne([Notice("version", false)]));
        Assert.Equal(["news"], opened);
    }
}
