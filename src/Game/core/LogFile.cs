using System.Text;

namespace ClientCore;

/// <summary>A text file that is moved aside under the next free number when it grows past 1 MiB.</summary>
public sealed class LogFile(string folder, string name)
{
    public const int MaxSize = 1 << 20;

    private readonly System.Threading.Lock _lock = new();
    private readonly string _path = Path.Combine(folder, name + ".log");

    public void Append(string text)
    {
        lock (_lock)
        {
            Directory.CreateDirectory(folder);
            File.AppendAllText(_path, text, new UTF8Encoding(false));
            if (new FileInfo(_path).Length > MaxSize) SetAside();
        }
    }

    /// <summary>Gives the file the next free number; the next text begins a new one.</summary>
    public void SetAside()
    {
        lock (_lock)
        {
            if (!File.Exists(_path)) return;
            int number = 0;
            while (File.Exists(Numbered(number))) number++;
            File.Move(_path, Numbered(number));
        }
    }

    private string Numbered(int number) => Path.Combine(folder, $"{name}_{number}.log");
}
