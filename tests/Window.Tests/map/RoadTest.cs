namespace GameTests;

/// <summary>The game, started by somebody who has played for a few weeks.</summary>
public abstract class RoadTest : ShippedTest
{
    protected RoadTest()
    {
        StartGame();
        Samples.Become();
        Device.IsDebug = false;
    }

    protected static bool IsOpen(string scene) =>
        World.SceneName == scene && IsSceneOpen() && Pointer.On;
}
