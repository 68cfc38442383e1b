namespace Neighbours;

/// <summary>
/// The time at the neighbours', in milliseconds since 1970. It never goes back, whatever happens to the computer's clock:
/// after a date that was wrong it goes on from there, day by day. Whoever turns the clock again and again waits instead.
/// </summary>
internal sealed class VillageTime
{
    private const long ADay = 86_400_000, AWeek = 7 * ADay, AMonth = 30 * ADay;

    private readonly Book _book;
    private long _told;
    private long _ahead;

    public VillageTime(Book book)
    {
        _book = book;
        _told = Fact("time");
        _ahead = Fact("ahead");
        if (_told - Device - _ahead <= ADay || Math.Abs(Device - Fact("mended")) < AMonth) return;
        // Whole weeks, so that midnight and Monday come when the player expects them.
        Write("ahead", _ahead = (_told - Device + AWeek - 1) / AWeek * AWeek);
        Write("mended", Device);
    }

    public long Now
    {
        get
        {
            long now = Device + _ahead;
            if (now < _told) _ahead += _told - now;
            return _told = Math.Max(now, _told);
        }
    }

    /// <summary>Now in seconds, as the game counts most times.</summary>
    public int Second => (int)(Now / 1000);

    /// <summary>The number of this day, which begins at the player's midnight.</summary>
    public int Day => DayOf(Second);

    /// <summary>The number of this week, which begins on Monday.</summary>
    public int Week => (Day + 3) / 7;

    /// <summary>How long this day has lasted.</summary>
    public int SecondsOfDay
    {
        get
        {
            DateTime utc = DateTime.UnixEpoch.AddSeconds(Second);
            return (int)(utc + Clock.Zone.GetUtcOffset(utc)).TimeOfDay.TotalSeconds;
        }
    }

    private static long Device => (Clock.UtcNow - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;

    public static int DayOf(int second)
    {
        DateTime utc = DateTime.UnixEpoch.AddSeconds(second);
        return (int)((utc + Clock.Zone.GetUtcOffset(utc) - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerDay);
    }

    public void Skip(TimeSpan time)
    {
        _ahead += (long)time.TotalMilliseconds;
        Write("ahead", _ahead);
        Keep();
    }

    /// <summary>Writes down what the clock has told, for the next run.</summary>
    public void Keep() => Write("time", Now);

    private long Fact(string name) => _book.Number("select value from fact where name = $0", name);

    private void Write(string name, long value) =>
        _book.Write("insert into fact values ($0, $1) on conflict do update set value = $1", name, value);
}
