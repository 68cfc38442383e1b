/*
 * Checks when a workshop runs a step again and what it leaves on the disk, using one step that
 * copies a source into the result "pictures". Builds makes a new Workshop over the same folder
 * each time, so whatever a build knows of the last one comes from the disk. It returns whether the
 * step has run, and _faulty makes that step tell a fault.
 */
using ContentBuilder;

namespace ContentTests;

public sealed class LastingTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("lasting").FullName;
    private bool _faulty;
    private int _runs;

    private string Data => Path.Combine(_folder, "build", "data");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>A build of its own, as each start of the program is one.</summary>
    private bool Builds()
    {
        var workshop = new Workshop(Path.Combine(_folder, "content"), Data);
        int before = _runs;
        // Only "art" is named as a source, so a change below "tables" must not run the step.
        workshop.RunOnce("art", "1", ["art"], () =>
        {
            _runs++;
            // Written before the fault is told, so a faulty build has a new result in hand that
            // must not reach the game.
            workshop.Write("pictures", File.ReadAllBytes(Source("art/pear")));
            if (_faulty) workshop.Fault(Source("art/pear"), 1, "it is a plum");
        });
        workshop.Finish();
        // Holds after a faulty build too, even if it is the first and there is no earlier result
        // to keep.
        Assert.True(File.Exists(Path.Combine(Data, "pictures")));
        return _runs > before;
    }

    private string Source(string name) => Path.Combine(_folder, "content", name);

    private void Write(string name, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Source(name))!);
        File.WriteAllText(Source(name), text);
    }

    [Fact]
    public void It_is_built_again_only_when_its_sources_or_results_have_changed()
    {
        Write("art/pear", "green");
        Assert.True(Builds());
        Assert.False(Builds());
        Write("tables/fruit", "pear");
        Assert.False(Builds());
        Write("art/pear", "yellow");
        Assert.True(Builds());
        Assert.False(Builds());
        // A lost result counts as much as a changed source.
        File.Delete(Path.Combine(Data, "pictures"));
        Assert.True(Builds());
    }

    [Fact]
    public void After_a_fault_the_game_has_what_it_had()
    {
        Write("art/pear", "green");
        Builds();
        Write("art/pear", "rotten");
        _faulty = true;
        Builds();
        Assert.Equal("green", File.ReadAllText(Path.Combine(Data, "pictures")));
        _faulty = false;
        // The source is the same as in the faulty build, and yet the step has to run: a build with
        // a fault doesn't count as done.
        Assert.True(Builds());
        Assert.Equal("rotten", File.ReadAllText(Path.Combine(Data, "pictures")));
        // Nothing else may be left beside the data, such as the refused result.
        Assert.Equal(["data", "data.art.stamp", "data.stamp"],
            Directory.GetFileSystemEntries(Path.GetDirectoryName(Data)!).Select(Path.GetFileName).Order());
    }

    [Fact]
    public void A_fault_is_told_at_every_build()
    {
        Write("art/pear", "purple");
        _faulty = true;
        Assert.True(Builds());
        Assert.True(Builds());
        _faulty = false;
        Assert.True(Builds());
        Assert.False(Builds());
    }

    /// <summary>So a full disk leaves it, or a computer that is switched off.</summary>
    [Fact]
    public void A_note_of_the_last_build_that_is_cut_off_anywhere_begins_a_new_one()
    {
        Write("art/pear", "green");
        Builds();
        string stamp = $"{Data}.art.stamp", whole = File.ReadAllText(stamp);
        for (int length = 0; length < whole.Length; length++)
        {
            // Each turn cuts the text kept in "whole", from nothing up to all but its last
            // character, since the build in between writes the note anew.
            File.WriteAllText(stamp, whole[..length]);
            Assert.True(Builds());
        }
    }
}
