/*
 * Drives the pack offers through GiftManager while moving a fake clock. A look at the map resets
 * the offers for the current time and then asks whether a pack's kind is available; a purchase
 * goes through the pack's goods row, and both results depend on what the player's record remembers
 * of earlier purchases. IsOffered prepares a needy player and then does such a look, so it changes
 * the record each time it is called. The tests cover weekly pauses, seasons, time limits, meals,
 * free wheel turns and clocks that jump backwards.
 */
namespace GameTests;

/// <summary>When packs are offered, and that each is sold once.</summary>
public class GiftTests : GameTest
{
    /// <summary>
    /// The packs that the year-long simulation tries to buy at each look.
    /// </summary>
    private static readonly GIFT_TYPE[] Packs =
    [
        GIFT_TYPE.STAMINA, GIFT_TYPE.LIMIT_TIME, GIFT_TYPE.ITEMS, GIFT_TYPE.DIAMOND_LIMIT_TIME, GIFT_TYPE.EVERY_WEEK,
        GIFT_TYPE.CHRISTMAS, GIFT_TYPE.REBACK,
    ];

    /// <summary>
    /// User reads from GameRecord, so level and money are set after Init. The date is a Monday,
    /// which the weekly tests count on, and the hour lies within the noon meal.
    /// </summary>
    public GiftTests()
    {
        TableDB.Singleton.LoadTables();
        World.LoadScene("MainScene");
        World.Step();
        GameRecord.Singleton.Init();
        Clock.Date = new DateTime(2026, 3, 2, 13, 0, 0, DateTimeKind.Utc);
        (User.level, User.diamond, User.silver) = (20, 1_000_000, 10_000_000);
    }

    private static UserSetting User => GameRecord.User;
    private static GiftManager Manager => GiftManager.Singleton;

    /// <summary>Somebody who needs everything looks at the map.</summary>
    private static bool IsOffered(GIFT_TYPE type)
    {
        // Overwrites stamina, unlimited stamina and both login times. A test that needs other
        // values has to set them after this call.
        User.stamina = 1;
        User.unlimitedStamina = 0;
        GameRecord.Singleton.LoginTime = SystemTime.Singleton.ServerTimeSecond;
        // Ten days between the logins satisfy the REBACK pack, which is meant for players who were
        // away.
        User.lastLoginTime = SystemTime.Singleton.ServerTimeSecond - 10 * 86400;
        Manager.GiftItemsCheck();
        // The reset has to precede the check, which reads the state that the reset leaves behind.
        Manager.GiftResetAll();
        return Manager.GiftCheck(GiftPack.Of(type).Kind);
    }

    private static bool Buy(GIFT_TYPE type) => Manager.BuyGift((int)GiftPack.Of(type).Row);

    [Fact]
    public void On_the_first_day_the_map_offers_nothing_and_the_fair_shows_its_parcels_anew_each_day()
    {
        // Level 1 is what holds back STAMINA, ITEMS and REBACK: with the same preparation at level
        // 20 they are offered in other tests.
        User.level = 1;
        Assert.All([GIFT_TYPE.STAMINA, GIFT_TYPE.LIMIT_TIME, GIFT_TYPE.ITEMS, GIFT_TYPE.REBACK],
            type => Assert.False(IsOffered(type)));
        Assert.True(IsOffered(GIFT_TYPE.NEW_PLAYER) && IsOffered(GIFT_TYPE.EVERY_WEEK));

        const int tab = (int)E_EVENT_UI_SELECT_TYPE.EVERYWEEK;
        (User.eventIsLook[tab], User.eventIsLookTime[tab]) = (1, SystemTime.Singleton.ServerTime);
        // A look made on the same day is kept, so there is nothing to reset.
        Assert.False(Manager.GiftReset(GIFT_TYPE.EVERY_WEEK));
        Clock.Date += TimeSpan.FromDays(1);
        // On the next day the look mark returns to 0, while IsNew still remembers that this week's
        // parcel was seen.
        Assert.True(Manager.GiftReset(GIFT_TYPE.EVERY_WEEK));
        Assert.Equal(0, User.eventIsLook[tab]);
        EventTab weekly = EventTabs.All.First(row => row.Type == E_EVENT_UI_SELECT_TYPE.EVERYWEEK);
        Assert.False(weekly.IsNew);                     // seen yesterday
        Assert.True(Buy(GIFT_TYPE.EVERY_WEEK));
        Clock.Date += TimeSpan.FromDays(1);
        Manager.GiftResetAll();
        // After the purchase the reset sets the mark to 2 instead of 0.
        Assert.Equal(2, User.eventIsLook[tab]);
        Clock.Date += TimeSpan.FromDays(7);
        Manager.GiftResetAll();
        Assert.True(weekly.IsNew);                      // the next one
    }

