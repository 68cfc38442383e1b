using System.Numerics;

namespace Host;

/// <summary>Takes events from the window, or from a test, and delivers them once an update to the nodes they hit.</summary>
public static partial class Pointer
{
    private enum Kind { Down, Move, Up, Scroll, Lose }

    private readonly record struct Event(Kind Kind, int Finger, Vector2 Screen, float Steps);

    private static readonly List<Event> Queue = [];
    private static readonly Press?[] Presses = new Press?[2];
    private static readonly DrawList<ICatcher> Catchers = new();

    /// <summary>Where the first finger, or the mouse, was last.</summary>
    public static Vector2 Screen { get; private set; }

    /// <summary>How many fingers are down.</summary>
    public static int Fingers { get; private set; }

    /// <summary>Did the first finger go down, or up, in this update? True even while input is off.</summary>
    public static bool WentDown { get; private set; }
    public static bool WentUp { get; private set; }

    /// <summary>When a finger came down last, by <see cref="Clock.RealTime"/>.</summary>
    public static double DownAt { get; private set; }

    /// <summary>How far the wheel was turned in this update, even while input is off.</summary>
    public static float Wheel { get; private set; }

    public static void Down(Vector2 screen, int finger = 0) => Queue.Add(new Event(Kind.Down, finger, screen, 0));
    public static void Move(Vector2 screen, int finger = 0) => Queue.Add(new Event(Kind.Move, finger, screen, 0));
    public static void Up(Vector2 screen, int finger = 0) => Queue.Add(new Event(Kind.Up, finger, screen, 0));
    public static void Scroll(Vector2 screen, float steps) => Queue.Add(new Event(Kind.Scroll, 0, screen, steps));

    /// <summary>Nobody hears any more when the fingers that are down come up: the window is gone.</summary>
    public static void Lose() => Queue.Add(new Event(Kind.Lose, 0, Screen, 0));

    internal static void Deliver()
    {
        (WentDown, WentUp, Wheel) = (false, false, 0);
        _quiet += Clock.RealDelta / Clock.Haste;
        for (int i = 0; i < Queue.Count; i++) Take(Queue[i]);
        Queue.Clear();
        Locks.RemoveAll(static owner => !owner.Alive);
        if (Clock.RealTime - _click.Time >= DoubleTap) _click = default;
        for (int finger = 0; finger < Presses.Length; finger++)
        {
            if (Presses[finger] is not { } press) continue;
            if (On && press.Holds) press.Hold();
            else { Presses[finger] = null; press.Drop(); }
        }
    }

    private static void Take(Event e)
    {
        if (e.Finger == 0) Screen = e.Screen;
        Press? press = Presses[e.Finger];
        switch (e.Kind)
        {
            case Kind.Down:
                Fingers++;
                DownAt = Clock.RealTime;
                WentDown |= e.Finger == 0;
                CountTap(e.Screen, e.Finger);
                // The mouse, too, while a finger is down: one of them ends.
                Presses[e.Finger] = null;
                press?.Drop();
                if (Find(e.Screen) is { } hit) Presses[e.Finger] = new Press(hit, e.Screen, e.Finger);
                break;
            case Kind.Move:
                press?.Move(e.Screen);
                break;
            case Kind.Up:
                Fingers = Math.Max(0, Fingers - 1);
                WentUp |= e.Finger == 0;
                Presses[e.Finger] = null;
                press?.Release(e.Screen);
                break;
            case Kind.Lose:
                WentUp |= Fingers > 0;
                Fingers = 0;
                DropPresses();
                break;
            case Kind.Scroll:
                Wheel += e.Steps;
                if (Find(e.Screen) is { } below) Turn(below, e);
                break;
        }
    }

    /// <summary>What hears of a touch there; nobody while input is off, or where a panel for developers lies.</summary>
    private static Node? Find(Vector2 screen) => On && !Gui.Covers(screen) ? Hit(screen) : null;

    private static void Turn(Node below, Event e)
    {
        try { below.GetAbove<IScroll>()?.OnScroll(new Touch { Hit = below, Screen = e.Screen, From = e.Screen }, e.Steps); }
        catch (Exception error) { Log.Exception(error); }
    }

    /// <summary>The topmost node that catches a point of the design area; what waits beside it cannot be seen.</summary>
    public static Node? Hit(Vector2 screen)
    {
        if (!new Bounds(-Vector2.One, Camera.Area + Vector2.One).Holds(screen)) return null;
        IReadOnlyList<Camera> cameras = Camera.Active;
        for (int c = cameras.Count - 1; c >= 0; c--)
        {
            Catchers.Collect(cameras[c]);
            Vector3 world = cameras[c].ToWorld(screen);
            for (int i = Catchers.Count - 1; i >= 0; i--)
            {
                (ICatcher catcher, _, Bounds clip) = Catchers[i];
                Node node = ((Component)catcher).Node;
                // What has shrunk to nothing is nowhere, not everywhere.
                if (node.Matrix.GetDeterminant() != 0 && clip.Holds(new Vector2(world.X, world.Y))
                    && catcher.Catches(world)) return node;
            }
        }
        return null;
    }

    internal static bool IsDragged(Node node)
    {
        foreach (Press? press in Presses)
            if (press?.Dragged == node) return true;
        return false;
    }

    private static void DropPresses()
    {
        for (int finger = 0; finger < Presses.Length; finger++)
        {
            Press? press = Presses[finger];
            Presses[finger] = null;
            press?.Drop();
        }
    }

    internal static void Reset()
    {
        Queue.Clear();
        Locks.Clear();
        Array.Clear(Presses);
        _click = default;
        (_quiet, DownAt) = (Pause, 0);
        _follows = _isTaken = IsInPlace = false;
        Fingers = 0;
    }
}
