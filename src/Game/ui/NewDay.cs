namespace ClientCore;

/// <summary>Tells an open window that another day of the server has begun. What plays at midnight ends first.</summary>
public sealed class NewDay : Component, IUpdate
{
    private Action begun = () => { };
    private int day;

    /// <param name="begun">Fills the window anew, as a rule.</param>
    public static void Watch(Node window, Action begun)
    {
        NewDay watch = window.GetOrAdd<NewDay>();
        (watch.begun, watch.day) = (begun, SystemTime.Singleton.CurrentDataInt);
    }

    public void Update()
    {
        int today = SystemTime.Singleton.CurrentDataInt;
        if (today == day || !Pointer.On) return;
        day = today;
        begun();
    }
}
