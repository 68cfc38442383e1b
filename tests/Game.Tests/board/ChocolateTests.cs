namespace GameTests;

public sealed class ChocolateTests : ObstacleTest
{
    // One piece stands beside the match, the other far from it, with a thin and a thick look.
    [Theory]
    [InlineData("blackchoc", false, "1 1")]
    [InlineData("blackchoc", true, "1")]
    [InlineData("whitechoc_1", false, "1 2")]
    [InlineData("whitechoc_1", true, "1")]
    public void Chocolate_grows_after_a_turn_that_left_it_alone(string name, bool hit, string layers)
    {
        var level = Ready("rgry", "gryg");
        Put(level, name, 3, 5);
        if (hit) Put(level, name, 3, 7);
        PlayMatch(level);
        Settle();
        var found = Board.Columns().Select(grid => grid.middlePiece).Where(piece => piece is Blackchoc or Whitechoc);
        Assert.Equal(layers, string.Join(' ', found.Select(piece => piece!.hp).Order()));
    }

    [Fact]
    public void Chocolate_takes_a_special_only_where_there_is_no_fruit()
    {
        for (int seed = 1; seed <= 8; seed++)
        {
            var level = Ready("rgry", "gryg");
            Put(level, "blackchoc", 3, 5);
            Start(level, seed);
            Settle();
            Board.m_grids[3, 6].middlePiece!.ToSpecial("yellow_striped_h");
            Swap(1, 8, 0, -1);
            Settle();
            Assert.IsType<Blackchoc>(Board.m_grids[2, 5].middlePiece);
        }
    }
}
