namespace ClientCore;

// Whole folders. One that is missing is empty, and nothing has to be done to it.
public static partial class PathUtils
{
    public static void DirectoryCreate(string dirName) => Directory.CreateDirectory(dirName);

    public static bool IsDirectory(string path) => Directory.Exists(path);

    /// <summary>Copies the files that lie directly in a folder; one of that name at the destination is an error.</summary>
    public static void DirectoryCopy(string sourceDirName, string destDirName)
    {
        if (!Directory.Exists(sourceDirName)) return;
        Directory.CreateDirectory(destDirName);
        foreach (string file in Directory.GetFiles(sourceDirName))
            File.Copy(file, Path.Combine(destDirName, Path.GetFileName(file)));
    }

    /// <summary>Deletes a folder with its files; folders below it only when asked to, else they are an error.</summary>
    public static void DirectoryDelete(string dirName, bool recursive)
    {
        if (!Directory.Exists(dirName)) return;
        if (recursive)
            foreach (string folder in Directory.GetDirectories(dirName)) DirectoryDelete(folder, true);
        foreach (string file in Directory.GetFiles(dirName))
        {
            File.SetAttributes(file, FileAttributes.Normal);
            File.Delete(file);
        }
        Directory.Delete(dirName);
    }

    /// <summary>Moves a folder with all that it holds.</summary>
    public static void DirectoryMove(string sourceDirName, string destDirName)
    {
        if (Directory.Exists(sourceDirName)) Directory.Move(sourceDirName, destDirName);
    }

    /// <summary>The full paths of the files that match a wildcard; no pattern matches every file.</summary>
    public static List<string> GetFilesInDirectory(string dirName, string pattern, bool recursive)
    {
        List<string> files = [];
        if (!Directory.Exists(dirName)) return files;
        ToolsFunctions.Guard(() => files.AddRange(Directory.GetFiles(dirName, pattern == "" ? "*" : pattern)));
        if (recursive)
            foreach (string folder in Directory.GetDirectories(dirName))
                files.AddRange(GetFilesInDirectory(folder, pattern, true));
        return files;
    }

    public static List<string> GetMultiFilesInDirectory(string dirName, IEnumerable<string> patterns, bool recursive) =>
        [.. patterns.SelectMany(pattern => GetFilesInDirectory(dirName, pattern, recursive))];

    /// <summary>Deletes what matches a wildcard and can be deleted; a blank one matches nothing.</summary>
    public static void DeleteFilesInDirectory(string dirName, string pattern, bool recursive)
    {
        if (string.IsNullOrWhiteSpace(pattern)) return;
        foreach (string file in GetFilesInDirectory(dirName, pattern, recursive))
        {
            try { File.Delete(file); }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
        }
    }

    /// <summary>The way from one folder, or the folder of a file, to another path.</summary>
    public static string MakeRelativePath(string fromPath, string toPath)
    {
        if (fromPath == "" || toPath == "") return "";
        return Path.GetRelativePath(Directory.Exists(fromPath) ? fromPath : Path.GetDirectoryName(fromPath)!, toPath);
    }
}
