namespace ClientCore;

/// <summary>Opens windows and tells them about changes.</summary>
public sealed class UIManager : TSingleton<UIManager>
{
    private UIManager()
    {
    }

    /// <summary>The window of that name, or none.</summary>
    public object? GetWindow(string windowName) => null;

    /// <summary>Tells a window, where it exists, that something has changed.</summary>
    public void OnDateChange(string windowName, bool includeHide, params object[] os)
    {
    }
}
