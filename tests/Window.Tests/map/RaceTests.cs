/*
 * Plays the race of the week as a whole: from the map through the race window to the board, on to
 * the offer of steps or the result, and back to the map. The constructor enters the map with two
 * tries, Begin starts a race of a given type, and Move and LoseAllSteps bring it forward or to its
 * end. Until runs the game up to a condition, so most tests wait for a state and not for a time.
 * The race's points live on the board while it is played and move into the weekly record when it
 * ends.
 */
using vorlat.messages;

namespace GameTests;

/// <summary>From the map into the race of the week and back, as a player goes.</summary>
public class RaceTests : RoadTest
{
    /// <summary>
    /// The kind of piece that is crushed and whose count in the tasks is read; both must name the
    /// same one.
    /// </summary>
    private const int Pear = 2;

    public RaceTests()
    {
        // Set before the map is entered. Beginning a race takes one try, so a test that has called
        // Begin goes on with 1.
        Week.weekMatchTempTime = 2;
        Scene.Singleton.EnterMap();
        Until(() => IsOpen(Global.MAIN_SCENE_NAME));
    }

    /// <summary>
    /// A property and not a field, like Board below, so each use asks for the current singleton.
    /// The test that closes and restarts the game relies on it, since an object kept from before
    /// would show the old record.
    /// </summary>
    private static WeekSetting Week => GameRecord.Weeks;
    private static GridManager Board => GridManager.Instance();

    /// <summary>
    /// Opens the race window, gives the week its type and presses play, then waits until the board
    /// can be touched. The data is set after the window is up and before the click, so that the
    /// click starts this type; the assertion stops a test at once that would play another.
    /// </summary>
    private static void Begin(E_WEEKGAME_TYPE type)
    {
        UIWeekMatch.Open(null);
        Until(() => Shown<UIWeekMatch>("UIWeekMatch") != null && Pointer.On);
        Week.SetWeekData(new() { weekType = type, weekCount = 0, lastWeekAwardTime = 1 });
        Shown<UIWeekMatch>("UIWeekMatch").onPlayClick();
        Until(() => IsOpen("GameScene") && !Board.touchLock);
        Assert.Equal((int)type, Board.level.getWeeklyType());
    }

    /// <summary>
    /// Makes the first move that the helper suggests: the last cell of the group is swapped towards
    /// the first. From (3, 4) to (2, 4) the offset is (-1, 0). The board must be unlocked and have
    /// a possible move, or there is no group to index.
    /// </summary>
    private static void Move()
    {
        var group = MoveHelper.getGrpahs()[0].getGraph();
        Board.exchangePiece(group[^1].x, group[^1].y, new(group[0].x - group[^1].x, group[0].y - group[^1].y), true);
    }

    [Theory]
    [InlineData(E_WEEKGAME_TYPE.CHRISTMAS)]
    [InlineData(E_WEEKGAME_TYPE.NEWYEAR)]
    public void A_race_whose_row_is_missing_can_be_played(E_WEEKGAME_TYPE type)
    {
        // Empties the table, so no type has a row. The score must then fall back to its defaults
        // instead of failing.
        TableDB.Singleton.WeekScoreTable.CleanBeforeReload();
        Begin(type);
        WeekScore score = new((int)type);
        Assert.Equal((0, 0, 4), (score.Chance, score.Steps, score.Of(3)));
        Assert.Equal(0, Board.weeklyMatch.getScore());
    }

    [Fact]
    public void A_race_that_is_left_halfway_costs_its_try_and_keeps_what_it_has_brought()
    {
        Begin(E_WEEKGAME_TYPE.ROCK);
        Assert.Equal(1, Week.weekMatchTempTime);
        // Three fish are set free here and one more after the move, so at least four must count.
        // The move may bring further ones, hence a range and not a fixed number.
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
        // The try stays spent, the points of the running race are emptied, and they have become
        // the best result.
        Assert.Equal((1, 0, fishes), (Week.weekMatchTempTime, Week.weekMatchTempCollectNum, Week.Best));
        // The try that is left doesn't call; one that was earned since does.
        Assert.Equal(0, RedDots.Count("week"));
        // With one earned try the dot counts both that are there, so it goes from 0 to 2 and not
        // to 1.
        Week.weekMatchTempTime++;
        Assert.Equal(2, RedDots.Count("week"));
    }

