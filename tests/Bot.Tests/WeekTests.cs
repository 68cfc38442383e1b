/*
 * Plays the weekly matches on the shared stage, first whole games by the bot, then single rules on
 * boards with seed 1. The smaller tests let the board settle, act on it with a move, a shuffle or
 * the hammer in Hit, and compare what the match counts afterwards. Each new Try has to come before
 * the board is read, because Board shows the current one.
 */
namespace BotTests;

/// <summary>The races of the week, played to their end.</summary>
[Collection("Stage")]
public sealed class WeekTests
{
    private static GridManager Board => GridManager.Instance();

    [Theory]
    [InlineData(10000)]
    [InlineData(11001)]
    [InlineData(11301)]
    [InlineData(13001)]
    [InlineData(13003)]
    public void A_match_comes_to_its_end_and_all_is_in_order_whenever_the_board_rests(int first)
    {
        // Seeds 1 to 5 are played in any case; seeds 6 to 30 follow only while no game has been
        // won.
        int finished = 0, score = 0;
        // Half of the tries at most reach the end.
        for (int seed = 1; seed <= 5 || finished == 0 && seed <= 30; seed++)
        {
            Stage.Forget();
            var game = new Try(new(first.ToString()), seed);
            game.Ticked += () =>
            {
                // The board is inspected only when it is idle and takes touches, since pieces on
                // their way are not yet in order.
                if (Board.getMain().GetFSM().CurrentState() is MainState_Idle && !Board.touchLock) Assert.Null(Inspector.Look());
            };
            // True means that the game ended, won or lost; the long message tells where a hanging
            // one stands.
            Assert.True(new Player(Temper.Careful, seed).Play(game),
                $"seed {seed} hangs in {game.State}: {Inspector.Busy()}, {Board.touchLock} {Board.targetManager.isEnd} "
                + $"{Board.targetManager.getStep()} {Board.weeklyMatch.isLevelFinish()} "
                + $"{(Board.weeklyMatch as WeeklyMatchXMAS)?.b_deerMoving} {string.Join(" ", Stage.Faults)}");
            Assert.Empty(Stage.Faults);
            score += Board.weeklyMatch.getScore();
            if (game.IsWon) finished++;
        }
        Assert.True(finished > 0);
        Assert.True(score > 0);
    }

    [Fact]
    public void Who_chases_no_beast_away_gets_no_points()
    {
        new Try(new("13001"), 1).Settle();
        // Whatever falls and joins while the board settles must count for nothing.
        Assert.Equal((0, 0), (Board.weeklyMatch.getKillCount(), Board.weeklyMatch.getScore()));
    }

    [Fact]
    public void A_shuffle_is_no_turn_for_the_crackers()
    {
        var game = new Try(new("13001"), 1);
        game.Settle();
        // An ordinary move comes first, as a real turn after which crackers may be ready; the
        // shuffle must then leave the same ones ready, in the same order.
        Move.All().First(move => move.Shape == "3").Play();
        game.Settle();
        var ready = Ready();
        new Refresh(() => { }).onClickItem();
        game.Settle();
        Assert.Equal(ready, Ready());

        static ZsFirework[] Ready() =>
            [.. Board.Columns().Select(grid => grid.middlePiece).OfType<ZsFirework>().Where(cracker => cracker.isPrefired)];
    }

    [Fact]
    public void The_reindeer_walks_where_the_road_is_clear_and_a_present_brings_a_bag_with_steps()
    {
        var game = new Try(new("11001"), 1);
        game.Settle();
        foreach (int x in new[] { 1, 2 }) Hit(game, x, 3);
        Assert.Equal(2, Board.weeklyMatch.getScore());
        // The present lay in the fifth column, which is now the first one.
        Assert.Equal(4, Board.moved);
        // What falls may have opened it already.
        if (Board.Columns().FirstOrDefault(grid => grid.middlePiece is ZsPocket { id: ZsPocket.Steps }) is { } bag)
            Hit(game, bag.x, bag.y);
        // Holds whether the bag was hit here or had opened before, and shows that the hammer costs
        // no step.
        Assert.Equal(Board.level.getStep() + 5, Board.targetManager.getStep());
    }

    [Fact]
    public void A_fish_tank_goes_along_the_winter_road_in_its_own_cells()
    {
        var game = new Try(new("11001"), 1);
        game.Settle();
        var tank = new ZsGrid(6, 1);
        // One tank object fills all four cells, columns 6 and 7 in rows 1 and 2.
        foreach (var grid in Board.Columns().Where(grid => grid is { x: 6 or 7, y: 1 or 2 })) grid.middlePiece = tank;
        foreach (int x in new[] { 1, 2 }) Hit(game, x, 3);
        // With the board moved by 4, the tank's column goes from 6 to 2 while its row stays 1.
        Assert.Equal((6 - Board.moved, 1, 4), (tank.x, tank.y, Board.moved));
    }

    private static void Hit(Try game, int x, int y)
    {
        // The hammer has to be picked up before it can strike a cell.
        var hammer = new Eraser(() => { });
        hammer.onClickItem();
        hammer.onClickPiece(x, y);
        Assert.True(game.Settle());
    }
}
