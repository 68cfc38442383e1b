/*
 * Checks how lines from the game's own calls and from the host's log reach a file per level, the
 * record file and the console delegate. The tests read the files back from the log folder under
 * Files.Persistent, so exact texts and sizes count. Some put a plain file where a folder is
 * needed, which makes writing fail without touching any permissions.
 */
namespace GameTests;

public class LogTests : GameTest
{
    private static string LogFolder => Path.Combine(Files.Persistent, "log");

    [Fact]
    public void Every_level_has_its_file_and_the_record_takes_texts_as_they_are()
    {
        ToolsFunctions.LogWarning("careful");
        Log.Warning("from the host");
        ToolsFunctions.LogRecord("a");
        ToolsFunctions.LogRecord("b");
        // The game's line carries a stamp and a tag of its own behind those of the file, and a
        // blank line ends each entry. The dot matches no line break, so the host's entry has to be
        // a single line.
        Assert.Matches(@"^2026-03-01 12:00:00 \[Warning\] W/\[ClientLog\]:2026-03-01 12:00:00:careful\n\n.*from the host\n\n$",
            ReadLog(LogLevel.Warning));
        Assert.Equal("ab", File.ReadAllText(Path.Combine(LogFolder, "Record.log")));
    }

    [Fact]
    public void A_large_file_moves_to_the_next_free_number()
    {
        // A file of exactly MaxSize stays where it is and still takes the b, hence the MaxSize + 1
        // below. Number 0 is taken, so it moves to Record_1.
        ToolsFunctions.LogRecord(new string('a', LogFile.MaxSize));
        File.WriteAllText(Path.Combine(LogFolder, "Record_0.log"), "from an earlier run");
        Assert.False(File.Exists(Path.Combine(LogFolder, "Record_1.log")));
        ToolsFunctions.LogRecord("b");
        ToolsFunctions.LogRecord("c");
        Assert.Equal(LogFile.MaxSize + 1, new FileInfo(Path.Combine(LogFolder, "Record_1.log")).Length);
        Assert.Equal("c", File.ReadAllText(Path.Combine(LogFolder, "Record.log")));
    }

    [Fact]
    public void Logs_are_packed_into_an_archive_and_go_only_when_it_is_there()
    {
        string archives = Path.Combine(Files.Persistent, "logzip"), unpacked = Path.Combine(Folder, "unpacked");
        ToolsFunctions.LogWarning("careful");
        ToolsFunctions.LogRecord("moves");
        File.WriteAllText(archives, "a file stands where the folder should be");
        LogManager.Singleton.CompressAllLogFiles();
        Assert.Equal("moves", File.ReadAllText(Path.Combine(LogFolder, "Record.log")));
        Assert.Contains("careful", ReadLog(LogLevel.Warning));
        File.Delete(archives);

        for (int made = 1; made <= 2; made++)
        {
            LogManager.Singleton.CompressAllLogFiles();
            Assert.Empty(Directory.GetFiles(LogFolder));
            Assert.Equal(made, LogManager.GetLogZipFiles().Length);
            LogManager.Singleton.CompressAllLogFiles();
            Assert.Equal(made, LogManager.GetLogZipFiles().Length);
            // Archive names hold the time to the second, so the clock must move for the second
            // round to get a name of its own. The new record line gives that round something to
            // pack.
            Clock.Date = Clock.Date!.Value.AddMinutes(1);
            ToolsFunctions.LogRecord("more");
        }
        string first = LogManager.GetLogZipFiles().Order().First();
        Assert.Equal("20260301120000.log.lzma", Path.GetFileName(first));
        SevenZipCompressor.DecompressAssetBundle(first, unpacked);
        Assert.Contains("moves", File.ReadAllText(unpacked));
        Assert.Contains("careful", File.ReadAllText(unpacked));
        LogManager.DeleteLogZipFiles();
        Assert.Empty(LogManager.GetLogZipFiles());
    }

    [Fact]
    public void Who_has_stopped_listening_hears_again_with_the_next_line_of_the_game()
    {
        ToolsFunctions.LogWarning("first");
        LogManager.Singleton.Release();
        Log.Warning("unheard");
        ToolsFunctions.LogWarning("second");
        Log.Warning("third");
        string heard = ReadLog(LogLevel.Warning);
        // Splitting at a word gives one part more than the word occurs. The 1 for "third" also
        // shows that listening again did not register the listener twice.
        Assert.Equal([1, 0, 1, 1],
            ((string[])["first", "unheard", "second", "third"]).Select(line => heard.Split(line).Length - 1));
    }

    [Fact]
    public void Where_nothing_can_be_written_the_game_goes_on()
    {
        Directory.CreateDirectory(Files.Persistent);
        File.WriteAllText(LogFolder, "a file stands where the folder should be");
        // No assertion is needed: an exception out of either call would fail the test.
        ToolsFunctions.LogError("lost");
        ToolsFunctions.LogRecord("lost");
    }

    [Theory]
    [InlineData(false, false, 0)]
    [InlineData(false, true, 1)]
    [InlineData(true, false, 1)]
    public void Lines_for_developers_need_a_debug_run_or_the_setting(bool debug, bool setting, int lines)
    {
        List<ConsoleLogData> shown = [];
        LogManager.SetAddLogInConsoleDelegate(shown.Add);
        Device.IsDebug = debug;
        GameConfig.Singleton.DebugLogInReleaseBuild = setting;
        ToolsFunctions.Log("detail");
        Assert.Equal(lines, shown.Count);
        ToolsFunctions.LogError("always");
        Assert.Equal(lines + 1, shown.Count);
    }
}
