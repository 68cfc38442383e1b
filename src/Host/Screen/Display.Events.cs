using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Host;

public sealed unsafe partial class Display
{
    private const int Letters = 26;

    private readonly SDL_FingerID[] _fingers = new SDL_FingerID[2];

    /// <summary>The player has asked to close the window.</summary>
    public bool Closing { get; private set; }

    /// <summary>When the player did what the next picture answers, in nanoseconds; 0 for nothing.</summary>
    private ulong _touched;

    /// <summary>Nothing of the window can be seen.</summary>
    public bool Minimised { get; private set; }

    /// <summary>Something happened to the window itself: it has to be drawn anew.</summary>
    private bool Exposed { get; set; } = true;

    /// <summary>Hands on every event since the last call.</summary>
    public void Poll()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e)) Take(e);
        FindPress();
        Settle();
        if (Keys.Typing == SDL_TextInputActive(_window)) return;
        if (Keys.Typing) SDL_StartTextInput(_window);
        else SDL_StopTextInput(_window);
    }

    /// <summary>Waits for an event, but not for ever; for a window that has nothing to do.</summary>
    public void Sleep(int milliseconds)
    {
        SDL_Event e;
        if (SDL_WaitEventTimeout(&e, milliseconds)) Take(e);
    }

    /// <summary>For measurements: moves the mouse as a player would.</summary>
    public void Nudge()
    {
        SDL_Event e = default;
        e.type = (uint)SDL_EVENT_MOUSE_MOTION;
        (e.motion.x, e.motion.y) = (5, 5);
        SDL_PushEvent(&e);
    }

    private void Take(in SDL_Event e)
    {
        var type = (SDL_EventType)e.type;
        if (type is >= SDL_EVENT_KEY_DOWN and < SDL_EVENT_CLIPBOARD_UPDATE)
        {
            _rest.Touch();
            if (_touched == 0) _touched = e.common.timestamp;
            TakeInput(type, e);
        }
        else TakeWindow(type);
    }

    private void TakeWindow(SDL_EventType type)
    {
        switch (type)
        {
            case SDL_EVENT_QUIT or SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                Closing = Application.MayClose;
                break;
            case SDL_EVENT_WINDOW_MINIMIZED or SDL_EVENT_WINDOW_HIDDEN:
                Minimised = true;
                MissRelease();
                Array.Clear(_fingers);
                Pointer.Lose();
                break;
            case SDL_EVENT_WINDOW_RESTORED or SDL_EVENT_WINDOW_SHOWN or SDL_EVENT_WINDOW_MAXIMIZED:
                Minimised = false;
                Exposed = true;
                break;
            case SDL_EVENT_WINDOW_FOCUS_GAINED:
                Clock.FindZone();
                break;
            case SDL_EVENT_WINDOW_EXPOSED or SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                Exposed = true;
                break;
        }
    }

    private void TakeInput(SDL_EventType type, in SDL_Event e)
    {
        switch (type)
        {
            case SDL_EVENT_MOUSE_MOTION:
                Vector2 place = ToDesign(e.motion.x, e.motion.y);
                Pointer.Move(place);
                if ((e.motion.state & SDL_MouseButtonFlags.SDL_BUTTON_RMASK) != 0) Pointer.Move(place, 1);
                break;
            case SDL_EVENT_MOUSE_BUTTON_DOWN when Finger(e.button.button) is { } finger:
                Pointer.Down(ToDesign(e.button.x, e.button.y), finger);
                break;
            case SDL_EVENT_MOUSE_BUTTON_UP when Finger(e.button.button) is { } finger:
                if (finger == 0) FindClick(e.button.x, e.button.y);
                Pointer.Up(ToDesign(e.button.x, e.button.y), finger);
                break;
            case SDL_EVENT_MOUSE_WHEEL:
                Pointer.Scroll(ToDesign(e.wheel.mouse_x, e.wheel.mouse_y), e.wheel.y);
                break;
            case SDL_EVENT_FINGER_DOWN or SDL_EVENT_FINGER_MOTION or SDL_EVENT_FINGER_UP or SDL_EVENT_FINGER_CANCELED:
                TakeFinger(e.tfinger);
                break;
            // Whoever holds the key that leads back goes back one step, not through all that lies below.
            case SDL_EVENT_KEY_DOWN when e.key.repeat && KeyOf(e.key) == Key.Escape: break;
            case SDL_EVENT_KEY_DOWN when KeyOf(e.key) is > 0 and var key:
                bool control = (e.key.mod & SDL_Keymod.SDL_KMOD_CTRL) != 0, shift = (e.key.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0;
                Keys.Down(key, control, shift);
                break;
            case SDL_EVENT_TEXT_INPUT:
                Keys.Type(Marshal.PtrToStringUTF8((nint)e.text.text) ?? "");
                break;
        }
    }

    /// <summary>Letters go by what is written on the key, all others by their place.</summary>
    private static Key KeyOf(in SDL_KeyboardEvent e)
    {
        int letter = (int)e.key - 'a', place = (int)e.scancode;
        if (letter is >= 0 and < Letters) return Key.A + letter;
        if (e.scancode == SDL_Scancode.SDL_SCANCODE_KP_ENTER) return Key.Return;
        return place is >= (int)Key.A and < (int)Key.A + Letters ? 0 : (Key)place;
    }

    /// <summary>The left button is the first finger, the right one the second.</summary>
    private static int? Finger(byte button) => button switch { 1 => 0, 3 => 1, _ => null };

    private void TakeFinger(in SDL_TouchFingerEvent touch)
    {
        bool down = touch.type == SDL_EVENT_FINGER_DOWN;
        int finger = Array.IndexOf(_fingers, down ? default : touch.fingerID);
        if (finger < 0) return;

        int width, height;
        SDL_GetWindowSize(_window, &width, &height);
        Vector2 place = ToDesign(touch.x * width, touch.y * height);
        if (down)
        {
            _fingers[finger] = touch.fingerID;
            Pointer.Down(place, finger);
        }
        else if (touch.type == SDL_EVENT_FINGER_MOTION) Pointer.Move(place, finger);
        else
        {
            _fingers[finger] = default;
            Pointer.Up(place, finger);
        }
    }
}