    [Fact]
    public void An_hour_of_hearts_without_end_follows_what_is_left_of_the_last()
    {
        Assert.True(IsOffered(GIFT_TYPE.ITEMS));
        // Set after IsOffered, which clears it. With 600 seconds left, the purchase must reach
        // 4200 seconds from now; counting the hour from now would lose the rest.
        int end = User.unlimitedStamina = SystemTime.Singleton.ServerTimeSecond + 600;
        Assert.True(Buy(GIFT_TYPE.ITEMS));
        Assert.Equal(end + 3600, User.unlimitedStamina);
    }

    // Bought on Monday the second of March 2026; the day of the next look, and whether it is offered again.
    [Theory]
    [InlineData(GIFT_TYPE.STAMINA, 0, false)]
    [InlineData(GIFT_TYPE.STAMINA, 6, false)]
    [InlineData(GIFT_TYPE.STAMINA, 7, true)]
    [InlineData(GIFT_TYPE.STAMINA, 365, true)]
    [InlineData(GIFT_TYPE.STAMINA, -1, false)]          // the clock was set back
    [InlineData(GIFT_TYPE.STAMINA, -365, false)]
    [InlineData(GIFT_TYPE.ITEMS, 7, true)]
    [InlineData(GIFT_TYPE.EVERY_WEEK, 0, false)]
    [InlineData(GIFT_TYPE.EVERY_WEEK, 1, false)]
    [InlineData(GIFT_TYPE.EVERY_WEEK, 7, true)]
    [InlineData(GIFT_TYPE.EVERY_WEEK, -7, false)]
    [InlineData(GIFT_TYPE.REBACK, 1, false)]
    [InlineData(GIFT_TYPE.REBACK, 7, false)]
    [InlineData(GIFT_TYPE.REBACK, 8, true)]
    [InlineData(GIFT_TYPE.REBACK, 365, true)]
    public void A_pack_that_was_bought_comes_back_after_its_pause(GIFT_TYPE type, int days, bool isOffered)
    {
        Assert.True(IsOffered(type));
        Assert.True(Buy(type));
        // IsOffered renews the ten days of absence, so for REBACK only the purchase can hold the
        // offer back. STAMINA, ITEMS and EVERY_WEEK return with the next Monday, on day 7; REBACK
        // needs more than seven full days and returns on day 8.
        Clock.Date += TimeSpan.FromDays(days);
        Assert.Equal(isOffered, IsOffered(type));
    }

    [Theory]
    [InlineData("2026-11-30", false)]
    [InlineData("2026-12-01", true)]
    [InlineData("2026-12-25", true)]
    [InlineData("2026-12-26", false)]
    public void The_winter_parcel_comes_every_winter_once(string date, bool isOffered)
    {
        Clock.Date = DateTime.Parse(date).AddHours(13);
        // The tuple is evaluated from left to right: look, buy, look again. Outside the first to
        // the twenty-fifth of December the purchase has to fail as well.
        Assert.Equal((isOffered, isOffered, false),
            (IsOffered(GIFT_TYPE.CHRISTMAS), Buy(GIFT_TYPE.CHRISTMAS), IsOffered(GIFT_TYPE.CHRISTMAS)));
        // The purchase of the previous winter must not block the same date one year later.
        Clock.Date = Clock.Date.Value.AddYears(1);
        Assert.Equal(isOffered, IsOffered(GIFT_TYPE.CHRISTMAS));
    }

