namespace ClientCore;

/// <summary>Drives its owner through states: one that is current, and a global one that runs before it.</summary>
public class StateMachine<T>(T owner) where T : class
{
    private readonly T _pOwner = owner;
    private State<T>? _pCurrentState;
    private State<T>? _pPreviousState;
    private State<T>? _pGlobalState;

    public State<T>? CurrentState() => _pCurrentState;

    public State<T>? GlobalState() => _pGlobalState;

    public State<T>? PreviousState() => _pPreviousState;

    /// <summary>Installs the first state; one that was current before is not left.</summary>
    public void SetCurrentState(State<T>? CurrentState) => Install(_pCurrentState = CurrentState);

    public void SetGlobalStateState(State<T>? GlobalState) => Install(_pGlobalState = GlobalState);

    public void GlobalStateEnter() => _pGlobalState?.Enter(_pOwner);

    /// <summary>One tick. A change made by the global state already counts in it.</summary>
    public void SMUpdate()
    {
        _pGlobalState?.Execute(_pOwner);
        _pCurrentState?.Execute(_pOwner);
    }

    /// <summary>Leaves the current state for another, or for itself once more.</summary>
    public void ChangeState(State<T>? pNewState)
    {
        if (pNewState == null)
        {
            ToolsFunctions.LogError("can't find this state");
            return;
        }
        _pCurrentState?.Exit(_pOwner);
        _pPreviousState = _pCurrentState;
        Install(_pCurrentState = pNewState);
    }

    public void RevertToPreviousState() => ChangeState(_pPreviousState);

    private void Install(State<T>? state)
    {
        if (state == null) return;
        state.Target = _pOwner;
        state.Enter(_pOwner);
    }
}
