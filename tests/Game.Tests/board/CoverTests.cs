/*
 * Checks what lies over, under or in the way of fruits: how it takes a hit and what it leaves
 * behind. Most tests cover cells with Put and make one match in row 7, then compare the text from
 * Obstacles, which gives the kind and the layers left in a cell. The beam tests use a single row
 * without refill, so that emptied cells stay empty and can be read from Picture.
 */
namespace GameTests;

/// <summary>Locks, shields, blocks and clouds, each on a small board.</summary>
public sealed class CoverTests : ObstacleTest
{
    [Fact]
    public void A_lock_holds_its_fruit_and_lets_it_match_once()
    {
        var level = Ready();
        Put(level, "lock", 0, 7);
        PlayMatch(level);
        // Kept before the board settles, so that Assert.Same can prove that the very same fruit
        // outlived its lock instead of being replaced.
        var held = Board.m_grids[0, 7].middlePiece!;
        Settle();
        Assert.Null(Board.m_grids[0, 7].topPiece);
        Assert.Same(held, Board.m_grids[0, 7].middlePiece);
        Assert.True(held is { hp: 1, isCrushing: false, moveable: true });
    }

    [Fact]
    public void A_locked_fruit_that_is_painted_matches_in_its_new_colour()
    {
        var level = Ready();
        Put(level, "lock", 3, 7);
        Start(level);
        Settle();
        var held = Board.m_grids[3, 7];
        // The colour is changed through the lock, which passes it on to the fruit below. The swap
        // then makes a line in this row, and the lock goes because the painted fruit now belongs
        // to it.
        held.topPiece!.onEventHappen(["Coloring", "purple"]);
        Assert.Equal("purple", held.middlePiece!.pieceColor);
        Swap(1, 8, 0, -1);
        Settle();
        Assert.Null(held.topPiece);
    }

    [Fact]
    public void A_shield_stops_a_beam_and_cuts_it_off()
    {
        var level = Draw("orgyrgyrg");
        level.portType.Clear();
        Put(level, "shield", 4, 8);
        Start(level);
        Settle();
        // Letters 5 to 8 of the first row are the fruits behind the shield. They are read before
        // the beam starts, because they must be the same afterwards.
        string behind = Picture()[5..9];
        var striped = PieceCreater.createPieceByConfigName("blue_striped_h", 0, 8)!;
        Board.m_grids[0, 8].middlePiece = striped;
        striped.onCrush("Special");
        var beam = World.Find("board")!.Children.First(node => node.Name == "0,8");
        // The beam's picture is clipped at the middle of the shield's cell, so it isn't drawn over
        // the fruits behind.
        Assert.Equal(Common.getPiecePosition(4, 8).X, beam.Get<Clipping>()!.MaxX);
        for (int i = 0; i < 120; i++) Tick();
        Assert.Equal("_____" + behind, Picture()[..9]);
    }

    [Fact]
    public void A_bush_that_many_beams_have_hit_is_still_in_sight()
    {
        var level = Draw("orgyrgyrg");
        level.portType.Clear();
        Put(level, "tree_red_3", 8, 8);
        Start(level);
        Settle();
        for (int beam = 0; beam < 5; beam++)
        {
            Striped.fire(0, 8, false, 1);
            for (int i = 0; i < 30; i++) Tick();
        }
        // A hit may move the picture for a moment, but the shifts must not add up over five beams,
        // or the bush would slip behind other things.
        Assert.Equal(0, Board.m_grids[8, 8].middlePiece!.m_piece!.Position.Z, 0.01f);
    }

    [Fact]
    public void Ice_breaks_under_every_fruit_of_a_match_also_under_the_one_that_becomes_a_special()
    {
        var level = Draw("gpgg", "pypp");
        level.portType.Clear();
        for (int x = 0; x < 4; x++) Put(level, "ice_1", x, 7);
        Start(level);
        Settle();
        Swap(1, 8, 0, -1);
        Settle();
        // Four in a line turn one fruit into a striped one instead of removing it. The ice below
        // that cell must break all the same.
        Assert.Contains(Board.Columns(), grid => grid.middlePiece is Striped);
        Assert.Equal("", string.Concat(Enumerable.Range(0, 4).Select(x => Obstacles(x, 7))));
    }

    [Fact]
    public void Three_blocks_match_and_leave_jam_on_broken_ice()
    {
        var level = Ready();
        foreach (int x in new[] { 0, 2 }) Put(level, "chess", x, 7);
        // This block stands above the gap, and the swap of (1, 8) brings it down between the other
        // two.
        Put(level, "chess", 1, 8);
        Put(level, "ice_2", 0, 7);
        Put(level, "yun_1", 3, 7);
        PlayMatch(level);
        Settle();
        // The double ice loses one layer and gets jam on top. The cloud at x = 3 is only beside
        // the match, so it breaks but gets no jam.
        Assert.Equal(["ice 1 jam 1", "jam 1", "jam 1", ""], Enumerable.Range(0, 4).Select(x => Obstacles(x, 7)));
    }

    [Fact]
    public void A_cloud_lets_a_fish_go_and_the_turn_waits_for_it()
    {
        var level = Ready();
        Put(level, "yun_2", 3, 7);
        Put(level, "biscuits_1", 3, 8);
        PlayMatch(level);
        Settle();
        Assert.Equal("yun 1", Obstacles(3, 7));
        // The fish has broken the only other obstacle with the fruit above it.
        Assert.Equal("", Obstacles(3, 8));
        Assert.Null(Board.m_grids[3, 8].middlePiece);
    }

    [Fact]
    public void After_a_shuffle_every_lock_still_fits_its_fruit()
    {
        var level = Draw([.. Enumerable.Repeat("ooooooooo", 9)]);
        for (int x = 0; x < 9; x++) Put(level, "lock", x, 7);
        Start(level);
        Settle();
        MoveHelper.refreshAllPiece();
        Settle();
        var locked = Board.Columns().Where(grid => grid.topPiece is ClientCore.Lock).ToList();
        // Assert.All passes on an empty list, so without this line a shuffle that lost every lock
        // would go unnoticed.
        Assert.NotEmpty(locked);
        Assert.All(locked, grid => Assert.Equal(grid.middlePiece!.m_type, grid.topPiece!.m_type));
    }
}
