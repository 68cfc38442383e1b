namespace GameTests;

public sealed class JumpingTests : ObstacleTest
{
    [Fact]
    public void A_frog_jumps_onto_a_fruit_after_each_turn_and_the_big_one_takes_two_hits()
    {
        var level = Ready("rgry", "gryg");
        // Only the cell to its left takes the frog.
        Put(level, "coom_2", 3, 5);
        Put(level, "lock", 3, 6);
        PlayMatch(level);
        var frog = Board.m_grids[3, 5].topPiece!;
        Settle();
        Assert.Same(frog, Board.m_grids[2, 5].topPiece);
        Assert.Null(Board.m_grids[3, 5].topPiece);

        frog.onNormalAffect();
        Assert.Same(frog, Board.m_grids[2, 5].topPiece);
        frog.onNormalAffect();
        Assert.Null(Board.m_grids[2, 5].topPiece);
        Assert.Equal(0, frog.hp);
    }

    [Fact]
    public void A_ripe_bush_dyes_three_fruits_and_begins_anew()
    {
        var level = Ready("rgry", "gryg");
        Put(level, "tree_blue_3", 3, 7);
        Put(level, "ice_1", 0, 5);
        Start(level);
        Settle();
        var bush = Board.m_grids[3, 7].middlePiece!;
        bush.hp = 1;
        var onIce = Board.m_grids[0, 5].middlePiece!;
        Swap(1, 8, 0, -1);
        Settle();
        Assert.Equal(3, bush.hp);
        Assert.Equal(3, Picture().Count(letter => letter == 'b'));
        Assert.NotEqual("blue", onIce.pieceColor);
    }
}
