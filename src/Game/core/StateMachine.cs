namespace ClientCore;

/// <summary>Drives its owner through states: one that is current, and a global one that runs before it.</summary>
public class StateMachine<T>(T owner) where T : class
{
    private readonly T m_pOwner = owner;
    private State<T>? m_pCurrentState;
    private State<T>? m_pPreviousState;
    private State<T>? m_pGlobalState;

    public State<T>? CurrentState() => m_pCurrentState;

    public State<T>? GlobalState() => m_pGlobalState;

    public State<T>? PreviousState() => m_pPreviousState;

    /// <summary>Installs the first state; one that was current before is not left.</summary>
    public void SetCurrentState(State<T>? CurrentState) => Install(m_pCurrentState = CurrentState);

    public void SetGlobalStateState(State<T>? GlobalState) => Install(m_pGlobalState = GlobalState);

    public void GlobalStateEnter() => m_pGlobalState?.Enter(m_pOwner);

    /// <summary>One tick. A change made by the global state already counts in it.</summary>
    public void SMUpdate()
    {
        m_pGlobalState?.Execute(m_pOwner);
        m_pCurrentState?.Execute(m_pOwner);
    }

    /// <summary>Leaves the current state for another, or for itself once more.</summary>
    public void ChangeState(State<T>? pNewState)
    {
        if (pNewState == null)
        {
            ToolsFunctions.LogError("can't find this state");
            return;
        }
        m_pCurrentState?.Exit(m_pOwner);
        m_pPreviousState = m_pCurrentState;
        Install(m_pCurrentState = pNewState);
    }

    public void RevertToPreviousState() => ChangeState(m_pPreviousState);

    private void Install(State<T>? state)
    {
        if (state == null) return;
        state.Target = m_pOwner;
        state.Enter(m_pOwner);
    }
}
