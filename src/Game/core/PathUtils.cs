/*
 * Builds paths as plain strings on the roots that Files and AppContext supply. The folder
 * properties are worked out anew at each read, so they follow a root that changes, and they create
 * nothing. Paths made by CombinePath use forward slashes, which lets GetStreamingAssetsBundlePath
 * recognise shipped files by comparing text.
 */
namespace ClientCore;

/// <summary>Names every folder and file that the game reads or writes.</summary>
public static partial class PathUtils
{
    public const string AssetsName = "Assets";
    public const string StreamingAssetsName = "StreamingAssets";
    public const string ResourcesProjectPath = "Assets/Resources";
    public const string ResourcePath = "Resources";
    public const string ResourcePrefabsAudioPath = "Prefabs/Audio";
    public const string ScenesProjectPath = "Assets/Scenes";
    public const string PatchVersionFileName = "patchversion";

    public static string StreamingAssetsPath => Files.Shipped;
    public static string AssetsPath => AppContext.BaseDirectory;
    public static string PersistentDataPath => Files.Persistent;
    public static string TempPath => CombinePath(Files.Persistent, "temp");
    public static string GameRecordPath => CombinePath(Files.Persistent, "GameRecord");
    /// <summary>
    /// Ends in the platform's own separator, which CombinePath turns into a forward slash.
    /// </summary>
    public static string StreamingAssetsWWWPath => Files.Shipped + Path.DirectorySeparatorChar;

    public static string GameConfigWWWPath => CombinePath(StreamingAssetsWWWPath, "Config");
    public static string TableWWWPath => CombinePath(StreamingAssetsWWWPath, "Table");
    public static string ClientTableWWWPath => CombinePath(TableWWWPath, "Client");
    public static string PublicTableWWWPath => CombinePath(TableWWWPath, "Public");
    public static string SettingWWWPath => CombinePath(StreamingAssetsWWWPath, "SettingFile");
    public static string LevelsWWWPath => CombinePath(StreamingAssetsWWWPath, "Levels");

    /// <summary>Joins parts with single slashes; the last part keeps its end as it is.</summary>
    public static string CombinePath(params string[] paths)
    {
        if (paths.Length == 0) return "";
        // Works on a new array, so the edits below leave the caller's parts alone.
        string[] parts = [.. paths.Select(path => path.Replace('\\', '/'))];
        // A lone part gets its slash too: "a" gives "a/", the form GetStreamingAssetsBundlePath
        // needs as its prefix.
        if (!parts[0].EndsWith('/')) parts[0] += "/";
        for (int i = 1; i < parts.Length; i++)
        {
            if (parts[i].StartsWith('/')) parts[i] = parts[i][1..];
            // Skipping the last part keeps file names intact: "a", "/b", "c.txt" gives
            // "a/b/c.txt".
            if (i < parts.Length - 1 && !parts[i].EndsWith('/')) parts[i] += "/";
        }
        return string.Concat(parts);
    }
}
