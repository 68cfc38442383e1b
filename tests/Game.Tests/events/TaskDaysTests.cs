/*
 * Gives the player 500 in each of the first 22 achievements, then finishes four tasks a day for
 * three days and expects each of them to begin at zero. Renew opens a round and the clock moves on
 * at its end, so the first round is the starting day. Opening a chest is what brings on the next
 * task.
 */
namespace GameTests.events;

public class TaskDaysTests : GameTest
{
    [Fact]
    public void Whoever_has_done_much_begins_each_task_with_nothing()
    {
        TableDB.Singleton.LoadTables();
        GameRecord.Singleton.Init();
        GameRecord.User.level = 12;
        foreach (TableAchievement goal in TableDB.Singleton.AchievementTable.Rows.Take(22))
            GameRecord.Tasks.importTaskInfo(goal.m_Type, goal.m_Param, 500, false, false);
        for (int day = 0; day < 3; day++)
        {
            EveryDayTasks.Renew();
            for (int chest = 0; chest < 4; chest++)
            {
                TableEveryDayTask task = EveryDayTasks.Current!;
                Assert.Equal((day, chest, 0), (day, chest, EveryDayTasks.ProgressOf(task)));
                TableAchievement goal = TableDB.Singleton.AchievementTable[task.m_AchivementID];
                GameRecord.Tasks.importTaskInfo(goal.m_Type, goal.m_Param, task.m_Status, true, false);
                Assert.NotNull(EveryDayTasks.OpenChest());
            }
            Clock.Date += TimeSpan.FromDays(1);
        }
    }
}
