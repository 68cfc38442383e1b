using System.Text;

namespace ClientCore;

/// <summary>
/// A list of packs in the order in which they are installed: what the content server offers, or what has been installed.
/// </summary>
public sealed class PatchVersion
{
    public const string m_DefaultPatchVersion = "0";
    public const string AppVersionKey = "AppVersion";
    public const string VersionKey = "Version";
    public const string SizeKey = "Size";
    public const char ValueKeyValueSeperator = '=';
    public const char PatchKeyValueSeperator = '-';

    // Readers that do not know these lines pass over them.
    private const string ContentKey = "Content", HashKey = "Hash";

    private readonly Dictionary<string, string> _patchFile = [];
    private readonly Dictionary<string, string> _hashes = [];

    public PatchVersion() { }

    /// <summary>A list that was stored; an empty one when there is no such file.</summary>
    public PatchVersion(string file)
    {
        if (FileUtils.ReadFileByBytes(file) is { } text) ToolsFunctions.Guard(() => Read(text));
    }

    /// <summary>A list that was downloaded.</summary>
    public PatchVersion(byte[] text)
    {
        if (text.Length == 0) ToolsFunctions.LogError("The patch version file buffer is empty!!");
        ToolsFunctions.Guard(() => Read(new MemoryStream(text)));
    }

    /// <summary>The version of the program for which the packs are made; empty when the list does not say.</summary>
    public string AppVersion { get; private set; } = "";

    /// <summary>The name of the content that the packs change; the same program may come with another.</summary>
    public string Content { get; set; } = "";

    public string Version { get; private set; } = m_DefaultPatchVersion;

    /// <summary>Bytes, whatever its name says.</summary>
    public long SizeInKB { get; private set; }

    /// <summary>The files of the packs by the version to which they lead.</summary>
    public IReadOnlyDictionary<string, string> PatchFile => _patchFile;

    /// <summary>The name of the content that came with this program.</summary>
    public static string ShippedContent => FileHashData.NameOf(HashList(PathUtils.StreamingAssetsPath));

    /// <summary>Whether these packs are for this program and the content that came with it.</summary>
    public bool IsForThisGame => AppVersion == ClientCore.Version.GetAppVersion() && Content == ShippedContent;

    public static string CurrentVersion => Clock.Now.ToString("yyyyMMddHHmm");

    /// <summary>Where a folder of built content keeps the hashes of all its files.</summary>
    public static string HashList(string data) => PathUtils.CombinePath(data, "files.hash");

    public static string GetPatchFileName(string oldVersion, string newVersion) =>
        $"{oldVersion}{PatchKeyValueSeperator}{newVersion}{PatchUtils.PatchExtensionName}";

    public static void GetPatchVersionFromPatchFile(string patchFileName, ref string oldVersion, ref string newVersion)
    {
        if (Path.GetFileNameWithoutExtension(patchFileName).Split(PatchKeyValueSeperator) is [var from, var to])
            (oldVersion, newVersion) = (from, to);
        else ToolsFunctions.LogError($"GetPatchVersionFromPatchFile error: {patchFileName}");
    }

    /// <summary>Adds the pack that leads from the version reached to the next.</summary>
    public void AddPatch(string newVersion, string hash = "")
    {
        string file = GetPatchFileName(Version, newVersion);
        if (!_patchFile.TryAdd(newVersion, file))
        {
            ToolsFunctions.LogError($"PatchVersion.AddPatch add an existing version {newVersion}");
            return;
        }
        if (hash != "") _hashes[file] = hash;
        Version = newVersion;
    }

    public void AddPatchSize(long patchFileSize) => SizeInKB += patchFileSize;

    /// <summary>The hash that a pack must have, as the list says.</summary>
    public string HashOf(string patchFile) => _hashes.GetValueOrDefault(patchFile, "");

    /// <summary>The same list without its last pack.</summary>
    public PatchVersion WithoutLast()
    {
        var list = new PatchVersion { Content = Content };
        foreach (var (version, file) in _patchFile.SkipLast(1)) list.AddPatch(version, HashOf(file));
        return list;
    }

    /// <summary>The list as it is stored and sent; it is always one for this version of the program.</summary>
    public override string ToString()
    {
        var text = new StringBuilder();
        foreach (var (key, value) in (ReadOnlySpan<(string, object)>)
            [(AppVersionKey, ClientCore.Version.GetAppVersion()), (VersionKey, Version), (SizeKey, SizeInKB),
                (ContentKey, Content)])
            text.Append($"{key}{ValueKeyValueSeperator}{value}\n");
        foreach (string file in _patchFile.Values) text.Append($"{file}\n");
        foreach (var (file, hash) in _hashes)
            text.Append($"{HashKey}{ValueKeyValueSeperator}{hash} {file[..^PatchUtils.PatchExtensionName.Length]}\n");
        return text.ToString();
    }

    // A line that makes no sense is passed over. Only a size that is no number, or a version that comes twice, ends the list.
    private void Read(MemoryStream text)
    {
        using var reader = new StreamReader(text);
        while (reader.ReadLine()?.Trim() is { } line)
        {
            if (line == "") ToolsFunctions.Log("PatchVersion.ReadFromFile line is empty!");
            else if (line[0] == '#') continue;
            else if (line.StartsWith(AppVersionKey)) AppVersion = Value(line, AppVersionKey) ?? AppVersion;
            else if (line.StartsWith(VersionKey)) Version = Value(line, VersionKey) ?? Version;
            else if (line.StartsWith(SizeKey))
                SizeInKB = Value(line, SizeKey) is { } size ? StringUtils.StringToLong(size) : SizeInKB;
            else if (line.StartsWith(ContentKey)) Content = Value(line, ContentKey) ?? Content;
            else if (line.StartsWith(HashKey) && Value(line, HashKey)?.Split(' ') is [var hash, var pack])
                _hashes[pack + PatchUtils.PatchExtensionName] = hash;
            else if (line.EndsWith(PatchUtils.PatchExtensionName))
            {
                if (line[..^PatchUtils.PatchExtensionName.Length].Split(PatchKeyValueSeperator) is [_, var version])
                    _patchFile.Add(version, line);
                else Refuse(line);
            }
        }
        ToolsFunctions.Log($"The patch version file Content is {this}");
    }

    private static string? Value(string line, string key)
    {
        if (line.Split(ValueKeyValueSeperator) is [var name, var value] && name.Trim() == key) return value.Trim();
        Refuse(line);
        return null;
    }

    private static void Refuse(string line) => ToolsFunctions.LogError($"PatchVersion.ReadFromFile invalid key value {line}");
}
