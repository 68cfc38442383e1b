namespace GameTests;

/// <summary>The game as it is shipped, started by somebody who has played for a few weeks.</summary>
public abstract class RoadTest : GameTest
{
    protected RoadTest()
    {
        LayoutReader.Learn(typeof(ClientApp).Assembly);
        World.Begin("Scenes/Always");
        World.LoadScene("LoginScene");
        Until(() => UIManager.Singleton.GetWindow<BeginGame>("BeginGame") is { guestButton.Active: true });
        Samples.Become();
        Device.IsDebug = false;
    }

    protected static void Until(Func<bool> done, int most = 6000)
    {
        for (int i = 0; i <= most; i++)
        {
            if (done()) return;
            World.Step();
        }
        throw new TimeoutException($"after {most} updates in {World.SceneName}, input {Pointer.On}");
    }

    protected static bool IsOpen(string scene) => World.SceneName == scene && Scene.Singleton.IsLoadingEnd() && !Scene.IsLoading() && Pointer.On;

    protected static T? Shown<T>(string name) where T : class => UIManager.Singleton.GetWindow<T>(name);
}
