namespace GameTests;

public sealed class CollectTests : ObstacleTest
{
    [Fact]
    public void An_acorn_leaves_at_the_lower_edge_and_the_next_one_comes_after_it()
    {
        var level = Draw("gpgr", "pypg");
        level.target_collect =
        [
            new() { needScore = -1, needStep = -1, isRandom = -1, combineMode = 2 },
            new() { needPrevious = 1, needScore = -1, needStep = -1, isRandom = -1, combineMode = 1 },
        ];
        PlayMatch(level);
        Settle();
        var first = Acorns().Single();
        Assert.Equal(8, first.y);

        int score = Board.targetManager.getScore();
        Board.m_grids[first.x, 7].middlePiece!.onCrush("Special");
        Settle();
        for (int i = 0; i < 120; i++) Tick();
        Settle();
        Assert.True(Board.targetManager.getScore() >= score + Constants.score_collect_drop_out);
        Assert.NotSame(first, Acorns().Single());
    }

    private static IEnumerable<Collect> Acorns() => Board.Columns().Select(grid => grid.middlePiece).OfType<Collect>();
}
