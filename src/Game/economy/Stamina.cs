namespace ClientCore;

/// <summary>
/// Gives stamina back, a point at a time, up to the maximum. The record keeps the time of the last point, so that the
/// time while the game was away counts as well.
/// </summary>
public sealed class Stamina : TSingleton<Stamina>
{
    private Timer? _timer;

    private Stamina()
    {
    }

    /// <summary>Runs while stamina recovers.</summary>
    public Timer? Timer => _timer;

    /// <summary>The time for one point, in milliseconds.</summary>
    public int TimerSpacing { get; private set; }

    public int MaxStamina { get; private set; }

    /// <summary>Whether more would be of use: it is not full, nor without end.</summary>
    public static bool IsMissing =>
        GameRecord.User.stamina < TableGameConfig.Row.m_MaxStamina && !GameRecord.User.isStaminaUnlimited;

    /// <summary>Set until the map has started the recovery for the first time.</summary>
    public bool FirstFlag { get; set; } = true;

    /// <summary>Reads maximum and time from the tables and starts the recovery when stamina is missing.</summary>
    public void Init()
    {
        Table<TableGameConfig> table = TableDB.Singleton.GameCofnigTable;
        if (table.Find(1) is not { } row)
        {
            if (table.RowCount() > 0) LogMissingConfig();
            return;
        }
        MaxStamina = row.m_MaxStamina;
        TimerSpacing = Math.Max(row.m_StaminaRecoverTime, 1) * 1000;
        TimerCreate();
    }

    /// <summary>Starts the recovery and adds what is due since the last point.</summary>
    public void TimerCreate()
    {
        UserSetting user = GameRecord.User;
        if (TimerSpacing == 0 || user.stamina >= MaxStamina) return;
        long now = SystemTime.Singleton.ServerTime;
        // A time in the future comes from a clock that was set back since.
        if (user.staminaLastTime == 0 || user.staminaLastTime > now)
        {
            user.staminaLastTime = now;
            GameRecord.Singleton.SaveUser(false);
        }
        if (_timer is null)
        {
            _timer = new Timer(Update, long.MaxValue, TimerSpacing, user.staminaLastTime);
            TimerManager.Singleton.timerAttach(_timer);
        }
        if (now - user.staminaLastTime > TimerSpacing) staminaCalculate();
    }

    /// <summary>Ends the recovery.</summary>
    public void TimerStop()
    {
        if (_timer is null) return;
        Detach();
        GameRecord.User.staminaLastTime = 0;
        GameRecord.Singleton.SaveUser(false);
    }

    /// <summary>
    /// A point is due, or several after the computer has slept. The next one counts from the last, not from now: it comes when
    /// its countdown ends.
    /// </summary>
    public void Update(Timer timer)
    {
        staminaCalculate();
        if (_timer is null) return;
        Detach();
        TimerCreate();
    }

    /// <summary>Adds the points that are due; what has passed of the next one stays counted.</summary>
    public void staminaCalculate()
    {
        UserSetting user = GameRecord.User;
        long now = SystemTime.Singleton.ServerTime;
        // The clock was set back since the last point. The timer has counted the time for this one.
        if (user.staminaLastTime > now) user.staminaLastTime = now - TimerSpacing;
        long points = (now - user.staminaLastTime) / TimerSpacing;
        if (points > 0)
        {
            user.staminaLastTime += points * TimerSpacing;
            if (_timer is not null) _timer.TimeLast = user.staminaLastTime;
            user.stamina = (int)Math.Min(user.stamina + points, MaxStamina);
        }
        if (user.stamina >= MaxStamina) TimerStop();
        GameRecord.Singleton.SaveUser(true);
    }

    /// <summary>Stops counting while the game is away; the time of the last point stays.</summary>
    public void staminaOnApplicationPauseToBackground()
    {
        if (!IsAtStart()) Detach();
    }

    /// <summary>Adds what came due while the game was away, and goes on.</summary>
    public void staminaOnApplicationPauseToForeground()
    {
        if (!IsAtStart()) TimerCreate();
    }

    internal static void LogMissingConfig() =>
        ToolsFunctions.LogError("Init Scene Error! GameCofnigTable id error! GameCofnigTable id is[1]");

    /// <summary>Another player begins: his map starts the recovery anew.</summary>
    public void StartOver()
    {
        Detach();
        FirstFlag = true;
    }

    private static bool IsAtStart() =>
        World.SceneName == Global.LOGIN_SCENE_NAME || UIManager.Singleton.GetWindow(UIWindowType.UI_BEGIN_GAME) is not null;

    private void Detach()
    {
        if (_timer is not null) TimerManager.Singleton.timerDetach(_timer);
        _timer = null;
    }
}
