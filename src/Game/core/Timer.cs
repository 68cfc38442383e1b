namespace ClientCore;

/// <summary>
/// Calls back each time its spacing has passed on server time, a number of times or until a budget of time is spent.
/// </summary>
public class Timer
{
    public delegate void MDelegate(Timer timer);
    public delegate void MDelegateParam(List<object> os);

    private readonly MDelegate? _callBack;
    private readonly MDelegateParam? _callBackParams;
    private readonly List<object> _os = [];

    /// <summary>Runs <paramref name="timeCountMax"/> times.</summary>
    public Timer(MDelegate callback, int timeCountMax, int timeSpacing, long timeLast)
    {
        _callBack = callback;
        TimeCountMax = timeCountMax;
        TimeSpacing = timeSpacing;
        TimeLast = timeLast;
    }

    /// <summary>Runs until <paramref name="timeLimit"/> milliseconds are spent.</summary>
    public Timer(MDelegate callback, long timeLimit, int timeSpacing, long timeLast)
    {
        _callBack = callback;
        TimeLimit = timeLimit;
        TimeSpacing = timeSpacing;
        TimeLast = timeLast;
    }

    public Timer(MDelegateParam callback, List<object> os)
    {
        _callBackParams = callback;
        _os = os;
    }

    public ulong TimerID { get; } = ToolsFunctions.GetGuidUI64();

    public long Time { get; set; }

    /// <summary>Server time of the last run, in epoch milliseconds.</summary>
    public long TimeLast { get; set; }

    /// <summary>More than this many milliseconds lie between two runs.</summary>
    public int TimeSpacing { get; set; }

    public int TimeCount { get; set; }

    public int TimeCountMax { get; set; }

    /// <summary>What is left of the budget, in milliseconds.</summary>
    public long TimeLimit { get; set; }

    public long TimerDiffenece { get; set; }

    public void run()
    {
        if (_callBack != null)
        {
            _callBack(this);
            TimeCount++;
        }
        if (_callBackParams != null)
        {
            _callBackParams(_os);
            TimeCount++;
        }
        TimerDiffenece = 0;
    }
}
