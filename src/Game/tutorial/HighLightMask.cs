namespace ClientCore;

/// <summary>Darkens everything but one hole, or two that cross, and lets touches through only there.</summary>
public sealed class HighLightMask : Graphic
{
    // Buttons shrink under a finger: at its edge it would slip off.
    private const float Shrinking = 1.2f;

    /// <summary>The holes; without the first there is no mask. With a second one, the first is the wider.</summary>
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
        (Vector2 low, Vector2 high) = Hole(targetRectTransform1!);
        (Vector2 narrowLow, Vector2 narrowHigh) = targetRectTransform2 is { } second ? Hole(second) : (low, high);
        Matrix3x2 place = Painter.Flat(Node.Matrix);
        Color colour = Color with { A = Color.A * alpha };

        // Half a unit can stick out of the wider hole: what is dark twice shows as a line.
        fill(min.X, min.Y, MathF.Min(low.X, narrowLow.X), max.Y);
        fill(MathF.Max(high.X, narrowHigh.X), min.Y, max.X, max.Y);
        column(low.X, narrowLow.X, low.Y, high.Y);
        column(narrowHigh.X, high.X, low.Y, high.Y);
        column(narrowLow.X, narrowHigh.X, MathF.Min(low.Y, narrowLow.Y), MathF.Max(high.Y, narrowHigh.Y));

        // Above and below the hole.
        void column(float left, float right, float bottom, float top)
        {
            fill(left, min.Y, right, bottom);
            fill(left, top, right, max.Y);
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
