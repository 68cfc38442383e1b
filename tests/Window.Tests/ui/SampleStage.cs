namespace GameTests;

/// <summary>The whole game, entered as somebody who has played for a few weeks.</summary>
public abstract class SampleStage : GameTest
{
    protected SampleStage() => LayoutReader.Learn(typeof(ClientApp).Assembly);

    protected static void Steps(int count)
    {
        for (int i = 0; i < count; i++) World.Step();
    }

    protected static void Until(Func<bool> done, string what)
    {
        for (int i = 0; i < 1200 && !done(); i++) World.Step();
        Assert.True(done(), what);
    }

    /// <summary>Starts the game and goes to a level, or with 0 to the map.</summary>
    protected static void Enter(int level)
    {
        World.Begin("Scenes/Always");
        World.LoadScene(Global.LOGIN_SCENE_NAME);
        Until(() => UIManager.Singleton.GetWindow<BeginGame>("BeginGame") is { guestButton.Active: true }, "the game does not start");
        Samples.Become();
        Scene.Singleton.EnterScene(level > 0 ? 3 : 2, level > 0 ? level : -1);
        Until(() => Scene.Singleton.IsLoadingEnd() && !Scene.IsLoading(), "the scene does not open");
        if (UIManager.Singleton.GetWindow<BigMap>("BigMap") is { } map) map.IsShowHintBoard = false;
        Until(() => Pointer.On, "the input stays off");
    }
}
