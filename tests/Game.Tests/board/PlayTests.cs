/*
 * Tests whole games: playing to the end, starting again, replaying records, and what a swap costs
 * and makes. Play makes moves with a given seed, End sums up the result as text, and Record turns
 * the logged operations into a record that Replay feeds back in. Comparing these texts shows
 * whether the same seed or record leads to the same board.
 */
namespace GameTests;

public sealed class PlayTests : BoardTest
{
    private static readonly string[] FirstPick =
    [
        ".........",
        "..yo.yp..",
        ".oopbpbo.",
        ".bopbbob.",
        ".pbbobyo.",
        "..pbboo..",
        "...pyb...",
        "....b....",
    ];

    /// <summary>Takes one of the moves that the game knows until the level ends.</summary>
    private string Play(int seed)
    {
        Start(Draw(FirstPick), seed);
        Settle();
        for (int move = 0; !Board.targetManager.isEnd; move++)
        {
            // The move number picks from the list, wrapping around when the list is shorter, so
            // the choice depends only on the board and the number of moves made.
            var moves = MoveHelper.getGrpahs();
            var group = moves[move % moves.Count].getGraph();
            // The last cell of the group is moved to the place of the first.
            var (to, from) = (group[0], group[^1]);
            int steps = Board.targetManager.getStep();
            Swap(from.x, from.y, to.x - from.x, to.y - from.y);
            Settle();
            Assert.Equal(steps - 1, Board.targetManager.getStep());
            CheckOrder();
        }
        return End();
    }

    private static string End() => $"{Board.targetManager.getStep()} {Board.targetManager.getScore()}\n{Picture()}";

    private static string Record() => string.Concat(OperationLogger.Singleton.operation_list.Select(item => item + "\r\n"));

    private void Replay(string record)
    {
        // Has to be set before Start, which begins the level that the record is played in. The
        // seed of 99 differs from those the tests record with, so an equal ending must come from
        // the record.
        OperationLogger.Next = OperationLogger.LoadOperation(record);
        Start(Draw(FirstPick), seed: 99);
        for (int ticks = 0; OperationLogger.Singleton.IsReplaying && !Board.targetManager.isEnd; ticks++)
        {
            Assert.True(ticks < 60_000, "the record is played no further");
            Tick();
        }
        Settle();
    }

    [Fact]
    public void A_level_is_played_to_its_end_and_the_same_seed_ends_in_the_same_board()
    {
        string[] ends = [.. Enumerable.Range(1, 20).Select(Play)];
        // Twenty seeds must give at least 16 different endings, otherwise equal endings would say
        // little about the seed.
        Assert.True(ends.Distinct().Count() > 15);
        Assert.Equal(ends[3], Play(4));
    }

    /// <summary>Six times the same move, one beside the other, and chocolate that nobody touches.</summary>
    [Fact]
    public void Each_move_is_judged_like_the_first()
    {
        string[] rows = ["gpg.gpg.r", "pyp.pyp.g", "........y"];
        var level = Draw([.. rows, .. rows, .. rows]);
        level.portType.Clear();
        // The chocolate lies in column 8, which no move touches, and with the ports cleared no
        // random fruit falls in.
        level.piece[EditorModelLevel.Middle].row[4].col[8] = 211;
        Start(level);
        Settle();
        List<(int Points, int Chocolate)> turns = [];
        foreach (var (x, y) in ((int, int)[])[(1, 8), (5, 8), (1, 5), (5, 5), (5, 2)])
        {
            int before = Board.targetManager.getScore();
            Swap(x, y, 0, -1);
            Settle();
            Assert.False(Board.comboManager.isComboTween);
            turns.Add((Board.targetManager.getScore() - before,
                Board.Columns().Count(grid => grid.middlePiece is Blackchoc)));
        }
        // Starting from one chocolate, the five turns must leave 2, 3, 4, 5 and 6, each with the
        // points of the first turn.
        Assert.Equal(Enumerable.Range(2, 5).Select(chocolate => (turns[0].Points, chocolate)), turns);
    }

    [Fact]
    public void The_same_level_gives_the_same_a_second_time()
    {
        const int cupcake = 121;
        var level = Draw([.. Enumerable.Repeat("ooooooooo", 9)]);
        level.portType[4] = new() { postion = [8, 4], type = 2, pieces = [new(0, cupcake, 1)] };
        Start(level);
        string first = play();
        // Makes sure that the cupcake did come in, so that the second run has to bring it again.
        Assert.Contains('C', first);
        StartAgain();
        Assert.Equal(first, play());

        string play()
        {
            Settle();
            Board.m_grids[4, 8].middlePiece!.onCrush("Special");
            for (int i = 0; i < 60; i++) Tick();
            Settle();
            return $"{Board.targetManager.goals.Left} {Board.targetManager.getStep()}\n{Picture()}";
        }
    }

