namespace ClientCore;

// How a window is opened: by its class, whose own Open is the one place that calls this.
public sealed partial class UIManager
{
    /// <summary>
    /// Shows the window with a name, made where needed, above its opener; the opener hides, and comes back when the window
    /// goes back. "prepare" hands the window what it is about, before it is filled.
    /// </summary>
    /// <param name="hideFrom">False lets the opener stay in sight below the window.</param>
    public T? Open<T>(string windowName, WPanelInterface? from = null, Action<T>? prepare = null, bool hideFrom = true)
        where T : WPanel
    {
        if ((GetWindow(windowName) ?? Make(windowName)) is not T window)
        {
            ToolsFunctions.LogError($"There is no window {windowName} of the class {typeof(T).Name}");
            return null;
        }
        if (hideFrom && from is WPanel opener) opener.HideBehind(window);
        prepare?.Invoke(window);
        window.IShow(from);
        PlaceAbove(from, window);
        return window;
    }

    /// <summary>Is there such a window? An update may have moved its layout out of the folder, or taken it away.</summary>
    public static bool HasWindow(string folder, string windowName) =>
        Template.HasLayout($"{folder}/{windowName}") || Template.Locate(DefaultPath, windowName) is not null;

    private WPanelInterface? Make(string windowName) =>
        Template.Locate(DefaultPath, windowName) is { } path ? AddWindow(path[..path.LastIndexOf('/')], windowName, true) : null;

    private static void PlaceAbove(WPanelInterface? from, WPanelInterface window)
    {
        if (from?.GetGameObject() is { } opener && window.GetGameObject() is { } node && opener.Parent == node.Parent)
            node.Index = opener.Index + (opener.Index < node.Index ? 1 : 0);
    }
}
