/*
 * Follows a player from a level through its result to the map and the next level, and checks that
 * rewards, stars, hearts and deeds are counted once and shown at the right time. Many tests skip
 * the play: GameWindow.Tell with ACCOUNT reports a finished level, GameOverWin.Open shows the
 * result window directly, and PlayToTheFeast plays until the goals are met. Tests of a closed or
 * killed game throw the running state away with World.Reset and Singletons.Reset and load the
 * player again, so they see just what was stored. The order matters there: what has to survive
 * must be stored before the reset.
 */
namespace GameTests;

/// <summary>From a level to its result and on, as a player goes.</summary>
public class LevelRoadTests : LevelRoadTest
{
    /// <summary>
    /// The second argument is what the deed is counted by: a level for completed levels and stars,
    /// a fruit for cleared pieces, and 0 for wins with three stars.
    /// </summary>
    private static int Done(E_TASK_CONDITIONS_TYPE deed, int level) => GameRecord.Tasks.getTaskProcess((int)deed, level);

    /// <summary>A level to feed, a boss, a chest and a duel.</summary>
    [Theory]
    [InlineData(Number)]
    [InlineData(7)]
    [InlineData(16)]
    [InlineData(20001)]
    public void An_old_level_that_is_won_again_takes_nothing_back_and_gives_nothing_twice(int level)
    {
        GameRecord.Pets.obtainPet(1);
        GameRecord.Singleton.SavePet();
        string reached = Win(3, 90000);
        // Levels 7 and 16 announce a friend when they are won for the first time. After the second
        // win the number must still be -1, or he would be given again.
        Assert.Equal(level is 7 or 16, LevelManager.Singleton.m_ObtainAinmId >= 0);
        // The map has shown it.
        LevelManager.Singleton.m_ObtainAinmId = -1;
        (User.level, User.battleLevel) = (60, 20005);
        GameRecord.Singleton.SaveUser(true);
        // Keeps what follows the two level numbers, such as ": 3 stars, 90000 points" and the
        // pets. The worse second win, with 1 star and 2000 points, has to give the same text
        // behind "60 20005".
        reached = reached[reached.IndexOf(':')..];
        Assert.Equal("60 20005" + reached, Win(1, 2000));
        Assert.Equal(-1, LevelManager.Singleton.m_ObtainAinmId);

        // Reports the win without playing and puts the outcome into one line, so that two wins can
        // be compared as a whole.
        string Win(int stars, int score)
        {
            Enter(level);
            GameWindow.Tell(GAME_UI_UPDATE_TYPE.ACCOUNT, true, stars, score);
            Until(() => Shown<GameOverWin>("UIGameOverWin") != null && Pointer.On);
            return $"{User.level} {User.battleLevel}: {GameRecord.Levels.getStar(level)} stars, "
                + $"{GameRecord.Levels.getScore(level)} points, {GameRecord.Pets.petDict.Count} pets";
        }
    }

