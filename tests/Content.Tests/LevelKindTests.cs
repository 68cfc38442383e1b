/*
 * Takes shipped levels, replaces a piece of their text, builds them in a temporary folder and
 * checks what the build says and whether the level reaches the game. Shipped reads a level, Put
 * stores it under a number that the test chooses, and Build runs the level kind with the
 * repository's tables. The number matters: one and the same text can be refused on the road and
 * pass as a draft elsewhere. The theories first assert that the text to be replaced is there,
 * because Replace changes nothing, and says nothing, when it is not.
 */
using System.Text.RegularExpressions;
using ClientCore;
using ContentBuilder;
using ContentBuilder.Tables;

namespace ContentTests;

/// <summary>
/// Build uses TableDB.Singleton, which the whole process shares. xUnit never runs the tests of one
/// collection side by side.
/// </summary>
[Collection("Tables")]
public sealed class LevelKindTests : IDisposable
{
    private const string NoAcorns = "target_collect: the first acorn has to lie on the board, or to come in without another; "
        + "a tap gives only what its own list holds";

    private const string NoGoal = "target_common: nothing counts for this: chance chooses its colour, or no hit takes it away";

    private readonly string _folder = Directory.CreateTempSubdirectory("levels").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>On New Year's Eve 13001 leads to 13011 or 13012, and these to 13021 or 13022, where this one ends.</summary>
    [Theory]
    [InlineData("13012", "1000, 2000, 3000, 0", "1000, 2000", "4: star: three scores are needed")]
    [InlineData("13012", "\"weekly_next\": 13022", "\"weekly_next\": 13023", "weekly_next: there is no level 13023")]
    [InlineData("13001", "\"weekly_next\": 13012", "\"weekly_next\": 10992", "weekly_next: there is no level 10992")]
    [InlineData("13001", "\"weekly_next\": 13012", "\"weekly_next\": 13012", null)]
    public void No_race_leads_to_a_map_that_is_not_there(string name, string text, string other, string? fault)
    {
        // All five maps are laid down each time, so that a fault comes from the one change and not
        // from a map that is missing.
        foreach (string map in (string[])["13001", "13011", "13012", "13021", "13022"])
        {
            // The folder holds no 13032, so a race that led on to it would be faulty by itself; -1
            // ends it here.
            string level = Shipped(map).Replace("\"weekly_next\": 13032", "\"weekly_next\": -1");
            if (map == name) Assert.Contains(text, level);
            // Only the named map is changed. In the last case text and replacement are the same,
            // which shows that the five maps as they stand are without a fault.
            Put(map, map == name ? level.Replace(text, other) : level);
        }
        Workshop workshop = Build();
        // Where a fault is expected, others may be told beside it, and only its file and its end
        // are compared. So a case may leave out the line, as those of weekly_next do.
        if (fault == null) Assert.Empty(workshop.Faults);
        else Assert.Contains(workshop.Faults, told => told.StartsWith($"levels/{name}.json:") && told.EndsWith(fault));
    }

    [Fact]
    public void A_race_that_nobody_can_enter_yet_may_be_a_draft()
    {
        // Leads to 15012, which lacks its third score. The same change in 13012 is a fault in the
        // theory above; here the race is not open, and it must not stop the build.
        Put("15001", Shipped("13001").Replace("\"weekly_next\": 13012", "\"weekly_next\": 15012"));
        Put("15011", Shipped("13051"));
        Put("15012", Shipped("13052").Replace("1000, 2000, 3000, 0", "1000, 2000"));
        Assert.Empty(Build().Faults);
        // The unfinished map is left out of the game without a word.
        Assert.False(File.Exists(Path.Combine(_folder, "data", "Levels", "15012.txt")));
    }

