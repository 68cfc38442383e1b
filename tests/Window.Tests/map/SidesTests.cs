/*
 * Checks which scenery stands beside the game as the player goes from place to place. The test
 * listens to Scene.Moved and notes each change of Scenery.Beside() in _seen. Go takes the growth
 * of that list as its sign of arrival, so each step has to change the scenery, or Go would not get
 * past its wait.
 */
namespace GameTests;

/// <summary>What stands beside the game when the player comes to another place: on the map, what belongs to the land.</summary>
public class SidesTests : RoadTest
{
    private readonly List<string> _seen = [];

    [Fact]
    public void Neither_a_duel_nor_the_garden_the_shop_or_the_fair_leaves_a_trace_beside_the_map()
    {
        Files.Shipped = Built;
        GameRecord.User.level = LevelManager.Singleton.m_CurLevel = 20;
        Scene.Singleton.Moved += () =>
        {
            // Moved may come again with the same scenery; only a change is stored.
            if (_seen.LastOrDefault() != Scenery.Beside()) _seen.Add(Scenery.Beside());
        };

        foreach (Action enter in (Action[])[Scene.Singleton.EnterMap, Scene.Singleton.EnterBattleMap, Scene.Singleton.EnterMap])
            Go(enter);
        Assert.Equal(["game_bgtop_2_sides", "sides", "game_bgtop_2_sides"], _seen);

        _seen.Clear();
        var map = UIManager.Singleton.GetWindow(UIWindowType.UI_MAIN_TOP);
        foreach (var (window, open) in (ReadOnlySpan<(string, Action)>)[
            (UIWindowType.UI_HOMELAND, () => GameHomeland.Open(map)),
            (UIWindowType.UI_GAME_SHOP, () => Shop.Open(map, SHOP_UI_SELECT_TYPE.ITEM, TEXTINFO_TYPE.NOT_ENOUGH_ITEM)),
            (UIWindowType.UI_EVENT, () => EventMain.Open(map, E_EVENT_UI_SELECT_TYPE.ROULETTE))])
        {
            Go(open);
            Go(() => ((WPanel)UIManager.Singleton.GetWindow(window)!).ToBack());
        }
        Assert.Equal(["sides", "game_bgtop_2_sides", "sides", "game_bgtop_2_sides", "week_newyear_sides", "game_bgtop_2_sides"],
            _seen);
    }

    private void Go(Action enter)
    {
        // Read before enter(), so that a change made during the call itself counts too.
        int before = _seen.Count;
        enter();
        Until(() => _seen.Count > before && !Scene.IsLoading() && Pointer.On);
    }
}
