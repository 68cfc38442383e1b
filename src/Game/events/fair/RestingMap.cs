namespace ClientCore;

/// <summary>Belongs to a window that covers everything: the map rests meanwhile, and nobody has to draw it.</summary>
public sealed class RestingMap : Component
{
    private Node? map;

    protected override void OnEnable()
    {
        if (UIManager.Singleton.GetWindow(UIWindowType.UI_BIG_MAP)?.GetGameObject() is { Active: true } road) (map = road).Active = false;
    }

    protected override void OnDisable()
    {
        if (map.Exists()) map.Active = true;
        map = null;
    }
}
