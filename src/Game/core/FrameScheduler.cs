namespace ClientCore;

/// <summary>Runs actions a number of board ticks later. The board steps it, and empties it for every level.</summary>
public class FrameScheduler
{
    public const int MAX_DELAY = 1024;

    private static FrameScheduler? _instance;
    private readonly Dictionary<int, List<Action>> _delayList = [];
    private int _curFrameID = 1;

    static FrameScheduler() => Singletons.OnReset(() => _instance = null);

    public static FrameScheduler Instance() => _instance ??= new();

    /// <summary>Runs the action after that many ticks, or at once when there are none to wait for.</summary>
    public void add(int frameDelayed, Action func)
    {
        if (frameDelayed <= 0)
        {
            func();
            return;
        }
        if (frameDelayed >= MAX_DELAY) ToolsFunctions.Log("Error!Frame delayed is over " + MAX_DELAY);
        int due = _curFrameID + frameDelayed - 1;
        if (!_delayList.TryGetValue(due, out var actions)) _delayList[due] = actions = [];
        actions.Add(func);
    }

    /// <summary>One tick: what is due runs in the order in which it was added.</summary>
    public void update()
    {
        // The tick is over before its actions run: what they add waits for the next one, and one that fails is not repeated.
        if (!_delayList.Remove(_curFrameID++, out var actions)) return;
        foreach (var action in actions) ToolsFunctions.Guard(action);
    }

    public void clear()
    {
        _curFrameID = 1;
        _delayList.Clear();
    }
}