    [Fact]
    public void A_record_played_again_ends_in_the_same_board()
    {
        // The calls run in this order, and each Record belongs to the Play before it. The joined
        // record holds two games and must replay the later one, with seed 4.
        string earlier = Play(5) + Record(), end = Play(4), record = Record();
        // What happens after losses depends on who plays.
        GameRecord.User.continuousFirstFailCount = 9;
        // Whoever only looks at a level afterwards makes no move there.
        Replay(earlier + "\r\n" + record + "0|7,0|0,0\r\n3|20260301,120000|4,0\r\n");
        Assert.Equal(end, End());
        // What stands before the first 901 is left out of the comparison.
        Assert.Equal(record[record.IndexOf("901")..], Record()[Record().IndexOf("901")..]);
    }

    [Theory]
    [InlineData("1|0,0|1,0")]       // a hole
    [InlineData("1|2,7|-1,0")]      // beside one
    [InlineData("1|20,-7|1,0")]
    public void A_record_with_a_move_that_is_impossible_says_so_and_lets_the_player_go_on(string move)
    {
        Play(4);
        string[] lines = Record().Split("\r\n");
        // The bad move goes in after five lines and is reported as move 4. Three good moves come
        // before it, so 20 - 3 = 17 steps are left. The lines are joined with a bare line feed,
        // which must be read as well.
        Replay(string.Join('\n', [.. lines[..5], move, .. lines[5..]]));
        Assert.False(OperationLogger.Singleton.IsReplaying);
        Assert.Equal(17, Board.targetManager.getStep());
        Assert.Contains("Move 4 of", ReadLog(LogLevel.Error));
        Settle();
        Assert.False(Board.touchLock);
    }

    /// <summary>
    /// Refused while loading, before any level starts: text of another kind, missing lines, a move
    /// with a number missing or a step of five cells, and a number too large for an int. A
    /// well-formed move into a hole, by contrast, is found only during the replay.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("<html>")]
    [InlineData("0|7,0|0,0")]
    [InlineData("0|7,0|0,0\n3|20260301,120000|4,0\n")]
    [InlineData("0|7,0|0,0\n1|3,8|1,0\n1|3,8|1,0")]
    [InlineData("0|7,0|0,0\n3|20260301,120000|4,0\n1|3,8|1")]
    [InlineData("0|7,0|0,0\n3|20260301,120000|4,0\n1|3,8|5,0")]
    [InlineData("0|7,0|0,0\n3|20260301,120000|99999999999,0\n1|3,8|1,0")]
    public void What_is_no_record_is_refused(string text) =>
        Assert.Throws<FormatException>(() => OperationLogger.LoadOperation(text));

    [Fact]
    public void A_swap_that_matches_nothing_goes_back_and_costs_no_step()
    {
        Start(Draw("gryg", "rygr", "ggrg"));
        Settle();
        string before = Picture();
        Swap(0, 8, 1, 0);
        // Right after the swap the two pieces have changed places; only settling brings them back.
        Assert.NotEqual(before, Picture());
        Settle();
        Assert.Equal(before, Picture());
        Assert.Equal(20, Board.targetManager.getStep());
        CheckOrder();
    }

    // The moved piece completes the line from above; the special stands where it lands.
    [Theory]
    [InlineData(new[] { "ggpgg", "ppypp" }, "5", 250, "bomb", 7)]
    [InlineData(new[] { "gpgg", "pypp" }, "4V", 120, "striped", 14)]
    [InlineData(new[] { "gpg", "pyp", "gpg", "gpg" }, "5T", 200, "wrapped", 34)]
    [InlineData(new[] { "gpg", "ryp", "gpp" }, "4Q", 120, "fish", 40)]
    public void A_swap_makes_the_special_of_its_shape(string[] rows, string shape, int score, string name, int id)
    {
        var level = Draw(rows);
        level.portType.Clear();
        Start(level);
        Settle();
        // The only p in the top row is the piece to move; pushed down into row 7 it closes the
        // shape.
        int x = rows[0].IndexOf('p');
        Swap(x, 8, 0, -1);
        // Read before the first tick, while the special is only planned and not yet on the board.
        var planned = Board.m_match.getSpecialList().Single();
        Assert.Equal((shape, new Cell(x, 7)), (planned.type, planned.position));
        Assert.Equal(score, Board.targetManager.getScore());
        BasePiece? special = null;
        // Waits up to 60 ticks for the first piece that is no plain fruit; if none comes, the
        // comparison below fails on null.
        for (int i = 0; i < 60 && special == null; i++)
        {
            Tick();
            special = Board.Columns().Select(grid => grid.middlePiece).FirstOrDefault(piece => piece is { name: not "normal" });
        }
        Assert.Equal((name, id), (special?.name, special?.id));
    }

    [Fact]
    public void A_level_can_be_left_while_it_praises()
    {
        Start(Draw([.. Enumerable.Repeat("ooooooooo", 9)]));
        // Two praises are committed with no tick between them, so both are still pending when they
        // are cleared.
        for (int i = 0; i < 2; i++)
        {
            Board.comboManager.resetCombo();
            Board.comboManager.addCombo(5);
            Board.comboManager.commitCombo();
        }
        Assert.True(Board.comboManager.isComboTween);
        ComboManager.ClearComboAnimations();
        Assert.False(Board.comboManager.isComboTween);
    }
}
