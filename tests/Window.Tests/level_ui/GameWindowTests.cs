/*
 * Watches the window of a running level: the animals and their wishes, the star line, the warning
 * for few steps, the pause and the hints. Each test draws a board, starts it and settles it, then
 * moves time on by ticks, either with Wait or in loops that look at each tick. Several tests check
 * Clock.Haste, which is 1 at normal speed and rises when a tap hurries the feast or an award.
 * Window is looked up at each use, while Board and the pointer come from the shared state of the
 * game.
 */
namespace GameTests;

public class GameWindowTests : BoardTest
{
    private static readonly string[] Field = ["ooooooooo", "ooooooooo", "ooooooooo", "ooooooooo", "ooooooooo"];

    private static GameWindow Window => UIManager.Singleton.GetWindow<GameWindow>("UIGame", true)!;

    /// <summary>
    /// A second is 60 ticks, so half a second is 30.
    /// </summary>
    private void Wait(float seconds)
    {
        for (int tick = 0; tick < seconds * 60; tick++) Tick();
    }

    /// <summary>
    /// Plays the first move on offer: the last cell of its group is swapped towards the first. With
    /// the last at (3, 8) and the first at (2, 8) the step is (-1, 0). There must be a move, or the
    /// index fails.
    /// </summary>
    private void PlayOn()
    {
        var moves = MoveHelper.getGrpahs();
        var group = moves[0].getGraph();
        Swap(group[^1].x, group[^1].y, group[0].x - group[^1].x, group[0].y - group[^1].y);
        Settle();
    }

    [Fact]
    public void Animals_follow_each_other_until_all_have_eaten_what_they_wanted()
    {
        var level = Draw(Field);
        level.step = 90;
        level.target_common = [new(0, 1, 9), new(0, 2, 8), new(0, 4, 7), new(0, 6, 6), new(0, 1, 5)];
        Start(level);
        Settle();
        var panel = Window.m_targetCommon!;
        Assert.Equal(("9", "8", "7"), (panel.nums[0].Text, panel.nums[1].Text, panel.nums[2].Text));
        // Three of the five wishes have a place on the screen; the other two are only counted.
        Assert.Equal("2", panel.remainderTarget.Text);
        while (!Board.targetManager.isEnd)
        {
            PlayOn();
            Wait(2);
            // Checked after each move, while animals change places: a number may neither fall
            // below zero nor exceed 9, the largest wish.
            Assert.All(panel.nums, number => Assert.InRange(int.Parse(number.Text), 0, 9));
        }
        // The level also ends when the steps run out, so its end alone does not prove that all
        // wishes were met.
        Assert.True(Board.targetManager.goals.IsMet, $"{Board.targetManager.goals.Left} left:\n{Picture()}");
        Assert.True(Window.IsTargetFinish);
    }

    [Fact]
    public void An_animal_that_comes_alone_shows_what_it_wants()
    {
        Start(Draw(Field));
        Settle();
        Board.initTargetNotice();
        Assert.Contains(Window.m_targetCommon!.pieces, piece => piece.Node.ActiveInHierarchy && Tween.IsMoving(piece.Node));
    }

    [Fact]
    public void An_animal_that_got_everything_on_its_way_eats_when_it_has_come()
    {
        var level = Draw(Field);
        // The fourth animal waits behind three others and wants only two pieces, while the wishes
        // of 50 keep the level going.
        level.target_common = [new(0, 1, 1), new(0, 2, 50), new(0, 4, 50), new(0, 6, 2)];
        Start(level);
        Settle();
        var goals = Board.targetManager.goals;
        serve(0);
        // Long enough for the first animal to give up its place, short enough that the fourth is
        // still on its way when it is served.
        Wait(2.2f);
        serve(3);
        serve(3);
        // The first and fourth wishes are met, which leaves 50 + 50.
        Assert.Equal(100, goals.Left);
        var panel = Window.m_targetCommon!;
        var frame = panel.nums[0].Node.Parent!.Parent!;
        bool hasCome = false;
        for (int i = 0; i < 20 * 60; i++)
        {
            Tick();
            // The state lasts only a while, so it is caught at any tick and remembered.
            hasCome |= frame.Active && panel.nums[0].Text == "0" && panel.remainderTarget.Text == "0";
        }
        Assert.True(hasCome);
        // A frame of scale zero shows that the animal has left again and no other took its place.
        Assert.Equal(0, frame.Scale.X);

        // Counts a piece of the wished colour for the goals directly, without a move.
        void serve(int wish) =>
            goals.Count(Board.Columns().Select(grid => grid.middlePiece)
                .First(piece => piece?.pieceColor == goals.Wishes[wish].Name)!);
    }

    [Fact]
    public void A_tap_hurries_the_feast_until_the_result_is_there()
    {
        var level = Draw(Field);
        (level.step, level.target_common) = (90, [new(0, 1, 3)]);
        Start(level);
        Settle();
        while (!Board.targetManager.isEnd) PlayOn();
        Assert.Equal(1, Clock.Haste);
        Pointer.Down(new(300, 300));
        Tick();
        Assert.InRange(Clock.Haste, 2, 20);
        // Ticks until the result window is there, 3000 at the most, after which the speed must be
        // normal again.
        for (int i = 0; i < 3000 && UIManager.Singleton.GetWindow("UIGameOverWin") == null; i++) Tick();
        Tick();
        Assert.Equal(1, Clock.Haste);
    }

