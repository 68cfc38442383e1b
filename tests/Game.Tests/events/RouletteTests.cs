/*
 * Tests the wheel of prizes: its weights, its free turns, its price, the change of its prizes and
 * its refusal to turn with a wrong number of fields. The constructor goes to the second of March,
 * a Monday with one free turn, and gives 100 diamonds. GoTo sets the clock to noon of a day in
 * March and calls Renew, which brings the free turns of that day.
 */
namespace GameTests;

public class RouletteTests : GameTest
{
    public RouletteTests()
    {
        TableDB.Singleton.LoadTables();
        GameRecord.Singleton.Init();
        GoTo(2);
        User.diamond = 100;
    }

    private static UserSetting User => GameRecord.User;

    // The first of March 2026 is a Sunday.
    private static void GoTo(int day)
    {
        Clock.Date = new DateTime(2026, 3, 1, 12, 0, 0, DateTimeKind.Utc).AddDays(day - 1);
        Roulette.Renew();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(40)]
    public void The_wheel_is_fair(int turns)
    {
        // With equal weights a share of 1/8 strays by about 0.001 in 100,000 tries, so the
        // tolerance of 0.005 leaves ample room for chance.
        const int tries = 100_000;
        int[] weights = Roulette.Weights(turns), hits = new int[Roulette.Fields];
        for (int i = 0; i < tries; i++) hits[ToolsFunctions.Draw(weights)]++;
        for (int field = 0; field < weights.Length; field++)
            Assert.Equal((double)weights[field] / weights.Sum(), (double)hits[field] / tries, 0.005);
    }

    [Fact]
    public void The_best_fields_grow_with_each_turn_until_one_of_them_is_won()
    {
        // Only fields 5 to 7 gain weight: 14 after four turns, but 16 and not 19 after nine, so
        // the growth does not go on by one a turn.
        Assert.Equal([10, 10, 10, 10, 10, 10, 10, 10], Roulette.Weights(0));
        Assert.Equal([10, 10, 10, 10, 10, 14, 14, 14], Roulette.Weights(4));
        Assert.Equal([10, 10, 10, 10, 10, 16, 16, 16], Roulette.Weights(9));
        // Enough for all 200 turns: Turn returns null when it can't be paid, and Value would throw
        // then.
        User.diamond = 10_000;
        for (int i = 0, expected = 0; i < 200; i++)
        {
            // A win on field 5, 6 or 7 sets the count back to 0, and any other field adds one.
            expected = Roulette.Turn()!.Value.Field > 4 ? 0 : expected + 1;
            Assert.Equal(expected, User.rouletteCount);
        }
    }

    [Fact]
    public void A_turn_a_day_is_free_and_three_on_Sunday_whatever_the_clock_does()
    {
        List<int> free = [];
        foreach (int day in (int[])[2, 2, 3, 2, 3, 7, 8, 8])
        {
            GoTo(day);
            int turns = 0;
            for (; Roulette.IsFree; turns++) Assert.NotNull(Roulette.Turn());
            free.Add(turns);
        }
        // The second visit to day 2 finds its turn used up, and going back from 3 to 2 and on to 3
        // again earns nothing. Days 7 and 8 bring three turns each, and the return to 8 none.
        Assert.Equal([1, 0, 1, 0, 0, 3, 3, 0], free);
    }

    [Fact]
    public void The_award_is_in_the_record_before_the_wheel_turns_and_nobody_pays_for_nothing()
    {
        // Uses up the free turn, so that the next one has to be paid.
        Roulette.Turn();
        User.diamond = Roulette.Price + 1;
        string before = User.Format();
        (int field, List<AwardData> given) = Roulette.Turn()!.Value;
        // The price leaves 1 diamond, and whatever diamonds were won come on top.
        Assert.Equal(1 + given.Sum(award => award.diamond), User.diamond);
        Assert.Equal(AwardUtils.GetAwardItemForShow(Roulette.AwardOf(field)), AwardUtils.GetAwardItemForShow(given[0]));
        Assert.NotEqual(before, User.Format());

        User.diamond = Roulette.Price - 1;
        before = User.Format();
        Assert.Null(Roulette.Turn());
        Assert.Equal(before, User.Format());
    }

    [Fact]
    public void Other_prizes_hang_up_after_two_hours_and_none_hangs_twice()
    {
        int[] Prizes() => [.. Enumerable.Range(0, Roulette.Fields).Select(Roulette.AwardOf)];
        HashSet<string> seen = [];
        for (int i = 0; i < 20; i++)
        {
            int[] before = Prizes();
            Assert.Equal(Roulette.Fields, before.Distinct().Count());
            Clock.Date += TimeSpan.FromHours(2);
            Roulette.Renew();
            // After exactly two hours the prizes still hang. One second more lets Renew change
            // them.
            Assert.Equal(before, Prizes());
            Clock.Date += TimeSpan.FromSeconds(1);
            Roulette.Renew();
            seen.Add(string.Join(' ', Prizes()));
        }
        // Sets are drawn by chance and may come back, so more than 10 different ones in 20 rounds
        // are enough.
        Assert.True(seen.Count > 10);
    }

    [Theory]
    [InlineData(7)]
    [InlineData(9)]
    public void A_wheel_without_exactly_eight_fields_is_not_turned(int fields)
    {
        Table<TableRoulette> table = TableDB.Singleton.RouletteTable;
        TableRoulette[] rows = [.. table.Rows];
        // The rows are doubled so that nine can be taken from a table of eight.
        table.Take([.. rows.Concat(rows).Take(fields)]);
        Assert.Equal((false, false, null), (Roulette.IsFree, Roulette.CanPay, Roulette.Turn()));
        Assert.DoesNotContain(EventTabs.Shown, tab => tab.Type == E_EVENT_UI_SELECT_TYPE.ROULETTE);
    }
}
