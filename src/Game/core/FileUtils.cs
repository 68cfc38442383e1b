using System.Security.Cryptography;

namespace ClientCore;

/// <summary>
/// Reads files whole, an installed newer copy of a shipped file before the file itself; writes and deletes them.
/// </summary>
public static class FileUtils
{
    /// <summary>The content, read from its start, or null when there is no such file.</summary>
    public static MemoryStream? ReadFileByBytes(string name) =>
        ReadFileByBytesFromLocal(PathUtils.GetStreamingAssetsBundlePath(name));

    /// <summary>The same without a look for a newer copy.</summary>
    public static MemoryStream? ReadFileByBytesFromLocal(string fileFullPath)
    {
        if (!File.Exists(fileFullPath)) return null;
        byte[] content = File.ReadAllBytes(fileFullPath);
        return new MemoryStream(content, 0, content.Length, writable: false, publiclyVisible: true);
    }

    /// <summary>The text of a file, or the empty text when it cannot be read.</summary>
    public static string ReadAllText(string path, bool isDesDecrypt)
    {
        var file = ReadFileByBytes(path);
        if (file != null && isDesDecrypt) file = EncryptUtil.Open(file);
        if (file == null) return "";
        using var reader = new StreamReader(file);
        return reader.ReadToEnd();
    }

    /// <summary>The content of a table: null when there is no such file, empty when it cannot be read. Both are logged.</summary>
    public static MemoryStream? ReadTable(string tableFileFullName, bool isDesDecrypt)
    {
        try
        {
            var file = ReadFileByBytes(tableFileFullName);
            if (file == null) ToolsFunctions.LogError($"table[{tableFileFullName}] fail to OpenRead");
            return file != null && isDesDecrypt ? EncryptUtil.Open(file) : file;
        }
        catch (Exception error)
        {
            ToolsFunctions.LogException(error);
            return new MemoryStream();
        }
    }

    public static void FileDelete(string fileName)
    {
        if (File.Exists(fileName)) File.Delete(fileName);
    }

    public static void WriteAllText(string path, string text) => File.WriteAllText(path, text);

    /// <summary>Replaces the file and makes its folder where there is none.</summary>
    public static void WriteAllBytes(string path, byte[] bytes) => Files.Replace(path, bytes);

    /// <summary>32 upper-case hexadecimal digits.</summary>
    public static string GenMd5Str(string path)
    {
        using var file = File.OpenRead(path);
        return Convert.ToHexString(MD5.HashData(file));
    }

    public static List<string>? GetDirFileNames(string dirName) => !Directory.Exists(dirName) ? null :
        [.. Directory.GetFiles(dirName).Select(file => Path.GetFileName(file)).Where(name => !name.EndsWith(".meta"))];
}
