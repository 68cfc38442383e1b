/*
 * Checks how goals are counted and when a level is won, lost or stuck, for common levels, duels
 * and bosses. Some tests hand fruits straight to the goals, which shows the counting without any
 * match; others swap, crush or use tools and let the board report to the goals itself. Ticks
 * matter here: wishes, throws and beams take time, and several tests look at the state just before
 * or after such a delay.
 */
namespace GameTests;

public class GoalTests : BoardTest
{
    private static readonly string[] Field = ["ooooooooo", "ooooooooo", "ooooooooo", "ooooooooo", "ooooooooo"];

    private static LevelGoals Goals => Board.targetManager.goals;

    private static BasePiece Fruit(string colour) =>
        Board.Columns().Select(grid => grid.middlePiece)
            .First(piece => piece is { name: "normal" } && piece.pieceColor == colour)!;

    [Fact]
    public void A_full_animal_makes_room_for_the_next_wish_which_counts_after_two_seconds()
    {
        var level = Draw(Field);
        level.target_common = [new(0, 1, 1), new(0, 2, 5), new(0, 4, 5), new(0, 6, 2)];
        Start(level);
        Settle();
        string[] colours = [.. Goals.Wishes.Select(wish => wish.Name)];
        // Three wishes have a place at first, so the fourth doesn't count yet. The first wants one
        // fruit, so the second of its colour is surplus, and 1 + 5 + 5 + 2 = 13 falls to 12.
        Goals.Count(Fruit(colours[3]));
        Goals.Count(Fruit(colours[0]));
        Goals.Count(Fruit(colours[0]));
        Assert.Equal(12, Goals.Left);
        // The place is taken over after 120 ticks. At 119 the fruit is still ignored; one tick
        // later it counts and leaves 11.
        for (int i = 0; i < 119; i++) Tick();
        Goals.Count(Fruit(colours[3]));
        Assert.Equal(12, Goals.Left);
        Tick();
        Goals.Count(Fruit(colours[3]));
        Assert.Equal((11, 0), (Goals.Left, Goals.Wishes[3].Place));
    }

    [Theory]
    [InlineData("blue")]
    [InlineData("blue_striped_h")]
    [InlineData("blue_striped_v")]
    [InlineData("blue_wrapped")]
    [InlineData("blue_fish")]
    [InlineData("blue_xshape")]
    public void A_wanted_colour_counts_once_whichever_special_carries_it(string fruit)
    {
        // There is no blue in this pattern and nothing falls in, so the changed fruit is the one
        // blue piece that can count, whatever its blast hits. The goal goes from 30 to 29.
        var level = Draw([.. Enumerable.Range(0, 9).Select(row => row % 2 == 0 ? "rgpyrgpyr" : "pyrgpyrgp")]);
        level.portType.Clear();
        Start(level);
        Settle();
        Board.m_grids[4, 4].middlePiece!.ToSpecial(fruit);
        Board.m_grids[4, 4].middlePiece!.onCrush("Special");
        for (int i = 0; i < 120; i++) Tick();
        Settle();
        Assert.Equal(29, Goals.Left);
    }

    [Theory]
    [InlineData("yellow")]
    [InlineData("yellow_striped_v")]
    public void A_wanted_bomb_counts_whatever_it_is_swapped_with(string other)
    {
        var level = Draw([.. Enumerable.Range(0, 9).Select(row => row % 2 == 0 ? "bgpybgpyb" : "pybgpybgp")]);
        level.target_common = [new(0, 6, 99), new(0, 7, 9)];
        Start(level);
        Settle();
        Board.m_grids[4, 4].middlePiece!.ToSpecial("bomb");
        Board.m_grids[5, 4].middlePiece!.ToSpecial(other);
        // The swap moves the other piece onto the bomb. The bomb is used up by its own effect and
        // must count exactly once, from 9 to 8.
        Swap(5, 4, -1, 0);
        Settle();
        Assert.Equal(8, Goals.Wishes[1].Left);
    }

