/*
 * Checks calendar arithmetic, server time, durations and timers against a clock that the tests set
 * and move themselves. At turns a local time into milliseconds since 1970 by means of Clock.Zone,
 * so a test has to set the zone before calling it. Many calendar cases lie on days of 23 or 25
 * hours, where adding 24 hours goes wrong. The timer tests alternate Pass, which moves the clock,
 * with TimerListUpdate, which runs what is due.
 */
namespace GameTests;

public class TimeTests : GameTest
{
    private static SystemTime Time => SystemTime.Singleton;

    private static long At(string local)
    {
        var date = DateTime.Parse(local, System.Globalization.CultureInfo.InvariantCulture);
        return (long)(TimeZoneInfo.ConvertTimeToUtc(date, Clock.Zone) - DateTime.UnixEpoch).TotalMilliseconds;
    }

    private static void Pass(double seconds) => Clock.Date = Clock.Date!.Value.AddSeconds(seconds);

    [Fact]
    public void Server_time_follows_the_last_report_and_else_the_device()
    {
        Assert.Equal(At("2026-03-01 12:00"), Time.ServerTime);
        Time.ServerTime = 5_000_000;
        Pass(3600);
        Assert.Equal(8_600_000, Time.ServerTime);
        Time.ServerTime = 0;
        Assert.Equal(At("2026-03-01 13:00"), Time.ServerTime);
    }

    // New York moves its clocks on 8 March and 1 November 2026; Lord Howe by half an hour; Beirut skips a midnight.
    [Theory]
    [InlineData("UTC")]
    [InlineData("America/New_York")]
    [InlineData("Europe/Berlin")]
    [InlineData("Asia/Shanghai")]
    [InlineData("Australia/Lord_Howe")]
    [InlineData("Asia/Beirut")]
    [InlineData("Pacific/Kiritimati")]
    public void Every_day_of_two_years_begins_at_its_own_midnight(string zone)
    {
        Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById(zone);
        for (var day = new DateTime(2026, 1, 1); day.Year < 2028; day = day.AddDays(1))
        {
            int date = day.Year * 10000 + day.Month * 100 + day.Day;
            long start = Time.ConvertDateIntToUtc(date) * 1000L;
            Assert.Equal(date, Time.GetDateInt(start));
            Assert.NotEqual(date, Time.GetDateInt(start - 1));
            Time.ServerTime = start + 1000 * 60 * 60 * 12;
            Assert.Equal(0, Time.GetDaysBetweenCurrent(start));
            Assert.Equal(1, Time.GetDaysBetweenCurrent(start - 1));
            // Seven calendar days are not always 7 * 24 hours: across a clock change they last up
            // to an hour more or less, and the answer must still be 7.
            Assert.Equal(7,
                Time.GetDaysBetweenCurrent(Time.ConvertDateIntToUtc(int.Parse(day.AddDays(-7).ToString("yyyyMMdd"))) * 1000L));
            Assert.Equal(start, Time.GetZeroTime(start + 1000 * 60 * 60 * 9));
            Assert.Equal(Time.ConvertDateIntToUtc(int.Parse(day.AddDays(1).ToString("yyyyMMdd"))), Time.Today(24));
            // After a change of one hour in the night, midnight plus 18 hours would read 17 or 19
            // o'clock; Today has to return the moment at which the clock shows 18.
            Time.ServerTime = Time.Today(18) * 1000L;
            Time.GetCurTimeInt(out int hour, out int minute, out _);
            Assert.Equal((18, 0), (hour, minute));
        }
    }

    [Theory]
    [InlineData("2026-03-02 00:00", "2026-03-08 23:59", true)] // Monday to Sunday, across a clock change
    [InlineData("2026-03-08 23:59", "2026-03-09 00:00", false)]
    [InlineData("2026-03-02 10:00", "2026-03-09 09:00", false)] // Monday to the next Monday, an hour earlier
    [InlineData("2026-12-31 10:00", "2027-01-03 09:00", true)]
    public void Weeks_run_from_Monday_to_Sunday(string first, string second, bool same)
    {
        Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById("America/New_York");
        Assert.Equal(same, Time.IsTheSameWeek(At(first), At(second)));
        Assert.Equal(same, Time.IsTheSameWeek(At(second), At(first)));
    }

    /// <summary>
    /// Weeks begin on Monday and the first one ends with the first Sunday. March 2026 has the 1st
    /// alone, then 2 to 8, 9 to 15, 16 to 22 and 23 to 29, so the 31st lies in week 6.
    /// </summary>
    [Theory]
    [InlineData("2026-06-01", 1)] // a Monday
    [InlineData("2026-06-07", 1)]
    [InlineData("2026-06-08", 2)]
    [InlineData("2026-03-01", 1)] // a Sunday: a week of its own
    [InlineData("2026-03-02", 2)]
    [InlineData("2026-03-31", 6)]
    public void The_first_week_of_a_month_may_be_short(string date, int week) =>
        Assert.Equal(week, Time.GetWeekOfMonth(At(date)));

