using System.Text;
using System.Text.Json;

namespace GameTests.level_ui;

/// <summary>From a level to its result and on, as a player goes, with the content as it is shipped.</summary>
public class LevelRoadTests : GameTest
{
    private const int Number = 5;

    private static UserSetting User => GameRecord.User;
    private static GridManager Board => GridManager.Instance();

    public LevelRoadTests()
    {
        LayoutReader.Learn(typeof(ClientApp).Assembly);
        World.Begin("Scenes/Always");
        var level = BoardTest.Draw([.. Enumerable.Repeat("ooooooooo", 9)]);
        level.target_common = [new(0, 1, 12), new(0, 4, 9)];
        string text = JsonSerializer.Serialize(level, LevelJson.Default.EditorModelLevel);
        foreach (string name in (string[])[Number.ToString(), (Number + 1).ToString(), "level_temp"])
            FileUtils.WriteAllBytes(PathUtils.GetArchivePathFromProjectPath($"Assets/StreamingAssets/Levels/{name}.txt"), Encoding.UTF8.GetBytes(text));
        World.LoadScene("LoginScene");
        Until(() => UIManager.Singleton.GetWindow<BeginGame>("BeginGame") is { guestButton.Active: true });
        User.level = Number;
    }

    private static void Until(Func<bool> done, int most = 6000)
    {
        for (int i = 0; i <= most; i++)
        {
            if (done()) return;
            World.Step();
        }
        throw new TimeoutException($"after {most} updates in {World.SceneName}, input {Pointer.On}");
    }

    private static void Wait(float seconds)
    {
        for (int i = 0; i < seconds * 60; i++) World.Step();
    }

    private static T Shown<T>(string name) where T : class => UIManager.Singleton.GetWindow<T>(name)!;

    private static void Enter(int level = Number)
    {
        Scene.Singleton.EnterScene(3, level);
        Until(IsPlayersTurn);
    }

    private static bool IsPlayersTurn() =>
        Scene.Singleton.IsLoadingEnd() && !Scene.IsLoading() && Scene.Singleton.logicMain != null && !Board.touchLock && Pointer.On;

    private static void Move()
    {
        var group = MoveHelper.getGrpahs()[0].getGraph();
        Board.exchangePiece(group[^1].x, group[^1].y, new(group[0].x - group[^1].x, group[0].y - group[^1].y), true);
    }

    private static void LoseSteps()
    {
        Board.targetManager.useStep(Board.targetManager.getStep() - 1);
        Move();
        Until(() => Shown<GameOverLose>("UIGameOverLose") != null && Pointer.On);
    }

    private static int Failures => GameRecord.Levels.getFailedCount(Number);

    [Fact]
    public void A_won_level_pays_once_and_leads_to_the_next()
    {
        Enter();
        Board.targetManager.addStep(200);
        while (!Board.targetManager.isEnd)
        {
            Until(() => IsPlayersTurn() || Board.targetManager.isEnd);
            if (!Board.targetManager.isEnd) Move();
        }
        Board.targetManager.useStep(Board.targetManager.getStep() - 3);
        (int silver, int stamina) = (User.silver, User.stamina);
        Until(() => Shown<GameOverWin>("UIGameOverWin") != null && Pointer.On);
        int stars = Board.targetManager.star;
        Assert.Equal((silver + 300 * stars, Math.Min(50, stamina + 2 * stars - 1)), (User.silver, User.stamina));
        Assert.Equal((stars, Number + 1), (GameRecord.Levels.getStar(Number), User.level));

        var window = Shown<GameOverWin>("UIGameOverWin");
        window.onRetryClick();
        Wait(1);
        Shown<GamePrepare>("UIGamePrepare").ToBack();
        Wait(1);
        Assert.True(Pointer.On && window.activeInHierarchy);
        Assert.Equal(silver + 300 * stars, User.silver);
        window.onNextClick();
        Until(() => World.SceneName == "MainScene" && !Scene.IsLoading());
        Assert.Equal(Number + 1, LevelManager.Singleton.m_CurLevel);
    }

    [Fact]
    public void A_tap_does_not_wait_for_the_heart_that_flies_to_the_play_button()
    {
        Enter();
        GameOverWin.Open(3, 18000);
        Until(() => Shown<GameOverWin>("UIGameOverWin") != null);
        Shown<GameOverWin>("UIGameOverWin").onRetryClick();
        Wait(1);
        int stamina = User.stamina;
        Shown<GamePrepare>("UIGamePrepare").onPlayClick();
        Wait(0.2f);
        Assert.False(Scene.IsLoading());
        Pointer.Down(new(5, 5));
        Until(Scene.IsLoading, 2);
        Pointer.Up(new(5, 5));
        Until(IsPlayersTurn);
        Assert.Equal(stamina - 5, User.stamina);
    }

