/*
 * Plays a new player's road and checks which lessons come, in what order, and that they can be
 * seen and followed. Go is one turn of such a player: it waits, notes the step in _seen, checks
 * the view, follows the lesson through Pupil and, after enough idle turns, lets GoOn close a
 * window, win or open a level. GoTo repeats turns up to a given step and leaves that step undone.
 * Tests about experienced players call ComeFar first, which chooses the lessons that are still
 * new.
 */
using System.Numerics;
using vorlat.messages;

namespace GameTests;

/// <summary>A new player's way from the start along the road, with all lessons that come on it.</summary>
public class JourneyTests : ShippedTest
{
    /// <summary>
    /// Places rather than windows to be closed. Top passes over them, and GoOn deals with them by
    /// scene or by name.
    /// </summary>
    private static readonly string[] Ways = ["BigMap", "UIMainTop", "BeginGame", "Loader", "UIGame", "UIHomeland", "BattleMap"];

    /// <summary>
    /// Win hands out one StrawHat when level FirstHat is won; the hat lessons 133 to 135 are then
    /// expected at level 28.
    /// </summary>
    private const int FirstHat = 27, StrawHat = 3001;

    private readonly List<(int Level, int Step)> _seen = [];
    /// <summary>
    /// Turns since a lesson was last followed, counted only while the input is on.
    /// </summary>
    private int _idle;

    /// <summary>Levels whose way on was said to lead to the map.</summary>
    private readonly List<int> _toMap = [];

    private static UserSetting User => GameRecord.User;

    /// <summary>
    /// The last open window in the order of the nodes, or null if only places are open. It is
    /// looked up anew at each use.
    /// </summary>
    private static WPanel? Top =>
        World.TopNodes.SelectMany(node => node.GetAll<WWindow>())
            .LastOrDefault(window => window.activeInHierarchy && !Ways.Contains(window.Node.Name));

    /// <summary>
    /// The test framework makes a new instance for each case, so each one starts with a new pupil
    /// and empty lists.
    /// </summary>
    public JourneyTests() => Pupil.Begins();

    [Fact]
    public void Every_lesson_comes_in_its_time()
    {
        Scene.Singleton.FriendsData.FriendRecommondData.Add(new() { userId = 1, userName = "Otto", headID = 1, level = 3 });
        // The bound on turns ends the loop if the player gets stuck; the comparison below then
        // shows how far he came.
        for (int turn = 0; turn < 5000 && User.level <= 100; turn++) Go();
        // GroupBy keeps the order of first appearance, so the text checks the order and not just
        // the set: at level 2 the steps 88, 89 and 90 come before 9 and 10.
        Assert.Equal(
            "1: 1 2 3, 2: 88 89 90 9 10, 3: 14 15, 4: 72 73 17 18, 5: 140 141 19 20, "
            + "6: 22 23 24 25, 7: 30 44 45 26, 8: 32 33 35 36 37 68 41, "
            + "10: 106, 11: 131, 12: 74 75 78, 14: 103 104 105, 18: 79 80 81 82, 19: 83 84, 20: 76 77, "
            + "21: 110 111 113 114 115 116 117 118 119 121 123 129, 26: 99 100 101, 27: 53, 28: 133 134 135, 32: 86, 33: 60, "
            + "51: 56, 61: 59, 66: 57, 76: 58, 81: 94",
            string.Join(", ",
                _seen.GroupBy(seen => seen.Level, seen => seen.Step).Select(level => $"{level.Key}: {string.Join(" ", level)}")));
        Assert.Equal([4, 7, 13, 20, 25, 27], _toMap);
        Assert.Equal("", ReadLog(LogLevel.Error) + ReadLog(LogLevel.Exception));
    }

    [Fact]
    public void The_next_version_has_presents_also_for_whoever_was_on_the_map_only_once()
    {
        GoTo(88);
        Assert.Equal([ClientCore.Version.GetAppVersion()], User.AwardedVersion);
    }

