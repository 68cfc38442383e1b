/*
 * Checks which reminders are planned when the player leaves, and when they are heard. The planning
 * tests set the clock, call GoAway and compare the list that Planned makes of Platform.Reminders.
 * The others put a listener into Platform.Remind and wait for it to be called from another thread,
 * which is why they collect in a concurrent queue.
 */
namespace GameTests;

/// <summary>What the player is reminded of while the game is out of sight.</summary>
public class ReminderTests : GameTest
{
    private static UserSetting User => GameRecord.User;

    public ReminderTests()
    {
        TableDB.Singleton.LoadTables();
        GameRecord.Singleton.Init();
        GameConfig.Singleton.ChannelID = 2;
        GameConfig.Singleton.IsNetEnable = true;
        SDK.Singleton.initBeforeDownload();
        Stamina.Singleton.Init();
    }

    private static void GoAway()
    {
        SDK.Singleton.makeStaminaNotification();
        SDK.Singleton.makeStaminaNotificationLunchDinner();
    }

    /// <summary>
    /// Sorted by time and written in UTC, so that a row can state the whole plan as one text.
    /// </summary>
    private static string Planned()
    {
        DateTime At(int time) => DateTimeOffset.FromUnixTimeSeconds(time).UtcDateTime;
        return string.Join(", ",
            Platform.Reminders.OrderBy(reminder => reminder.Time)
                .Select(reminder => $"{reminder.Key} {At(reminder.Time):HH:mm:ss}"));
    }

    /// <summary>
    /// Two missing hearts take six minutes, less the one that is over: 09:05. Of the meals only the
    /// next one of the same day is announced, so after 18:00 there is none, and with full hearts
    /// and no meal left the plan is empty.
    /// </summary>
    [Theory]
    // a heart grows in three minutes, and one minute is over
    [InlineData(9, 2, 60, "stamina_full 09:05:00, stamina_lunch 12:00:00")]
    [InlineData(13, 0, 0, "stamina_dinner 18:00:00")]
    [InlineData(19, 0, 0, "")]
    [InlineData(19, 1, 0, "stamina_full 19:03:00")]
    // the fair, where the meals are, is still closed
    [InlineData(9, 2, 60, "stamina_full 09:05:00", 9)]
    public void Full_hearts_and_the_next_meal_are_announced(int hour, int missing, int since, string planned, int level = 10)
    {
        User.level = level;
        Clock.Date = new DateTime(2026, 3, 1, hour, 0, 0, DateTimeKind.Utc);
        User.stamina = Stamina.Singleton.MaxStamina - missing;
        // Times here are in milliseconds, hence the factor 1000. The clock is set before, because
        // ServerTime is read from it. With nothing missing no growth is running, and the time is
        // 0.
        User.staminaLastTime = missing > 0 ? SystemTime.Singleton.ServerTime - since * 1000 : 0;
        GoAway();
        Assert.Equal(planned, Planned());
        SDK.Singleton.cancelAllNotification();
        Assert.Equal("", Planned());
    }

    [Fact]
    public void A_reminder_comes_at_its_time_unless_the_player_is_back()
    {
        Clock.Date = null;
        System.Collections.Concurrent.ConcurrentQueue<string> heard = [];
        Platform.Remind = heard.Enqueue;
        // Due before "later": had the cancelling failed, this one would be the second to be heard
        // and the comparison would fail.
        Platform.addLocalNotification("cancelled", "Still hungry!", SystemTime.Singleton.ServerTimeSecond + 2, 4);
        SDK.Singleton.cancelAllNotification();
        Platform.addLocalNotification("later", "Hungry again!", SystemTime.Singleton.ServerTimeSecond + 3, 4);
        Platform.addLocalNotification("now", "The animals are hungry!", SystemTime.Singleton.ServerTimeSecond, 4);
        // Waits for two reminders, at most 20 seconds. "now" was added last but is due at once, so
        // it comes first.
        Assert.True(SpinWait.SpinUntil(() => heard.Count > 1, 20000));
        Assert.Equal(["The animals are hungry!", "Hungry again!"], heard);
    }

    [Fact]
    public void Whoever_opens_his_laptop_in_the_evening_is_called_to_supper_and_not_to_lunch()
    {
        System.Collections.Concurrent.ConcurrentQueue<string> heard = [];
        Platform.Remind = heard.Enqueue;
        Platform.addLocalNotification("lunch", "Lunch!", SystemTime.Singleton.ServerTimeSecond + 3600, 4);
        Platform.addLocalNotification("supper", "Supper!", SystemTime.Singleton.ServerTimeSecond + 7 * 3600, 4);
        // Now both are overdue, lunch by 6.1 hours and supper by six minutes. Just the latest may
        // be called; an outdated lunch would come first in the queue and fail the test. The clock
        // must hold a date here, as adding to null leaves null.
        Clock.Date += TimeSpan.FromHours(7.1);
        Assert.True(SpinWait.SpinUntil(() => !heard.IsEmpty, 20000));
        Assert.Equal(["Supper!"], heard);
    }
}
