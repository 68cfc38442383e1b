/*
 * Plays through the tasks of a day and their chests, with the real tables, a player at level 12
 * and a clock that the tests move. Progress is not set directly: Do reports to the achievement
 * that a task points to, and EveryDayTasks shows the outcome through ProgressOf, IsDone and
 * OpenChest. The constructor sets the level before Renew, since the tasks that may come depend on
 * it. Tests that go to another day call Renew there to get that day's tasks.
 */
namespace GameTests;

public class EveryDayTaskTests : GameTest
{
    public EveryDayTaskTests()
    {
        TableDB.Singleton.LoadTables();
        GameRecord.Singleton.Init();
        User.level = 12;
        EveryDayTasks.Renew();
    }

    private static UserSetting User => GameRecord.User;

    /// <summary>
    /// A task holds only the id of an achievement. Its type and parameter are what progress is
    /// booked under, so the report has to go by way of that row.
    /// </summary>
    private static void Do(TableEveryDayTask task, int count)
    {
        TableAchievement goal = TableDB.Singleton.AchievementTable[task.m_AchivementID];
        GameRecord.Tasks.importTaskInfo(goal.m_Type, goal.m_Param, count, true, false);
    }

    [Fact]
    public void Four_tasks_a_day_open_four_chests()
    {
        for (int chest = 1; chest <= EveryDayTasks.Chests; chest++)
        {
            TableEveryDayTask task = EveryDayTasks.Current!;
            // One short of the goal keeps the chest shut. Five more overshoot it, and the progress
            // still reads as the goal: of 10, first 9 and then 14 are reported, and 10 is shown.
            Do(task, task.m_Status - 1);
            Assert.Null(EveryDayTasks.OpenChest());
            Do(task, 5);
            Assert.Equal(task.m_Status, EveryDayTasks.ProgressOf(task));
            Assert.True(EveryDayTasks.OpenChest()!.Value.Given[0].IsValid());
            // Distinct makes a chest that is entered twice fail: after the third one there have to
            // be three different entries.
            Assert.Equal(chest, User.everyDayTaskChest.Distinct().Count());
        }
        Assert.Null(EveryDayTasks.Current);
        Assert.False(EveryDayTasks.CanRefresh);
        Assert.Equal(4, User.everyDayTaskID.Distinct().Count());

        // A clock set back by a day brings no new tasks. The two days added afterwards end one day
        // after the start, and only that counts as new.
        Clock.Date += TimeSpan.FromDays(-1);
        EveryDayTasks.Renew();
        Assert.Null(EveryDayTasks.Current);
        Clock.Date += TimeSpan.FromDays(2);
        EveryDayTasks.Renew();
        Assert.NotNull(EveryDayTasks.Current);
        Assert.Empty(User.everyDayTaskChest);
    }

    [Theory]
    [InlineData("Get a present at home", true)]
    [InlineData("Get 2 presents at home", false)]
    [InlineData("Serve 2 favourite dishes", false)]
    [InlineData("Collect 2 new stars", true)]
    [InlineData("Collect 4 new stars", false)]
    [InlineData("Send a heart", false)]
    [InlineData("Make 4 bombs", true)]
    public void No_task_asks_for_more_than_is_left(string text, bool isPossible)
    {
        (User.homelandLevel, User.collectTimes, User.lastCollectTime) = (6, 9, SystemTime.Singleton.CurrentDataInt);
        LevelManager.Singleton.Init();
        // Three stars everywhere but one on level 7 leave two to be won, so a task for 2 stars is
        // possible and one for 4 is not.
        for (int level = 1; level <= LevelManager.Singleton.getMaxLevel(); level++) GameRecord.Levels.updateLevelData(level, level == 7 ? 1 : 3, 1000, 1, 0);
        // Single throws if a text is missing from the table or stands there twice, so a changed
        // text can't pass on the wrong row.
        Assert.Equal(isPossible,
            TaskLimits.Allow(TableDB.Singleton.EveryDayTaskTable.Rows.Single(task => task.m_Content == text)));
    }

    [Fact]
    public void Another_task_comes_at_once_and_then_after_half_an_hour_as_long_as_there_are_any()
    {
        // The first refresh is free at once, and each later one only after 1800 seconds. The loop
        // ends when the wait is over and there is still nothing left to offer.
        for (int i = 1; EveryDayTasks.CanRefresh; i++)
        {
            EveryDayTasks.Refresh();
            // The task from Renew and i refreshed ones, none of them repeated: two ids after the
            // first round.
            Assert.Equal(i + 1, User.everyDayTaskID.Distinct().Count());
            Assert.False(EveryDayTasks.CanRefresh);
            Clock.Date += TimeSpan.FromSeconds(1800);
        }
        // What the player can't do yet never came.
        Assert.All(User.everyDayTaskID, id => Assert.True(TableDB.Singleton.EveryDayTaskTable[id].m_LevelLocked <= 12));
        Assert.True(User.everyDayTaskID.Count > 40);
        Assert.Equal(0, EveryDayTasks.ProgressOf(EveryDayTasks.Current!));
    }

    [Fact]
    public void A_task_that_was_done_yesterday_opens_no_chest_today()
    {
        Do(EveryDayTasks.Current!, EveryDayTasks.Current!.m_Status);
        Assert.True(EveryDayTasks.IsDone);
        Clock.Date += TimeSpan.FromDays(1);
        // Renew has not run yet, so yesterday's finished task is still the stored one. It must
        // neither count as done nor light a red dot.
        Assert.Equal((false, 0), (EveryDayTasks.IsDone, RedDots.Count($"event {E_EVENT_UI_SELECT_TYPE.EVERY_DAY_TASK}")));
        Assert.Null(EveryDayTasks.OpenChest());
        EveryDayTasks.Renew();
        Assert.Equal(0, EveryDayTasks.ProgressOf(EveryDayTasks.Current!));
    }

    [Fact]
    public void Whoever_has_done_much_begins_each_task_with_nothing()
    {
        // A long history, 500 for each of the first 22 achievements, which a new task must not
        // count as its own.
        foreach (TableAchievement goal in TableDB.Singleton.AchievementTable.Rows.Take(22))
            GameRecord.Tasks.importTaskInfo(goal.m_Type, goal.m_Param, 500, false, false);
        for (int day = 0; day < 3; day++)
        {
            Clock.Date += TimeSpan.FromDays(1);
            EveryDayTasks.Renew();
            for (int chest = 0; chest < EveryDayTasks.Chests; chest++)
            {
                TableEveryDayTask task = EveryDayTasks.Current!;
                // Day and chest are on both sides only so that a failure tells where it happened.
                Assert.Equal((day, chest, 0), (day, chest, EveryDayTasks.ProgressOf(task)));
                Do(task, task.m_Status);
                Assert.NotNull(EveryDayTasks.OpenChest());
            }
        }
    }
}
