namespace ClientCore;

/// <summary>Keeps the list of those who want to know.</summary>
public abstract class Subject
{
    private readonly List<AudioObserver> _observers = [];

    public void Attach(AudioObserver observer) => _observers.Add(observer);
    public void Detach(AudioObserver observer) => _observers.Remove(observer);

    /// <summary>The list itself, in the order in which they came.</summary>
    public List<AudioObserver> getObservers() => _observers;

    /// <summary>Tells everyone that the volumes of the buses have changed.</summary>
    public void NotifyBus()
    {
        foreach (AudioObserver observer in _observers) observer.Update();
    }
}
