/*
 * Tests a frog obstacle that jumps between cells and a bush that colours fruits, on the small
 * board from ObstacleTest. Each test puts obstacles into a level before starting it, lets the
 * board settle, then acts through a swap or by calling the piece itself. Row 8 is the top one, so
 * the four rows drawn here end at row 5.
 */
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
        // The drawn rows hold only g, p, r and y and nothing falls in, so each b comes from the
        // bush.
        Assert.Equal(3, Picture().Count(letter => letter == 'b'));
        Assert.NotEqual("blue", onIce.pieceColor);
    }

    [Fact]
    public void A_frog_jumps_on_after_its_first_jump()
    {
        var level = Ready("rgry", "gryg");
        Put(level, "coom_2", 1, 5);
        Start(level);
        Settle();
        var frog = (Coom)Board.m_grids[1, 5].topPiece!;
        for (int i = 0; i < 3; i++)
        {
            var (x, y) = (frog.x, frog.y);
            frog.jump();
            // Compared before any tick, since jump() changes the frog's cell at once; the 60 ticks
            // let the movement play out before the next jump.
            Assert.NotEqual((x, y), (frog.x, frog.y));
            for (int ticks = 0; ticks < 60; ticks++) Tick();
        }
    }

    [Fact]
    public void A_frog_does_not_jump_onto_a_fruit_that_vanishes()
    {
        var level = Ready("rgry", "gryg");
        // Only the cell to its left takes the frog.
        Put(level, "coom_2", 3, 5);
        Put(level, "lock", 3, 6);
        Start(level);
        Settle();
        var frog = (Coom)Board.m_grids[3, 5].topPiece!;
        // No tick follows, so the one cell the frog could take still holds a fruit that is already
        // going.
        Board.m_grids[2, 5].middlePiece!.onCrush("Special");
        frog.jump();
        Assert.Same(frog, Board.m_grids[3, 5].topPiece);
    }
}
