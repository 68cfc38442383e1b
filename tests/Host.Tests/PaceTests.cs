/*
 * Feeds Pace with times in seconds and counts the updates it says are due.
 */
using Host;

namespace HostTests;

public class PaceTests : StageTest
{
    [Theory]
    [InlineData(144, 144, 60)]
    [InlineData(30, 30, 60)]
    [InlineData(60.9, 60.9, 60.9)]
    public void Updates_follow_the_clock_or_a_monitor_that_is_as_fast(double monitor, double pictures, double expected)
    {
        var pace = new Pace { Monitor = monitor };
        int updates = 0;
        // Ten seconds of pictures: at 30 a second, 300 calls must still yield 600 updates, give or
        // take one.
        for (int i = 1; i <= pictures * 10; i++) updates += pace.Due(i / pictures);
        Assert.Equal(expected * 10, updates, 1.0);
    }

    [Fact]
    public void A_delay_is_caught_up_by_five_updates_and_a_long_update_not_at_all()
    {
        var pace = new Pace();
        // Three seconds would be 180 updates; five are given and the rest is dropped, as the next
        // call shows.
        Assert.Equal(5, pace.Due(3));
        Assert.Equal(0, pace.Due(3.001));
        pace.Excuse(2);
        Assert.Equal(1, pace.Due(5.002));
    }
}