    [Theory]
    [InlineData(GIFT_TYPE.CHRISTMAS, 10, true)]
    [InlineData(GIFT_TYPE.NEW_PLAYER, 31, false)]
    public void Of_the_parcels_that_were_seen_and_left_only_that_of_winter_is_new_again_in_another_year(GIFT_TYPE type, int day,
        bool isYearly)
    {
        // Pack can be null for tabs without a parcel, hence the conditional access.
        EventTab tab = EventTabs.All.First(row => row.Pack?.Type == type);
        foreach (int later in (int[])[0, 1, 365, 366])
        {
            // From the tenth of December, 365 days later is the same date in the next winter. From
            // the thirty-first, one day later is already another year, and NEW_PLAYER must still
            // count as seen.
            Clock.Date = new DateTime(2026, 12, day, 12, 0, 0, DateTimeKind.Utc).AddDays(later);
            Assert.True(IsOffered(type));
            Assert.Equal(later == 0 || (later == 365 && isYearly), tab.IsNew);
            // Marks the tab as seen; without it the later rounds would prove nothing.
            tab.Look();
        }
    }

    [Fact]
    public void A_campaign_sells_its_number_of_packs_and_the_next_one_begins_anew()
    {
        Assert.True(IsOffered(GIFT_TYPE.TEMP));
        // Three purchases succeed and the fourth is refused. Waiting 400 days does not restock the
        // campaign; only a new campaign id does.
        Assert.Equal([true, true, true, false], Enumerable.Range(0, 4).Select(_ => Buy(GIFT_TYPE.TEMP)));
        Clock.Date += TimeSpan.FromDays(400);
        Assert.False(IsOffered(GIFT_TYPE.TEMP));
        GameConfig.Singleton.EventTempID++;
        Assert.True(IsOffered(GIFT_TYPE.TEMP) && Buy(GIFT_TYPE.TEMP));
    }

    [Fact]
    public void An_offer_runs_from_the_moment_in_which_it_is_seen_and_does_not_come_back_on_its_last_day()
    {
        Assert.True(IsOffered(GIFT_TYPE.STAMINA));
        // Five hours exceed the offer's two, but its time does not run until Present is called.
        Clock.Date += TimeSpan.FromHours(5);
        GiftPack pack = GiftPack.Of(GIFT_TYPE.STAMINA);
        Assert.True(IsOffered(GIFT_TYPE.STAMINA));
        pack.Present();
        Assert.Equal(SystemTime.Singleton.ServerTimeSecond + 7200, pack.EndsAt);

        // On Sunday evening it begins for the last time of its week, and ends on Monday.
        Clock.Date = new DateTime(2026, 3, 15, 23, 0, 0, DateTimeKind.Utc);
        Assert.True(IsOffered(GIFT_TYPE.STAMINA));
        pack.Present();
        // Presented on Sunday at 23:00, the offer ends on Monday at 01:00. At 00:59 it still
        // stands, and one minute later it can neither be seen nor bought.
        Clock.Date += TimeSpan.FromMinutes(119);
        Assert.True(IsOffered(GIFT_TYPE.STAMINA));
        Clock.Date += TimeSpan.FromMinutes(1);
        Assert.False(IsOffered(GIFT_TYPE.STAMINA) || Buy(GIFT_TYPE.STAMINA));
        Assert.Equal(GIFT_STATE.EXPIRED, pack.State);
        // Monday 23:00 lies in a new week, yet the offer that ran into this Monday uses that week
        // up. The following Monday brings it back.
        Clock.Date += TimeSpan.FromHours(22);
        Assert.False(IsOffered(GIFT_TYPE.STAMINA));
        Clock.Date += TimeSpan.FromDays(7);
        Assert.True(IsOffered(GIFT_TYPE.STAMINA));
    }