    /// <param name="isSkipped">Only the news of clothes waits there, no longer the lesson about them.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whatever_else_waits_on_the_map_it_shows_first_where_a_race_has_led(bool isSkipped)
    {
        const int StrawHat = 3001;
        Begin(E_WEEKGAME_TYPE.ROCK);
        GameRecord.Items.addItem(StrawHat, 1);
        (GameRecord.User.isDecorateDressed, GameRecord.User.manualToDecot) = (0, 0);
        // Taking the lesson out of the finished ones makes it due again, so in this case it
        // competes with the race window as well as the news.
        if (!isSkipped) GameRecord.User.tutorial.Remove((int)TUTORIAL_ORDER_TYPE.DECORATE);
        // The prepared record is saved before the race is left.
        GameRecord.Singleton.ForceSave();
        GamePause.Quit();
        // This wait is the check itself: the race window has to come up in spite of all that
        // waits.
        Until(() => IsOpen(Global.MAIN_SCENE_NAME) && Shown<UIWeekMatch>("UIWeekMatch") != null);
    }

    [Theory]
    [InlineData(E_WEEKGAME_TYPE.ROCK)]
    [InlineData(E_WEEKGAME_TYPE.CHRISTMAS)]
    [InlineData(E_WEEKGAME_TYPE.NEWYEAR)]
    public void Without_steps_a_race_can_go_on_or_ends_with_its_result(E_WEEKGAME_TYPE type)
    {
        Begin(type);
        // The offer is paid with the tool for five steps, so its count must fall by one, in the
        // record and on the label of the bar alike.
        int tools = GameRecord.Items.getItemCount((int)Item_Type.ADD_FIVE_STEP);
        var bar = Shown<GameWindow>("UIGame").m_itemManager;
        bar.showAddFiveStepItem();
        LoseAllSteps();
        Shown<GameOverLose>("UIGameOverLose").onBuyStepClick();
        Until(() => Shown<GameOverLose>("UIGameOverLose") == null && !Board.touchLock && Pointer.On);
        Assert.Equal((5, tools - 1),
            (Board.targetManager.getStep(), GameRecord.Items.getItemCount((int)Item_Type.ADD_FIVE_STEP)));
        Assert.Equal($"{tools - 1}", bar.itemImage[4].Node.Parent!.Find("num")!.Get<Label>()!.Text);

        LoseAllSteps();
        // Read after the last move, which may itself have added points or crushed pears.
        int score = Board.weeklyMatch.getScore(), picked = pears();
        // A pear falls after the last step and before the race is declined. It must still reach
        // the tasks, which the count below shows.
        ClientCore.Task.Singleton.onPieceCrush(Pear);
        Shown<GameOverLose>("UIGameOverLose").onCloseClick();
        Until(() => Shown<UIWeekMatchOver>("UIWeekMatchOver") != null && Pointer.On);
        Assert.Equal((score, 0), (Week.Best, Week.weekMatchTempCollectNum));
        Assert.True(pears() > picked);
        // Gives the figures time to come to rest; behind the result none in the panel may go on
        // running.
        for (int i = 0; i < 200; i++) World.Step();
        Assert.DoesNotContain(Shown<GameWindow>("UIGame").panel!.Node.GetAll<FigureVisual>(), guest => guest.Running);
        Shown<UIWeekMatchOver>("UIWeekMatchOver").ToBack();
        Until(() => IsOpen(Global.MAIN_SCENE_NAME) && Shown<UIWeekMatch>("UIWeekMatch") != null);

        static int pears() => GameRecord.Tasks.getTaskProcess((int)E_TASK_CONDITIONS_TYPE.PIECE_CLEAR, Pear);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_closes_the_game_at_the_offer_or_the_result_of_a_race_keeps_its_points_once(bool isDeclined)
    {
        Begin(E_WEEKGAME_TYPE.ROCK);
        for (int fish = 0; fish < 3; fish++) Fish.release(4, 6);
        LoseAllSteps();
        int score = Board.weeklyMatch.getScore();
        if (isDeclined)
        {
            Shown<GameOverLose>("UIGameOverLose").onCloseClick();
            Until(() => Shown<UIWeekMatchOver>("UIWeekMatchOver") != null && Pointer.On);
        }
        // From here the game is closed and started again: it is paused and ended, world and
        // singletons are thrown away, and the player's store is read anew before the start. What
        // the record holds afterwards must have been saved by then.
        Application.Pause(true);
        Application.End();
        World.Reset();
        Singletons.Reset();
        Clock.Date = new DateTime(2026, 3, 1, 12, 10, 0, DateTimeKind.Utc);
        Store.Player.Reload();
        Pupil.Begins();
        Until(() => IsOpen(Global.MAIN_SCENE_NAME));
        // The three fish make sure that there are points, so the comparison below can't pass with
        // 0 on both sides. Equal means that they were kept, and not added twice.
        Assert.InRange(score, 3, 100);
        Assert.Equal(score, Week.weekMatchCollectNum);
    }

    /// <summary>
    /// There is a record only if the week still runs and an earlier result above 0 exists. In the
    /// rows, week 2 also changes the type, as the cast takes week - 1.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    public void The_result_of_a_race_is_a_record_if_it_beats_one_and_says_if_its_week_is_over(int week, int best)
    {
        Begin(E_WEEKGAME_TYPE.ROCK);
        Week.weekMatchTempCollectNum = best;
        Week.Finish();
        Fish.release(4, 6);
        Until(() => Board.isAllPieceLanded() && !Board.touchLock);
        UIWeekMatchOver.Open();
        // The news of the week arrives when the result is already open, so the open window has to
        // take it in.
        WeekMatch.Hear(new() { weekType = (E_WEEKGAME_TYPE)(week - 1), lastWeekAwardTime = week });
        Steps(200);
        var result = Shown<UIWeekMatchOver>("UIWeekMatchOver");
        bool isOver = week == 2;
        Assert.Equal((!isOver, !isOver && best > 0, isOver), (result.m_Week.Active, result.m_Record.Active, result.m_WeekOver.Node.Active));
    }

    [Fact]
    public void The_lantern_takes_the_tool_out_of_the_players_hand()
    {
        const int Swap = 2;
        Begin(E_WEEKGAME_TYPE.ROCK);
        ((WeeklyMatchRocket)Board.weeklyMatch).addEnergy(50);
        var game = Shown<GameWindow>("UIGame");
        game.m_itemManager.onItemClick(Swap);
        // Looks for two plain fruits side by side. At the right edge the neighbour may be null,
        // which IsFruit answers with false.
        var pair = Board.Columns().First(grid => IsFruit(grid) && IsFruit(Board.getGrid(grid.x + 1, grid.y)));
        // One fruit of two is chosen, so the tool is in use but has done nothing yet when the
        // lantern is pressed.
        Board.gameItem!.onClickPiece(pair.x, pair.y);
        ((GameTargetWeekMatch)game.panel!).rocket.Clicked!();
        Assert.Null(Board.gameItem);
        Until(IsPlayersTurn);
        game.m_itemManager.onItemClick(Swap);
        // Counted after the interrupted use, so the one tool that goes missing below belongs to
        // the swap that was finished.
        int tools = GameRecord.Items.getItemCount((int)Item_Type.EXCHANGE);
        // The lantern has changed the board, so the pair from before may no longer be there.
        pair = Board.Columns().First(grid => IsFruit(grid) && IsFruit(Board.getGrid(grid.x + 1, grid.y)));
        Board.gameItem!.onClickPiece(pair.x + 1, pair.y);
        Board.gameItem!.onClickPiece(pair.x, pair.y);
        Until(IsPlayersTurn);
        Assert.Equal(tools - 1, GameRecord.Items.getItemCount((int)Item_Type.EXCHANGE));

        static bool IsFruit(Grid? grid) => grid is { topPiece: null, middlePiece.name: "normal" };
    }

    /// <summary>
    /// Asks for more than an unlocked touch: items and falling pieces must be done too, and the
    /// board's state machine must be idle. An action taken earlier could meet a board that is still
    /// moving.
    /// </summary>
    private static bool IsPlayersTurn() =>
        Pointer.On && !Board.touchLock && !Board.itemLock && !Board.dropLock
            && Board.getMain().GetFSM().CurrentState() is MainState_Idle;

    [Fact]
    public void Boosters_help_only_in_the_level_for_which_they_were_bought()
    {
        GameRecord.User.stamina = 10;
        LevelStart start = new(12, "12", false);
        // Each booster is chosen, the hardest case for what might be carried over. In level 12
        // they give three steps more, while the race afterwards has the plain number of its level
        // and no bought refresh.
        for (int slot = 0; slot < StartBoosters.Count; slot++) Assert.True(start.Boosters.Choose(slot));
        Assert.True(start.Begin());
        Scene.Singleton.EnterLevel(12);
        Until(() => IsOpen("GameScene") && !Board.touchLock);
        Assert.Equal(Board.level.config.step + 3, Board.targetManager.getStep());
        GamePause.Quit();
        Until(() => IsOpen(Global.MAIN_SCENE_NAME));
        Begin(E_WEEKGAME_TYPE.ROCK);
        Assert.Equal((Board.level.config.step, false), (Board.targetManager.getStep(), Board.isBuyRefreshItem));
    }

    [Fact]
    public void Taps_and_portals_stay_behind_with_their_part_of_a_race()
    {
        const int Tap = 3;
        Begin(E_WEEKGAME_TYPE.ROCK);
        var entry = Board.Columns().First(grid => grid.isPort);
        // The entry is made into a tap by hand, so the test doesn't depend on the board having
        // one. The type must be set before initTap builds the effect.
        entry.portType.type = Tap;
        entry.initTap();
        Node tap = entry.tapEffect!, portal = EffectManager.playPortalEffect(tap.Position, true, 0);
        // Scrolls on by the height of the board to another part; afterwards neither effect may be
        // alive.
        new MapScroll(new(0, -Board.level.getRow())).Go(new("10001"), Board.initGrid, () => { });
        Until(IsPlayersTurn);
        Assert.Equal((false, false), (tap.Alive, portal.Alive));
    }

    [Fact]
    public void The_winter_road_ends_when_the_reindeer_stands()
    {
        Begin(E_WEEKGAME_TYPE.CHRISTMAS);
        var match = (WeeklyMatchXMAS)Board.weeklyMatch;
        // Nothing lies in its way any more but presents, which may bring steps.
        foreach (var grid in Board.Columns().Where(grid => grid.enabled && grid.isObstacle() && grid.getHighestPiece() is not ZsGift))
        {
            if (grid.topPiece != null) grid.getHighestPiece()!.onCrush("Special");
            else grid.middlePiece!.ToSpecial("red");
        }
        bool hasWalked = false;
        // The condition does the playing. At each turn of the player, with the deer at rest, it
        // leaves a single step and spends it with a move; otherwise it just asks whether the race
        // has ended. hasWalked remembers a walk that is over by then.
        Until(() =>
        {
            hasWalked |= match.b_deerMoving;
            if (Board.targetManager.isEnd || !IsPlayersTurn() || match.b_deerMoving) return Board.targetManager.isEnd;
            Board.targetManager.useStep(Board.targetManager.getStep() - 1);
            Move();
            return false;
        });
        Assert.Equal((true, false), (hasWalked, match.b_deerMoving));
    }

    [Fact]
    public void A_present_that_comes_before_a_pet_has_wished_for_it_leaves_the_next_wish_as_large()
    {
        Begin(E_WEEKGAME_TYPE.CHRISTMAS);
        Node wish = ((GameTargetWeekMatch)Shown<GameWindow>("UIGame").panel!).giftTargetPos.Parent!;
        ZsGift[] gifts = [.. Board.Columns().Select(grid => grid.middlePiece).OfType<ZsGift>().Take(2)];
        // Both presents are opened in the same moment, before any wish has been shown. The length
        // in the assertion makes sure that the board really had two.
        foreach (ZsGift gift in gifts) gift.openGift(1);
        Steps(900);
        Assert.Equal((2, true, 1), (gifts.Length, wish.Active, wish.Scale.Y));
    }

    /// <summary>It warns in the fourth turn and throws in the fifth, unless the player has no step then.</summary>
    [Theory]
    [InlineData(4, 5)]
    [InlineData(5, 6)]
    public void The_beast_counts_the_turn_with_the_last_step_and_throws_when_play_goes_on(int last, int throwing)
    {
        Begin(E_WEEKGAME_TYPE.NEWYEAR);
        // Leaves as many steps as the row says: of 20, for example, 16 are taken to leave 4.
        Board.targetManager.useStep(Board.targetManager.getStep() - last);
        for (int turn = 1; turn <= throwing; turn++)
        {
            // Nobody hits it.
            foreach (var cracker in Board.Columns().Select(grid => grid.middlePiece).OfType<ZsFirework>()) cracker.isPrefired = false;
            Move();
            if (turn == last)
            {
                Until(() => Shown<GameOverLose>("UIGameOverLose") != null && Pointer.On);
                // While the offer is open the beast must not have thrown, even if this was its
                // fifth turn. In the second row the throw therefore falls into turn 6, after steps
                // have been bought.
                Assert.False(Board.dropLock);
                Shown<GameOverLose>("UIGameOverLose").onBuyStepClick();
                Until(() => Shown<GameOverLose>("UIGameOverLose") == null);
            }
            // After the throwing turn there is no wait for the player, because the drop lock that
            // gives the throw away would be over by then.
            if (turn < throwing) Until(IsPlayersTurn);
        }
        Until(() => Board.dropLock, "the beast does not throw");
        Until(IsPlayersTurn);
    }

    [Fact]
    public void Two_strong_turns_make_the_beast_dizzy_although_the_last_cracker_is_still_in_the_air()
    {
        Begin(E_WEEKGAME_TYPE.NEWYEAR);
        var match = (WeeklyMatchNewyear)Board.weeklyMatch;
        // The hits begin when the beast stands, so its entrance can't cover the animation that is
        // looked at.
        Until(() => match.m_Boss!.Playing == "nianshou_zhanli");
        for (int hit = 1; hit <= 6; hit++)
        {
            match.addFireCount();
            // Three hits make a strong turn. The end of the turn is called by hand after the third
            // and the sixth, since no real move is played, and no step follows before the last
            // check.
            if (hit % 3 != 0) continue;
            MainState_CheckAndCrush.Instance().haveCrushed = true;
            match.onIdleState();
        }
        Assert.Equal("nianshou_siwang", match.m_Boss!.Playing);
    }

    [Fact]
    public void A_mole_is_seen_to_throw_over_the_panel_also_when_it_is_hit_before_it_has_come_out()
    {
        Begin(E_WEEKGAME_TYPE.NEWYEAR);
        var sleeping = Board.Columns().Select(grid => grid.middlePiece).OfType<ZsFirework>().First(cracker => !cracker.isPrefired);
        // Wakes the mole and hits it in the same moment, with no step in which it could come out.
        sleeping.setPrefire();
        sleeping.onCrush("Special");
        Assert.Contains(BoardScene.Board!.Children, thing => thing.Name == "firecracker_fly" && thing.Order?.Number > 0);
        Steps(30);
        // It is still seen after 30 steps and hidden after 90, so it has time to throw but doesn't
        // stay.
        Assert.True(sleeping.m_piece!.GetBelow<FigureVisual>()!.Node.Active);
        Steps(60);
        Assert.False(sleeping.m_piece!.GetBelow<FigureVisual>()!.Node.Active);
    }

    [Fact]
    public void The_next_beast_comes_although_the_player_was_in_the_shop()
    {
        Begin(E_WEEKGAME_TYPE.NEWYEAR);
        var match = (WeeklyMatchNewyear)Board.weeklyMatch;
        FigureVisual? first = match.m_Boss;
        Shop.Open(Shown<GameWindow>("UIGame"), SHOP_UI_SELECT_TYPE.ITEM, TEXTINFO_TYPE.NOT_ENOUGH_ITEM);
        // The shop has put the game window away. It must be back, and the turn with the player,
        // before the message for the next map is sent.
        Until(() => Shown<GameWindow>("UIGame") == null && Pointer.On);
        Shown<GameShop>(UIWindowType.UI_GAME_SHOP).ToBack();
        Until(IsPlayersTurn);
        GameWindow.Tell(GAME_UI_UPDATE_TYPE.WEEK_MATCH, WEEK_MATCH_UPDATE_TYPE.MOVE_TO_NEXT_MAP);
        Until(() => match.m_Boss != first, "the first one stays");
    }

    /// <summary>
    /// Keeps one step and spends it with a real move, so the turn ends as it does in play. It needs
    /// an unlocked board with a step left, and returns when the offer can be clicked.
    /// </summary>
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
        // The chest needs 300: with 299 a click does nothing. After it has been opened, the higher
        // award time of the next week makes it ready again.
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
        // The whole record of user and items is compared as text, so the test needn't know what
        // the chest holds.
        string before = GameRecord.User.Format() + GameRecord.Items.Format();
        WeekData next = new() { weekType = E_WEEKGAME_TYPE.CHRISTMAS, weekCount = 0, lastWeekAwardTime = 2 };
        WeekMatch.Hear(next);
        string after = GameRecord.User.Format() + GameRecord.Items.Format();
        Assert.NotEqual(before, after);
        // The same news may come twice and must not give the present again.
        WeekMatch.Hear(next);
        Assert.Equal(after, GameRecord.User.Format() + GameRecord.Items.Format());
    }

