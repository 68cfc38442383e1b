using System.Diagnostics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace HostTests;

/// <summary>What surrounds a real window: the player's mouse, and the X server that shows it.</summary>
internal static class Desktop
{
    /// <summary>Seconds after which nothing comes any more: on a busy machine a click may take one or two.</summary>
    public const int Patience = 60;

    /// <summary>Moves the mouse, presses it or finds a window, in the words of xdotool.</summary>
    public static string Do(params string[] words)
    {
        // A search for a window that never comes would wait for ever.
        string[] limited = [$"{Patience}", "xdotool", .. words];
        using Process process = Process.Start(new ProcessStartInfo("timeout", limited) { RedirectStandardOutput = true })!;
        string answer = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return answer.Trim();
    }

    /// <summary>Asks a window to close, as the cross in its corner does.</summary>
    public static void Close(nint window)
    {
        const int clientMessage = 33;
        nint screen = XOpenDisplay(null);
        var message = new ClientMessage
        {
            Type = clientMessage,
            Window = window,
            Kind = XInternAtom(screen, "WM_PROTOCOLS", false),
            Format = 32,
            Data = XInternAtom(screen, "WM_DELETE_WINDOW", false),
        };
        XSendEvent(screen, window, false, 0, ref message);
        XCloseDisplay(screen);
    }

    /// <summary>What a window shows on the screen, without drawing it anew.</summary>
    public static SKColor Seen(nint window, int x, int y)
    {
        nint screen = XOpenDisplay(null), image = XGetImage(screen, window, x, y, 1, 1, -1, 2);
        int colour = Marshal.ReadInt32(Marshal.ReadIntPtr(image, 16));
        XCloseDisplay(screen);
        return new SKColor((uint)colour | 0xFF000000);
    }

    /// <summary>Looks at every click before its window does, like a desktop that brings what was clicked to the front.</summary>
    public sealed class Guard : IDisposable
    {
        private readonly nint _screen = XOpenDisplay(null);

        public Guard()
        {
            const int anyKeys = 1 << 15, press = 1 << 2, hold = 0, pass = 1;
            XGrabButton(_screen, 1, anyKeys, XDefaultRootWindow(_screen), false, press, hold, pass, 0, 0);
            XSync(_screen, false);
        }

        /// <summary>Lets the window have the click.</summary>
        public void HandOn()
        {
            const int replay = 2;
            XAllowEvents(_screen, replay, 0);
            XSync(_screen, false);
        }

        public void Dispose() => XCloseDisplay(_screen);
    }

    [StructLayout(LayoutKind.Sequential, Size = 192)]
    private struct ClientMessage
    {
        public int Type;
        public nint Serial;
        public int Sent;
        public nint Screen, Window, Kind;
        public int Format;
        public nint Data;
    }

    [DllImport("libX11.so.6")] private static extern nint XOpenDisplay(string? name);
    [DllImport("libX11.so.6")] private static extern int XCloseDisplay(nint screen);
    [DllImport("libX11.so.6")] private static extern nint XDefaultRootWindow(nint screen);
    [DllImport("libX11.so.6")] private static extern nint XInternAtom(nint screen, string name, bool onlyKnown);
    [DllImport("libX11.so.6")] private static extern int XSync(nint screen, bool discard);
    [DllImport("libX11.so.6")] private static extern int XAllowEvents(nint screen, int how, nint time);

    [DllImport("libX11.so.6")]
    private static extern int XSendEvent(nint screen, nint window, bool propagate, nint mask, ref ClientMessage message);

    [DllImport("libX11.so.6")]
    private static extern int XGrabButton(nint screen, uint button, uint keys, nint window, bool owner, uint mask, int pointer,
        int keyboard, nint confine, nint cursor);

    [DllImport("libX11.so.6")]
    private static extern nint XGetImage(nint screen, nint window, int x, int y, int width, int height, nint planes, int format);
}
