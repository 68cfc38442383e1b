using System.Numerics;

namespace Host;

/// <summary>Shows the world, or some layers of it, in the window or in a texture.</summary>
public sealed class Camera : Component
{
    /// <summary>The design area in units of the interface; 100 of them are one unit of the world.</summary>
    public static readonly Vector2 Area = new(640, 1136);

    public const float UnitsPerWorld = 100;

    internal static readonly List<Camera> All = [];

    /// <summary>One bit a layer that it draws.</summary>
    [Layout]
    public uint Layers { get; set; } = uint.MaxValue;

    /// <summary>Cameras draw from the lowest number to the highest.</summary>
    [Layout]
    public int Depth { get; set; }

    /// <summary>Calls round the drawing of this camera.</summary>
    public event Action? BeforeDrawing, AfterDrawing;

    public bool Sees(Node node) => (Layers >> node.Layer & 1) != 0;

    /// <summary>The running cameras, lowest depth first.</summary>
    public static IEnumerable<Camera> Active => All.Where(camera => camera.Running).OrderBy(camera => camera.Depth);

    /// <summary>The running camera whose node has the tag "MainCamera".</summary>
    public static Camera? Main => All.Find(camera => camera.Running && camera.Node.Tag == "MainCamera");

    /// <summary>From the world to the design area, whose origin is its lower left corner.</summary>
    public Vector2 ToScreen(Vector3 world)
    {
        Vector3 seen = world - Node.Position;
        return new Vector2(seen.X, seen.Y) * UnitsPerWorld + Area / 2;
    }

    /// <summary>From the design area to the world, at a depth.</summary>
    public Vector3 ToWorld(Vector2 screen, float z = 0)
    {
        Vector2 seen = (screen - Area / 2) / UnitsPerWorld;
        Vector3 place = Node.Position;
        return new Vector3(place.X + seen.X, place.Y + seen.Y, z);
    }

    internal void Drawing() => BeforeDrawing?.Invoke();
    internal void Drawn() => AfterDrawing?.Invoke();

    protected override void Awake() => All.Add(this);
    protected override void OnDestroy() => All.Remove(this);
}
