/*
 * Shows scores on a started board and reads the active Text_Score nodes under BoardScene.Pieces to
 * see where they were put.
 */
using System.Numerics;

namespace GameTests;

public class ScoreTextTests : BoardTest
{
    [Fact]
    public void Numbers_keep_clear_of_each_other_and_of_the_edges()
    {
        Start(Draw("ooooooooo"));
        // Seven calls in all, six of them at one cell, may leave only four active texts.
        for (int i = 0; i < 6; i++) ScoreText.Show(3000, 1, Common.getPiecePosition(8, 4));
        ScoreText.Show(5000, 3, Common.getPiecePosition(0, 4));
        var places = BoardScene.Pieces!.Children.Where(node => node.Name.StartsWith("Text_Score") && node.Active)
            .Select(node => node.Position).ToList();
        Assert.Equal(4, places.Count);
        Assert.All(places, place => Assert.InRange(place.X, -2.7f, 2.7f));
        // X counts tenfold so that both coordinates go into one number: two texts at the same
        // height still differ if X does.
        Assert.Equal(4, places.Select(place => MathF.Round(place.Y + 10 * place.X, 1)).Distinct().Count());
    }

    [Fact]
    public void A_score_leaves_room_for_the_points_that_rise_there_already()
    {
        Start(Draw("ooooooooo"));
        var cell = Common.getPiecePosition(4, 4);
        ScoreText.Rise(new("points"), cell, new(1.2f, 0.5f));
        // Asked for 0.3 above the cell, the score must end more than 0.4 above it, pushed up by
        // the points.
        ScoreText.Show(20, 1, cell + new Vector3(0, 0.3f, 0));
        var score = BoardScene.Pieces!.Children.Single(node => node.Name.StartsWith("Text_Score") && node.Active);
        Assert.True(score.Position.Y > cell.Y + 0.4f);
    }
}
