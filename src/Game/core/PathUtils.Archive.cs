using System.Runtime.CompilerServices;

namespace ClientCore;

// Where downloaded content lies, and where it comes from.
public static partial class PathUtils
{
    /// <summary>The folder of downloaded and installed content; whoever writes there makes it.</summary>
    public static string ArchivePath => CombinePath(Files.Persistent, "archive");

    public static string PatchArchivePath => CombinePath(ArchivePath, Version.GetAppVersion());
    public static string BytesArchivePath => CombinePath(PatchArchivePath, "assets/streamingassets/binary");
    public static string BundlesManualPath => CombinePath(ArchivePath, "manual");
    public static string PatchVersionFile => CombinePath(ArchivePath, PatchVersionFileName);

    /// <summary>
    /// The content server that the neighbours keep, while it is open. It counts when the settings name no other.
    /// </summary>
    public static string? NeighboursURL { get; set; }

    /// <summary>Where new content comes from; empty when nobody offers any.</summary>
    public static string ContentServer =>
        !GameConfig.Singleton.IsNetEnable ? ""
            : GameConfig.Singleton.CDNServerBaseURL is { Length: > 0 } other ? other
            : NeighboursURL ?? "";

    public static string HotConfigFile => Archived(HotConfigDownloadURL);
    public static string UpdateInfoFile => Archived(UpdateInfoDownloadURL);
    public static string AfficheFile => Archived(AfficheDownloadUrl);

    /// <summary>
    /// Pictures that came with the news, away from everything else: their names are chosen by whoever writes them.
    /// </summary>
    public static string NewsPictures => CombinePath(ArchivePath, "news");

    public static string HotConfigDownloadURL =>
        Address(channel => ["HotConfig", Platform, channel.m_PatchURL, AppVersion, "HotConfig"]);
    public static string UpdateInfoDownloadURL =>
        Address(channel => ["UpdateInfo", Platform, channel.m_PatchURL, AppVersion, "UpdateInfo"]);
    public static string AfficheDownloadUrl => Address(channel => [channel.m_AfficheURL, AppVersion, Platform]);

    private static string Platform => ToolsFunctions.GetPlatformDefines();
    private static string AppVersion => Version.GetAppVersion();

    /// <summary>A path flattened into one lower-case file name.</summary>
    public static string GetPatchBundleKeyFromProjectPath(string projectPath) =>
        projectPath.Replace('/', '_').Replace('\\', '_').Trim().ToLowerInvariant();

    public static string GetProjectPathFromPatchBundleKey(string patchBundleKey) => patchBundleKey.Replace('_', '/');

    public static string GetArchivePathFromProjectPath(string projectPath) =>
        CombinePath(PatchArchivePath, projectPath.ToLowerInvariant());

    public static string GetFileFullPathFromArchivePath(string fileArchivePath) => CombinePath(PatchArchivePath, fileArchivePath);

    /// <summary>
    /// The file that a read of <paramref name="filePath"/> opens: an installed newer copy of a shipped file, else the file.
    /// A folder of such copies stands for a shipped folder in the same way.
    /// </summary>
    public static string GetStreamingAssetsBundlePath(string filePath)
    {
        string shipped = CombinePath(StreamingAssetsWWWPath);
        if (!filePath.StartsWith(shipped, StringComparison.Ordinal)) return filePath;
        string copy = GetArchivePathFromProjectPath(CombinePath(AssetsName, StreamingAssetsName, filePath[shipped.Length..]));
        return Path.Exists(copy) ? copy : filePath;
    }

    /// <summary>
    /// An address on the content server; empty without one, and for a channel that the channel table does not know.
    /// </summary>
    internal static string Address(Func<TableChannel, string[]> parts) =>
        ContentServer != "" && TableDB.Singleton.ChannelTable.Find(GameConfig.Singleton.ChannelID) is { } channel
            ? CombinePath([ContentServer, .. parts(channel)])
            : "";

    // All that comes with the game is read by the same rule, its pictures, layouts and sounds included.
    [ModuleInitializer]
    internal static void ServeNewest() => Files.Newest = GetStreamingAssetsBundlePath;

    /// <summary>Where the picture of an address lies.</summary>
    public static string GetNewsPicture(string address) =>
        CombinePath(NewsPictures,
            string.Concat(address.Split('/')[^1].Where(letter => char.IsLetterOrDigit(letter) || letter is '_' or '-')));

    private static string Archived(string address) => address == "" ? "" : CombinePath(ArchivePath, address.Split('/')[^1]);
}
