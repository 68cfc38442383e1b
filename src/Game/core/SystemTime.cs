using System.Globalization;

namespace ClientCore;

/// <summary>The game's clock: the device's, shifted to what the server last reported. Times are epoch milliseconds.</summary>
public sealed partial class SystemTime : TSingleton<SystemTime>
{
    public const long DAYS_PER_WEEK = 7;
    public const long MAX_DAYS_PER_MONTH = 31;
    public const long SECONDS_PER_MIN = 60;
    public const long SECONDS_PER_HOUR = 3600;
    public const long SECONDS_PER_DAY = 86400;
    public const long SECONDS_PER_WEEK = 604800;
    public const long MILLISECONDS_PER_SECOND = 1000;
    public const long TICKS_PER_SECOND = 10000000;

    /// <summary>
    /// Whatever date the device has, the game counts no further than this year: records and messages hold seconds in 32 bits,
    /// until 2038. It is a leap year and so has every date.
    /// </summary>
    private const int LastYear = 2036;

    private readonly DateTime _beginTime = Clock.UtcNow;
    private readonly long _beginTicks = Environment.TickCount64;
    private long _serverTime;
    private long _clientTime = DeviceTime;
    private long _currentRunTime;

    private SystemTime() { }

    /// <summary>The device's clock in epoch milliseconds.</summary>
    public static long DeviceTime
    {
        get
        {
            DateTime now = Clock.UtcNow;
            if (now.Year > LastYear) now = now.AddYears(LastYear - now.Year);
            return (now - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;
        }
    }

    /// <summary>The server's time now. Set it to what the server reports; until then it is the device's time.</summary>
    public long ServerTime
    {
        get => _serverTime > 0 ? DeviceTime + _serverTime - _clientTime : DeviceTime;
        set
        {
            _serverTime = value;
            _clientTime = DeviceTime;
        }
    }

    public int ServerTimeSecond => (int)(ServerTime / MILLISECONDS_PER_SECOND);

    /// <summary>Adds a frame to the run time of the main loop.</summary>
    public void Tick(long deltaTimeInMillisecond) => _currentRunTime += deltaTimeInMillisecond;

    public long GetCurrentRunTime() => _currentRunTime;

    public int GetCurrentRunTimeSeconds() => (int)(_currentRunTime / MILLISECONDS_PER_SECOND);

    /// <summary>Milliseconds since this clock was made, whatever happens to the device's clock.</summary>
    public long GetMilliSeconds() =>
        Clock.Date is { } date
            ? (date - _beginTime).Ticks / TimeSpan.TicksPerMillisecond
            : Environment.TickCount64 - _beginTicks;

    /// <summary>Seconds as hours, minutes and seconds: 25:01:01.</summary>
    public static string GetTimeFormat(int time) => $"{time / 3600:D2}:{time % 3600 / 60:D2}:{time % 60:D2}";

    /// <summary>Seconds as minutes and seconds: 02:05.</summary>
    public static string GetTimeMinFormat(int time) => $"{time / 60:D2}:{time % 60:D2}";

    public string GetDateByFormat(long utc, string format) => Local(utc).ToString(format, CultureInfo.InvariantCulture);
}
