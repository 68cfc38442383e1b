/*
 * Checks the cache that the content builder keeps on disk: what its tidying throws away, and that
 * a cache which can't be written is no error. Each test works on a store in a temporary folder of
 * its own.
 */
using ContentBuilder;

namespace ContentTests;

public sealed class StoreTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("store").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Tidying_leaves_what_was_made_or_used_of_late()
    {
        var store = new Store(_folder);
        store.Remember("pictures", "forgotten", [1]);
        store.Remember("pictures", "in use", [2]);
        // Makes both entries 100 days old. The two that are remembered afterwards keep the present
        // time.
        foreach (string file in Directory.GetFiles(_folder, "*", SearchOption.AllDirectories))
            File.SetLastWriteTimeUtc(file, DateTime.UtcNow.AddDays(-100));
        store.Remember("pictures", "new", [3]);
        store.Remember("pictures", "of last month", [4]);
        // Being recalled is what saves this entry: it is as old as the forgotten one, yet must
        // outlive the tidying.
        Assert.Equal([2], store.Recall("pictures", "in use"));

        store.Tidy();

        Assert.Equal([null, [2], [3]], new[] { "forgotten", "in use", "new" }.Select(key => store.Recall("pictures", key)));
    }

    [Fact]
    public void A_cache_that_cannot_be_written_ends_no_build()
    {
        // A file stands in the place of its folder: not even root can write below it.
        string place = Path.Combine(_folder, "pictures");
        File.WriteAllText(place, "");
        var store = new Store(_folder);
        // This must not throw, and the entry is simply missing afterwards, as if it had never been
        // made.
        store.Remember("pictures", "new", [1]);
        Assert.Null(store.Recall("pictures", "new"));
        Directory.CreateDirectory(Path.Combine(_folder, "tidied"));
        Directory.SetLastWriteTimeUtc(Path.Combine(_folder, "tidied"), DateTime.UtcNow.AddDays(-2));
        store.Tidy();
    }
}