    [Fact]
    public void A_period_includes_its_first_day_and_not_its_last()
    {
        foreach (var (now, within) in new[]
                 {
                     ("2026-01-26 23:59:59", false), ("2026-01-27 00:00", true), ("2026-02-01 23:59:59", true),
                     ("2026-02-02 00:00", false)
                 })
        {
            Clock.Date = DateTime.SpecifyKind(DateTime.Parse(now), DateTimeKind.Utc);
            // The end date is excluded: with 20260202 the last moment inside is the end of 1
            // February. An end that cannot be read makes the answer false, even on days after the
            // start.
            Assert.Equal(within, Time.getIsCurTimeInTimes("20260127", "20260202"));
            Assert.False(Time.getIsCurTimeInTimes("20260127", "someday"));
        }
    }

    [Fact]
    public void Durations_have_two_digits_and_hours_go_on()
    {
        Assert.Equal("01:02:05", SystemTime.GetTimeFormat(3725));
        Assert.Equal("25:01:01", SystemTime.GetTimeFormat(25 * 3600 + 61));
        Assert.Equal("02:05", SystemTime.GetTimeMinFormat(125));
    }

    [Fact]
    public void A_count_timer_runs_its_number_of_times_and_once_after_a_long_pause()
    {
        var manager = TimerManager.Singleton;
        int runs = 0;
        var timer = new ClientCore.Timer(_ => runs++, 3, 1000, Time.ServerTime);
        manager.timerAttach(timer);
        manager.timerAttach(timer);
        Pass(1);
        manager.TimerListUpdate();
        // A turn needs more than the interval: at exactly 1000 ms nothing runs, at 1001 ms the
        // timer does.
        Assert.Equal(0, runs);
        Pass(0.001);
        manager.TimerListUpdate();
        Assert.Equal(1, runs);
        // An hour holds 3600 intervals, yet one run follows and the second update adds none:
        // missed turns are not made up for.
        Pass(3600);
        manager.TimerListUpdate();
        manager.TimerListUpdate();
        Assert.Equal(2, runs);
        for (int i = 0; i < 5; i++)
        {
            Pass(2);
            manager.TimerListUpdate();
        }
        Assert.Equal(3, runs);
        Assert.Equal(3, timer.TimeCount);
    }

    /// <summary>Also on the Sundays on which the clocks change.</summary>
    [Theory]
    [InlineData("2027-10-31 22:05", "2027-10-31 23:00")]
    [InlineData("2027-10-30 22:05", "2027-10-31 23:00")]
    [InlineData("2027-03-27 23:05", "2027-03-28 22:00")]
    [InlineData("2027-06-13 12:00", "2027-06-13 22:00")]
    public void A_race_ends_when_Monday_begins(string now, string end)
    {
        // Midnight in Berlin is 23:00 UTC in winter and 22:00 in summer. At 22:05 UTC on 30
        // October it is already Sunday 00:05 there, and that Sunday lasts 25 hours, so Monday
        // begins at 23:00 UTC on the 31st.
        Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById("Europe/Berlin");
        Clock.Date = Utc(now);
        Assert.Equal(Utc(end), DateTime.UnixEpoch.AddSeconds(WeekMatch.End));

        static DateTime Utc(string time) => DateTime.SpecifyKind(DateTime.Parse(time), DateTimeKind.Utc);
    }

    [Fact]
    public void A_budget_timer_spends_its_time_and_a_failing_callback_waits_for_its_next_turn()
    {
        var manager = TimerManager.Singleton;
        int runs = 0, failures = 0;
        // A long as second argument is a budget in milliseconds, an int a number of runs. Each
        // turn spends about 1000, so some 1500 and then 500 are left and the third run uses up the
        // rest, though five would fit into the six seconds.
        manager.timerAttach(new ClientCore.Timer(_ => runs++, 2500L, 1000, Time.ServerTime));
        // With a start of 0 it is long overdue and fails at the first update, then again after
        // more than 5000 ms: two failures, not one per update.
        manager.timerAttach(new ClientCore.Timer(_ => { failures++; throw new IOException("bad"); }, long.MaxValue, 5000, 0));
        for (int i = 0; i < 60; i++)
        {
            manager.TimerListUpdate();
            Pass(0.1);
        }
        Assert.Equal(3, runs);
        Assert.Equal(2, failures);
    }

    [Fact]
    public void A_timer_may_detach_itself_and_attach_another_while_it_runs()
    {
        var manager = TimerManager.Singleton;
        int first = 0, second = 0;
        manager.timerAttach(new ClientCore.Timer(timer =>
        {
            first++;
            manager.timerDetach(timer.TimerID);
            // The new timer is due at once but has to wait for the next update, so a callback
            // cannot prolong the pass that is running it.
            manager.timerAttach(new ClientCore.Timer(_ => second++, 1, 0, 0));
        }, 9, 0, 0));
        manager.TimerListUpdate();
        Assert.Equal((1, 0), (first, second));
        manager.TimerListUpdate();
        Assert.Equal((1, 1), (first, second));
    }
}
