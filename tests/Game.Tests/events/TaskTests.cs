/*
 * Tests how a player's deeds become stored progress, achievements and notices. Report hands a deed
 * to ClientCore.Task; the tests then read the progress from GameRecord.Tasks, the ids already
 * announced from achieveHaveShow and the texts on screen from PAchievementPop. Notices lists only
 * visible labels, two for each achievement, so it is empty again once they have left.
 */
namespace GameTests;

public class TaskTests : WindowStage
{
    private static UserSetting User => GameRecord.User;

    private static void Report(E_TASK_CONDITIONS_TYPE type, int id, int value, bool add = true) =>
        ClientCore.Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, type, id, value, add);

    private static string[] Notices =>
        [.. PAchievementPop.Singleton!.Node.GetAll<Label>().Where(label => label.Node.ActiveInHierarchy)
            .Select(label => label.Text)];

    [Fact]
    public void Each_report_announces_the_next_achievement_that_it_completes_once()
    {
        Report(E_TASK_CONDITIONS_TYPE.STAR_GET, 0, 9, false);
        Assert.Empty(User.achieveHaveShow);
        // 21 stars pass the goals of 10 and 20 at once, but a report announces one achievement: 2
        // now, and 1005 only with the next report.
        Report(E_TASK_CONDITIONS_TYPE.STAR_GET, 0, 21, false);
        Assert.Equal([2], User.achieveHaveShow);
        Report(E_TASK_CONDITIONS_TYPE.STAR_GET, 0, 21, false);
        Assert.Equal([2, 1005], User.achieveHaveShow);
        // Neither a smaller number nor a further star announces anything again.
        Report(E_TASK_CONDITIONS_TYPE.STAR_GET, 0, 5, false);
        Report(E_TASK_CONDITIONS_TYPE.STAR_GET, 0, 22, false);
        Assert.Equal([2, 1005], User.achieveHaveShow);
        Assert.Equal(["Stargazer", "Collect 10 stars", "Pocketful of stars", "Collect 20 stars"], Notices);
    }

    [Fact]
    public void What_was_reached_in_an_earlier_run_is_marked_in_silence_and_old_missions_count_once()
    {
        int mission = TableDB.Singleton.TaskTable.GetRowByIndex(0)!.m_ID;
        TableTask row = TableDB.Singleton.TaskTable[mission];
        // Booked straight into the record, past the reports, so the goal is reached and nothing
        // has been announced.
        GameRecord.Tasks.importTaskInfo((int)E_TASK_CONDITIONS_TYPE.GET_PET_COUNT, 0, 1, false, false);
        User.newPlayerMissionID.AddRange([99999, mission]);
        User.newPlayerMissionValue.AddRange([5, 7]);
        // A report of something else sets off both: it moves the old missions into the progress
        // and marks achievement 15 without a notice.
        Report(E_TASK_CONDITIONS_TYPE.SHARE_COUNT, 0, 1);
        Assert.Equal(7, GameRecord.Tasks.getTaskProcess(row.m_ConcreteType, row.m_Conditions));
        Assert.Empty(User.newPlayerMissionID);
        Assert.Contains(15, User.achieveHaveShow);
        Assert.Empty(Notices);
    }

    [Fact]
    public void Pieces_are_reported_when_their_level_ends()
    {
        for (int i = 0; i < 200; i++) ClientCore.Task.Singleton.onPieceCrush(1);
        ClientCore.Task.Singleton.onPieceCrush(2);
        // Pieces are held back during a level, so nothing is booked yet.
        Assert.Equal(0, GameRecord.Tasks.getTaskProcess(3, 1));
        ClientCore.Task.Singleton.onLevelFinish();
        // The second end finds nothing left to book: the count stays 200 and does not become 400.
        ClientCore.Task.Singleton.onLevelFinish();
        Assert.Equal((200, 1), (GameRecord.Tasks.getTaskProcess(3, 1), GameRecord.Tasks.getTaskProcess(3, 2)));
        Assert.Equal(["Blue fingers", "Pick 200 blueberries"], Notices);
    }

    [Fact]
    public void Notices_stand_below_one_another_and_leave_by_themselves()
    {
        PAchievementPop.AddNewAchieve("One");
        PAchievementPop.AddNewAchieve("Two");
        Steps(96);
        Node[] shown = [.. PAchievementPop.Singleton!.Node.Children.Where(item => item.Active)];
        // The first notice stands above the second, so the difference is positive. It is compared
        // to one decimal.
        Assert.Equal(56, shown[0].LocalPosition.Y - shown[1].LocalPosition.Y, 1);
        Steps(100);
        Assert.Empty(Notices);
    }

    [Fact]
    public void A_deed_is_announced_once_also_when_the_game_was_started_anew()
    {
        World.LoadScene("MainScene");
        Steps(1);
        Report(E_TASK_CONDITIONS_TYPE.STAR_GET, 0, 10, false);
        Assert.Equal(["Stargazer", "Collect 10 stars"], Notices);
        GameRecord.Singleton.TickSaveRecord();
        // Time for the notice to leave, or it would still be found at the end.
        Steps(300);
        Store.Player.Reload();
        GameRecord.Singleton.Init();
        Report(E_TASK_CONDITIONS_TYPE.STAR_GET, 0, 11, false);
        // Brings up what may still be queued, so an empty list means that nothing was waiting
        // either.
        PAchievementPop.ShowWaiting();
        Assert.Empty(Notices);
    }
}
