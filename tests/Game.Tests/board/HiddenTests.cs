/*
 * Checks the lollies hidden under the cells: where they are laid, how large they are drawn and
 * when they come out. The level's hidden list names the possible places by their first and last
 * cell, and the hidden manager lays the lollies when the level starts. A lolly is released once no
 * ice is left over its cells, which the first test reaches in two stages.
 */
namespace GameTests;

public sealed class HiddenTests : ObstacleTest
{
    private static EditorModelLevel WithLolly(int fromX, int fromY, int toX, int toY)
    {
        var level = Ready("rgry", "gryg");
        level.hidden = [new() { type = 1, count = 1, list = [new() { from = new(fromX, fromY), to = new(toX, toY) }] }];
        return level;
    }

    [Fact]
    public void A_lolly_comes_out_with_the_last_ice_above_it()
    {
        var level = WithLolly(2, 7, 3, 7);
        Put(level, "ice_1", 2, 7);
        Put(level, "ice_1", 3, 7);
        PlayMatch(level);
        Settle();
        // The match covers x = 0 to 2, so it breaks the ice at (2, 7) but not at (3, 7). Half
        // uncovered, the lolly must still be there.
        var lolly = Assert.Single(Board.hiddenManager.getCurrentHiddens());

        int score = Board.targetManager.getScore();
        Board.m_grids[3, 7].middlePiece!.onCrush("Special");
        // Called by hand because no tick runs between the crush and the checks.
        Board.hiddenManager.crushHiddens();
        Assert.Empty(Board.hiddenManager.getCurrentHiddens());
        Assert.True(lolly.isCrushing);
        Assert.True(Board.targetManager.getScore() >= score + Constants.score_bear_per_piece);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    [InlineData(3, 3)]
    public void Each_place_hides_one_lolly_and_a_single_one_takes_the_first(int count, int found)
    {
        var level = Ready("rgry", "gryg");
        level.hidden =
            [new() { type = 1, count = count,
                list = [.. new[] { 2, 0, 1 }.Select(x => new EditorModelHiddenItem { from = new(x, 5), to = new(x, 6) })] }];
        Start(level);
        var lollies = Board.hiddenManager.getCurrentHiddens();
        Assert.Equal(found, lollies.Select(lolly => lolly.x).Distinct().Count());
        if (count == 1) Assert.Equal(2, lollies[0].x);
    }

    /// <summary>
    /// The long side is divided by 3 and the short one by 3, 1 or 2, depending on the type. A lolly
    /// of 4 by 6 gives 6 / 3 = 2 and 4 / 2 = 2, and is turned by 90 degrees because it is higher
    /// than wide.
    /// </summary>
    [Theory]
    [InlineData(1, 1, BEAR_TYPE.BEAR1, 0.333f, 0.333f, 0)]
    [InlineData(3, 3, BEAR_TYPE.BEAR1, 1, 1, 0)]
    [InlineData(2, 1, BEAR_TYPE.BEAR2, 0.667f, 1, 0)]
    [InlineData(1, 2, BEAR_TYPE.BEAR2, 0.667f, 1, 90)]
    [InlineData(3, 2, BEAR_TYPE.BEAR3, 1, 1, 0)]
    [InlineData(2, 3, BEAR_TYPE.BEAR3, 1, 1, 90)]
    [InlineData(4, 6, BEAR_TYPE.BEAR3, 2, 2, 90)]
    public void The_picture_of_a_lolly_covers_its_cells(int width, int height, BEAR_TYPE type, float x, float y, float angle)
    {
        Start(Ready());
        Bear lolly = new(new(1, 1), new(width, height));
        Assert.Equal(type, lolly.m_BearType);
        Assert.Equal((x, y, angle),
            (MathF.Round(lolly.m_piece!.Scale.X, 3), MathF.Round(lolly.m_piece.Scale.Y, 3), lolly.m_piece.Angle));
    }
}
