using System.Collections;

namespace Host;

/// <summary>
/// Work that waits across updates. A step yields null (go on in the next update), a <see cref="Wait"/>,
/// another routine, anything else that can be waited for, or further steps.
/// </summary>
public sealed class Routine : IWaited, ILife
{
    private static readonly List<Routine> Running = [];

    private readonly Component _owner;
    private readonly Stack<IEnumerator> _steps = new();
    private IWaited? _wait;
    private long _from;
    private readonly double _begun = Clock.RealTime;

    private Routine(Component owner, IEnumerator steps)
    {
        _owner = owner;
        _steps.Push(steps);
    }

    /// <summary>True once its last step is done, or it was stopped.</summary>
    public bool Done { get; private set; }

    /// <summary>It still has something to do: what it has taken is its own until then.</summary>
    public bool Alive => !Done;

    public void Stop() => Done = true;

    /// <summary>
    /// Does any routine run that will end? One that is still there after a minute is taken to go round for ever.
    /// </summary>
    internal static bool AnyWillEnd => Running.Exists(static routine => !routine.Done && Clock.RealTime - routine._begun < 60);

    internal static Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        routine.Go();
        if (!routine.Done) Running.Add(routine);
        return routine;
    }

    internal static void StopAll(Component owner)
    {
        foreach (Routine routine in Running)
            if (routine._owner == owner) routine.Done = true;
    }

    internal static void Advance() => Resume(afterDrawing: false);

    /// <summary>Goes on with the routines that wait for the end of the frame; call it when the picture is drawn.</summary>
    public static void EndFrame() => Resume(afterDrawing: true);

    private static void Resume(bool afterDrawing)
    {
        for (int i = 0; i < Running.Count; i++)
        {
            Routine routine = Running[i];
            if (!routine.Done && !(routine._owner.Alive && routine._owner.Node.ActiveInHierarchy)) routine.Done = true;
            if (routine.Done || routine._wait is Wait { ForDrawing: true } != afterDrawing) continue;
            if (!afterDrawing && (routine._from == World.Frame || routine._wait is { Done: false })) continue;
            routine.Go();
        }
        Running.RemoveAll(static routine => routine.Done);
    }

    private void Go()
    {
        _from = World.Frame;
        _wait = null;
        try
        {
            while (_steps.TryPeek(out IEnumerator? steps))
            {
                if (!steps.MoveNext()) { _steps.Pop(); continue; }
                if (steps.Current is IEnumerator inner) { _steps.Push(inner); continue; }
                _wait = steps.Current as IWaited;
                return;
            }
        }
        catch (Exception e) { Log.Exception(e); }
        Done = true;
    }

    internal static void Reset() => Running.Clear();
}

/// <summary>Something a routine can wait for.</summary>
public interface IWaited
{
    bool Done { get; }
}

/// <summary>A wait for game time or for the end of the frame.</summary>
public sealed class Wait : IWaited
{
    private readonly double _until;

    private Wait(double until) => _until = until;

    public static Wait Seconds(float seconds) => new(Clock.Time + seconds);

    /// <summary>Until the picture of this update has been drawn.</summary>
    public static Wait Drawing => new(0) { ForDrawing = true };

    public static IWaited Until(Func<bool> condition) => new Condition(condition);

    internal bool ForDrawing { get; private init; }
    public bool Done => Clock.Time >= _until - 1e-6;

    private sealed class Condition(Func<bool> condition) : IWaited
    {
        public bool Done => condition();
    }
}
