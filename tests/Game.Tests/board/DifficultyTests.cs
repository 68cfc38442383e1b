/*
 * Checks that a run of lost tries shifts the list from which falling fruits are drawn towards the
 * wanted colour, and that without losses the list stays as it was.
 */
namespace GameTests;

public sealed class DifficultyTests : BoardTest
{
    /// <summary>What may fall in: how often each colour stands in the list from which it is drawn.</summary>
    private static Dictionary<string, int> Falls() =>
        Board.pieceControl.m_colorsFull.CountBy(colour => colour).ToDictionary();

    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    public void Who_loses_again_and_again_gets_more_of_what_is_wanted_and_nobody_else(int lost)
    {
        // Set before the start, so that the level begins with the losses on record.
        GameRecord.User.continuousFirstFailCount = lost;
        var level = Draw([.. Enumerable.Repeat("ooooooooo", 9)]);
        level.target_common = [new(0, 1, 300)];
        Start(level);
        var own = Falls();
        Settle();
        for (int turn = 0; turn < 2; turn++)
        {
            var group = MoveHelper.getGrpahs()[0].getGraph();
            Swap(group[^1].x, group[^1].y, group[0].x - group[^1].x, group[0].y - group[^1].y);
            Settle();
            var now = Falls();
            if (lost == 0)
            {
                Assert.Equal(own, now);
                continue;
            }
            // With 20 entries for blue it must be 30 after either turn, not 45 after the second.
            Assert.Equal(own["blue"] * 3 / 2, now["blue"]);
            Assert.Single(now, entry => entry.Value == own[entry.Key] / 2);
        }
    }
}
