/*
 * Starts from the open map and follows tasks to the window or level where they can be done.
 * TaskPlaces.Go takes a row of the task table, found by its text, and the tests then wait until
 * the place has opened. The last test takes the same way through the button of the fair. For tasks
 * done on a board, the level picked is read from LevelManager once the window before a level is
 * open.
 */
namespace GameTests;

/// <summary>From a task of the day to the place where it is done.</summary>
public class TaskPlaceTests : RoadTest
{
    /// <summary>
    /// Runs before each case, so every task starts from the loaded map.
    /// </summary>
    public TaskPlaceTests()
    {
        Scene.Singleton.EnterMap();
        Until(() => IsOpen(Global.MAIN_SCENE_NAME));
    }

    [Theory]
    [InlineData("Send 3 hearts", "FriendListPanel")]
    [InlineData("Get a present at home", "UIHomeland")]
    [InlineData("Play a duel", "BattleMap")]
    public void A_task_leads_to_where_it_is_done(string text, string place)
    {
        TaskPlaces.Go(TableDB.Singleton.EveryDayTaskTable.Rows.Single(task => task.m_Content == text));
        Until(() => World.TopNodes.SelectMany(node => node.GetAll<WPanel>())
            .Any(window => window.Node.ActiveInHierarchy && window.Node.Name.StartsWith(place)));
    }

    [Theory]
    [InlineData("Collect 2 new stars", 120, 118)]
    [InlineData("Make a bomb", 120, 120)]
    [InlineData("Pick 40 grapes", 119, 118)]
    [InlineData("Pick 40 pears", 119, 119)]
    [InlineData("Make a bomb", 106, 105)] // Its gate is closed.
    public void A_task_leads_to_the_nearest_level_in_which_it_can_be_done(string text, int own, int level)
    {
        // Level 118 alone has two stars, so new stars lead there even from 120. The fourth value
        // is 1 only below the player's own level and 0 from there on.
        for (int won = 1; won <= 120; won++) GameRecord.Levels.updateLevelData(won, won == 118 ? 2 : 3, 9000, won < own ? 1 : 0, 0);
        GameRecord.User.level = own;
        // Waits until taps are accepted before the task is followed.
        Until(() => Pointer.On);
        TaskPlaces.Go(TableDB.Singleton.EveryDayTaskTable.Rows.Single(task => task.m_Content == text));
        Until(() => UIManager.Singleton.GetWindowActive(UIWindowType.UI_GAME_PREPARE));
        Assert.Equal(level, LevelManager.Singleton.m_CurLevel);
    }

    [Fact]
    public void The_fair_leads_to_the_level_in_which_its_task_is_done()
    {
        EveryDayTasks.Renew();
        // Set after Renew, so that this one task is what the day holds and not what Renew chose.
        GameRecord.User.everyDayTaskID =
            [TableDB.Singleton.EveryDayTaskTable.Rows.First(task => task.m_Content == "Make a bomb").m_ID];
        EventMain.Open(UIManager.Singleton.GetWindow(UIWindowType.UI_MAIN_TOP), E_EVENT_UI_SELECT_TYPE.EVERY_DAY_TASK);
        EventMain fair = UIManager.Singleton.GetWindow<EventMain>(UIWindowType.UI_EVENT)!;
        // The fair must have a current page before another can be selected.
        Until(() => Pointer.On && fair.Current is not null);
        fair.Select(E_EVENT_UI_SELECT_TYPE.EVERY_DAY_TASK);
        fair.Node.GetBelow<EventEveryDayTaskPanel>()!.OnClick();
        Until(() => UIManager.Singleton.GetWindowActive(UIWindowType.UI_GAME_PREPARE));
    }
}
