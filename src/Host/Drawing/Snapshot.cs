using System.Numerics;

namespace Host;

/// <summary>What some cameras showed at one moment: a ground for others, blurred and tinted, while the game goes on.</summary>
public sealed class Snapshot() : Texture((int)Camera.Area.X, (int)Camera.Area.Y)
{
    private int _version;

    /// <summary>What it shows, as it was drawn then.</summary>
    public Painter Content { get; } = new();

    /// <summary>How soft it is, in design units: 0 sharp, 5 the usual softness behind a window.</summary>
    public float Blur
    {
        get;
        set { if (field != value) { field = value; _version++; } }
    }

    public Color Tint { get; set; } = Color.White;

    public override int Version => _version;

    /// <summary>Keeps what the cameras show now, from the first to the last, over what another snapshot holds.</summary>
    public static Snapshot Take(IEnumerable<Camera> cameras, Snapshot? below = null)
    {
        var snapshot = new Snapshot();
        if (below is not null) snapshot.Content.Add(below.Content);
        var composer = new Composer();
        foreach (Camera camera in cameras) composer.Compose(snapshot.Content, camera);
        return snapshot;
    }

    /// <summary>Draws it over the whole design area.</summary>
    internal void Draw(Painter painter)
    {
        painter.View = Matrix3x2.Identity;
        painter.Clip = new Bounds(Vector2.Zero, Camera.Area);
        painter.Quad(this, Matrix3x2.Identity, Vector2.Zero, Camera.Area, Vector2.UnitY, Vector2.UnitX, Vertex.Pack(Tint));
    }

    public override void Read(Action<int, int, int, nint> level) => throw new NotSupportedException();
}
