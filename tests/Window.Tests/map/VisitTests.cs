/*
 * Plays visits to the map one after another and checks that the input comes back, that windows
 * open, and that music, friends, chests and messages behave. A test begins with Start or
 * StartOnMap, sets the record and the LevelManager fields that stand for what has happened, enters
 * the map and steps the world until a condition holds. Start has to come first, since the settings
 * are made on the player it brings. The long test also shares _random, _known and _opened with Tap
 * and Count.
 */
using System.Numerics;

namespace GameTests;

/// <summary>Visits to the map, as they follow one another in the game as it is shipped.</summary>
public class VisitTests : ShippedTest
{
    /// <summary>
    /// Nodes that Windows passes over, so that the layers of the map itself are neither counted as
    /// opened nor closed by Leave.
    /// </summary>
    private static readonly string[] Ways = ["BigMap", "UIMainTop", "BeginGame", "Loader"];

    /// <summary>
    /// The theory puts its own seed in here; with the same seed the taps fall on the same places
    /// again.
    /// </summary>
    private Random _random = new(1);
    private readonly HashSet<WPanel> _known = [];
    private int _opened;

    private static LevelManager Levels => LevelManager.Singleton;
    private static UserSetting User => GameRecord.User;

    /// <summary>
    /// A lazy query: each use walks the nodes anew and sees what is open at that moment. Leave
    /// relies on the order and takes the last one.
    /// </summary>
    private static IEnumerable<WPanel> Windows =>
        World.TopNodes.SelectMany(node => node.GetAll<WWindow>())
            .Where(window => window.activeInHierarchy && !Ways.Contains(window.Node.Name));

    /// <summary>What happened since the last visit, in the order of the visits.</summary>
    private static readonly (string Name, Action Happens)[] Events =
    [
        ("the game was started", () => { }),
        ("a level was won", () => Win(28)),
        ("a level was lost", () => Levels.m_CurLevelStar = GameRecord.Levels.getStar(Levels.m_CurLevel)),
        ("a day has passed", () => Clock.Date += TimeSpan.FromDays(1)),
        ("the last level before a gate was won", () => { Win(29); Win(30); }),
        ("there is a new friend", () => Levels.m_ObtainAinmId = 12),
        ("there is a chest", () => (Levels.m_ObtainAinmId, Levels.m_ObtainChestLevel) = (0, 16)),
        ("a new land opens", () => Levels.isOpenNextMap = true),
        ("a month has passed, and the hearts are gone", () => { Clock.Date += TimeSpan.FromDays(31); User.stamina = 0; }),
        ("everything at once", () =>
        {
            Win(30);
            Levels.m_ObtainAinmId = 13;
            Levels.isOpenNextMap = true;
            Clock.Date += TimeSpan.FromDays(3);
        }),
    ];

