/*
 * Feeds made-up SDL events to a window and checks what pointer, keys, lists and buttons make of
 * them. Touch, Mouse and Happen each fill one event and hand it to Send, which queues it, lets the
 * display poll it and runs one step, so a test can check the outcome right after the call. The
 * nodes under test come from the base class and have to stand before the first event goes out.
 */
using Host;
using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace HostTests;

/// <summary>What the window hears from the system, and what becomes of it under the player's hands.</summary>
public sealed unsafe class WindowEventTests : CanvasTest
{
    /// <summary>
    /// Mouse events count in these pixels, touches in fractions of them: the finger at (0.5, 0.6)
    /// and the mouse at (200, 300) mean the same spot.
    /// </summary>
    private const int Width = 400, Height = 500;

    private readonly ScreenTurn _turn = new();
    private readonly Display _display = Display.Open("Pipgrove events", Width, Height)!;

    /// <summary>
    /// The window closes before the turn is given back, the reverse of the order in which the
    /// fields took them.
    /// </summary>
    public override void Dispose()
    {
        _display.Dispose();
        _turn.Dispose();
        base.Dispose();
    }

    private void Happen(SDL_EventType type) => Send(new SDL_Event { type = (uint)type });

    private void Send(SDL_Event e)
    {
        // SDL copies the event into its own queue, so the address of a parameter is enough, though
        // it dies with this call.
        SDL_PushEvent(&e);
        _display.Poll();
        Steps(1);
    }

    private void Touch(SDL_EventType type, ulong finger, float x, float y)
    {
        SDL_Event e = new() { type = (uint)type };
        (e.tfinger.fingerID, e.tfinger.x, e.tfinger.y) = ((SDL_FingerID)finger, x, y);
        Send(e);
    }

    private void Mouse(SDL_EventType type, float x, float y)
    {
        SDL_Event e = new() { type = (uint)type };
        // SDL_Event is a union: motion and button lie over the same bytes, so just the part that
        // belongs to the type may be filled.
        if (type == SDL_EVENT_MOUSE_MOTION) (e.motion.x, e.motion.y) = (x, y);
        else (e.button.x, e.button.y, e.button.button) = (x, y, 1);
        Send(e);
    }

    [Fact]
    public void Two_fingers_press_what_each_of_them_lies_on_time_and_again()
    {
        int[] taps = [0, 0];
        for (int side = 0; side < 2; side++)
        {
            // A copy for each side. The lambdas would otherwise share the loop variable, which is
            // 2 by the time of a click, beyond the end of taps.
            int number = side;
            Node half = Box($"{side}", new(200, 900), new(side * 300 - 150, 0));
            half.Add<Picture>();
            half.Add<Button>().Clicked = () => taps[number]++;
        }
        // Each round brings new finger numbers, 10 to 12, then 20 to 22, so a finger left over
        // from an earlier round would show in the count.
        for (ulong round = 1; round <= 3; round++)
        {
            Touch(SDL_EVENT_FINGER_DOWN, round * 10, 0.3f, 0.5f);
            Touch(SDL_EVENT_FINGER_DOWN, round * 10 + 1, 0.7f, 0.5f);
            Assert.Equal(2, Pointer.Fingers);
            // A third one means nothing, and its end ends nobody's touch.
            Touch(SDL_EVENT_FINGER_DOWN, round * 10 + 2, 0.7f, 0.5f);
            Touch(SDL_EVENT_FINGER_UP, round * 10 + 2, 0.7f, 0.5f);
            Assert.Equal(2, Pointer.Fingers);
            Touch(SDL_EVENT_FINGER_UP, round * 10, 0.3f, 0.5f);
            Touch(SDL_EVENT_FINGER_UP, round * 10 + 1, 0.7f, 0.5f);
            Assert.Equal([(int)round, (int)round], taps);
        }
    }

    /// <summary>The system tells a held key again and again.</summary>
    [Theory]
    [InlineData(SDL_Scancode.SDL_SCANCODE_ESCAPE, 1)]
    [InlineData(SDL_Scancode.SDL_SCANCODE_BACKSPACE, 3)]
    public void Whoever_holds_Escape_goes_back_once_and_other_keys_repeat(SDL_Scancode held, int times)
    {
        int heard = 0;
        foreach (bool isRepeat in (bool[])[false, true, true])
        {
            SDL_Event e = new() { type = (uint)SDL_EVENT_KEY_DOWN };
            (e.key.scancode, e.key.repeat) = (held, isRepeat);
            Send(e);
            // Read after each single event: Backspace gives 1 + 1 + 1 and Escape 1 + 0 + 0.
            // Strokes that piled up over the steps would give a larger sum.
            heard += Keys.Strokes.Count;
        }
        Assert.Equal(times, heard);
    }

    [Fact]
    public void A_wheel_that_turns_to_the_player_shows_what_comes_further_down()
    {
        var (list, _) = List(new(400, 400), 2000);
        float Turn(float steps)
        {
            SDL_Event e = new() { type = (uint)SDL_EVENT_MOUSE_WHEEL };
            (e.wheel.mouse_x, e.wheel.mouse_y, e.wheel.y) = (Width / 2, Height / 2, steps);
            Send(e);
            Steps(30);
            return list.Position.Y;
        }
        // 1 is the upper end of the list, so scrolling down makes the number smaller.
        Assert.Equal(1, list.Position.Y);
        float below = Turn(-3);
        Assert.InRange(below, 0.5f, 0.95f);
        Assert.True(Turn(1) > below);
    }

    [Fact]
    public void A_drag_ends_where_the_window_is_minimised_and_the_next_touch_counts()
    {
        var (_, content) = List(new(400, 400), 2000);
        int clicks = 0;
        content.Node.Add<Button>().Clicked = () => clicks++;
        foreach (bool byFinger in (bool[])[false, true])
        {
            if (byFinger) Touch(SDL_EVENT_FINGER_DOWN, 5, 0.5f, 0.6f);
            else Mouse(SDL_EVENT_MOUSE_BUTTON_DOWN, 200, 300);
            if (byFinger) Touch(SDL_EVENT_FINGER_MOTION, 5, 0.5f, 0.5f);
            else Mouse(SDL_EVENT_MOUSE_MOTION, 200, 250);
            Happen(SDL_EVENT_WINDOW_MINIMIZED);
            Assert.Equal((true, 0), (_display.Minimised, Pointer.Fingers));
            Happen(SDL_EVENT_WINDOW_RESTORED);
            Assert.False(_display.Minimised);
            // The content comes to rest first, or its own gliding would be taken for a drag that
            // still goes on.
            Steps(300);

            float before = content.Offset.Y;
            // No button is down any more; content that follows this motion would still hang on the
            // interrupted drag.
            Mouse(SDL_EVENT_MOUSE_MOTION, 200, 150);
            Steps(5);
            Assert.Equal(before, content.Offset.Y);
            for (ulong finger = 6; finger < 8; finger++)
            {
                Touch(SDL_EVENT_FINGER_DOWN, finger, 0.5f, 0.5f);
                Touch(SDL_EVENT_FINGER_UP, finger, 0.5f, 0.5f);
            }
        }
        // Two taps after each of the two drags; the drags themselves give no click, though they
        // began on the same button.
        Assert.Equal(4, clicks);
    }
}
