/*
 * Plays duels through the windows a player would use and then reads the record, the board and the
 * map. The constructor leaves the duel map open with 5 tickets; Begin goes from a button on that
 * map to a board ready for a move, and Take repaints the board so that its own move decides the
 * duel. Until waits for a state, mostly for the pointer and the board's two locks, because windows
 * and turns need steps to come and go. The tests work on shared state in GameRecord, GridManager
 * and Clock, so the order of lines within a test matters.
 */
namespace GameTests;

/// <summary>From the map of the duels into a duel and back, as a player goes.</summary>
public class DuelRoadTests : RoadTest
{
    /// <summary>
    /// First is the duel that the record begins with, so First + 1 is the one a win opens. Chest is
    /// a duel with a chest beside its button, Hat a key of ItemTable.
    /// </summary>
    private const int First = 20001, Chest = 20003, Hat = 3002;

    /// <summary>
    /// Whatever the record held, 5 tickets are left. The tests count down from there: 4 after one
    /// Begin, 3 after two.
    /// </summary>
    public DuelRoadTests()
    {
        // The day has brought two already.
        User.battleTicket += 5 - User.battleTicket;
        BattleMap.Enter();
        Until(() => IsOpen("BattleScene"));
    }

    private static UserSetting User => GameRecord.User;
    private static GridManager Board => GridManager.Instance();

    private static BattleMap Map => Shown<BattleMap>("BattleMap");

    /// <summary>
    /// Needs the duel map open, as it starts from a button there, and costs one ticket. It returns
    /// only when both locks are off, so a move may follow at once.
    /// </summary>
    private static void Begin(int duel)
    {
        Map.getLevelBtn(duel)!.m_Button.Clicked!();
        Until(() => Pointer.On && Shown<GamePrepare>("UIGamePrepare") != null);
        Shown<GamePrepare>("UIGamePrepare").onPlayClick();
        Until(() => IsOpen("GameScene") && !Board.touchLock && !Board.itemLock);
    }

    /// <summary>A move that makes no special, so that the turn passes.</summary>
    private static void Move()
    {
        // The last cell of the group holds the piece to move and the first is where it goes, so
        // their difference is the direction: from (4,5) to (4,4) gives (0,-1). First throws if the
        // board offers no move of shape "3".
        var group = MoveHelper.getGrpahs().First(move => move.shape == "3").getGraph();
        Board.exchangePiece(group[^1].x, group[^1].y, new(group[0].x - group[^1].x, group[0].y - group[^1].y), true);
    }

    /// <summary>One side loses all that it has painted; the next move ends the duel.</summary>
    private static void Take(int side)
    {
        // A cell's stream is the number of the side that owns it, and 1 - side is the other one.
        // Take(1) therefore wins for the player and Take(0) loses; cells of neither side stay as
        // they are.
        foreach (var grid in Board.Columns())
            if (grid.haveStream() == side) grid.createStream(1 - side);
        Move();
    }

    [Fact]
    public void A_won_duel_pays_once_and_opens_the_next_one()
    {
        int silver = User.silver, tickets = User.ticket;
        Begin(First);
        Assert.Equal(4, User.battleTicket);
        Take(1);
        Until(() => Shown<GameOverWin>("UIGameOverWin") != null && Pointer.On);
        // Announced while the win window is up; the last assertion looks for it again after the
        // scene has changed to the map.
        PAchievementPop.AddNewAchieve("Bold");
        Assert.Equal((silver + 200, First + 1), (User.silver, User.battleLevel));
        // This is a different count from battleTicket, which the duel has just lowered from 5 to
        // 4.
        Assert.True(User.ticket > tickets);
        Shown<GameOverWin>("UIGameOverWin").onNextClick();
        // The click leads to the map and opens the window for the following duel there, without a
        // press on its button.
        Until(() => World.SceneName == "BattleScene" && Shown<GamePrepare>("UIGamePrepare") != null && Pointer.On);
        Assert.Equal((First + 1, First + 1),
            (LevelManager.Singleton.m_CurBattleLevel, LevelManager.Singleton.m_CurBattleTipLevel));
        Assert.Equal(GameRecord.Levels.getStar(First), Map.getLevelBtn(First)!.m_StarImage.Count(star => star.Active));
        Assert.Contains(PAchievementPop.Singleton!.Node.GetAll<Label>(), label => label.Text == "Bold");
    }

