namespace Host;

/// <summary>A place in the order of drawing that wins over depth and tree order, for all below the node until another.</summary>
public readonly record struct DrawOrder(DrawOrder.Layers Layer, int Number) : IComparable<DrawOrder>
{
    public enum Layers { Default, UI }

    public static DrawOrder Default(int number) => new(Layers.Default, number);
    public static DrawOrder UI(int number) => new(Layers.UI, number);

    public int CompareTo(DrawOrder other) =>
        Layer != other.Layer ? Layer.CompareTo(other.Layer) : Number.CompareTo(other.Number);
}
