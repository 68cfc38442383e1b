namespace ClientCore;

/// <summary>A dot that is seen while something waits for the player, with its number if it has one. It asks by itself.</summary>
public sealed class RedDot : Component, IUpdate
{
    private const float Pause = 0.5f;

    private double _next;

    /// <summary>The name of its condition in <see cref="RedDots"/>.</summary>
    [Layout] public string about = "";

    /// <summary>What calls beside the dot when it is lit: a picture with Calling.</summary>
    [Layout] public Node? calls;

    /// <summary>Makes the picture of a dot one that asks.</summary>
    public static RedDot Put(Node dot, string about)
    {
        RedDot made = dot.GetOrAdd<RedDot>();
        made.about = about;
        dot.Active = true;
        made.Refresh();
        return made;
    }

    public bool IsLit => Node.Alpha > 0;

    public void Refresh()
    {
        _next = Clock.RealTime + Pause;
        int count = RedDots.Count(about);
        Node.Alpha = count == 0 ? 0 : 1;
        if (calls?.Get<Calling>() is { } calling) calling.Enabled = IsLit;
        if (Node.GetBelow<Label>() is not { } number) return;
        number.Text = count > 99 ? "99+" : count > 0 ? $"{count}" : "";
        number.Node.Scale = count > 99 ? new(0.72f, 0.72f, 1) : Vector3.One;
    }

    public void Update()
    {
        if (Clock.RealTime >= _next) Refresh();
    }

    protected override void OnEnable() => Refresh();
}
