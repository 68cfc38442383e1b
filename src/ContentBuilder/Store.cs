using System.Security.Cryptography;
using System.Text;

namespace ContentBuilder;

/// <summary>
/// Built pieces, found again by the hash of what they are made from. All checkouts of one user share them, and several may
/// build at once. The time of a file is the day of its last use.
/// </summary>
public sealed class Store(string folder)
{
    private static readonly TimeSpan Day = TimeSpan.FromDays(1), Kept = TimeSpan.FromDays(90);

    public static Store Shared { get; } = new(Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache", "pipgrove"));

    public byte[]? Recall(string kind, string key)
    {
        string file = Place(kind, key);
        if (!File.Exists(file)) return null;
        byte[]? content = null;
        // Another build may have tidied meanwhile, or the folder is somebody else's: then it can be read, if at all.
        Try(() => content = File.ReadAllBytes(file));
        if (IsOlder(file, Day)) Try(() => File.SetLastWriteTimeUtc(file, DateTime.UtcNow));
        return content;
    }

    public void Remember(string kind, string key, byte[] content)
    {
        string file = Place(kind, key);
        Try(() =>
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            Workshop.WriteWhole(file, content);
        });
    }

    /// <summary>
    /// Once a day, removes what nobody has used for three months. A build looks up only the pieces of what has changed, so what
    /// is in use can lie there for long.
    /// </summary>
    public void Tidy()
    {
        string last = Path.Combine(folder, "tidied");
        if (!Directory.Exists(folder) || !IsOlder(last, Day)) return;
        Try(() =>
        {
            File.WriteAllText(last, "");
            foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
                if (IsOlder(file, Kept)) File.Delete(file);
        });
    }

    // What can't be kept is made again next time: no reason to end the build.
    private static void Try(Action use)
    {
        try { use(); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }

    // A file that isn't there is very old.
    private static bool IsOlder(string file, TimeSpan age) => DateTime.UtcNow - File.GetLastWriteTimeUtc(file) > age;

    private string Place(string kind, string key)
    {
        string hash = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(key)));
        return Path.Combine(folder, kind, hash[..2], hash);
    }
}