    [Theory]
    [InlineData(89, 90)]
    [InlineData(72, 73)]
    [InlineData(73, 17)]
    [InlineData(23, 24)]
    [InlineData(111, 113)]
    public void Whoever_taps_at_the_fingertip_touches_what_is_in_the_frame(int step, int next)
    {
        GoTo(step);
        // A tap beside the target would leave the step as it is, so the wait for the next step is
        // the real check.
        Pupil.TapsTheFingertip();
        Until(() => Pupil.Sees == next, $"step {next}", most: 1200);
    }

    [Fact]
    public void The_plus_beside_the_booster_of_a_lesson_takes_it_too()
    {
        GoTo(72);
        Pupil.Tap(Shown<GamePrepare>(UIWindowType.UI_GAME_PREPARE).boosters.m_ItemAnim[0].plus);
        Until(() => Pupil.Sees == 73, "the way to the level", most: 120);
    }

    [Fact]
    public void The_first_present_flies_off_at_once_and_nothing_can_be_touched_meanwhile()
    {
        GoTo(88);
        Pupil.Follows();
        Steps(40);
        GameGetAward award = Shown<GameGetAward>(UIWindowType.UI_GET_AWARD);
        // This tap falls while the present is flying and must do nothing: the guide task stays
        // closed, and GoTo(89) still finds the lesson going on.
        Pupil.Tap(UIManager.Singleton.GetWindow<GameMainTop>(UIWindowType.UI_MAIN_TOP)!.tutorialEasyLevel);
        Steps(40);
        Assert.False(award.m_BoxAwardPanel.Active);
        Assert.Null(UIManager.Singleton.GetWindow<GameGuideTask>(UIWindowType.UI_GUIDE_TASK));
        GoTo(89);
    }

    [Fact]
    public void The_paw_does_not_point_at_a_button_that_the_chest_of_another_day_has_taken_away()
    {
        GoTo(90);
        Steps(100);
        Pupil.Tap(Shown<GameGuideTask>(UIWindowType.UI_GUIDE_TASK).guideBoxCont.m_boxes[1].Node);
        Steps(60);
        // Pupil.Sees is 0 when no step is shown.
        Assert.Equal(0, Pupil.Sees);
    }

    [Theory]
    [InlineData(0, 0)]                          // his present still flies
    [InlineData(24, 0)]                         // the lion has just begun to speak
    [InlineData(24, 1200)]                      // he reads what else there is
    public void The_next_level_opens_when_the_player_closes_the_calendar(int words, int reading)
    {
        GoTo(23);
        Pupil.Follows();
        // First off, then on: without this wait the next one could be met by the moment before the
        // present began to fly.
        Until(() => !Pointer.On);
        Until(() => Pointer.On && Pupil.Sees == words);
        Steps(reading);
        Assert.True(UIManager.Singleton.GetWindowActive(UIWindowType.UI_SIGN));
        Pupil.Tap(Shown<SignMain>(UIWindowType.UI_SIGN).signButton.Node);
        Until(() => UIManager.Singleton.GetWindow<GamePrepare>(UIWindowType.UI_GAME_PREPARE) is not null, "the next level", most: 400);
    }

    [Fact]
    public void Nobody_is_taught_what_he_has_long_been_doing()
    {
        ComeFar(_ => true, knowsGarden: true);
        for (int turn = 0; turn < 12; turn++) Go();
        Assert.Empty(_seen);
        Assert.True(HubButtons.Sign.IsShown && HubButtons.Battle.IsShown);
    }