    /// <summary>
    /// The first number is the player's honey, the second the rival's. The duel goes on while both
    /// have some, even with one cell each.
    /// </summary>
    [Theory]
    [InlineData(1, 1, false, false)]
    [InlineData(30, 0, true, true)]
    [InlineData(0, 30, true, false)]
    public void A_duel_ends_when_one_side_has_lost_everything(int player, int rival, bool isOver, bool isWon)
    {
        var level = Draw(Field);
        (level.leveltype, level.target_common) = ("battle", [new(20, 161, 15), new(20, 162, 15)]);
        Start(level);
        (Board.ai_battle.stream_count[161], Board.ai_battle.stream_count[162]) = (player, rival);
        Assert.Equal((isOver, isWon), (Goals.IsMet, Goals.IsWon));
    }

    [Fact]
    public void The_helper_of_a_boss_throws_in_the_fourth_of_six_steps()
    {
        var level = Draw(Field);
        level.leveltype = "boss";
        level.target_boss = new() { boss = "19", hp = 900, target = [new(0, 1, 1)] };
        Start(level);
        Settle();
        List<int> cupcakes = [];
        for (int step = 1; step <= 10; step++)
        {
            // Counts a round without playing a move, so no match can disturb the cupcakes.
            Board.targetManager.addBossRoundNum();
            Settle();
            for (int i = 0; i < 90; i++) Tick();
            cupcakes.Add(Board.Columns().Count(grid => grid.middlePiece is Cupcake));
        }
        // Three cupcakes come in step 4 and three more six steps later, in step 10.
        Assert.Equal([0, 0, 0, 3, 3, 3, 3, 3, 3, 6], cupcakes);
        // A throw that kept the drop lock would leave the board unable to refill.
        Assert.False(Board.dropLock);
    }

    [Fact]
    public void Fruits_that_are_thrown_beside_their_like_match_at_once()
    {
        Start(Draw("gpgr", "pypg"));
        Settle();
        // Eight fish for eight cells turn the whole board blue. No swap follows, so the landing
        // itself must start the search for matches.
        BossSkill.SkillThrowPiece(default, 8, "blue_fish", static () => { });
        for (int i = 0; i < 60; i++) Tick();
        Settle();
        Assert.DoesNotContain("BBB", Picture());
    }

    [Fact]
    public void A_tool_is_no_step_for_a_boss_also_right_after_steps_were_added()
    {
        var level = Draw(Field);
        level.leveltype = "boss";
        level.target_boss = new() { boss = "19", hp = 900, target = [new(0, 1, 1)] };
        Start(level);
        Settle();
        // Added steps change the counter just before the hammer falls. The round must stay at 0,
        // so neither of them may pass for a played step.
        Board.targetManager.addStepCallback(5);
        var hammer = new Eraser(() => { });
        hammer.onClickItem();
        hammer.onClickPiece(4, 8);
        for (int i = 0; i < 40; i++) Tick();
        Settle();
        Assert.Equal(0, ((BossGoals)Goals).Round);
    }

    /// <summary>Between the bowls and the highest fruit, where the stars are.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Praise_covers_neither_the_board_nor_those_who_wait_or_cheer(bool isWon)
    {
        var level = Draw(Field);
        level.target_common = [new(0, 1, 1)];
        Start(level);
        Settle();
        if (isWon) Goals.Count(Fruit("blue"));
        Board.comboManager.resetCombo();
        Board.comboManager.addCombo(4);
        Board.comboManager.commitCombo();
        for (int i = 0; i < 60; i++) World.Step();
        // The upper edge of row 8: the middle of its cell plus half a cell. The praise may stand
        // up to one cell higher.
        float highest = Common.getPiecePosition(0, 8).Y + Constants.gap / 2;
        Assert.InRange(PrefabPool.GetPoolRoot(false).Find("good")!.Position.Y, highest, highest + Constants.gap);
    }

