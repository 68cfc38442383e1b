using System.Numerics;

namespace Host;

/// <summary>Something on the canvas that fills its rectangle and catches the touches in it.</summary>
public abstract class Graphic : Visual, ICatcher
{
    /// <summary>Off lets touches fall through to what lies below.</summary>
    [Layout]
    public virtual bool Touch { get; set; } = true;

    public Rect Rect => Node.AddRect();

    public virtual bool Catches(Vector3 world)
    {
        if (!Touch) return false;
        Vector3 local = Node.ToLocal(world);
        return new Bounds(Rect.Min, Rect.Max).Holds(new Vector2(local.X, local.Y));
    }
}
