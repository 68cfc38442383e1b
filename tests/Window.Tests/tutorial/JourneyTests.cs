namespace GameTests.tutorial;

/// <summary>A new player's way from the start along the road, with all lessons that come on it.</summary>
public class JourneyTests : GameTest
{
    private static readonly string[] Ways = ["BigMap", "UIMainTop", "BeginGame", "Loader", "UIGame", "UIHomeland", "BattleMap"];

    private readonly List<(int Level, int Step)> _seen = [];
    private int _idle;

    private static UserSetting User => GameRecord.User;

    private static WPanel? Top => World.TopNodes.SelectMany(node => node.GetAll<WWindow>()).LastOrDefault(window => window.activeInHierarchy && !Ways.Contains(window.Node.Name));

    public JourneyTests()
    {
        LayoutReader.Learn(typeof(ClientApp).Assembly);
        World.Begin("Scenes/Always");
        World.LoadScene("LoginScene");
        Device.IsDebug = false;
        for (int i = 0; i < 200 && UIManager.Singleton.GetWindow<BeginGame>("BeginGame") is not { guestButton.Active: true }; i++) World.Step();
        UIManager.Singleton.GetWindow<BeginGame>("BeginGame")!.OnBeginClicked();
    }

    [Fact]
    public void Every_lesson_comes_in_its_time()
    {
        for (int turn = 0; turn < 1500 && User.level < 14; turn++) Go();
        Assert.Equal(
            "1: 1 2 3, 2: 88 89 90 92 9 10, 3: 14 15, 4: 72 73 17 18, 5: 19 20, 6: 22 23 24 25, 7: 30 44 45 26, " +
            "8: 32 33 34 35 36 37 68 41, 10: 106, 11: 131, 12: 74 75 78",
            string.Join(", ", _seen.GroupBy(seen => seen.Level, seen => seen.Step).Select(level => $"{level.Key}: {string.Join(" ", level)}")));
        Assert.Equal("", ReadLog(LogLevel.Error) + ReadLog(LogLevel.Exception));
    }

    [Fact]
    public void The_first_duel_is_explained_and_goes_on()
    {
        for (int i = 0; i < 600 && World.SceneName == "LoginScene"; i++) World.Step();
        Samples.Become();
        User.tutorial.RemoveAll(step => step is >= 110 and < 130);
        Scene.Singleton.EnterScene(2, -1);
        for (int turn = 0; turn < 300 && !TutorialMain.IsDone(TUTORIAL_ORDER_TYPE.LEVEL_29999); turn++) Go();
        Assert.Equal("110 111 113 114 115 116 117 118 119 121 123 129", string.Join(" ", _seen.Select(seen => seen.Step)));
        Assert.False(GridManager.Instance().targetManager.isEnd);
        Assert.Equal("", ReadLog(LogLevel.Error) + ReadLog(LogLevel.Exception));
    }

    // What somebody does who looks about for a moment and then does the next thing.
    private void Go()
    {
        for (int i = 0; i < 40; i++) World.Step();
        if (!Pointer.On || Scene.IsLoading()) return;
        if (Pupil.Sees is > 0 and var step && (_seen.Count == 0 || _seen[^1] != (User.level, step))) _seen.Add((User.level, step));
        if (Pupil.Follows()) _idle = 0;
        else if (_idle++ > 2) GoOn();
    }

    private static void GoOn()
    {
        switch (Top)
        {
            case GamePrepare prepare: prepare.onPlayClick(); break;
            case GameOverWin win: win.onNextClick(); break;
            case GameGetAward: break;       // closes by itself
            case LevelUnlockMain gate: gate.StarOnClick(); break;
            case ObtainAnim friend: friend.onShareClick(); break;
            case { } other: other.ToBack(); break;
            case null when World.SceneName == Global.GAME_SCENE_NAME:
                LevelManager.Singleton.OnLevelSucessed();
                GameOverWin.Open(3, 18000);
                break;
            case null when UIManager.Singleton.GetWindow<GameHomeland>(UIWindowType.UI_HOMELAND) is { } garden: garden.ToBack(); break;
            case null when UIManager.Singleton.GetWindow<BigMap>("BigMap") is { } map: map.openLevel(User.level); break;
            case null when World.SceneName == Global.GAME_SCENE_BATTLESCENE: Scene.Singleton.EnterScene(2, -1); break;
        }
    }
}
