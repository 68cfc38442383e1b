namespace ClientCore;

/// <summary>
/// Covers the screen for a moment: the dark of a lesson or of a level that begins, the scene before. A window that opens
/// meanwhile has behind it what lies below this.
/// </summary>
public sealed class Passing : Component
{
    /// <summary>Does something as if none of them was there, nor any window on its way out.</summary>
    public static T Without<T>(Func<T> act)
    {
        Node[] leaving = [.. World.TopNodes.SelectMany(static node => node.GetAll<WPanel>())
            .Where(static panel => panel is { Hiding: true, IsCovered: false, activeInHierarchy: true })
            .Select(static panel => panel.Node)];
        foreach (Node window in leaving) window.Get<RestingMap>()?.Wake();
        (Node Node, float Alpha)[] all = [.. World.TopNodes.SelectMany(static node => node.GetAll<Passing>())
            .Select(static cover => cover.Node).Union(leaving).Select(static node => (node, node.Alpha))];
        foreach (var (node, _) in all) node.Alpha = 0;
        try { return act(); }
        finally
        {
            foreach (var (node, alpha) in all) node.Alpha = alpha;
        }
    }
}
