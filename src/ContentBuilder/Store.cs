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
        try
        {
            if (DateTime.UtcNow - File.GetLastWriteTimeUtc(file) > Day) File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
            return File.ReadAllBytes(file);
        }
        catch (Exception error) when (IsClosed(error))
        {
            // Another build has tidied meanwhile, or the folder is somebody else's.
            return null;
        }
    }

    public void Remember(string kind, string key, ReadOnlySpan<byte> content)
    {
        string file = Place(kind, key);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            Workshop.WriteWhole(file, content);
        }
        catch (Exception error) when (IsClosed(error))
        {
            // It will be made again next time: no reason to end the build.
        }
    }

    /// <summary>
    /// Once a day, removes what nobody has used for three months. A build looks up only the pieces of what has changed, so what
    /// is in use can lie there for long.
    /// </summary>
    public void Tidy()
    {
        string last = Path.Combine(folder, "tidied");
        if (!Directory.Exists(folder) || !IsOlder(last, Day)) return;
        try
        {
            File.WriteAllText(last, "");
            foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
                if (IsOlder(file, Kept)) File.Delete(file);
        }
        catch (Exception error) when (IsClosed(error)) { }
    }

    private static bool IsClosed(Exception error) => error is IOException or UnauthorizedAccessException;

    // A file that isn't there is very old.
    private static bool IsOlder(string file, TimeSpan age) => DateTime.UtcNow - File.GetLastWriteTimeUtc(file) > age;

    private string Place(string kind, string key)
    {
        string hash = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(key)));
        return Path.Combine(folder, kind, hash[..2], hash);
    }
}