    // A player takes all that is offered, for a year, while the clock jumps to and fro.
    [Theory]
    [InlineData(0)]
    [InlineData(14)]
    public void Whatever_the_clock_does_nothing_is_sold_twice_in_its_time(int jumps)
    {
        // The number of days serves as the seed too, so a failing run can be repeated.
        var random = new Random(jumps);
        var sold = Packs.ToDictionary(type => type, _ => new List<DateTime>());
        for (int look = 0; look < 1500; look++)
        {
            // Looks are six hours apart, about 375 days in all. With jumps, each tenth look also
            // moves the clock by -14 to 13 days, since the upper bound of Next is excluded.
            Clock.Date = Clock.Date!.Value.AddHours(6 + (jumps > 0 && look % 10 == 0 ? 24 * random.Next(-jumps, jumps) : 0));
            foreach (GIFT_TYPE type in Packs)
                if (IsOffered(type) && Buy(type)) sold[type].Add(Clock.Date.Value);
        }
        // Guards the checks below, which would pass for a pack that was never sold.
        Assert.All(sold, pack => Assert.True(pack.Value.Count > 0, $"{pack.Key} never comes"));
        // Sales are sorted by date, not by the order in which they happened, so one made after a
        // jump back is compared with its neighbours in the calendar.
        foreach ((GIFT_TYPE type,
            int days) in new[] { (GIFT_TYPE.LIMIT_TIME, 5), (GIFT_TYPE.DIAMOND_LIMIT_TIME, 7), (GIFT_TYPE.REBACK, 7) })
            Assert.All(sold[type].Order().Zip(sold[type].Order().Skip(1)),
                pair => Assert.True((pair.Second - pair.First).TotalDays > days, $"{type} on {pair}"));
        // These packs are limited by calendar week: days since Monday the second of March, divided
        // by seven, give a week number that may appear once.
        foreach (GIFT_TYPE type in new[] { GIFT_TYPE.STAMINA, GIFT_TYPE.ITEMS, GIFT_TYPE.EVERY_WEEK })
            Assert.Distinct(sold[type].Select(date => (date.Date - new DateTime(2026, 3, 2)).Days / 7));
    }

    [Theory]
    [InlineData(49, false)]
    [InlineData(50, true)]
    public void A_pack_is_paid_and_given_whole_and_once_or_not_at_all(int diamonds, bool isSold)
    {
        Assert.True(IsOffered(GIFT_TYPE.EVERY_WEEK));
        User.diamond = diamonds;
        // The preview serves as the expected contents. That holds while the parcel has fixed
        // counts, because a preview shows the largest ones.
        AwardData award = AwardUtils.GetProbablyItem(GiftPack.Of(GIFT_TYPE.EVERY_WEEK).Goods!.m_ItemID);
        Assert.Equal(isSold, Buy(GIFT_TYPE.EVERY_WEEK));
        // The second attempt fails in both cases: the parcel is already sold, or 49 diamonds still
        // do not reach the price of 50.
        Assert.False(Buy(GIFT_TYPE.EVERY_WEEK));
        Assert.Equal(diamonds - (isSold ? 50 : 0) + (isSold ? award.diamond : 0), User.diamond);
        foreach ((int item, int count) in award.itemData) Assert.Equal(isSold ? count : 0, GameRecord.Items.getItemCount(item));
    }

    [Fact]
    public void Hearts_are_served_at_noon_and_in_the_evening_once_each()
    {
        GiftPack meal = GiftPack.Of(GIFT_TYPE.STAMINA_LIMIT_TIME);
        List<int> served = [];
        for (int minutes = 0; minutes < 24 * 60; minutes += 30)
        {
            // Steps through one day in half hours and takes a meal as soon as it is offered, so
            // each entry is the first moment of a serving.
            Clock.Date = new DateTime(2026, 3, 2).AddMinutes(minutes);
            Manager.GiftReset(meal.Type);
            if (meal.State != GIFT_STATE.OFFERED) continue;
            served.Add(minutes);
            meal.Take();
        }
        // Minutes since midnight, 12:30 and 18:30. The later half hours of each meal are missing
        // because it was already taken.
        Assert.Equal([12 * 60 + 30, 18 * 60 + 30], served);
        // Turning the clock back into the noon meal must not serve it again.
        Clock.Date = new DateTime(2026, 3, 2, 13, 0, 0);
        Manager.GiftReset(meal.Type);
        Assert.NotEqual(GIFT_STATE.OFFERED, meal.State);
    }

