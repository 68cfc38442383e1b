/*
 * Starts the game again and again under different clock dates, and checks that a wrong date brings
 * no present twice and leaves nothing dated in the future. Each test moves the clock, mostly
 * through Start, which reopens the village, logs in and sends one request. Now then tells which
 * time the game goes by, and Due how many presents and tickets wait. TakeAll marks all of them as
 * taken, so that what Due finds later is new. Due clears the tickets that it counts, so two
 * readings in a row do not give the same answer.
 */
namespace NeighboursTests;

/// <summary>The computer's clock is wrong for a while.</summary>
public class DateTests : VillageTest
{
    /// <summary>
    /// Noon leaves room for the shifts below, from ten hours back to twenty minutes ahead, without
    /// touching another day in UTC.
    /// </summary>
    private static readonly DateTime Today = new(2026, 3, 1, 12, 0, 0, DateTimeKind.Utc);

    private static UserSetting User => GameRecord.User;
    private static SystemTime Time => SystemTime.Singleton;

    [Theory]
    [InlineData("2042-07-04")]
    [InlineData("2036-12-31")]
    [InlineData("2026-07-04")]
    [InlineData("2026-03-21")]
    public void A_start_with_a_date_to_come_leaves_nothing_behind(string wrong)
    {
        Start(Today);
        TakeAll();
        int[] road = Levels;
        Start(DateTime.Parse(wrong, System.Globalization.CultureInfo.InvariantCulture).AddHours(12));
        TakeAll();
        // This hour without limit ends an hour after the wrong date. Back at the right date it may
        // last an hour from then at most, and by the next noon it must be over.
        User.unlimitedStamina = Time.ServerTimeSecond + 3600;
        GameRecord.Singleton.SaveToServer(null);
        WeekMatch.Report();
        Frames(9);

        Start(Today.AddMinutes(5));
        Assert.Equal(Today.AddMinutes(5), Now, TimeSpan.FromMinutes(1));
        Assert.Equal((0, 0), Due);
        Assert.InRange(User.unlimitedStamina, 0, Time.ServerTimeSecond + 3600);
        Assert.Equal(road, Levels);
        WeekData race = Ask<SCWeekOperatorResult>(Race(7)).weekData!;
        Assert.Equal(7, race.weekCount);

        Start(Today.AddDays(1));
        Assert.Equal(Today.AddDays(1), Now, TimeSpan.FromMinutes(1));
        Assert.Equal((3, 2), Due);
        Assert.Equal(1, Time.GetDaysBetweenCurrent(User.lastLoginTime * 1000L));
        Assert.False(User.isStaminaUnlimited);
        Assert.Contains(Ask<SCMailData>(new CSMailOperator()).mailData, letter => letter.sendTime > Time.ServerTimeSecond - 60);
        Assert.Equal(race.lastWeekAwardTime + 1, Ask<SCWeekOperatorResult>(new CSWeekGameOperator()).weekData!.lastWeekAwardTime);
    }

    [Theory]
    [InlineData(10_000)]
    [InlineData(10)]
    public void A_start_with_a_date_long_gone_brings_no_present_twice(int daysAgo)
    {
        Start(Today.AddDays(-1));
        Start(Today);
        TakeAll();
        // Counted back from March 2026, 10,000 days lead to October 1998 and 10 days to February.
        // After either, the right date returns nine minutes later than it was left.
        foreach (DateTime date in (DateTime[])[Today.AddDays(-daysAgo), Today.AddMinutes(9)])
        {
            Start(date);
            Assert.Equal((0, 0), Due);
        }
    }

    [Fact]
    public void A_clock_that_was_ahead_for_days_is_followed_on_the_second_day()
    {
        // Five starts on days 20 to 24 make the wrong date look settled. Day 5 then brings
        // nothing, day 6 is accepted as the time, and day 7 is the first to bring presents.
        for (int day = 0; day < 5; day++) Start(Today.AddDays(20 + day));
        TakeAll();
        Start(Today.AddDays(5));
        Assert.Equal((0, 0), Due);
        Start(Today.AddDays(6));
        Assert.Equal(Today.AddDays(6), Now, TimeSpan.FromMinutes(1));
        Start(Today.AddDays(7));
        Assert.Equal((3, 2), Due);
    }

    [Fact]
    public void A_clock_that_was_set_back_and_is_right_again_leaves_nobody_ahead()
    {
        Start(Today.AddDays(-1));
        Start(Today);
        // These dates, 02:00 and 12:10 of the same day, are set without a new start, so the
        // requests alone have to cope with the jump.
        foreach (DateTime date in (DateTime[])[Today.AddHours(-10), Today.AddMinutes(10)])
        {
            Clock.Date = date;
            _ = Ask<SCMailData>(new CSMailOperator());
        }
        Assert.Equal(Today.AddMinutes(10), Now, TimeSpan.FromMinutes(1));
        Start(Today.AddMinutes(20));
        Assert.Equal(Today.AddMinutes(20), Now, TimeSpan.FromMinutes(1));
    }

    [Fact]
    public void What_lasts_for_a_while_does_not_last_for_years()
    {
        TableItem row = TableDB.Singleton.ItemTable.Rows.First(item => item.m_ItemTimeLimit > 0);
        // Items are counted under the shared number if the row has one; with -1 they count under
        // the row's own.
        int group = row.m_ItemTimeLimitID == -1 ? row.m_ID : row.m_ItemTimeLimitID;
        Start(Today.AddYears(20));
        GameRecord.Items.addItem(row.m_ID, 2);
        Start(Today);
        Assert.Equal(2, GameRecord.Items.getItemCount(group));
        // The limit is in seconds, and 86400 adds one day: with a limit of 3600 the start lies
        // 90,000 seconds after Today. By then both items must be gone, although they were added
        // twenty years ahead.
        Start(Today.AddSeconds(row.m_ItemTimeLimit + 86400));
        Assert.Equal(0, GameRecord.Items.getItemCount(group));
    }

    private static DateTime Now => DateTime.UnixEpoch.AddMilliseconds(Time.ServerTime);

    /// <summary>How many presents of the day wait, and how many free tickets.</summary>
    private static (int Presents, int Tickets) Due
    {
        get
        {
            // Read and then cleared, so that the next reading counts only tickets that came in
            // between.
            int tickets = User.battleTicket;
            User.battleTicket = 0;
            bool[] presents = [SignCalendar.IsDue, SevenDays.CanTake, Time.IsDayOver(User.lastPetLikeAwardTime)];
            return (presents.Count(isDue => isDue), tickets);
        }
    }

    private int[] Levels => [.. Ask<SCFriendsData>(new CSFriendOperator()).friendDatas.Select(friend => friend.currentLevel)];

    private static void TakeAll()
    {
        User.signTime = Time.CurrentDataInt;
        User.sevenDaySignTime = User.lastPetLikeAwardTime = Time.ServerTime;
        _ = User.battleTicket;
        User.battleTicket = 0;
    }

    private void Start(DateTime date)
    {
        // The date has to stand before the village is reopened, or the start would still run under
        // the old one.
        Clock.Date = date;
        Reopen();
        Login();
        // Its answer closes the connection: the next start finds another village.
        Connection.SendMessage(new CSMailOperator());
        Frames();
    }
}
