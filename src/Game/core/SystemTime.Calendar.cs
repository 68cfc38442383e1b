namespace ClientCore;

// Days, weeks and months on the device's calendar, each moment with the zone's rule for that moment.
public sealed partial class SystemTime
{
    private static readonly long First = UtcOfYear(2), Last = UtcOfYear(9998);

    /// <summary>Today as yyyymmdd.</summary>
    public int CurrentDataInt => GetCurrentDateInt();

    public int Year => CurrentDataInt / 10000;

    public int Month => CurrentDataInt / 100 % 100;

    public int Day => CurrentDataInt % 100;

    public int GetCurrentDateInt() => GetDateInt(ServerTime);

    /// <summary>The date as yyyymmdd.</summary>
    public int GetDateInt(long utc)
    {
        var date = Local(utc);
        return date.Year * 10000 + date.Month * 100 + date.Day;
    }

    public bool IsTheSameDay(long first, long second) => GetDateInt(first) == GetDateInt(second);

    /// <summary>The same for two times in seconds.</summary>
    public bool IsTheSameDay(int first, int second) => IsTheSameDay(first * 1000L, second * 1000L);

    /// <summary>The same for days that begin <paramref name="delta"/> milliseconds before midnight.</summary>
    public bool IsTheSameDay(long first, long second, long delta) => IsTheSameDay(first + delta, second + delta);

    /// <summary>
    /// Whether a later day than that of <paramref name="utc"/> has begun. A clock that was set back begins none; a
    /// time that no calendar has is over.
    /// </summary>
    public bool IsDayOver(long utc) => utc > Last || GetDateInt(utc) < CurrentDataInt;

    /// <summary>Weeks run from Monday to Sunday.</summary>
    public bool IsTheSameWeek(long first, long second) => Monday(first) == Monday(second);

    /// <summary>The second at which the next week begins.</summary>
    public int NextWeek => (int)(UtcOf(Monday(ServerTime).AddDays(DAYS_PER_WEEK)) / MILLISECONDS_PER_SECOND);

    /// <summary>The second at which today's clocks show an hour; 24 is the next midnight.</summary>
    public int Today(int hour) => (int)(UtcOf(Local(ServerTime).Date.AddHours(hour)) / MILLISECONDS_PER_SECOND);

    /// <summary>Monday 1 to Sunday 7.</summary>
    public int GetDayOfWeek(long utc) => Weekday(Local(utc));

    /// <summary>Epoch seconds of the midnight at which a date (yyyymmdd) begins.</summary>
    public int ConvertDateIntToUtc(int dateInt) => (int)(Midnight(dateInt) / MILLISECONDS_PER_SECOND);

    public void GetCurTimeInt(out int hour, out int minute, out int second)
    {
        var time = Local(ServerTime);
        (hour, minute, second) = (time.Hour, time.Minute, time.Second);
    }

    /// <summary>Whether today lies between two dates (yyyyMMdd), the first included, the last not.</summary>
    public bool getIsCurTimeInTimes(string start, string end)
    {
        long now = ServerTime;
        return now >= Midnight(StringUtils.StringToInt(start)) && now < Midnight(StringUtils.StringToInt(end));
    }

    /// <summary>
    /// The midnight at which that day began, plus the milliseconds within the second of <paramref name="utc"/>.
    /// </summary>
    public long GetZeroTime(long utc) => UtcOf(Local(utc).Date) + utc % MILLISECONDS_PER_SECOND;

    public int DaysInMonth(long utc)
    {
        var date = Local(utc);
        return DateTime.DaysInMonth(date.Year, date.Month);
    }

    /// <summary>
    /// Calendar days from <paramref name="utc"/> to today; tomorrow counts as 0 too, as part of a day is never counted.
    /// </summary>
    public int GetDaysBetweenCurrent(long utc)
    {
        int days = (int)(Local(ServerTime).Date - Local(utc).Date).TotalDays;
        return days < 0 ? days + 1 : days;
    }

    /// <summary>Whole days of 24 hours since <paramref name="utc"/>.</summary>
    public int BetweenDaysWithCurrent(long utc) => (int)((ServerTime - utc) / (SECONDS_PER_DAY * MILLISECONDS_PER_SECOND));

    /// <summary>1 for the week in which the month begins, partial or not.</summary>
    public int GetWeekOfMonth(long utc)
    {
        var date = Local(utc);
        int daysBefore = Weekday(date.AddDays(1 - date.Day)) - 1;
        return (date.Day + daysBefore - 1) / 7 + 1;
    }

    public int BeginYear() => GameBegin() / 10000;

    public int BeginMonth() => GameBegin() / 100 % 100;

    public int BeginDay() => GameBegin() % 100;

    private static int GameBegin() => TableDB.Singleton.GameCofnigTable.Find(1)?.m_GameBeginTime ?? 0;

    private static DateTime Monday(long utc)
    {
        var date = Local(utc).Date;
        return date.AddDays(1 - Weekday(date));
    }

    private static int Weekday(DateTime date) => date.DayOfWeek == DayOfWeek.Sunday ? 7 : (int)date.DayOfWeek;

    private static long UtcOfYear(int year) =>
        (new DateTime(year, 1, 1) - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;

    // A date that does not exist counts as one that has long passed.
    private static long Midnight(int dateInt)
    {
        var (year, month, day) = (dateInt / 10000, dateInt / 100 % 100, dateInt % 100);
        bool exists = year is > 0 and < 9999 && month is >= 1 and <= 12 && day >= 1 && day <= DateTime.DaysInMonth(year, month);
        return exists ? UtcOf(new DateTime(year, month, day)) : 0;
    }

    // A damaged record may hold a time that no calendar has: it counts as the nearest one.
    private static DateTime Local(long utc) =>
        TimeZoneInfo.ConvertTimeFromUtc(DateTime.UnixEpoch.AddMilliseconds(Math.Clamp(utc, First, Last)), Clock.Zone);

    // Where the clocks skip midnight, the day begins with the first minute that exists.
    private static long UtcOf(DateTime date)
    {
        while (Clock.Zone.IsInvalidTime(date)) date = date.AddMinutes(15);
        return (TimeZoneInfo.ConvertTimeToUtc(date, Clock.Zone) - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;
    }
}