    [Fact]
    public void Whoever_comes_in_a_new_week_sees_what_the_full_chest_of_the_last_one_held()
    {
        // The lion brings nothing any more.
        GameRecord.User.taskToAchievement = 1;
        Week.SetWeekData(new() { weekType = E_WEEKGAME_TYPE.ROCK, weekCount = 300, lastWeekAwardTime = 1 });
        Scene.Singleton.EnterMap();
        // Catches the moment in which the scene is already the map but still loading. The news
        // that arrives then must be kept until its window can be shown.
        Until(() => World.SceneName == Global.MAIN_SCENE_NAME && Scene.IsLoading());
        // The answer is quicker than the map.
        WeekMatch.Hear(new() { weekType = E_WEEKGAME_TYPE.CHRISTMAS, lastWeekAwardTime = 2 });
        Until(() => Shown<GameGetAward>(UIWindowType.UI_GET_AWARD) != null, "what the chest held");
    }

    [Fact]
    public void Who_still_taps_after_a_race_begins_no_other()
    {
        Begin(E_WEEKGAME_TYPE.ROCK);
        GamePause.Quit();
        Until(() => World.SceneName == Global.MAIN_SCENE_NAME && Shown<UIWeekMatch>("UIWeekMatch") != null);
        // Here lay the button of the result, and now the one that takes a try.
        var place = new System.Numerics.Vector2(320, 182);
        // The taps fall 30, 55 and 85 steps after the race window has appeared. The try is checked
        // before each of them, so the first two must be ignored and the third must take it.
        foreach (int pause in new[] { 30, 25, 30 })
        {
            Assert.Equal(1, Week.weekMatchTempTime);
            Steps(pause);
            Pointer.Down(place);
            Pointer.Up(place);
        }
        Steps(1);
        Assert.Equal(0, Week.weekMatchTempTime);
    }
}
