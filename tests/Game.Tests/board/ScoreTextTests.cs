namespace GameTests;

public class ScoreTextTests : BoardTest
{
    [Fact]
    public void Numbers_keep_clear_of_each_other_and_of_the_edges()
    {
        Start(Draw("ooooooooo"));
        for (int i = 0; i < 6; i++) ScoreText.Show(3000, 1, Common.getPiecePosition(8, 4));
        ScoreText.Show(5000, 3, Common.getPiecePosition(0, 4));
        var places = BoardScene.Pieces!.Children.Where(node => node.Name.StartsWith("Text_Score") && node.Active)
            .Select(node => node.Position).ToList();
        Assert.Equal(4, places.Count);
        Assert.All(places, place => Assert.InRange(place.X, -2.7f, 2.7f));
        Assert.Equal(4, places.Select(place => MathF.Round(place.Y + 10 * place.X, 1)).Distinct().Count());
    }
}
