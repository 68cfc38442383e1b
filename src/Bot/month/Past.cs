namespace Bot;

/// <summary>Watches that the game lets go of the scenes that it has left.</summary>
public sealed class Past
{
    /// <summary>The last level is remembered until the next one begins.</summary>
    private const string Remembered = "board";

    private readonly List<WeakReference<Node>> _gone = [];
    private List<WeakReference<Node>> _there = [], _left = [];
    private Life? _scene;

    /// <summary>Once a frame.</summary>
    public void Look()
    {
        if (World.Scene == _scene) return;
        _scene = World.Scene;
        // Who looked for something in the last scene may hold it until he looks again.
        _gone.AddRange(_left);
        _left = [.. _there.Where(node => node.TryGetTarget(out Node? left) && !left.Alive)];
        _there = [.. World.TopNodes.Select(node => new WeakReference<Node>(node))];
    }

    /// <summary>What went before the last scene and still lies in memory, once all garbage is collected.</summary>
    public List<string> Held()
    {
        List<string> held = [];
        foreach (WeakReference<Node> gone in _gone)
            if (gone.TryGetTarget(out Node? node)) held.Add(node.Name);
        held.Remove(Remembered);
        return held;
    }
}
