namespace GameTests;

/// <summary>From a task of the day to the place where it is done.</summary>
public class TaskPlaceTests : RoadTest
{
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
}
