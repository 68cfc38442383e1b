namespace ClientCore;

/// <summary>Runs the attached timers when they are due on server time.</summary>
public sealed class TimerManager : TSingleton<TimerManager>
{
    private readonly List<Timer> _timerList = [];

    private TimerManager() { }

    public void Init() => _timerList.Clear();

    public void timerAttach(Timer timer)
    {
        if (!_timerList.Contains(timer)) _timerList.Add(timer);
    }

    public void timerDetach(Timer timer) => _timerList.Remove(timer);

    public void timerDetach(ulong timerID)
    {
        int index = _timerList.FindIndex(timer => timer.TimerID == timerID);
        if (index >= 0) _timerList.RemoveAt(index);
    }

    /// <summary>One step: each timer that is due runs once, however long the pause was.</summary>
    public void TimerListUpdate()
    {
        long now = SystemTime.Singleton.ServerTime;
        // From the last to the first: callbacks may detach timers, and what they attach waits for the next step.
        for (int i = _timerList.Count - 1; i >= 0; i--)
        {
            if (i >= _timerList.Count) continue;
            Timer timer = _timerList[i];
            // After the clock was set back a timer counts on from now.
            timer.TimeLast = Math.Min(timer.TimeLast, now);
            if (now - timer.TimeLast > timer.TimeSpacing) RunTimer(timer, now);
        }
    }

    // Timers count on server time, so a pause needs nothing.
    public void timerOnApplicationPauseToBackground() { }

    public void timerOnApplicationPauseToForeground() { }

    private void RunTimer(Timer timer, long now)
    {
        if (timer.TimeCount >= timer.TimeCountMax && timer.TimeLimit <= 0)
        {
            _timerList.Remove(timer);
            return;
        }
        if (timer.TimeLimit > 0) timer.TimeLimit = Math.Max(0, timer.TimeLimit - (now - timer.TimeLast));
        ToolsFunctions.Guard(timer.run);
        if (_timerList.Contains(timer)) timer.TimeLast = now;
    }
}
