using System.Numerics;

namespace Host;

// Which taps belong together.
public static partial class Pointer
{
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

    /// <summary>
    /// Did the player tap then or before, and has he tapped on in one place without a pause, whether anything heard him or not?
    /// </summary>
    public static bool HasTappedOnSince(double time) => _tapsBegan <= time && _quiet < Pause && !IsElsewhere(Screen);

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

    /// <summary>A finger comes down: either its tap follows those before, or it is the first of others.</summary>
    private static void CountTap(Vector2 place, int finger)
    {
        bool isQuick = _quiet < DoubleTap && Vector2.Distance(place, _tapped) < SamePlace;
        _isTaken &= isQuick;
        _follows = isQuick && finger == 0;
        if (finger != 0) return;
        IsInPlace = !IsElsewhere(place);
        if (_quiet >= Pause || !IsInPlace) _tapsBegan = Clock.RealTime;
        (_quiet, _tapped) = (0, place);
    }

    private static bool IsElsewhere(Vector2 place) => Vector2.Distance(place, _tapped) > Elsewhere;
}
