using System.Reflection;

namespace Host;

/// <summary>The folders of the running program; start options may move them.</summary>
public static class Files
{
    /// <summary>The end of a file's name while it is being written. Only a kill leaves one behind.</summary>
    public const string Unfinished = ".new";

    private static readonly string Program = Assembly.GetEntryAssembly()?.GetName().Name ?? "game";

    /// <summary>Data that comes with the program. Nothing is written there.</summary>
    public static string Shipped { get; set; } = FindShipped();

    /// <summary>What has to be there at the next start.</summary>
    public static string Persistent { get; set; } = OfPlayer(Environment.SpecialFolder.LocalApplicationData);

    /// <summary>What may be gone at the next start.</summary>
    public static string Cache { get; set; } = Path.Combine(Path.GetTempPath(), $"{Program}-{Environment.UserName}");

    /// <summary>Pictures that the player keeps.</summary>
    public static string Pictures { get; set; } = OfPlayer(Environment.SpecialFolder.MyPictures);

    /// <summary>
    /// Names the file to read in place of a shipped one, for games that install newer copies. An empty
    /// copy means that the file has gone.
    /// </summary>
    public static Func<string, string> Newest { get; set; } = static file => file;

    /// <summary>
    /// Reads a shipped file, or its newer copy as long as that is no damaged one; none where there is no such file.
    /// </summary>
    public static T? Read<T>(string file, Func<string, T?> read) where T : class
    {
        string newest = Newest(file);
        if (newest != file)
        {
            if (new FileInfo(newest).Length == 0) return null;
            try
            {
                if (read(newest) is { } content) return content;
            }
            catch (Exception error)
            {
                Log.Error($"{newest} is damaged: {error.Message}");
            }
        }
        return File.Exists(file) ? read(file) : null;
    }

    // Where a checkout builds it, else beside the program.
    private static string FindShipped()
    {
        for (DirectoryInfo? folder = new(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            string built = Path.Combine(folder.FullName, "build", "data");
            if (Directory.Exists(built)) return built;
        }
        return Path.Combine(AppContext.BaseDirectory, "data");
    }

    /// <summary>
    /// The program's own place in one of the player's folders. That folder may not exist yet: if it had to, the place would
    /// be wherever the program was started, and another one the next day.
    /// </summary>
    public static string OfPlayer(Environment.SpecialFolder folder) =>
        Path.Combine(Environment.GetFolderPath(folder, Environment.SpecialFolderOption.DoNotVerify), Program);

    /// <summary>Keeps everything that is written below one folder.</summary>
    public static void UseProfile(string folder)
    {
        Persistent = Path.GetFullPath(folder);
        Cache = Path.Combine(Persistent, "cache");
        Pictures = Path.Combine(Persistent, "pictures");
    }

    /// <summary>How many bytes a folder still has room for. Where nobody can tell, nothing is in the way.</summary>
    public static long RoomIn(string folder)
    {
        try { return new DriveInfo(folder).AvailableFreeSpace; }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return long.MaxValue;
        }
    }

    /// <summary>False where this program may write nothing. On a full disk it may: there only the room is missing.</summary>
    public static bool Permits(string folder)
    {
        const int readOnlyDisk = 30;
        try
        {
            Directory.CreateDirectory(folder);
            new FileStream(Path.Combine(folder, Path.GetRandomFileName()), FileMode.CreateNew, FileAccess.Write, FileShare.None, 1,
                FileOptions.DeleteOnClose).Dispose();
            return true;
        }
        catch (UnauthorizedAccessException) { return false; }
        catch (IOException error) { return error.HResult != readOnlyDisk; }
    }

    /// <summary>Replaces a file as a whole: a kill or a power cut at any moment leaves the old content or the new one.</summary>
    /// <param name="former">Keeps the old content.</param>
    public static void Replace(string file, ReadOnlySpan<byte> content, string? former = null)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        string beside = file + Unfinished;
        try
        {
            using (var stream = new FileStream(beside, FileMode.Create, FileAccess.Write))
            {
                stream.Write(content);
                stream.Flush(flushToDisk: true);
            }
            if (former is not null && File.Exists(file)) File.Replace(beside, file, former);
            else File.Move(beside, file, overwrite: true);
        }
        catch
        {
            // On a full disk it would take the room that others need.
            File.Delete(beside);
            throw;
        }
    }
}
