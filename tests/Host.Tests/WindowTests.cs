/*
 * Opens real windows, works them through the desktop's own mouse and looks at the pixels that come
 * out. Scenes are put together with Paint. Some tests then hand the thread to Loop.Run, do their
 * work in its Shown event and end it with Application.Quit; others keep the thread and move the
 * game on with Go, mostly inside Until. A ScreenTurn is taken before each window opens and, as
 * using releases in reverse, given back after the window has closed.
 */
using System.Diagnostics;
using System.Numerics;
using Host;
using SkiaSharp;
using static HostTests.Desktop;

namespace HostTests;

/// <summary>A real window, clicked with the events that a player's mouse gives.</summary>
public class WindowTests : StageTest
{
    /// <summary>
    /// Desktop commands find the window by this title, so it has to be open before they search.
    /// </summary>
    private const string Title = "Pipgrove test window";

    /// <summary>Waits until something is so, however long the machine takes for it; what fails to come is left to the test.</summary>
    private static void Until(Func<bool> isSo, Action? meanwhile = null)
    {
        // The condition is asked before each round, so nothing runs if it already holds. Without a
        // meanwhile this thread merely sleeps, and another one, or the desktop, has to bring the
        // change about.
        for (var watch = Stopwatch.StartNew(); !isSo() && watch.Elapsed.TotalSeconds < Patience; Thread.Sleep(5))
            meanwhile?.Invoke();
    }

    private static void Go(Display display)
    {
        // Polled first, so that the step which follows already works with the new events.
        display.Poll();
        Steps(1);
    }

    [Fact]
    [Trait("Speed", "Slow")]
    public void Every_click_arrives_the_picture_is_drawn_and_closing_ends_it()
    {
        Clock.Date = null;
        int clicks = 0, beside = 0, asked = 0;
        List<string> told = [];
        // Agrees at the first request and counts it; the 1 expected at the end shows that closing
        // was asked about once.
        bool MayClose() => ++asked > 0;
        void Pause(bool paused) => told.Add(paused ? "pause" : "go on");
        void Quit() => told.Add("quit");
        Paint(new(8, 12), new(0, 0, 1)).Add<Button>().Clicked = () => beside++;
        // Painted later, the green square lies over the large blue one. Both have a button, so a
        // click in the middle that went through to the lower one would raise beside above 5.
        Paint(new(2, 2), new(0, 1, 0)).Add<Button>().Clicked = () => clicks++;

        // Wider than the design area: its middle is still the middle of the window.
        using var turn = new ScreenTurn();
        using var display = Display.Open(Title, 400, 500)!;
        var loop = new Loop(display);
        SKColor seen = default;
        // The player needs a thread of his own, because loop.Run keeps the test's thread busy
        // until the end.
        var player = new Thread(() =>
        {
            string window = Do("search", "--sync", "--name", Title);
            Do("mousemove", "--window", window, "200", "250");
            Do("click", "--repeat", "50", "--delay", "4", "1");
            Do("mousemove", "--window", window, "100", "250");
            Do("click", "--repeat", "5", "--delay", "4", "1");
            // The window is closed after all clicks have been counted; closing it earlier could
            // end the loop with some of them still on their way.
            Until(() => clicks >= 50 && beside >= 5);
            if (nint.TryParse(window, out nint own)) Close(own);
        });
        loop.Shown += () =>
        {
            // The way out if a click or the closing gets lost. It leaves room for the player's own
            // wait of one Patience, and the checks below then fail where the test would otherwise
            // hang.
            if (Clock.RealTime > 2 * Patience) Application.Quit();
            // A thread can be started just once, so the colour that has been seen also serves as
            // the mark that the player is under way.
            if (seen != default) return;
            using SKBitmap image = display.Capture();
            seen = image.GetPixel(200, 250);
            Assert.Equal((400, 500), (image.Width, image.Height));
            player.Start();
        };
        Application.Closing += MayClose;
        Application.Paused += Pause;
        Application.Quitting += Quit;
        loop.Run();
        // These events belong to Application and outlive the loop; handlers left on them would
        // hear the tests that follow.
        Application.Closing -= MayClose;
        Application.Paused -= Pause;
        Application.Quitting -= Quit;
        Assert.Equal(new SKColor(0, 255, 0), seen);
        Assert.Equal((50, 5, 1), (clicks, beside, asked));
        // What was done last is saved and sent before the end.
        Assert.Equal(["pause", "quit"], told);
    }

    [Theory]
    [InlineData(320, 568, true)]
    [InlineData(380, 676, true)]
    [InlineData(540, 960, true)]
    [InlineData(400, 500, false)]
    public void Nothing_stands_beside_the_game_in_a_window_shaped_like_a_phone(int width, int height, bool isFilled)
    {
        using var turn = new ScreenTurn();
        using var display = Display.Open(Title, width, height)!;
        // The comparison is exact. 320 to 568 and 380 to 676 miss 9 to 16 by a fraction of a
        // pixel, and even that must not leave a strip; 400 to 500 is clearly wider, so the area
        // stays smaller than the window.
        Assert.Equal(isFilled, display.Area.Size == new Vector2(width, height));
    }

