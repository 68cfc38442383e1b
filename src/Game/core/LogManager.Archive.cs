using System.Text;

namespace ClientCore;

// Old logs, packed together.
public sealed partial class LogManager
{
    private const string Gap = "\r\n\r\n\r\n";

    private static string ArchiveFolder => Path.Combine(Files.Persistent, "logzip");

    /// <summary>Packs all log files into one archive. Only when that is there, the logs begin anew.</summary>
    public void CompressAllLogFiles()
    {
        LogFile[] files = [.. _levels, _record];
        foreach (LogFile file in files) file.Pause();
        try { Archive([.. files.SelectMany(static file => file.Written).Order(StringComparer.Ordinal)]); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { LogException(error); }
        finally
        {
            foreach (LogFile file in files) file.Resume();
        }
    }

    /// <summary>The archives that have been made.</summary>
    public static string[] GetLogZipFiles() => Directory.Exists(ArchiveFolder) ? Directory.GetFiles(ArchiveFolder) : [];

    public static void DeleteLogZipFiles() => PathUtils.DirectoryDelete(ArchiveFolder, recursive: false);

    private static void Archive(string[] logs)
    {
        string name = $"{Clock.Now:yyyyMMddHHmmss}.log", merged = Path.Combine(Files.Cache, name), packed = merged + ".lzma";
        Directory.CreateDirectory(Files.Cache);
        try
        {
            using (FileStream all = File.Create(merged))
                foreach (string log in logs)
                {
                    using FileStream one = File.OpenRead(log);
                    if (one.Length == 0) continue;
                    all.Write(Encoding.UTF8.GetBytes(Gap + log + Gap));
                    one.CopyTo(all);
                }
            if (new FileInfo(merged).Length == 0) return;
            SevenZipCompressor.CompressFileLZMA(merged, packed, SevenZipCompressor.m_BundleAdditionalField);
            Directory.CreateDirectory(ArchiveFolder);
            // Never over another one of the same second: then the logs wait for the next time.
            File.Move(packed, Path.Combine(ArchiveFolder, Path.GetFileName(packed)));
        }
        finally
        {
            File.Delete(merged);
            File.Delete(packed);
        }
        foreach (string log in logs) File.Delete(log);
    }
}