    /// <summary>
    /// The count runs 5 + 1 = 6 after three levels, 8 after a night that brings two, 9 after three
    /// more levels, 11 after the next night, 10 once the duel is paid and 12 after the last night.
    /// </summary>
    [Fact]
    public void The_tickets_of_a_new_day_are_seen_at_midnight_on_the_map_before_a_duel_and_after_one()
    {
        // Levels have won him one.
        for (int plays = 0; plays < 3; plays++) User.levelPlayTime++;
        Steps(30);
        Assert.Equal("6", Map.m_TicketCount.Text);
        Sleep();
        Assert.Equal("8", Map.m_TicketCount.Text);

        for (int plays = 0; plays < 3; plays++) User.levelPlayTime++;
        GamePrepare.Open(First);
        Until(() => Pointer.On && Shown<GamePrepare>("UIGamePrepare") != null);
        GamePrepare before = Shown<GamePrepare>("UIGamePrepare");
        // Only the last three characters are compared, so the words of the hint may change. It
        // says 1/5 and not 2/5 because the ticket won before the first Sleep belonged to the day
        // before.
        Assert.Equal(("9", "1/5"), (before.playButton.m_StaminaText.Text, before.m_TicketHintText.Text[^3..]));
        Sleep();
        Assert.Equal(("11", "0/5"), (before.playButton.m_StaminaText.Text, before.m_TicketHintText.Text[^3..]));

        before.onPlayClick();
        Until(() => IsOpen("GameScene") && !Board.touchLock && !Board.itemLock);
        Take(0);
        Until(() => Shown<GameOverLose>("UIGameOverLose") != null && Pointer.On);
        // The same label is read before and after the night, so the open window has to renew it by
        // itself.
        Label after = Shown<GameOverLose>("UIGameOverLose").m_RetryBtn.Get<PlayButton>()!.m_StaminaText;
        Assert.Equal("10", after.Text);
        Sleep();
        Assert.Equal("12", after.Text);

        // Puts the clock one day on, then runs 30 steps so that the open windows can take notice.
        static void Sleep()
        {
            Clock.Date = Clock.UtcNow.AddDays(1);
            Steps(30);
        }
    }

    [Fact]
    public void What_flies_at_the_rival_when_the_duel_ends_no_longer_makes_him_dizzy()
    {
        Begin(First);
        Take(1);
        // Waits for the end flag only, not for the win window, so that the effect sets out while
        // the duel's own window can still receive it.
        Until(() => Board.targetManager.isEnd);
        AiBattle.tell(BATTLE_MATCH_UPDATE_TYPE.BOSS_DIZZY, Common.getPiecePosition(4, 4));
        Steps(90);
        Assert.False(((GameTargetBattle)Shown<GameWindow>("UIGame").panel!).m_EffectDizzy.Active);
    }

    [Fact]
    public void Whoever_closes_the_game_with_the_deciding_move_has_won_the_duel()
    {
        Begin(First);
        Take(1);
        // The test runs no step after the deciding move, so the stars and the next duel must be
        // recorded without the win window ever opening.
        Application.Pause(true);
        Application.End();
        Assert.Equal((true, First + 1), (GameRecord.Levels.getStar(First) > 0, User.battleLevel));
    }

    [Fact]
    public void A_tap_hurries_all_that_opens_a_duel_and_nothing_of_the_duel()
    {
        // Begin would wait until the opening is over, so the level is entered directly and the tap
        // falls into the opening.
        Scene.Singleton.EnterLevel(First);
        Until(IsSceneOpen);
        Steps(1);
        Pointer.Down(new(300, 300));
        Steps(1);
        Pointer.Up(new(300, 300));
        // The pets have met, and the player's own one helps.
        Until(() => Board.itemLock);
        Steps(10);
        // A pace of 1 is the usual one. The tap must still be at work while the items are locked,
        // and be gone one step after the lock opens.
        Assert.InRange(Clock.Haste, 2, 20);
        Until(() => !Board.itemLock);
        Steps(1);
        Assert.Equal(1, Clock.Haste);
    }