    [Fact]
    public void A_quick_click_counts_once_also_where_the_desktop_looks_at_it_first()
    {
        int clicks = 0;
        Paint(new(2, 2), new(0, 1, 0)).Add<Button>().Clicked = () => clicks++;
        using var turn = new ScreenTurn();
        using var display = Display.Open(Title, 400, 500)!;
        Do("mousemove", "--window", Do("search", "--sync", "--name", Title), "200", "250");
        using var guard = new Guard();
        for (int i = 1; i <= 3; i++)
        {
            Do("click", "1");
            Go(display);
            // A step has already run between the click and this call, so the game lives through a
            // moment in which the guard still has the click.
            guard.HandOn();
            Until(() => clicks >= i, () => Go(display));
            // Until is content with i clicks or more; this line catches a click that was counted
            // twice.
            Assert.Equal(i, clicks);
        }
    }

    [Fact]
    public unsafe void After_a_drag_that_lost_its_window_the_next_click_counts_and_one_elsewhere_does_not()
    {
        int clicks = 0;
        Node square = Paint(new(2, 2), new(0, 1, 0));
        square.Add<Button>().Clicked = () => clicks++;
        using var turn = new ScreenTurn();
        using var display = Display.Open(Title, 400, 500)!;
        // SDL shows a window by its own handle, while the desktop commands want the number that
        // their search returns, so the test keeps both. The window just opened is the current one.
        SDL.SDL_Window* own = SDL.SDL3.SDL_GL_GetCurrentWindow();
        string window = Do("search", "--sync", "--name", Title);
        void Act(Func<bool> isSeen, params string[] words)
        {
            Do(words);
            Until(isSeen, () => Go(display));
        }
        // What must not come can only be waited for a while.
        void ActElsewhere(params string[] words)
        {
            Do(words);
            // Ten rounds with 5 ms after each, so at least 50 ms in which an unwanted event could
            // still turn up.
            for (int i = 0; i < 10; i++, Thread.Sleep(5)) Go(display);
        }
        Act(() => Pointer.Fingers == 1, "mousemove", "--window", window, "200", "250", "mousedown", "1");
        Vector2 place = Pointer.Screen;
        Act(() => Pointer.Screen != place, "mousemove_relative", "20", "20");
        // Hidden with the button still down: the release that follows happens where this window
        // does not get it, and the game has to end the drag by itself.
        display.Hide();
        Until(() => display.Minimised, () => Go(display));
        ActElsewhere("mouseup", "1");
        SDL.SDL3.SDL_ShowWindow(own);
        Act(() => !display.Minimised, "search", "--sync", "--onlyvisible", "--name", Title);
        // Without --window the place counts from the corner of the screen, far outside this small
        // window, so the press must not become a finger.
        ActElsewhere("mousemove", "1200", "1200", "mousedown", "1");
        Assert.Equal(0, Pointer.Fingers);
        ActElsewhere("mouseup", "1");
        for (int i = 1; i <= 2; i++)
        {
            // Each round aims one pixel lower, at 251 and then 252, so the mouse really moves
            // before it presses.
            Act(() => Pointer.Fingers == 1, "mousemove", "--window", window, "200", $"{250 + i}", "mousedown", "1");
            Act(() => clicks >= i, "mouseup", "1");
            Assert.Equal(i, clicks);
        }
    }

    [Fact]
    public void Who_asks_the_game_to_end_while_it_starts_is_heard()
    {
        using var turn = new ScreenTurn();
        using var display = Display.Open(Title, 320, 568)!;
        var loop = new Loop(display);
        int pictures = 0;
        // Ends a loop that has missed the request made before Run; the pictures counted by then
        // make the test fail, and it does not hang.
        loop.Shown += () => { if (++pictures > 5) Application.Quit(); };
        Application.Quit();
        loop.Run();
        Assert.Equal(0, pictures);
    }

    /// <summary>
    /// Size and place are in units of the scene, not in pixels. What is painted later covers what
    /// was painted before, and the tests rely on that order.
    /// </summary>
    private static Node Paint(Vector2 size, Color color, float x = 0)
    {
        var node = new Node("painted");
        node.AddRect().Size = size;
        node.Position = new Vector3(x, 0, 0);
        var picture = node.Add<Picture>();
        (picture.Frame, picture.Color) = (PictureFrame.Plain, color);
        return node;
    }

    [Fact]
    public void A_window_larger_than_the_screen_opens_smaller_in_the_same_shape()
    {
        using var turn = new ScreenTurn();
        using var display = Display.Open(Title, 16000, 20000, adapt: true)!;
        Assert.InRange(display.Size.Y, 100, 10000);
        // The wish was 16000 to 20000, which is 0.8. The tolerance allows for sides rounded to
        // whole pixels.
        Assert.Equal(0.8f, display.Size.X / display.Size.Y, 0.01f);
    }

