/*
 * Runs the game from the login scene to the map or into a level, stepping the simulated world one
 * update at a time. The constructor prepares the layouts, a base scene and a full board for level
 * 1. Start then loads the login scene and waits for the button through Until, which also serves
 * the later waits. Those waits are counted in updates, so a limit on them is a limit on the
 * player's time. Ship has to write a file before the step that reads it.
 */
using System.Text;
using System.Text.Json;

namespace GameTests;

/// <summary>The whole way from the first frame, with the content as it is shipped.</summary>
public class StartTests : GameTest
{
    public StartTests()
    {
        LayoutReader.Learn(typeof(ClientApp).Assembly);
        World.Begin("Scenes/Always");
        Ship("Levels/1.txt",
            JsonSerializer.Serialize(BoardTest.Draw([.. Enumerable.Repeat("ooooooooo", 9)]), LevelJson.Default.EditorModelLevel));
    }

    // A newer copy goes before what comes with the game.
    private static void Ship(string file, string text) =>
        FileUtils.WriteAllBytes(PathUtils.GetArchivePathFromProjectPath("Assets/StreamingAssets/" + file),
            Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// Looked up anew at each use, so it turns null once the window is gone.
    /// </summary>
    private static BeginGame? Begin => UIManager.Singleton.GetWindow<BeginGame>("BeginGame");

    /// <summary>Steps until something is so, and tells after how many updates it was.</summary>
    private static int Until(Func<bool> done, int most = 300)
    {
        // The condition is tested before a step, so a result of 0 means that it held already.
        for (int i = 0; i <= most; i++)
        {
            if (done()) return i;
            World.Step();
        }
        throw new TimeoutException($"after {most} updates in {World.SceneName}");
    }

    /// <summary>Starts the game, and tells after how many updates its button was offered.</summary>
    private static int Start()
    {
        World.LoadScene("LoginScene");
        return Until(() => Begin is { guestButton.Active: true });
    }

    [Theory]
    [InlineData(1, SCENE_TYPE.GAME, "GameScene")]
    [InlineData(2, SCENE_TYPE.HALL, "MainScene")]
    public void The_button_is_offered_at_once_and_leads_into_the_first_level_and_later_to_the_map(int level,
        SCENE_TYPE type, string scene)
    {
        Assert.InRange(Start(), 1, 30);
        Assert.True(Pointer.On);
        Assert.True(GameRecord.Singleton.IsInited);

        // This has to happen after Start, which loads the record, and before the click, which
        // chooses the target by it: 1 opens the level itself, 2 the map.
        GameRecord.User.level = level;
        Begin!.OnBeginClicked();
        Until(IsSceneOpen);
        Assert.Equal((type, scene), (Scene.Singleton.SceneType, World.SceneName));
        Assert.Null(Begin);
    }

    [Theory]
    [InlineData(Global.PELRO_CHANNEL_ID, 60)]
    [InlineData(Global.ZOBRA_CHANNEL_ID, 1)]
    [InlineData(Global.OSTRIK_CHANNEL_ID, 180)]
    public void Channels_with_a_start_of_their_own_come_to_the_button_too(int channel, int updates)
    {
        Ship("Config/Channel", $"ChannelID={channel}");
        Assert.InRange(Start(), updates, updates + 10);
    }

    [Fact]
    public void A_level_opens_within_a_third_of_a_second_and_can_be_left_while_time_stands_still()
    {
        Start();
        Scene.Singleton.EnterLevel(1);
        Assert.InRange(Until(IsSceneOpen), 1, 20);
        Assert.NotNull(Scene.Singleton.logicMain);
        Assert.NotEmpty(World.Find("board/pieces")!.Children);

        // At a scale of 0 scaled time stands still, so a scene change that waited for it would
        // hang here until the limit throws.
        Clock.Scale = 0;
        Scene.Singleton.EnterMap();
        Until(IsSceneOpen);
        Assert.Null(Scene.Singleton.logicMain);
        Assert.Null(World.Find("board"));
    }

    [Fact]
    public void A_level_that_cannot_be_read_takes_nothing_and_leads_back_to_the_map()
    {
        Start();
        Ship("Levels/1.txt", "{");
        int hearts = GameRecord.User.stamina;
        // Begin and Retry must notice the broken file before they charge anything: both return
        // false and the stamina stays the same.
        Assert.False(new LevelStart(1, "1", false).Begin());
        Assert.False(new LevelStart(1, "1", false).Retry());
        Assert.Equal(hearts, GameRecord.User.stamina);
        Scene.Singleton.EnterLevel(1);
        Until(() => World.SceneName == "MainScene" && IsSceneOpen());
    }

    [Fact]
    public void In_the_background_a_level_stands_still_and_the_record_is_safe()
    {
        Start();
        Scene.Singleton.EnterLevel(1);
        Until(IsSceneOpen);
        GameRecord.User.silver = 4321;
        bool moves = false;
        FrameScheduler.Instance().add(1, () => moves = true);
        Application.Pause(true);
        // A game that closes goes on until its last copy of the record has been sent.
        World.Step();
        Assert.Equal((0, false), (Clock.Scale, moves));
        // Init loads the record again, so 4321 has to come from what the pause has saved.
        GameRecord.Singleton.Init();
        Assert.Equal(4321, GameRecord.User.silver);
        Application.Pause(false);
        World.Step();
        Assert.Equal((1, true), (Clock.Scale, moves));
    }

    /// <param name="isClosed">The window was closed a moment before: the last frame opens the chest.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_chest_that_was_won_before_the_game_ended_waits_on_the_map_and_comes_once(bool isClosed)
    {
        Start();
        GameRecord.User.tutorial.Add(1);
        GameRecord.User.level = 17;
        new WinAward(LevelManager.Singleton.GetLevel(16), 2, 100).Give();
        GameRecord.Singleton.ForceSave();
        // Read after Give, so whatever that call has already paid is included and the growth
        // checked below comes later.
        int silver = GameRecord.User.silver;

        restart();
        // Left open, the game runs all 240 updates. Closed, it is paused before each update and
        // the loop ends as soon as the chest appears, so the silver must have been credited by
        // then.
        for (int i = 0; i < 240 && !(isClosed && chest() != null); i++)
        {
            if (isClosed) Application.Pause(true);
            World.Step();
        }
        Assert.NotNull(chest());
        Assert.True(GameRecord.User.silver > silver);
        if (isClosed) Application.End();
        restart();
        for (int i = 0; i < 240; i++) World.Step();
        Assert.Null(chest());
        Assert.True(GameRecord.User.silver > silver);

        static ObtainAnim? chest() => UIManager.Singleton.GetWindow<ObtainAnim>("UIObtainAnim");

        static void restart()
        {
            // Imitates a new process: the world and the singletons are dropped before the player's
            // store is reloaded, so the game starts again from what was stored.
            World.Reset();
            Singletons.Reset();
            Store.Player.Reload();
            World.Begin("Scenes/Always");
            Start();
            Begin!.OnBeginClicked();
            Until(() => World.SceneName == "MainScene" && !Scene.IsLoading());
        }
    }

    [Theory]
    [InlineData(false, 777)]
    [InlineData(true, 0)]
    public void Another_user_of_the_platform_does_not_take_over_what_is_not_his(bool isAnother, int silver)
    {
        Ship("Config/Channel", "ChannelID=2");
        Start();
        Assert.False(Begin!.beginButton.Active);
        string account = SDK.Singleton.getChannel() + Device.Platform + Device.Id;
        // The stored account decides: if it equals channel, platform and device id joined
        // together, the 777 silver stays; if not, the record shows 0. Either way the account ends
        // as the one that logged in.
        GameRecord.Account.strAccount = isAnother ? "somebody else" : account;
        GameRecord.User.silver = 777;
        SDK.Singleton.login(Begin!.AccountLogin);
        Until(() => World.SceneName != "LoginScene", 900);
        Assert.Equal((account, silver), (GameRecord.Account.strAccount, GameRecord.User.silver));
    }

    [Fact]
    public void An_unknown_scene_changes_nothing()
    {
        Start();
        Scene.Singleton.EnterScene(99, 1);
        World.Step();
        Assert.NotNull(Begin);
        Assert.Equal("LoginScene", World.SceneName);
        Assert.False(Scene.IsLoading());
    }

    [Fact]
    public void What_fails_in_a_frame_keeps_nothing_else_from_running()
    {
        Start();
        // Interval 0 and start 0 make the timer due at each update, and the huge budget keeps it
        // from ending, so its exception falls into the same frames as the change of the setting.
        TimerManager.Singleton.timerAttach(new ClientCore.Timer(_ => throw new IOException("bad"), long.MaxValue, 0, 0));
        GameRecord.System.SetMusicToggle(false);
        World.Step();
        World.Step();
        Store.Player.Finish();
        // A second Store on the same file shows what has reached the disk, not what the first one
        // holds in memory.
        Assert.Contains("bMusicToggle", new Store(Path.Combine(Files.Persistent, "player.json")).GetString("systemSetting"));
    }
}
