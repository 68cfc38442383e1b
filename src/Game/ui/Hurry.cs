using System.Collections;

namespace ClientCore;

/// <summary>
/// What plays by itself, while nothing else can be touched, is there to be watched: a tap hurries it to its end.
/// </summary>
public sealed class Hurry : Component, IUpdate
{
    /// <summary>A tap so soon after something has begun was meant for what was there before.</summary>
    public const float FirstLook = 0.8f;

    /// <summary>What the player expects, he has seen sooner.</summary>
    public const float Glance = 0.4f;

    private const int Haste = 4;

    private static double _hurriedAt = double.MinValue, _overAt = double.MinValue;

    private Routine _shown = null!;
    private Func<bool> _isWatched = null!;
    private float _watched;

    static Hurry() => Singletons.OnReset(() => _hurriedAt = _overAt = double.MinValue);

    /// <summary>
    /// Whoever has just hurried something still taps for that, and not for what lies below, until he has paused or has gone
    /// elsewhere. However slowly he taps: what has come to its end is followed by a first look. A <see cref="Price"/> has its own.
    /// </summary>
    public static bool StillTaps =>
        Pointer.HasTappedOnSince(_hurriedAt) || Pointer.IsInPlace && Clock.RealTime - _overAt < FirstLook;

    /// <summary>The player taps for what is in sight now; so he does until he pauses.</summary>
    public static void Calm() => _hurriedAt = Clock.RealTime;

    /// <summary>
    /// Something that spends has come up under the player's finger. Whoever taps on in this place means what was there before: no
    /// touch counts until he has paused, or has gone elsewhere.
    /// </summary>
    /// <param name="glance">Seconds in which he sees it, once he knows that it is there.</param>
    /// <param name="longest">Where nothing is spent: seconds after which he is heard though he still taps.</param>
    public static void LookFirst(Component stage, float glance = Glance, float longest = float.MaxValue)
    {
        // What his last tap has brought he expects. What comes by itself surprises him: for a moment even a first tap means
        // something else.
        double known = Clock.RealTime + (Pointer.WentUp ? 0 : FirstLook - Glance);
        // Somebody may tap on for long: InputGuard leaves the input to a routine that still runs.
        Pointer.Lock(new Look(stage.StartRoutine(wait()), isOver));

        bool isOver() => Clock.RealTime - known is var seen && seen >= glance
            && (seen >= longest || !Pointer.HasTappedOnSince(known));

        IEnumerator wait()
        {
            yield return Wait.Until(isOver);
        }
    }

    /// <param name="isWatched">Can the player do nothing else now?</param>
    public static Routine Through(Node stage, Routine shown, Func<bool> isWatched)
    {
        var hurry = stage.Add<Hurry>();
        (hurry._shown, hurry._isWatched) = (shown, isWatched);
        return shown;
    }

    /// <summary>Keeps the input off while something is shown. Where it gives the input back for a while, nobody hurries it.</summary>
    public static Routine Through(Node stage, Routine shown)
    {
        Pointer.Lock(shown);
        return Through(stage, shown, () => Pointer.IsLockedBy(shown));
    }

    public void Update()
    {
        if (_shown.Done) Remove();
        else if (_isWatched())
        {
            if ((_watched += Clock.RealDelta) <= FirstLook || !Pointer.WentDown) return;
            Clock.Haste = Haste;
            Calm();
        }
        else End();
    }

    protected override void OnDisable() => End();

    // Only its own haste ends here: something else may be hurried meanwhile.
    private void End()
    {
        if (_watched <= 0) return;
        (Clock.Haste, _watched, _overAt) = (1, 0, Clock.RealTime);
    }

    // A finger comes down elsewhere without a way there: that very touch counts.
    private sealed class Look(Routine wait, Func<bool> isOver) : ILife
    {
        public bool Alive => wait.Alive && !isOver();
    }
}
