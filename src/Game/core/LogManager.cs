namespace ClientCore;

/// <summary>A message on its way to the log on the screen.</summary>
public readonly record struct ConsoleLogData(LogLevel type, object log);

/// <summary>
/// Hands lines to the host's log and to the screen, and keeps all that the host reports in a file for each level.
/// </summary>
public sealed partial class LogManager : TSingleton<LogManager>
{
    public delegate void AddLogInConsoleDelegate(ConsoleLogData data);

    private static AddLogInConsoleDelegate? _addLogInConsoleDelegate;
    [ThreadStatic] private static bool _reporting;

    private readonly LogFile[] _levels;
    private readonly LogFile _record;

    /// <summary>Off: the lines of the game go nowhere.</summary>
    public bool m_IsShowLog = true;

    static LogManager() => Singletons.OnReset(() => _addLogInConsoleDelegate = null);

    private LogManager()
    {
        string folder = Path.Combine(Files.Persistent, "log");
        _levels = [.. Enum.GetNames<LogLevel>().Select(level => new LogFile(folder, level))];
        _record = new LogFile(folder, "Record");
        Host.Log.Written -= Keep;
        Host.Log.Written += Keep;
    }

    /// <summary>Sets who shows the lines on the screen.</summary>
    public static void SetAddLogInConsoleDelegate(AddLogInConsoleDelegate? dele) => _addLogInConsoleDelegate = dele;

    public void Log(object message) => Write(message, LogLevel.Log);

    public void LogWarning(object message) => Write(message, LogLevel.Warning);

    public void LogError(object message) => Write(message, LogLevel.Error);

    public void LogException(object exception) => Write(exception, LogLevel.Exception);

    /// <summary>Adds a text to the record file as it is.</summary>
    public void LogRecord(string text)
    {
        if (m_IsShowLog) OutPutRecordLog(text);
    }

    public void AddLogInConsole(LogLevel level, object message) => _addLogInConsoleDelegate?.Invoke(new(level, message));

    /// <summary>Keeps a message of the host. Comes on the thread that logged.</summary>
    public void OutPutLog(string condition, string stackTrace, LogLevel level) =>
        Append(_levels[(int)level], $"{Clock.Now:yyyy-MM-dd HH:mm:ss} [{level}] {condition}\n{stackTrace}\n");

    public void OutPutRecordLog(string text) => Append(_record, text);

    /// <summary>Stops listening to the host, until somebody logs through the game again.</summary>
    public void Release()
    {
        Host.Log.Written -= Keep;
        Drop();
    }

    private static void Keep(string message, string trace, LogLevel level) => Singleton.OutPutLog(message, trace, level);

    private void Write(object message, LogLevel level)
    {
        if (!m_IsShowLog) return;
        Host.Log.Write(message.ToString() ?? "", level);
        AddLogInConsole(level, message);
    }

    private void Append(LogFile file, string text)
    {
        try
        {
            file.Append(text);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // On a full disk the report cannot be written either; that is not reported again.
            if (_reporting) return;
            _reporting = true;
            try { LogException(error); }
            finally { _reporting = false; }
        }
    }
}
