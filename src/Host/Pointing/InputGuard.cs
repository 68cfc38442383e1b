namespace Host;

/// <summary>Gives the player the input back when it has been off for long while nothing runs that could still do so.</summary>
public static class InputGuard
{
    private const float Longest = 8;

    private static float _waited;

    /// <summary>How often it had to step in: each time is a fault of the game.</summary>
    public static int Rescues { get; private set; }

    internal static void Watch()
    {
        bool hopeful = !Pointer.IsHeldByGame || Tween.AnyWillEnd || WindowTween.AnyWillEnd || Routine.AnyWillEnd || Web.AnyRuns;
        _waited = hopeful ? 0 : _waited + Clock.RealDelta;
        if (_waited < Longest) return;
        Rescues++;
        Log.Error($"Input was off for {Longest} seconds and nothing would have switched it on again: it is on now");
        Pointer.Free();
    }

    internal static void Reset() => (_waited, Rescues) = (0, 0);
}
