namespace Neighbours;

/// <summary>
/// The time at the neighbours', in milliseconds since 1970. It follows the computer's clock. When that was set back, by less
/// than a day since the last run, it goes on from where it was until the clock has caught up. After a date that was wrong it
/// returns to the right one, and nothing that happened is ahead of it.
/// </summary>
internal sealed class VillageTime
{
    private const long ADay = SystemTime.SECONDS_PER_DAY * SystemTime.MILLISECONDS_PER_SECOND;

    /// <summary>What lies ahead when time returns happened just now: at this second, on this day and in this week.</summary>
    private static readonly string[] Changes =
    [
        "update player set born = min(born, $0), seen = min(seen, $0), company = 0, lived = min(lived, $1)",
        "update friend set since = min(since, $0), sent = min(sent, $0), asked = min(asked, $0)",
        "update mail set time = $0 where time > $0",
        "update promise set due = min(due, $0), kept = min(kept, $0)",
        "update or replace heart set day = $1 where day > $1",
        "delete from week where week > $2",
        // Nobody has come further meanwhile.
        "delete from road",
        "insert into road select * from morning",
    ];

    private readonly Book _book;
    private long _told;
    private long _ahead;

    // How far the computer's clock was set back, until it is right again.
    private long _behind;

    public VillageTime(Book book)
    {
        _book = book;
        _told = Fact("time");
        _ahead = Fact("ahead");
        long now = Device + _ahead;
        using Book.Transaction change = book.Begin();
        if (now >= _told - ADay)
        {
            // A later day has come: what was told before is certain.
            if (DayOf(now) > DayOf(_told)) Trust(_told);
            Write("doubted", 0);
        }
        else if (IsRight(now)) Return(now);
        change.Commit();
    }

    public long Now
    {
        get
        {
            long now = Device + _ahead;
            _behind = now < _told ? Math.Max(_behind, _told - now) : 0;
            return _told = now + _behind;
        }
    }

    /// <summary>Now in seconds, as the game counts most times.</summary>
    public int Second => (int)(Now / 1000);

    /// <summary>The number of this day, which begins at the player's midnight.</summary>
    public int Day => DayOf(Now);

    /// <summary>The number of this week, which begins on Monday.</summary>
    public int Week => WeekOf(Day);

    /// <summary>How long this day has lasted.</summary>
    public int SecondsOfDay => (int)Local(Now).TimeOfDay.TotalSeconds;

    private static long Device => SystemTime.DeviceTime;

    /// <summary>The number of the day to which a time belongs.</summary>
    public static int DayOf(long time) => (Local(time) - DateTime.UnixEpoch).Days;

    public static int WeekOf(int day) => (day + 3) / 7;

    public void Skip(TimeSpan time)
    {
        _ahead += (long)time.TotalMilliseconds;
        Write("ahead", _ahead);
        Keep();
    }

    /// <summary>Writes down what the clock has told, for the next run.</summary>
    public void Keep() => Write("time", Now);

    // Either the date was wrong when the neighbours were last awake, or it is now: before a time that is certain, the computer
    // is believed only when it still says so on another day.
    private bool IsRight(long now)
    {
        int day = DayOf(now);
        if (now >= Fact("certain") || Fact("doubted") is > 0 and var doubted && day > doubted) return true;
        if (Fact("doubted") == 0) Write("doubted", day);
        return false;
    }

    private void Trust(long time)
    {
        Write("certain", time);
        _book.Write("delete from morning");
        _book.Write("insert into morning select * from road");
    }

    private void Return(long now)
    {
        _told = now;
        Keep();
        foreach (string change in Changes) _book.Write(change, Second, Day, Week);
    }

    private static DateTime Local(long time)
    {
        DateTime utc = DateTime.UnixEpoch.AddMilliseconds(time);
        return utc + Clock.Zone.GetUtcOffset(utc);
    }

    private long Fact(string name) => _book.Number("select value from fact where name = $0", name);

    private void Write(string name, long value) =>
        _book.Write("insert into fact values ($0, $1) on conflict do update set value = $1", name, value);
}
