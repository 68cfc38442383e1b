/*
 * Covers the smaller parts of the record: levels, tasks, the weekly match, pets and device
 * settings. Most tests feed results or server messages into one setting and check its counts or
 * its text. Some follow effects into a neighbour, as stars reach the tasks and clothes depend on
 * the items owned. The tables and the player come from RecordTest.
 */
using Wire = vorlat.messages;

namespace GameTests;

public class SettingTests : RecordTest
{
    [Fact]
    public void A_level_keeps_the_best_of_every_result()
    {
        LevelSetting levels = GameRecord.Levels;
        // Each value keeps its own best: 3 stars from the second result, 9000 points from the
        // first, 2 failures from the third. The star total is 3 + 1 = 4 and not the sum of all
        // results, and the task for stars follows it.
        levels.updateLevelData(5, 2, 9000, 0, 0);
        levels.updateLevelData(5, 3, 8000, 1, 0);
        levels.updateLevelData(5, 0, 0, 0, 2);
        levels.updateLevelData(6, 1, 10, 2, 0);

        Assert.Equal("{\"level\":5,\"star\":3,\"score\":9000,\"isUnlocked\":1,\"failedCount\":2}|" +
            "{\"level\":6,\"star\":1,\"score\":10,\"isUnlocked\":0,\"failedCount\":0}|" +
            "~{\"level\":0,\"helpCount\":0}", levels.Format());
        Assert.Equal(4, levels.m_TotalStarCount);
        Assert.Equal(4, GameRecord.Tasks.getTaskProcess((int)E_TASK_CONDITIONS_TYPE.STAR_GET, 0));
    }

    [Fact]
    public void A_level_that_the_server_lists_twice_takes_its_last_entry()
    {
        GameRecord.Levels.setLevel(9);
        // The count belongs to the level set just before, here 9. It must survive SetLevelData,
        // which gets null as its second argument.
        GameRecord.Levels.setHelpCount(2);
        // The last entry replaces the first, so the total is 3 stars and not 1 + 3 = 4.
        Wire.Level[] twice = [new() { level = 1, stars = 1 }, new() { level = 1, stars = 3 }];
        Assert.True(GameRecord.Levels.SetLevelData(twice, null));
        Assert.Equal((3, 2), (GameRecord.Levels.m_TotalStarCount, GameRecord.Levels.getHelpCount(9)));
    }

    [Fact]
    public void Tasks_are_set_or_added_and_keep_their_order()
    {
        TaskSetting tasks = GameRecord.Tasks;
        // The fourth argument chooses between setting and adding. Two calls with false leave 1,
        // while two with true make 1 + 1 = 2.
        tasks.importTaskInfo(8, 7, 1, false, true);
        tasks.importTaskInfo(4, 0, 1, true, true);
        tasks.importTaskInfo(8, 7, 1, false, true);
        tasks.importTaskInfo(4, 0, 1, true, true);
        // Comes last but is written second, because the text groups entries by type, in the order
        // in which the types first appeared.
        tasks.importTaskInfo(8, 2, 5, true, true);

        Assert.Equal("{\"m_Type\":8,\"m_Param\":7,\"m_Value\":1}|{\"m_Type\":8,\"m_Param\":2,\"m_Value\":5}|" +
            "{\"m_Type\":4,\"m_Param\":0,\"m_Value\":2}|", tasks.Format());
        List<Wire.TaskData> sent = tasks.convertToDBData();
        tasks.SetTaskData(sent);
        Assert.Equal((2, 0), (tasks.getTaskProcess(4, 0), tasks.getTaskProcess(4, 1)));
    }

    [Theory]
    [InlineData(2, 2, 0)]
    [InlineData(3, 0, 1)]
    [InlineData(4, 0, 1)]
    public void Every_third_level_earns_an_attempt_at_the_weekly_match(int plays, int left, int attempts)
    {
        // The setter does the counting: from 3 on it goes back to 0 and grants one attempt. A
        // value of 4 also leaves 0, with no rest carried over.
        GameRecord.Weeks.levelPlayTime = plays;
        Assert.Equal((left, attempts), (GameRecord.Weeks.levelPlayTime, GameRecord.Weeks.weekMatchTempTime));
    }

    [Theory]
    [InlineData(0L, 0)]
    [InlineData(0b111L, 3)]
    [InlineData(0xFFFFFFFFL, 32)]
    [InlineData(-1L, -1)]
    public void The_next_reward_is_the_first_not_taken(long taken, int next)
    {
        // Each bit is one reward taken. 0b111 has bits 0 to 2 set, so 3 is next; 32 set bits give
        // 32, which needs the full long; with all 64 set there is none left and the answer is -1.
        Assert.True(GameRecord.Weeks.SetWeekData(new Wire.WeekData { dayRewardFlag = taken }));
        Assert.Equal(next, GameRecord.Weeks.GetDayRewardIndex());
    }

    [Theory]
    [InlineData(20, 0, 12)]
    [InlineData(20, 15, 15)]
    [InlineData(21, 5, 5)]
    public void A_play_of_which_the_server_has_not_heard_counts_until_the_week_is_over(int week, int told, int counted)
    {
        WeekSetting weeks = GameRecord.Weeks;
        weeks.SetWeekData(new Wire.WeekData { lastWeekAwardTime = 20, weekCount = 0 });
        weeks.weekMatchTempCollectNum = 12;
        // Finish makes the 12 count before the server knows of them. In the same week the larger
        // number wins, 12 over 0 but 15 over 12. A new week drops the 12 and takes the server's 5.
        weeks.Finish();
        weeks.SetWeekData(new Wire.WeekData { lastWeekAwardTime = week, weekCount = told });
        Assert.Equal(counted, weeks.weekMatchCollectNum);
    }

    [Fact]
    public void Pets_wear_items_of_which_there_are_enough()
    {
        PetSetting pets = GameRecord.Pets;
        GameRecord.Items.addItem(9, 3);
        pets.obtainPet(1);
        pets.obtainPet(2);
        pets.obtainPet(2);
        pets.setPetOn(2);
        pets.equipItem(1, 9);
        pets.equipItem(2, 9);
        // Item 0 changes nothing: both pets keep their glasses, so 3 - 2 = 1 is left.
        pets.equipItem(2, 0);
        Assert.Equal(1, pets.getLeftEquipmentCount(9));

        GameRecord.Singleton.ForceSave();
        Restart();
        pets = GameRecord.Pets;
        Assert.Equal([2], pets.curPlayList);
        Assert.Equal([0, 9, 0], pets.petDict[1].dressItem);
        // The number left has to be worked out again from what the loaded pets wear. Taking the
        // glasses off one pet frees one, and clearing the pets frees all 3.
        Assert.Equal(1, pets.getLeftEquipmentCount(9));
        pets.unloadItem(1, 9);
        Assert.Equal((false, true), (pets.checkIsDressItem(1, 9), pets.checkIsDressItem(2, 9)));
        Assert.Equal(2, pets.getLeftEquipmentCount(9));

        pets.Clear();
        Assert.Equal(3, pets.getLeftEquipmentCount(9));
    }

    [Fact]
    public void The_settings_of_the_device_outlive_a_restart()
    {
        GameRecord.System.SetMusicToggle(false);
        // Added straight to the collection with no save call here; the end of the frame must still
        // write it.
        GameRecord.System.TutorialStats.Add(5);
        EndFrame();
        Restart();
        Assert.Equal((false, true), (GameRecord.System.IsMusicOn(), GameRecord.System.IsEffectMusicOn()));
        Assert.Equal([5], GameRecord.System.TutorialStats);
    }
}
