using System.Diagnostics;
using ClientCore;
using Task = System.Threading.Tasks.Task;

namespace ContentBuilder;

/// <summary>Where the kinds of content find their sources, keep costly pieces, report faults and leave their results.</summary>
public sealed partial class Workshop(string source, string output)
{
    private readonly List<string> _faults = [];
    private readonly HashSet<string> _written = [];
    private readonly Dictionary<string, string> _former = [];

    public string Source { get; } = Path.GetFullPath(source);
    public string Output { get; } = Path.GetFullPath(output);

    /// <summary>The files below a folder of the source, in a fixed order.</summary>
    public string[] Files(string folder, string pattern)
    {
        string path = Path.Combine(Source, folder);
        if (!Directory.Exists(path)) return [];
        // Hidden ones are those of editors, such as the mark that a file is open.
        return [.. Directory.GetFiles(path, pattern, SearchOption.AllDirectories)
            .Where(file => !Path.GetFileName(file).StartsWith('.')).Order(StringComparer.Ordinal)];
    }

    /// <summary>What <paramref name="make"/> makes, kept under the hash of everything it depends on.</summary>
    public byte[] Cached(string kind, string ingredients, Func<byte[]> make)
    {
        if (Recall(kind, ingredients) is { } known) return known;
        byte[] made = make();
        Remember(kind, ingredients, made);
        return made;
    }

    /// <summary>What was last remembered for a key; who asks must know whether it is still right.</summary>
    public byte[]? Recall(string kind, string key) => Store.Shared.Recall(kind, key);

    public void Remember(string kind, string key, byte[] content) => Store.Shared.Remember(kind, key, content);

    /// <summary>Leaves a file for the game; a file that has not changed is not touched.</summary>
    public void Write(string name, ReadOnlySpan<byte> content)
    {
        string file = Path.Combine(Output, name);
        lock (_written) _written.Add(file);
        if (File.Exists(file) && content.SequenceEqual(File.ReadAllBytes(file))) return;
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        KeepFormer(file);
        WriteWhole(file, content);
    }

    private string Former => Output + ".former";

    // Later kinds read what earlier ones have written, so a fault that is found at the end has to bring the old files back.
    private void KeepFormer(string file)
    {
        if (!File.Exists(file)) return;
        string copy = Path.Combine(Former, Path.GetRelativePath(Output, file));
        lock (_former)
            if (!_former.TryAdd(file, copy)) return;
        Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
        File.Copy(file, copy, overwrite: true);
    }

    /// <summary>Whether a file from an earlier build is still there; if so, it stays.</summary>
    public bool Keep(string name)
    {
        string file = Path.Combine(Output, name);
        if (!File.Exists(file)) return false;
        lock (_written) _written.Add(file);
        return true;
    }

    /// <summary>A fault in a source ends the build once everything has been read.</summary>
    public void Fault(string file, int line, string message)
    {
        // An empty file has no line.
        string fault = $"{Path.GetRelativePath(Source, file)}:{Math.Max(line, 1)}: {message}";
        lock (_faults)
            if (!_faults.Contains(fault)) _faults.Add(fault);
    }

    public IReadOnlyList<string> Faults => _faults;

    /// <summary>Tells what somebody should know about a source; the build goes on.</summary>
    public void Note(string file, int line, string message) =>
        Console.WriteLine($"{Path.GetRelativePath(Source, file)}:{line}: {message}");

    /// <summary>Builds a kind; who has to wait for it sees that it goes on.</summary>
    public void Run(IKind kind)
    {
        var watch = Stopwatch.StartNew();
        Task work = Task.Run(() => kind.Build(this));
        if (Task.WaitAny([work], 500) < 0)
        {
            Console.Write($"Making {kind.Name} ...");
            while (Task.WaitAny([work], 2000) < 0) Console.Write('.');
            Console.WriteLine($" {watch.Elapsed.TotalSeconds:0} s");
        }
        work.GetAwaiter().GetResult();
    }

    /// <summary>
    /// Removes what no source asks for any more; true when there are no faults. Otherwise tells them, and the game keeps what it
    /// had.
    /// </summary>
    public bool Finish()
    {
        foreach (string fault in _faults.Order()) Console.Error.WriteLine(fault);
        if (_faults.Count > 0)
            foreach (var (file, copy) in _former) File.Move(copy, file, overwrite: true);
        if (Directory.Exists(Former)) Directory.Delete(Former, true);
        if (_faults.Count > 0) return false;
        foreach (string file in Directory.Exists(Output) ? Directory.GetFiles(Output, "*", SearchOption.AllDirectories) : [])
            if (!_written.Contains(file)) File.Delete(file);
        // Names this state of the content, for packs that change it.
        FileHashData.Of(Output).WriteToHashFile(PatchVersion.HashList(Output));
        File.WriteAllText(Stamp, State());
        return true;
    }

    /// <summary>Replaces a file as a whole, also while others write it.</summary>
    internal static void WriteWhole(string file, ReadOnlySpan<byte> content)
    {
        string beside = $"{file}.{Environment.ProcessId}.{Environment.CurrentManagedThreadId}";
        File.WriteAllBytes(beside, content);
        File.Move(beside, file, overwrite: true);
    }
}
