namespace Neighbours;

/// <summary>The time at the neighbours', in milliseconds since 1970. It never goes back, whatever happens to the computer's clock.</summary>
internal sealed class VillageTime(Book book)
{
    private long _told = book.Number("select value from fact where name = 'time'");
    private long _ahead;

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
        Keep();
    }

    /// <summary>Writes down what the clock has told, for the next run.</summary>
    public void Keep() => book.Write("insert into fact values ('time', $0) on conflict do update set value = $0", Now);
}
