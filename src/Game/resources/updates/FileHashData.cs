using System.Security.Cryptography;

namespace ClientCore;

/// <summary>A list of files with the hash of each: two of them tell what has changed in between.</summary>
public sealed class FileHashData
{
    public const char KeyValueSeperator = '\t';

    private readonly Dictionary<string, string> _fileHash;

    public FileHashData() => _fileHash = [];

    /// <summary>Shares the content of another list.</summary>
    public FileHashData(FileHashData other) => _fileHash = other._fileHash;

    public IReadOnlyDictionary<string, string> FileHash => _fileHash;

    /// <summary>All files below a folder, in the order of their paths.</summary>
    public static FileHashData Of(string folder)
    {
        var list = new FileHashData();
        string[] files = [.. Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)];
        foreach (var (file, hash) in files.AsParallel().AsOrdered().Select(file => (file, FileUtils.GenMd5Str(file))))
            list.AddFileHashPair(Path.GetRelativePath(folder, file), hash);
        return list;
    }

    /// <summary>Names a list by all that it holds; empty when there is no such file.</summary>
    public static string NameOf(string hashFile) =>
        File.Exists(hashFile) ? Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(hashFile)))[..16] : "";

    public void ReadFromHashFile(string hashFile) => ToolsFunctions.Guard(() =>
    {
        if (FileUtils.ReadFileByBytes(hashFile) is not { } file) return;
        using var reader = new StreamReader(file);
        while (reader.ReadLine()?.Trim() is { } line)
        {
            if (line is "" or ['#', ..]) continue;
            if (line.Split(KeyValueSeperator) is [var hash, var path]) _fileHash.Add(path, hash);
            else ToolsFunctions.LogError($"FileHash.ReadFromFile invalid key value {line}");
        }
    });

    public void WriteToHashFile(string hashFile) => ToolsFunctions.Guard(() =>
        FileUtils.WriteAllText(hashFile,
            string.Concat(_fileHash.Select(pair => $"{pair.Value}{KeyValueSeperator}{pair.Key.Replace('\\', '/')}\n"))));

    public void AddFileHashPair(string filePath, string fileHash)
    {
        if (!_fileHash.TryAdd(filePath, fileHash))
            ToolsFunctions.LogError($"FileHash.AddPatch add an existing version {filePath}");
    }

    public void RemoveFileHashPair(string filePath) => _fileHash.Remove(filePath);

    public bool ContainsSameHashPair(string filePath, string fileHash) => _fileHash.GetValueOrDefault(filePath) == fileHash;

    /// <summary>Every path that is new, has gone or has another hash.</summary>
    public string[] CompareWithOldData(FileHashData old) =>
    [
        .. old._fileHash.Where(pair => !ContainsSameHashPair(pair.Key, pair.Value)).Select(pair => pair.Key),
        .. _fileHash.Keys.Where(path => !old._fileHash.ContainsKey(path)),
    ];
}
