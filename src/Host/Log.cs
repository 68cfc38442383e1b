namespace Host;

public enum LogLevel { Error, Assert, Warning, Log, Exception }

/// <summary>What happens, told to whoever listens; what goes wrong also appears on the console.</summary>
public static class Log
{
    /// <summary>Off: nobody is told; the console stays as it is.</summary>
    public static bool Enabled { get; set; } = true;

    /// <summary>Prints every level to the console, not only what goes wrong.</summary>
    public static bool Verbose { get; set; }

    /// <summary>Message, stack trace and level, delivered on the thread that logged.</summary>
    public static event Action<string, string, LogLevel>? Written;

    public static void Info(string message) => Write(message, LogLevel.Log);

    public static void Warning(string message) => Write(message, LogLevel.Warning);

    public static void Error(string message) => Write(message, LogLevel.Error);

    public static void Exception(Exception exception) =>
        Write($"{exception.GetType().Name}: {exception.Message}", exception.StackTrace ?? "", LogLevel.Exception);

    public static void Write(string message, LogLevel level) =>
        Write(message, Enabled && level is LogLevel.Error or LogLevel.Assert ? Environment.StackTrace : "", level);

    private static void Write(string message, string trace, LogLevel level)
    {
        if (Verbose || level != LogLevel.Log) Print(level == LogLevel.Exception ? $"{message}\n{trace}" : message);
        if (Enabled) Written?.Invoke(message, trace, level);
    }

    private static void Print(string line)
    {
        try { Console.Error.WriteLine(line); }
        catch (IOException) { } // the terminal is closed, or the file that it leads to lies on a full disk
    }
}
