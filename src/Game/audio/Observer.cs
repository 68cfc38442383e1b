namespace ClientCore;

/// <summary>Wants to know when something changes.</summary>
public abstract class Observer
{
    public abstract void Update();
}
