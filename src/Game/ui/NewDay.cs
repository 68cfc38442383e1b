namespace ClientCore;

/// <summary>Tells an open window that another day of the server has begun. What plays at midnight ends first.</summary>
public sealed class NewDay : Component, IUpdate
{
    private Action _begun = () => { };
    private int _day;

    /// <param name="begun">Fills the window anew, as a rule.</param>
    public static void Watch(Node window, Action begun)
    {
        NewDay watch = window.GetOrAdd<NewDay>();
        (watch._begun, watch._day) = (begun, SystemTime.Singleton.CurrentDataInt);
    }

    public void Update()
    {
        int today = SystemTime.Singleton.CurrentDataInt;
        if (today == _day || !Pointer.On) return;
        _day = today;
        _begun();
    }
}