    [Fact]
    public void A_tap_hurries_what_is_shown_above_the_board()
    {
        Start(Draw(Field));
        Settle();
        GetAwardUtil.showGetItem(null, [6, 7], [1, 1]);
        Wait(0.5f);
        // Half a second after the award appeared a tap is still too early and hurries nothing; the
        // next one, at about one second, does.
        Pointer.Down(new(300, 300));
        Wait(0.1f);
        Assert.Equal(1, Clock.Haste);
        Wait(0.4f);
        Pointer.Down(new(300, 300));
        Wait(0.1f);
        Assert.True(Clock.Haste > 1);
        Wait(5);
        Assert.Equal(1, Clock.Haste);
    }

    [Fact]
    public void A_tap_as_the_feast_begins_was_meant_for_the_board()
    {
        Start(Draw(Field));
        Settle();
        Window.IsTargetFinish = true;
        // A tap this soon after the goals were met was aimed at a piece, so it must not speed
        // anything up.
        Wait(0.4f);
        Pointer.Down(new(300, 300));
        Wait(0.5f);
        Assert.Equal(1, Clock.Haste);
    }

    [Fact]
    public void A_feast_that_will_not_end_gathers_speed()
    {
        Start(Draw(Field));
        Settle();
        Window.IsTargetFinish = true;
        // Only the window is updated here, so nothing else on the board moves on. After 7 seconds
        // the speed is still normal; after 28 in all it has risen by itself, without a tap.
        for (int i = 0; i < 7 * 60; i++) Window.Update();
        Assert.Equal(1, Clock.Haste);
        for (int i = 0; i < 21 * 60; i++) Window.Update();
        Assert.InRange(Clock.Haste, 2, 5);
    }

    [Fact]
    public void The_star_line_rolls_up_to_the_score_and_lights_each_star_once()
    {
        Start(Draw(Field));
        Settle();
        var line = Window.m_starLine;
        line.updateScore(1000);
        List<string> shown = [];
        for (int i = 0; i < 200; i++)
        {
            Tick();
            shown.Add(line.score.Text);
        }
        // The number runs fast at first and slows down: 51 in one tick, then 48 more.
        Assert.Equal(["0", "51", "99"], shown.Take(3));
        Assert.Equal("1 000", shown[^1]);
        // The line is 10 wide when empty and 500 when full, and 1000 points fill a sixth of the
        // 490 between.
        Assert.Equal(10 + 490 / 6f, line.progress.Size.X, 0.01f);
        line.updateScore(99999);
        for (int i = 0; i < 400; i++) Tick();
        // The score goes on beyond the last star, but the line stops at its full width.
        Assert.Equal(("99 999", 500), (line.score.Text, line.progress.Size.X));
    }

    [Fact]
    public void Five_steps_left_are_a_warning_and_more_steps_end_it()
    {
        Start(Draw(Field));
        Settle();
        Window.updateStep(6, false);
        Assert.False(Tween.IsMoving(Window.m_step.Node));
        Window.updateStep(5, false);
        // The warning begins at five steps, not at six.
        Assert.True(Tween.IsMoving(Window.m_step.Node));
        // A duel has given one back.
        Window.updateStep(6, false);
        Assert.False(Tween.IsMoving(Window.m_step.Node));
        Window.updateStep(5, false);
        Assert.True(Tween.IsMoving(Window.m_step.Node));
        Window.showAddStepAnim();
        Assert.False(Tween.IsMoving(Window.m_step.Node));
        Wait(1);
        // The text shows the steps of the board again and not the 5 that was last handed in.
        Assert.Equal("20", Window.m_step.Text);
    }

    [Fact]
    public void Nothing_moves_on_the_board_while_the_game_is_paused()
    {
        Start(Draw(Field));
        Settle();
        var group = MoveHelper.getGrpahs()[0].getGraph();
        Swap(group[^1].x, group[^1].y, group[0].x - group[^1].x, group[0].y - group[^1].y);
        // Stops the game while pieces are still moving; a pause on a settled board would prove
        // nothing.
        Wait(0.3f);
        Window.onPauseClick();
        string before = Picture();
        Wait(5);
        Assert.Equal(before, Picture());
        // The broken-off move has to finish in good order once the game goes on.
        Window.setPaused(false);
        Settle();
        CheckOrder();
    }

    [Theory]
    [InlineData("red_fish")]
    [InlineData("red_wrapped")]
    [InlineData("red_striped_h")]
    public void A_hint_shines_behind_the_fruit_that_it_shows(string fruit)
    {
        Start(Draw(Field));
        Settle();
        Grid cell = Board.Columns().First(grid => grid.middlePiece is { name: "normal" });
        cell.middlePiece!.ToSpecial(fruit);
        MoveHelper.resetPiece();
        MoveHelper.setCustomPieces([new(cell.x, cell.y), new(cell.x, cell.y)]);
        Node light = PrefabPool.GetPoolRoot(false).Find("hint_light")!;
        // What lies behind has the greater Z, so a running picture of the fruit must have a
        // smaller one than the light.
        Assert.Contains(cell.middlePiece!.m_piece!.GetAll<Sprite>(),
            sprite => sprite is { Running: true, Frame: not null } && sprite.Node.Position.Z < light.Position.Z);
    }

    [Fact]
    public void A_hint_ends_when_a_tool_is_taken()
    {
        Start(Draw(Field));
        Settle();
        static Node? light() => PrefabPool.GetPoolRoot(false).Find("hint_light");
        MoveHelper.showMoveHint();
        // Makes sure that a hint is there at all, since its absence is what is checked after the
        // tool was taken.
        Assert.NotNull(light());
        new Eraser(() => { }).onClickItem();
        Assert.Null(light());
    }
}