    [Fact]
    public void The_picture_reaches_the_upper_edge_of_a_wider_window()
    {
        using var turn = new ScreenTurn();
        // An odd height has its middle between two rows of pixels, so a rounding error would show
        // as a foreign colour in row 0.
        using var display = Display.Open(Title, 400, 499)!;
        Paint(new(8, 12), new(0, 1, 0));
        var loop = new Loop(display);
        SKColor seen = default;
        loop.Shown += () =>
        {
            using (SKBitmap image = display.Capture()) seen = image.GetPixel(200, 0);
            Application.Quit();
        };
        loop.Run();
        Assert.Equal(SKColors.Lime, seen);
    }

    [Fact]
    public void Where_something_has_moved_the_ground_shows_again()
    {
        using var turn = new ScreenTurn();
        using var display = Display.Open(Title, 320, 568)!;
        Paint(new(4, 4), new(0, 1, 0));
        Node walker = Paint(new(1, 1), new(0, 0, 1));
        Paint(new(0.2f, 0.2f), new(1, 0, 0));
        var loop = new Loop(display);
        // From left to right: empty ground, the large square, the small one in the middle and the
        // walker where it has stopped.
        SKColor[] seen = [], wanted = [SKColors.Black, SKColors.Lime, SKColors.Red, SKColors.Blue];
        int pictures = 0;
        loop.Shown += () =>
        {
            // Goes from -1.5 in the first picture to -1.5 + 59 * 0.05 = 1.45 in the sixtieth. At
            // first the walker covers the pixel at 85, which has to be green again at the end.
            walker.LocalPosition = new(-1.5f + pictures * 0.05f, 0, 0);
            if (++pictures < 60) return;
            nint window = nint.Parse(Do("search", "--name", Title));
            // Reads the colours from the desktop, which may show the last picture a little later.
            // The assignment inside the condition keeps the latest reading for the check below.
            Until(() => (seen = Array.ConvertAll([20, 85, 160, 220], x => Seen(window, x, 284))).SequenceEqual(wanted));
            Application.Quit();
        };
        loop.Run();
        Assert.Equal(wanted, seen);
    }

    [Fact]
    public void A_blurred_picture_stands_behind_what_is_sharp()
    {
        using var turn = new ScreenTurn();
        using var display = Display.Open(Title, 320, 568)!;
        Node old = Paint(new(3, 12), new(0, 1, 0), x: -1.6f);
        var loop = new Loop(display);
        List<(SKColor, SKColor)> seen = [];
        int pictures = 0;
        loop.Shown += () =>
        {
            switch (++pictures)
            {
                case 3:
                    // Taken while the green picture still stands. Once that is destroyed, green
                    // can come from nowhere but the backdrop, and the blue one painted afterwards
                    // is not part of it.
                    Camera.Main!.Backdrop = Snapshot.Take([Camera.Main]);
                    old.Destroy();
                    Paint(new(3, 12), new(0, 0, 1), x: 1.6f);
                    break;
                case 5 or 7:
                    using (SKBitmap picture = display.Capture())
                        seen.Add((picture.GetPixel(70, 284), picture.GetPixel(250, 284)));
                    // Set after the look, so picture 5 shows the backdrop sharp and picture 7
                    // shows it blurred. Both pixels lie deep inside their colours, where blurring
                    // changes nothing.
                    Camera.Main!.Backdrop!.Blur = 5;
                    break;
                case 8:
                    Application.Quit();
                    break;
            }
        };
        loop.Run();
        Assert.Equal([(SKColors.Lime, SKColors.Blue), (SKColors.Lime, SKColors.Blue)], seen);
    }

    [Fact]
    public void A_blurred_picture_shows_another_one_as_long_as_it_stands()
    {
        Node square = Paint(new(8, 12), new(0, 1, 0));
        using var turn = new ScreenTurn();
        using var display = Display.Open(Title, 320, 568)!;
        var loop = new Loop(display);
        int pictures = 0;
        SKColor seen = default;
        loop.Shown += () =>
        {
            Camera camera = Camera.Main!;
            switch (++pictures)
            {
                case 1 or 2 or 3:
                    // Each is taken of the one before, which nobody else shows from now on.
                    camera.Backdrop = Snapshot.Take([camera]);
                    // Gone after the first snapshot, so the second and third get their green from
                    // the backdrop before them.
                    if (square.Alive) square.Destroy();
                    break;
                case < 10:
                    // Pictures 4 to 9 raise the blur by 6 in all, so the last snapshot has to be
                    // worked on again when the earlier ones are no longer the backdrop.
                    camera.Backdrop!.Blur += 1;
                    break;
                default:
                    using (SKBitmap image = display.Capture()) seen = image.GetPixel(160, 284);
                    Application.Quit();
                    break;
            }
        };
        loop.Run();
        Assert.Equal(SKColors.Lime, seen);
    }
}
