using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Host;

// On X, SDL never hears of a button that comes up while the window is away, and takes the next press for a repetition. X itself
// knows better.
public sealed unsafe partial class Display
{
    private const string Library = "libX11.so.6";
    private const uint LeftButton = 1 << 8;

    private enum Missed { Nothing, Release, Press }

    private Missed _missed;

    private void MissRelease()
    {
        if ((SDL_GetMouseState(null, null) & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) != 0) _missed = Missed.Release;
    }

    /// <summary>Hands on the press about which SDL is silent.</summary>
    private void FindPress()
    {
        if (_missed == Missed.Nothing || Minimised) return;
        SDL_PropertiesID own = SDL_GetWindowProperties(_window);
        nint screen = SDL_GetPointerProperty(own, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        var window = (nuint)SDL_GetNumberProperty(own, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);
        if (screen == 0 || !XQueryPointer(screen, window, out nuint root, out _, out _, out _, out int x, out int y, out uint buttons))
        {
            _missed = Missed.Nothing;
            return;
        }
        if ((buttons & LeftButton) == 0) _missed = Missed.Press;
        else if (_missed == Missed.Press)
        {
            // Another program's press is none of ours, wherever it is dragged.
            if (IsOnTop(screen, root, window)) FindClick(x, y);
            else _missed = Missed.Release;
        }
    }

    /// <summary>The button has gone down or up in the window: from here on SDL is right again.</summary>
    private void FindClick(float x, float y)
    {
        if (_missed == Missed.Press) Pointer.Down(ToDesign(x, y));
        _missed = Missed.Nothing;
    }

    /// <summary>Whether the mouse is over the window, or over the frame that the desktop has put round it.</summary>
    private static bool IsOnTop(nint screen, nuint root, nuint window)
    {
        XQueryPointer(screen, root, out _, out nuint top, out _, out _, out _, out _, out _);
        while (window != top && XQueryTree(screen, window, out _, out nuint frame, out nint children, out _))
        {
            if (children != 0) XFree(children);
            if (frame == root || frame == 0) return false;
            window = frame;
        }
        return window == top;
    }

    [LibraryImport(Library)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool XQueryPointer(nint screen, nuint window, out nuint root, out nuint child, out int rootX,
        out int rootY, out int x, out int y, out uint buttons);

    [LibraryImport(Library)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool XQueryTree(nint screen, nuint window, out nuint root, out nuint parent, out nint children,
        out uint count);

    [LibraryImport(Library)] private static partial int XFree(nint data);
}
