using System.Numerics;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Host;

/// <summary>The window with its drawing context. The design area stands in its middle, as large as it fits.</summary>
public sealed unsafe partial class Display : IDisposable
{
    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _context;
    private readonly GL _gl;

    // So long the desktop may take to put the new window onto a screen of its choice, in milliseconds.
    private const int Settling = 2000;

    private readonly (int Width, int Height)? _wished;
    private SDL_DisplayID _screen;
    private long _settled;

    /// <summary>The open window; none in a run without one.</summary>
    public static Display? Current { get; private set; }

    /// <summary>
    /// Opens the window; none, with a log line that says why, where there is no screen or no way to draw. One that may
    /// <paramref name="adapt"/> is smaller on a small screen, and larger where the player has set everything larger.
    /// </summary>
    public static Display? Open(string title, int width, int height, bool adapt = false)
    {
        try { return new Display(title, width, height, adapt); }
        catch (InvalidOperationException e)
        {
            Log.Error(e.Message);
            return null;
        }
    }

    private Display(string title, int width, int height, bool adapt)
    {
        SDL_SetHint("SDL_TOUCH_MOUSE_EVENTS", "0");
        SDL_SetHint("SDL_MOUSE_TOUCH_EVENTS", "0");
        SDL_SetHint("SDL_MOUSE_FOCUS_CLICKTHROUGH", "1");
        // One click on the cross is one question: without it, closing the only window asks to end the program, too.
        SDL_SetHint("SDL_QUIT_ON_LAST_WINDOW_CLOSE", "0");
        HearClicksOnce();
        Memory.GiveBack();
        // Docks and the mixer of the desktop name the program after this, not after its runtime.
        SDL_SetAppMetadata(title, (string?)null, title.ToLowerInvariant());
        if (!Create(title, width, height, adapt, out _window, out _context))
        {
            // Remote and virtual screens may lack GLX; most of them can still be drawn on through EGL.
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
            SDL_SetHint(SDL_HINT_VIDEO_FORCE_EGL, "1");
            if (!Create(title, width, height, adapt, out _window, out _context))
                throw new InvalidOperationException($"""
                    No window: {SDL_GetError()}
                    It takes a graphics driver with OpenGL 3.3. LIBGL_ALWAYS_SOFTWARE=1 before the command often does without.
                    """);
        }
        if (adapt) _wished = (width, height);
        _screen = SDL_GetPrimaryDisplay();
        SDL_GL_SetSwapInterval(1);
        _gl = GL.GetApi(static name => SDL_GL_GetProcAddress(name));
        Keys.ReadClipboard = static () => SDL_GetClipboardText() ?? "";
        Keys.WriteClipboard = static text => SDL_SetClipboardText(text);
        Current = this;
    }

    private static bool Create(
        string title, int width, int height, bool adapt, out SDL_Window* window, out SDL_GLContextState* context)
    {
        Must(SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO));
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        const SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (adapt) (width, height) = Adapt(SDL_GetPrimaryDisplay(), width, height);
        window = SDL_CreateWindow(title, width, height, flags);
        context = window == null ? null : SDL_GL_CreateContext(window);
        return context != null;
    }

    private static (int Width, int Height) Adapt(SDL_DisplayID screen, int width, int height)
    {
        // The title bar, and the desktop's own bar where it keeps silent about it.
        const int bars = 70;
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(screen, &room)) return (width, height);
        float fits = Math.Min(room.w / (float)width, (room.h - bars) / (float)height),
            scale = Math.Min(fits, Math.Max(1, SDL_GetDisplayContentScale(screen)));
        return ((int)MathF.Round(width * scale), (int)MathF.Round(height * scale));
    }

    /// <summary>The window was made for the first screen: on another one it takes the size that suits that.</summary>
    private void Settle()
    {
        // The game may take long to start: the time counts from its first update.
        if (_settled == 0) _settled = Environment.TickCount64 + Settling;
        if (_wished is not var (width, height) || Environment.TickCount64 > _settled) return;
        SDL_DisplayID screen = SDL_GetDisplayForWindow(_window);
        if (screen == 0 || screen == _screen) return;
        var (before, size) = (Adapt(_screen, width, height), Adapt(screen, width, height));
        _screen = screen;
        if (size == before) return;
        SDL_SetWindowSize(_window, size.Width, size.Height);
        int middle = (int)(SDL_WINDOWPOS_CENTERED_MASK | (uint)screen);
        SDL_SetWindowPosition(_window, middle, middle);
    }

    /// <summary>Width and height in pixels.</summary>
    public Vector2 Size
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(_window, &width, &height);
            return new Vector2(width, height);
        }
    }

    /// <summary>Pixels a design unit.</summary>
    public float Scale => Math.Max(0.01f, Math.Min(Size.X / Camera.Area.X, Size.Y / Camera.Area.Y));

    /// <summary>The design area in whole pixels, from the lower left corner of the window.</summary>
    public Bounds Area
    {
        get
        {
            Vector2 size = Camera.Area * Scale;
            size = new Vector2(MathF.Round(size.X), MathF.Round(size.Y));

            // A window of its own proportions may be a pixel larger than they say, and one of 9 to 16, as most phones have,
            // a few: nothing stands beside it for that.
            Vector2 rest = Size - size, few = Vector2.One + Size * 0.002f;
            if (rest.X < few.X && rest.Y < few.Y) size = Size;
            Vector2 corner = Vector2.Max(Vector2.Zero, (Size - size) / 2);
            corner = new Vector2(MathF.Floor(corner.X), MathF.Floor(corner.Y));
            return new Bounds(corner, corner + size);
        }
    }

    /// <summary>How often a second the monitor shows a picture; 0 when it does not say.</summary>
    public float Rate
    {
        get
        {
            SDL_DisplayMode* mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(_window));
            return mode == null ? 0 : mode->refresh_rate;
        }
    }

    /// <summary>For developers: draws as often as the machine can, whether anything has changed or not.</summary>
    public bool Unlimited
    {
        get;
        set => SDL_GL_SetSwapInterval((field = value) ? 0 : 1);
    }

    /// <summary>Gives the window its sign in task lists.</summary>
    public void SetIcon(PictureFrame picture)
    {
        picture.Page.Read((level, width, _, pixels) =>
        {
            if (level != 0) return;
            nint corner = pixels + (picture.Y * width + picture.X) * 4;
            SDL_Surface* icon = SDL_CreateSurfaceFrom(
                picture.Width, picture.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, corner, width * 4);
            SDL_SetWindowIcon(_window, icon);
            SDL_DestroySurface(icon);
        });
    }

    /// <summary>Takes the window away while the game does its last work.</summary>
    public void Hide() => SDL_HideWindow(_window);

    /// <summary>From a point of the window, y down, to the design area.</summary>
    private Vector2 ToDesign(float x, float y)
    {
        float density = SDL_GetWindowPixelDensity(_window);
        Bounds area = Area;
        return (new Vector2(x * density, Size.Y - y * density) - area.Min) / Scale;
    }

    public void Dispose()
    {
        Current = null;
        (Keys.ReadClipboard, Keys.WriteClipboard) = (null, null);
        SDL_GL_DestroyContext(_context);
        SDL_DestroyWindow(_window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO); // the sound may still wait for its server
    }

    private static void Must(bool success)
    {
        if (!success) throw new InvalidOperationException($"No window: {SDL_GetError()}");
    }
}