    [Theory]
    [InlineData(false, "Next level")]
    [InlineData(true, "To the map")]
    public void Only_the_last_level_promises_no_next_one(bool isLast, string text)
    {
        Enter(isLast ? LevelManager.Singleton.getMaxLevel() : Number);
        GameOverWin.Open(3, 18000);
        Until(() => Shown<GameOverWin>("UIGameOverWin") != null);
        Assert.Equal(text, Shown<GameOverWin>("UIGameOverWin").m_NextText.Text);
    }

    [Fact]
    public void A_lost_level_counts_once_and_another_try_is_paid()
    {
        Enter();
        LoseSteps();
        var window = Shown<GameOverLose>("UIGameOverLose");
        Until(() => window.m_RetryBtn.Active);
        Assert.False(Pointer.On);
        Wait(2);
        Assert.True(Pointer.On);
        Assert.Equal((1, 1), (Failures, User.continuousFirstFailCount));
        window.Show();
        Wait(13);
        Assert.Equal((1, 1), (Failures, User.continuousFirstFailCount));

        int stamina = User.stamina;
        window.onRetryClick();
        Until(IsPlayersTurn);
        Assert.Equal(stamina - TableDB.Singleton.GameCofnigTable[1].m_UseStamina, User.stamina);
        Assert.Equal(20, Board.targetManager.getStep());
    }

    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void Without_hearts_the_window_before_a_level_makes_room(int heartsThen, bool comesBack)
    {
        Enter();
        LoseSteps();
        User.stamina = 1;
        GamePrepare.Open(Shown<GameOverLose>("UIGameOverLose"), Board.getLevelConfig()!.getIntLevelName());
        Wait(1);
        Shown<GamePrepare>("UIGamePrepare").onPlayClick();
        Wait(1);
        Assert.Null(Shown<GamePrepare>("UIGamePrepare"));
        User.stamina = heartsThen;
        Shown<StaminaRechargeMain>("StaminaRecharge").ToBack();
        Wait(1);
        Assert.Null(Shown<StaminaRechargeMain>("StaminaRecharge"));
        Assert.Equal(comesBack, Shown<GamePrepare>("UIGamePrepare") != null);
        Assert.True(Pointer.On && Shown<GameOverLose>("UIGameOverLose") != null);
    }

    [Theory]
    [InlineData(0, 49, 0, 0)]
    [InlineData(1, 49, 0, 49)]
    [InlineData(0, 48, -1, 48)]
    public void Five_more_steps_cost_an_item_or_diamonds(int items, int diamonds, int itemsLeft, int diamondsLeft)
    {
        Enter();
        GiftPack.Of(GIFT_TYPE.FIVE_STEP).Take();
        if (items > 0) GameRecord.Items.addItem((int)Item_Type.ADD_FIVE_STEP, items);
        User.diamond = diamonds;
        LoseSteps();
        Shown<GameOverLose>("UIGameOverLose").onBuyStepClick();
        if (itemsLeft < 0)
        {
            Wait(2);
            Assert.Equal(diamondsLeft, User.diamond);
            // The clock stands still while the player looks round in the shop.
            Wait(12);
            Assert.Equal(0, Failures);
            Shown<GameShop>("GameShop").ToBack();
            Wait(2);
            Assert.True(Pointer.On);
            Wait(12);
            Assert.Equal(1, Failures);
            return;
        }
        Until(IsPlayersTurn);
        Assert.Equal((5, itemsLeft, diamondsLeft), (Board.targetManager.getStep(), GameRecord.Items.getItemCount((int)Item_Type.ADD_FIVE_STEP), User.diamond));
        Assert.Equal(0, Failures);
        Move();
        Until(IsPlayersTurn);
        Assert.Equal(4, Board.targetManager.getStep());
    }

    [Fact]
    public void Who_has_neither_may_play_on_for_money_once()
    {
        Enter();
        User.diamond = 48;
        LoseSteps();
        Shown<GameOverLose>("UIGameOverLose").onBuyStepClick();
        Wait(1);
        Shown<PaymentWindow>("Payment").OnAccept();
        Until(IsPlayersTurn);
        Assert.Equal((5, 48), (Board.targetManager.getStep(), User.diamond));
        LoseSteps();
        Shown<GameOverLose>("UIGameOverLose").onBuyStepClick();
        Wait(2);
        Assert.NotNull(Shown<GameShop>("GameShop"));
    }

