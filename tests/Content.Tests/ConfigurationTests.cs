/*
 * Builds small settings files in a temporary folder and compares the faults that the workshop
 * reports, word for word. Each case gets a new instance of the class, hence a folder of its own,
 * which Dispose deletes. Both tests write the source first, then run Configuration and read
 * Faults.
 */
using ContentBuilder;

namespace ContentTests;

public sealed class ConfigurationTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("configuration").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("Game.conf", "# first\nIsNetEnable=yes\n", "2: IsNetEnable cannot be \"yes\"")]
    [InlineData("Game.conf", "IsNetEnabled=true\n", "1: there is no setting IsNetEnabled")]
    [InlineData("Game.conf", "IsNetEnable=true\n\n # off\nIsNetEnable=false\n", "4: this setting already stands above, and only that line counts")]
    [InlineData("Game.conf", "IsNetEnable true\n", "1: a setting is written key=value")]
    [InlineData("HotConfig", "ChannelID=2\n", "1: there is no setting ChannelID")]
    [InlineData("Channel", "ChannelID=2\n", null)]
    [InlineData("HotConfig", "ChristmasOverTime=0106\nChristmasOpenTime=1220\n", "1: ChristmasOverTime comes before ChristmasOpenTime")]
    [InlineData("HotConfig", "SevenDayOpenTime=20200101\nSevenDayOverTime=20200101\n", null)]
    [InlineData("HotConfig", "SevenDayOpenTime=2020-01-01\n", "1: SevenDayOpenTime cannot be \"2020-01-01\"")]
    [InlineData("HotConfig", "RouletteFeastOpenTime=0229\n", "1: RouletteFeastOpenTime cannot be \"0229\"")]
    public void A_setting_that_the_game_would_not_take_is_found_when_it_is_built(string file, string text, string? fault)
    {
        Directory.CreateDirectory(Path.Combine(_folder, "config"));
        File.WriteAllText(Path.Combine(_folder, "config", file), text);
        Workshop workshop = new(_folder, Path.Combine(_folder, "data"));
        workshop.Run(new Configuration());
        // The whole list is compared, so a second fault for the same mistake would fail too.
        Assert.Equal(fault == null ? [] : [$"config/{file}:{fault}"], workshop.Faults);
    }

    [Fact]
    public void A_letter_whose_picture_is_missing_is_found_before_its_month_comes()
    {
        // Nothing else is in the folder, so the picture named on the letter's second line cannot
        // be found.
        string letter = Path.Combine(_folder, "settings", "news", "12.txt");
        Directory.CreateDirectory(Path.GetDirectoryName(letter)!);
        File.WriteAllText(letter, "Snow!\n<quad name=no_such_fair width=480 height=300 />\n");
        Workshop workshop = new(_folder, Path.Combine(_folder, "data"));
        workshop.Run(new Configuration());
        Assert.Equal(["settings/news/12.txt:2: there is no picture no_such_fair"], workshop.Faults);
    }
}
