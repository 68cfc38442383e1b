/*
 * Tests what a single match does to each obstacle, both inside the match and beside it. Each case
 * puts one obstacle into row 7, plays the swap from ObstacleTest, and compares the cell's
 * obstacles and hit points before and after.
 */
namespace GameTests;

public sealed class ObstacleTests : ObstacleTest
{
    // Column 0 lies in the match, column 3 beside it.
    [Theory]
    [InlineData("ice_1", 0, "")]
    [InlineData("ice_3", 0, "ice 2")]
    [InlineData("ice_1", 3, "ice 1")]
    [InlineData("biscuits_1", 0, "")]
    [InlineData("biscuits_2", 0, "biscuits 1")]
    [InlineData("jam", 0, "")]
    [InlineData("lock", 0, "")]
    [InlineData("lock", 3, "lock 1")]
    [InlineData("shield", 3, "")]
    [InlineData("chess", 3, "chess 1")]
    [InlineData("yun_1", 3, "")]
    [InlineData("yun_3", 3, "yun 2")]
    [InlineData("cake_1", 3, "")]
    [InlineData("cake_3", 3, "cake 2")]
    [InlineData("cupcake_1", 3, "")]
    [InlineData("cupcake_6", 3, "cupcake 5")]
    [InlineData("blackchoc", 3, "")]
    [InlineData("whitechoc_2", 3, "whitechoc 1")]
    [InlineData("wifi_1", 3, "")]
    [InlineData("wifi_3", 3, "wifi 2")]
    [InlineData("strawberry_2", 3, "strawberry 1")]
    [InlineData("strawberry_1", 3, "strawberry 3")]
    public void A_match_breaks_what_it_reaches(string obstacle, int x, string left)
    {
        var level = Ready();
        Put(level, obstacle, x, 7);
        Start(level);
        Settle();
        // Makes sure that the obstacle really stood there, as an empty result later would
        // otherwise prove nothing.
        Assert.Equal(Standing(obstacle), Obstacles(x, 7));
        Swap(1, 8, 0, -1);
        Settle();
        // Fruits that have fallen into the cell are not listed, so an empty text means that no
        // obstacle is left. The last hit on strawberry_1 sets it back to 3.
        Assert.Equal(left, Obstacles(x, 7));
    }

    // What the table says of it: its name, and how many hits it takes.
    private static string Standing(string obstacle)
    {
        var row = RowOf(obstacle);
        return $"{row.m_ObstacleName} {row.m_ObstacleHP}";
    }
}
