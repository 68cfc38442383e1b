/*
 * Gives one drawn level each target type but BOSS in turn and checks that the summary made from it
 * has a title and a picture of its own.
 */
using System.Text.Json;

namespace GameTests;

public class TargetSummaryTests : BoardTest
{
    [Fact]
    public void Every_kind_of_level_says_what_it_asks_for()
    {
        Files.Shipped = Built;
        string text = JsonSerializer.Serialize(Draw("ooooooooo", "ooooooooo"), LevelJson.Default.EditorModelLevel);
        Level level = new("901", text);
        HashSet<string> titles = [], pictures = [];
        foreach (TARGET_TYPE type in Enum.GetValues<TARGET_TYPE>().Where(type => type != TARGET_TYPE.BOSS))
        {
            level.m_TargetType = type;
            TargetSummary summary = TargetSummary.Of(level, 0);
            // Add returns false for a repeat, so the message names the later type.
            Assert.True(titles.Add(summary.Title) && pictures.Add(summary.Picture), $"{type} is like another");
            Assert.DoesNotContain("%", summary.Title);
        }
        Assert.DoesNotContain("", titles);
    }
}
