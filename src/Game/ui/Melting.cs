namespace ClientCore;

/// <summary>What was on the screen melts away before what takes its place; touches go through it.</summary>
public static class Melting
{
    private const float Seconds = 0.25f;

    private static readonly DrawOrder Front = DrawOrder.UI(900);

    private static Node? s_pane;

    static Melting() => Singletons.OnReset(static () => s_pane = null);

    /// <param name="before">Taken before the screen changed.</param>
    public static void Begin(Snapshot before)
    {
        if (s_pane.Exists()) s_pane.Destroy();
        Node pane = s_pane = new(nameof(Melting), UIManager.Singleton.m_gRootTrans) { Order = Front };
        pane.AddRect().Size = Camera.Area;
        pane.Add<Passing>();
        var glass = pane.Add<Frost>();
        (glass.Blur, glass.Edge, glass.Touch) = (0, 0, false);
        glass.Show(before);
        Tween.Fade(pane, 0, Seconds).Then(pane.Destroy);
    }
}
