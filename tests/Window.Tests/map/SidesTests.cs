namespace GameTests.map;

/// <summary>What stands beside the game when a scene opens: on the map, what belongs to the land.</summary>
public class SidesTests : RoadTest
{
    [Fact]
    public void A_duel_leaves_no_trace_beside_the_map()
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

        Assert.Equal(["game_bgtop_2_sides", "sides", "game_bgtop_2_sides"], seen);
    }
}
