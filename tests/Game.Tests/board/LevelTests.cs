/*
 * Tests how a level's data turns into goals and into the pictures shown for them, and what happens
 * when the data is broken. Most tests change a drawn EditorModelLevel, pass it through JSON with
 * Load and read the result from Level or LevelGoals. The last one saves levels by name, so that
 * Level has to find them itself.
 */
namespace GameTests;

public sealed class LevelTests : BoardTest
{
    /// <summary>
    /// Goes through JSON so that the fields are read as from a level file; each call builds a new
    /// Level, so later changes to the model need a new Load.
    /// </summary>
    private static Level Load(EditorModelLevel level) =>
        new("7", System.Text.Json.JsonSerializer.Serialize(level, LevelJson.Default.EditorModelLevel));

    [Fact]
    public void The_file_says_what_a_level_asks_for()
    {
        var level = Draw("ooo", "ooo");
        Assert.Equal((TARGET_TYPE.COMMON, 1), (Load(level).m_TargetType, Load(level).getTargetCount()));

        // The same model is used throughout and older goals stay in it, so the later steps also
        // show which kind wins: collecting over common goals, and weekly over collecting. Here a
        // wish for 2 becomes a count of 4.
        level.target_common = [new(0, 161, 2)];
        Assert.Equal((TARGET_TYPE.STREAM, 4), (Load(level).m_TargetType, Load(level).targets[0].count));

        level.target_common = [new(0, 181, 5)];
        Assert.Equal((TARGET_TYPE.COOKY, 5), (Load(level).m_TargetType, Load(level).getTargetCount()));

        level.target_collect = [new() { combineMode = 1 }, new() { combineMode = 1 }];
        // An acorn whose ground was taken away is none.
        level.piece[EditorModelLevel.Middle].row[0].col[0] = 201;
        // Two rows are drawn, 8 and 7, so row 0 has no cell and the 201 placed there does not
        // raise the count above 2.
        Assert.Equal((TARGET_TYPE.COLLECT, 2), (Load(level).m_TargetType, Load(level).getTargetCount()));

        level.weekly_next = 12;
        level.hidden = [new() { count = 1, list = [new()] }];
        Assert.Equal((TARGET_TYPE.WEEKLY, 2), (Load(level).m_TargetType, Load(level).targets.Count));
    }

    /// <summary>The animals on the panel know each kind by its first piece.</summary>
    [Theory]
    [InlineData("cupcake_3", TARGET_TYPE.COMMON, "cupcake_1")]
    [InlineData("red_striped_v", TARGET_TYPE.COMMON, "red")]
    [InlineData("biscuits_2", TARGET_TYPE.COOKY, "biscuits_1")]
    [InlineData("yun_1", TARGET_TYPE.COMMON, "yun_1")]
    public void A_goal_asks_for_a_kind_however_strong_the_piece_is_that_was_chosen(string chosen, TARGET_TYPE type, string first)
    {
        var level = Draw("ooo", "ooo");
        level.target_common = [new(0, PieceOf(chosen), 5)];
        Assert.Equal((type, PieceOf(first)), (Load(level).m_TargetType, Load(level).targets[0].piece));
    }

    [Theory]
    [InlineData("cupcake_1", "cupcake_3", "cupcake_3", "cupcake_1", "cupcake_3")]
    [InlineData("cupcake_1", "biscuits_3", "biscuits_3", "biscuits_3", "cupcake_1")]
    [InlineData("red", "red_striped_v", "red_striped_v", "blue", "red")]
    public void A_wish_looks_like_most_of_what_stands_on_the_board(string wanted, string one, string two, string three, string look)
    {
        // Only pieces of the wanted kind have a say: two cupcake_3 outvote one cupcake_1, while
        // three biscuits leave the wish as it was. Specials do not change the look of a plain
        // colour either.
        var level = Draw("ooo", "ooo");
        level.target_common = [new(0, PieceOf(wanted), 2)];
        foreach (var (x, name) in new[] { one, two, three }.Index())
            level.piece[EditorModelLevel.Middle].row[8].col[x] = PieceOf(name);
        Assert.Equal(PieceOf(look), LevelGoals.Of(Load(level)).Wishes[0].Look);
    }

    [Theory]
    [InlineData("18", "wifi_1", "wifi_2")]
    [InlineData("18", "red", "red")]
    [InlineData("9", "wifi_1", "wifi_1")]
    public void A_wish_looks_like_what_the_hungry_animal_throws(string boss, string wanted, string look)
    {
        var level = Draw("ooo", "ooo");
        level.leveltype = "boss";
        level.target_boss = new() { boss = boss, hp = 900, target = [new(0, PieceOf(wanted), 1)] };
        Assert.Equal(PieceOf(look), LevelGoals.Of(Load(level)).Wishes[0].Look);
    }

    /// <summary>
    /// Obstacles are looked up first, then fruits and specials; a name found in neither table
    /// throws.
    /// </summary>
    private static int PieceOf(string name) =>
        TableDB.Singleton.ObstacleTable.Rows.FirstOrDefault(row => row.m_ObstaclePath == name)?.m_ID
            ?? TableDB.Singleton.PieceTable.Rows.First(row => row.m_PiecePrefab == name).m_ID;

    [Fact]
    public void A_broken_level_says_what_is_wrong_and_the_test_level_plays()
    {
        var level = Draw("ooo", "ooo");
        // Saved while the port is still in place. The same model then gets a port at [0, 0], where
        // no cell is drawn, and is saved as level 3.
        Save("level_temp", level);
        level.portType[0].postion = [0, 0];
        Save("3", level);
        Assert.Equal(6, new Level("3").getGridCount());
        Assert.Contains("Level 3: portType: no cell is at [0, 0]", ReadLog(LogLevel.Error));
    }
}
