using System.Numerics;

namespace Host;

/// <summary>A box that catches touches, or a tagged trigger that tells when another area enters it.</summary>
public sealed class Area : Component, ICatcher
{
    private static readonly List<Area> All = [];

    /// <summary>In the node's own units.</summary>
    [Layout]
    public Vector2 Size { get; set; }

    [Layout]
    public Vector2 Center { get; set; }

    /// <summary>Takes part in touches; triggers only watch each other.</summary>
    [Layout]
    public bool Touchable { get; set; } = true;

    [Layout]
    public bool Trigger { get; set; }

    /// <summary>Touches find it at its own size, however its node pulses or turns: it takes none from its neighbours.</summary>
    public bool IsSteady { get; set; }

    public bool Catches(Vector3 world)
    {
        if (!Touchable) return false;
        Vector3 local = IsSteady && Node.Parent is { } parent
            ? parent.ToLocal(world) - Node.LocalPosition
            : Node.ToLocal(world);
        return MathF.Abs(local.X - Center.X) * 2 <= Size.X && MathF.Abs(local.Y - Center.Y) * 2 <= Size.Y;
    }

    protected override void Awake() => All.Add(this);
    protected override void OnDestroy() => All.Remove(this);

    /// <summary>Tells triggers which other areas have entered or left them.</summary>
    internal static void Watch()
    {
        for (int i = 0; i < All.Count; i++)
            if (All[i] is { Trigger: true, Running: true } area) area.Look();
    }

    private readonly HashSet<Area> _inside = [];

    private void Look()
    {
        for (int i = 0; i < All.Count; i++)
        {
            Area other = All[i];
            bool inside = other != this && other.Running && Box.Meets(other.Box);
            if (inside ? !_inside.Add(other) : !_inside.Remove(other)) continue;
            foreach (Component component in Node.Components.ToArray())
                if (component is ITriggered triggered) triggered.OnTrigger(other.Node, inside);
        }
        _inside.RemoveWhere(static area => !area.Alive);
    }

    private Bounds Box
    {
        get
        {
            Vector3 a = Node.ToWorld(new Vector3(Center - Size / 2, 0)), b = Node.ToWorld(new Vector3(Center + Size / 2, 0));
            Vector3 min = Vector3.Min(a, b), max = Vector3.Max(a, b);
            return new Bounds(new Vector2(min.X, min.Y), new Vector2(max.X, max.Y));
        }
    }

    internal static void Reset() => All.Clear();
}

/// <summary>Hears of areas that enter or leave the trigger on its node.</summary>
public interface ITriggered
{
    void OnTrigger(Node other, bool entered);
}
