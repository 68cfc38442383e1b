namespace ClientCore;

/// <summary>What an owner does while a <see cref="StateMachine{T}"/> is in this state. One object serves every machine.</summary>
public class State<T> where T : class
{
    /// <summary>The owner of the machine that entered this state last.</summary>
    public T? Target;

    public virtual void Enter(T entityType) { }

    public virtual void Execute(T entityType) { }

    public virtual void Exit(T entityType) { }
}
