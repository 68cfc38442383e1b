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
}
