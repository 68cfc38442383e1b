using ClientCore;

namespace ContentBuilder.Packs;

/// <summary>Makes a pack of what differs between two states of the built content.</summary>
public static class PackWriter
{
    /// <summary>
    /// The paths that a pack has to change. Old pages of pictures may stay: nobody asks for them any more. What has gone comes
    /// first: players have all names in lower case, and a file may only have got a capital letter.
    /// </summary>
    public static string[] Compare(FileHashData before, FileHashData now) =>
        [.. now.CompareWithOldData(before).Where(path => now.FileHash.ContainsKey(path) || !path.EndsWith(".page"))
            .OrderBy(now.FileHash.ContainsKey).ThenBy(path => path, StringComparer.Ordinal)];

    public static void Write(string file, string data, IEnumerable<string> paths)
    {
        BundleChunk[] chunks = [.. paths.AsParallel().AsOrdered().Select(path => Pack(data, path))];
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using FileStream pack = File.Create(file);
        PakFile.Write(pack, ClientCore.Version.GetAppVersion(), ToolsFunctions.GetPlatformDefines(), chunks);
    }

    // A file that has gone leaves an empty one behind.
    private static BundleChunk Pack(string data, string path)
    {
        string source = Path.Combine(data, path), packed = Path.GetTempFileName();
        try
        {
            if (!File.Exists(source)) source = packed;
            string hash = FileUtils.GenMd5Str(source),
                place = PathUtils.CombinePath(PathUtils.AssetsName, PathUtils.StreamingAssetsName, path);
            SevenZipCompressor.CompressFileLZMA(source, packed, SevenZipCompressor.m_BundleAdditionalField);
            return new(PathUtils.GetPatchBundleKeyFromProjectPath(place), hash, File.ReadAllBytes(packed), place);
        }
        finally
        {
            File.Delete(packed);
        }
    }
}
