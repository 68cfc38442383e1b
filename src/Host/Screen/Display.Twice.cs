using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Host;

// X tells of every click twice: from the mouse, and from the pointer that all mice share. The desktop may look at the second
// before the window does, and keep it. SDL takes both: a quick click would count twice, and one that moves the window once.
public sealed unsafe partial class Display
{
    private const int FromExtension = 35, Press = 4, Release = 5, LastButton = 3;

    private static void HearClicksOnce() => SDL_SetX11EventHook(&IsHeard, 0);

    // The wheel counts as buttons, too, and SDL hears it from the mouse alone.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool IsHeard(nint _, nint e)
    {
        var told = (Told*)e;
        return told->Type != FromExtension || told->Kind is not (Press or Release) || told->Change == null
            || told->Change->Button > LastButton || told->Change->Teller != told->Change->Mouse;
    }

    /// <summary>What is read here of Xlib's XGenericEventCookie.</summary>
    [StructLayout(LayoutKind.Explicit)]
    private struct Told
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(36)] public int Kind;
        [FieldOffset(48)] public ButtonChange* Change;
    }

    /// <summary>And of XIDeviceEvent: the device that tells, the one that was pressed, and its button.</summary>
    [StructLayout(LayoutKind.Explicit)]
    private struct ButtonChange
    {
        [FieldOffset(48)] public int Teller;
        [FieldOffset(52)] public int Mouse;
        [FieldOffset(56)] public int Button;
    }
}
