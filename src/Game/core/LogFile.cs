using System.Text;

namespace ClientCore;

/// <summary>A text file that is moved aside under the next free number when it grows past 1 MiB.</summary>
public sealed class LogFile(string folder, string name)
{
    public const int MaxSize = 1 << 20;

    private readonly System.Threading.Lock _lock = new();
    private readonly string _path = Path.Combine(folder, name + ".log");
    private int _next;

    /// <summary>What it has written: the present file and those that were moved aside.</summary>
    public IEnumerable<string> Written => PathUtils.GetMultiFilesInDirectory(folder, [name + ".log", name + "_*.log"], false);

    public void Append(string text)
    {
        lock (_lock)
        {
            Directory.CreateDirectory(folder);
            File.AppendAllText(_path, text, new UTF8Encoding(false));
            if (new FileInfo(_path).Length <= MaxSize) return;
            while (File.Exists(Numbered())) _next++;
            File.Move(_path, Numbered());
        }
    }

    /// <summary>Nobody writes into the file from here to <see cref="Resume"/>.</summary>
    public void Pause() => _lock.Enter();

    public void Resume() => _lock.Exit();

    private string Numbered() => Path.Combine(folder, $"{name}_{_next}.log");
}
