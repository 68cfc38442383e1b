/*
 * Tests the seven chests of a new player's first week, and the lion who leads on to the
 * achievements. The constructor sets the clock before the first login is taken from it, so day 0
 * is the day of First. Finish completes a day's task, Open shows the window, and the tests then
 * move Clock.Date to see which chests open and when the week ends.
 */
namespace GameTests;

/// <summary>The first week, day by day.</summary>
public class GuideTests : MapStage
{
    /// <summary>
    /// Two hours before midnight, so that the tests can tell calendar days from spans of 24 hours.
    /// </summary>
    private static readonly DateTime First = new(2026, 3, 1, 22, 0, 0, DateTimeKind.Utc);

    public GuideTests()
    {
        Clock.Date = First;
        User.firstLoginTime = SystemTime.Singleton.ServerTime;
    }

    private static TASK_STATUS_TYPE[] Days => [.. Enumerable.Range(0, GuideWeek.Length).Select(GuideWeek.StatusOf)];

    private static GameGuideTask Open()
    {
        GameGuideTask.Open(null);
        Steps(40);
        return Windows.GetWindow<GameGuideTask>("UIGuideTask")!;
    }

    private static void Finish(int day) =>
        GameRecord.Tasks.importTaskInfo(GuideWeek.TaskOf(day).m_Type, GuideWeek.TaskOf(day).m_Param,
            GuideWeek.TaskOf(day).m_Target, false, false);

    [Fact]
    public void A_chest_opens_from_its_day_on_and_once()
    {
        Finish(0);
        Finish(1);
        GameGuideTask window = Open();
        window.clickGuideBox(1);
        Assert.Equal(TASK_STATUS_TYPE.NOT_OPEN, Days[1]);
        window.clickGuideBox(0);
        window.clickGuideBox(0);
        // A taken chest is marked 1 in the place of its day, and -1 stands for one not taken. Day
        // 1 was clicked too early and stays at -1 although its task is done.
        Assert.Equal([1, -1, -1, -1, -1, -1, -1], User.guideTaskReceive);
        Steps(400);
        Assert.True(Pointer.On);
        Assert.Equal(GuideWeek.TaskOf(1).m_Desc, window.m_DescText.Text);

        // Midnight comes while the window is open.
        Clock.Date = First.AddHours(3);
        Steps(2);
        Assert.Equal([TASK_STATUS_TYPE.FINISHED, TASK_STATUS_TYPE.HAVE_GETAWARD, TASK_STATUS_TYPE.NOT_OPEN], Days[..3]);
        // Seven calendar days from 1 March end at 00:00 on 8 March. Counted from 01:00 on 2 March,
        // that is 5 days and 23 hours.
        Assert.Equal("5 d 23:00:00", window.m_GuideTaskTime.Text);
        window.onBtnClick();
        Steps(400);
        Assert.Equal(TASK_STATUS_TYPE.FINISHED, Days[1]);
    }

    [Fact]
    public void The_last_chest_brings_a_friend_and_the_week_ends_with_it_or_with_its_last_day()
    {
        Clock.Date = First.AddDays(6);
        GameGuideTask window = Open();
        Assert.True(GuideWeek.IsRunning);
        Finish(6);
        window.clickGuideBox(6);
        Steps(100);
        Assert.Single(GameRecord.Pets.petDict);
        Windows.GetWindow<ObtainAnim>("UIObtainAnim")!.onCloseClick();
        Steps(300);
        Assert.True(Pointer.On && window.guideBoxCont.m_flag7Tip.Active);

        // 8 March, 22:00, is past the end of the week; the open window must close by itself.
        Clock.Date = First.AddDays(7);
        Steps(60);
        Assert.False(GuideWeek.IsRunning || window.activeInHierarchy);
    }

    [Fact]
    public void The_lion_shows_the_deeds_once_from_level_ten_on()
    {
        User.level = 10;
        int diamonds = User.diamond;
        // The second round must bring nothing: the 50 diamonds are given once, and
        // taskToAchievement stays at 1.
        for (int i = 0; i < 2; i++)
        {
            UITaskToAchievementPanel.Open();
            Steps(700);
        }
        Assert.Equal((1, diamonds + 50), (User.taskToAchievement, User.diamond));
    }

    [Fact]
    public void Whoever_taps_hurries_the_lion_from_one_sentence_to_the_next()
    {
        UITaskToAchievementPanel.Open();
        Steps(80);
        var lion = Windows.GetWindow<UITaskToAchievementPanel>(UIWindowType.UI_TASK_TO_ACHIEVEMENT)!;
        foreach (TEXTINFO_TYPE words in (TEXTINFO_TYPE[])[TEXTINFO_TYPE.TASK_TO_ACHIEVEMENT1, TEXTINFO_TYPE.TASK_TO_ACHIEVEMENT2])
        {
            Frames(60);
            Assert.Equal((true, 1, TDictionary.SGetString(words)), (lion.hint.Active, Clock.Haste, lion.text.Text));
            // The tap hurries this sentence along; 105 frames later, at the next check, the haste
            // must be back at 1.
            Pointer.Down(new(300, 500));
            Pointer.Up(new(300, 500));
            Frames(45);
        }
        Frames(30);
        Assert.Equal((false, 1, true), (lion.activeInHierarchy, Clock.Haste, Pointer.On));

        static void Frames(int count)
        {
            // A frame under haste is worth several steps. Haste is read anew for each frame, so
            // the pace follows when it changes midway; the cast drops any fraction.
            for (int frame = 0; frame < count; frame++) Steps((int)Clock.Haste);
        }
    }
}
