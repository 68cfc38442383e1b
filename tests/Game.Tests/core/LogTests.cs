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
        Assert.Matches(@"^2026-03-01 12:00:00 \[Warning\] W/\[ClientLog\]:2026-03-01 12:00:00:careful\n\n.*from the host\n\n$",
            ReadLog(LogLevel.Warning));
        Assert.Equal("ab", File.ReadAllText(Path.Combine(LogFolder, "Record.log")));
    }

    [Fact]
    public void A_large_file_moves_to_the_next_free_number()
    {
        ToolsFunctions.LogRecord(new string('a', LogFile.MaxSize));
        File.WriteAllText(Path.Combine(LogFolder, "Record_0.log"), "from an earlier run");
        Assert.False(File.Exists(Path.Combine(LogFolder, "Record_1.log")));
        ToolsFunctions.LogRecord("b");
        ToolsFunctions.LogRecord("c");
        Assert.Equal(LogFile.MaxSize + 1, new FileInfo(Path.Combine(LogFolder, "Record_1.log")).Length);
        Assert.Equal("c", File.ReadAllText(Path.Combine(LogFolder, "Record.log")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]      // there is no room for the archive
    public void Logs_are_packed_into_one_file_and_go_only_when_it_is_there(bool isFull)
    {
        string place = Path.Combine(Files.Persistent, "logzip"), open = Path.Combine(Folder, "open.log");
        ToolsFunctions.LogRecord("every move");
        ToolsFunctions.LogWarning("careful");
        if (isFull) File.WriteAllText(place, "");
        LogManager.Singleton.CompressAllLogFiles();
        ToolsFunctions.LogRecord("later");
        Assert.Equal("later", File.ReadAllText(Path.Combine(LogFolder, "Record.log")));
        Assert.Equal(isFull, File.Exists(Path.Combine(LogFolder, "Record_0.log")));
        if (isFull) return;

        SevenZipCompressor.DecompressFileLZMA(LogManager.Singleton.GetLogZipFiles().Single(), open, 0);
        string text = File.ReadAllText(open);
        Assert.Contains("every move", text);
        Assert.Contains("careful", text);
        // In the same second there is no name for another one.
        LogManager.Singleton.CompressAllLogFiles();
        Assert.Single(LogManager.Singleton.GetLogZipFiles());
        Assert.Equal("later", File.ReadAllText(Path.Combine(LogFolder, "Record_0.log")));
        LogManager.Singleton.DeleteLogZipFiles();
        Assert.Empty(LogManager.Singleton.GetLogZipFiles());
    }

    [Fact]
    public void After_its_release_the_log_begins_anew_and_writes_each_line_once()
    {
        LogManager.Singleton.Release();
        Log.Warning("to nobody");
        for (int i = 0; i < 2; i++) LogManager.Singleton.Release();
        ToolsFunctions.LogWarning("heard");
        Assert.Matches("^[^\n]*heard\n\n$", ReadLog(LogLevel.Warning));
    }

    [Fact]
    public void Where_nothing_can_be_written_the_game_goes_on()
    {
        Directory.CreateDirectory(Files.Persistent);
        File.WriteAllText(LogFolder, "a file stands where the folder should be");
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
