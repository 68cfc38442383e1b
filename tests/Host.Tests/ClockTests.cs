/*
 * Checks scaled time and the local day; Clock is static, so each test puts back what it changed.
 */
using Host;

namespace HostTests;

public class ClockTests
{
    [Fact]
    public void Scaled_time_stands_still_at_scale_0_while_real_time_goes_on()
    {
        Clock.Scale = 0;
        Assert.Equal(0, Clock.Delta);
        Assert.Equal(1f / 60, Clock.RealDelta);
        Clock.Scale = 1;
    }

    [Fact]
    public void The_day_follows_a_player_who_travels_while_the_game_runs()
    {
        string? home = Environment.GetEnvironmentVariable("TZ");
        try
        {
            foreach ((string place, int hours) in (ReadOnlySpan<(string, int)>)[("Asia/Tokyo", 9), ("America/Bogota", -5)])
            {
                Environment.SetEnvironmentVariable("TZ", place);
                // The new zone counts only once it is looked up again.
                Clock.FindZone();
                Clock.Date = new DateTime(2026, 3, 1, 12, 0, 0, DateTimeKind.Utc);
                // Noon in UTC is 21 o'clock in Tokyo and 7 in Bogota, neither of which has summer
                // time in March.
                Assert.Equal(12 + hours, Clock.Now.Hour);
            }
        }
        finally
        {
            Environment.SetEnvironmentVariable("TZ", home);
            Clock.FindZone();
            Clock.Date = null;
        }
    }
}
