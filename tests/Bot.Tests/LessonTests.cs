/*
 * Plays the moves that the first levels teach, with ten or twenty seeds each, and checks what the
 * board then holds. Follow starts a new game for each call, plays the moves written as text and
 * returns the score. The tests read the board through GridManager.Instance() afterwards, so each
 * look belongs to the game that Follow played last.
 */
namespace BotTests;

/// <summary>The first levels lead the player's hand: what they promise has to happen, whatever falls in.</summary>
[Collection("Stage")]
public sealed class LessonTests
{
    [Theory]
    [InlineData(1, "d8>d7 e6>e5", "striped")]
    [InlineData(2, "e6>e5", "wrapped")]
    [InlineData(3, "e6>e5", "bomb")]
    [InlineData(5, "f4>e4", "fish")]
    public void The_moves_of_a_lesson_make_its_special(int level, string moves, string special)
    {
        for (int seed = 1; seed <= 10; seed++)
        {
            Follow(level, seed, moves);
            Assert.Contains(GridManager.Instance().Columns(), grid => grid.middlePiece?.name == special);
        }
    }

    [Theory]
    [InlineData(1, "d8>d7 e6>e5 g4>g5")]
    [InlineData(2, "e6>e5 d2>d3")]
    [InlineData(3, "e6>e5 e5>e4")]
    [InlineData(4, "d5>e5")]
    public void The_last_move_of_a_lesson_sets_the_special_off(int level, string moves)
    {
        for (int seed = 1; seed <= 10; seed++)
        {
            // A move takes five characters and a space, so cutting six drops the last one: "e6>e5
            // d2>d3" becomes "e6>e5". A single move is only five long, and Math.Max turns the -1
            // into an empty text.
            int score = Follow(level, seed, moves[..Math.Max(0, moves.Length - 6)]);
            Assert.True(Follow(level, seed, moves) - score > 300);
        }
    }

    [Theory]
    [InlineData(1, "", 1)]
    [InlineData(1, "d8>d7", 2)]
    [InlineData(1, "d8>d7 e6>e5", 3)]
    [InlineData(2, "", 9)]
    [InlineData(2, "e6>e5", 10)]
    [InlineData(3, "", 14)]
    [InlineData(5, "", 19)]
    public void The_fruits_that_a_lesson_joins_are_alike(int level, string movesBefore, int step)
    {
        for (int seed = 1; seed <= 10; seed++)
        {
            Follow(level, seed, movesBefore);
            var fruits = TableDB.Singleton.TutorialTable[step].m_TargetPieceHintPosition.Chunk(2)
                .Select(cell => GridManager.Instance().m_grids[cell[0], cell[1]]?.middlePiece?.pieceColor);
            // Single demands one colour for all cells, and NotNull refuses the case where every
            // cell is empty and they agree on null.
            Assert.NotNull(Assert.Single(fruits.Distinct()));
        }
    }

    [Fact]
    public void The_first_blast_sets_off_seven_groups_and_more()
    {
        for (int seed = 1; seed <= 20; seed++)
        {
            int groups = 0;
            // The combo is read at each tick and the highest kept, so a later fall in the count
            // does no harm.
            Follow(1, seed, "d8>d7 e6>e5 g4>g5", () => groups = Math.Max(groups, GridManager.Instance().comboManager.getCombo()));
            Assert.InRange(groups, 7, 100);
        }
    }

    /// <summary>Plays these moves, and tells the score after them.</summary>
    private static int Follow(int level, int seed, string moves, Action? look = null)
    {
        var game = new Try(new(level.ToString()), seed);
        game.Settle();
        game.Ticked += look;
        foreach (string move in moves.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // Letters give the column and digits the row, both from zero: "d8>d7" goes from (3, 7)
            // to (3, 6).
            Cell from = new(move[0] - 'a', move[1] - '1'), to = new(move[3] - 'a', move[4] - '1');
            int steps = GridManager.Instance().targetManager.getStep();
            new Move(from, to, [], "").Play();
            game.Settle();
            // A move that the board refuses would cost no step and be noticed here.
            Assert.Equal(steps - 1, GridManager.Instance().targetManager.getStep());
        }
        return GridManager.Instance().targetManager.getScore();
    }
}
