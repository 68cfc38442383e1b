namespace Host;

/// <summary>
/// Saves pictures while nobody touches the game and nothing happens in it: what always moves, such as animals that breathe
/// and lights that turn, then does so in fewer steps. Whatever else moves or appears is drawn at once, and for a while
/// after that no picture is left out.
/// </summary>
public sealed class Rest
{
    /// <summary>Seconds until a game that nobody touches is at rest, and until it is again after something has moved.</summary>
    private const double Untouched = 4, Unmoved = 1;

    /// <summary>Design units that a thing may move between two updates without anyone missing a picture.</summary>
    private const float Slow = 6;

    /// <summary>While nothing moves further than this between pictures, two in a row may be left out and not only one.</summary>
    private const float Hardly = 5.5f;

    private double _until = Clock.RealTime + Untouched;
    private int _left;
    private bool _stirred;

    /// <summary>Nobody has touched the game, and nothing has happened in it, for a while.</summary>
    public bool Lasts => Clock.RealTime >= _until;

    /// <summary>The player is here.</summary>
    public void Touch() => _until = Clock.RealTime + Untouched;

    /// <summary>May the next picture be left out, with this one in the window?</summary>
    public bool Skips(Painter next, Painter shown)
    {
        var (always, rest) = next.MotionSince(shown);
        bool stirs = rest > Slow * (_left + 1);

        // A number that changes once a second is no motion.
        if (stirs && _stirred) _until = Math.Max(_until, Clock.RealTime + Unmoved);
        _stirred = stirs;
        int most = Math.Max(always, rest) <= Hardly ? 2 : 1;
        if (!stirs && Lasts && _left < most)
        {
            _left++;
            return true;
        }
        _left = 0;
        return false;
    }
}
