/*
 * Checks how stamina recovers over time, under a clock that the tests move by hand. Pass only
 * shifts the time; points arrive when Tick runs the timers, when the game returns to the
 * foreground or when the recovery starts. The cases cover pauses, sleep, restarts and clocks set
 * back, and also the bounds of the value itself.
 */
namespace GameTests;

public class StaminaTests : RecordTest
{
    /// <summary>
    /// The time one point takes to recover.
    /// </summary>
    private static readonly TimeSpan Point = TimeSpan.FromSeconds(300);

    private static void Tick() => TimerManager.Singleton.TimerListUpdate();

    [Fact]
    public void Stamina_comes_back_point_by_point_until_it_is_full()
    {
        // Two days at full stamina must not be credited once some is spent.
        User.stamina = MaxStamina;
        Pass(TimeSpan.FromDays(2));
        User.stamina -= 2;
        Tick();
        Assert.Equal(48, User.stamina);

        // Exactly 300 seconds are not enough; the point comes in the second after.
        Pass(Point);
        Tick();
        Assert.Equal(48, User.stamina);
        Pass(TimeSpan.FromSeconds(1));
        Tick();
        Assert.Equal(49, User.stamina);
        Pass(Point);
        Tick();
        Pass(Point);
        Tick();
        // Once full, the start time is cleared and the timer removed.
        Assert.Equal((MaxStamina, 0L), (User.stamina, User.staminaLastTime));
        Assert.Null(Stamina.Singleton.Timer);
    }

    [Fact]
    public void Time_away_counts_with_what_had_passed_of_the_next_point()
    {
        User.stamina = 1;
        Stamina.Singleton.staminaOnApplicationPauseToBackground();
        Assert.Null(Stamina.Singleton.Timer);
        // 750 seconds are two whole points and 150 seconds towards the third. Those are kept, so
        // another 151 complete it.
        Pass(Point * 2.5);
        Tick();
        // In the background no timer runs; the time is credited on return.
        Assert.Equal(1, User.stamina);
        Stamina.Singleton.staminaOnApplicationPauseToForeground();
        Assert.Equal(3, User.stamina);
        Pass(Point * 0.5 + TimeSpan.FromSeconds(1));
        Tick();
        Assert.Equal(4, User.stamina);
    }

    [Fact]
    public void After_the_computer_has_slept_the_next_heart_comes_when_its_countdown_ends()
    {
        User.stamina = 1;
        Pass(Point * 2.5);
        // A single tick has to catch up on both missed points and keep the half that remains.
        Tick();
        Assert.Equal(3, User.stamina);
        Pass(Point * 0.5 + TimeSpan.FromSeconds(1));
        Tick();
        Assert.Equal(4, User.stamina);
    }

    [Fact]
    public void Starting_the_recovery_again_gives_nothing()
    {
        User.stamina = 1;
        Pass(Point * 0.5);
        // Only half a point has passed, so repeated starts must not round it up or credit it
        // again.
        for (int i = 0; i < 5; i++) Stamina.Singleton.Init();
        Assert.Equal(1, User.stamina);
    }

    [Fact]
    public void A_clock_set_back_does_not_stop_the_recovery()
    {
        Pass(TimeSpan.FromDays(300));
        Stamina.Singleton.Init();
        User.stamina = 1;
        GameRecord.Singleton.ForceSave();
        // The saved start now lies 300 days ahead. Taken as it stands, it would delay the next
        // point by that long.
        Pass(TimeSpan.FromDays(-300));
        Restart();
        Stamina.Singleton.Init();
        Pass(Point + TimeSpan.FromSeconds(1));
        Tick();
        Assert.Equal(2, User.stamina);
    }

    [Fact]
    public void A_clock_set_back_while_the_game_runs_stops_nothing_either()
    {
        User.stamina = 1;
        Tick();
        Pass(TimeSpan.FromDays(-300));
        // Lets the running timer notice the jump, so that the points below are counted from the
        // new time.
        Tick();
        for (int hearts = 2; hearts <= 4; hearts++)
        {
            Pass(Point + TimeSpan.FromSeconds(1));
            Tick();
            Assert.Equal(hearts, User.stamina);
        }
    }

    [Theory]
    [InlineData(long.MaxValue)]
    [InlineData(long.MinValue)]
    public void A_time_that_no_calendar_has_keeps_no_level_from_starting(long time)
    {
        // Both values lie outside what DateTime can represent, so converting them unchecked would
        // throw while the level starts.
        PlayerPrefsSystem.Singleton.SetString(GameRecord.kUserSettingKey,
            $"{{\"level\":1,\"lastLevelPlayTime\":{time},\"lastGetFreeTicketTime\":{time}}}", true);
        Restart();
        User.levelPlayTime++;
        Assert.Equal((1, 2), (User.levelPlayTime, User.battleTicket));
    }

    [Theory]
    [InlineData(70, MaxStamina)]
    [InlineData(-3, 0)]
    [InlineData(12, 12)]
    public void Stamina_stays_within_its_bounds(int given, int kept)
    {
        User.stamina = given;
        Assert.Equal(kept, User.stamina);
    }

    [Fact]
    public void Unlimited_stamina_neither_sinks_nor_rises()
    {
        User.unlimitedStamina = SystemTime.Singleton.ServerTimeSecond + 60;
        User.stamina = 5;
        // The assignment is ignored and the starting value of 30 stays.
        Assert.Equal(30, User.stamina);
        // The end itself no longer counts as unlimited, so the same assignment now takes effect.
        Pass(TimeSpan.FromSeconds(60));
        User.stamina = 5;
        Assert.Equal(5, User.stamina);
    }
}