    [Theory]
    [InlineData("26", "{\"type\": 1, \"count\"", "{\"count\"", "hidden: nothing is buried as type 0")]
    [InlineData("21", "\"common\"", "\"comon\"", "leveltype: there is no \"comon\"")]
    [InlineData("64", "201", "-10", NoAcorns)]
    [InlineData("64", "\"type\": 1, \"pieces\": []", "\"type\": 3, \"pieces\": [{\"piece\": -10, \"count\": 1}]", NoAcorns)]
    [InlineData("11001", "291", "0", "weekly_type: the reindeer of a winter race has no road")]
    [InlineData("16", "1, \"count\": 3}, {\"piece\": 6, \"count\": 3}, {\"piece\": 3,", "4,",
        "target_boss.target: no piece takes anything from it")]
    [InlineData("20001", "\"count\": 10", "\"count\": 11", "target_common.count: 10 cells have honey already or never take any, not 11")]
    [InlineData("20", "\"count\": 16", "\"count\": 19", "target_common.count: 16 cells have honey already or never take any, not 19")]
    [InlineData("21", "\"piece\": 5, \"count\": 35", "\"piece\": 47, \"count\": 35", NoGoal)]
    [InlineData("21", "\"piece\": 5, \"count\": 35", "\"piece\": 271, \"count\": 35", NoGoal)]
    [InlineData("21", "\"piece\": 5, \"count\": 35", "\"piece\": 321, \"count\": 35", NoGoal)]
    [InlineData("21", "{\"piece\": 5, \"count\": 4}", "{\"piece\": 4, \"count\": 4}",
        "target_common.count: 35 are wanted, and the board has 0")]
    // Biscuits below jam pots.
    [InlineData("8", "[  0, -10, -10", "[  0, 151, -10", "target_common.count: 28 are wanted, and the board has 24")]
    public void A_level_that_cannot_be_won_as_it_says_is_refused(string from, string text, string other, string fault)
    {
        string level = Shipped(from);
        Assert.Contains(text, level);
        // Whatever level the text comes from, it is built as number 7, which stands on the road;
        // as a draft it might be left out in silence.
        Put("7", level.Replace(text, other));
        // Looks at the first fault alone, as one change may bring about several. The ": " before
        // it makes sure that the message is whole and not the tail of a longer one.
        Assert.EndsWith(": " + fault, Build().Faults[0]);
    }

    [Fact]
    public void A_board_that_lacks_cells_or_layers_is_told_with_its_place()
    {
        // The ice above what is buried is looked for on the board.
        Put("7", Regex.Replace(Shipped("26"), "\"grid\": \"[01]+\"", "\"grid\": \"11\""));
        // The shortened grid has to be told first, with its line, and must not make the build fail
        // where it looks up a cell.
        Assert.Equal("levels/7.json:12: grid: has 2 characters instead of 81", Build().Faults[0]);
        Put("7", $"{{\n\"grid\": \"{new string('1', 81)}\"\n}}\n");
        Assert.Contains("levels/7.json:1: piece: three layers of 9 x 9 are needed", Build().Faults);
    }

    [Fact]
    public void A_duel_stands_on_the_road_of_the_duels()
    {
        Put("7", Shipped("20001"));
        Put("20001", Shipped("20001"));
        // The same text lies under both numbers. As this list is complete, it also says that 20001
        // is accepted.
        Assert.Equal(["levels/7.json:2: leveltype: 7 is a level of the road, and a duel gives and opens nothing there"], Build().Faults);
    }

