namespace ClientCore;

/// <summary>Belongs to a window that covers everything: once it does, the map rests, and nobody has to draw it.</summary>
public sealed class RestingMap : Component, IUpdate
{
    private Node? _map;

    public void Update()
    {
        if (Node.Alpha < 1 || Node.Get<WPanel>() is { Hiding: true }) Wake();
        else if (_map is null && UIManager.Singleton.GetWindow(UIWindowType.UI_BIG_MAP)?.GetGameObject() is { Active: true } road)
            (_map = road).Active = false;
    }

    // A friend's name that is out on the map does not stand above the window that opens.
    protected override void OnEnable()
    {
        if (UIManager.Singleton.GetWindow<BigMap>(UIWindowType.UI_BIG_MAP)?.OpenTip is { Alive: true } name) name.Node.Order = null;
    }

    protected override void OnDisable() => Wake();

    /// <summary>The window goes, or makes room for a moment.</summary>
    public void Wake()
    {
        if (_map.Exists()) _map.Active = true;
        _map = null;
    }
}
