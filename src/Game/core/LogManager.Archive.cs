using System.Text;

namespace ClientCore;

// Packs the logs into one file that can be sent to others.
public sealed partial class LogManager
{
    private static readonly string Gap = string.Concat(Enumerable.Repeat("\r\n", 3));

    private static string m_LogStorePath => Path.Combine(Files.Persistent, "log");
    private static string m_LogZipStorePath => Path.Combine(Files.Persistent, "logzip");

    /// <summary>Packs all logs into a new archive, and deletes them when it is there.</summary>
    public void CompressAllLogFiles()
    {
        string archive = Path.Combine(m_LogZipStorePath, $"{Clock.Now:yyyyMMddHHmmss}.log.lzma"), whole = "";
        try
        {
            // What is logged from here on goes into new files.
            foreach (LogFile file in (LogFile[])[.. _levels, _record]) file.SetAside();
            string[] logs = Directory.Exists(m_LogStorePath) ? Directory.GetFiles(m_LogStorePath, "*_*.log") : [];
            // A second one in the same second can wait.
            if (logs.Length == 0 || File.Exists(archive)) return;
            using (FileStream all = SevenZipCompressor.GetTempFile())
            {
                whole = all.Name;
                foreach (string log in logs)
                {
                    using FileStream part = File.OpenRead(log);
                    all.Write(Encoding.UTF8.GetBytes(Gap + log + Gap));
                    part.CopyTo(all);
                }
            }
            Directory.CreateDirectory(m_LogZipStorePath);
            SevenZipCompressor.CompressFileLZMA(whole, archive, "");
            foreach (string log in logs) File.Delete(log);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            LogException(error);
        }
        finally
        {
            if (whole != "") File.Delete(whole);
        }
    }

    public string[] GetLogZipFiles() => Directory.Exists(m_LogZipStorePath) ? Directory.GetFiles(m_LogZipStorePath) : [];

    public void DeleteLogZipFiles()
    {
        if (Directory.Exists(m_LogZipStorePath)) Directory.Delete(m_LogZipStorePath, recursive: true);
    }

    /// <summary>Keeps nothing more of what the host reports, until somebody logs again.</summary>
    public void Release()
    {
        Host.Log.Written -= Keep;
        DestroyInstance();
    }
}