    [Fact]
    public void A_won_level_pays_once_and_leads_to_the_next()
    {
        // Nobody needs help who has won.
        User.continuousFirstFailCount = 3;
        Enter();
        PlayToTheFeast();
        (int silver, int stamina) = (User.silver, User.stamina);
        Until(() => Shown<GameOverWin>("UIGameOverWin") != null && Pointer.On);
        int stars = Board.targetManager.star;
        // Each star brings 300 silver, and the hearts are twice the stars less one, with 50 as the
        // limit. Three stars make 900 silver and 5 hearts.
        Assert.Equal((silver + 300 * stars, Math.Min(50, stamina + 2 * stars - 1)), (User.silver, User.stamina));
        Assert.Equal((stars, Number + 1), (GameRecord.Levels.getStar(Number), User.level));
        Assert.Equal((1, stars), (Done(E_TASK_CONDITIONS_TYPE.LEVLE_COMPLETE, Number), Done(E_TASK_CONDITIONS_TYPE.LEVEL_STAR, Number)));
        Assert.Equal((3, 1), (stars, Done(E_TASK_CONDITIONS_TYPE.WIN_WITH_3STAR, 0)));
        Assert.Equal(0, User.continuousFirstFailCount);

        var window = Shown<GameOverWin>("UIGameOverWin");
        // Going to the window for another try and back again must leave the result open and
        // usable, and must not pay a second time.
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

    /// <summary>As a skipped lesson does.</summary>
    [Fact]
    public void What_opens_by_itself_after_a_result_was_closed_is_the_next_level()
    {
        Enter();
        GameWindow.Tell(GAME_UI_UPDATE_TYPE.ACCOUNT, true, 3, 90000);
        Until(() => Shown<GameOverWin>("UIGameOverWin") != null && Pointer.On);
        Shown<GameOverWin>("UIGameOverWin").onCloseClick();
        Until(() => Shown<TutorialElement>(UIWindowType.UI_TUTORIAL) != null && Pointer.On);
        // With the lesson skipped, the window before a level opens by itself. It has to be that of
        // level 6 and not of the level just won.
        Shown<TutorialElement>(UIWindowType.UI_TUTORIAL).Skip();
        Until(() => Shown<GamePrepare>("UIGamePrepare") != null);
        Assert.Equal($"Level {Number + 1}", Shown<GamePrepare>("UIGamePrepare").m_LevelName.Text);
    }

    [Fact]
    public void Whoever_hurries_the_feast_sees_his_stars_before_his_taps_lead_on()
    {
        Enter();
        PlayToTheFeast();
        int seen = 0;
        // A hundred taps are the limit, so the test ends with a failed check if the map is not
        // reached.
        for (int tap = 0; tap < 100 && World.SceneName == "GameScene"; tap++)
        {
            // Here the way to the next level comes up.
            Pointer.Down(new(320, 178));
            Steps(4);
            Pointer.Up(new(320, 178));
            Wait(0.3f);
            // Holds the number of stars last seen lit. When the window is not there the old number
            // stays, so the count survives the change to the map.
            seen = Shown<GameOverWin>("UIGameOverWin")?.m_StarImage.Count(star => star.Active) ?? seen;
        }
        Assert.Equal(("MainScene", GameRecord.Levels.getStar(Number)), (World.SceneName, seen));
    }

    [Fact]
    public void The_map_does_not_wait_for_hearts_that_have_paid_for_another_try()
    {
        Enter();
        // With no hearts left the win of three stars brings 5, and another try costs just these 5.
        // The map must then show 0 at once and not count hearts up that are already spent.
        User.stamina = 0;
        GameWindow.Tell(GAME_UI_UPDATE_TYPE.ACCOUNT, true, 3, 90000);
        Until(() => Shown<GameOverWin>("UIGameOverWin") != null && Pointer.On);
        Shown<GameOverWin>("UIGameOverWin").onRetryClick();
        Until(() => Shown<GamePrepare>("UIGamePrepare") != null && Pointer.On);
        Shown<GamePrepare>("UIGamePrepare").onPlayClick();
        Wait(1);
        Until(IsPlayersTurn);
        GamePause.Quit();
        Until(() => Shown<GameMainTop>("UIMainTop") != null);
        Assert.Equal((0, "0"), (User.stamina, Shown<GameMainTop>("UIMainTop").m_StaminaCount.Text));
    }

    [Fact]
    public void Whoever_leaves_while_his_score_is_counted_has_seen_all_of_it()
    {
        Enter();
        GameWindow.Tell(GAME_UI_UPDATE_TYPE.ACCOUNT, true, 3, 90000);
        Until(() => Shown<GameOverWin>("UIGameOverWin") != null && Pointer.On);
        var window = Shown<GameOverWin>("UIGameOverWin");
        // Clicked without any wait, while the score is still counting up. The handler itself has
        // to show the final score and the player's own rank before it leads on.
        window.onNextClick();
        Assert.Equal((StringUtils.GroupDigits(90000), true), (window.score.Text, window.rank.own.Active));
    }

    [Fact]
    public void The_ranking_tells_no_result_before_it_is_counted()
    {
        Enter();
        GameWindow.Tell(GAME_UI_UPDATE_TYPE.ACCOUNT, true, 3, 90000);
        Until(() => Shown<GameOverWin>("UIGameOverWin") != null && Pointer.On);
        var window = Shown<GameOverWin>("UIGameOverWin");
        // At the first frame in which the player's own rank is in sight the score must already be
        // the full one, or the rank would give it away.
        Until(() => window.rank.own.ActiveInHierarchy);
        Assert.Equal(StringUtils.GroupDigits(90000), window.score.Text);
    }

    /// <summary>Where he taps the button comes up that starts the level, or a booster.</summary>
    [Theory]
    [InlineData(320, 407)]
    [InlineData(166, 616)]
    public void Whoever_hurries_the_map_sees_the_next_level_before_he_pays_for_it(int x, int y)
    {
        // No lesson comes between.
        User.tutorial.AddRange(Enumerable.Range(1, 200));
        // Enough to pay for a booster, so an early tap could really buy one.
        User.silver = 1000;
        Enter();
        GameWindow.Tell(GAME_UI_UPDATE_TYPE.ACCOUNT, true, 3, 90000);
        Until(() => Shown<GameOverWin>("UIGameOverWin") != null && Pointer.On);
        Shown<GameOverWin>("UIGameOverWin").onNextClick();
        Until(() => World.SceneName == "MainScene" && !Scene.IsLoading());
        for (int tap = 0; tap < 100 && Shown<GamePrepare>("UIGamePrepare") == null; tap++) Tap();
        // The taps go on at the same pace after the window has come up. For five of them no
        // booster may be chosen; the tap after a second of rest counts.
        for (int late = 0; late < 5; late++)
        {
            Tap();
            Assert.Empty(Shown<GamePrepare>("UIGamePrepare").boosters.Chosen);
        }
        Wait(1);
        Tap();
        // One of the two points lies on the play button and the other on a booster, so either sign
        // shows that the tap was heard.
        Until(() => Shown<GamePrepare>("UIGamePrepare")?.boosters.Chosen.Length > 0 || IsPlayersTurn());

        void Tap()
        {
            Pointer.Down(new(x, y));
            Steps(4);
            Pointer.Up(new(x, y));
            Wait(0.4f);
        }
    }

    [Fact]
    public void Telling_others_of_a_won_level_pays_once_a_day()
    {
        Enter();
        // The clock is not moved between the passes, so both fall on the same day: the first
        // brings 200 silver, the second none and shows no award.
        for (int day = 0; day < 2; day++)
        {
            GameOverWin.Open(3, 18000);
            var window = Shown<GameOverWin>("UIGameOverWin");
            Wait(3);
            Assert.Equal(day == 0, window.m_ShareAwardObject.Active);
            int silver = User.silver;
            window.onShardClick();
            Wait(8);
            Assert.Equal("Level 5 in Pipgrove: won!", Keys.Clipboard);
            Assert.Equal(day == 0 ? 200 : 0, User.silver - silver);
            Assert.False(window.m_ShareBtnObj.Active);
            // The window is taken away, so that the next pass opens a new one with its button and
            // award set afresh.
            UIManager.Singleton.DestroyWindow("UIGameOverWin");
        }
    }

    [Fact]
    public void A_tap_as_the_level_opens_is_remembered_and_hurries_it_when_there_was_something_to_see()
    {
        // Enter would wait until the opening is over, but the tap has to fall into it.
        Scene.Singleton.EnterLevel(Number);
        Until(IsSceneOpen);
        Pointer.Down(new(300, 300));
        Pointer.Up(new(300, 300));
        Wait(0.7f);
        // The tap has no effect at first, 0.7 seconds after it. Another 0.2 seconds later it has
        // been remembered and time runs 2 to 20 times as fast, until the opening is over and the
        // pace is 1 again.
        Assert.Equal(1, Clock.Haste);
        Wait(0.2f);
        Assert.InRange(Clock.Haste, 2, 20);
        Until(IsPlayersTurn);
        Until(() => !Shown<GameWindow>("UIGame").m_Black.Active);
        Wait(0.1f);
        Assert.Equal(1, Clock.Haste);
    }

    [Fact]
    public void Who_comes_back_to_a_level_waits_less_than_the_first_time()
    {
        // The local Wait without an argument hides the inherited one in this test; it enters the
        // level and returns how long that took.
        double first = Wait();
        // Gives the level a record, which makes the next visit a return. It must be shorter by
        // more than half a second, so that small differences do not pass.
        GameRecord.Levels.updateLevelData(Number, 0, 0, 0, 1);
        Assert.True(Wait() < first - 0.5);

        static double Wait()
        {
            double begin = Clock.RealTime;
            Enter();
            return Clock.RealTime - begin;
        }
    }

    [Fact]
    public void A_deed_that_the_last_step_completes_leaves_the_stars_in_sight_and_is_told_on_the_map()
    {
        Enter();
        GameWindow.Tell(GAME_UI_UPDATE_TYPE.ACCOUNT, true, 3, 18000);
        // The deed comes after the win was reported but before its window is up, as one does that
        // the last step completes.
        PAchievementPop.AddNewAchieve("Off you go");
        Until(() => Shown<GameOverWin>("UIGameOverWin") != null && Pointer.On);
        Assert.False(IsTold());
        Shown<GameOverWin>("UIGameOverWin").onNextClick();
        Until(IsTold);
        Assert.Equal("MainScene", World.SceneName);

        // A label that waits unseen does not count: it must be active together with its parents.
        static bool IsTold() => PAchievementPop.Singleton!.Node.GetAll<Label>().Exists(label =>
            label.Node.ActiveInHierarchy && label.Text == "Off you go");
    }

    /// <summary>No way to a new level comes first: the next one opens at once.</summary>
    [Fact]
    public void A_deed_of_an_old_level_is_told_below_the_stars_of_the_next_one()
    {
        // Marks the lessons as done, so that none opens between the map and the next level.
        User.tutorial.AddRange(Enumerable.Range(1, 200));
        // The player is two levels further than the one he plays, and the map has shown that
        // already. So it has no new way to draw and opens the next level at once.
        User.level = LevelManager.Singleton.m_CurTipLevel = Number + 2;
        Enter();
        GameWindow.Tell(GAME_UI_UPDATE_TYPE.ACCOUNT, true, 3, 90000);
        PAchievementPop.AddNewAchieve("Off you go");
        Until(() => Shown<GameOverWin>("UIGameOverWin") != null && Pointer.On);
        Shown<GameOverWin>("UIGameOverWin").onNextClick();
        Until(() => Shown<GamePrepare>("UIGamePrepare") != null);
        Wait(0.5f);
        Label told = PAchievementPop.Singleton!.Node.GetAll<Label>().Find(label => label.Text == "Off you go")!;
        // The notice must hang in the lower part, where it leaves the stars of the window free.
        Assert.True(told.Node.Position.Y < 0);
    }

    [Fact]
    public void A_deed_of_the_last_step_leaves_the_offer_of_more_in_sight()
    {
        Enter();
        // This one comes while steps are left and is shown at once. It proves that the second deed
        // is held back because of the steps and not because notices are off.
        PAchievementPop.AddNewAchieve("Early bird");
        var steps = GridManager.Instance().targetManager;
        // Adding the negative count brings the steps to 0, without a move and without opening the
        // offer.
        steps.addStep(-steps.getStep());
        PAchievementPop.AddNewAchieve("Off you go");
        var told = PAchievementPop.Singleton!.Node.GetAll<Label>().ConvertAll(label => label.Text);
        Assert.Contains("Early bird", told);
        Assert.DoesNotContain("Off you go", told);
    }

    /// <summary>They stand over the tools; what has no room there is told on the map.</summary>
    [Fact]
    public void Deeds_of_a_level_cover_neither_board_nor_tools()
    {
        Enter();
        // Five deeds at once make one sound, and after a moment one notice is to be seen and not
        // five on top of each other.
        for (int i = 0; i < 5; i++) PAchievementPop.AddNewAchieve("Off you go", "Win level 5");
        Assert.Single(AudioSubject.GetInstance().Players, player => player.File == "notice");
        Wait(1.5f);
        Node notice = Assert.Single(PAchievementPop.Singleton!.Node.Children, notice => notice.Active);
        // The lowest row of the middle column, less 0.4 to reach below the fruit. The upper edge
        // of the notice must not rise above this line.
        float board = Enumerable.Range(0, 9).Min(row => Common.getPiecePosition(4, row).Y) - 0.4f;
        Assert.InRange(notice.ToWorld(new(notice.Rect!.Max, 0)).Y, -5.6f, board);
        Node tool = Shown<GameWindow>("UIGame").m_itemManager.buttons[1].Node;
        // A tap on the tool has to reach the tool itself, so the notice may neither cover it nor
        // catch the pointer.
        Assert.True(Pointer.Hit(Camera.Active[^1].ToScreen(tool.Position))!.IsBelow(tool));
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
        // Shortly after the click the heart is still flying and the level has not begun to load.
        // This makes sure that the tap below is what ends the waiting.
        Assert.False(Scene.IsLoading());
        Pointer.Down(new(5, 5));
        Until(Scene.IsLoading, most: 2);
        Pointer.Up(new(5, 5));
        Until(IsPlayersTurn);
        // The tap has cut the flight short but has not paid again: the 5 hearts are taken once.
        Assert.Equal(stamina - 5, User.stamina);
    }

    [Theory]
    [InlineData(Number, "Next level")]
    [InlineData(int.MaxValue, "To the map")]
    [InlineData(20002, "Next duel")]
    [InlineData(20010, "To the map")]
    public void Only_the_last_one_promises_no_next_one(int level, string text)
    {
        // int.MaxValue stands for the last level of the last land. It is looked up in the table,
        // since the values of InlineData must be constants.
        Enter(level < int.MaxValue ? level : TableDB.Singleton.BigMapTable.Rows.Last().LastLevel);
        GameOverWin.Open(3, 18000);
        Until(() => Shown<GameOverWin>("UIGameOverWin") != null);
        Assert.Equal(text, Shown<GameOverWin>("UIGameOverWin").m_NextText.Text);
    }

    [Fact]
    public void A_new_duel_can_be_won_before_it_has_a_place_on_the_map()
    {
        // One beyond 20010, the last duel that the test above knows. It is made from the board of
        // the first duel and has no place on the map.
        const int New = 20011;
        Make(LevelManager.Singleton.GetLevel(20001).config, $"{New}");
        Enter(New);
        GameOverWin.Open(3, 18000);
        Until(() => Shown<GameOverWin>("UIGameOverWin") != null);
        Assert.Equal("+200", Shown<GameOverWin>("UIGameOverWin").gold.Text);
    }

    [Fact]
    public void A_lost_level_counts_once_and_another_try_is_paid()
    {
        Enter();
        LoseSteps();
        var window = Shown<GameOverLose>("UIGameOverLose");
        // The button for another try comes up when the countdown has run out, a little before the
        // player may use it: the pointer is still off here and on two seconds later.
        Until(() => window.m_RetryBtn.Active);
        Assert.False(Pointer.On);
        Wait(2);
        Assert.True(Pointer.On);
        Assert.Equal((1, 1), (Failures, User.continuousFirstFailCount));
        // Tools are offered on the map.
        Assert.Equal(1, User.loseGameCanGiftItems);
        // Shown again and left alone for longer than a countdown, the window must not count the
        // same loss a second time.
        window.Show();
        Wait(13);
        Assert.Equal((1, 1), (Failures, User.continuousFirstFailCount));

        int stamina = User.stamina;
        window.onRetryClick();
        Until(IsPlayersTurn);
        Assert.Equal(stamina - TableDB.Singleton.GameCofnigTable[1].m_UseStamina, User.stamina);
        // The new try begins with the full 20 steps of the level.
        Assert.Equal(20, Board.targetManager.getStep());
    }

    /// <summary>
    /// A level costs 5 hearts. With 4 the window before the level stays away when the window for
    /// hearts is closed, with 5 it comes back; the lost level stays open below either way.
    /// </summary>
    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void Without_hearts_the_window_before_a_level_makes_room(int heartsThen, bool comesBack)
    {
        Enter();
        LoseSteps();
        // Too few for a try, so the play button leads to the window for hearts, and the window
        // before the level gives way to it.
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

    [Fact]
    public void Who_opens_his_letters_for_want_of_hearts_sees_what_was_in_them()
    {
        Enter();
        LoseSteps();
        User.stamina = 1;
        StaminaRechargeMain.Open(Shown<GameOverLose>("UIGameOverLose"));
        Wait(1);
        // This leads from the window for hearts to the letters. The award has to appear above them
        // and go by itself, and the letters must still be open afterwards.
        Shown<StaminaRechargeMain>("StaminaRecharge").OnSmallSwitch();
        Wait(1);
        Presents.Give(GIVE_AWARD_ORIGIN_TYPE.MAIL_SYSTEM_PANEL, new AwardData { silver = 100 });
        Assert.NotNull(Shown<GameGetAward>("UIGetAward"));
        Until(() => Shown<GameGetAward>("UIGetAward") == null && Pointer.On);
        Assert.NotNull(Shown<FriendMain>("FriendMain"));
    }

    [Theory]
    [Trait("Speed", "Slow")]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Whatever_is_tapped_the_game_goes_on(int seed)
    {
        // The seed makes a run repeatable: the same number gives the same taps, moves and pauses.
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
            // Counts the frames in a row in which the pointer is off outside the feast, and keeps
            // the longest such stretch. A frame with input sets the count back to 0.
            longest = Math.Max(longest, deaf = Pointer.On || isFeast ? 0 : deaf + 1);
            feast = Pointer.On || !isFeast ? 0 : feast + 1;
            // The feast has its own limit of 90 seconds, 5400 frames, because it may hold the
            // input far longer than anything else.
            Assert.True(feast < 90 * 60, "the feast does not end");
            // Random taps may lead out to the map; the player is sent back, so that the run goes
            // on in the level.
            if (World.SceneName == "MainScene" && IsSceneOpen()) Scene.Singleton.EnterLevel(Number);
            if (chance.Next(400) == 0)
            {
                // About once in 400 updates the game goes to the background and comes back, at
                // whatever point it has reached.
                Application.Pause(true);
                Application.Pause(false);
            }
            // Move takes the first possible swap, so it may be called only when there is one, and
            // not while the level is paused.
            if (IsPlayersTurn() && chance.Next(30) == 0 && !Board.getMain().Paused && MoveHelper.getGrpahs().Count > 0) Move();
            if (chance.Next(6) != 0) continue;
            var point = new System.Numerics.Vector2(chance.Next(640), chance.Next(1136));
            Pointer.Down(point);
            Pointer.Up(point);
            // Checked at each tap, since a purchase that is let through twice would show first in
            // a number below zero.
            Assert.True(User.silver >= 0 && User.diamond >= 0 && User.stamina >= 0);
        }
        // Six seconds, 360 frames, is the longest that the game may be deaf.
        Assert.InRange(longest, 0, 6 * 60);
        Assert.Equal("", ReadLog(LogLevel.Error));
    }

    [Fact]
    public void Hearts_of_a_win_are_counted_on_the_map_and_its_deeds_told_once()
    {
        // Well below the limit of 50, so that the hearts of the win can be added in full.
        User.stamina = 20;
        Enter();
        GameWindow.Tell(GAME_UI_UPDATE_TYPE.ACCOUNT, true, 2, 18000);
        PAchievementPop.AddNewAchieve("Off you go");
        Until(() => Shown<GameOverWin>("UIGameOverWin") != null && Pointer.On);
        Shown<GameOverWin>("UIGameOverWin").onNextClick();
        Until(() => World.SceneName == "MainScene" && !Scene.IsLoading() && Pointer.On);
        // Time for the hearts to be counted up and for the deed to be told. After that the number
        // must agree with the record, and asking for waiting deeds must not bring the same one
        // again.
        Wait(8);
        Assert.Equal($"{User.stamina}", UIManager.Singleton.GetWindow<GameMainTop>(UIWindowType.UI_MAIN_TOP)!.m_StaminaCount.Text);
        PAchievementPop.ShowWaiting();
        Assert.False(PAchievementPop.Singleton!.Node.GetAll<Label>().Exists(label =>
            label.Node.ActiveInHierarchy && label.Text == "Off you go"));
    }

    [Fact]
    public void A_win_with_endless_hearts_brings_none_to_the_map_also_when_they_are_over_there()
    {
        (User.stamina, User.unlimitedStamina) = (20, SystemTime.Singleton.ServerTimeSecond + 60);
        Enter();
        GameWindow.Tell(GAME_UI_UPDATE_TYPE.ACCOUNT, true, 3, 90000);
        Until(() => Shown<GameOverWin>("UIGameOverWin") != null && Pointer.On);
        // Puts the clock a minute on, past the end of the endless hearts. The map is reached
        // without them, yet the 20 must stand: the win was made while they lasted and brought
        // none.
        Clock.Date = Clock.UtcNow.AddMinutes(1);
        Shown<GameOverWin>("UIGameOverWin").onNextClick();
        Until(() => World.SceneName == "MainScene" && !Scene.IsLoading());
        Assert.Equal("20", Shown<GameMainTop>("UIMainTop").m_StaminaCount.Text);
    }

    [Fact]
    public void The_booster_of_a_lesson_stays_free_until_its_level_has_begun()
    {
        const int Taught = 4;
        User.tutorial.Add((int)TUTORIAL_ORDER_TYPE.LEVEL_1);
        (User.level, User.silver) = (Taught, 0);
        // He looks at the window and closes it again; then he is there anew.
        for (int visit = 0; visit < 2; visit++)
        {
            Assert.True(CanTake());
            Shown<GamePrepare>("UIGamePrepare").ToBack();
            Wait(2);
        }
        Assert.True(CanTake());
        Shown<GamePrepare>("UIGamePrepare").onPlayClick();
        Until(IsPlayersTurn);
        // The free booster went into the level; with that the lesson is over, and the next look
        // finds it no longer to be had for nothing.
        Assert.True(Board.isBuyAddStepItem);
        Assert.False(CanTake());

        // Goes to the map, opens the window of the level and double-clicks the first booster; the
        // result is whether it is then selected.
        static bool CanTake()
        {
            Scene.Singleton.EnterMap();
            Until(() => World.SceneName == "MainScene" && IsSceneOpen());
            GamePrepare.Open(Taught);
            Wait(2);
            var boosters = Shown<GamePrepare>("UIGamePrepare").boosters;
            Until(() => Pointer.On);
            DoubleClick(boosters.m_ItemAnim[0].Node);
            return boosters.m_ItemAnim[0].select.Active;
        }
    }

    [Fact]
    public void The_lesson_of_a_booster_is_not_missed_by_whoever_waits_there_for_the_last_heart()
    {
        const int Taught = 4;
        User.tutorial.Add((int)TUTORIAL_ORDER_TYPE.LEVEL_1);
        (User.level, User.stamina) = (Taught, 4);
        Scene.Singleton.EnterMap();
        Until(() => World.SceneName == "MainScene" && IsSceneOpen());
        GamePrepare.Open(Taught);
        Wait(2);
        // With 4 hearts of the 5 a level costs the lesson does not begin yet. The fifth heart
        // comes while the window is open, and the click on play then brings the lesson instead of
        // passing it by.
        Assert.Equal(0, Pupil.Sees);
        User.stamina++;
        Shown<GamePrepare>("UIGamePrepare").onPlayClick();
        Wait(2);
        Assert.Equal((int)TUTORIAL_ORDER_TYPE.ITEM_1_1, Pupil.Sees);
        // Until asks again and again, and the pupil does what the lesson wants until there is
        // nothing more to follow and the level has begun.
        Until(() => !Pupil.Follows() && IsPlayersTurn());
        Assert.True(Board.isBuyAddStepItem);
    }

    [Fact]
    public void Two_stars_are_not_three()
    {
        Enter();
        (Board.targetManager.star, Board.targetManager.isFinish) = (2, true);
        Board.targetManager.endStat();
        Assert.Equal(0, Done(E_TASK_CONDITIONS_TYPE.WIN_WITH_3STAR, 0));
    }

    [Fact]
    public void Whoever_closes_the_game_during_the_feast_has_won()
    {
        Enter();
        PlayToTheFeast();
        Wait(1);
        // Pause and then end, as when a player sends the game away and closes it. The win must be
        // complete and stored by then, though the result window has not been reached.
        Application.Pause(true);
        Application.End();
        int stars = GameRecord.Levels.getStar(Number);
        Assert.InRange(stars, 1, 3);
        Assert.Equal((Number + 1, 300 * stars, true), (User.level, User.silver, GameRecord.Singleton.IsStored));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_was_picked_counts_when_the_game_is_closed_in_a_level_or_after_leaving_it(bool isLeft)
    {
        Enter();
        // One move is enough: it clears at least three fruits, and the record of moves must hold
        // just this one behind the seed and the level.
        Move();
        Until(IsPlayersTurn);
        if (isLeft)
        {
            GamePause.Quit();
            Until(() => World.SceneName == "MainScene" && !Scene.IsLoading());
        }
        Application.Pause(true);
        Application.End();
        // His moves can be played again, too: he may have closed it because a board stood still.
        string record = File.ReadAllText(Path.Combine(Files.Persistent, "log", "Record.log"));
        Assert.Equal([GAME_RECORD_ITEM_TYPE.SEED, GAME_RECORD_ITEM_TYPE.LEVEL, GAME_RECORD_ITEM_TYPE.MOVE],
            OperationLogger.LoadOperation(record).Select(item => item.type));
        // Drops the running game, so that the count below comes from what was stored and not from
        // memory.
        World.Reset();
        Singletons.Reset();
        Store.Player.Reload();
        // Summed over the six fruits: at least 3, the smallest match, and at most 81, the cells of
        // the board.
        Assert.InRange(Enumerable.Range(1, 6).Sum(fruit => Done(E_TASK_CONDITIONS_TYPE.PIECE_CLEAR, fruit)), 3, 81);
    }

    /// <summary>
    /// The first level, in which the game begins; a level to feed, also with a step left that is worth a star; a boss who becomes a
    /// friend, the last level of a land, a chest and a duel.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 1, 300)]
    [InlineData(Number, 0, 1, 300)]
    [InlineData(Number, 1, 2, 600)]
    [InlineData(7, 0, 1, 300)]
    [InlineData(15, 0, 1, 300)]
    [InlineData(16, 0, 1, 1330)]
    [InlineData(20001, 0, 1, 200)]
    public void Whoever_is_killed_during_the_feast_has_won_once(int level, int steps, int stars, int silver)
    {
        // The duel has a number of its own, so the player's place on the map stays at 5 there.
        User.level = level < 100 ? level : Number;
        if (level > 1) User.tutorial.Add((int)TUTORIAL_ORDER_TYPE.LEVEL_1);
        Enter(level);
        // Leaves the given number of steps. None gives one star and 300 silver in level 5; one
        // left over gives a second star and 600.
        Board.targetManager.useStep(Board.targetManager.getStep() - steps);
        GameWindow.Tell(GAME_UI_UPDATE_TYPE.TARGET_FINISH);
        Wait(0.1f);
        // Nothing is written yet at this moment, so the game is killed between the last goal and
        // the result.
        Assert.Equal(0, GameRecord.Levels.getStar(level));
        // The first start has to make good the win, and the second must find it settled: stars,
        // silver and the count of completed levels are the same after both.
        for (int start = 0; start < 2; start++)
        {
            World.Reset();
            Singletons.Reset();
            Clock.Date = new DateTime(2026, 3, 1, 12, 10, 0, DateTimeKind.Utc);
            Store.Player.Reload();
            Pupil.Begins();
            Until(() => World.SceneName == "MainScene" && Scene.Singleton.IsLoadingEnd() && Pointer.On);
            Wait(3);
            Until(() => Pointer.On);
            Assert.Equal((stars, silver), (GameRecord.Levels.getStar(level), User.silver));
            Assert.Equal(1, Done(E_TASK_CONDITIONS_TYPE.LEVLE_COMPLETE, level));
            // A level of the map moves the current level on, a duel moves battleLevel: 20001 leads
            // to 20002.
            Assert.Equal(level + 1, level < 100 ? LevelManager.Singleton.m_CurLevel : User.battleLevel);
            Assert.Equal(level == 7, GameRecord.Pets.petDict.Count > 0);
        }
    }

    [Fact]
    public void A_level_stands_still_behind_the_question_of_its_tricks_and_then_goes_on()
    {
        User.tutorial.Add((int)TUTORIAL_ORDER_TYPE.LEVEL_5);
        Enter();
        // Twice, to show that the level can be stopped again after it has gone on once.
        for (int time = 0; time < 2; time++)
        {
            Move();
            Wait(0.5f);
            Pupil.Tap(Shown<GameWindow>("UIGame").m_TutorialReplay.GetBelow<Button>()!.Node);
            Wait(0.5f);
            // Taken while the fruits still move. The same text after three seconds means that the
            // board stood still, and a different one at the end that it went on.
            string board = Places();
            Wait(3);
            Assert.Equal(board, Places());
            var question = Shown<TutorialReplay>(UIWindowType.UI_TUTORIAL_REPLAY);
            question.ToBack();
            // A second call at once, as from a double tap on the way back, must do no harm.
            question.ToBack();
            Until(IsPlayersTurn);
            Assert.NotEqual(board, Places());
        }

        // Colour and position of the piece in each cell as one text; a cell without a piece gives
        // an empty position.
        static string Places() => string.Join(' ', Board.Columns().Select(cell => (cell.getMiddlePieceColor(), cell.middlePiece?.m_piece?.Position)));
    }

    /// <summary>A delayed word, or the last moment of a guest, has nothing to do with the level that stood still.</summary>
    [Fact]
    public void What_outlives_a_level_goes_on_when_the_player_leaves_from_its_pause()
    {
        Enter();
        bool isTold = false;
        // Hangs on World.Run and not on the level, and is due after one second. The pause lasts
        // two, so it would have been told by then if the pause did not hold it.
        Tween.Delay(World.Run, 1, () => isTold = true);
        Shown<GameWindow>("UIGame").onPauseClick();
        Wait(2);
        Assert.False(isTold);
        // Leaving from the pause must let time go on for what remains; otherwise the delayed call
        // would wait for good.
        GamePause.Quit();
        Wait(2);
        Assert.True(isTold);
    }

    // Three steps are left for it.
    private static void PlayToTheFeast()
    {
        // Far more steps than the goals need, so the moves cannot run out before they are met.
        Board.targetManager.addStep(200);
        while (!Board.targetManager.isEnd)
        {
            // The goals may be met while the board still falls, and then the turn does not come
            // back. So the wait ends on either, and isEnd is asked again before a move.
            Until(() => IsPlayersTurn() || Board.targetManager.isEnd);
            if (!Board.targetManager.isEnd) Move();
        }
        // What is left of the 200 is taken away again: each step left counts in the feast, and
        // three are enough for the third star.
        Board.targetManager.useStep(Board.targetManager.getStep() - 3);
    }
}
