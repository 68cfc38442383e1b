using System.Numerics;

namespace GameTests;

/// <summary>The game as it is shipped, from its start on.</summary>
public abstract class ShippedTest : GameTest
{
    protected ShippedTest() => LayoutReader.Learn(typeof(ClientApp).Assembly);

    /// <summary>Starts the game, up to the button that leads into it.</summary>
    protected internal static void StartGame()
    {
        World.Begin("Scenes/Always");
        World.LoadScene(Global.LOGIN_SCENE_NAME);
        Until(() =>
            UIManager.Singleton.GetWindow<BeginGame>(UIWindowType.UI_BEGIN_GAME) is { guestButton.Active: true }, "the start");
    }

    protected static void Steps(int count)
    {
        for (int i = 0; i < count; i++) World.Step();
    }

    /// <summary>Taps anywhere, or pulls at whatever is there.</summary>
    protected static void TapAnywhere(Random random)
    {
        Vector2 from = new(random.Next(640), random.Next(1136)),
            to = from + new Vector2(random.Next(-80, 80), random.Next(-80, 80)) * random.Next(2);
        Pointer.Down(from);
        World.Step();
        Pointer.Move(to);
        World.Step();
        Pointer.Up(to);
    }

    /// <summary>Two clicks on the middle of a node, as quickly as people click.</summary>
    protected static void DoubleClick(Node node) => DoubleClick(Camera.Active[^1].ToScreen(node.Position));

    protected static void DoubleClick(Vector2 place)
    {
        for (int i = 0; i < 2; i++)
        {
            Pointer.Down(place);
            Steps(4);
            Pointer.Up(place);
            Steps(8);
        }
    }

    /// <param name="what">What is missing when it does not come.</param>
    protected static void Until(Func<bool> done, string what = "", int most = 6000)
    {
        for (int i = 0; i <= most; i++)
        {
            if (done()) return;
            World.Step();
        }
        Assert.Fail($"after {most} updates in {World.SceneName}, input {Pointer.On}: {what}");
    }

    /// <summary>A window that is in sight; null tells that it is not.</summary>
    protected static T Shown<T>(string name) where T : class => UIManager.Singleton.GetWindow<T>(name)!;
}
