namespace ClientCore;

/// <summary>
/// What all editors share: a canvas with the shape of the window, and the marks for what the mouse rests on ("Hover") and
/// what takes letters ("Focus").
/// </summary>
public sealed class ToolScreen : Component, IUpdate
{
    /// <summary>The least room of an editor, in canvas units.</summary>
    public static readonly Vector2 Editing = new(1280, 786);

    // Frames: how long things may still move under a resting mouse after a click, and after a turn of the wheel.
    private const int Rest = 3, Roll = 60;

    private static ToolScreen? _current;

    private Node? _hover, _focus;
    private Vector2 _mouse;
    private int _moved = Rest;

    /// <summary>What has to fit into the window; the room that is left over lies round it.</summary>
    public Vector2 Room { get; set; } = Editing;

    /// <summary>Told when the mouse rests on something with another hint, or on nothing that has one.</summary>
    public Action<string>? HintChanged { get; set; }

    /// <summary>Told when the mouse goes down, on whatever it may be.</summary>
    public Action? Pressed { get; set; }

    /// <summary>Told when the key that leads back goes down: what has opened last closes.</summary>
    public Action? Left { get; set; }

    /// <summary>Told when the return key goes down and no field takes it.</summary>
    public Action? Entered { get; set; }

    /// <summary>What the thing under the mouse says about itself; empty for none.</summary>
    public string Hint { get; private set; } = "";

    /// <summary>What has the hint.</summary>
    public Node? Hinted { get; private set; }

    /// <summary>Call it when something has moved under the mouse.</summary>
    public static void LookAgain()
    {
        if (_current != null) _current._moved = 0;
    }

    public void Update()
    {
        Fit();
        if (Pointer.Wheel != 0) _moved = Rest - Roll;
        else if (Pointer.Screen != _mouse || Pointer.WentDown || Pointer.WentUp) _moved = Math.Min(_moved, 0);
        _mouse = Pointer.Screen;
        if (Pointer.WentDown && !Pointer.WentUp) Pressed?.Invoke();
        if (Keys.Back) Left?.Invoke();
        // The field that had the letters until now may already have given them up for this key.
        if (Keys.WentDown(Key.Return) && _focus is null) Entered?.Invoke();
        if (_moved++ < Rest) Look(Pointer.Hit(_mouse));
        Mark(ref _focus, TextField.Current?.Node.Find("Focus"));
    }

    protected override void Awake()
    {
        _current = this;
        Fit();
    }

    // Unless another editor has opened since.
    protected override void OnDestroy()
    {
        if (_current == this) Camera.Area = Camera.Portrait;
    }

    private void Fit()
    {
        Vector2 window = Host.Display.Current?.Size ?? Room;
        Camera.Area = window / Math.Max(0.01f, Math.Min(window.X / Room.X, window.Y / Room.Y));
    }

    private void Look(Node? node)
    {
        Node? hover = null;
        for (Node? above = node; above is not null && hover is null; above = above.Parent) hover = above.Find("Hover");
        if (hover != _hover)
        {
            Tell(_hover, false);
            Tell(hover, true);
        }
        Mark(ref _hover, hover);
        var source = node?.GetAbove<ToolHint>();
        string hint = source?.Shown ?? "";
        if (hint == Hint && source?.Node == Hinted) return;
        (Hint, Hinted) = (hint, source?.Node);
        HintChanged?.Invoke(hint);
    }

    private static void Tell(Node? hover, bool over)
    {
        if (hover.Exists()) hover.Parent?.Get<IHover>()?.OnHover(over);
    }

    private static void Mark(ref Node? shown, Node? wanted)
    {
        if (shown == wanted) return;
        if (shown.Exists()) shown.Active = false;
        shown = wanted;
        if (wanted is not null) wanted.Active = true;
    }
}

/// <summary>Told when the mouse comes to rest on it, and when it leaves.</summary>
public interface IHover
{
    void OnHover(bool over);
}

/// <summary>Says what a thing of an editor is for, to whoever rests the mouse on it.</summary>
public sealed class ToolHint : Component
{
    [Layout] public string Text { get; set; } = "";

    /// <summary>What is wrong with it: as long as something is, it says nothing else.</summary>
    public string Fault { get; set; } = "";

    public string Shown => Fault != "" ? Fault : Text;

    public static void Set(Node node, string text) => (node.Get<ToolHint>() ?? node.Add<ToolHint>()).Text = text;
}
