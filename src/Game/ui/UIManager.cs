namespace ClientCore;

/// <summary>Opens windows by name, finds them again, tells them about changes and ends them with their scene.</summary>
public sealed partial class UIManager : TSingleton<UIManager>
{
    private const string DefaultPath = "Prefabs/UI";

    private readonly Dictionary<string, WPanelInterface> _windows = [];
    private readonly Dictionary<int, List<TableRowUIConfig>> _configs = [];

    private UIManager() { }

    /// <summary>The parent of every window.</summary>
    public Node? m_gRootTrans;

    /// <summary>Lists the windows that each kind of scene wants from its start.</summary>
    public void Init()
    {
        _configs.Clear();
        foreach (TableRowUIConfig row in TableDB.Singleton.UIConfigTable.Rows.Where(row => row.m_IsPreLoad == 1))
            foreach (int scene in row.m_SceneType)
            {
                if (!_configs.TryGetValue(scene, out List<TableRowUIConfig>? rows)) _configs[scene] = rows = [];
                rows.Add(row);
            }
    }

    /// <summary>Makes a window, hidden; none when there is no template or no panel on it.</summary>
    public WPanelInterface? AddWindow(string path, string windowName, bool addToList)
    {
        if (Template.Find($"{path.TrimEnd('/')}/{windowName}")?.Instantiate(m_gRootTrans, windowName) is not { } node)
            return null;
        if (node.Get<WPanel>() is not { } window)
        {
            ToolsFunctions.LogError($"{windowName} has no panel");
            node.Destroy();
            return null;
        }
        window.IDisplay(false);
        if (addToList) _windows[windowName] = window;
        // Above all other windows, below the notices that stand over everything.
        node.Index = 1 + _windows.Values.Where(other => other != window)
            .Select(other => other.GetGameObject()?.Index ?? -1).DefaultIfEmpty(-1).Max();
        return window;
    }

    public WPanelInterface? GetWindow(string windowName) => _windows.GetValueOrDefault(windowName);

    public T? GetWindow<T>(string windowName, bool bIncludeHide = false) where T : class =>
        GetWindow(windowName) is T window && (bIncludeHide || ((WPanelInterface)window).IActiveInHierarchy()) ? window : null;

    public bool GetWindowActive(string windowName) => GetWindow(windowName)?.IActiveInHierarchy() ?? false;

    public void HideWindows()
    {
        foreach (WPanelInterface window in _windows.Values.ToArray())
            if (window.IActiveInHierarchy()) window.IHide();
    }

    public void DestroyWindow(string windowName)
    {
        if (_windows.Remove(windowName, out WPanelInterface? window)) window.GetGameObject()?.Destroy();
    }

    /// <summary>Ends every window; message boxes and pop-ups are not among them.</summary>
    public void DestroyWindows()
    {
        foreach (WPanelInterface window in _windows.Values.ToArray()) window.GetGameObject()?.Destroy();
        _windows.Clear();
        UICameraEffect.Singleton?.Clear();
    }

    /// <summary>Makes the windows that a kind of scene wants from its start.</summary>
    public void PreLoadWindow(int sceneType)
    {
        foreach (TableRowUIConfig row in _configs.GetValueOrDefault(sceneType) ?? [])
        {
            if (_windows.ContainsKey(row.m_Name)) continue;
            if (AddWindow(row.m_Path == "" ? DefaultPath : row.m_Path, row.m_Name, true) is { } window)
                window.IDisplay(row.m_LoadedDisplay == 1);
        }
    }

    /// <summary>Tells a shown window about a change: its event code, then the values.</summary>
    public void OnDateChange(string windowName, params object[] os) => OnDateChange(windowName, false, os);

    /// <summary>Tells a window about a change, if wished also while it is hidden. A window that is not there misses it.</summary>
    public void OnDateChange(string windowName, bool includeHide, object[] os)
    {
        if (GetWindow(windowName) is DateDirtyInterface window && (includeHide || ((WPanelInterface)window).IActiveInHierarchy()))
            window.OnDateChange(os);
    }

    /// <summary>Tells open windows, and what stands in them, that the player's record has changed.</summary>
    internal void OnRecordChange()
    {
        foreach (WPanelInterface window in _windows.Values.ToArray())
        {
            if (!window.IActiveInHierarchy()) continue;
            foreach (IRecordListener listener in window.GetGameObject()?.GetAll<IRecordListener>() ?? [])
                if (listener is Component { Running: true }) ToolsFunctions.Guard(listener.OnRecordChange);
        }
    }

    /// <summary>A window that has been destroyed leaves the list; another one of its name stays.</summary>
    internal void Forget(WPanelInterface window)
    {
        foreach ((string name, WPanelInterface known) in _windows)
            if (known == window) { _windows.Remove(name); return; }
    }
}
