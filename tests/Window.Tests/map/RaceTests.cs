using vorlat.messages;

namespace GameTests;

/// <summary>From the map into the race of the week and back, as a player goes.</summary>
public class RaceTests : RoadTest
{
    public RaceTests()
    {
        Week.weekMatchTempTime = 2;
        Scene.Singleton.EnterMap();
        Until(() => IsOpen(Global.MAIN_SCENE_NAME));
    }

    private static WeekSetting Week => GameRecord.Weeks;
    private static GridManager Board => GridManager.Instance();

    private static void Begin(E_WEEKGAME_TYPE type)
    {
        UIWeekMatch.Open(null);
        Until(() => Shown<UIWeekMatch>("UIWeekMatch") != null && Pointer.On);
        Week.SetWeekData(new() { weekType = type, weekCount = 0, lastWeekAwardTime = 1 });
        Shown<UIWeekMatch>("UIWeekMatch").onPlayClick();
        Until(() => IsOpen("GameScene") && !Board.touchLock);
        Assert.Equal((int)type, Board.level.getWeeklyType());
    }

    private static void Move()
    {
        var group = MoveHelper.getGrpahs()[0].getGraph();
        Board.exchangePiece(group[^1].x, group[^1].y, new(group[0].x - group[^1].x, group[0].y - group[^1].y), true);
    }

    [Fact]
    public void A_race_that_is_left_halfway_costs_its_try_and_keeps_what_it_has_brought()
    {
        Begin(E_WEEKGAME_TYPE.ROCK);
        Assert.Equal(1, Week.weekMatchTempTime);
        for (int fish = 0; fish < 3; fish++) Fish.release(4, 6);
        Until(() => Board.isAllPieceLanded() && !Board.touchLock);
        Move();
        Until(() => !Board.touchLock);
        // What comes without a step, as by the lantern, counts as well.
        Fish.release(4, 6);
        Until(() => Board.isAllPieceLanded() && !Board.touchLock);
        int fishes = Board.weeklyMatch.getScore();
        Assert.InRange(fishes, 4, 100);

        GamePause.Quit();
        Until(() => IsOpen(Global.MAIN_SCENE_NAME) && Shown<UIWeekMatch>("UIWeekMatch") != null);
        Assert.Equal((1, 0, fishes), (Week.weekMatchTempTime, Week.weekMatchTempCollectNum, Week.Best));
        // The try that is left doesn't call; one that was earned since does.
        Assert.Equal(0, RedDots.Count("week"));
        Week.weekMatchTempTime++;
        Assert.Equal(2, RedDots.Count("week"));
    }

    [Theory]
    [InlineData(E_WEEKGAME_TYPE.ROCK)]
    [InlineData(E_WEEKGAME_TYPE.CHRISTMAS)]
    [InlineData(E_WEEKGAME_TYPE.NEWYEAR)]
    public void Without_steps_a_race_can_go_on_or_ends_with_its_result(E_WEEKGAME_TYPE type)
    {
        Begin(type);
        int tools = GameRecord.Items.getItemCount((int)Item_Type.ADD_FIVE_STEP);
        LoseAllSteps();
        Shown<GameOverLose>("UIGameOverLose").onBuyStepClick();
        Until(() => Shown<GameOverLose>("UIGameOverLose") == null && !Board.touchLock && Pointer.On);
        Assert.Equal((5, tools - 1),
            (Board.targetManager.getStep(), GameRecord.Items.getItemCount((int)Item_Type.ADD_FIVE_STEP)));

        LoseAllSteps();
        int score = Board.weeklyMatch.getScore();
        Shown<GameOverLose>("UIGameOverLose").onCloseClick();
        Until(() => Shown<UIWeekMatchOver>("UIWeekMatchOver") != null && Pointer.On);
        Assert.Equal((score, 0), (Week.Best, Week.weekMatchTempCollectNum));
        for (int i = 0; i < 200; i++) World.Step();
        Shown<UIWeekMatchOver>("UIWeekMatchOver").ToBack();
        Until(() => IsOpen(Global.MAIN_SCENE_NAME) && Shown<UIWeekMatch>("UIWeekMatch") != null);
    }

    private static void LoseAllSteps()
    {
        Board.targetManager.useStep(Board.targetManager.getStep() - 1);
        Move();
        Until(() => Shown<GameOverLose>("UIGameOverLose") != null && Pointer.On);
    }

    [Fact]
    public void The_chest_of_a_week_opens_once()
    {
        UIWeekMatch.Open(null);
        Until(() => Shown<UIWeekMatch>("UIWeekMatch") != null && Pointer.On);
        var window = Shown<UIWeekMatch>("UIWeekMatch");
        Week.SetWeekData(new() { weekType = E_WEEKGAME_TYPE.ROCK, weekCount = 299, lastWeekAwardTime = 1 });
        window.onChestClick();
        Assert.False(Week.IsChestOpened);
        Week.SetWeekData(new() { weekType = E_WEEKGAME_TYPE.ROCK, weekCount = 300, lastWeekAwardTime = 1 });
        window.onChestClick();
        Assert.True(Week.IsChestOpened);
        Assert.False(WeekMatch.IsChestReady);
        Week.SetWeekData(new() { weekType = E_WEEKGAME_TYPE.CHRISTMAS, weekCount = 500, lastWeekAwardTime = 2 });
        Assert.True(WeekMatch.IsChestReady);
    }

    [Fact]
    public void A_full_chest_outlives_its_week()
    {
        Week.SetWeekData(new() { weekType = E_WEEKGAME_TYPE.ROCK, weekCount = 300, lastWeekAwardTime = 1 });
        string before = GameRecord.User.Format() + GameRecord.Items.Format();
        WeekData next = new() { weekType = E_WEEKGAME_TYPE.CHRISTMAS, weekCount = 0, lastWeekAwardTime = 2 };
        WeekMatch.Hear(next);
        string after = GameRecord.User.Format() + GameRecord.Items.Format();
        Assert.NotEqual(before, after);
        WeekMatch.Hear(next);
        Assert.Equal(after, GameRecord.User.Format() + GameRecord.Items.Format());
    }
}