    /// <summary>Level 7 stands on the road, 20001 on that of the duels, level 300 nowhere.</summary>
    [Theory]
    [InlineData("7", "", "", null, true)]
    [InlineData("7", "5, \"count\": 35", "5, \"count\": 0", "7: target_common.count: how many are wanted?", false)]
    [InlineData("20001", "5, \"count\": 35", "5, \"count\": 0", "7: target_common.count: how many are wanted?", false)]
    [InlineData("300", "\"count\": 35", "\"count\": 0", null, false)]
    [InlineData("300", "\"step\": 19", "\"step\": -7", "3: step: takes a whole number from 0 to 999", false)]
    [InlineData("300", "\"step\": 19", "\"step\": 0", null, true)]
    [InlineData("300", "\"postion\": [8, 8]", "\"postion\": [0, 0]", null, false)]
    [InlineData("7", "{\"postion\": [8, 8]", "{\"postion\": [0, 0], \"type\": 1}, {\"postion\": [8, 8]",
        "40: portType: no cell is at [0, 0]", false)]
    [InlineData("7", "[8, 4], \"type\": 1", "[8, 4], \"type\": 4", "36: portType: the entry at [8, 4] has no type 4", false)]
    [InlineData("300", "\"hidden\": []", "\"hidden\": null", "43: \"hidden\" holds null", false)]
    // Jam in the place of fruit: the board would never come to rest.
    [InlineData("7", "{\"col\": [-10, -10, -10", "{\"col\": [-10, 331, -10",
        "18: piece: 331 at 1,8 stands in the wrong layer", false)]
    [InlineData("7", "[8, 4], \"type\": 1", "[8, 4], \"type\": 2, \"pieces\": [{\"piece\": 141, \"count\": 1}]",
        "36: portType: 141 cannot come in at [8, 4]", false)]
    [InlineData("7", "[8, 4], \"type\": 1", "[8, 4], \"type\": 1, \"pieces\": [{\"piece\": 141, \"count\": 1}]", null, true)]
    [InlineData("7", "\"postion\": [8, 4]", "\"postion\": [7, 4]",
        "32: portType: nothing comes to 4,8 any more: it has no entry, and no ground above", false)]
    // A tank over four cells would hang in its entry.
    [InlineData("7", "\"piece\": 3, \"count\": 1", "\"piece\": 271, \"count\": 1", "11: piece_setting: 271 cannot fall", false)]
    [InlineData("7", "\"piece\": 3, \"count\": 1", "\"piece\": 141, \"count\": 0", null, true)]
    [InlineData("7", "\"piece\": 3, \"count\": 1", "\"piece\": 87, \"count\": 1",
        "10: piece_setting: paint buckets come in so often that the board hardly rests: one in fifty is enough", false)]
    // That at 2,4 still has its way.
    [InlineData("7", "[  0,   0, -10", "[  0,   0, 201",
        "18: piece: the acorn at 2,1 lies at the lower edge already, and never leaves by itself", false)]
    public void Only_a_level_that_players_would_miss_or_a_mistyped_number_stops_the_build(string name, string text, string other,
        string? fault, bool isInGame)
    {
        string level = Shipped("21");
        // An empty text stands for the level as it was shipped. It is kept from Replace, which
        // throws when it is to look for an empty string.
        if (text != "") Assert.Contains(text, level);
        Put(name, text == "" ? level : level.Replace(text, other));
        // The list has to match as a whole: one fault and no more, or none at all.
        Assert.Equal(fault == null ? [] : [$"levels/{name}.json:{fault}"], Build().Faults);
        // No fault doesn't mean that the level is in the game, so this is asked separately. As
        // level 300, a count of 0 gives no fault and no file, a step of 0 gives no fault and a
        // file, and a step of -7 is a fault even there.
        Assert.Equal(isInGame, File.Exists(Path.Combine(_folder, "data", "Levels", $"{name}.txt")));
    }

    private static string Shipped(string level) => File.ReadAllText(Path.Combine(Repository.Content, "levels", $"{level}.json"));

    /// <summary>
    /// Overwrites a level of the same number, so a test can put and build several times in its
    /// folder.
    /// </summary>
    private void Put(string name, string level)
    {
        Directory.CreateDirectory(Path.Combine(_folder, "levels"));
        File.WriteAllText(Path.Combine(_folder, "levels", $"{name}.json"), level);
    }

    /// <summary>
    /// Makes a new workshop each time, so its faults are those of this build alone.
    /// </summary>
    private Workshop Build()
    {
        Workshop workshop = new(_folder, Path.Combine(_folder, "data"));
        TableKind tables = new();
        // The temporary folder has levels but no tables. So the table kind is not run but filled
        // by hand, with those tables of the repository that are listed here.
        foreach (ITable table in (ITable[])[TableDB.Singleton.LevelBtnTable, TableDB.Singleton.BattleBtnTable,
            TableDB.Singleton.ObstacleTable, TableDB.Singleton.PieceTable, TableDB.Singleton.PetTable])
            tables.Tables[table.Name] = new(workshop, Path.Combine(Repository.Content, "tables", table.Name), table.RowType);
        workshop.Run(new LevelKind(tables));
        return workshop;
    }
}
