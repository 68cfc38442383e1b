/*
 * Checks that a Store keeps its values in a JSON file through restarts, damage, failed writes and
 * a second running copy. A restart is played by building a new Store on the same path, which reads
 * the file again. Beside that file lie others that differ by their ending: .new for a write under
 * way, .former for the content before the last save, .broken- for what could not be read and
 * .backup- for the copies that BackUp makes. The tests plant, damage or count these files by hand,
 * so a change of the endings has to be made here too.
 */
using Host;

namespace HostTests;

public sealed class StoreTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("store-").FullName;
    /// <summary>
    /// The folder below does not exist at first, so the store has to make it. The property hides
    /// System.IO.File, which is therefore written in full.
    /// </summary>
    private string File => Path.Combine(_folder, "below", "store.json");

    public void Dispose() => Directory.Delete(_folder, true);

    [Fact]
    public void What_was_saved_is_there_at_the_next_start()
    {
        // Quotes, a backslash and control signs that JSON must escape, and signs beyond ASCII. The
        // infinity further down has no JSON number either.
        const string odd = "\"\\ \n\t\0 ü 果 🐿 {}";
        var store = new Store(File);
        store.Set("text", odd);
        store.Set("number", int.MinValue);
        store.Set("fraction", 0.1f);
        store.Set("endless", float.PositiveInfinity);
        Assert.True(store.Save());
        // Set after the save, so the next start must still find int.MinValue.
        store.Set("number", 3);

        store = new Store(File);
        Assert.Equal(odd, store.GetString("text"));
        Assert.Equal(int.MinValue, store.GetInt("number"));
        Assert.Equal(0.1f, store.GetFloat("fraction"));
        Assert.Equal(float.PositiveInfinity, store.GetFloat("endless"));
        // A value of another kind counts as missing and gives the default, here and for the text
        // under "number" below.
        Assert.Equal("none", store.GetString("number", "none"));

        store.Set("number", "one");
        Assert.Equal(7, store.GetInt("number", 7));
        store.Delete("text");
        store.Save();
        store = new Store(File);
        Assert.False(store.Has("text"));
        Assert.Equal("one", store.GetString("number"));
    }

    [Fact]
    public void A_write_that_was_cut_off_changes_nothing()
    {
        var store = new Store(File);
        store.Set("level", 12);
        store.Save();
        // A kill in the midst of a save leaves a half-written .new beside the whole file. It must
        // neither be read nor stand in the way of the next save.
        System.IO.File.WriteAllText(File + ".new", "{\"Numbers\":{\"lev");
        store = new Store(File);
        Assert.Equal(12, store.GetInt("level"));
        store.Set("level", 13);
        Assert.True(store.Save());
        Assert.Equal(13, new Store(File).GetInt("level"));
    }

    [Theory]
    [InlineData("{\"Numbers\":{\"lev")]
    [InlineData("{\"Numbers\":null}")]
    [InlineData("")]
    public void A_file_that_cannot_be_read_is_kept_aside(string broken)
    {
        // No store has saved yet, so the folder has to be made by hand.
        Directory.CreateDirectory(Path.GetDirectoryName(File)!);
        System.IO.File.WriteAllText(File, broken);
        var store = new Store(File);
        store.Set("level", 1);
        store.Save();
        // The damaged content has to be kept unchanged, and just once. JSON that parses but has
        // null for Numbers counts as damaged too.
        string aside = Assert.Single(Directory.GetFiles(Path.GetDirectoryName(File)!, "*.broken-*"));
        Assert.Equal(broken, System.IO.File.ReadAllText(aside));
    }

    [Fact]
    public void The_copy_before_stands_in_for_a_damaged_file()
    {
        var store = new Store(File);
        // After three saves the file holds 3 and the copy before it 2.
        for (int level = 1; level <= 3; level++)
        {
            store.Set("level", level);
            store.Save();
        }
        // Opening the damaged file falls back to 2 and also repairs it, so the next Store finds it
        // Good. The second round shows that the copy is still there after it has been used.
        for (int starts = 0; starts < 2; starts++)
        {
            System.IO.File.WriteAllText(File, "\0\0\0");
            store = new Store(File);
            Assert.Equal((Store.Condition.Older, 2), (store.Found, store.GetInt("level")));
            Assert.Equal(Store.Condition.Good, new Store(File).Found);
        }
        // A kill may come before the copy has taken the place of the damaged file.
        System.IO.File.Delete(File);
        Assert.Equal((Store.Condition.Older, 2), (new Store(File).Found, new Store(File).GetInt("level")));
        System.IO.File.Delete(File + ".former");
        // With the copy gone as well, an empty file leaves nothing to fall back on.
        System.IO.File.WriteAllText(File, "");
        Assert.Equal(Store.Condition.Lost, new Store(File).Found);
    }

    [Fact]
    public void A_second_copy_of_the_program_writes_nothing_until_the_first_has_ended()
    {
        var first = new Store(File);
        Assert.True(first.Claim());
        var second = new Store(File);
        Assert.False(second.Claim());
        first.Set("level", 2);
        first.Save();
        second.Set("level", 1);
        Assert.False(second.Save());
        // These two calls return no result here, so only the file, still at 2, shows that they
        // wrote nothing.
        second.SaveSoon();
        second.Finish();
        Assert.Equal(2, new Store(File).GetInt("level"));

        first.Release();
        Assert.True(second.Claim());
        // This store was built before the 2 was saved and holds an unsaved 1, so Claim has to read
        // the file anew and drop its own values.
        Assert.Equal(2, second.GetInt("level"));
        second.Set("level", 3);
        Assert.True(second.Save());
        second.Release();
    }

    [Fact]
    public void Nobody_else_may_look_into_the_folder_unless_root_has_made_it()
    {
        var store = new Store(File);
        Assert.True(store.Claim());
        // The right to execute a folder is the right to enter it, and others may have it only when
        // the process runs as root. Nothing is saved here, so Claim alone has to make the folder.
        Assert.Equal(Environment.IsPrivilegedProcess,
            System.IO.File.GetUnixFileMode(Path.GetDirectoryName(File)!).HasFlag(UnixFileMode.OtherExecute));
        store.Release();
    }

    [Fact]
    public void A_save_that_fails_is_made_up_for_by_the_next()
    {
        var store = new Store(File);
        store.Set("level", 1);
        // A plain file where the folder should be makes the save fail. Nothing is set again before
        // the second Save, so the failed one must not count its content as written.
        System.IO.File.WriteAllText(Path.Combine(_folder, "below"), "in the way");
        Assert.False(store.Save());
        System.IO.File.Delete(Path.Combine(_folder, "below"));
        Assert.True(store.Save());
        Assert.Equal(1, new Store(File).GetInt("level"));
    }

    [Fact]
    public void Saving_beside_the_game_ends_with_the_newest_content()
    {
        var store = new Store(File);
        for (int i = 1; i <= 200; i++)
        {
            store.Set("level", i);
            store.SaveSoon();
        }
        // Not each of the 200 values needs to reach the disk, but once Finish returns the file has
        // to hold the last.
        store.Finish();
        Assert.Equal(200, new Store(File).GetInt("level"));
    }

    [Fact]
    public void The_newest_backups_are_kept()
    {
        var store = new Store(File);
        // From a day when the clock was wrong.
        Directory.CreateDirectory(Path.GetDirectoryName(File)!);
        // These names sort behind those of the present clock. Even so, the newest backup must come
        // last by name, and five in all may remain.
        for (int i = 0; i < 5; i++) System.IO.File.WriteAllText($"{File}.backup-2042010112000000{i}", "{}");
        for (int i = 1; i <= 8; i++)
        {
            store.Set("level", i);
            store.Save();
            store.BackUp();
            // The names carry milliseconds, and the pause keeps two backups from getting the same
            // one.
            Thread.Sleep(2);
        }
        string[] backups = [.. Directory.GetFiles(Path.GetDirectoryName(File)!, "*.backup-*").Order()];
        Assert.Equal(5, backups.Length);
        Assert.Equal(8, new Store(backups[^1]).GetInt("level"));
    }
}
