namespace Host;

/// <summary>The running scene and what survives it: finds nodes and goes forward one update at a time.</summary>
public static partial class World
{
    private static readonly Roster<IUpdate> Updating = new();
    private static readonly Roster<IAnimated> Animated = new();
    private static readonly Dictionary<string, Node> Found = [];

    internal static readonly List<Node> Roots = [];
    internal static readonly List<Node> Dying = [];
    internal static readonly List<Component> Removed = [];
    internal static readonly List<Component> Starting = [];

    /// <summary>The nodes without a parent.</summary>
    public static IReadOnlyList<Node> TopNodes => Roots;

    /// <summary>Counts the updates since the start.</summary>
    public static long Frame { get; private set; }

    /// <summary>Owns delayed work that must outlive every scene.</summary>
    public static Life Run { get; private set; } = new();

    /// <summary>An active node by name or path; the first step of a path may be any active node.</summary>
    public static Node? Find(string path)
    {
        if (Found.TryGetValue(path, out Node? known) && known.ActiveInHierarchy && path.EndsWith(known.Name)) return known;
        int slash = path.IndexOf('/');
        foreach (Node root in Roots)
        {
            Node? found = FindActive(root, slash < 0 ? path : path[..slash], slash < 0 ? null : path[(slash + 1)..]);
            if (found is null) continue;
            return Found[path] = found;
        }
        return null;
    }

    private static Node? FindActive(Node node, string name, string? rest)
    {
        if (!node.ActiveInHierarchy) return null;
        if (node.Name == name && (rest is null ? node : node.Find(rest)) is { } found) return found;
        foreach (Node child in node.Children)
            if (FindActive(child, name, rest) is { } below) return below;
        return null;
    }

    /// <summary>The one active node that carries a tag; none when there are none or several.</summary>
    public static Node? FindTag(string tag) => Tagged(tag, Roots).Take(2).ToArray() is [var one] ? one : null;

    /// <summary>The first active node of that name among those that carry a tag.</summary>
    public static Node? FindTag(string tag, string name) => Tagged(tag, Roots).FirstOrDefault(node => node.Name == name);

    private static IEnumerable<Node> Tagged(string tag, IReadOnlyList<Node> nodes)
    {
        foreach (Node node in nodes)
        {
            if (!node.ActiveInHierarchy) continue;
            if (node.Tag == tag) yield return node;
            foreach (Node below in Tagged(tag, node.Children)) yield return below;
        }
    }

    /// <summary>
    /// One update: events, starts, updates, tweens, animations, routines, triggers, and what was made or destroyed.
    /// </summary>
    public static void Step()
    {
        Frame++;
        Clock.Advance();
        if (_next is not null) LoadNext();
        foreach (Action<float> phase in Phases)
        {
            try { phase(Clock.Delta); }
            catch (Exception e) { Log.Exception(e); }
            if (_next is not null) break;
        }
        BuryDead();
    }

    private static readonly Action<float>[] Phases =
    [
        _ => { Keys.Deliver(); Pointer.Deliver(); Gui.Listen(); ScrollView.Advance(); },
        _ => StartNew(),
        _ => Updating.Call(static (one, _) => one.Update()),
        Tween.Advance,
        _ => WindowTween.Advance(),
        Animate,
        _ => Routine.Advance(),
        _ => { Area.Watch(); InputGuard.Watch(); },
        _ => StartNew(),
    ];

    internal static void Enlist(Component component)
    {
        if (component is IUpdate update) Updating.Add(update);
        if (component is IAnimated animated) Animated.Add(animated);
        if (component is IDebugPanel panel) Gui.Add(panel);
    }

    private static void StartNew()
    {
        for (int i = 0; i < Starting.Count; i++)
            if (Starting[i] is { Started: false, Running: true } component) component.Begin();
        Starting.Clear();
    }

    // All have moved before the first of them tells what that has brought due.
    private static void Animate(float seconds)
    {
        Animated.Call(static (one, time) => one.Advance(time), seconds);
        Animated.Call(static (one, _) => one.Report());
    }

    private static void BuryDead()
    {
        for (int i = 0; i < Dying.Count; i++) Dying[i].Bury();
        Dying.Clear();
        for (int i = 0; i < Removed.Count; i++) Removed[i].Bury();
        Removed.Clear();
    }
}
