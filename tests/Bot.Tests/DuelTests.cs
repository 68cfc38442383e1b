/*
 * Plays duels on the real board and checks turns, steps, honey and syrup cells, tools, pets and
 * the balance of the two sides. A test builds a Try from a level and a seed, lets it settle, makes
 * moves and settles again before it compares. Board and Duel read the game through the static
 * GridManager, so they show the Try made last. What happens only between two rests is caught by
 * handlers on Ticked.
 */
namespace BotTests;

/// <summary>
/// The board and GameRecord.User are static; sharing a collection keeps these tests from running in
/// parallel with others of the same collection.
/// </summary>
[Collection("Stage")]
public sealed class DuelTests
{
    /// <summary>
    /// These numbers are both the cells in a level's third piece layer and the keys of
    /// stream_count; haveStream() answers 0 and 1 for the same two.
    /// </summary>
    private const int Honey = 161, Syrup = 162;

    private static GridManager Board => GridManager.Instance();
    private static AiBattle Duel => Board.ai_battle;

    [Theory]
    [InlineData(20004)]
    [InlineData(20010)]
    public void Every_swap_costs_a_step_and_the_turn_unless_it_makes_a_special(int number)
    {
        for (int seed = 1; seed <= 10; seed++)
        {
            var game = new Try(new(number.ToString()), seed);
            int rivalsTurns = 0;
            var turn = AI_BATTLE_TURN.PLAYER;
            // Counts changes into the rival's turn, not ticks within it, so a long turn still
            // counts once.
            game.Ticked += () =>
            {
                if (turn != Duel.m_turn && Duel.m_turn == AI_BATTLE_TURN.AI) rivalsTurns++;
                turn = Duel.m_turn;
            };
            Assert.True(game.Settle());
            while (!game.IsOver)
            {
                var (steps, turns) = (Board.targetManager.getStep(), rivalsTurns);
                bool isSpecial = false;
                // Looks only until the rival's turn begins: after that the counter differs from
                // turns, and a special of his own can't be taken for the player's.
                game.Ticked += look;
                Choose().Play();
                Assert.True(game.Settle());
                game.Ticked -= look;
                if (game.IsOver) break;

                // From 20 steps a plain swap must leave 19 and one more rival's turn; a special
                // leaves 20 and no new turn.
                Assert.Equal((isSpecial ? steps : steps - 1, isSpecial ? turns : turns + 1),
                    (Board.targetManager.getStep(), rivalsTurns));
                Assert.Equal((Count(0), Count(1)), (Duel.stream_count[Honey], Duel.stream_count[Syrup]));

                void look() =>
                    isSpecial |= Duel.m_turn == AI_BATTLE_TURN.PLAYER && turns == rivalsTurns && Board.haveManualSpecialCrush;
            }
        }
    }

    [Fact]
    public void Each_board_has_the_painted_cells_that_its_level_counts()
    {
        foreach (int number in TableDB.Singleton.BattleBtnTable.Rows.Select(duel => duel.m_ID).Append(LevelStart.BattleTutorial))
        {
            new Try(new(number.ToString()), 1).Settle();
            // The number stands on both sides only so that a failure names the board.
            Assert.Equal((number, Count(0), Count(1)), (number, Duel.stream_count[Honey], Duel.stream_count[Syrup]));
        }
    }

    [Fact]
    public void A_tool_leaves_the_turn_with_the_player_and_one_that_is_put_back_gives_him_no_second_one()
    {
        var game = new Try(new("20001"), 1);
        game.Settle();
        var hammer = new Eraser(() => { });
        hammer.onClickItem();
        hammer.onClickPiece(1, 4);
        game.Settle();
        Assert.Equal(AI_BATTLE_TURN.PLAYER, Duel.m_turn);
        Assert.Equal(20, Board.targetManager.getStep());

        hammer.onClickItem();
        hammer.onItemCanceled();
        // Latched during the ticks, because the turn may be back with the player by the time the
        // board rests.
        bool hasRivalMoved = false;
        game.Ticked += () => hasRivalMoved |= Duel.m_turn == AI_BATTLE_TURN.AI;
        Move.All().First(move => move.Shape == "3").Play();
        game.Settle();
        Assert.True(hasRivalMoved);
    }

    [Fact]
    public void In_the_lesson_the_rival_dips_into_the_jar_when_he_is_told_and_the_player_takes_it_back()
    {
        for (int seed = 1; seed <= 10; seed++)
        {
            var game = new Try(new("29999"), seed);
            game.Settle();
            // The rival's move is set beforehand: these points are c7 and d7 in the notation of
            // Play.
            Duel.setAiNextMovePoint(new(2, 6), new(3, 6));
            Play("a5>b5");
            // An impatient tap comes before the board rests.
            Duel.manualAiMove();
            game.Settle();
            // The jar is d6 to d8, and 1 in all three cells means that syrup has taken it,
            // although the tap came early.
            Assert.Equal([1, 1, 1], Jar());
            int left = Count(0), most = 0;
            // Keeps the highest honey count of any tick, since a later move of the rival may lower
            // it again before the board rests.
            game.Ticked += () => most = Math.Max(most, Count(0));
            Play("c9>d9");
            game.Settle();
            Assert.True(most >= left + 2);
        }

        static IEnumerable<int> Jar() => Enumerable.Range(5, 3).Select(y => Board.m_grids[3, y].haveStream());
    }