    /// <summary>Some pets bring a step themselves.</summary>
    [Theory]
    [InlineData(9)]
    [InlineData(14)]
    [InlineData(16)]
    public void Three_more_steps_fly_in_and_the_duel_begins_at_its_usual_pace(int pet)
    {
        (User.silver, User.battleHeadID) = (5000, pet);
        LevelStart start = new(First, $"{First}", true);
        // The prepare window is left out: the start itself takes the first booster and pays for
        // it, which 5000 silver covers.
        Assert.True(start.Boosters.Choose(0) && start.Begin());
        Scene.Singleton.EnterLevel(First);
        Until(() => IsOpen("GameScene") && !Board.touchLock && !Board.itemLock, most: 900);
        Steps(60);
        Assert.Equal($"{Board.targetManager.getStep()}", Shown<GameWindow>("UIGame").m_step.Text);
        // A duel has 20 steps and the booster adds 3. The bound is open upwards because a pet may
        // add its own.
        Assert.True(Board.targetManager.getStep() >= 23);
        // A tap during the duel itself must not raise the pace, unlike one during the opening.
        Pointer.Down(new(300, 500));
        Steps(1);
        Pointer.Up(new(300, 500));
        Steps(60);
        Assert.Equal(1, Clock.Haste);
    }

    [Fact]
    public void Silver_that_was_spent_meanwhile_buys_no_booster()
    {
        Begin(First);
        Take(0);
        Until(() => Shown<GameOverLose>("UIGameOverLose") != null && Pointer.On);
        var lost = Shown<GameOverLose>("UIGameOverLose");
        User.silver = 1000;
        lost.boosters.onItemClick(0);
        Node chosen = lost.boosters.m_ItemAnim[0].select;
        Assert.True(chosen.Active);
        // As while the shop is open.
        lost.IDisplay(false);
        // The booster costs 800, so the choice made with 1000 silver can't be paid any more.
        // Displaying the window again has to drop it, and the retry then starts with the plain 20
        // steps and takes no silver.
        User.silver = 100;
        Steps(2);
        lost.IDisplay(true);
        Assert.False(chosen.Active);
        lost.onRetryClick();
        Until(() => IsOpen("GameScene") && !Board.touchLock && !Board.itemLock);
        Assert.Equal((100, 20), (User.silver, Board.targetManager.getStep()));
    }

    [Fact]
    public void A_double_click_on_a_chest_tells_what_it_holds()
    {
        DuelChest chest = Map.getLevelBtn(Chest)!.Node.GetBelow<DuelChest>()!;
        // Two clicks that each switched the panel would leave it as it was, so the pair has to act
        // as one.
        DoubleClick(chest.m_BoxImage.Node);
        Assert.True(chest.bg.Active);
        Steps(30);
        DoubleClick(chest.m_BoxImage.Node);
        Assert.False(chest.bg.Active);
    }

    [Fact]
    public void Whoever_goes_from_a_won_duel_to_the_levels_finds_its_stars_and_the_next_duel_when_he_comes_back()
    {
        // Begin uses up this only ticket, so pressing play after the win brings a question instead
        // of a duel, and confirming it leads to the levels.
        User.battleTicket = 1;
        Begin(First);
        Take(1);
        Until(() => Shown<GameOverWin>("UIGameOverWin") != null && Pointer.On);
        Shown<GameOverWin>("UIGameOverWin").onRetryClick();
        Until(() => Shown<GamePrepare>("UIGamePrepare") != null && Pointer.On);
        // Levels bring tickets.
        Shown<GamePrepare>("UIGamePrepare").onPlayClick();
        WMessageBox.Singleton!.OnConfirm();
        Until(() => IsOpen("MainScene"));
        BattleMap.Enter();
        Until(() => IsOpen("BattleScene"));
        LevelBtnEffectCtrl next = Map.getLevelBtn(First + 1)!;
        // The map is built anew here, so the stars, the star row of the next duel and the place of
        // the marker must all come from the record.
        Assert.Equal((GameRecord.Levels.getStar(First), true, BattleMap.getLevelTipPos(First + 1)),
            (Map.getLevelBtn(First)!.m_StarImage.Count(star => star.Active), next.m_StarParent.Active, Map.m_LevelTip.LocalPosition));
    }

