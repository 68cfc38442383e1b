/*
 * Follows acorns, the Collect pieces, from their arrival to the lower edge, where they leave and
 * pay score. They come either from the level's collect targets, which say when one is due, or from
 * Put at a known cell. The tests bring them down by crushing the fruit below, by a swap or by the
 * exchange tool, then tick on until the exit is over.
 */
namespace GameTests;

public sealed class CollectTests : ObstacleTest
{
    [Fact]
    public void An_acorn_leaves_at_the_lower_edge_and_the_next_one_comes_after_it()
    {
        var level = Draw("gpgr", "pypg");
        // The second entry waits for the first through needPrevious, so a single acorn may be on
        // the board until that one has left.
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
        // Row 7 is the lower edge of this board. With the fruit below it gone, the acorn falls
        // from row 8 to row 7 and goes out.
        Board.m_grids[first.x, 7].middlePiece!.onCrush("Special");
        Settle();
        for (int i = 0; i < 120; i++) Tick();
        Settle();
        Assert.True(Board.targetManager.getScore() >= score + Constants.score_collect_drop_out);
        Assert.NotSame(first, Acorns().Single());
    }

    [Fact]
    public void An_acorn_that_is_swapped_down_to_the_edge_leaves()
    {
        var level = Draw("pgpr", "gpgy");
        // Without ports nothing falls in from above, so the pieces on the board are those that
        // were placed.
        level.portType.Clear();
        Put(level, "collect", 1, 8);
        Start(level);
        Settle();
        Swap(1, 8, 0, -1);
        Settle();
        for (int i = 0; i < 60; i++) Tick();
        Assert.Empty(Acorns());
        Assert.True(Board.targetManager.getScore() >= Constants.score_collect_drop_out);
    }

    [Fact]
    public void An_acorn_that_is_asked_for_after_some_steps_comes_then()
    {
        var level = Draw([.. Enumerable.Repeat("ooooooooo", 5)]);
        level.target_collect = [new() { needScore = -1, needStep = 3, isRandom = -1, combineMode = 2 }];
        Start(level);
        Settle();
        List<int> acorns = [];
        for (int step = 1; step <= 3; step++)
        {
            var group = MoveHelper.getGrpahs()[0].getGraph();
            // Plays the first move that the helper finds by pushing the group's last cell onto its
            // first. With the last at (3, 4) and the first at (3, 5) the offset is (0, 1).
            Swap(group[^1].x, group[^1].y, group[0].x - group[^1].x, group[0].y - group[^1].y);
            Settle();
            acorns.Add(Acorns().Count());
        }
        Assert.Equal([0, 0, 1], acorns);
    }

    [Fact]
    public void An_acorn_that_the_exchange_brings_to_the_edge_leaves_too()
    {
        StartAcorn();
        var exchange = new Switch(static () => { });
        exchange.onClickItem();
        exchange.onClickPiece(1, 7);
        exchange.onClickPiece(1, 8);
        for (int i = 0; i < 60; i++) Tick();
        Settle();
        Assert.Empty(Acorns());
        // The exchange needs no match and costs no step, so the count still stands at the 20 of
        // the start.
        Assert.Equal(20, Board.targetManager.getStep());
    }

    [Fact]
    public void An_acorn_that_is_tapped_twice_is_as_small_as_before()
    {
        StartAcorn();
        // The second tap comes while the first is still playing. If it took the size of that
        // moment as its base, the acorn wouldn't return to 1.
        for (int taps = 0; taps < 2; taps++) Board.askTap(1, 8);
        for (int i = 0; i < 60; i++) Tick();
        Assert.Equal(1, Acorns().Single().m_piece!.Scale.X);
    }

    private void StartAcorn()
    {
        var level = Draw("gpgr", "pygp");
        level.portType.Clear();
        Put(level, "collect", 1, 8);
        Start(level);
        Settle();
    }

    private static IEnumerable<Collect> Acorns() => Board.Columns().Select(grid => grid.middlePiece).OfType<Collect>();
}
