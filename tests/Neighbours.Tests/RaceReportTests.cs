/*
 * Brings points into weekly races and checks that the neighbours' book, or the game's own record,
 * has them under the right week. A test logs in, reports once so that there is a current week to
 * play in, puts points into weekMatchTempCollectNum and reports again, while the clock, its zone
 * or the link changes in between. The private Report runs the frames in which answers arrive, and
 * gives an unanswered request time to expire before the next step.
 */
namespace NeighboursTests;

/// <summary>Races of many weeks, reported to neighbours who hear and answer as chance will have it, by clocks that are wrong at times.</summary>
public class RaceReportTests : VillageTest
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Whatever_gets_lost_each_race_counts_once_and_for_its_own_week(int seed)
    {
        Random chance = new(seed);
        WeekSetting week = GameRecord.Weeks;
        Dictionary<long, long> brought = [];
        TimeSpan behind = TimeSpan.Zero;
        Login();
        Report();
        for (int i = 0; i < 100; i++)
        {
            (IsAway, InnerLink.IsSilent, InnerLink.Breaks) = (chance.Next(4) == 0, chance.Next(4) == 0, chance.Next(4) == 0);
            switch (chance.Next(8))
            {
                case < 4:
                    Report();
                    week.weekMatchTempCollectNum = chance.Next(1, 50);
                    // Booked under the week in the game's own record, not the one on the clock: 20
                    // and then 30 in the same week must end as one row of 50.
                    brought[week.Week] = brought.GetValueOrDefault(week.Week) + week.weekMatchTempCollectNum;
                    // It may be left in the middle.
                    if (chance.Next(4) > 0) Report();
                    break;
                case 4: WeekMatch.Report(); break;
                case 5: Clock.Date += TimeSpan.FromDays(chance.Next(2) == 0 ? 21 : 2); break;
                case 6: Reopen(); break;
                case 7:
                    // The old delay is taken back before a new one is set: a clock 5 hours behind
                    // is put right and stays so, and one that is right goes back by 0 to 22 hours.
                    Clock.Date += behind;
                    behind = behind == TimeSpan.Zero ? TimeSpan.FromHours(chance.Next(23)) : TimeSpan.Zero;
                    Clock.Date -= behind;
                    break;
            }
        }
        (IsAway, InnerLink.IsSilent, InnerLink.Breaks) = (false, false, false);
        for (int i = 0; i < 2; i++) Report();
        Assert.Equal(brought.OrderBy(sum => sum.Key), Village.Book.Read(row => KeyValuePair.Create(row.GetInt64(0), row.GetInt64(1)),
            "select week, count from week order by week"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_race_of_Monday_counts_though_the_player_flies_back_into_Sunday(bool isLeftInTheMiddle)
    {
        Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById("Asia/Tokyo");
        // The same moment is Monday, 7:00, in Tokyo and Sunday, 14:00, in Los Angeles, so the
        // flight takes the player back into the week before.
        Clock.Date = new DateTime(2026, 3, 1, 22, 0, 0, DateTimeKind.Utc);
        Login();
        Report();
        int monday = GameRecord.Weeks.Week;
        GameRecord.Weeks.weekMatchTempCollectNum = 50;
        if (!isLeftInTheMiddle) Report();
        Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById("America/Los_Angeles");
        Reopen();
        Report();
        Assert.Equal((monday - 1, 0), (GameRecord.Weeks.Week, GameRecord.Weeks.weekMatchCollectNum));
        Clock.Date += TimeSpan.FromDays(1);
        Report();
        Assert.Equal((monday, 50), (GameRecord.Weeks.Week, GameRecord.Weeks.weekMatchCollectNum));
    }

    [Fact]
    public void What_was_brought_while_the_date_was_wrong_by_a_week_does_not_begin_the_next_one()
    {
        Clock.Date = new DateTime(2026, 3, 5, 12, 0, 0, DateTimeKind.Utc);
        Login();
        Clock.Date += TimeSpan.FromDays(7);
        Reopen();
        Report();
        GameRecord.Weeks.weekMatchTempCollectNum = 50;
        Clock.Date -= TimeSpan.FromDays(7);
        Reopen();
        Report();
        Clock.Date += TimeSpan.FromDays(7);
        Report();
        // The 50 were gathered under a date a week ahead; when that week truly comes, it must
        // start from nothing.
        Assert.Equal(0, GameRecord.Weeks.weekMatchCollectNum);
    }

    private static void Report()
    {
        WeekMatch.Report();
        Frames(9);
        // Whoever stays silent is given up.
        if (Connection.IsBusy) Clock.Date += TimeSpan.FromSeconds(6);
        Frames(3);
    }
}
