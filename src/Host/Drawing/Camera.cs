using System.Numerics;

namespace Host;

/// <summary>Shows the world, or some layers of it, in the window or in a texture.</summary>
public sealed class Camera : Component
{
    /// <summary>The usual design area, upright; 100 of its units are one unit of the world.</summary>
    public static readonly Vector2 Portrait = new(640, 1136);

    public const float UnitsPerWorld = 100;

    internal static readonly List<Camera> All = [];
    private static readonly List<Camera> Shown = [];

    /// <summary>The design area in units of the interface. An editor may widen it while its scene runs.</summary>
    public static Vector2 Area { get; set; } = Portrait;

    /// <summary>One bit a layer that it draws.</summary>
    [Layout]
    public uint Layers { get; set; } = uint.MaxValue;

    /// <summary>While it runs, no other camera draws its layers.</summary>
    [Layout]
    public bool Alone { get; set; }

    /// <summary>Cameras draw from the lowest number to the highest.</summary>
    [Layout]
    public int Depth { get; set; }

    /// <summary>Drawn behind everything that the camera shows.</summary>
    public Snapshot? Backdrop { get; set; }

    /// <summary>How far it takes the colours away: 0 not at all, 1 grey.</summary>
    [Layout]
    public float Grey { get; set; }

    /// <summary>Calls round the drawing of this camera.</summary>
    public event Action? BeforeDrawing, AfterDrawing;

    public bool Sees(Node node)
    {
        uint layer = 1u << node.Layer;
        if ((Layers & layer) == 0) return false;
        foreach (Camera other in All)
            if (other != this && other.Alone && (other.Layers & layer) != 0 && other.Running) return false;
        return true;
    }

    /// <summary>The running cameras, lowest depth first. The list holds until the next call.</summary>
    public static IReadOnlyList<Camera> Active
    {
        get
        {
            Shown.Clear();
            foreach (Camera camera in All)
            {
                if (!camera.Running) continue;
                int place = Shown.Count;
                while (place > 0 && Shown[place - 1].Depth > camera.Depth) place--;
                Shown.Insert(place, camera);
            }
            return Shown;
        }
    }

    /// <summary>The running camera whose node has the tag "MainCamera".</summary>
    public static Camera? Main => All.Find(static camera => camera.Running && camera.Node.Tag == "MainCamera");

    /// <summary>From the world to the design area.</summary>
    public Matrix3x2 View
    {
        get
        {
            Vector3 place = Node.Position;
            float x = Area.X / 2 - place.X * UnitsPerWorld, y = Area.Y / 2 - place.Y * UnitsPerWorld;
            return new(UnitsPerWorld, 0, 0, UnitsPerWorld, x, y);
        }
    }

    /// <summary>From the world to the design area, whose origin is its lower left corner.</summary>
    public Vector2 ToScreen(Vector3 world) => Vector2.Transform(new Vector2(world.X, world.Y), View);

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
