namespace ClientCore;

/// <summary>Darkens everything but one hole or two, and lets touches through only there.</summary>
public sealed class HighLightMask : Graphic
{
    // Buttons shrink under a finger: at its edge it would slip off.
    private const float Shrinking = 1.2f;

    /// <summary>The holes; without the first there is no mask.</summary>
    public Node? targetRectTransform1, targetRectTransform2;

    /// <summary>Where alone touches pass, when it is set.</summary>
    public Node? targetRectTransform3;

    /// <summary>The one thing in the hole, where it is one: a touch beside it, but in the hole, does not fall through.</summary>
    public Node? thing;

    private bool IsOn => IsShown(targetRectTransform1);

    public override bool Catches(Vector3 world)
    {
        if (!Touch) return false;
        if (targetRectTransform3 is { } area) return IsShown(area) && !IsIn(area, world);
        if (!IsOn || (targetRectTransform2 is { } second && !IsShown(second))) return false;
        Vector3 middle = targetRectTransform1!.Position;
        return !Shows(world) || (thing is { ActiveInHierarchy: true } && !thing.GetAll<ICatcher>().Exists(isHit));

        bool isHit(ICatcher part) => part is Component { Running: true } && part.Catches(Vector3.Lerp(middle, world, Shrinking));
    }

    /// <summary>Whether a place is in a hole.</summary>
    public bool Shows(Vector3 world) => IsIn(targetRectTransform1, world) || IsIn(targetRectTransform2, world);

    public override void Draw(Painter painter, float alpha)
    {
        if (!IsOn) return;
        (Vector2 min, Vector2 max) = (Rect.Min, Rect.Max);
        (Vector2 Low, Vector2 High)[] holes =
            targetRectTransform2 is { } second ? [Hole(targetRectTransform1!), Hole(second)] : [Hole(targetRectTransform1!)];
        Matrix3x2 place = Painter.Flat(Node.Matrix);
        Color colour = Color with { A = Color.A * alpha };

        // In bands from edge to edge, beside the holes: what is dark twice shows as a line.
        float[] edges = [min.Y, .. holes.SelectMany(hole => (float[])[hole.Low.Y, hole.High.Y]).Order(), max.Y];
        foreach ((float bottom, float top) in edges.Zip(edges.Skip(1)))
        {
            float left = min.X;
            foreach (var hole in holes.Where(hole => hole.Low.Y < top && hole.High.Y > bottom).OrderBy(hole => hole.Low.X))
            {
                fill(left, bottom, hole.Low.X, top);
                left = MathF.Max(left, hole.High.X);
            }
            fill(left, bottom, max.X, top);
        }

        void fill(float left, float bottom, float right, float top)
        {
            if (left < right && bottom < top) painter.Fill(place, new(left, bottom), new(right, top), colour);
        }
    }

    // The hole stays upright, and as large as the target is by itself.
    private (Vector2, Vector2) Hole(Node target)
    {
        Vector3 place = Node.ToLocal(target.Position);
        Vector2 centre = new(place.X, place.Y), half = target.AddRect().Extent / 2;
        return (centre - half, centre + half);
    }

    private static bool IsShown(Node? target) => target is { ActiveInHierarchy: true };

    private static bool IsIn(Node? target, Vector3 world)
    {
        if (target?.Rect is not { } rect) return false;
        Vector3 local = target.ToLocal(world);
        return local.X >= rect.Min.X && local.X <= rect.Max.X && local.Y >= rect.Min.Y && local.Y <= rect.Max.Y;
    }
}
