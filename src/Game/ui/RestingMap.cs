namespace ClientCore;

/// <summary>Belongs to a window that covers everything: once it does, the map rests, and nobody has to draw it.</summary>
public sealed class RestingMap : Component, IUpdate
{
    private Node? map;

    public void Update()
    {
        if (Node.Alpha < 1) wake();
        else if (map is null && UIManager.Singleton.GetWindow(UIWindowType.UI_BIG_MAP)?.GetGameObject() is { Active: true } road)
            (map = road).Active = false;
    }

    protected override void OnDisable() => wake();

    private void wake()
    {
        if (map.Exists()) map.Active = true;
        map = null;
    }
}
