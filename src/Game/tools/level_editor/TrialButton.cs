namespace ClientCore;

/// <summary>
/// A button beside a level that is tried. It answers even while the level takes no touches: one that never comes to rest has no
/// other way out. Only a panel for developers keeps it off, and the way into a scene.
/// </summary>
public sealed class TrialButton : Component, IUpdate
{
    public void Update()
    {
        if (Pointer.On || !Pointer.WentDown || Pointer.IsHeldByPanel || Scene.IsLoading()) return;
        if (Pointer.Hit(Pointer.Screen) is { } hit && hit.IsBelow(Node)) Node.Get<Button>()!.Clicked?.Invoke();
    }
}
