namespace GameTests;

/// <summary>Somebody who now and then does what the lion shows, taps anywhere else, and ends the game when he likes.</summary>
public class WildPupilTests : ShippedTest
{
    private Random _random = new(1);

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void No_lesson_ever_holds_up_the_player(int seed)
    {
        _random = new(seed);
        Pupil.Begins();
        for (int turn = 0; turn < 1200; turn++)
        {
            if (_random.Next(100) == 0) Kill();
            else if (_random.Next(60) == 0) Advance();
            else if (_random.Next(4) != 0 || !Pupil.Follows()) TapAnywhere(_random);
            for (int i = _random.Next(50); i >= 0; i--) World.Step();
            Assert.True(InputGuard.Rescues == 0,
                $"Input stayed off at turn {turn} in {World.SceneName}, step {TutorialMain.TutorialID}");
        }
        for (int turn = 0; turn < 30; turn++)
        {
            if (Pointer.On && Pupil.Sees != 0) Pupil.Skips();
            for (int i = 0; i < 60; i++) World.Step();
        }
        Assert.Equal((0, true), (Pupil.Sees, Pointer.On));
        Assert.Equal("", ReadLog(LogLevel.Exception));
    }

    private static void Kill()
    {
        var now = Clock.Date;
        World.Reset();
        Singletons.Reset();
        // In real time the next start would not come to its end before the test.
        Clock.Date = now;
        Pupil.Begins();
    }

    // Time goes by: the player has won a few levels, with all that belongs to it.
    private void Advance()
    {
        if (Scene.IsLoading() || !GameRecord.Singleton.IsInited) return;
        for (int won = _random.Next(3); won >= 0; won--)
        {
            GameRecord.Levels.updateLevelData(GameRecord.User.level, 3, 9000, 1, 0);
            GameRecord.User.level++;
        }
        if (GameRecord.User.level > 7 && GameRecord.Pets.petDict.Count == 0) GameRecord.Pets.obtainPet(9);
        if (GameRecord.User.level > 25 && GameRecord.Pets.petDict.Count == 1) GameRecord.Pets.obtainPet(12);
        GameRecord.Singleton.ForceSave();
        Scene.Singleton.EnterScene(_random.Next(2, 4), GameRecord.User.level);
    }
}
