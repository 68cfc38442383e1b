/*
 * Plays the shipped levels frame by frame, with Pupil as the player, and checks what their lessons
 * show, what they let through and what they leave in the record. A test typically prepares the
 * record or a table row, goes into a level with Enter, runs the game until a condition holds, lets
 * Pupil follow, skip or play, and then asserts. State lives in globals such as GameRecord.User,
 * TableDB.Singleton, Scene.Singleton and GridManager.Instance(), so anything a lesson reads as it
 * opens has to be set before the level is entered. Time passes only while World.Step runs,
 * directly or through the waiting helpers and Pupil's gestures.
 */
using System.Numerics;

namespace GameTests;

/// <summary>The lessons of the levels, each in its level as it is shipped.</summary>
public class LevelLessonTests : ShippedTest
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so each row of a theory starts the game
    /// anew.
    /// </summary>
    public LevelLessonTests() => StartGame();

    /// <summary>
    /// A level listed here has to open with a lesson, since Enter waits for a visible step and
    /// fails with "no lesson" without one.
    /// </summary>
    public static TheoryData<int> Levels => [1, 2, 3, 4, 5, 6, 7, 8, 10, 11, 18, 19, 27, 32, 33, 51, 61, 66, 76, 81, 117];

    [Theory]
    [MemberData(nameof(Levels))]
    public void Whoever_does_what_is_shown_has_learnt_it_and_the_level_goes_on(int level) => Learn(level);

    /// <summary>Whatever falls in, each swap that is shown can be made.</summary>
    [Theory, Trait("Speed", "Slow")]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(18)]
    [InlineData(19)]
    public void The_lesson_of_a_level_goes_on_all_boards(int level)
    {
        // Seeds 2 to 29 give 28 runs within one started game, so whatever one run leaves in the
        // record has to be undone before the next.
        for (int seed = 2; seed < 30; seed++)
        {
            Global.Seed(seed);
            // Learn ends only once the lesson is recorded as done. That entry has to go before the
            // level is entered again, or there would be no lesson left to learn.
            GameRecord.User.tutorial.Clear();
            GameRecord.Singleton.SaveUser(true);
            Learn(level);
        }
    }

    [Theory]
    [InlineData(7, Item_Type.HAMMER)]
    [InlineData(18, Item_Type.EXCHANGE)]
    [InlineData(19, Item_Type.CROSS)]
    public void Who_skips_with_a_tool_in_his_hand_keeps_it_and_plays_on(int level, Item_Type tool)
    {
        Enter(level);
        GridManager board = GridManager.Instance();
        // The tool has to be in hand while a step is still showing; skipping earlier or later
        // would not test the case.
        Until(() => board.gameItem is not null && Pupil.Sees != 0, () => "the tool", FollowNowAndThen);
        Steps(30);
        Pupil.Skips();
        Steps(30);
        // No step is showing, the hand is empty, and one piece of the tool lies in temp_item under
        // its own index: it was put back, neither used up nor lost.
        Assert.Equal((0, null, 1), (Pupil.Sees, board.gameItem, board.temp_item[(int)tool]));
        Pupil.Plays();
        Until(() => board.targetManager.stepUsed == 1, "his move");
    }

    [Fact]
    public void Who_reads_long_what_is_new_is_not_hinted_a_move_before_he_has_seen_the_board()
    {
        Enter(6);
        // The hint starts while the words still cover the board. This is the situation under test,
        // so the step must not be followed before it.
        Until(() => Pupil.Sees != 0 && IsHinted(), "the hint behind the words");
        Pupil.Follows();
        Steps(60);
        // A second after the words are gone no piece moves, so the hint that ran behind them has
        // stopped and the waiting has begun again.
        Assert.Equal((0, false), (Pupil.Sees, IsHinted()));
        Until(IsHinted, "the hint");
    }

    [Fact]
    public void Who_skips_the_lesson_of_a_swap_is_hinted_one_as_often_as_he_waits()
    {
        Enter(2);
        Until(() => Pupil.Sees != 0 && IsHinted(), "the lesson");
        Steps(30);
        Pupil.Skips();
        // A fruit is chosen, and let go again.
        for (int taps = 0; taps < 2; taps++)
        {
            Pupil.Tap(GridManager.Instance().m_grids[4, 4].middlePiece!.m_piece!);
            Steps(30);
        }
        Assert.False(IsHinted());
        Until(IsHinted, "the hint");
    }

    [Fact]
    public void Whoever_clicks_on_and_on_to_skip_a_lesson_is_not_asked_whether_to_see_it_again()
    {
        Enter(2);
        Until(() => Pointer.On, "the lesson");
        Steps(60);
        // The place is worked out once, while the skip button is there. The later clicks land on
        // the same spot of the screen, whatever lies under it by then.
        Vector2 place = Camera.Active[^1].ToScreen(Pupil.Lesson!.skip.Position);
        for (int i = 0; i < 3; i++) DoubleClick(place);
        Steps(60);
        Assert.Null(Shown<TutorialReplay>(UIWindowType.UI_TUTORIAL_REPLAY));
        // One deliberate tap on the replay button does open the question. This shows that the null
        // above comes from the clicks being ignored and not from a dead button.
        Pupil.Tap(GameWindow.Current!.m_TutorialReplay.GetBelow<Button>()!.Node);
        Assert.NotNull(Shown<TutorialReplay>(UIWindowType.UI_TUTORIAL_REPLAY));
    }

    [Fact]
    public void A_question_about_two_groves_that_comes_late_can_be_answered_though_a_lesson_has_begun()
    {
        // Enter is not used here because it returns only when the lesson shows, and the question
        // has to be opened before that.
        Scene.Singleton.EnterLevel(1);
        SettingAsync.Sample();
        Until(() => Pupil.Sees == 1, "the lesson");
        Steps(60);
        Pupil.Tap(Shown<SettingAsync>(UIWindowType.UI_SETTING_ASYNC).txt_cancel.Node);
        Until(() => !UIManager.Singleton.GetWindowActive(UIWindowType.UI_SETTING_ASYNC), "the answer", most: 60);
    }

    [Fact]
    public void Whoever_takes_his_old_grove_in_the_first_level_gets_the_hearts_of_the_next_one_that_he_wins()
    {
        Enter(1);
        // The grove taken over stands at level 12 while the player is in level 1. Using it leads
        // to the map, and the award below is then for level 12.
        SettingAsync.Open(new() { playerData = new() { userData = new() { userId = 5, currentLevel = 12 } } }, isBinding: false);
        Shown<SettingAsync>(UIWindowType.UI_SETTING_ASYNC).onUseCloudData();
        Until(() => UIManager.Singleton.GetWindow<BigMap>(UIWindowType.UI_BIG_MAP) is not null, "the map");
        // Set after the data has been taken over, so that the sum below starts from a known 3.
        GameRecord.User.stamina = 3;
        WinAward award = new(LevelManager.Singleton.GetLevel(12), 3, 9000);
        award.Give();
        Assert.Equal(3 + award.Stamina, GameRecord.User.stamina);
    }

    [Fact]
    public void A_lesson_can_be_seen_again_and_is_over_when_the_player_leaves_it()
    {
        // The lesson has to be learnt first; what follows is a replay of a finished lesson.
        Learn(1);
        GameWindow.Current!.OnReplayTutorial();
        Steps(40);
        Shown<TutorialReplay>(UIWindowType.UI_TUTORIAL_REPLAY).OnOk();
        Until(() => Pupil.Sees == 1, "the lesson");
        Assert.Contains("\t2-ReplayTutorial3\t", File.ReadAllText(Path.Combine(Files.Persistent, "statistics", "events.log")));

        // The replay is left in its first step. The 300 frames after coming back give it time to
        // show up again if it were still running.
        Scene.Singleton.EnterMap();
        Until(() => UIManager.Singleton.GetWindow<BigMap>(UIWindowType.UI_BIG_MAP) is not null && Pointer.On, "the map");
        Scene.Singleton.EnterLevel(1);
        Until(() => Scene.Singleton.SceneType == SCENE_TYPE.GAME && Scene.Singleton.IsLoadingEnd(), "the level");
        Steps(300);
        Assert.Equal(0, Pupil.Sees);
    }

    [Fact]
    public void A_lesson_of_an_earlier_day_can_be_seen_again_and_no_step_is_reported_that_nobody_has_seen()
    {
        // The lesson is entered as done without having been played in this run, so the log must
        // not hold any ReplayTutorial event, unlike after a replay that follows Learn.
        GameRecord.User.tutorial.Add((int)TUTORIAL_ORDER_TYPE.LEVEL_1);
        Scene.Singleton.EnterLevel(1);
        Until(() => GameWindow.Current is { m_TutorialReplay.ActiveInHierarchy: true } && Pointer.On, "the button");
        GameWindow.Current!.OnReplayTutorial();
        Steps(40);
        Shown<TutorialReplay>(UIWindowType.UI_TUTORIAL_REPLAY).OnOk();
        Until(() => Pupil.Sees == 1, "the lesson");
        Assert.DoesNotContain("ReplayTutorial", File.ReadAllText(Path.Combine(Files.Persistent, "statistics", "events.log")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_has_left_an_earlier_level_and_skips_a_lesson_on_the_map_is_not_sent_back_there(bool hasFoughtSince)
    {
        // Builds a player who has won levels 1 to 13 and stands at 14, with the lessons behind him
        // marked as done, so that the map opens with the FRIEND lesson.
        foreach (int won in Enumerable.Range(1, 13)) GameRecord.Levels.updateLevelData(won, 3, 9000, 1, 0);
        GameRecord.User.level = 14;
        GameRecord.User.tutorial.AddRange(Lessons.Behind(14).Select(step => (int)step));
        GameRecord.Singleton.SaveUser(true);
        Scene.Singleton.EnterLevel(3);
        Until(() => GameWindow.Current is { HasBegun: true } && Pointer.On, "the level");
        // Without the duel the next wait is about level 3, which has already begun. With it, the
        // last level entered is 20001, which is not the one to return to either.
        if (hasFoughtSince) Scene.Singleton.EnterLevel(20001);
        Until(() => GameWindow.Current is { HasBegun: true } && Pointer.On, "the duel");
        Scene.Singleton.EnterMap();
        Until(() => Pupil.Sees == (int)TUTORIAL_ORDER_TYPE.FRIEND && Pointer.On, "the lesson");
        Steps(60);
        Pupil.Skips();
        Until(() => UIManager.Singleton.GetWindowActive(UIWindowType.UI_GAME_PREPARE), "the level that he has reached");
        Assert.Equal(14, LevelManager.Singleton.m_CurLevel);
    }

    /// <summary>The editor tries a level without lessons; whoever has won there stands behind it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Where_there_are_no_lessons_none_can_be_seen_again(bool hasLessons)
    {
        TutorialMain.TutorialFlag = hasLessons;
        // The record stands one level past the one entered, so level 5 counts as won and its
        // lesson as one that could be replayed; only the flag decides about the button.
        GameRecord.User.level = 6;
        Scene.Singleton.EnterLevel(5);
        Until(() => GameWindow.Current is { HasBegun: true }, "the level");
        Assert.Equal(hasLessons, GameWindow.Current!.m_TutorialReplay.Active);
    }

    /// <summary>
    /// Both conditions are needed: ITEM_2_1 in the record stands for having been given arrows,
    /// isBuyRefreshItem for having taken them along. With just one of them no step shows.
    /// </summary>
    [Theory]
    [InlineData(false, true, 0)]
    [InlineData(true, false, 0)]
    [InlineData(true, true, (int)TUTORIAL_ORDER_TYPE.LEVEL_12)]
    public void Arrows_are_explained_to_whoever_was_given_some_and_has_taken_them_along(bool isGiven, bool isTaken, int step)
    {
        if (isGiven) GameRecord.User.tutorial.Add((int)TUTORIAL_ORDER_TYPE.ITEM_2_1);
        GridManager.Instance().isBuyRefreshItem = isTaken;
        GameRecord.User.level = 12;
        GameRecord.Singleton.SaveUser(true);
        Scene.Singleton.EnterLevel(12);
        Until(() => Scene.Singleton.SceneType == SCENE_TYPE.GAME && Scene.Singleton.IsLoadingEnd(), "the level");
        // A fixed wait, because in two of the three cases nothing is expected to appear that could
        // be waited for.
        Steps(400);
        Assert.Equal(step, Pupil.Sees);
    }

    /// <summary>What no lesson of today uses, and one of tomorrow may.</summary>
    [Fact]
    public void A_row_says_where_words_hang_how_large_their_picture_is_and_what_button_they_have()
    {
        // The row is changed in the table itself and before Enter, since the lesson reads it when
        // it opens.
        TableTutorial row = TableDB.Singleton.TutorialTable[(int)TUTORIAL_ORDER_TYPE.LEVEL_4_1];
        (row.m_HintAnchors, row.m_HintPivot, row.m_HintPosition) = ([0.5f, 1, 0.5f, 1], [0.5f, 1], [30, -200, 0]);
        (row.m_HintIcon, row.m_HintIconPosition) = ("red", [12, 34, 0]);
        (row.m_IsButton, row.m_SaveID, row.m_HintBubbleSize) = (1, 106, [424, 116]);
        Enter(4);
        TutorialElement lesson = Pupil.Lesson!;
        // The anchor y of 1 counts the offset from the top edge: 568 - 200 = 368, with that edge
        // 568 above the middle. The x of 30 stays as it is, being anchored at 0.5.
        Assert.Equal(new(30, 368, 0), lesson.hint.LocalPosition);
        Assert.Equal((new(12, 34, 0), lesson.icon.Frame!.Size), (lesson.icon.Node.LocalPosition, lesson.icon.Rect.Size));
        Assert.True(lesson.goStart.Active);
        Assert.NotEmpty(row.m_MaskSize1);
    }

    [Fact]
    public void In_a_level_too_a_picture_may_fly_in_and_an_effect_among_the_words_is_as_large_as_on_the_board()
    {
        // m_Hint is a list of pairs, kind and value, split by bars: 0 is text, 1 a picture and 2
        // an effect.
        TableTutorial row = TableDB.Singleton.TutorialTable[(int)TUTORIAL_ORDER_TYPE.LEVEL_4_1];
        (row.m_FlyImage, row.m_Hint) = ("tutorial_fly_sign", "2|glow_red");
        Enter(4);
        Assert.False(Assert.Single(Pupil.Lesson!.hintNode.GetAll<Effect>()).OnCanvas);
    }

    [Fact]
    public void A_row_without_words_may_have_a_picture_that_flies_in_and_a_button()
    {
        TableTutorial row = TableDB.Singleton.TutorialTable[(int)TUTORIAL_ORDER_TYPE.LEVEL_4_1];
        (row.m_FlyImage, row.m_IsHint, row.m_IsButton) = ("tutorial_fly_sign", 0, 1);
        Enter(4);
        Steps(60);
        TutorialElement lesson = Pupil.Lesson!;
        // In this order: the bubble and the tiger are hidden because m_IsHint is 0, while the
        // button shows all the same.
        Assert.Equal((false, false, true),
            (lesson.bubble.Node.ActiveInHierarchy, lesson.tiger.ActiveInHierarchy, lesson.button.Node.ActiveInHierarchy));
    }

    [Fact]
    public void Words_need_no_bubble_of_their_own_and_a_picture_among_them_is_as_large_as_a_cell()
    {
        TableTutorial row = TableDB.Singleton.TutorialTable[(int)TUTORIAL_ORDER_TYPE.LEVEL_4_1];
        (row.m_HintBubble, row.m_Hint) = ("", "0|Look!|1|zs4grid");
        Enter(4);
        TutorialElement lesson = Pupil.Lesson!;
        Assert.True(lesson.hintText1.Node.ActiveInHierarchy);
        Sprite picture = lesson.hintNode.GetBelow<Sprite>()!;
        // The width on the board is the frame's width in world units times the node's scale, and
        // has to come to 69 whatever size the picture file has.
        Assert.Equal(69, picture.Frame!.Size.X / Camera.UnitsPerWorld * picture.Node.Scale.X, 0.01f);
    }

    [Fact]
    public void Where_the_hole_takes_no_touch_one_ends_the_step_and_takes_no_tool()
    {
        // With this value the hole lets no touch through to the tool beneath; the tap on it below
        // only ends the step.
        TableDB.Singleton.TutorialTable[(int)TUTORIAL_ORDER_TYPE.LEVEL_7_4].m_MaskCenter3 = 1;
        Enter(7);
        Until(() => Pupil.Sees == (int)TUTORIAL_ORDER_TYPE.LEVEL_7_4, () => "the tool", FollowNowAndThen);
        Steps(60);
        Pupil.Tap(Pupil.Lesson!.mask1);
        Assert.Null(GridManager.Instance().gameItem);
        Assert.NotEqual((int)TUTORIAL_ORDER_TYPE.LEVEL_7_4, Pupil.Sees);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_words_of_a_hint_board_shrink_unless_their_row_lets_them_run_over(int runsOver)
    {
        TableDB.Singleton.TutorialTable[(int)TUTORIAL_ORDER_TYPE.LEVEL_6].m_HintBoardIsOverFlow = runsOver;
        Enter(6);
        Assert.Equal(runsOver == 0, Shown<TutorialHintBoard>(UIWindowType.UI_TUTORIAL_HINT_BOARD).hintBoardText.Fit);
    }

    [Fact]
    public void The_table_of_hint_boards_knows_its_levels()
    {
        Assert.Equal((true, false), (TutorialMain.SpicalHintBoardCheck(6, 1), TutorialMain.SpicalHintBoardCheck(7, 1)));
        // The table has no board with id 2: the check answers false and also logs an error that
        // names the id.
        Assert.False(TutorialMain.SpicalHintBoardCheck(6, 2));
        Assert.Contains("TutorialHintBoardTable id is[2]", ReadLog(LogLevel.Error));
    }

    [Fact]
    public void The_last_words_of_a_lesson_go_with_the_next_move_and_do_not_hinder_it()
    {
        Enter(4);
        GridManager board = GridManager.Instance();
        Until(() => Pupil.Sees == (int)TUTORIAL_ORDER_TYPE.LEVEL_4_2, () => "the last words", FollowNowAndThen);
        // Moves already made in the lesson count too, so the two moves below are measured from
        // here.
        int used = board.targetManager.stepUsed;
        Steps(10);
        Pupil.Plays();
        Until(() => board.targetManager.stepUsed == used + 1 && Pointer.On && !board.touchLock, "a move in the first moment");
        // The first move comes only 10 frames after the words and is counted, yet the words stay.
        // The second one takes them away.
        Assert.Equal((int)TUTORIAL_ORDER_TYPE.LEVEL_4_2, Pupil.Sees);
        Pupil.Plays();
        Until(() => board.targetManager.stepUsed == used + 2, "a move");
        // A lesson is recorded under its first step, hence LEVEL_4_1 although LEVEL_4_2 was the
        // last one seen.
        Assert.Equal((0, true), (Pupil.Sees, TutorialMain.IsDone(TUTORIAL_ORDER_TYPE.LEVEL_4_1)));
    }

    /// <summary>The board has to be as the next step needs it.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whoever_swipes_on_while_everything_falls_makes_no_move_between_two_steps_of_a_lesson(int level)
    {
        Enter(level);
        Steps(60);
        int first = Pupil.Sees;
        GridManager board = GridManager.Instance();
        Pupil.Follows();
        Until(() => Pupil.Sees != 0 && Pupil.Sees != first, () => "the next step", () =>
        {
            // The last moment before the board is free: its moves can be seen, but nobody has looked for them yet.
            if (!Pointer.On || board.getMain().GetFSM().CurrentState() is not MainState_CheckDye) return;
            // Looks for the moves by hand, as the board would do on becoming idle; otherwise there
            // would be no current group to ask for.
            MoveHelper.onIdleStateEnter();
            List<Cell> move = MoveHelper.getGrpahs()[^1].getGraph();
            // The last cell of a group is the one to move and the first is where it goes. From (3,
            // 4) to (4, 4) the direction is (1, 0).
            board.ask(move[^1].x, move[^1].y, new(move[0].x - move[^1].x, move[0].y - move[^1].y));
        });
        // Only the move that the lesson showed has counted; the ones asked for in between were
        // refused.
        Assert.Equal(1, board.targetManager.stepUsed);
    }

    /// <summary>"Not one step gone! Now join the two."</summary>
    [Theory]
    [InlineData(7, (int)TUTORIAL_ORDER_TYPE.LEVEL_7_5)]
    [InlineData(18, (int)TUTORIAL_ORDER_TYPE.LEVEL_17_3)]
    public void Whoever_plays_on_at_once_after_a_tool_is_not_told_that_no_step_has_gone(int level, int strike)
    {
        Enter(level);
        var lesson = (TUTORIAL_ORDER_TYPE)Pupil.Sees;
        GridManager board = GridManager.Instance();
        Until(() => Pupil.Sees == strike && Pointer.On, () => "the tool", FollowNowAndThen);
        Steps(40);
        Pupil.Follows();
        // Asks for a move in each round from the moment the tool has left the hand and a group is
        // known, so the move comes as early as the board accepts it.
        Until(() => board.targetManager.stepUsed == 1, () => "his move", () =>
        {
            if (board.gameItem is not null || MoveHelper.getGrpahs().Count == 0) return;
            List<Cell> move = MoveHelper.getGrpahs()[0].getGraph();
            board.ask(move[^1].x, move[^1].y, new(move[0].x - move[^1].x, move[0].y - move[^1].y));
        });
        Until(() => !board.touchLock && TutorialMain.IsDone(lesson), "the end of the lesson", most: 600);
        Assert.Equal(0, Pupil.Sees);
    }

    [Fact]
    public void The_last_words_of_a_lesson_make_room_for_a_praise()
    {
        Enter(5);
        Until(() => Pupil.Sees == 20, () => "the last words", FollowNowAndThen);
        ComboManager praises = GridManager.Instance().comboManager;
        praises.resetCombo();
        praises.addCombo(5);
        praises.commitCombo();
        // Two frames are enough: the praise is running and the words have already gone.
        Steps(2);
        Assert.Equal((true, 0), (praises.isComboTween, Pupil.Sees));
    }

    /// <summary>The lion points at a tool, and there the notice would stand.</summary>
    [Fact]
    public void A_deed_told_as_the_level_opens_does_not_lie_on_the_tool_of_its_lesson()
    {
        GameRecord.User.level = 18;
        Scene.Singleton.EnterLevel(18);
        Until(() => Scene.Singleton.IsLoadingEnd() && GameWindow.Current is not null, "the level");
        PAchievementPop.AddNewAchieve("Handy");
        // Stops at whichever comes first, the notice or the lesson. The next line then demands
        // that it was the lesson.
        Until(() => IsTold() || Pupil.Sees != 0, "the lesson");
        Assert.False(IsTold());
        Pupil.Skips();
        Steps(30);
        PAchievementPop.AddNewAchieve("Handy");
        Assert.True(IsTold());

        static bool IsTold() => PAchievementPop.Singleton!.Node.GetAll<Label>().Exists(label => label.Node.ActiveInHierarchy);
    }

    /// <summary>
    /// A hint is recognised by pieces still tweening, so this means a hint only while the board is
    /// otherwise at rest.
    /// </summary>
    private static bool IsHinted() => !GridManager.Instance().isAllPieceStopTweening();

    private static void FollowNowAndThen()
    {
        // Acts on frames divisible by 40, which leaves the game time to react between gestures.
        // Follows steps the world itself: a tap takes 2 frames and a drag 10.
        if (World.Frame % 40 == 0) Pupil.Follows();
    }

    /// <summary>
    /// Makes the level the one the player has reached, enters it and returns with the first step of
    /// its lesson on show. What a lesson reads from the record or tables must be set before.
    /// </summary>
    private static void Enter(int level)
    {
        GameRecord.User.level = level;
        Scene.Singleton.EnterLevel(level);
        Until(() => World.SceneName == Global.GAME_SCENE_NAME && Scene.Singleton.logicMain != null
            && Pupil.Sees != 0, "no lesson");
    }

    private static void Learn(int level)
    {
        Enter(level);
        int lesson = Pupil.Sees;
        List<int> seen = [];
        Until(() => TutorialMain.IsDone((TUTORIAL_ORDER_TYPE)lesson) && Pupil.Sees == 0,
            () => $"step {Pupil.Sees} does not end", () =>
        {
            // Notes the step before following it, since following may end it. A step that came and
            // went between two beats would be missing from the list and fail the comparison.
            if (World.Frame % 40 != 0) return;
            if (Pupil.Sees != 0 && !seen.Contains(Pupil.Sees)) seen.Add(Pupil.Sees);
            Pupil.Follows();
        });
        Assert.Equal(StepsFrom(lesson), seen);
        Until(() => Pointer.On && !GridManager.Instance().touchLock, "the board");
        // The lesson must not use up the level: the board takes touches again and the goals are
        // still open.
        Assert.False(GridManager.Instance().targetManager.isEnd);
        Assert.Equal("", ReadLog(LogLevel.Error) + ReadLog(LogLevel.Exception));
    }

    /// <summary>
    /// Follows m_NextID from row to row up to -1. If row 10 names 11 and row 11 names -1, the
    /// result is 10, 11. A chain that ran in a circle would not end.
    /// </summary>
    private static IEnumerable<int> StepsFrom(int step)
    {
        for (; step != -1; step = TableDB.Singleton.TutorialTable[step].m_NextID) yield return step;
    }

    /// <summary>Somebody who looks for a second, and takes what the animal wants where he sees it.</summary>
    [Fact]
    public void The_first_level_is_won_within_a_minute_with_its_lesson()
    {
        const int Look = 60;
        Scene.Singleton.EnterLevel(1);
        long start = World.Frame, rest = World.Frame;
        GridManager board = GridManager.Instance();
        Until(() => World.SceneName == "GameScene" && Scene.Singleton.logicMain != null && board.targetManager.isEnd,
            () => $"{board.targetManager.goals.Left} left", () =>
        {
            // While the board is busy the moment of rest moves along, so the 60 frames of looking
            // count only from when a move could be made.
            if (!Pointer.On || Scene.IsLoading() || board.touchLock) rest = World.Frame;
            if (World.Frame - rest < Look) return;
            rest = World.Frame;
            // A lesson goes first: after following it, or while a step shows that cannot be
            // followed yet, no free move is made.
            if (Pupil.Follows() || Pupil.Sees != 0) return;
            // Prefers moves whose moving piece has the colour of the first target, and among those
            // the largest group.
            var cells = MoveHelper.getGrpahs().OrderByDescending(move => wanted(move.getGraph()[^1]))
                .ThenByDescending(move => move.getGraph().Count).First().getGraph();
            board.ask(cells[^1].x, cells[^1].y, new(cells[0].x - cells[^1].x, cells[0].y - cells[^1].y));
        });
        // Frames are divided by 60 as whole numbers, so 1200 to 3659 frames pass. The lower bound
        // catches a level that is won too easily.
        Assert.InRange((World.Frame - start) / 60, 20, 60);

        // An empty cell gives null, which does not equal the target's name, so it is not wanted.
        bool wanted(Cell cell) =>
            board.m_grids[cell.x,
                cell.y].middlePiece?.pieceColor == Common.getPieceNameByID(board.getLevelConfig().targets[0].piece);
    }

    /// <summary>
    /// Runs up to 4000 rounds, acting and then stepping one frame; a gesture in between adds frames
    /// of its own. The condition is tested before each action and once more at the end, so it must
    /// not change anything. The message is built after the loop and therefore describes the state
    /// at the end.
    /// </summary>
    private static void Until(Func<bool> done, Func<string> what, Action meanwhile)
    {
        for (int i = 0; i < 4000 && !done(); i++)
        {
            meanwhile();
            World.Step();
        }
        Assert.True(done(), what());
    }
}