    [Fact]
    public void Whoever_drops_in_only_for_meals_misses_none()
    {
        GiftPack meal = GiftPack.Of(GIFT_TYPE.STAMINA_LIMIT_TIME);
        // Noon and evening of the first day, noon of the second, then noon and evening of the
        // third. The skipped evening must not disturb the next noon.
        foreach (int hour in (int[])[13, 19, 24 + 13, 48 + 13, 48 + 19])
        {
            Clock.Date = new DateTime(2026, 3, 2).AddHours(hour);
            Manager.GiftReset(meal.Type);
            Assert.Equal(GIFT_STATE.OFFERED, meal.State);
            meal.Take();
            Assert.False(Manager.GiftReset(meal.Type));
        }
    }

    [Theory]
    [InlineData("2026-03-06", 1)]       // Friday
    [InlineData("2026-03-07", 3)]
    [InlineData("2027-02-02", 3)]       // a feast
    [InlineData("2027-02-03", 1)]
    public void The_wheel_turns_for_nothing_every_day(string date, int turns)
    {
        Clock.Date = DateTime.Parse(date).AddHours(8);
        Manager.GiftResetAll();
        Assert.Equal(turns, User.rouletteFreeCount);
        // The turns count as used; any reset that grants more on the same or an earlier day would
        // show up below.
        User.rouletteFreeCount = 0;
        // From 08:00 the clock goes to 18:00, back to 18:00 of the day before, then to 14:00 of
        // the starting day. None of these is a later day, so no turns are due.
        foreach (int hours in new[] { 10, -24, 20 })
        {
            Clock.Date += TimeSpan.FromHours(hours);
            Manager.GiftResetAll();
            Assert.Equal(0, User.rouletteFreeCount);
        }
    }

    // In Berlin the clocks go forward on the first of these days and back on the second.
    [Theory]
    [InlineData("2027-03-28")]
    [InlineData("2027-10-31")]
    [InlineData("2027-11-01")]
    public void Meals_keep_to_the_clock_on_the_wall_also_when_it_changes(string date)
    {
        Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById("Europe/Berlin");
        List<string> served = [];
        for (double hour = 10.5; hour < 22; hour++)
        {
            // The wall time is converted with the rules of that date: 12:30 is 10:30 UTC on the
            // March day but 11:30 UTC on the two later ones. ConvertTimeToUtc needs a date without
            // a kind here, which Parse supplies.
            Clock.Date = TimeZoneInfo.ConvertTimeToUtc(DateTime.Parse(date).AddHours(hour), Clock.Zone);
            // Refilled hunger in each round, because a full player cannot take a meal.
            User.stamina = 1;
            if (Meal.Take()) served.Add($"{hour}");
        }
        Assert.Equal(["12.5", "18.5"], served);
    }

    [Fact]
    public void A_meal_waits_for_who_is_full()
    {
        User.stamina = TableGameConfig.Row.m_MaxStamina;
        // The meal stays on offer but taking it fails, so it is not wasted on a full player.
        Assert.Equal((GIFT_STATE.OFFERED, false), (Meal.State, Meal.Take()));
    }

    [Fact]
    public void A_game_that_is_left_running_makes_nobody_a_stranger()
    {
        // The logins lie one day apart and stay so while the clock runs on for a month. Absence
        // has to be measured between logins, not up to the present time.
        User.lastLoginTime = SystemTime.Singleton.ServerTimeSecond - 86400;
        GameRecord.Singleton.LoginTime = SystemTime.Singleton.ServerTimeSecond;
        for (int day = 0; day < 30; day++, Clock.Date += TimeSpan.FromDays(1))
        {
            Manager.GiftResetAll();
            Assert.False(Manager.GiftCheck(Goods_Type.GIFT_ITEM_REBACK));
        }
    }

    [Fact]
    public void Two_packs_for_a_while_with_a_place_each_both_come_and_leave_each_other_alone()
    {
        GameConfig.Singleton.IsGiftNewOrOldLimitTime = false;
        HashSet<GIFT_TYPE> came = [];
        for (int look = 0; look < 100; look++, Clock.Date += TimeSpan.FromHours(3))
        {
            Manager.GiftResetAll();
            foreach (GIFT_TYPE type in (GIFT_TYPE[])[GIFT_TYPE.LIMIT_TIME, GIFT_TYPE.DIAMOND_LIMIT_TIME])
            {
                // GiftResetAll has just handled this moment, so a second reset must find nothing
                // to change.
                Assert.False(Manager.GiftReset(type));
                if (Manager.GiftCheck(GiftPack.Of(type).Kind)) came.Add(type);
            }
        }
        Assert.Equal(2, came.Count);
    }

