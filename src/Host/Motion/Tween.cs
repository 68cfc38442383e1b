using System.Numerics;

namespace Host;

/// <summary>
/// A change over time, or a delayed call. It counts as running from the call that makes it, first moves in the next
/// update, and reads its start value when it begins to move. It ends with its owner.
/// </summary>
public sealed partial class Tween
{
    private readonly ILife _owner;
    private readonly Motion _motion;
    private readonly float _seconds;
    private readonly Ease _ease;
    private readonly long _made = World.Frame;
    private readonly long _number = ++_count;
    private double _time;
    private bool _begun;
    private int _turns = 1;
    private bool _thereAndBack;
    private Action? _done;

    private Tween(ILife owner, Motion motion, float seconds, Ease ease, float delay)
    {
        _owner = owner;
        _motion = motion;
        _seconds = Math.Max(0, seconds);
        _ease = ease;
        _time = -Math.Max(0, delay);
        if (!owner.Alive) return;
        Running = true;
        if (owner is Node node && motion is not Nothing) node.Movements++;
        if (_seconds == 0 && delay <= 0) Apply(1);
        All.Add(this);
    }

    /// <summary>True until it has reached its end or was cancelled.</summary>
    public bool Running { get; private set; }

    public bool Paused { get; set; }

    /// <summary>What happens when it has reached its end.</summary>
    public Tween Then(Action done)
    {
        _done += done;
        return this;
    }

    /// <summary>Plays again so many times, 0 for ever; there and back counts as one.</summary>
    public Tween Loop(int times = 0, bool thereAndBack = false)
    {
        _turns = times == 0 ? int.MaxValue : times;
        _thereAndBack = thereAndBack;
        return this;
    }

    /// <summary>Ends it where it is, without its completion.</summary>
    public void Cancel()
    {
        End();
        _done = null;
    }

    private void End()
    {
        if (Running && _owner is Node node && _motion is not Nothing) node.Movements--;
        Running = false;
    }

    private double Length => _seconds * (_thereAndBack ? 2.0 : 1.0) * _turns;

    private void Apply(float share)
    {
        if (!_begun) _motion.Begin();
        _begun = true;
        _motion.Apply(_ease.At(share));
    }

    /// <summary>Goes on by one update; true when the end is reached.</summary>
    private bool Go(float seconds)
    {
        _time += seconds;
        if (_time < -Tiny) return false;
        bool ended = _time >= Length - Tiny;
        if (_seconds > 0)
        {
            double turn = ended ? (_thereAndBack ? 0 : 1) : _time / _seconds % (_thereAndBack ? 2 : 1);
            Apply((float)(turn > 1 ? 2 - turn : Math.Max(0, turn)));
        }
        else Apply(_thereAndBack ? 0 : 1);
        return ended;
    }

    /// <summary>What a tween changes.</summary>
    private abstract class Motion
    {
        public virtual void Begin() { }
        public virtual void Apply(float share) { }
    }

    private sealed class Nothing : Motion;

    private sealed class Number(Func<float> from, float to, Action<float> set) : Motion
    {
        private float _from;
        public override void Begin() => _from = from();
        public override void Apply(float share) => set(_from + (to - _from) * share);
    }

    private sealed class Vector(Func<Vector3> from, Vector3 to, Action<Vector3> set) : Motion
    {
        private Vector3 _from;
        public override void Begin() => _from = from();
        public override void Apply(float share) => set(_from + (to - _from) * share);
    }

    private sealed class Path(Bezier path, Action<Vector3> set) : Motion
    {
        public override void Apply(float share) => set(path.At(share));
    }
}
