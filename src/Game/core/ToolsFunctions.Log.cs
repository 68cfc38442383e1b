namespace ClientCore;

// The front end of logging: stamps a line and hands it on.
public static partial class ToolsFunctions
{
    /// <summary>A line for developers; release builds drop it unless the configuration asks for it.</summary>
    public static void Log(object message)
    {
        if (!Device.IsDebug && !GameConfig.Singleton.DebugLogInReleaseBuild) return;
        LogManager.Singleton.Log(Stamp("D/", message));
    }

    public static void LogWarning(object message) => LogManager.Singleton.LogWarning(Stamp("W/", message));

    public static void LogError(object message) => LogManager.Singleton.LogError(Stamp("E/", message));

    public static void LogException(Exception exception) => LogManager.Singleton.LogException(Stamp("FAULT_", exception));

    /// <summary>Adds a text to the record file as it is.</summary>
    public static void LogRecord(object value) => LogManager.Singleton.LogRecord(value.ToString() ?? "");

    private static string Stamp(string level, object message) => $"{level}[ClientLog]:{Clock.Now:yyyy-MM-dd HH:mm:ss}:{message}";
}
