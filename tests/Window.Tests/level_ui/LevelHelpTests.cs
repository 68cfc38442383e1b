/*
 * Plays levels in the running game and checks what boosters, tools and offers of more steps do to
 * the step count, the bag and the purse. A test mostly sets up User, ItemTable and
 * GameRecord.Items, comes in through Enter, and often calls LoseSteps to bring up the offer in
 * GameOverLose. Then it either calls a window's handler directly or taps through Pointer, which
 * also tests what lies on top and when a tap counts. Game time passes in helpers such as Wait,
 * Until and Steps, so the place of each wait between two taps is part of the test.
 */
using System.Numerics;

namespace GameTests;

/// <summary>What helps in a level: boosters, tools and further steps.</summary>
public class LevelHelpTests : LevelRoadTest
{
    /// <summary>
    /// The price is one tool or else 49 diamonds: with neither tool nor lack of diamonds 49 falls
    /// to 0, with a tool in the bag the 49 stay. In the third case 48 is one too few, and -1 marks
    /// that nothing is bought and the shop opens.
    /// </summary>
    [Theory]
    [InlineData(0, 49, 0, 0)]
    [InlineData(1, 49, 0, 49)]
    [InlineData(0, 48, -1, 48)]
    public void Five_more_steps_cost_an_item_or_diamonds(int items, int diamonds, int itemsLeft, int diamondsLeft)
    {
        Enter();
        // With this pack already taken, a player who cannot pay lands in the shop. While it is
        // still to be had the payment window comes first, as
        // Who_has_neither_may_play_on_for_money_once shows.
        GiftPack.Of(GIFT_TYPE.FIVE_STEP).Take();
        if (items > 0) GameRecord.Items.addItem((int)Item_Type.ADD_FIVE_STEP, items);
        GameRecord.Singleton.SaveItem();
        User.diamond = diamonds;
        LoseSteps();
        // The click comes at the last moment of the countdown. If the clock ran on behind the
        // shop, the twelve seconds spent there would be far more than enough to count a failure.
        Until(() => Shown<GameOverLose>("UIGameOverLose").m_CountDownText.Text == "1");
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
            // Back from the shop the offer is open again and nothing is lost yet; the next twelve
            // seconds outlast the countdown, and then the failure is counted.
            Assert.Equal((true, 0), (Pointer.On, Failures));
            Wait(12);
            Assert.Equal(1, Failures);
            return;
        }
        Until(IsPlayersTurn);
        Assert.Equal((5, itemsLeft, diamondsLeft),
            (Board.targetManager.getStep(), GameRecord.Items.getItemCount((int)Item_Type.ADD_FIVE_STEP), User.diamond));
        Assert.Equal(0, Failures);
        // One more move takes the count from 5 to 4, which shows that the level really goes on
        // with the bought steps.
        Move();
        Until(IsPlayersTurn);
        Assert.Equal(4, Board.targetManager.getStep());
    }

    /// <summary>
    /// Four quick taps buy once: one of three tools goes, 2 are left, and the steps rise from 0 to
    /// 5. With 1.6 seconds between two taps the second one uses the tool in the bar as well, so the
    /// steps go from 5 to 10 and 1 tool is left.
    /// </summary>
    [Theory]
    [InlineData(4, 0.5f, 5, 2)]
    // Whoever taps once can use a tool as soon as he sees it.
    [InlineData(2, 1.6f, 10, 1)]
    public void Who_taps_the_offer_of_steps_until_it_goes_takes_no_tool_that_lay_below_it(int taps, float pause, int steps, int left)
    {
        const int Tool = (int)Item_Type.ADD_FIVE_STEP;
        Enter();
        GameRecord.Items.addItem(Tool, 3);
        GameRecord.Singleton.SaveItem();
        LoseSteps();
        // In the right half of the button.
        Vector2 place = Camera.Active[^1].ToScreen(Shown<GameOverLose>("UIGameOverLose").m_BuyStepBtn.Position) + new Vector2(90, 0);
        // The place was worked out once, before the first tap. When the offer has gone, the later
        // taps therefore fall on whatever lies at that point by then.
        for (int tap = 0; tap < taps; tap++)
        {
            Pointer.Down(place);
            Pointer.Up(place);
            Wait(pause);
        }
        Assert.Equal((steps, left), (Board.targetManager.getStep(), GameRecord.Items.getItemCount(Tool)));
    }

    [Fact]
    public void The_fifth_tool_comes_with_five_steps_left_and_gives_five_once()
    {
        const int Tool = (int)Item_Type.ADD_FIVE_STEP, Slot = 4;
        // Young levels know no such tool.
        TableDB.Singleton.ItemTable[Tool].m_ItemLockedLevel = 1;
        Enter();
        GameRecord.Items.addItem(Tool, 2);
        GameRecord.Singleton.SaveItem();
        // Counted after the gift, since the player may own some already; the check below compares
        // with this number and not with 2.
        int owned = GameRecord.Items.getItemCount(Tool);
        var bar = Shown<GameWindow>("UIGame").m_itemManager;
        Node place = bar.itemImage[Slot].Node.Parent!;
        // This leaves six steps, one too many for the tool to show. The next single step brings
        // the count to five, and its place in the bar appears.
        Board.targetManager.useStep(Board.targetManager.getStep() - 6);
        Assert.False(place.Active);
        Board.targetManager.useStep(1);
        Assert.True(place.Active);
        bar.onItemClick(Slot);
        Assert.Equal((10, owned - 1, false), (Board.targetManager.getStep(), GameRecord.Items.getItemCount(Tool), place.Active));
        // The move after it takes 10 to 9, so the tool has not given its five steps a second time
        // when the board came to rest.
        Until(IsPlayersTurn);
        Move();
        Until(IsPlayersTurn);
        Assert.Equal(9, Board.targetManager.getStep());
    }

    /// <summary>A fruit that was tapped before is selected meanwhile.</summary>
    [Fact]
    public void Who_clicks_a_tool_while_fruit_falls_has_it_as_soon_as_the_board_rests()
    {
        // Lets the hammer be used in level 5, whatever level the table asks for.
        TableDB.Singleton.ItemTable[(int)Item_Type.HAMMER].m_ItemLockedLevel = 1;
        Enter();
        GameRecord.Items.addItem((int)Item_Type.HAMMER, 1);
        GameRecord.Singleton.SaveItem();
        var bar = Shown<GameWindow>("UIGame").m_itemManager;
        Move();
        // Half a second after the swap the board is still busy, so the click on the fruit and the
        // first clicks on the hammer come while touchLock is set.
        Wait(0.5f);
        click(Camera.Main!.ToScreen(Common.getPiecePosition(0, 8)));
        Vector2 hammer = Camera.Active[^1].ToScreen(bar.PlaceOf((int)Item_Type.HAMMER)!.Position);
        while (Board.touchLock) click(hammer);
        // The loop ends as soon as touchLock is off after a click. This click follows without a
        // further wait, and it has to leave the hammer in hand, neither ignored nor put back.
        click(hammer);
        Assert.NotNull(Board.gameItem);

        // Press and release fall into the same frame; the wait of 0.2 seconds then gives the game
        // 12 frames before the next click.
        static void click(Vector2 place)
        {
            Pointer.Down(place);
            Pointer.Up(place);
            Wait(0.2f);
        }
    }

    /// <summary>Also before the level from which the tool can be used that gives as much.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(Number + 1)]
    public void Who_has_neither_may_play_on_for_money_once(int lockedLevel)
    {
        // Level 5 is played both times. A locked level of 1 makes the tool usable there, Number +
        // 1 keeps it locked, and the offer for money must work alike.
        TableDB.Singleton.ItemTable[(int)Item_Type.ADD_FIVE_STEP].m_ItemLockedLevel = lockedLevel;
        Enter();
        // One diamond short of the price of 49, and no tool in the bag, so the offer cannot be
        // paid from what he has.
        User.diamond = 48;
        LoseSteps();
        Shown<GameOverLose>("UIGameOverLose").onBuyStepClick();
        Wait(1);
        Shown<PaymentWindow>("Payment").OnAccept();
        Wait(0.1f);
        // Whoever is killed before the steps come has them in the bag.
        Assert.Equal(1, GameRecord.Items.getItemCount((int)Item_Type.ADD_FIVE_STEP));
        // The bought tool turns into steps by itself: its count goes from 1 to 0 while the steps
        // become 5, and the 48 diamonds are not touched.
        Until(IsPlayersTurn);
        Assert.Equal(0, GameRecord.Items.getItemCount((int)Item_Type.ADD_FIVE_STEP));
        Assert.Equal((5, 48), (Board.targetManager.getStep(), User.diamond));
        // The second loss in the same level tests the "once": the same click now leads to the shop
        // instead of the payment window.
        LoseSteps();
        Shown<GameOverLose>("UIGameOverLose").onBuyStepClick();
        Wait(2);
        Assert.NotNull(Shown<GameShop>("GameShop"));
    }

    /// <summary>
    /// In level 37 the lion has a wish of his own, so he is not shown at the offer; in level 49 he
    /// is.
    /// </summary>
    [Theory]
    [InlineData(37, false)]
    // There a pet wants his acorns.
    [InlineData(49, true)]
    public void The_lion_offers_more_steps_unless_he_is_a_guest_himself(int level, bool speaks)
    {
        TutorialMain.TutorialFlag = false;
        Enter(level);
        LoseSteps();
        Assert.Equal(speaks, Shown<GameOverLose>("UIGameOverLose").m_Lion.Active);
    }

    [Fact]
    public void The_lion_who_has_eaten_meanwhile_offers_the_next_steps()
    {
        TutorialMain.TutorialFlag = false;
        Enter(37);
        // Exactly one purchase of steps, which carries the level on past the first loss.
        User.diamond = 49;
        LoseSteps();
        Shown<GameOverLose>("UIGameOverLose").onBuyStepClick();
        Until(IsPlayersTurn);
        // The wish is served by hand until nothing is left of it. Level and window are the same as
        // in the test above, so the fulfilled wish is what brings the lion to the second offer.
        Wish acorns = Board.targetManager.goals.Wishes[0];
        while (acorns.Left > 0) acorns.Serve();
        LoseSteps();
        Assert.True(Shown<GameOverLose>("UIGameOverLose").m_Lion.Active);
    }

    [Fact]
    public void What_was_bought_before_the_level_comes_in_one_after_the_other()
    {
        User.silver = 5000;
        User.level = 20;
        // The boosters are chosen and paid for here, without the window before the level; each
        // slot must accept, and 5000 silver is enough for them together.
        var attempt = new LevelStart(Number, Number.ToString(), false);
        for (int slot = 0; slot < StartBoosters.Count; slot++) Assert.True(attempt.Boosters.Choose(slot));
        Assert.True(attempt.Begin());
        // Enter would wait for the player's turn, and by then the boosters have come in. The first
        // frames have to be seen here, so the level is entered directly.
        Scene.Singleton.EnterLevel(Number);
        Until(() => Shown<GameWindow>("UIGame") != null);
        var window = Shown<GameWindow>("UIGame");
        Label mixes = window.m_itemManager.itemImage[1].Node.Parent!.Find("num")!.Get<Label>()!;
        // After one frame the level still shows its own 20 steps and no mix. By the player's turn
        // the booster has made it 23, and the bought mix stands at the tool in slot 1.
        Steps(1);
        Assert.Equal(("20", ""), (window.m_step.Text, mixes.Text));
        Until(IsPlayersTurn);
        Assert.Equal(("23", "1"), (window.m_step.Text, mixes.Text));
        Assert.Contains(AudioSubject.GetInstance().Players, player => player.File.StartsWith("collect"));
        // The bought mix is a flag on the board and not a tool in the bag; clicking the slot
        // clears it.
        Assert.True(Board.isBuyRefreshItem);
        window.m_itemManager.onItemClick(1);
        Assert.False(Board.isBuyRefreshItem);
        Until(IsPlayersTurn);
        Assert.Contains(Board.Columns(), grid => grid.middlePiece is { name: "bomb" });
    }

    [Fact]
    public void Who_still_taps_the_plus_of_a_booster_sees_the_offer_first()
    {
        User.silver = 5000;
        Enter();
        LoseSteps();
        // Turning down the steps does not close the window: it goes on to its second page, where
        // the boosters for another try are.
        Shown<GameOverLose>("UIGameOverLose").onCloseClick();
        Wait(1);
        Node plus = Shown<GameOverLose>("UIGameOverLose").boosters.m_ItemAnim[0].plus;
        // The button that buys three lies where the plus was. He taps on, and then he looks.
        foreach (float pause in (float[])[0.45f, 0.45f, 0.45f, 0.45f, 1])
        {
            // After each of these taps the silver must be whole. They follow one another after
            // 0.45 seconds and count as tapping on; the tap after the loop comes a full second
            // later and is taken as meant, so it buys three.
            Pupil.Tap(plus);
            Assert.Equal(5000, User.silver);
            Wait(pause);
        }
        Pupil.Tap(plus);
        Assert.Equal(5000 - 3 * StartBoosters.GoodsOf(0).m_Price, User.silver);
    }

    [Fact]
    public void Whoever_taps_on_at_the_tool_that_mixes_uses_one()
    {
        const int Tool = (int)Item_Type.REFRESH, Slot = 1;
        TableDB.Singleton.ItemTable[Tool].m_ItemLockedLevel = 1;
        Enter();
        GameRecord.Items.addItem(Tool, 3);
        GameRecord.Singleton.SaveItem();
        int owned = GameRecord.Items.getItemCount(Tool);
        Node place = Shown<GameWindow>("UIGame").m_itemManager.itemImage[Slot].Node;
        // Ten taps, 0.4 seconds apart, go on for about four seconds and use one tool together.
        // After a further second of rest a single tap uses the next.
        for (int tap = 0; tap < 10; tap++)
        {
            Pupil.Tap(place);
            Wait(0.4f);
        }
        Assert.Equal(owned - 1, GameRecord.Items.getItemCount(Tool));
        Wait(1);
        Pupil.Tap(place);
        Assert.Equal(owned - 2, GameRecord.Items.getItemCount(Tool));
    }

    [Fact]
    public void Whoever_hurries_the_opening_with_the_mouse_over_that_tool_uses_none()
    {
        const int Tool = (int)Item_Type.REFRESH, Slot = 1;
        TableDB.Singleton.ItemTable[Tool].m_ItemLockedLevel = 1;
        // The tool is put in the bag before the level is entered, because the taps begin while it
        // opens.
        GameRecord.Items.addItem(Tool, 1);
        GameRecord.Singleton.SaveItem();
        int owned = GameRecord.Items.getItemCount(Tool);
        Scene.Singleton.EnterLevel(Number);
        Until(() => Shown<GameWindow>("UIGame") != null);
        Node place = Shown<GameWindow>("UIGame").m_itemManager.itemImage[Slot].Node;
        // His last taps come when the level has begun.
        for (int late = 0; late < 3; late += IsPlayersTurn() ? 1 : 0)
        {
            // A tap is counted as late only if the turn has come by the end of its wait. So the
            // opening may last for any number of taps, and at least two more fall after it, none
            // of which may use the tool.
            Pupil.Tap(place);
            Wait(0.4f);
        }
        Assert.Equal(owned, GameRecord.Items.getItemCount(Tool));
        Wait(1);
        // After a second without taps the same place works again, so the tool was held back and
        // not switched off.
        Pupil.Tap(place);
        Assert.Equal(owned - 1, GameRecord.Items.getItemCount(Tool));
    }

    /// <summary>
    /// Level 5 is entered both times; what the player has reached chooses the words. At 5 he is
    /// told that the tool comes later, at 60 from which level on it can be used.
    /// </summary>
    [Theory]
    [InlineData(Number, TEXTINFO_TYPE.TOOL_LATER)]
    [InlineData(60, TEXTINFO_TYPE.TOOL_FROM)]
    public void An_early_level_promises_no_tool_that_the_player_has_had_for_long(int reached, TEXTINFO_TYPE text)
    {
        const int Wand = 3;
        User.level = reached;
        Enter();
        Shown<GameWindow>("UIGame").m_itemManager.onItemClick(Wand);
        // The level in the text comes from the table, so the test still holds when the tool is
        // unlocked elsewhere.
        string expected = TDictionary.SGetString(text, [TableDB.Singleton.ItemTable[(int)Item_Type.CROSS].m_ItemLockedLevel]);
        Assert.Equal(expected, PMessagePop.Singleton!.Messages.Last().m_sText);
    }

    [Fact]
    public void While_steps_are_offered_every_cell_of_the_board_is_in_sight()
    {
        Enter();
        LoseSteps();
        Wait(1);
        var window = Shown<GameOverLose>("UIGameOverLose");
        // Y grows upwards, so the smallest Y belongs to the lowest row. The upper edge of each
        // visible part of the offer has to stay below it.
        float lowest = Board.Columns().Min(grid => Common.getPiecePosition(grid.x, grid.y).Y);
        Assert.All(window.m_Offer.GetAll<Graphic>().Where(part => part.Node.ActiveInHierarchy),
            part => Assert.True(part.Node.ToWorld(new(0, part.Rect.Max.Y, 0)).Y < lowest));
        // The frost over the board would hide the cells too, so it is clear during the offer and
        // comes up fully when the offer has been turned down.
        Assert.Equal(0, window.m_Frost.Node.Alpha);
        window.onCloseClick();
        Wait(1);
        Assert.Equal((false, 1f), (window.m_Offer.Active, window.m_Frost.Node.Alpha));
    }

    [Fact]
    public void A_tool_is_taken_when_it_has_struck_and_what_the_level_gives_goes_first()
    {
        const int Hammer = (int)Item_Type.HAMMER, Slot = 0;
        Scene.Singleton.EnterLevel(9);
        Until(IsPlayersTurn);
        int owned = GameRecord.Items.getItemCount(Hammer);
        GameRecord.Items.addItem(Hammer, 1);
        GameRecord.Singleton.SaveItem();
        // A hammer that the level itself gives is kept apart from the bag. The bar shows both
        // together: owned, plus 1 added to the bag, plus this 1 makes owned + 2.
        Board.temp_item[Hammer] = 1;
        var bar = Shown<GameWindow>("UIGame").m_itemManager;
        bar.onBuyItemOver();
        Assert.Equal((owned + 2).ToString(), bar.itemImage[Slot].Node.Parent!.Find("num")!.Get<Label>()!.Text);

        bar.onItemClick(Slot);
        Assert.NotNull(Board.gameItem);
        // A second click on the same slot puts the tool back, and nothing is used up.
        bar.onItemClick(Slot);
        Assert.Null(Board.gameItem);
        // The first stroke uses the level's own hammer, so the bag still holds owned + 1; the
        // second takes one from the bag and leaves owned.
        foreach (int left in (int[])[owned + 1, owned])
        {
            bar.onItemClick(Slot);
            // A plain fruit with nothing on top of it, looked up anew for each stroke since the
            // board has changed after the first.
            var cell = Board.Columns().First(grid => grid.middlePiece is { name: "normal" } && grid.topPiece == null);
            Board.gameItem!.onClickPiece(cell.x, cell.y);
            // Nothing else can be taken while it strikes.
            bar.onItemClick(1);
            Assert.Null(Board.gameItem);
            // The count is read only when itemLock is off and the turn is back, because the tool
            // is taken off when it has struck.
            Until(() => !Board.itemLock && IsPlayersTurn());
            Assert.Equal(left, GameRecord.Items.getItemCount(Hammer));
        }
        // Two strokes have cost no step: the count is still that of the level's configuration.
        Assert.Equal(Board.getLevelConfig().getStep(), Board.targetManager.getStep());
    }

    [Fact]
    public void Whoever_clicks_twice_on_everything_takes_a_tool_and_selects_and_swaps_fruits_all_the_same()
    {
        Scene.Singleton.EnterLevel(9);
        Until(IsPlayersTurn);
        GameRecord.Items.addItem((int)Item_Type.HAMMER, 1);
        GameRecord.Singleton.SaveItem();
        var bar = Shown<GameWindow>("UIGame").m_itemManager;
        bar.onBuyItemOver();
        // Two single clicks would take the hammer and put it back. A double click has to count as
        // one, here and when it is put back below.
        DoubleClick(bar.buttons[0].Node);
        Assert.NotNull(Board.gameItem);
        // The right button does not use it up.
        Pointer.Down(On(4, 4), finger: 1);
        Pointer.Up(On(4, 4), finger: 1);
        Wait(1);
        Assert.NotNull(Board.gameItem);
        DoubleClick(bar.buttons[0].Node);
        Assert.Null(Board.gameItem);

        int steps = Board.targetManager.getStep();
        var group = MoveHelper.getGrpahs()[0].getGraph();
        // The same pair as in LevelRoadTest.Move, the last cell of the first possible move and its
        // first, so the swap is sure to be a valid one.
        var (from, to) = (group[^1], group[0]);
        DoubleClick(On(from.x, from.y));
        Assert.Equal(Board.m_grids[from.x, from.y].middlePiece, Board.pieceTouched);
        DoubleClick(On(to.x, to.y));
        Wait(1);
        Until(IsPlayersTurn);
        // The second double click has swapped once: one step is gone and no fruit stays selected.
        Assert.Equal((steps - 1, null), (Board.targetManager.getStep(), Board.pieceTouched));

        static Vector2 On(int x, int y) => Camera.Main!.ToScreen(Common.getPiecePosition(x, y));
    }

    [Fact]
    public void Whoever_taps_on_while_everything_falls_selects_the_fruit_and_keeps_it()
    {
        Enter();
        // Found before the move, while the board rests; the place is tapped later, whichever fruit
        // lies there by then.
        var cell = MoveHelper.getGrpahs()[0].getGraph()[0];
        Move();
        Vector2 place = Camera.Main!.ToScreen(Common.getPiecePosition(cell.x, cell.y));
        // At most 30 double clicks, until one of them selects. The extra one afterwards comes at
        // once and must not undo the selection.
        for (int i = 0; i < 30 && Board.pieceTouched is null; i++) DoubleClick(place);
        DoubleClick(place);
        Assert.NotNull(Board.pieceTouched);
    }

    [Fact]
    public void A_tool_hears_the_finger_that_taps_while_another_rests_on_the_screen()
    {
        Enter();
        GameRecord.Items.addItem((int)Item_Type.HAMMER, 1);
        GameRecord.Singleton.SaveItem();
        Shown<GameWindow>("UIGame").m_itemManager.useItem(0);
        // This finger is not lifted again during the test, so the tap of finger 1 has to reach the
        // board beside it.
        Pointer.Down(new(5, 500));
        Vector2 place = Camera.Main!.ToScreen(Common.getPiecePosition(4, 4));
        Pointer.Down(place, finger: 1);
        Pointer.Up(place, finger: 1);
        Until(() => GameRecord.Items.getItemCount((int)Item_Type.HAMMER) == 0, "its stroke", most: 300);
    }

    [Fact]
    public void A_second_offer_of_steps_has_ten_seconds_again()
    {
        Enter();
        // Enough for two purchases of 49, so the player can still pay at the second offer.
        User.diamond = 98;
        LoseSteps();
        Wait(4);
        Shown<GameOverLose>("UIGameOverLose").onBuyStepClick();
        Until(IsPlayersTurn);
        // Of the five bought steps one is left, which LoseSteps then plays.
        Board.targetManager.useStep(4);
        LoseSteps();
        // Four seconds of the first countdown had gone. A clock that went on from there would show
        // about 6, a new one shows 9 or 10.
        Assert.InRange(int.Parse(Shown<GameOverLose>("UIGameOverLose").m_CountDownText.Text), 9, 10);
    }
}
