using System.Numerics;

namespace Host;

public sealed partial class Node
{
    private const float Degrees = MathF.PI / 180;

    private Vector3 _position;
    private Vector3 _angles;
    private Vector3 _scale = Vector3.One;
    private Matrix4x4 _matrix;
    private bool _moved = true;

    /// <summary>The rectangle of a node of the interface; its place follows from anchors and offset.</summary>
    public Rect? Rect { get; private set; }

    public Rect AddRect() => Rect ??= new Rect(this);

    public Vector3 LocalPosition
    {
        get => Rect is null ? _position : new Vector3(Rect.Place, _position.Z);
        set
        {
            if (!Alive) return;
            if (Rect is not null) Rect.Place = new Vector2(value.X, value.Y);
            _position = value;
            Moved();
        }
    }

    public Vector3 Position
    {
        get => Matrix.Translation;
        set => LocalPosition = Parent is null ? value : Parent.ToLocal(value);
    }

    /// <summary>Local rotation in degrees about the node's own axes; z turns it counter-clockwise on the screen.</summary>
    public Vector3 Angles
    {
        get => _angles;
        set { if (Alive) { _angles = value; Moved(); } }
    }

    /// <summary>The turn about z alone, in plain degrees: five turns are 1800.</summary>
    public float Angle
    {
        get => _angles.Z;
        set => Angles = _angles with { Z = value };
    }

    public Vector3 Scale
    {
        get => _scale;
        set { if (Alive) { _scale = value; Moved(); } }
    }

    /// <summary>Opacity of the node and everything below it, 0 to 1.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>A place in the order of drawing for the node and all below it; none takes what holds above.</summary>
    public DrawOrder? Order { get; set; }

    /// <summary>Cuts off what the node and everything below it draw outside of a rectangle.</summary>
    public IClip? Clip { get; set; }

    /// <summary>From the node's space to the world.</summary>
    public ref readonly Matrix4x4 Matrix
    {
        get
        {
            if (_moved) Place();
            return ref _matrix;
        }
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, Matrix);

    public Vector3 ToLocal(Vector3 world) =>
        Matrix4x4.Invert(Matrix, out Matrix4x4 inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    private void Place()
    {
        Matrix4x4 local = Matrix4x4.CreateScale(_scale);
        if (_angles.X != 0) local *= Matrix4x4.CreateRotationX(_angles.X * Degrees);
        if (_angles.Y != 0) local *= Matrix4x4.CreateRotationY(_angles.Y * Degrees);
        if (_angles.Z != 0) local *= Matrix4x4.CreateRotationZ(_angles.Z * Degrees);
        local.Translation = LocalPosition;
        _matrix = Parent is null ? local : local * Parent.Matrix;
        _moved = false;
    }

    internal void Moved()
    {
        if (_moved) return;
        _moved = true;
        foreach (Node child in _children) child.Moved();
    }

    /// <summary>Something changed that a layout group above its children has to know.</summary>
    internal void Arranged() => Rect?.Group?.Disarrange();

    /// <summary>Where a node stands in the world, to be put there again below another parent.</summary>
    private sealed class Placement(Node node)
    {
        private readonly Matrix4x4 _world = node.Matrix;

        public void Restore(Node node)
        {
            Matrix4x4 local = _world;
            if (node.Parent is not null && Matrix4x4.Invert(node.Parent.Matrix, out Matrix4x4 inverse)) local *= inverse;
            node.LocalPosition = local.Translation;

            // The world is flat: a node is turned about z and perhaps mirrored.
            var x = new Vector2(local.M11, local.M12);
            var y = new Vector2(local.M21, local.M22);
            if (x == Vector2.Zero || y == Vector2.Zero) return;
            bool mirrored = x.X * y.Y - x.Y * y.X < 0;
            node._angles = new Vector3(0, 0, MathF.Atan2(x.Y, x.X) / Degrees);
            node._scale = new Vector3(x.Length(), mirrored ? -y.Length() : y.Length(), node._scale.Z);
            node.Moved();
        }
    }
}
