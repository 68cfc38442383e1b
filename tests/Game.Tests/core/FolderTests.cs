/*
 * Checks the search, move and delete helpers on a small real folder tree, which the constructor
 * lays out anew for each test because xUnit makes one instance of the class per test.
 */
namespace GameTests;

public class FolderTests : GameTest
{
    private string At(string path) => Path.Combine(Folder, path);

    public FolderTests()
    {
        foreach (string file in new[] { "a/1.txt", "a/2.tab", "a/b/3.txt" }) FileUtils.WriteAllBytes(At(file), "x"u8.ToArray());
        // Some platforms refuse to delete a read-only file, so the recursive delete has to cope
        // with the attribute there.
        File.SetAttributes(At("a/1.txt"), FileAttributes.ReadOnly);
    }

    [Fact]
    public void Files_are_found_by_pattern_at_any_depth()
    {
        Assert.Equal([At("a/1.txt"), At("a/b/3.txt")], PathUtils.GetFilesInDirectory(At("a"), "*.txt", true));
        Assert.Equal([At("a/2.tab"), At("a/1.txt")], PathUtils.GetMultiFilesInDirectory(At("a"), ["*.tab", "*.txt"], false));
        Assert.Empty(PathUtils.GetFilesInDirectory(At("nowhere"), "", true));
        Assert.Equal(Path.Combine("..", "2.tab"), PathUtils.MakeRelativePath(At("a/b/3.txt"), At("a/2.tab")));
    }

    [Fact]
    public void Folders_move_and_go_with_all_that_they_hold()
    {
        // A blank pattern deletes nothing: both text files are still found after the move,
        // although an empty pattern in the search matches everything.
        PathUtils.DeleteFilesInDirectory(At("a"), "  ", true);
        PathUtils.DeleteFilesInDirectory(At("a"), "*.tab", true);
        PathUtils.DirectoryMove(At("a"), At("moved"));
        Assert.Equal([At("moved/1.txt"), At("moved/b/3.txt")], PathUtils.GetFilesInDirectory(At("moved"), "", true));
        Assert.Throws<IOException>(() => PathUtils.DirectoryDelete(At("moved"), false));
        PathUtils.DirectoryDelete(At("moved"), true);
        Assert.False(PathUtils.IsDirectory(At("moved")));
    }
}
