namespace ClientCore;

/// <summary>
/// Brings the tools for developers into a run with a log: the panel, the log on the screen and the counter of pictures.
/// F7 shows and hides them; on a touch screen eleven taps with two fingers do.
/// </summary>
public sealed class ClientDebug : Component, IUpdate
{
    private const int Taps = 10;
    private const double Longest = 4;

    private Component[] _tools = [];
    private int _clickCount, _fingers;
    private double _startTime;

    /// <summary>The tools are seen.</summary>
    public bool m_DebugDisplayState { get; private set; }

    public void SetDebugActive(bool bActive)
    {
        m_DebugDisplayState = bActive;
        foreach (Component tool in _tools) tool.Enabled = bActive;
    }

    public void Update()
    {
        if (Keys.WentDown(Key.F7) || HasTappedOften()) SetDebugActive(!m_DebugDisplayState);
        _fingers = Pointer.Fingers;
    }

    protected override void Awake()
    {
        _tools = [Node.Add<ShowLog>(), Node.Add<DebugSetting>(), Node.Add<WFPS>()];
        SetDebugActive(false);
    }

    private bool HasTappedOften()
    {
        if (!GameConfig.Singleton.IsEnableDebug || _fingers != 2 || !Pointer.WentUp) return false;
        if (_clickCount == 0) _startTime = Clock.RealTime;
        if (_clickCount >= Taps)
        {
            _clickCount = 0;
            return true;
        }
        _clickCount = Clock.RealTime <= _startTime + Longest ? _clickCount + 1 : 0;
        return false;
    }
}
