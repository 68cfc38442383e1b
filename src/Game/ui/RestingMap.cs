namespace ClientCore;

/// <summary>Belongs to a window that covers everything: once it does, the map rests, and nobody has to draw it.</summary>
public sealed class RestingMap : Component, IUpdate
{
    private Node? _map;
    private bool _isHere;

    /// <summary>What stands beside it in a wide or a tall window: gardens and shops lie on the meadow in summer.</summary>
    [Layout] public string sides = Scenery.Meadow;

    /// <summary>The window in which the player is, unless he is on his way back.</summary>
    public static RestingMap? Current =>
        World.TopNodes.SelectMany(static node => node.GetAll<RestingMap>()).LastOrDefault(static window => window.IsOpen);

    private bool IsOpen => Node.ActiveInHierarchy && Node.Get<WPanel>() is not { Hiding: true };

    public void Update()
    {
        if (_isHere != IsOpen)
        {
            _isHere = IsOpen;
            Scene.Singleton.OnMove();
        }
        if (Node.Alpha < 1 || !_isHere) Wake();
        else if (_map is null && UIManager.Singleton.GetWindow(UIWindowType.UI_BIG_MAP)?.GetGameObject() is { Active: true } road)
            (_map = road).Active = false;
    }

    // A friend's name that is out on the map does not stand above the window that opens.
    protected override void OnEnable()
    {
        if (UIManager.Singleton.GetWindow<BigMap>(UIWindowType.UI_BIG_MAP)?.OpenTip is { Alive: true } name) name.Node.Order = null;
    }

    protected override void OnDisable()
    {
        _isHere = false;
        Wake();
    }

    /// <summary>The window goes, or makes room for a moment.</summary>
    public void Wake()
    {
        if (_map.Exists()) _map.Active = true;
        _map = null;
    }
}