    [Fact]
    public void The_players_pet_comes_in_its_dress()
    {
        GameRecord.Pets.equipItem(User.battleHeadID, Hat);
        GameRecord.Singleton.SavePet();
        Begin(First);
        var pet = Shown<GameWindow>("UIGame").panel!.Node.GetBelow<FigureVisual>()!;
        // Single fails if nothing or more than one thing is worn, and otherwise returns the entry,
        // whose key is the slot of the hat.
        Assert.Equal(TableDB.Singleton.ItemTable[Hat].m_SlotName, Assert.Single(pet.Data.Worn).Key);
    }

    [Fact]
    public void The_pet_that_is_chosen_before_a_duel_plays_it_and_the_booster_comes_along()
    {
        User.silver = 1000;
        Map.getLevelBtn(First)!.m_Button.Clicked!();
        Until(() => Pointer.On && Shown<GamePrepare>("UIGamePrepare") != null);
        // Chosen before the pet window opens, so the choice has to last until the prepare window
        // is back. The 800 it costs turn 1000 silver into 200.
        Shown<GamePrepare>("UIGamePrepare").boosters.onItemClick(0);
        Shown<GamePrepare>("UIGamePrepare").onBattleHeadClick();
        Until(() => Pointer.On && Shown<BattleHeadSelect>("BattleHeadSelect") != null);
        var choice = Shown<BattleHeadSelect>("BattleHeadSelect");
        // It has to differ from the present pet, or the last assertion would hold without any
        // choice.
        int pet = GameRecord.Pets.Known.First(pet => pet != User.battleHeadID);
        choice.Choose(pet);
        choice.onBtnConfirmClick();
        Until(() => Pointer.On && Shown<GamePrepare>("UIGamePrepare") != null);
        Shown<GamePrepare>("UIGamePrepare").onPlayClick();
        Until(() => IsOpen("GameScene") && !Board.touchLock && !Board.itemLock);
        Assert.Equal((pet, 200), (AiBattlePetSkill.PetID, User.silver));
    }

    [Fact]
    public void Who_has_lost_every_cell_is_offered_no_further_steps()
    {
        Begin(First);
        Take(0);
        Until(() => Shown<GameOverLose>("UIGameOverLose") != null && Pointer.On);
        Assert.Equal((1, 0), (GameRecord.Levels.getFailedCount(First), Board.targetManager.star));
        Shown<GameOverLose>("UIGameOverLose").onCloseClick();
        Until(() => IsOpen("BattleScene"));
        // A loss costs the ticket and leaves the next duel closed.
        Assert.Equal((4, First), (User.battleTicket, User.battleLevel));
    }

    [Fact]
    public void A_pause_holds_the_rival_and_bought_steps_go_on_with_the_duel()
    {
        Begin(First);
        Move();
        Until(() => Board.ai_battle.m_turn == AI_BATTLE_TURN.AI);
        Shown<GameWindow>("UIGame").onPauseClick();
        string before = Floor();
        // Long enough for the rival to act if the pause did not hold him; neither the turn nor the
        // floor may differ afterwards.
        for (int i = 0; i < 600; i++) World.Step();
        Assert.Equal((AI_BATTLE_TURN.AI, before), (Board.ai_battle.m_turn, Floor()));
        Shown<GamePause>("UIPause").ToBack();
        Until(IsPlayersTurn);

        // Uses up all steps but one, so the next move is the last and brings the window that sells
        // more.
        Board.targetManager.useStep(Board.targetManager.getStep() - 1);
        User.diamond = 100;
        Move();
        Until(() => Shown<GameOverLose>("UIGameOverLose") != null && Pointer.On);
        Shown<GameOverLose>("UIGameOverLose").onBuyStepClick();
        // The last step was a turn like any other: the rival answers it.
        Until(() => Board.ai_battle.m_turn == AI_BATTLE_TURN.AI && Shown<GameOverLose>("UIGameOverLose") == null, "the rival", 300);
        Until(IsPlayersTurn);
        // All five bought steps are still there, so the rival's answer costs the player none.
        Assert.Equal(5, Board.targetManager.getStep());
        Move();
        Until(() => Board.ai_battle.m_turn == AI_BATTLE_TURN.AI);
        Until(IsPlayersTurn);

        // A tool is no turn.
        GameRecord.Items.addItem((int)Item_Type.HAMMER, 1);
        GameRecord.Singleton.SaveItem();
        Shown<GameWindow>("UIGame").m_itemManager.onItemClick(0);
        // Takes a cell with a plain piece and nothing on top, so that the tool hits the piece
        // itself.
        var fruit = Board.Columns().First(grid => grid is { topPiece: null, middlePiece.name: "normal" });
        Board.gameItem!.onClickPiece(fruit.x, fruit.y);
        // Without this wait the next one could succeed at once, before the tool has begun to work.
        Until(() => Board.touchLock);
        Until(() =>
        {
            // Checked on each poll, so even a short turn of the rival in between fails the test.
            Assert.Equal(AI_BATTLE_TURN.PLAYER, Board.ai_battle.m_turn);
            return IsPlayersTurn();
        });

        // Goes by the locks and windows and not by m_turn, so the turn itself can be asserted
        // separately.
        static bool IsPlayersTurn() =>
            Pointer.On && !Board.touchLock && !Board.itemLock && !Board.targetManager.isEnd
                && Shown<GameOverLose>("UIGameOverLose") == null;
        // Joins the owner and the middle piece of each cell, so new paint or a changed piece
        // alters the text.
        static string Floor() => string.Concat(Board.Columns().Select(grid => $"{grid.haveStream()}{grid.middlePiece?.id}"));
    }

