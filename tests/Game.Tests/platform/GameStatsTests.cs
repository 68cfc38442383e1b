/*
 * Checks the statistics by reading back the log they write: an event leaves one line for "usage"
 * and one for "platform", with fields parted by tabs. Events returns these lines in the order
 * written, or nothing while the file does not exist.
 */
namespace GameTests;

public class GameStatsTests : GameTest
{
    private static string[] Events()
    {
        string file = Path.Combine(Files.Persistent, "statistics", "events.log");
        // The first 20 characters of a line are cut off before comparing, so a shorter line would
        // throw.
        return File.Exists(file) ? [.. File.ReadAllLines(file).Select(line => line[20..])] : [];
    }

    [Fact]
    public void Custom_events_reach_both_counts_with_their_prefix()
    {
        // The tab inside the value must become a space, or it would read as a further field.
        GameStats.onCustomEvent("addItem", new() { ["id"] = 6, ["source"] = "a\tb" }, true);
        GameStats.onCustomEvent("SkipTutorial3", null, true);
        Assert.Equal(["usage\tEvent\t2-addItem\tid=6 source=a b", "platform\tOnEvent\t2-addItem\tid=6 source=a b",
            "usage\tEvent\t2-SkipTutorial3\thold=0", "platform\tOnEvent\t2-SkipTutorial3\thold=0"], Events());
    }

    [Fact]
    public void A_lost_level_names_its_reasons_and_counts_its_items()
    {
        GameStats.levelfinish("12", false, 900, ["cat", "dog"]);
        Assert.Equal(["usage\tMissionFailed\t12\tcat,dog,", "platform\tOnMissionCompleted\t12\t2\tcat,dog,"], Events());

        for (int i = 0; i < 3; i++) GameStats.addInGameStatDicForItem(6);
        GameStats.setInGameStatDicByKV("step", "4");
        // The first value under a key stays: "4" is not replaced by "5", whereas the item count
        // adds up.
        GameStats.setInGameStatDicByKV("step", "5");
        Assert.Equal((3, "4"), (GameStats.ingameStatDic["item6"], GameStats.ingameStatDic["step"]));
        GameStats.initInGameStatDic();
        Assert.Empty(GameStats.ingameStatDic);
    }

    [Fact]
    public void Statistics_that_cannot_be_written_do_not_disturb_the_game()
    {
        Directory.CreateDirectory(Files.Persistent);
        // A plain file takes the place of the folder, so the log cannot be created. The test
        // passes if nothing is thrown.
        File.WriteAllText(Path.Combine(Files.Persistent, "statistics"), "in the way");
        GameStats.pageShow(GameStatsPage.Shop_Item);
    }
}