    [Theory]
    [InlineData(9, "HAMMER 1")]
    [InlineData(10, "cupcake -3")]
    [InlineData(11, "fish 2")]
    [InlineData(12, "special 2, EXCHANGE 1")]
    [InlineData(13, "honey 3")]
    [InlineData(14, "step 2")]
    [InlineData(15, "bomb 1")]
    [InlineData(16, "step 1, REFRESH 1")]
    [InlineData(17, "cupcake -1, fish 1")]
    public void A_pet_does_what_it_promises(int pet, string wanted)
    {
        // Set before the game is built, and put back to 9 before the assertions, so that a failed
        // one doesn't leave this pet to later tests.
        GameRecord.User.battleHeadID = pet;
        var game = new Try(new("20007"), 1);
        game.Settle();
        var before = Look();
        Board.initOpeningByItem();
        for (int i = 0; i < 120; i++) game.Tick();
        game.Settle();
        GameRecord.User.battleHeadID = 9;
        // Tools lie ready from the start.
        var done = Look().Select(thing => $"{thing.Key} {thing.Value - before[thing.Key]}")
            .Concat(Board.temp_item.Select(tool => $"{(Item_Type)tool.Key} {tool.Value}"));
        // Each wanted entry must be among the changes, while other changes are allowed. Twelve
        // cupcakes that become nine read "cupcake -3".
        Assert.Subset(done.ToHashSet(), wanted.Split(", ").ToHashSet());
        Assert.Equal(AI_BATTLE_TURN.PLAYER, Duel.m_turn);

        static Dictionary<string, int> Look() => new()
        {
            ["cupcake"] = Pieces("cupcake"),
            ["special"] = Pieces("striped") + Pieces("wrapped"),
            ["fish"] = Pieces("fish"),
            ["bomb"] = Pieces("bomb"),
            ["honey"] = Duel.stream_count[Honey],
            ["step"] = Board.targetManager.getStep(),
        };

        static int Pieces(string name) => Board.Columns().Count(grid => grid.getHighestPiece()?.name == name);
    }

    [Fact]
    public void No_honey_of_a_pet_is_lost_on_ice()
    {
        const int mittens = 13;
        GameRecord.User.battleHeadID = mittens;
        var game = new Try(new("20007"), 1);
        game.Settle();
        // Puts ice on the enabled cells that have no bottom piece yet, so the pet's three honeys
        // can't simply land on bare ones.
        foreach (var grid in Board.Columns().Where(grid => grid is { enabled: true, bottomPiece: null }))
            grid.bottomPiece = PieceCreater.createPieceByConfigName("ice_1", grid.x, grid.y);
        int honey = Duel.stream_count[Honey];
        Board.initOpeningByItem();
        for (int i = 0; i < 120; i++) game.Tick();
        GameRecord.User.battleHeadID = 9;
        Assert.Equal(honey + 3, Duel.stream_count[Honey]);
    }

    [Fact, Trait("Speed", "Slow")]
    public void Duels_without_a_limit_of_steps_are_won_by_both_sides_alike()
    {
        // Where a duel is decided soonest, each board from both of its sides.
        int[] boards = [20001, 20004, 20009, 20010];
        // Seeds 2 and 3 play the same board, the even one with sides exchanged. Over 80 seeds each
        // board comes 20 times, ten from either side, so an uneven board favours neither.
        int wins = Enumerable.Range(1, 80).Count(seed => PlayByTheRules(boards[seed / 2 % boards.Length], seed, seed % 2 == 0));
        Assert.InRange(wins, 30, 50);
    }

    /// <summary>The player's side chooses as its rival does; true when it wins.</summary>
    private static bool PlayByTheRules(int number, int seed, bool isExchanged)
    {
        var game = new Try(new(number.ToString(), Text(number, isExchanged)), seed);
        // Settle returning false ends the loop and is reported as a hang; a finished duel leaves
        // through the return.
        while (game.Settle())
        {
            if (game.IsOver) return game.IsWon;
            Choose().Play();
        }
        throw new TimeoutException($"duel {number} with seed {seed} hangs");
    }

    private static string Text(int number, bool isExchanged)
    {
        var level = new Level(number.ToString()).config;
        // So many steps that the duel is decided by its goals and not by running out of moves.
        level.step = 100_000;
        if (!isExchanged) return Fuzz.Write(level);
        foreach (var row in level.piece[2].row)
            row.col = row.col.ConvertAll(piece => piece switch { Honey => Syrup, Syrup => Honey, _ => piece });
        // The goals change places together with the cells; otherwise each side would keep its old
        // count with the other's starting cells.
        var goals = level.target_common;
        (goals[0].count, goals[1].count) = (goals[1].count, goals[0].count);
        return Fuzz.Write(level);
    }

    private static Move Choose()
    {
        // Borrows the rival's own chooser and swaps the last cell of its graph with the first. It
        // needs a settled board with a move left, as a null result throws.
        var cells = Duel.chooseMove()!.getGraph();
        return new(cells[^1], cells[0], [], "");
    }

    /// <summary>
    /// Reads moves such as "a5&gt;b5": letters are columns and digits rows from 1, so this one goes
    /// from (0, 4) to (1, 4).
    /// </summary>
    private static void Play(string move) =>
        new Move(new(move[0] - 'a', move[1] - '1'), new(move[3] - 'a', move[4] - '1'), [], "").Play();

    /// <summary>
    /// Counts the cells themselves, independently of stream_count: side 0 is honey, 1 is syrup.
    /// </summary>
    private static int Count(int side) => Board.Columns().Count(grid => grid.haveStream() == side);
}
