namespace ClientCore;

/// <summary>Drives its owner through states: one that is current, and a global one that runs before it.</summary>
public class StateMachine<T>(T owner) where T : class
{
    private readonly T _owner = owner;
    private State<T>? _current;
    private State<T>? _previous;
    private State<T>? _global;

    public State<T>? CurrentState() => _current;

    public State<T>? GlobalState() => _global;

    public State<T>? PreviousState() => _previous;

    /// <summary>Installs the first state; one that was current before is not left.</summary>
    public void SetCurrentState(State<T>? CurrentState) => Install(_current = CurrentState);

    public void SetGlobalStateState(State<T>? GlobalState) => Install(_global = GlobalState);

    public void GlobalStateEnter() => _global?.Enter(_owner);

    /// <summary>One tick. A change made by the global state already counts in it.</summary>
    public void SMUpdate()
    {
        _global?.Execute(_owner);
        _current?.Execute(_owner);
    }

    /// <summary>Leaves the current state for another, or for itself once more.</summary>
    public void ChangeState(State<T>? pNewState)
    {
        if (pNewState == null)
        {
            ToolsFunctions.LogError("can't find this state");
            return;
        }
        _current?.Exit(_owner);
        _previous = _current;
        Install(_current = pNewState);
    }

    public void RevertToPreviousState() => ChangeState(_previous);

    private void Install(State<T>? state)
    {
        if (state == null) return;
        state.Target = _owner;
        state.Enter(_owner);
    }
}
