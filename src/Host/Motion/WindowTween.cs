using System.Numerics;

namespace Host;

/// <summary>
/// A change that a window plays when it opens, and backwards when it closes. It runs on real time, so that windows move
/// while the game is paused. Playing it sets its first value in the call, delay or not.
/// </summary>
public abstract class WindowTween : Component
{
    public enum Styles { Once, Loop, PingPong }

    /// <summary>Backwards it runs so much faster: what leaves has been seen, and is in the way.</summary>
    public const float WayBack = 1.5f;

    private static readonly List<WindowTween> Playing = [];

    private double _time;

    [Layout("time")] public float Duration { get; set; } = 1;
    [Layout] public float Delay { get; set; }
    [Layout] public Ease Curve { get; set; }
    [Layout("play")] public Styles Style { get; set; }

    /// <summary>Called at the end, once a play.</summary>
    [Layout] public LayoutCall? Finish { get; set; }

    /// <summary>Called at the end, beside the call that the layout names.</summary>
    public Action? Finished { get; set; }

    /// <summary>The tween that reports its end now.</summary>
    public static WindowTween? Reporting { get; private set; }

    public bool IsPlaying => Playing.Contains(this);

    /// <summary>False on the way back.</summary>
    protected bool IsForward { get; private set; } = true;

    /// <summary>How far it is, 0 to 1.</summary>
    public float Factor { get; private set; }

    /// <summary>Plays from the start of a direction.</summary>
    public void Play(bool forward = true)
    {
        IsForward = forward;
        _time = -Delay;
        Sample(forward ? 0 : 1);
        if (!IsPlaying) Playing.Add(this);
    }

    public void Stop() => Playing.Remove(this);

    /// <summary>Shows the state at a share of the way.</summary>
    public void Sample(float factor, bool finished = false)
    {
        Factor = factor;
        OnUpdate(Course(factor), finished);
    }

    /// <summary>How far it has come at a share of its time.</summary>
    protected virtual float Course(float factor) => Curve.At(factor);

    /// <summary>Shows one step.</summary>
    protected abstract void OnUpdate(float factor, bool isFinished);

    /// <summary>A tween "of" position, scale, alpha or rotation, as layouts name them.</summary>
    internal static WindowTween? Make(string of) => of switch
    {
        "position" => new TweenPosition(),
        "scale" => new TweenScale(),
        "alpha" => new TweenAlpha(),
        "rotation" => new TweenRotation(),
        _ => null,
    };

    internal static bool AnyWillEnd => Playing.Exists(static tween => tween is { Running: true, Style: Styles.Once });

    internal static void Advance()
    {
        foreach (WindowTween tween in Playing.ToArray())
        {
            if (!tween.Alive) { Playing.Remove(tween); continue; }
            if (tween.Running) tween.Go(Clock.RealDelta);
        }
    }

    private void Go(float seconds)
    {
        _time += IsForward ? seconds : seconds * WayBack;
        if (_time < 0) return;
        double share = Duration <= 0 ? 1 : _time / Duration;
        if (Style == Styles.Once && share >= 1 - 1e-6) { End(); return; }
        double turn = Style == Styles.Once ? share : share % (Style == Styles.Loop ? 1 : 2);
        if (turn > 1) turn = 2 - turn;
        Sample((float)(IsForward ? turn : 1 - turn));
    }

    private void End()
    {
        Playing.Remove(this);
        Sample(IsForward ? 1 : 0, finished: true);
        Reporting = this;
        try
        {
            Finish?.Invoke();
            Finished?.Invoke();
        }
        catch (Exception e) { Log.Exception(e); }
        Reporting = null;
    }

    internal static void Reset() => Playing.Clear();
}

public sealed class TweenPosition : WindowTween
{
    [Layout] public Vector3 From { get; set; }
    [Layout] public Vector3 To { get; set; }

    // What crosses the whole screen swings past its place by a little. It leaves at once, without a run-up.
    protected override float Course(float factor) =>
        IsForward ? Curve.At(factor, swing: 0.9f) : Ease.OutQuad.At(factor);

    protected override void OnUpdate(float factor, bool isFinished) => Node.LocalPosition = From + (To - From) * factor;
}

public sealed class TweenScale : WindowTween
{
    [Layout] public Vector2 From { get; set; } = Vector2.One;
    [Layout] public Vector2 To { get; set; } = Vector2.One;
    protected override void OnUpdate(float factor, bool isFinished) => Node.Scale = new Vector3(From + (To - From) * factor, 1);
}

public sealed class TweenAlpha : WindowTween
{
    [Layout] public float From { get; set; }
    [Layout] public float To { get; set; } = 1;
    protected override void OnUpdate(float factor, bool isFinished) => Node.Alpha = Math.Clamp(From + (To - From) * factor, 0, 1);
}

public sealed class TweenRotation : WindowTween
{
    [Layout] public float From { get; set; }
    [Layout] public float To { get; set; }
    protected override void OnUpdate(float factor, bool isFinished) => Node.Angle = From + (To - From) * factor;
}
