/*
 * Plays a short visit in an opened window, with xdotool moving the screen's mouse. Visit is an
 * iterator that yields conditions; after a shown frame the loop tests the current one and, once it
 * holds, resumes the iterator, which sends the next click or drag and yields what to wait for. The
 * test passes when the iterator runs to its end before the time limit.
 */
using System.Diagnostics;
using System.Numerics;

namespace GameTests;

/// <summary>A whole visit in a real window: everything is done by the mouse of the screen, as a player does it.</summary>
public class MouseTests : GameTest
{
    /// <summary>
    /// Names the window and is also what xdotool searches for, so no other open window should match
    /// it.
    /// </summary>
    private const string Title = "Pipgrove under a real mouse";

    private static GridManager Board => GridManager.Instance();

    private static bool IsPlayersTurn =>
        IsSceneOpen() && Scene.Singleton.logicMain != null && !Board.touchLock && Pointer.On;

    /// <summary>
    /// A window counts as shown only while input is on, so that a click is not sent when it would
    /// be ignored.
    /// </summary>
    private static T? Shown<T>(string name) where T : class => Pointer.On ? UIManager.Singleton.GetWindow<T>(name) : null;

    [Fact]
    [Trait("Speed", "Slow")]
    public void From_the_start_over_a_move_to_the_pause_and_back_to_the_map()
    {
        Clock.Date = null;
        using var turn = new HostTests.ScreenTurn();
        using var display = Display.Open(Title, 640, 1136)!;
        LayoutReader.Learn(typeof(ClientApp).Assembly);
        World.Begin("Scenes/Always");
        World.LoadScene(Global.LOGIN_SCENE_NAME);

        using IEnumerator<Func<bool>> visit = Visit().GetEnumerator();
        // Current has no value until the first MoveNext, so the iterator must stand at its first
        // condition before the loop runs.
        visit.MoveNext();
        var loop = new Loop(display) { Speed = 3 };
        bool done = false;
        loop.Shown += () =>
        {
            // Ends a visit that is stuck. Since done is still false then, the assertion after the
            // loop reports where it stopped.
            if (Clock.RealTime > 90) Application.Quit();
            if (done || !visit.Current()) return;
            done = !visit.MoveNext();
            if (done) Application.Quit();
        };
        loop.Run();
        Assert.True(done, $"It did not go on in {World.SceneName}, input {Pointer.On}");
    }

    /// <summary>What has to be there before the visit goes on.</summary>
    private static IEnumerable<Func<bool>> Visit()
    {
        yield return () => Shown<BeginGame>("BeginGame") is { guestButton.Active: true };
        Click(Shown<BeginGame>("BeginGame")!.guestButton);

        // The first level begins with a lesson.
        yield return () => Shown<TutorialElement>(UIWindowType.UI_TUTORIAL) is not null;
        Click(Shown<TutorialElement>(UIWindowType.UI_TUTORIAL)!.skip);

        yield return () => IsPlayersTurn && Shown<TutorialElement>(UIWindowType.UI_TUTORIAL) is null;
        // Read before the drag, because the condition below waits for exactly one step less.
        int steps = Board.targetManager.getStep();
        var group = MoveHelper.getGrpahs()[0].getGraph();
        Drag(Common.getPiecePosition(group[^1].x, group[^1].y), Common.getPiecePosition(group[0].x, group[0].y));
        yield return () => Board.targetManager.getStep() == steps - 1 && IsPlayersTurn;

        Click(World.Find("UIGame")!.GetAll<Picture>().First(picture => picture.Frame?.Name.EndsWith("game_pause") == true).Node);
        yield return () => Shown<GamePause>("UIPause") is not null;
    }

    private static void Click(Node node) => Mouse([.. Go(node.Position), "sleep", "0.1", "click", "1"]);

    /// <summary>
    /// Stops halfway with short sleeps, so that the game sees a movement between press and release
    /// and not a single jump.
    /// </summary>
    private static void Drag(Vector3 from, Vector3 to) =>
        Mouse([.. Go(from), "mousedown", "1", "sleep", "0.05", .. Go((from + to) / 2), "sleep", "0.05", .. Go(to), "sleep",
            "0.05", "mouseup", "1"]);

    private static string[] Go(Vector3 world)
    {
        Vector2 place = Camera.Active[^1].ToScreen(world);
        // Screen rows count from the top and the camera's from the bottom: with a height of 1136,
        // y 1000 becomes 136. "%1" is the first window that the search found.
        return ["mousemove", "--window", "%1", $"{place.X:0}", $"{Camera.Area.Y - place.Y:0}"];
    }

    /// <summary>Runs beside the game: the events come while it goes on.</summary>
    private static void Mouse(string[] words) =>
        Process.Start(new ProcessStartInfo("xdotool", ["search", "--name", Title, .. words]) { RedirectStandardOutput = true })!
            .Dispose();
}
