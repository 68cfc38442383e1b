namespace Host;

public sealed partial class Tween
{
    private const double Tiny = 1e-6;

    private static readonly List<Tween> All = [];
    private static readonly List<Tween> Ended = [];
    private static long _count;

    /// <summary>Does any tween, one that waits for its start included, move the node?</summary>
    public static bool IsMoving(Node node) => node.Movements > 0;

    /// <summary>Does any tween or delayed call go towards its end?</summary>
    internal static bool AnyWillEnd =>
        Clock.Scale > 0
            && All.Exists(static tween => tween is { Running: true, Paused: false, _turns: < int.MaxValue }
                && tween._owner.Alive);

    /// <summary>Ends all tweens and delayed calls of an owner, if wished with their completions.</summary>
    public static void Cancel(ILife owner, bool complete = false)
    {
        Action? done = null;
        foreach (List<Tween> tweens in (ReadOnlySpan<List<Tween>>)[Ended, All])
            foreach (Tween tween in tweens)
            {
                if (tween._owner != owner) continue;
                done += tween._done;
                tween.Cancel();
            }
        if (!complete || done is null) return;
        done();
        Cancel(owner);
    }

    /// <summary>Stops, or lets go on, every tween and delayed call that exists now.</summary>
    public static void PauseAll(bool paused)
    {
        foreach (Tween tween in All) tween.Paused = paused;
    }

    internal static void Advance(float seconds)
    {
        int count = All.Count;
        for (int i = 0; i < count; i++)
        {
            Tween tween = All[i];
            if (!tween.Running || tween.Paused || tween._made == World.Frame) continue;
            if (!tween._owner.Alive) { tween.Cancel(); continue; }
            try
            {
                if (!tween.Go(seconds)) continue;
                tween.End();
                Ended.Add(tween);
            }
            catch (Exception e) { Log.Exception(e); tween.Cancel(); }
        }
        All.RemoveAll(static tween => !tween.Running);
        Complete();
    }

    private static void Complete()
    {
        if (Ended.Count > 1)
            Ended.Sort(static (a, b) => a.Late != b.Late ? b.Late.CompareTo(a.Late) : a._number.CompareTo(b._number));
        for (int i = 0; i < Ended.Count; i++)
        {
            Tween tween = Ended[i];
            if (!tween._owner.Alive) continue;
            // A completion may cancel its own owner's tweens with their completions: this one has had its turn.
            Action? done = tween._done;
            tween._done = null;
            try { done?.Invoke(); }
            catch (Exception e) { Log.Exception(e); }
        }
        Ended.Clear();
    }

    /// <summary>By how much its end was passed: what was due first comes first.</summary>
    private double Late => Math.Round(_time - Length, 6);

    internal static void Reset()
    {
        All.Clear();
        Ended.Clear();
        _count = 0;
    }
}
