namespace ClientCore;

/// <summary>A pair of whole numbers: a cell or a direction. Two points are equal only when they are the same object.</summary>
public sealed class Point(int x, int y)
{
    public int x { get; set; } = x;
    public int y { get; set; } = y;

    public static Point operator +(Point a, Point b) => new(a.x + b.x, a.y + b.y);

    public static Point operator -(Point a, Point b) => new(a.x - b.x, a.y - b.y);

    public override string ToString() => $"{x},{y}";
}

/// <summary>The place of a cell as a value: column and row, from 0 at the lower left.</summary>
public readonly record struct Cell(int x, int y)
{
    /// <summary>The ways to its neighbours: left, up, right, down.</summary>
    public static readonly Cell[] Sides = [new(-1, 0), new(0, 1), new(1, 0), new(0, -1)];

    public static Cell operator +(Cell a, Cell b) => new(a.x + b.x, a.y + b.y);
}
