/*
 * Starts the game while the lock file of the player's record is held, as a running copy would hold
 * it. It must show a message box and, until it is closed, never ask for neighbours; the replaced
 * Neighbours delegate notes any such call.
 */
using System.Net;

namespace GameTests;

/// <summary>The game is started while it already runs, and this second window is closed again.</summary>
public class SecondCopyTests : GameTest
{
    [Fact]
    public void Closing_it_leaves_the_neighbours_to_the_first()
    {
        Clock.Date = null;
        Directory.CreateDirectory(Files.Persistent);
        // FileShare.None refuses every other opening of the file for as long as this stream lives.
        using var first = new FileStream(Path.Combine(Files.Persistent, "player.json.lock"), FileMode.Create,
            FileAccess.ReadWrite, FileShare.None);
        bool isTold = false, areWoken = false;
        NetworkInterface.Neighbours = () =>
        {
            areWoken = true;
            return System.Threading.Tasks.Task.FromResult<IPEndPoint?>(null);
        };
        using var turn = new HostTests.ScreenTurn();
        using var display = Display.Open("Pipgrove a second time", 640, 1136)!;
        LayoutReader.Learn(typeof(ClientApp).Assembly);
        World.Begin("Scenes/Always");
        World.LoadScene(Global.LOGIN_SCENE_NAME);

        var loop = new Loop(display);
        loop.Shown += () =>
        {
            isTold = WMessageBox.Singleton is { activeInHierarchy: true };
            // The time limit ends the loop even if no box appears; isTold is then false and the
            // test fails.
            if (isTold || Clock.RealTime > 30) Application.Quit();
        };
        loop.Run();
        Assert.Equal((true, false), (isTold, areWoken));
    }
}