    /// <summary>A record from before there were lessons: they begin with what the player does not know yet.</summary>
    [Fact]
    public void Whoever_came_without_lessons_hears_of_what_is_new_to_him()
    {
        ComeFar(_ => true, knowsGarden: true);
        // Six turns stay within the patience of Go, so GoOn is not called and the player only
        // looks on.
        for (int turn = 0; turn < 6; turn++) Go();
        Assert.Empty(_seen);
        // Given by hand, since no level is won here and Win has no chance to hand it out.
        ItemManager.Singleton.addItem(ITEM_ADD_ORIGIN_TYPE.ITEM_MANAGER, StrawHat, 1);
        Scene.Singleton.EnterMap();
        GoTo(133);
        // Does 133 and what follows it, and stops with 135 still to be done.
        GoTo(135);
        Pupil.Follows();
        Until(() => User.isDecorateDressed == 1, "a friend with a hat", most: 60);
        // Now he knows: the lion has no news of it.
        Scene.Singleton.EnterMap();
        for (int turn = 0; turn < 6; turn++) Go();
        Assert.Equal(0, User.manualToDecot);
    }

    [Fact]
    public void A_lesson_that_was_left_halfway_does_not_begin_again()
    {
        ComeFar(step => step is >= 103 and <= 105);
        GoTo(103);
        Scene.Singleton.EnterMap();
        Until(() => Pupil.Sees == 0);
        for (int turn = 0; turn < 12; turn++) Go();
        // Go returns before it notes the step that GoTo is waiting for, so 103 is not in the list;
        // an entry here would mean that a lesson had begun after the player left.
        Assert.Empty(_seen);
    }

