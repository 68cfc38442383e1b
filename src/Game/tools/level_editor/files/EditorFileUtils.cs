namespace ClientCore;

/// <summary>The folder of levels, and names in it.</summary>
public static class EditorFileUtils
{
    // What file systems take, less the endings that a level has while it is written.
    private const int MostBytes = 240;

    /// <summary>The names, without ending, of the files of a folder that end and read so, in their order.</summary>
    public static List<string> getDirecotryInfo(string path, string patten, string keywords)
    {
        checkFolderExist(path);
        return [.. Directory.GetFiles(path).Select(file => Path.GetFileName(file))
            .Where(name => name.EndsWith(patten, StringComparison.Ordinal) && name.Contains(keywords, StringComparison.Ordinal))
            .Select(name => Path.GetFileNameWithoutExtension(name)).Order(StringComparer.Ordinal).Order(new MyDateSorter())];
    }

    public static void checkFolderExist(string path) => Directory.CreateDirectory(path);

    /// <summary>The text of a file; empty when it cannot be read.</summary>
    public static string ReadFile(string filename)
    {
        try { return File.ReadAllText(filename); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return ""; }
    }

    /// <summary>Replaces the file as a whole; tells why it could not, or nothing.</summary>
    public static string? WriteFile(string filename, string text)
    {
        try
        {
            Replace(filename, text);
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return Reason(error); }
    }

    /// <summary>What has kept a file from being written, without the path that may follow.</summary>
    public static string Reason(Exception error) => error.Message.Split(" : '")[0];

    /// <summary>Replaces the file as a whole, unless somebody has protected it: its folder alone would let it happen.</summary>
    public static void Replace(string filename, string text)
    {
        if (File.Exists(filename) && new FileInfo(filename).IsReadOnly)
            throw new UnauthorizedAccessException($"{Path.GetFileName(filename)} is write-protected");
        Files.Replace(filename, System.Text.Encoding.UTF8.GetBytes(text));
    }

    /// <summary>Whether a file can have the name without leaving its folder.</summary>
    public static bool isName(string name) =>
        name.Length > 0 && System.Text.Encoding.UTF8.GetByteCount(name) <= MostBytes && name[0] != '.' && name.TrimEnd() == name
            && name.IndexOfAny([.. Path.GetInvalidFileNameChars(), '\\', ':']) < 0;

    /// <summary>The first number without a level.</summary>
    public static string freeName(string folder)
    {
        int number = 1;
        while (File.Exists(Path.Combine(folder, number + EditorFileManager.Ending))) number++;
        return number.ToString();
    }
}

/// <summary>Sorts names of levels by their number; what is no number comes first.</summary>
public sealed class MyDateSorter : IComparer<string>
{
    public int Compare(string? x, string? y) =>
        x is null || y is null ? (x is null ? 0 : 1) - (y is null ? 0 : 1) : Number(x).CompareTo(Number(y));

    private static int Number(string name) => int.TryParse(name, out int number) ? number : 0;
}
