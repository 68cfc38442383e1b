using System.Numerics;

namespace Host;

/// <summary>An upright rectangle between two corners.</summary>
public readonly record struct Bounds(Vector2 Min, Vector2 Max)
{
    /// <summary>Wide open: holds everything.</summary>
    public static readonly Bounds All = new(new(float.NegativeInfinity), new(float.PositiveInfinity));

    public Vector2 Size => Max - Min;
    public float Area => Size.X * Size.Y;
    public bool Empty => Min.X >= Max.X || Min.Y >= Max.Y;

    public bool Holds(Vector2 point) => point.X >= Min.X && point.Y >= Min.Y && point.X <= Max.X && point.Y <= Max.Y;
    public bool Holds(in Bounds other) => Holds(other.Min) && Holds(other.Max);
    public bool Meets(in Bounds other) =>
        Min.X < other.Max.X && Min.Y < other.Max.Y && Max.X > other.Min.X && Max.Y > other.Min.Y;

    /// <summary>What lies in both.</summary>
    public Bounds Within(in Bounds other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));

    /// <summary>The smallest that holds both.</summary>
    public Bounds With(in Bounds other) => new(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    /// <summary>How much larger the smallest that holds both is than the two of them.</summary>
    public float WasteWith(in Bounds other) => With(other).Area - Area - other.Area;

    /// <summary>The smallest that holds a rectangle after a turn.</summary>
    public Bounds Through(in Matrix3x2 matrix)
    {
        Vector2 a = Vector2.Transform(Min, matrix), b = Vector2.Transform(Max, matrix);
        Vector2 c = Vector2.Transform(new Vector2(Min.X, Max.Y), matrix);
        Vector2 d = Vector2.Transform(new Vector2(Max.X, Min.Y), matrix);
        return new(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }
}
