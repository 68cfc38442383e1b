namespace GameTests;

/// <summary>What stands beside the game when a scene opens: on the map, what belongs to the land.</summary>
public class SidesTests : RoadTest
{
    [Fact]
    public void Neither_a_duel_nor_the_garden_leaves_a_trace_beside_the_map()
    {
        Files.Shipped = Built;
        GameRecord.User.level = LevelManager.Singleton.m_CurLevel = 20;
        List<string> seen = [];
        Scene.Singleton.Opened += () => seen.Add(Scenery.Beside());

        foreach (Action enter in (Action[])[Scene.Singleton.EnterMap, Scene.Singleton.EnterBattleMap, Scene.Singleton.EnterMap])
        {
            int before = seen.Count;
            enter();
            Until(() => seen.Count > before && !Scene.IsLoading());
        }

        GameHomeland.Open(UIManager.Singleton.GetWindow(UIWindowType.UI_MAIN_TOP));
        UIManager.Singleton.GetWindow<GameHomeland>(UIWindowType.UI_HOMELAND)!.ToBack();

        Assert.Equal(["game_bgtop_2_sides", "sides", "game_bgtop_2_sides", "sides", "game_bgtop_2_sides"], seen);
    }
}
