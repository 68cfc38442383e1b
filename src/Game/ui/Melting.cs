namespace ClientCore;

/// <summary>What was on the screen melts away before what takes its place; touches go through it.</summary>
public static class Melting
{
    private const float Seconds = 0.25f;

    private static readonly DrawOrder Front = DrawOrder.UI(900);

    private static Node? _pane;

    static Melting() => Singletons.OnReset(static () => _pane = null);

    /// <summary>What is on the screen is about to change.</summary>
    public static void Begin() => Begin(Snapshot.Take(Camera.Active));

    /// <param name="before">Taken before the screen changed.</param>
    public static void Begin(Snapshot before)
    {
        if (_pane.Exists()) _pane.Destroy();
        Node pane = _pane = new(nameof(Melting), UIManager.Singleton.m_gRootTrans);
        pane.AddRect().Size = Camera.Area;
        pane.Add<Passing>();
        var glass = pane.Add<Frost>();
        (glass.Blur, glass.Edge, glass.Touch) = (0, 0, false);
        glass.Show(before);
        // Windows stand above the blur, the melting one as well.
        if (UICameraEffect.Singleton?.IsBulrEnable() == true) UICameraEffect.BringToFront(pane);
        pane.Order = Front;
        Tween.Fade(pane, 0, Seconds).Then(pane.Destroy);
    }
}
