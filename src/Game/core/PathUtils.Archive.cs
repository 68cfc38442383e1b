namespace ClientCore;

// Where downloaded content lies, and where it comes from.
public static partial class PathUtils
{
    /// <summary>The folder of downloaded and installed content; made when it is missing.</summary>
    public static string ArchivePath
    {
        get
        {
            string folder = CombinePath(Files.Persistent, "archive");
            Directory.CreateDirectory(folder);
            return folder;
        }
    }

    public static string PatchArchivePath => CombinePath(ArchivePath, Version.GetAppVersion());
    public static string BytesArchivePath => CombinePath(PatchArchivePath, "assets/streamingassets/binary");
    public static string BundlesManualPath => CombinePath(ArchivePath, "manual");
    public static string PatchVersionFile => CombinePath(ArchivePath, PatchVersionFileName);
    public static string HotConfigFile => archived(HotConfigDownloadURL);
    public static string UpdateInfoFile => archived(UpdateInfoDownloadURL);
    public static string AfficheFile => archived(AfficheDownloadUrl);

    public static string HotConfigDownloadURL => "";
    public static string UpdateInfoDownloadURL => "";
    public static string AfficheDownloadUrl => "";

    /// <summary>A path flattened into one lower-case file name.</summary>
    public static string GetPatchBundleKeyFromProjectPath(string projectPath) =>
        projectPath.Replace('/', '_').Replace('\\', '_').Trim().ToLowerInvariant();

    public static string GetProjectPathFromPatchBundleKey(string patchBundleKey) => patchBundleKey.Replace('_', '/');

    public static string GetArchivePathFromProjectPath(string projectPath) =>
        CombinePath(PatchArchivePath, projectPath.ToLowerInvariant());

    public static string GetFileFullPathFromArchivePath(string fileArchivePath) => CombinePath(PatchArchivePath, fileArchivePath);

    /// <summary>The file that a read of <paramref name="filePath"/> opens: an installed newer copy of a shipped file, else the file.</summary>
    public static string GetStreamingAssetsBundlePath(string filePath)
    {
        string shipped = CombinePath(StreamingAssetsWWWPath);
        if (!filePath.StartsWith(shipped, StringComparison.Ordinal)) return filePath;
        string copy = GetArchivePathFromProjectPath(CombinePath(AssetsName, StreamingAssetsName, filePath[shipped.Length..]));
        return File.Exists(copy) ? copy : filePath;
    }

    private static string archived(string address) => address == "" ? "" : CombinePath(ArchivePath, address.Split('/')[^1]);
}
