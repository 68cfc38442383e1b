using System.Numerics;

namespace Host;

/// <summary>Takes events from the window, or from a test, and delivers them once an update to the nodes they hit.</summary>
public static class Pointer
{
    private enum Kind { Down, Move, Up, Scroll, Lose }

    private readonly record struct Event(Kind Kind, int Finger, Vector2 Screen, float Steps);

    private static readonly List<Event> Queue = [];
    private static readonly Press?[] Presses = new Press?[2];
    private static readonly List<ILife> Locks = [];
    private static readonly DrawList<ICatcher> Catchers = new();

    /// <summary>Seconds and design units within which two taps are one gesture.</summary>
    private const float DoubleTap = 0.35f, SamePlace = 24;

    /// <summary>Seconds, or design units, after which the next tap is no longer one of those before it.</summary>
    private const float Pause = 0.8f, Elsewhere = 60;

    private static (Node? Node, Vector2 Place, double Time) _click;
    private static double _tapsBegan;
    private static Vector2 _tapped;

    // Seconds since the last tap, by the player's own clock: in haste several updates run in the place of one.
    private static float _quiet = Pause;

    // This tap comes soon after another one in its place; one of them has turned something round, or chosen it.
    private static bool _follows, _isTaken;

    /// <summary>Input is on while nobody keeps it off.</summary>
    public static bool On => !Locks.Exists(static owner => owner.Alive);

    /// <summary>A panel for developers is open: the game takes no touches.</summary>
    public static bool IsHeldByPanel => Locks.Exists(static owner => owner.Alive && owner is IDebugPanel);

    /// <summary>Keeps input off until its owner, and nobody else, gives it back or ends.</summary>
    public static void Lock(ILife owner)
    {
        if (!Locks.Contains(owner)) Locks.Add(owner);
        DropPresses();
    }

    /// <summary>Keeps input off for some seconds of game time.</summary>
    public static void Lock(ILife owner, float seconds)
    {
        Lock(owner);
        Tween.Delay(owner, seconds, () => Unlock(owner));
    }

    public static void Unlock(ILife owner) => Locks.Remove(owner);

    /// <summary>Whether this owner keeps input off now.</summary>
    public static bool IsLockedBy(ILife owner) => Locks.Contains(owner);

    /// <summary>Input is off, and not only because a panel for developers is open.</summary>
    internal static bool IsHeldByGame => Locks.Exists(static owner => owner.Alive && owner is not IDebugPanel);

    /// <summary>Takes the input back from everything in the game that keeps it off.</summary>
    internal static void Free() => Locks.RemoveAll(static owner => owner is not IDebugPanel);

    /// <summary>Where the first finger, or the mouse, was last.</summary>
    public static Vector2 Screen { get; private set; }

    /// <summary>How many fingers are down.</summary>
    public static int Fingers { get; private set; }

    /// <summary>Did the first finger go down, or up, in this update? True even while input is off.</summary>
    public static bool WentDown { get; private set; }
    public static bool WentUp { get; private set; }

    /// <summary>
    /// Did the player tap then or before, and has he tapped on in one place without a pause, whether anything heard him or not?
    /// </summary>
    public static bool HasTappedOnSince(double time) => _tapsBegan <= time && _quiet < Pause && !IsElsewhere(Screen);

    /// <summary>When a finger came down last, by <see cref="Clock.RealTime"/>.</summary>
    public static double DownAt { get; private set; }

    /// <summary>The last tap came where the one before it did, however long ago.</summary>
    public static bool IsInPlace { get; private set; }

    /// <summary>
    /// Takes the last tap, for something that it turns round. False when it is the second one of a double click, or comes as soon
    /// after it: what the first has turned round stays so. After a tap that nobody took the next one is the first.
    /// </summary>
    public static bool TakeTap()
    {
        bool isFirst = !IsSecond;
        _isTaken = true;
        return isFirst;
    }

    /// <summary>The tap is the second one after a tap that somebody took. Who will act only later asks this.</summary>
    public static bool IsSecond => _follows && _isTaken;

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
        for (int i = 0; i < Queue.Count; i++)
        {
            Event e = Queue[i];
            if (e.Finger == 0) Screen = e.Screen;
            if (e.Kind == Kind.Scroll) Wheel += e.Steps;
            Press? press = Presses[e.Finger];
            switch (e.Kind)
            {
                case Kind.Down:
                    Fingers++;
                    DownAt = Clock.RealTime;
                    bool isQuick = _quiet < DoubleTap && Vector2.Distance(e.Screen, _tapped) < SamePlace;
                    _isTaken &= isQuick;
                    _follows = isQuick && e.Finger == 0;
                    if (e.Finger == 0)
                    {
                        WentDown = true;
                        IsInPlace = !IsElsewhere(e.Screen);
                        if (_quiet >= Pause || !IsInPlace) _tapsBegan = Clock.RealTime;
                        (_quiet, _tapped) = (0, e.Screen);
                    }
                    // The mouse, too, while a finger is down: one of them ends.
                    Presses[e.Finger] = null;
                    press?.Drop();
                    if (On && !Gui.Covers(e.Screen) && Hit(e.Screen) is { } hit)
                        Presses[e.Finger] = new Press(hit, e.Screen, e.Finger);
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
                case Kind.Scroll when On && !Gui.Covers(e.Screen) && Hit(e.Screen) is { } below:
                    Turn(below, e);
                    break;
            }
        }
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

    private static bool IsElsewhere(Vector2 place) => Vector2.Distance(place, _tapped) > Elsewhere;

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

    /// <summary>
    /// Who taps twice in one place means what he has seen there, not what the first tap has brought under his finger.
    /// </summary>
    internal static bool Means(Node clicked, Vector2 place)
    {
        var (node, last, time) = _click;
        if (node is not null && node != clicked && Clock.RealTime - time < DoubleTap
            && Vector2.Distance(place, last) < SamePlace) return false;
        _click = (clicked, place, Clock.RealTime);
        return true;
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
