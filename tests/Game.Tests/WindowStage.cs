using System.Numerics;

namespace GameTests;

/// <summary>A scene with the canvases, cameras and layouts as they are shipped, without the game that runs in it.</summary>
public abstract class WindowStage : GameTest
{
    protected WindowStage()
    {
        LayoutReader.Learn(typeof(ClientApp).Assembly);
        TableDB.Singleton.LoadTables();
        World.Begin("Scenes/Always");
        World.Find("Main")!.Destroy();
        World.LoadScene("LoginScene");
        Steps(1);
        WindowRoot.current!.InitRoot();
    }

    protected static UIManager Windows => UIManager.Singleton;

    protected static void Steps(int count)
    {
        for (int i = 0; i < count; i++) World.Step();
    }

    /// <summary>Taps the middle of a node; gives the updates that a tap needs.</summary>
    protected static void Tap(Node node)
    {
        Vector2 place = Camera.Active[^1].ToScreen(node.Position);
        Pointer.Down(place);
        Pointer.Up(place);
        Steps(1);
    }
}
