/*
 * Keeps the newest log lines in one static list and draws them on request. Awake hands
 * AddLogInConsole to LogManager, and this class doesn't withdraw it when disabled, so lines gather
 * while the tools are hidden. Access to the list goes through its lock, and OnGui draws from the
 * copy that logs returns.
 */
namespace ClientCore;

/// <summary>The last lines of the log over the left half of the screen; the right half stays free to play.</summary>
public sealed class ShowLog : Component, IDebugPanel
{
    public const int maxLogCount = 100;
    /// <summary>
    /// Counted from the "]:" that Short looks for: with it at 5, a line of 40 characters is shown
    /// from index 27, while one of 27 stays whole.
    /// </summary>
    private const int DateLength = 22;

    internal static readonly Vector2 ButtonSize = new(110, 50);
    private static readonly Color Plain = new(0.7f, 0.95f, 0.55f), Warning = new(1, 0.85f, 0.3f), Error = new(1, 0.54f, 0.48f);

    private static readonly List<ConsoleLogData> Logs = [];

    private Vector2 _scrollPosition;
    private bool _isShowLog;

    static ShowLog() => Singletons.OnReset(ClearLogs);

    /// <summary>The oldest first. Lines come from other threads, too.</summary>
    public static ConsoleLogData[] logs
    {
        // The copy lets the caller loop without holding the lock, and a line added meanwhile can't
        // disturb that loop.
        get { lock (Logs) return [.. Logs]; }
    }

    public static void AddLogInConsole(ConsoleLogData logData)
    {
        lock (Logs)
        {
            if (Logs.Count == maxLogCount) Logs.RemoveAt(0);
            Logs.Add(logData);
        }
    }

    public static void ClearLogs()
    {
        lock (Logs) Logs.Clear();
    }

    public void OnGui(Gui gui)
    {
        gui.BeginRow();
        gui.Space(Camera.Area.X - ButtonSize.X - 8);
        if (gui.Button(_isShowLog ? "HideLog" : "ShowLog", ButtonSize)) _isShowLog = !_isShowLog;
        gui.EndRow();
        if (!_isShowLog) return;
        Vector2 half = new(Camera.Area.X / 2, Camera.Area.Y - ButtonSize.Y - 4 - WFPS.Size.Y);
        gui.Begin(new(0, ButtonSize.Y + 4), half);
        gui.BeginRow();
        if (gui.Button("Clear", ButtonSize)) ClearLogs();
        gui.Space(half.X - ButtonSize.X - ButtonSize.Y - 24);
        if (gui.Button("X", new(ButtonSize.Y))) _isShowLog = false;
        gui.EndRow();
        gui.BeginScroll("lines", half - new Vector2(8, ButtonSize.Y + 16), ref _scrollPosition);
        foreach (ConsoleLogData line in logs) gui.Label(Short($"{line.log}"), ColorOf(line.type));
        gui.End();
        gui.End();
    }

    protected override void Awake() => LogManager.SetAddLogInConsoleDelegate(AddLogInConsole);

    // The date and the sign of the log would fill the half.
    private static string Short(string line) =>
        line.IndexOf("]:") is > 0 and var sign && line.Length > sign + DateLength ? line[(sign + DateLength)..] : line;

    /// <summary>
    /// Levels other than Log and Warning get the error colour.
    /// </summary>
    private static Color ColorOf(LogLevel level) => level switch
    {
        LogLevel.Log => Plain,
        LogLevel.Warning => Warning,
        _ => Error,
    };
}
