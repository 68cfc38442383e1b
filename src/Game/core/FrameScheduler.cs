namespace ClientCore;

/// <summary>Runs actions a number of board ticks later. The board steps it, and empties it for every level.</summary>
public class FrameScheduler
{
    public const int MAX_DELAY = 1024;

    private static FrameScheduler? instance;
    private readonly Dictionary<int, List<Action>> delayList = [];
    private int curFrameID = 1;

    static FrameScheduler() => Singletons.OnReset(() => instance = null);

    public static FrameScheduler Instance() => instance ??= new();

    /// <summary>Runs the action after that many ticks, or at once when there are none to wait for.</summary>
    public void add(int frameDelayed, Action func)
    {
        if (frameDelayed <= 0)
        {
            func();
            return;
        }
        if (frameDelayed >= MAX_DELAY) ToolsFunctions.Log("Error!Frame delayed is over " + MAX_DELAY);
        int due = curFrameID + frameDelayed - 1;
        if (!delayList.TryGetValue(due, out var actions)) delayList[due] = actions = [];
        actions.Add(func);
    }

    /// <summary>One tick: what is due runs in the order in which it was added.</summary>
    public void update()
    {
        // The tick is over before its actions run: what they add waits for the next one, and one that fails is not repeated.
        if (!delayList.Remove(curFrameID++, out var actions)) return;
        foreach (var action in actions) ToolsFunctions.Guard(action);
    }

    public void clear()
    {
        curFrameID = 1;
        delayList.Clear();
    }
}