    [Fact]
    public void Where_a_setting_offers_both_packs_that_share_a_place_they_take_turns_there()
    {
        GameConfig.Singleton.IsGiftLimitTimeOpen = true;
        HashSet<GIFT_TYPE> came = [];
        for (int day = 0; day < 100; day++, Clock.Date += TimeSpan.FromDays(1))
        {
            Manager.GiftResetAll();
            // Assert.Single fails for none as well as for two, so each day has exactly one of the
            // packs in the shared place.
            came.Add(Assert.Single([GIFT_TYPE.LIMIT_TIME, GIFT_TYPE.DIAMOND_LIMIT_TIME],
                type => Manager.GiftCheck(GiftPack.Of(type).Kind)));
        }
        Assert.Equal(2, came.Count);
    }

    /// <summary>From nine to ten, for an hour and a half, says the table.</summary>
    [Theory]
    [InlineData(true, true, 20, "8:59", false)]
    [InlineData(true, true, 20, "9:30", true)]
    [InlineData(true, true, 20, "10:01", false)]
    [InlineData(false, true, 20, "8:59", false)]
    [InlineData(false, true, 5, "9:30", true)]      // the setting offers it to beginners, too
    [InlineData(false, false, 5, "9:30", false)]
    [InlineData(false, false, 20, "8:59", true)]    // without hours of its own it comes at any time
    public void A_pack_for_a_while_comes_in_its_hours(bool isOneSlot, bool hasHours, int level, string time, bool isOffered)
    {
        // Start 9:00, end 10:00, duration 1:30. The duration applies from the moment the pack is
        // presented, so it may outlast the end.
        TableGameConfig.Row.m_GiftLimitTime = [9, 0, 10, 0, 1, 30];
        (GameConfig.Singleton.IsGiftNewOrOldLimitTime, GameConfig.Singleton.IsGiftDiamondLimitTimeOpen) = (isOneSlot, hasHours);
        User.level = level;
        GiftPack pack = GiftPack.Of(GIFT_TYPE.DIAMOND_LIMIT_TIME);
        Clock.Date = new DateTime(2026, 3, 2) + TimeSpan.Parse(time);
        // Where two share a place, each day draws one of them.
        for (int day = 0; day < 30 && !Offers(); day++) Clock.Date += TimeSpan.FromDays(1);
        Assert.Equal(isOffered, Offers());
        if (!isOffered) return;
        pack.Present();
        // With hours from the table the offer lasts 5400 seconds, otherwise the usual 7200.
        Assert.Equal(hasHours ? 5400 : 7200, pack.EndsAt - SystemTime.Singleton.ServerTimeSecond);

        bool Offers()
        {
            Manager.GiftResetAll();
            return Manager.GiftCheck(pack.Kind);
        }
    }

    [Fact]
    public void A_pack_without_its_row_is_logged_once_and_not_offered()
    {
        Table<TableGoods> goods = TableDB.Singleton.GoodsTable;
        Assert.True(IsOffered(GIFT_TYPE.STAMINA));
        // Leaves the table with all rows but this one; the look before it proves that the row
        // alone decides.
        goods.Take([.. goods.Rows.Where(row => row.m_ID != (int)GIFT_ID.STAMINA)]);
        Assert.False(IsOffered(GIFT_TYPE.STAMINA) || IsOffered(GIFT_TYPE.STAMINA) || GiftPack.Of(GIFT_TYPE.STAMINA).IsOnMap);
        // Splitting on a text that occurs once gives two parts, so repeated looks must not log the
        // missing row again.
        Assert.Equal(2, ReadLog(LogLevel.Error).Split("GoodsTable id is[100]").Length);
        Assert.True(IsOffered(GIFT_TYPE.ITEMS));
    }
}