    [Fact]
    public void What_was_bought_before_the_level_comes_in_one_after_the_other()
    {
        User.silver = 5000;
        User.level = 20;
        var attempt = new LevelStart(Number, Number.ToString(), false);
        for (int slot = 0; slot < StartBoosters.Count; slot++) Assert.True(attempt.Boosters.Choose(slot));
        Assert.True(attempt.Begin());
        Scene.Singleton.EnterScene(3, Number);
        Until(() => Shown<GameWindow>("UIGame") != null);
        var window = Shown<GameWindow>("UIGame");
        Assert.Equal("20", window.m_step.Text);
        Until(IsPlayersTurn);
        Assert.Equal("23", window.m_step.Text);
        Assert.True(Board.isBuyRefreshItem);
        window.m_itemManager.onItemClick(1);
        Assert.False(Board.isBuyRefreshItem);
        Until(IsPlayersTurn);
        Assert.Contains(Board.Columns(), grid => grid.middlePiece is { name: "bomb" });
    }

    [Fact]
    public void A_tool_is_taken_when_it_has_struck_and_what_the_level_gives_goes_first()
    {
        const int Hammer = (int)Item_Type.HAMMER, Slot = 0;
        Scene.Singleton.EnterScene(3, 9);
        Until(IsPlayersTurn);
        int owned = GameRecord.Items.getItemCount(Hammer);
        GameRecord.Items.addItem(Hammer, 1);
        Board.temp_item[Hammer] = 1;
        var bar = Shown<GameWindow>("UIGame").m_itemManager;
        bar.onBuyItemOver();
        Assert.Equal((owned + 2).ToString(), bar.itemImage[Slot].Node.Parent!.Find("num")!.Get<Label>()!.Text);

        bar.onItemClick(Slot);
        Assert.NotNull(Board.gameItem);
        bar.onItemClick(Slot);
        Assert.Null(Board.gameItem);
        foreach (int left in (int[])[owned + 1, owned])
        {
            bar.onItemClick(Slot);
            var cell = Board.Columns().First(grid => grid.middlePiece is { name: "normal" } && grid.topPiece == null);
            Board.gameItem!.onClickPiece(cell.x, cell.y);
            // Nothing else can be taken while it strikes.
            bar.onItemClick(1);
            Assert.Null(Board.gameItem);
            Until(() => !Board.itemLock && IsPlayersTurn());
            Assert.Equal(left, GameRecord.Items.getItemCount(Hammer));
        }
        Assert.Equal(Board.getLevelConfig().getStep(), Board.targetManager.getStep());
    }

    [Theory]
    [Trait("Speed", "Slow")]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Whatever_is_tapped_the_game_goes_on(int seed)
    {
        var chance = new Random(seed);
        User.silver = 5000;
        User.diamond = 100;
        for (int id = 6; id <= 9; id++) GameRecord.Items.addItem(id, 3);
        Enter();
        int deaf = 0, longest = 0, feast = 0;
        for (int update = 0; update < 20000; update++)
        {
            World.Step();
            // Once the last wish is fulfilled, the feast has the input to itself.
            bool isFeast = UIManager.Singleton.GetWindow<GameWindow>("UIGame", true) is { IsTargetFinish: true };
            longest = Math.Max(longest, deaf = Pointer.On || isFeast ? 0 : deaf + 1);
            feast = Pointer.On || !isFeast ? 0 : feast + 1;
            Assert.True(feast < 90 * 60, "the feast does not end");
            if (World.SceneName == "MainScene" && !Scene.IsLoading() && Scene.Singleton.IsLoadingEnd()) Scene.Singleton.EnterScene(3, Number);
            if (chance.Next(400) == 0)
            {
                Application.Pause(true);
                Application.Pause(false);
            }
            if (IsPlayersTurn() && chance.Next(30) == 0 && !Board.getMain().Paused && MoveHelper.getGrpahs().Count > 0) Move();
            if (chance.Next(6) != 0) continue;
            var point = new System.Numerics.Vector2(chance.Next(640), chance.Next(1136));
            Pointer.Down(point);
            Pointer.Up(point);
            Assert.True(User.silver >= 0 && User.diamond >= 0 && User.stamina >= 0);
        }
        Assert.InRange(longest, 0, 6 * 60);
        Assert.Equal("", ReadLog(LogLevel.Error));
    }
}