    [Theory]
    [InlineData("green_coloring", "bomb")]
    [InlineData("green_coloring", "yellow_coloring")]
    [InlineData("bomb", "bomb")]
    public void A_blast_of_the_last_step_counts(string moved, string pushed)
    {
        var level = Draw([.. Enumerable.Range(0, 9).Select(row => row % 2 == 0 ? "bgpybgpyb" : "pybgpybgp")]);
        (level.step, level.target_common) = (1, [new(0, 1, 10)]);
        Start(level);
        Settle();
        Board.m_grids[5, 4].middlePiece!.ToSpecial(moved);
        Board.m_grids[4, 4].middlePiece!.ToSpecial(pushed);
        Swap(5, 4, -1, 0);
        Settle();
        Assert.True(Board.targetManager.isFinish);
    }

    /// <summary>The cupcakes round the wand stay, and nothing moves any more when its beams come to the fruit.</summary>
    [Fact]
    public void A_beam_wins_the_level_although_all_round_its_start_has_come_to_rest()
    {
        var level = Draw([.. Enumerable.Range(0, 9).Select(row => row % 2 == 0 ? "bgpybgpyb" : "pybgpybgp")]);
        level.target_common = [new(0, 1, 1)];
        // Cupcakes fill the square from 2 to 6, so from the wand at (4, 4) each beam passes two of
        // them before it reaches a fruit.
        for (int x = 2; x < 7; x++)
            for (int y = 2; y < 7; y++)
                level.piece[EditorModelLevel.Middle].row[y].col[x] = 125;
        Start(level);
        Settle();
        Cross wand = new(() => { });
        wand.onClickItem();
        wand.onClickPiece(4, 4);
        for (int i = 0; i < 60; i++) Tick();
        Settle();
        Assert.True(Board.targetManager.isFinish);
    }

    [Fact]
    public void A_board_without_any_move_ends_the_level_and_gives_back_what_the_try_has_cost()
    {
        GameRecord.User.stamina = 8;
        var level = Draw("bgp");
        level.portType.Clear();
        Save(LevelNumber.ToString(), level);
        // Starting a try takes 5 of the 8 stamina. The later check for 8 therefore proves a refund
        // and not merely that nothing was taken.
        Assert.True(new LevelStart(LevelNumber, "", false).Begin());
        Assert.Equal(3, GameRecord.User.stamina);
        Start(level);
        Settle();
        Assert.True(Board.targetManager.isStuck);
        Assert.Equal(8, GameRecord.User.stamina);
        // A stuck board shows a message of its own instead of the window for a lost level.
        Assert.Null(UIManager.Singleton.GetWindow("UIGameOverLose"));
        Assert.Equal("Nothing\u00A0moves", WMessageBox.Singleton!.labelTitle!.Text);
    }

    [Fact]
    public void Fish_leave_a_wish_that_is_fulfilled()
    {
        var level = Draw(Field);
        level.target_common = [new(0, 1, 1), new(0, 2, 5)];
        Start(level);
        Settle();
        string[] colours = [.. Goals.Wishes.Select(wish => wish.Name)];
        Goals.Count(Fruit(colours[0]));
        Assert.Equal([colours[1]], Board.targetManager.getFishTargets());
    }

    [Fact]
    public void A_fish_looks_for_what_stays_when_its_own_match_is_gone()
    {
        // Blue is wanted, and there is no other than that of the match.
        var level = Draw("gbgr", "bybg");
        level.portType.Clear();
        Start(level);
        Settle();
        // With the fish at (0, 7) and the swap, all three blue fruits are in the match, so a fish
        // that chose by colour alone would aim at one that is about to vanish.
        Board.m_grids[0, 7].middlePiece!.ToSpecial("blue_fish");
        Swap(1, 8, 0, -1);
        while (!Board.Columns().Any(grid => grid.fishCount > 0)) Tick();
        Assert.False(Board.Columns().Single(grid => grid.fishCount > 0).middlePiece!.isCrushing);
    }
}