    private static void Win(int level)
    {
        GridManager.Instance().level = Levels.GetLevel(level);
        (Levels.m_CurLevel, Levels.m_CurLevelStar, Levels.m_AwardStamina) = (level, GameRecord.Levels.getStar(level), 5);
        // Has to follow the line that reads getStar: m_CurLevelStar keeps the stars from before
        // this win.
        GameRecord.Levels.updateLevelData(level, 3, 9000, 0, 0);
        Levels.OnLevelSucessed();
        Levels.isOpenNextLevel = true;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    [InlineData(true, 2)]
    public void Ten_visits_in_a_row_end_with_the_input_on_whatever_is_tapped(bool taps, int seed = 1)
    {
        _random = new(seed);
        Start();
        User.level = 28;
        foreach ((string name, Action happens) in Events)
        {
            // The record is carried from visit to visit, so later events build on earlier ones: 28
            // is won first, then 29 and 30.
            happens();
            ComeToMap(name);
            _opened = 0;
            // Cleared only after the arrival. A window that is already open by then still counts,
            // because the first Count finds it unknown.
            _known.Clear();
            // Longer than any visit takes; windows that wait for the player are closed by and by.
            for (int i = 0; i < 1500; i++)
            {
                World.Step();
                Count();
                // In 1500 steps this makes 215 taps, and the line below makes 6 attempts to close
                // a window, the first at i = 239.
                if (taps && i % 7 == 0) Tap();
                if (i % 240 == 239) Leave();
            }
            // The waiting sits in the loop's own step: 90 steps after each Leave. A turn in which
            // the input is off closes nothing but still uses up one of the ten.
            for (int i = 0; i < 10 && Windows.Any(); i++, Steps(90)) Leave();
            Until(() => Pointer.On, $"{name}: the input stays off");
            // Left out with taps, because windows opened by a tap would be counted as well.
            if (!taps) Assert.True(_opened <= 2, $"{name}: {_opened} windows came by themselves");
        }
    }

    /// <summary>
    /// The cases are the names of the public fields, and the test finds the button again by name. A
    /// button added as a public field becomes a case by itself.
    /// </summary>
    public static TheoryData<string> Buttons => [.. typeof(HubButtons).GetFields().Select(static way => way.Name)];

    [Theory]
    [MemberData(nameof(Buttons))]
    public void Every_button_opens_its_window(string name)
    {
        StartOnMap();
        GameRecord.Pets.obtainPet(12);
        var way = (HubButton)typeof(HubButtons).GetField(name)!.GetValue(null)!;
        // For a button with a pack, the entries under the pack's number are set before IsShown is
        // asked; other buttons skip this.
        if (way.Pack is { Type: var pack })
            (User.giftIsBuy[(int)pack], User.giftIsLook[(int)pack], User.giftLastSaveTime[(int)pack]) = (0, 1,
                SystemTime.Singleton.ServerTime);
        Steps(2);
        Assert.True(way.IsShown);
        // The log as it was before the click. It is compared with the log afterwards, so only
        // faults that come from opening the window fail the test.
        string faults = ReadLog(LogLevel.Error) + ReadLog(LogLevel.Exception);
        way.Open(UIManager.Singleton.GetWindow("UIMainTop")!);
        // A button may lead to the battle scene instead of a window, so arriving there counts too.
        Until(() => Pointer.On
            && (UIManager.Singleton.GetWindowActive(way.Window) || World.SceneName == Global.GAME_SCENE_BATTLESCENE),
                $"{way.Window} does not open");
        Steps(60);
        Assert.Equal(faults, ReadLog(LogLevel.Error) + ReadLog(LogLevel.Exception));
    }

    /// <summary>A lesson would point at a button below the window of the level, which no tap reaches.</summary>
    [Fact]
    public void Who_goes_from_the_album_to_a_level_hears_the_music_of_the_map_and_no_lesson()
    {
        StartOnMap();
        GameHomeland.Open(UIManager.Singleton.GetWindow("UIMainTop"));
        Steps(60);
        Shown<GameHomeland>("UIHomeland").onManualClick();
        Steps(60);
        // Taken off the list of lessons heard, so that this one is due again; otherwise its
        // absence in front of the level would prove nothing.
        User.tutorial.Remove((int)TUTORIAL_ORDER_TYPE.FRIEND);
        Shown<GameManual>(UIWindowType.UI_MANUAL).onGoToBtnClick();
        Until(() => Shown<GamePrepare>("UIGamePrepare") != null && Pointer.On, "the level");
        // Gives the lesson time to appear; checked at once, the assertion below could pass too
        // early.
        Steps(300);
        Assert.Null(TutorialMain.Shown);
        Assert.Equal("map", Assert.Single(AudioSubject.GetInstance().Players, player => player.IsMusic).File);
        // It comes as soon as he has time for it.
        Shown<GamePrepare>("UIGamePrepare").ToBack();
        Steps(60);
        GameHomeland.Open(UIManager.Singleton.GetWindow("UIMainTop"));
        Steps(60);
        Shown<GameHomeland>("UIHomeland").onCloseClick();
        Until(() => TutorialMain.Shown?.m_TutorialID == (int)TUTORIAL_ORDER_TYPE.FRIEND, "the lesson");
    }

    [Fact]
    public void The_tune_of_the_map_goes_on_when_another_player_begins()
    {
        Start();
        Scene.Singleton.EnterLevel(5);
        Until(() => Scene.Singleton.SceneType == SCENE_TYPE.GAME && Scene.Singleton.IsLoadingEnd(), "the level");
        ComeToMap();
        Steps(60);
        // The object is kept, so that the last assertion can tell the same player still running
        // from a new one with the same tune.
        AudioManager tune = Assert.Single(AudioSubject.GetInstance().Players, player => player.IsMusic);
        BeginGame.StartOver();
        Steps(60);
        Scene.Singleton.EnterMap();
        Until(() => UIManager.Singleton.GetWindowActive(UIWindowType.UI_BIG_MAP), "the map of the next player");
        Assert.Same(tune, Assert.Single(AudioSubject.GetInstance().Players, player => player.IsMusic));
    }

    /// <summary>He taps where "Next level" was, which is where the new friend has his button.</summary>
    [Fact]
    public void Whoever_hurries_the_map_sees_his_new_friend_all_the_same()
    {
        Start();
        User.level = 28;
        Win(28);
        Levels.m_ObtainAinmId = 12;
        Scene.Singleton.EnterMap();
        // Steps in which the friend is to be seen, weighed by haste: at Haste 1 a step adds 1, a
        // hurried one less. The sum has to end between 45 and 90, however often the player taps.
        float seen = 0;
        for (int i = 0; i < 600; i++)
        {
            World.Step();
            // What is hurried goes by faster.
            if (Shown<ObtainAnim>("UIObtainAnim") is { m_Effect2.Active: true, Hiding: false }) seen += 1 / Clock.Haste;
            // One tap in fifteen steps, 40 in all.
            if (i % 15 != 0) continue;
            Pointer.Down(new(320, 130));
            Pointer.Up(new(320, 130));
        }
        Assert.InRange(seen, 45, 90);
    }

    [Fact]
    public void What_a_chest_held_can_be_hurried_on_the_map_and_nothing_after_it_is()
    {
        Start();
        User.level = 28;
        (Levels.m_ObtainAinmId, Levels.m_ObtainChestLevel) = (0, 16);
        Scene.Singleton.EnterMap();
        Until(() => Shown<ObtainAnim>("UIObtainAnim") != null && Pointer.On, "the chest");
        Shown<ObtainAnim>("UIObtainAnim").onMainClick();
        Until(() => Shown<GameGetAward>("UIGetAward") != null, "what it held");
        Steps(60);
        Pointer.Down(new(320, 900));
        Pointer.Up(new(320, 900));
        Steps(5);
        Assert.True(Clock.Haste > 1);
        Until(() => Shown<ObtainAnim>("UIObtainAnim") == null, "the map");
        // The haste must have ended with the chest's window, or it would run on into whatever the
        // map does next.
        Assert.Equal(1, Clock.Haste);
    }

    /// <summary>The disk is full just as a win is written down.</summary>
    [Fact]
    public void That_nothing_is_saved_is_said_when_the_map_has_shown_the_win_and_in_front_of_the_next_level()
    {
        Start();
        User.level = 28;
        Win(28);
        Directory.Delete(Files.Persistent, true);
        // A file now stands where the folder was, so nothing can be written below it. Deleting the
        // folder alone would not do, as it could be created again.
        File.WriteAllText(Files.Persistent, "in the way");
        GameRecord.Singleton.ForceSave();
        Assert.True(PlayerPrefsSystem.Singleton.IsFailing);
        Scene.Singleton.EnterMap();
        WMessageBox box = WMessageBox.Singleton!;
        Until(() =>
        {
            // Checked at each poll, not just at the end: the box may not be open while the level's
            // window is still missing.
            Assert.False(box.activeInHierarchy && Shown<GamePrepare>("UIGamePrepare") == null);
            return box.activeInHierarchy;
        }, "the words");
        // A tap that was meant for the level doesn't close them.
        Steps(40);
        Assert.False(Pointer.On);
        // After 40 steps with the box open the input was still off; ten steps later a tap has to
        // reach its button.
        Steps(10);
        // Whichever of the three buttons is shown first in this order. The hit test below proves
        // that nothing lies over it.
        Node answer = new[] { box.confirm!, box.cancel!, box.close! }.First(button => button.ActiveInHierarchy);
        Assert.Same(answer, Pointer.Hit(Camera.Active[^1].ToScreen(answer.Position)));
        box.OnConfirm();
        Until(() => !box.activeInHierarchy && Pointer.On && Shown<GamePrepare>("UIGamePrepare") != null, "the level");
    }

    private static void Start()
    {
        StartGame();
        Samples.Become();
    }

    private static void ComeToMap(string what = "the map")
    {
        Scene.Singleton.EnterMap();
        // Waits for the open scene only. The input may still be off, and windows may still come
        // up; callers wait for that themselves.
        Until(() => World.SceneName == Global.MAIN_SCENE_NAME && IsSceneOpen(), what);
    }

    private static void StartOnMap()
    {
        Start();
        ComeToMap();
        UIManager.Singleton.GetWindow<BigMap>("BigMap")!.IsShowHintBoard = false;
        Until(() => Pointer.On, "the input stays off");
    }

    private void Count()
    {
        // Add is true only the first time, so a window that stays open for many steps counts once.
        foreach (WPanel window in Windows)
            if (_known.Add(window)) _opened++;
    }

    private void Tap()
    {
        // Next leaves out its upper bound: x runs from 0 to 639, y from 0 to 1135.
        Vector2 place = new(_random.Next(640), _random.Next(1136));
        Pointer.Down(place);
        Pointer.Up(place);
    }

    private static void Leave()
    {
        if (!Pointer.On) return;
        // The news of a version is left by taking its reward, other windows by ToBack; with no
        // window open nothing happens.
        if (Windows.LastOrDefault() is UIWelComeNewVersion news) news.OnRewardBtnClicked();
        else Windows.LastOrDefault()?.ToBack();
    }
}
