namespace ContentBuilder;

// What is as it was when it was last built is not built again.
public sealed partial class Workshop
{
    /// <summary>
    /// Whether nothing has changed since the last build without faults: no source, no result, not this program.
    /// </summary>
    public bool IsFresh => File.Exists(Stamp) && File.ReadAllText(Stamp) == State();

    private string Stamp => Output + ".stamp";

    private string State() => State(Files(Source).Concat(Files(Output)).Concat(Files(AppContext.BaseDirectory)));

    private static IEnumerable<FileInfo> Files(string folder) =>
        Directory.Exists(folder) ? new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories) : [];

    private static string State(IEnumerable<FileInfo> files) =>
        string.Join('\n', files.Select(State).Order(StringComparer.Ordinal));

    private static string State(FileInfo file) =>
        $"{(file.Exists ? file.LastWriteTimeUtc.Ticks : 0)} {(file.Exists ? file.Length : 0)} {file.FullName}";

    /// <summary>
    /// Runs a part of the build that needs only some folders, unless these are as they were when it last ran, and so is what
    /// it left. The code it depends on is told by <paramref name="version"/>.
    /// </summary>
    public void RunOnce(string name, string version, string[] folders, Action run)
    {
        string stamp = $"{Output}.{name}.stamp",
            sources = $"{version}\n{State(folders.SelectMany(folder => Files(Path.Combine(Source, folder))))}";
        string[] known = File.Exists(stamp) ? File.ReadAllText(stamp).Split("\n\n") : [];
        if (known is [var left, var from] && from == sources)
        {
            string[] files = [.. left.Split('\n').Select(line => line.Split(' ', 3)[2])];
            if (State(files.Select(file => new FileInfo(file))) == left)
            {
                _written.UnionWith(files);
                return;
            }
        }
        Directory.CreateDirectory(Output);
        File.Delete(stamp);
        HashSet<string> before = [.. _written];
        int faults = _faults.Count;
        run();
        // The sources come last: a stamp that a full disk has cut off fits none.
        if (_faults.Count == faults)
            File.WriteAllText(stamp, $"{State(_written.Except(before).Select(file => new FileInfo(file)))}\n\n{sources}");
    }
}
