/*
 * Checks how settings, masked words and paths are read from files. The constructor points
 * Files.Shipped at a folder of the test, Ship writes files there, plain or enciphered, and the
 * test then has GameConfig or MaskWord read them. Both are singletons, so a test has to call
 * ReInit or Init after its files are written, or it sees what was loaded before.
 */
using System.Text;

namespace GameTests;

public class ConfigurationTests : GameTest
{
    private static GameConfig Config => GameConfig.Singleton;

    public ConfigurationTests() => Files.Shipped = Path.Combine(Folder, "data");

    /// <summary>
    /// Enciphering is optional because the readers accept both kinds under the same name.
    /// </summary>
    private static void Ship(string name, string text, bool enciphered = false)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        FileUtils.WriteAllBytes(Path.Combine(Files.Shipped, name), enciphered ? EncryptUtil.DesEncrypt(bytes)!.ToArray() : bytes);
    }

    /// <summary>
    /// The cipher fills up to whole blocks of 8 bytes and adds a full block when nothing is
    /// missing, and Base64 makes 4 letters of 3 bytes. So 7 bytes give one block and 12 letters,
    /// while 8 give two blocks and 24.
    /// </summary>
    [Theory]
    [InlineData(0, 12)]
    [InlineData(1, 12)]
    [InlineData(7, 12)]
    [InlineData(8, 24)]
    [InlineData(9, 24)]
    public void What_is_enciphered_reads_back(int length, int letters)
    {
        byte[] plain = [.. Enumerable.Range(200, length).Select(i => (byte)i)];
        byte[] text = EncryptUtil.DesEncrypt(plain)!.ToArray();
        Assert.Equal(letters, text.Length);
        // Line breaks within the text and at its end must not matter.
        Assert.Equal(plain,
            EncryptUtil.DesDecrypt(new MemoryStream([.. text[..5], (byte)'\n', .. text[5..], (byte)'\n']))!.ToArray());
    }

    [Fact]
    public void What_is_no_cipher_text_gives_nothing_and_one_line()
    {
        Assert.Null(EncryptUtil.DesDecrypt(new MemoryStream()));
        Assert.Null(EncryptUtil.DesDecrypt(new MemoryStream("AAAAAAAAAAA="u8.ToArray())));
        // Three parts mean that the words occur twice, once for each failed call.
        Assert.Equal(3, ReadLog(LogLevel.Error).Split("Decrypt Failed:").Length);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Settings_come_from_both_files_and_the_first_line_counts(bool enciphered)
    {
        // Begins with a byte order mark, which must not become part of the key.
        Ship("Config/Channel", "\uFEFFChannelID=900\r\n");
        // The lines try one rule each: a comment after blanks, blanks around the equals sign, a
        // value that contains one, a tab within a key, a key given twice, and an empty value.
        Ship("Config/Game.conf", """
            ChannelID=500
              # IsNetEnable=false
            IsNetEnable= TRUE
            isshopgiftopen=true
            CDNServerBaseURL = a=b
            Logic	ServerURL=pip
            LogicServerPort=1
            LogicServerPort=2
            SaveRecordTime=
            BossShareUrl=%1
            SevenDayOpenTime=20200101
            """, enciphered);
        Config.ReInit();
        // The channel file goes first, so the 500 of the other file comes too late.
        Assert.Equal(900, Config.ChannelID);
        Assert.True(Config.IsNetEnable);
        // The key is written in small letters and is not recognised, whereas the value TRUE above
        // may be in capitals.
        Assert.False(Config.IsShopGiftOpen);
        Assert.Equal("a=b", Config.CDNServerBaseURL);
        Assert.Equal("pip", Config.LogicServerURL);
        Assert.Equal(1, Config.LogicServerPort);
        // An empty number is read as -1; it is not treated as an error.
        Assert.Equal(-1, Config.SaveRecordTime);
        Assert.Equal("%1", Config.BossShareURL);
        // The line for this setting has no effect, and the built-in value stays.
        Assert.Equal("20170220", Config.SevenDayOpenTime);
    }

    [Fact]
    public void A_value_that_is_not_valid_keeps_the_old_one_and_the_log_names_its_place()
    {
        // Empty but present, since the configuration is not read unless both files exist.
        Ship("Config/Channel", "");
        Ship("Config/Game.conf", "IsNetEnable=yes\nSaveRecordTime=soon\nLogicServerPort=x\nShareAwardID=7\n");
        Config.ReInit();
        Assert.False(Config.IsNetEnable);
        Assert.Equal(long.MaxValue, Config.SaveRecordTime);
        Assert.Equal(10000, Config.LogicServerPort);
        // A bad line does not stop the reading of those after it.
        Assert.Equal(7, Config.ShareAwardID);
        string log = ReadLog(LogLevel.Error);
        Assert.Contains("Game.conf:1: IsNetEnable", log);
        Assert.Contains("Game.conf:2: SaveRecordTime", log);
        Assert.Contains("Game.conf:3: LogicServerPort", log);
    }

    [Fact]
    public void A_setting_that_no_file_names_any_more_has_its_default_back()
    {
        Ship("Config/Channel", "");
        Ship("Config/Game.conf", "IsEventOpen=false\nShareAwardID=7\n");
        Config.ReInit();
        Ship("Config/Game.conf", "ShareAwardID=8\n");
        // Sets what the new text no longer names back to its default, so the false from the first
        // reading does not linger.
        GameConfig.ReadAnew();
        Assert.Equal((true, 8), (Config.IsEventOpen, Config.ShareAwardID));
    }

    [Fact]
    public void Without_one_of_its_files_the_configuration_stays_as_it_is()
    {
        Ship("Config/Game.conf", "IsNetEnable=true");
        // The channel file is missing here, so even the valid line of the other one is not
        // applied.
        Config.ReInit();
        Assert.False(Config.IsNetEnable);
    }

    [Fact]
    public void An_installed_copy_goes_before_the_shipped_file()
    {
        Ship("Config/Shield.conf", " bad \n\n\t \n+\nworse\n", enciphered: true);
        MaskWord.Singleton.Init();
        // The word is trimmed when it is read, and it is found inside a longer name.
        Assert.True(MaskWord.Singleton.HasMaskWord("xbadx"));

        string copy = Path.Combine(Files.Persistent, "archive/1.0.15/assets/streamingassets/config/shield.conf");
        // The copy is plain text although the shipped file is enciphered.
        FileUtils.WriteAllBytes(copy, "good"u8.ToArray());
        MaskWord.Singleton.Init();
        Assert.True(MaskWord.Singleton.HasMaskWord("goodness"));
        // The installed list replaces the shipped one; they are not merged.
        Assert.False(MaskWord.Singleton.HasMaskWord("xbadx"));
    }

    [Fact]
    public void A_name_needs_letters_and_no_blank()
    {
        foreach (string? name in new[] { null, "", " ", "two words" }) Assert.True(MaskWord.Singleton.HasMaskWord(name));
        // Only the blank is refused; a tab may stand in a name.
        Assert.False(MaskWord.Singleton.HasMaskWord("Pip\tpin"));
    }

    [Theory]
    [InlineData("sHit", true)]
    [InlineData("XxNaziXx", true)]
    [InlineData("AdminOfBadminton", true)]
    [InlineData("Scunthorpe", false)]
    [InlineData("Benazir", false)]
    [InlineData("Yamashita", false)]
    [InlineData("Kshitij", false)]
    [InlineData("Padmini", false)]
    [InlineData("badminton_fan", false)]
    public void Words_that_only_hide_a_bad_one_are_names_too(string name, bool isRefused)
    {
        // Uses the real list of words instead of the folder that the constructor has set. The
        // cases show that capitals do not matter, and that admin is let through inside badminton
        // but still refused when it also stands elsewhere in the name.
        Files.Shipped = Built;
        MaskWord.Singleton.Init();
        Assert.Equal(isRefused, MaskWord.Singleton.HasMaskWord(name));
    }

    /// <summary>
    /// A slash at the end of the last part is kept, a single part gets one, an empty part still
    /// adds its own, and backslashes are turned round.
    /// </summary>
    [Theory]
    [InlineData("a/b/c", "a", "b", "c")]
    [InlineData("a/b/c/", "a/", "/b/", "/c/")]
    [InlineData("a/", "a")]
    [InlineData("a//c", "a", "", "c")]
    [InlineData("x/y/z", "x\\y", "z")]
    [InlineData("")]
    public void Paths_are_joined_with_single_slashes(string path, params string[] parts) =>
        Assert.Equal(path, PathUtils.CombinePath(parts));
}
