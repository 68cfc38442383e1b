namespace Host;

public static partial class World
{
    private static string? _next;

    /// <summary>The scene that runs; its name is the name of its layout below "Scenes".</summary>
    public static string SceneName { get; private set; } = "";

    /// <summary>Owns delayed work that ends with the scene.</summary>
    public static Life Scene { get; private set; } = new();

    private static readonly HashSet<Node> Survivors = [];

    /// <summary>Keeps a top-level node, with all below it, when the scene changes.</summary>
    public static void Survive(Node node) => Survivors.Add(node);

    /// <summary>Makes what stands in every scene: call it once, before the first.</summary>
    public static void Begin(string template)
    {
        int before = Roots.Count;
        Template.Find(template)?.Open();
        foreach (Node root in Roots.Skip(before).ToArray()) Survive(root);
    }

    /// <summary>Ends this update; the next one begins with the new scene in place of the old.</summary>
    public static void LoadScene(string name) => _next = name;

    private static void LoadNext()
    {
        string name = _next!;
        _next = null;
        Scene.End();
        Scene = new Life();
        foreach (Node root in Roots.ToArray())
            if (!Survivors.Contains(root)) root.Destroy();
        BuryDead();
        Survivors.RemoveWhere(node => !node.Alive);
        Found.Clear();
        SceneName = name;
        Template.Find($"Scenes/{name}")?.Open();
        StartNew();
    }

    /// <summary>Empties everything, for the next test or the next run in the same process.</summary>
    public static void Reset()
    {
        foreach (Node root in Roots.ToArray()) root.Destroy();
        BuryDead();
        Survivors.Clear();
        Found.Clear();
        Updating.Clear();
        Animated.Clear();
        Starting.Clear();
        Routine.Reset();
        Tween.Reset();
        WindowTween.Reset();
        Pointer.Reset();
        InputGuard.Reset();
        Area.Reset();
        ScrollView.Reset();
        Gui.Reset();
        Clock.Reset();
        Application.Ending = false;
        Scene.End();
        Scene = new Life();
        Run.End();
        Run = new Life();
        _next = null;
        SceneName = "";
        Frame = 0;
    }
}