    [Fact]
    public void The_first_present_waits_for_whoever_leaves_before_he_takes_it()
    {
        GoTo(88);
        Scene.Singleton.EnterMap();
        Until(() => Pupil.Sees == 0);
        // Arriving at the step a second time is the check, since GoTo asserts it.
        GoTo(88);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_second_friend_is_greeted_only_while_there_is_something_to_do_for_him(bool hasPlayed)
    {
        // Step 99 is new in both cases, step 100 only for whoever has not played with his friend.
        ComeFar(step => step == 99 || step == 100 && !hasPlayed);
        if (!hasPlayed)
        {
            // The house gets its highest level and two pets are put out, so that nothing is left
            // to do although step 100 is new. ToArray fixes the keys first, so a change to petDict
            // in the loop cannot upset the enumeration.
            User.homelandLevel = TableDB.Singleton.HomelandTable.RowCount();
            foreach (int pet in GameRecord.Pets.petDict.Keys.Take(2).ToArray()) GameRecord.Pets.setPetOn(pet);
        }
        // The player has chosen "Next level".
        LevelManager.Singleton.isOpenNextLevel = true;
        Until(() => Shown<GamePrepare>(UIWindowType.UI_GAME_PREPARE) != null, "the next level", most: 600);
        for (int turn = 0; turn < 12; turn++) Go();
        Assert.Empty(_seen);
    }

    [Fact]
    public void Who_has_a_pet_but_was_never_at_home_learns_what_the_garden_is_for()
    {
        ComeFar(_ => true);
        for (int turn = 0; turn < 60; turn++) Go();
        // Only the first six steps are compared; what else comes within the sixty turns is left
        // open.
        Assert.Equal([32, 33, 35, 36, 37, 68], _seen.Select(seen => seen.Step).Take(6));
    }

    [Fact]
    public void Whoever_is_called_away_from_the_first_meal_can_still_serve_it()
    {
        ComeFar(_ => true);
        // The next one never dreams of honey cake by itself.
        GameRecord.Pets.petDict.RemoveAt(0);
        GameRecord.Singleton.SavePet();
        GoTo(36);
        // Time jumps ahead while the meal is still waiting; the step must remain one that can be
        // followed to 37.
        Clock.Date += TimeSpan.FromMinutes(40);
        Steps(60);
        Pupil.Follows();
        Until(() => Pupil.Sees == 37, "the meal", most: 600);
        Assert.Contains("Digby", Pupil.Lesson!.hintText1.Text);
    }

    [Fact]
    public void The_cake_does_not_slip_away_under_the_paw()
    {
        ComeFar(_ => true);
        GoTo(36);
        TutorialElement lesson = Pupil.Lesson!;
        // StartPosition is relative to the lesson's node, so it goes through world to screen
        // coordinates, which the pointer takes.
        Vector2 cake = Camera.Active[^1].ToScreen(lesson.Node.ToWorld(new(lesson.hand.StartPosition, 0)));
        Pointer.Down(cake);
        // A drag to the left in nine positions, 20 apart and one step each, let go at 160. The
        // meal must still be there to be served afterwards.
        for (int way = 0; way <= 160; way += 20)
        {
            Pointer.Move(cake - new Vector2(way, 0));
            Steps(1);
        }
        Pointer.Up(cake - new Vector2(160, 0));
        Steps(60);
        Pupil.Follows();
        Until(() => Pupil.Sees == 37, "the meal", most: 600);
    }

    [Fact]
    public void The_way_home_does_not_vanish_before_the_lion_speaks_of_it()
    {
        ComeFar(step => step == 32);
        Until(() => TutorialMain.Shown?.m_TutorialID == 32);
        GameMainTop map = UIManager.Singleton.GetWindow<GameMainTop>(UIWindowType.UI_MAIN_TOP)!;
        // Asked in the very moment the lesson appears, with no steps between, so that a button
        // just fading or gone is caught.
        Assert.Equal((true, 1), (map.m_BtnHomeland.ActiveInHierarchy, map.tutorialHomeland.Parent!.Alpha));
    }

    /// <summary>Two pets fill the first house: no third one can come out.</summary>
    [Theory]
    [InlineData(1, new[] { 1 }, new[] { 101 })]
    [InlineData(1, new[] { 0, 2 }, new[] { 101 })]
    [InlineData(6, new[] { 1 }, new int[0])]
    public void A_second_pet_asks_for_a_larger_house_as_long_as_there_is_one(int house, int[] pets, int[] steps)
    {
        ComeFar(step => step is 100 or 101);
        User.homelandLevel = house;
        // The numbers are positions in petDict, not the ids of pets.
        foreach (int pet in pets) GameRecord.Pets.setPetOn(GameRecord.Pets.petDict.Keys.ElementAt(pet));
        GameHomeland.Open(UIManager.Singleton.GetWindow(UIWindowType.UI_MAIN_TOP));
        Until(() => UIManager.Singleton.GetWindow<GameHomeland>(UIWindowType.UI_HOMELAND) is not null && Pointer.On);
        Steps(60);
        // An empty array stands for no lesson: in house 6 nobody asks for a larger one.
        Assert.Equal(steps, Pupil.Sees == 0 ? [] : [Pupil.Sees]);
        Steps(240);
        // Asked again after 240 steps, so that a lesson that goes away or comes late is noticed;
        // Length is 1 or 0.
        Assert.Equal(steps.Length, TutorialMain.Shown is null ? 0 : 1);
    }

    [Fact]
    public void The_first_visit_to_a_neighbour_brings_him_a_heart()
    {
        ComeFar(step => step is 96 or 97);
        GameConfig.Singleton.IsNetEnable = true;
        Until(() => UIManager.Singleton.GetWindow<GameMainTop>(UIWindowType.UI_MAIN_TOP) is not null && Pointer.On);
        GameHomeland.Open(UIManager.Singleton.GetWindow(UIWindowType.UI_MAIN_TOP));
        Until(() => UIManager.Singleton.GetWindow<GameHomeland>(UIWindowType.UI_HOMELAND) is not null && Pointer.On);
        GameHomeland garden = UIManager.Singleton.GetWindow<GameHomeland>(UIWindowType.UI_HOMELAND)!;
        garden.onGoToOtherHomeClick(5);
        // The answer to the visit is handed to the garden directly, with the same id 5 that was
        // clicked.
        garden.OnDateChange([HOMELAND_UPDATE_TYPE.GOTO_OTHER_HOME, new SCOtherPlayerPetData
            { id = 5, name = "Nora", homeLandLevel = 2, petList = { new Pet { id = 9, isPlay = 1 } } }]);
        // The lion has news of his own first.
        for (int turn = 0; turn < 20 && _seen.LastOrDefault().Step != 97; turn++) Go();
        Assert.Equal([96, 97], _seen.Select(seen => seen.Step));
        Assert.Equal("1", garden.t_TopPetLikeCount.Text);
    }

    [Fact]
    public void The_first_duel_is_explained_and_goes_on()
    {
        ComeFar(step => step is >= 110 and < 130);
        for (int turn = 0; turn < 300 && !TutorialMain.IsDone(TUTORIAL_ORDER_TYPE.LEVEL_29999); turn++) Go();
        Assert.Equal("110 111 113 114 115 116 117 118 119 121 123 129", string.Join(" ", _seen.Select(seen => seen.Step)));
        // The duel has to be still running when its last lesson is done.
        Assert.False(GridManager.Instance().targetManager.isEnd);
        Assert.Equal("", ReadLog(LogLevel.Error) + ReadLog(LogLevel.Exception));
    }

    /// <summary>It alone tells how duels go, and costs nothing.</summary>
    [Fact]
    public void The_first_duel_waits_for_whoever_closes_its_window_until_it_is_won()
    {
        ComeFar(step => step is >= 110 and < 130);
        GoTo(113);
        Shown<GamePrepare>(UIWindowType.UI_GAME_PREPARE).ToBack();
        Steps(60);
        Pupil.Tap(Shown<BattleMap>(UIWindowType.UI_BATTLE_MAP).tutorial1.Children[0]);
        Until(() => Shown<GamePrepare>(UIWindowType.UI_GAME_PREPARE) is not null && Pointer.On, "its window", most: 300);
        Shown<GamePrepare>(UIWindowType.UI_GAME_PREPARE).onPlayClick();
        GoTo(114);

        // The win is reported without being played; afterwards the entry to this duel must be gone
        // from the battle map.
        TargetManager.ReportWin(LevelStart.BattleTutorial, 3);
        Scene.Singleton.EnterBattleMap();
        Until(() => Shown<BattleMap>(UIWindowType.UI_BATTLE_MAP) is not null);
        Assert.False(Shown<BattleMap>(UIWindowType.UI_BATTLE_MAP).tutorial1.Active);
    }

    /// <summary>
    /// Each is told once: how the duel goes, in bubbles whose buttons share a place, and what a new thing on the board does.
    /// A quick reader of bubbles is not held up.
    /// </summary>
    [Theory]
    [InlineData(LevelStart.BattleTutorial, 115, 116, 15)]
    [InlineData(32, 86, 86, 40)]
    public void A_second_tap_closes_nothing_that_nobody_can_have_read(int level, int step, int told, int reading)
    {
        ComeFar(lesson => lesson == step || lesson is >= 114 and < 130);
        Until(() => !Scene.IsLoading() && Pointer.On);
        Scene.Singleton.EnterLevel(level);
        // In the duel, 115 is reached through earlier bubbles, so the player goes there turn by
        // turn. With 86 both numbers are the same, and the lesson is simply awaited after the
        // level is entered.
        if (told != step) GoTo(step);
        Until(() => Pupil.Sees == step && Pointer.On);
        Steps(told != step ? 60 : 10);
        Pupil.Follows();
        Steps(10);
        // In the duel the first tap leads from 115 to 116, and this one, ten steps later, must
        // leave 116 standing. With 86 the first tap already comes too early, and both must leave
        // it. Only the tap after the reading time closes it.
        Pupil.Follows();
        Steps(reading);
        Assert.Equal(told, Pupil.Sees);
        Pupil.Follows();
        Steps(40);
        Assert.NotEqual(told, Pupil.Sees);
    }

    /// <summary>The player has reached level 30 and heard all lessons but some.</summary>
    private static void ComeFar(Predicate<int> isNew, bool knowsGarden = false)
    {
        Until(() => World.SceneName != Global.LOGIN_SCENE_NAME);
        Samples.Become();
        if (knowsGarden) GameRecord.Pets.setPetOn(GameRecord.Pets.petDict.Keys.First());
        // Takes the chosen steps off the list of lessons heard. It has to happen before the map is
        // entered, so that they are due on arrival.
        User.tutorial.RemoveAll(isNew);
        Scene.Singleton.EnterMap();
    }

    // Up to a step, which he has not done yet.
    private void GoTo(int step)
    {
        // Ends when the step is shown and the input is on. Passing the step to Go keeps that turn
        // from following it; if 1500 turns are not enough, the assertion names the step that was
        // reached instead.
        for (int turn = 0; turn < 1500 && (Pupil.Sees != step || !Pointer.On); turn++) Go(step);
        Assert.Equal(step, Pupil.Sees);
    }

    // What somebody does who looks about for a moment and then does the next thing.
    private void Go(int last = -1)
    {
        Steps(40);
        // While the input is off or a scene is loading, a turn only lets time pass: nothing is
        // noted and _idle stays as it is.
        if (!Pointer.On || Scene.IsLoading() || Pupil.Sees == last) return;
        // A step that lasts several turns is noted once. The same step is noted again if the level
        // has changed or another step came between.
        if (Pupil.Sees is > 0 and var step && (_seen.Count == 0 || _seen[^1] != (User.level, step)))
            _seen.Add((User.level, step));
        Assert.True(Pupil.IsInFront, $"Step {Pupil.Sees} lies behind a window");
        if (Pupil.Lesson is { } lesson)
        {
            // Pupil.Sees stands on both sides only so that a failure names the step; what is
            // tested is that Sight.Covered reports nothing.
            Assert.Equal((Pupil.Sees, ""), (Pupil.Sees, Sight.Covered(lesson)));
            GameHomeland? garden = UIManager.Singleton.GetWindow<GameHomeland>(UIWindowType.UI_HOMELAND);
            // Outside the garden this is null, the pattern does not match and the check passes.
            Assert.False(garden?.m_LastTalkAnim is { IsSpeaking: true }, $"A pet speaks into step {Pupil.Sees}");
        }
        // Six idle turns are waited out. From the seventh on, GoOn acts in each idle turn until a
        // lesson is followed again, as only that resets the count.
        if (Pupil.Follows()) _idle = 0;
        else if (_idle++ > 5) GoOn();
    }

    private void GoOn()
    {
        // The order matters. An open window comes before winning: after Win the scene is still the
        // game's, and the window of victory has to be left instead of the level being won again.
        if (World.SceneName == Global.GAME_SCENE_BATTLESCENE && TutorialMain.IsDone(TUTORIAL_ORDER_TYPE.BATTLE_2))
            Scene.Singleton.EnterMap();
        else if (Top is { } window) Leave(window);
        else if (World.SceneName == Global.GAME_SCENE_NAME) Win();
        else if (UIManager.Singleton.GetWindow<GameHomeland>(UIWindowType.UI_HOMELAND) is { } garden) garden.ToBack();
        else UIManager.Singleton.GetWindow<BigMap>("BigMap")?.openLevel(User.level);
    }

    private void Leave(WPanel window)
    {
        // Where a window has a way forward, it is taken; ToBack is for the others.
        switch (window)
        {
            case GameGetAward: break;       // goes by itself
            case GamePrepare prepare: prepare.onPlayClick(); break;
            case GameOverWin win:
                // User.level has already moved on when this window is left, so the level just won
                // is one less: 5 stores 4.
                if (win.m_NextText.Text == "To the map") _toMap.Add(User.level - 1);
                win.onNextClick();
                break;
            case LevelUnlockMain gate: gate.StarOnClick(); break;
            case ObtainAnim friend: friend.onMainClick(); break;
            default: window.ToBack(); break;
        }
    }

    private static void Win()
    {
        // Asked first, while User.level is still the level being won.
        if (User.level == FirstHat) ItemManager.Singleton.addItem(ITEM_ADD_ORIGIN_TYPE.ITEM_MANAGER, StrawHat, 1);
        LevelManager.Singleton.OnLevelSucessed();
        GameOverWin.Open(3, 18000);
    }
}
