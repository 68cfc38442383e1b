using System.Text;

namespace ClientCore;

/// <summary>
/// Installs files of packs, all of them or none: they are gathered aside, and once they are complete a mark says so. Whoever
/// finds the mark, be it after a power cut, only has to bring them to their places.
/// </summary>
public static class Installation
{
    private static string Aside => PathUtils.CombinePath(PathUtils.ArchivePath, "install");
    private static string Gathered => PathUtils.CombinePath(Aside, "files");
    private static string NewManual => PathUtils.CombinePath(Aside, "manual");
    private static string NewVersion => PathUtils.CombinePath(Aside, PathUtils.PatchVersionFileName);
    private static string Mark => PathUtils.CombinePath(Aside, "complete");

    /// <summary>
    /// Puts in order what the last run has left, unless another copy of the game is at work in the player's folder. Call it
    /// before anything of the game's data is read.
    /// </summary>
    public static void Begin()
    {
        // Where the record cannot even be opened, the start itself says so.
        bool isAlone = true;
        ToolsFunctions.Guard(() => isAlone = PlayerPrefsSystem.Singleton.Claim());
        if (!isAlone) return;
        try
        {
            if (File.Exists(Mark)) Finish();
            else Drop();
            PathUtils.DeleteFilesInDirectory(PathUtils.ArchivePath, "*" + PatchUtils.PatchExtensionName, false);
            PathUtils.DeleteFilesInDirectory(PathUtils.ArchivePath, "*" + Files.Unfinished, false);
            // The archive is the game's own; in the player's folder others may keep something, too.
            foreach (string own in (string[])["player.json*", "device"])
                PathUtils.DeleteFilesInDirectory(PathUtils.PersistentDataPath, own + Files.Unfinished, false);
            SevenZipCompressor.Tidy();
            if (!File.Exists(PathUtils.PatchVersionFile)) return;
            HashSet<string> manual = ReadManual(PathUtils.BundlesManualPath);
            if (new PatchVersion(PathUtils.PatchVersionFile).IsForThisGame && manual.IsSubsetOf(Keys(PathUtils.PatchArchivePath)))
                Sweep(manual, withPages: true);
            else Clear();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            ToolsFunctions.LogException(error);
            ToolsFunctions.Guard(Clear);
        }
    }

    /// <summary>Back to what came with the program.</summary>
    public static void Clear()
    {
        // Folders of other versions are of no use any more.
        if (Directory.Exists(PathUtils.ArchivePath))
            foreach (string folder in Directory.GetDirectories(PathUtils.ArchivePath))
                if (System.Version.TryParse(Path.GetFileName(folder), out _)
                    || Path.GetFileName(folder) == Path.GetFileName(Aside))
                    Directory.Delete(folder, true);
        FileUtils.FileDelete(PathUtils.BundlesManualPath);
        FileUtils.FileDelete(PathUtils.PatchVersionFile);
    }

    /// <summary>Forgets what has been gathered. When some of it already lies in its place, nothing installed can stay.</summary>
    public static void Drop()
    {
        if (File.Exists(Mark)) Clear();
        else if (Directory.Exists(Aside)) Directory.Delete(Aside, true);
    }

    /// <summary>Unpacks a file of a pack, checks it and gathers it.</summary>
    public static void Gather(BundleChunk chunk)
    {
        string place = chunk.Place ?? throw new InvalidDataException($"{chunk.m_Path} is no file of the game.");
        string file = PathUtils.CombinePath(Aside, "unpacked");
        Directory.CreateDirectory(Aside);
        File.WriteAllBytes(file, chunk.m_Data);
        SevenZipCompressor.DecompressAssetBundle(file, file);
        if (FileUtils.GenMd5Str(file) != chunk.m_Md5)
            throw new InvalidDataException($"failed to verify bundle chunk named {chunk.m_Key}");
        // This way it is really on the disk before anybody relies on it.
        FileUtils.WriteAllBytes(PathUtils.CombinePath(Gathered, place), File.ReadAllBytes(file));
    }

    /// <summary>Installs what has been gathered. Files that <paramref name="manual"/> does not name are no longer used.</summary>
    public static void Complete(PatchVersion installed, IReadOnlySet<string> manual)
    {
        // Somebody may have tidied up here meanwhile.
        if (!manual.IsSubsetOf(Keys(Gathered).Concat(Keys(PathUtils.PatchArchivePath))))
            throw new IOException("Files that were gathered have gone.");
        Write(NewManual, string.Concat(manual.Select(key => key + "\n")));
        Write(NewVersion, installed.ToString());
        FileUtils.WriteAllBytes(Mark, []);
        Finish();
    }

    public static HashSet<string> ReadManual(string file) => File.Exists(file) ? [.. File.ReadAllLines(file)] : [];

    // May be broken off and begun anew at any step.
    private static void Finish()
    {
        Sweep(ReadManual(NewManual), withPages: false);
        foreach (string file in FilesOf(Gathered))
        {
            string place = PathUtils.GetFileFullPathFromArchivePath(Path.GetRelativePath(Gathered, file));
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            File.Move(file, place, overwrite: true);
        }
        File.Copy(NewManual, PathUtils.BundlesManualPath, overwrite: true);
        File.Copy(NewVersion, PathUtils.PatchVersionFile, overwrite: true);
        File.Delete(Mark);
        Directory.Delete(Aside, true);
    }

    // What is on the screen may still be drawn from a page of pictures; nobody else asks for it, so
    // it can wait for the next start.
    private static void Sweep(HashSet<string> manual, bool withPages)
    {
        foreach (string file in FilesOf(PathUtils.PatchArchivePath))
            if (!manual.Contains(KeyOf(PathUtils.PatchArchivePath, file)) && (withPages || !file.EndsWith(".page")))
                File.Delete(file);
    }

    private static void Write(string file, string text) => FileUtils.WriteAllBytes(file, Encoding.UTF8.GetBytes(text));

    private static IEnumerable<string> Keys(string folder) => FilesOf(folder).Select(file => KeyOf(folder, file));

    private static string KeyOf(string folder, string file) =>
        PathUtils.GetPatchBundleKeyFromProjectPath(Path.GetRelativePath(folder, file));

    private static string[] FilesOf(string folder) =>
        Directory.Exists(folder) ? Directory.GetFiles(folder, "*", SearchOption.AllDirectories) : [];
}
