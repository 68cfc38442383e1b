namespace GameTests.events;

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
            Do(task, task.m_Status - 1);
            Assert.Null(EveryDayTasks.OpenChest());
            Do(task, 5);
            Assert.Equal(task.m_Status, EveryDayTasks.ProgressOf(task));
            Assert.True(EveryDayTasks.OpenChest()!.Value.Given[0].IsValid());
            Assert.Equal(chest, User.everyDayTaskChest.Distinct().Count());
        }
        Assert.Null(EveryDayTasks.Current);
        Assert.False(EveryDayTasks.CanRefresh);
        Assert.Equal(4, User.everyDayTaskID.Distinct().Count());

        Clock.Date += TimeSpan.FromDays(-1);
        EveryDayTasks.Renew();
        Assert.Null(EveryDayTasks.Current);
        Clock.Date += TimeSpan.FromDays(2);
        EveryDayTasks.Renew();
        Assert.NotNull(EveryDayTasks.Current);
        Assert.Empty(User.everyDayTaskChest);
    }

    [Fact]
    public void Another_task_comes_at_once_and_then_after_half_an_hour_as_long_as_there_are_any()
    {
        for (int i = 1; EveryDayTasks.CanRefresh; i++)
        {
            EveryDayTasks.Refresh();
            Assert.Equal(i + 1, User.everyDayTaskID.Distinct().Count());
            Assert.False(EveryDayTasks.CanRefresh);
            Clock.Date += TimeSpan.FromSeconds(1800);
        }
        // What the player can't do yet never came.
        Assert.All(User.everyDayTaskID, id => Assert.True(TableDB.Singleton.EveryDayTaskTable[id].m_LevelLocked <= 12));
        Assert.True(User.everyDayTaskID.Count > 40);
        Assert.Equal(0, EveryDayTasks.ProgressOf(EveryDayTasks.Current!));
    }
}
