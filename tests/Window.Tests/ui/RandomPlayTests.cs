namespace GameTests;

/// <summary>Somebody who taps and drags everywhere, in the whole game as it is shipped.</summary>
public class RandomPlayTests : ShippedTest
{
    public RandomPlayTests()
    {
        World.Begin("Scenes/Always");
        World.LoadScene("LoginScene");
    }

    [Fact]
    public void The_game_goes_on_whatever_is_tapped() => Play(1, 300);

    [Theory, Trait("Speed", "Slow")]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void The_game_goes_on_for_hours_whatever_is_tapped(int seed) => Play(seed, 5000);

    private static void Play(int seed, int most)
    {
        var random = new Random(seed);
        for (int taps = 0; taps < most; taps++)
        {
            TapAnywhere(random);
            Steps(1 + random.Next(60));
            // Now and then the player is taken elsewhere: a message from outside, a duel, the way back to the map.
            if (random.Next(90) == 0) Scene.Singleton.EnterScene(random.Next(2, 4), random.Next(1, 6));
            if (random.Next(300) == 0) Scene.Singleton.EnterScene(random.Next(2) == 0 ? 3 : 5, random.Next(20001, 20011));
            if (random.Next(120) == 0) WMessageBox.ShowWith(random.Next(1001, 1015));
            Assert.True(InputGuard.Rescues == 0, $"Input stayed off after {taps} taps, in {World.SceneName}");
        }
        Assert.Equal("", ReadLog(LogLevel.Exception));
    }
}
