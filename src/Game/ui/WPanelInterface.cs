namespace ClientCore;

/// <summary>All that the window manager knows of a window.</summary>
public interface WPanelInterface
{
    /// <summary>Switches the window on or off without tweens.</summary>
    void IDisplay(bool bActive);

    /// <summary>Shows the window, which goes back to its opener.</summary>
    void IShow(WPanelInterface? from);
    void IHide();
    bool IActiveInHierarchy();

    /// <summary>The window's node; none once it has been destroyed.</summary>
    Node? GetGameObject();

    bool IGetShowTweenState();
    void ISetShowTweenState(bool state);
}

/// <summary>
/// A window that takes event codes: the code first, then its values. What none of its cases takes is
/// <see cref="Faults.Unheard"/>.
/// </summary>
public interface DateDirtyInterface
{
    void OnDateChange(object[] os);
}
