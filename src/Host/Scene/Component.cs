using System.Collections;

namespace Host;

/// <summary>
/// Behaviour or looks of a node. What it can do beside living, it says with interfaces such as <see cref="IUpdate"/>.
/// </summary>
public abstract class Component : ILife
{
    private bool _enabled = true;
    private bool _awake;
    private bool _on;

    public Node Node { get; internal set; } = null!;

    /// <summary>False from the moment in which the component, or its node, is taken away.</summary>
    public bool Alive { get => field && Node is not { Alive: false }; private set; } = true;

    /// <summary>The component's own switch; the node and what stands above it have theirs.</summary>
    [Layout]
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value) return;
            _enabled = value;
            FollowNode();
        }
    }

    /// <summary>Alive, switched on, and in an active part of the scene.</summary>
    public bool Running => Alive && _enabled && Node.ActiveInHierarchy;

    internal bool Started { get; set; }

    /// <summary>Runs inside the call that adds or instantiates; everything a layout fills is set.</summary>
    protected virtual void Awake() { }

    /// <summary>Runs once, before the first update in which the component runs.</summary>
    protected virtual void Start() { }

    protected virtual void OnEnable() { }
    protected virtual void OnDisable() { }

    /// <summary>Runs at the end of the update in which the node or the component was destroyed.</summary>
    protected virtual void OnDestroy() { }

    /// <summary>Starts work that waits across updates: it ends with the component, or when its node is hidden.</summary>
    public Routine StartRoutine(IEnumerator steps) => Routine.Start(this, steps);

    public void StopRoutines() => Routine.StopAll(this);

    /// <summary>Takes the component alone away; its node stays.</summary>
    public void Remove()
    {
        if (!Alive) return;
        Alive = false;
        Node.Remove(this);
        World.Removed.Add(this);
    }

    internal void Wake()
    {
        if (_awake) return;
        _awake = true;
        Guarded(static me => me.Awake());
        FollowNode();
    }

    internal void FollowNode()
    {
        bool on = _awake && Running;
        if (on == _on) return;
        _on = on;
        if (on && !Started) World.Starting.Add(this);
        Guarded(on ? static me => me.OnEnable() : static me => me.OnDisable());
    }

    internal void Begin()
    {
        Started = true;
        World.Enlist(this);
        Guarded(static me => me.Start());
    }

    internal void Bury()
    {
        Alive = false;
        if (!_awake) return;
        if (_on) Guarded(static me => me.OnDisable());
        _on = false;
        Guarded(static me => me.OnDestroy());
    }

    private void Guarded(Action<Component> call)
    {
        try { call(this); }
        catch (Exception e) { Log.Exception(e); }
    }
}

/// <summary>Called once in every update in which the component runs.</summary>
public interface IUpdate
{
    void Update();
}

/// <summary>Moves by itself, after the updates and the tweens: clips, figures, effects.</summary>
public interface IAnimated
{
    /// <summary>Goes on by so many seconds of game time.</summary>
    void Advance(float seconds);

    /// <summary>Makes the calls that the step has brought due; what these changed is posed again before drawing.</summary>
    void Report();
}

/// <summary>Marks a field or property that layouts fill and copies take over.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LayoutAttribute(string? name = null) : Attribute
{
    /// <summary>What layouts write, where it is not the member's own name.</summary>
    public string? Name { get; } = name;
}
