namespace ClientCore;

/// <summary>
/// Keeps the game's statistics on this computer, one line an event: date, who was told, what, and the values. Nothing
/// is sent anywhere.
/// </summary>
internal static class StatsFile
{
    private const int MaxSize = 1 << 20;

    public static void Write(string sink, string operation, params object?[] values)
    {
        string line = string.Join('\t', [$"{Clock.Now:yyyy-MM-dd HH:mm:ss}", sink, operation, .. values.Select(Text)]);
        try
        {
            Append(line + "\n");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            ToolsFunctions.LogWarning($"The statistics cannot be written: {error.Message}");
        }
    }

    // One full file is kept beside the one that grows.
    private static void Append(string line)
    {
        string folder = Path.Combine(Files.Persistent, "statistics"), file = Path.Combine(folder, "events.log");
        Directory.CreateDirectory(folder);
        if (new FileInfo(file) is { Exists: true, Length: > MaxSize }) File.Move(file, file + ".old", overwrite: true);
        File.AppendAllText(file, line);
    }

    private static string Text<T>(KeyValuePair<string, T> pair) => $"{pair.Key}={Text(pair.Value)}";

    private static string Text(object? value) => value switch
    {
        IReadOnlyDictionary<string, object> map => string.Join(' ', map.Select(Text)),
        IReadOnlyDictionary<string, string> map => string.Join(' ', map.Select(Text)),
        _ => FormattableString.Invariant($"{value}").ReplaceLineEndings(" ").Replace('\t', ' '),
    };
}
