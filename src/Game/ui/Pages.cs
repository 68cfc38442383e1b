namespace ClientCore;

/// <summary>The panels behind the tabs of a window: each is made when it is first chosen, and one shows at a time.</summary>
public sealed class Pages(WPanel window, Node parent, string folder)
{
    private readonly Dictionary<string, WPanel> _made = [];

    public WPanel? Current { get; private set; }

    /// <summary>Shows the panel of a template, which has the window as its opener, in place of the one before.</summary>
    /// <param name="prepare">Hands the panel what it is about, before it is filled.</param>
    /// <param name="tab">Tells apart tabs that share a template; each has a panel of its own.</param>
    public T? Show<T>(string name, Action<T>? prepare = null, string? tab = null) where T : WPanel
    {
        tab ??= name;
        if (!_made.TryGetValue(tab, out WPanel? page))
        {
            page = RPrefab.Instantiate(folder, name, parent)?.Get<WPanel>();
            if (page is not null) _made[tab] = page;
        }
        if (page is not T wanted)
        {
            ToolsFunctions.LogError($"There is no page {folder}/{name} of the class {typeof(T).Name}");
            return null;
        }
        if (Current != wanted) Current?.Display(false);
        Current = wanted;
        prepare?.Invoke(wanted);
        wanted.Show(window);
        return wanted;
    }
}
