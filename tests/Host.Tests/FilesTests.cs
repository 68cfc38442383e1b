/*
 * Checks reading, replacing and placing of files, and the rights on the game's own folder. Each
 * test works in a temporary folder that Dispose removes with all its content. Files.Newest and the
 * environment belong to the whole process, so the tests that change them put the old value back in
 * a finally block. The paths and rights are those of Unix.
 */
using Host;

namespace HostTests;

public sealed class FilesTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("host-test-").FullName;

    public void Dispose() => Directory.Delete(_folder, true);

    [Theory]
    [InlineData("old", null, "old")]
    [InlineData("old", "new", "new")]
    [InlineData(null, "new", "new")]
    [InlineData("old", "", null)]
    [InlineData("old", "damaged", "old")]
    [InlineData(null, null, null)]
    public void A_newer_copy_counts_unless_it_is_damaged(string? shipped, string? newer, string? read)
    {
        string file = Path.Combine(_folder, "file"), copy = Path.Combine(_folder, "copy");
        // A null stands for a file that is not there at all.
        if (shipped is not null) File.WriteAllText(file, shipped);
        if (newer is not null) File.WriteAllText(copy, newer);
        Func<string, string> before = Files.Newest;
        // Other tests read files of their own meanwhile.
        Files.Newest = asked => asked == file && newer is not null ? copy : before(asked);
        try
        {
            Assert.Equal(read,
                Files.Read(file,
                    static found => File.ReadAllText(found) is var text && text == "damaged"
                        ? throw new InvalidDataException(text)
                        : text));
        }
        finally
        {
            Files.Newest = before;
        }
    }

    /// <summary>
    /// Nobody can make files in /sys, not even root, so the first case holds whoever runs the test.
    /// </summary>
    [Theory]
    [InlineData("/sys", false)]
    [InlineData("/tmp", true)]
    public void A_folder_that_nobody_may_write_into_is_told_from_a_full_disk(string folder, bool permits) =>
        Assert.Equal(permits, Files.Permits(folder));

    [Fact]
    public void A_file_that_cannot_be_written_leaves_nothing_behind()
    {
        // No file can take the place of a folder.
        string place = Path.Combine(_folder, "place");
        Directory.CreateDirectory(place);
        Assert.ThrowsAny<Exception>(() => Files.Replace(place, "fruit"u8));
        // The folder is still there and nothing lies beside it, so what Replace had begun to write
        // is gone.
        Assert.Equal([place], Directory.GetFileSystemEntries(_folder));
    }

    [Fact]
    public void The_players_folder_is_the_same_before_and_after_it_was_made() => WithData(data =>
    {
        // The data folder does not exist yet. The framework's own GetFolderPath gives an empty
        // string for a missing folder, and the answer here must not depend on that.
        string first = Files.OfPlayer(Environment.SpecialFolder.LocalApplicationData);
        Directory.CreateDirectory(data);
        Assert.Equal((data, first),
            (Path.GetDirectoryName(first), Files.OfPlayer(Environment.SpecialFolder.LocalApplicationData)));
    });

    [Theory]
    [InlineData("", 0b111_101_101, 0b111_101_000)]      // as older versions made it
    [InlineData("", 0b111_111_111, 0b111_111_111)]      // a family's
    [InlineData("../other", 0b111_101_101, 0b111_101_101)]
    public void The_games_own_folder_is_closed_to_those_who_may_only_look(string place, int rights, int then) => WithData(data =>
    {
        // GetFullPath resolves "../other" to a neighbour of the game's folder, whose rights Claim
        // must leave alone.
        string folder = Path.GetFullPath(Path.Combine(Files.OfPlayer(Environment.SpecialFolder.LocalApplicationData), place));
        Directory.CreateDirectory(folder);
        // Rights are set apart from the making, as the process's mask could take some away from a
        // new folder. In the first case all others lose reading and entering, while owner and
        // group keep theirs.
        File.SetUnixFileMode(folder, (UnixFileMode)rights);
        var store = new Store(Path.Combine(folder, "player.json"));
        Assert.True(store.Claim());
        store.Release();
        // What root closes, the player himself could not open.
        Assert.Equal((UnixFileMode)(Environment.IsPrivilegedProcess ? rights : then), File.GetUnixFileMode(folder));
    });

    // Another place for what programs keep for the player.
    private void WithData(Action<string> test)
    {
        const string variable = "XDG_DATA_HOME";
        string? before = Environment.GetEnvironmentVariable(variable);
        // The folder is only named here, not made, as one test needs it to be missing at first.
        string data = Path.Combine(_folder, "data");
        Environment.SetEnvironmentVariable(variable, data);
        try { test(data); }
        finally { Environment.SetEnvironmentVariable(variable, before); }
    }
}