    [Theory]
    [InlineData(30)]
    [InlineData(150)]
    [InlineData(260)]
    public void Who_leaves_in_the_turn_of_the_rival_has_paid_his_ticket_and_no_more(int ticks)
    {
        Begin(First);
        // Whoever makes a special moves again.
        while (Board.ai_battle.m_turn == AI_BATTLE_TURN.PLAYER)
        {
            Move();
            Until(() => Board.ai_battle.m_turn == AI_BATTLE_TURN.AI || (!Board.touchLock && !Board.itemLock));
        }
        // The three counts make the player quit at different moments after the rival's turn has
        // begun.
        for (int i = 0; i < ticks; i++) World.Step();
        int silver = User.silver;
        Shown<GameWindow>("UIGame").onPauseClick();
        Until(() => Shown<GamePause>("UIPause") != null);
        Shown<GamePause>("UIPause").OnQuitClick();
        Until(() => IsOpen("BattleScene"));
        Assert.Equal((4, silver, First, 0), (User.battleTicket, User.silver, User.battleLevel, GameRecord.Levels.getStar(First)));
        Begin(First);
        // The second duel costs a second ticket and starts afresh, with nothing left over from the
        // rival's broken turn.
        Assert.Equal((3, AI_BATTLE_TURN.PLAYER, 20), (User.battleTicket, Board.ai_battle.m_turn, Board.targetManager.getStep()));
    }

    [Fact]
    public void A_chest_opens_once_when_its_duel_is_won()
    {
        var chest = Map.getLevelBtn(Chest)!.Node.GetBelow<DuelChest>()!;
        chest.onClick();
        Assert.True(chest.bg.Active);
        Assert.Empty(User.battleBoxAward);
        // Records the duel as won with one star. Before that a click only shows the contents;
        // after it the first click pays 800 and the second nothing.
        GameRecord.Levels.updateLevelData(Chest, 1, 1000, 1, 0);
        int silver = User.silver;
        chest.onClick();
        chest.onClick();
        Assert.Equal([Chest], User.battleBoxAward);
        Assert.Equal(silver + 800, User.silver);
    }

    [Fact]
    public void A_chest_with_a_light_of_its_own_shines_until_it_is_opened()
    {
        TableBattleBtn duel = TableDB.Singleton.BattleBtnTable[Chest];
        duel.m_EffectName = "box_glow";
        var chest = Map.getLevelBtn(Chest)!.Node.GetBelow<DuelChest>()!;
        // Counted before Show, since the light is one more child of the box image. It must be gone
        // again once the chest is open, and quad stays off throughout.
        int parts = chest.m_BoxImage.Node.Children.Count;
        chest.Show(Map, duel);
        Assert.Equal((parts + 1, false), (chest.m_BoxImage.Node.Children.Count, chest.quad.Active));
        GameRecord.Levels.updateLevelData(Chest, 1, 1000, 1, 0);
        chest.onClick();
        Steps(1);
        Assert.Equal((parts, false), (chest.m_BoxImage.Node.Children.Count, chest.quad.Active));
    }
}
