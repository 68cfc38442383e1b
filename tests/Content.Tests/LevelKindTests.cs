using ClientCore;
using ContentBuilder;
using ContentBuilder.Tables;

namespace Content.Tests;

public sealed class LevelKindTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("levels").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>Level 7 stands on the road, 20001 on that of the duels, level 300 nowhere.</summary>
    [Theory]
    [InlineData("7", "", "", null, true)]
    [InlineData("7", "5, \"count\": 35", "5, \"count\": 0", "7: target_common.count: how many are wanted?", false)]
    [InlineData("20001", "5, \"count\": 35", "5, \"count\": 0", "7: target_common.count: how many are wanted?", false)]
    [InlineData("300", "\"count\": 35", "\"count\": 0", null, false)]
    [InlineData("300", "\"step\": 19", "\"step\": -7", "3: step: takes a whole number from 0 to 999", false)]
    [InlineData("300", "\"step\": 19", "\"step\": 0", null, true)]
    [InlineData("300", "\"postion\": [8, 8]", "\"postion\": [0, 0]", null, false)]
    [InlineData("7", "\"postion\": [8, 8]", "\"postion\": [0, 0]", "40: portType: no cell is at [0, 0]", false)]
    // Jam in the place of fruit: the board would never come to rest.
    [InlineData("7", "{\"col\": [-10, -10, -10", "{\"col\": [-10, 331, -10",
        "18: piece: 331 at 1,8 stands in the wrong layer", false)]
    public void Only_a_level_that_players_would_miss_or_a_mistyped_number_stops_the_build(string name, string text, string other,
        string? fault, bool isInGame)
    {
        string level = File.ReadAllText(Path.Combine(Repository.Content, "levels", "21.json")), file = $"levels/{name}.json";
        Directory.CreateDirectory(Path.Combine(_folder, "levels"));
        if (text != "") Assert.Contains(text, level);
        File.WriteAllText(Path.Combine(_folder, file), text == "" ? level : level.Replace(text, other));

        Workshop workshop = new(_folder, Path.Combine(_folder, "data"));
        TableKind tables = new();
        foreach (ITable table in (ITable[])[TableDB.Singleton.LevelBtnTable, TableDB.Singleton.BattleBtnTable,
            TableDB.Singleton.ObstacleTable])
            tables.Tables[table.Name] = new(workshop, Path.Combine(Repository.Content, "tables", table.Name), table.RowType);
        workshop.Run(new LevelKind(tables));
        Assert.Equal(fault == null ? [] : [$"{file}:{fault}"], workshop.Faults);
        Assert.Equal(isInGame, File.Exists(Path.Combine(_folder, "data", "Levels", $"{name}.txt")));
    }
}
